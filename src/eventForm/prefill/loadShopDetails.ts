import { findShop } from '@/advertiser/profile/findShop';
import type { ShopRecord } from '@/advertiser/profile/shopRecord';
import { messageOf } from '@/core/values/messageOf';
import { proposeForm, readForm, writeForm } from '../formFields';

/** Fills in what the form doesn't say of the shop yet. */
export function proposeShop(shop: ShopRecord): void {
  const { adress, youtubeUrl } = readForm();
  const { businessName, homepage, logoUri } = shop;
  // Its news are told by the shop itself.
  proposeForm({ businessName, host: businessName, organizer: businessName, homepageUrl: homepage, logo: logoUri });
  if (!youtubeUrl.some(Boolean)) writeForm({ youtubeUrl: shop.promotionUrls.filter(Boolean) });
  // An address and its point on the map belong together.
  if (!adress) {
    writeForm({ adress: shop.address, detailAdress: shop.detailAddress, coordinate: shop.coordinate ?? '' });
  }
}

/** Fills in what the server knows of the shop, unless the form names one already. What its advertiser wrote stays. */
export async function loadShopDetails(): Promise<void> {
  if (readForm().businessName) return;
  try {
    const shop = await findShop();
    if (shop && !readForm().businessName) proposeShop(shop);
  } catch (error) {
    console.log('[LOAD_ADVERTISER_INFO]', messageOf(error));
  }
}
