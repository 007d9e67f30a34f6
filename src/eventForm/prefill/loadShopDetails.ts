import { findShop } from '@/advertiser/profile/findShop';
import { loadShopOnlyHere } from '@/advertiser/profile/profileStore';
import type { ShopRecord } from '@/advertiser/profile/shopRecord';
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { whileOpen } from '@/core/http/session';
import { messageOf } from '@/core/values/messageOf';
import { proposeForm, readForm, writeForm } from '../formFields';

type ProposedShop = Pick<
  ShopRecord,
  'businessName' | 'homepage' | 'logoUri' | 'promotionUrls' | 'address' | 'detailAddress' | 'coordinate'
>;

/** Fills in what the form doesn't say of the shop yet. */
export function proposeShop(shop: ProposedShop): void {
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

async function findShopHere(): Promise<ProposedShop | null> {
  const kept = await whileOpen(loadShopOnlyHere(readAtom(idState)));
  return kept && { ...kept, address: kept.roadAddress || kept.address, promotionUrls: [] };
}

/** Fills in what is known of the shop, unless the form names one already. What its advertiser wrote stays. */
export async function loadShopDetails(): Promise<void> {
  if (readForm().businessName) return;
  const told = await findShop().catch((error) => {
    console.log('[LOAD_ADVERTISER_INFO]', messageOf(error));
    return null;
  });
  const shop = told ?? (await findShopHere());
  if (shop && !readForm().businessName) proposeShop(shop);
}
