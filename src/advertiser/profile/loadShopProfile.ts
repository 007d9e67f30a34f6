import type { MemberId } from '@/core/records/member';
import { messageOf } from '@/core/values/messageOf';
import { findShop } from './findShop';
import type { AdvertiserProfile } from './profileFields';
import { loadAdvertiserProfile } from './profileStore';

/** The member's shop as this phone keeps it or, where it has never met the shop, as the server does. Never fails. */
export async function loadShopProfile(userId: MemberId): Promise<AdvertiserProfile | null> {
  const kept = await loadAdvertiserProfile(userId);
  if (kept?.businessName) return kept;
  const shop = await findShop().catch((error) => {
    console.warn('[LOAD_ADVERTISER_INFO]', messageOf(error));
    return null;
  });
  return shop ?? kept;
}
