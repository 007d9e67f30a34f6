import { callServer } from '@/core/http/callServer';
import type { AdBudget } from '@/core/wire/rest/advertising';

/**
 * The advertiser's account as the settings show it. This answer alone tells the whole budget and a trial's credits;
 * whether another event or package can be had is for `loadRewardStatus` to say.
 */
export async function loadAdBudget(): Promise<AdBudget> {
  const reply = await callServer('loadRemainingAd', {});
  if (reply.is !== 'done') throw new Error('no budget');
  return reply.said;
}
