import { loadEventPage } from '@/event/loadEventPage';
import type { RewardConfig } from '@/event/rewardConfig';
import { isRewardApprovedVisible, parseRewardConfig } from '@/event/rewardConfig';
import type { MerchantDiscoveryRow } from './merchantRow';

/** What a shop pays for a visit; null where it doesn't, or where its event has stopped. */
export function visitRewardOf(shop: MerchantDiscoveryRow): RewardConfig | null {
  const reward = parseRewardConfig(shop);
  return reward.reward_type === 'visit' && isRewardApprovedVisible(reward, shop.rm_state) ? reward : null;
}

/** Whether the server says that the member has the points; no answer says nothing of it. */
export async function isVisitPaid({ registeredRmId }: MerchantDiscoveryRow): Promise<boolean> {
  if (registeredRmId === null) return false;
  const { event } = await loadEventPage(registeredRmId, { silentNetworkAlert: true });
  return event?.isRecvPoint === true;
}

/** Under which the phone keeps the member's progress. The event page knows only the event, so its id comes first. */
export const visitKeyOf = ({ registeredRmId, shopId, businessName }: MerchantDiscoveryRow): string =>
  String(registeredRmId ?? '') || shopId || businessName;
