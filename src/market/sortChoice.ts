import { type AtomEffect, atom } from '@/core/atoms/store';
import { KEYS } from '@/core/storage/keys';
import { loadText, saveText } from '@/core/storage/keyValueStore';
import { isValidSortKey, type RewardMarketSortKey } from './feedOrder';

/** A phone that can't say which order was chosen last starts with the nearest. */
function keepOnPhone({ setSelf, onSet }: AtomEffect<RewardMarketSortKey>): void {
  loadText(KEYS.rewardMarketSort).then(
    (key) => isValidSortKey(key) && setSelf(key),
    () => {},
  );
  onSet((key) => saveText(KEYS.rewardMarketSort, key).catch(() => {}));
}

/** The order that the member chose last, on this phone. */
export const sortKeyState = atom<RewardMarketSortKey>({
  key: 'rewardMarketSortKeyState',
  lasts: 'app',
  default: 'distance',
  effects: [keepOnPhone],
});
