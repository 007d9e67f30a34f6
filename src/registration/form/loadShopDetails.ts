import { readShopRecord } from '@/advertiser/profile/shopRecord';
import { APIfetch } from '@/core/http/calls';
import { messageOf } from '@/core/values/messageOf';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import { proposeForm, readForm, writeForm } from './formFields';

/** Fills in what the server knows of the shop, unless the form names one already. What its advertiser wrote stays. */
export async function loadShopDetails(): Promise<void> {
  if (readForm().businessName) return;
  try {
    const { status, data } = await APIfetch('loadAdvertiserInfo', {}, { silentNetworkAlert: true });
    const shop = status === httpStatusCode.SUCCESS ? readShopRecord(data) : null;
    if (!shop || readForm().businessName) return;
    const { adress, youtubeUrl } = readForm();
    proposeForm({ businessName: shop.businessName, homepageUrl: shop.homepage, logo: shop.logoUri });
    if (!youtubeUrl.some(Boolean)) writeForm({ youtubeUrl: shop.promotionUrls.filter(Boolean) });
    // An address and its point on the map belong together.
    if (!adress) {
      writeForm({ adress: shop.address, detailAdress: shop.detailAddress, coordinate: shop.coordinate ?? '' });
    }
  } catch (error) {
    console.log('[LOAD_ADVERTISER_INFO]', messageOf(error));
  }
}
