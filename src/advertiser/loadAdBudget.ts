import { askQuietly } from '@/core/http/askQuietly';
import { readNumber } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import { isOwnedAdvertiserAbsent } from '@/core/wire/rest/advertiserStanding';

/** In won; null for what the server didn't say. */
export interface AdBudget {
  total: number | null;
  remain: number | null;
  /** Credits of a trial, which touch no real money. */
  isIsolated: boolean;
}

export const UNKNOWN_BUDGET: AdBudget = { total: null, remain: null, isIsolated: false };

/**
 * The advertiser's account as the settings show it. This answer alone tells the whole budget and a trial's credits;
 * whether another event or package can be had is for `loadRewardStatus` to say.
 */
export async function loadAdBudget(): Promise<AdBudget> {
  const answer = await askQuietly('loadRemainingAd', {});
  if (isOwnedAdvertiserAbsent(answer)) return { total: 0, remain: 0, isIsolated: false };
  const { status, data } = answer;
  const total = readNumber(data, 'totalAd');
  const remain = readNumber(data, 'remainAd');
  const isTold = total !== null || remain !== null;
  if (status !== httpStatusCode.SUCCESS || !isTold) throw new Error(`no budget, status ${status}`);
  return { total, remain, isIsolated: data?.isolated === true };
}

export const usedOf = ({ total, remain }: AdBudget): number | null =>
  total === null || remain === null ? null : Math.max(0, total - remain);
