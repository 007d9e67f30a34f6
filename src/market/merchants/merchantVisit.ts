import { loadEventPage } from '@/event/loadEventPage';
import type { RewardConfig } from '@/event/rewardConfig';
import { isRewardApprovedVisible, parseRewardConfig } from '@/event/rewardConfig';
import type { MerchantDiscoveryRow } from './merchantRow';

/** What a shop pays for a visit, or for taking part in its event; null where it doesn't, or where that has stopped. */
export function rewardOf(shop: MerchantDiscoveryRow): RewardConfig | null {
  const reward = parseRewardConfig(shop);
  const isWithinReach = isForVisit(reward) || shop.registeredRmId !== null;
  return isWithinReach && isRewardApprovedVisible(reward, shop.rm_state) ? reward : null;
}

/** Only a visit can be proven on the shop's own page; the page of the event has whatever else is asked. */
export const isForVisit = ({ reward_type }: RewardConfig): boolean => reward_type === 'visit';

/** Whether the server says that the member has the points; no answer says nothing of it. */
export async function isRewardPaid({ registeredRmId }: MerchantDiscoveryRow): Promise<boolean> {
  if (registeredRmId === null) return false;
  const { event } = await loadEventPage(registeredRmId);
  return event?.isRecvPoint === true;
}

/** Under which the phone keeps the member's progress. The event page knows only the event, so its id comes first. */
export const visitKeyOf = ({ registeredRmId, shopId, businessName }: MerchantDiscoveryRow): string =>
  String(registeredRmId ?? '') || shopId || businessName;
