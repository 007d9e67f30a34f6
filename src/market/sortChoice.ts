import { KEYS } from '@/core/storage/keys';
import { loadText, saveText } from '@/core/storage/keyValueStore';
import { isValidSortKey, type RewardMarketSortKey } from './feedOrder';

/** The order that the member chose last. A phone that can't say starts with the nearest. */
export async function loadSortChoice(): Promise<RewardMarketSortKey> {
  const key = await loadText(KEYS.rewardMarketSort).catch(() => null);
  return isValidSortKey(key) ? key : 'distance';
}

export const saveSortChoice = (key: RewardMarketSortKey): Promise<void> =>
  saveText(KEYS.rewardMarketSort, key).catch(() => {});
