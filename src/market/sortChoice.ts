import { type AtomEffect, atom, writeAtom } from '@/core/atoms/store';
import { KEYS } from '@/core/storage/keys';
import { loadText, saveText } from '@/core/storage/keyValueStore';
import { isValidSortKey, type RewardMarketSortKey } from './feedOrder';

/** A phone that can't say which order was chosen last starts with the nearest. */
function loadFromPhone({ trigger, setSelf }: AtomEffect<RewardMarketSortKey>): void {
  // Another order is wanted already.
  if (trigger === 'set') return;
  loadText(KEYS.rewardMarketSort).then(
    (key) => isValidSortKey(key) && setSelf(key),
    () => {},
  );
}

/** The order of the market. It begins with the one that the member chose last, on this phone. */
export const sortKeyState = atom<RewardMarketSortKey>({
  key: 'rewardMarketSortKeyState',
  lasts: 'app',
  default: 'distance',
  effects: [loadFromPhone],
});

export function chooseSortKey(key: RewardMarketSortKey): void {
  writeAtom(sortKeyState, key);
  saveText(KEYS.rewardMarketSort, key).catch(() => {});
}
