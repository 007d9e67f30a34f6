import { type AtomEffect, atom } from '@/core/atoms/store';
import {
  loadFavorEmoticonList,
  loadRecentEmoticonList,
  saveFavorEmoticonList,
  saveRecentEmoticonList,
} from '@/core/storage/giftRecords';

/**
 * Starts with the stored ids and keeps every change. Ids that were added while the stored ones were
 * still being read stay in front of them; a list that was emptied meanwhile stays empty.
 */
const keptIds =
  (load: () => Promise<string[] | null | undefined>, save: (ids: string[]) => unknown) =>
  async ({ setSelf, onSet }: AtomEffect<string[]>) => {
    let changed: string[] | undefined;
    onSet((ids) => {
      changed = ids;
      save(ids);
    });
    const stored = await load();
    if (!stored || changed?.length === 0) return;
    const ids = [...new Set([...(changed ?? []), ...stored])];
    setSelf(ids);
    if (changed) save(ids);
  };

/** Gift emoticons that the member sent, newest first, and those marked as favourites. */
export const recentEmoticonListState = atom<string[]>({
  key: 'recentEmoticonListState',
  lasts: 'member',
  default: [],
  effects: [keptIds(loadRecentEmoticonList, saveRecentEmoticonList)],
});
export const favorEmoticonListState = atom<string[]>({
  key: 'favorEmoticonListState',
  lasts: 'member',
  default: [],
  effects: [keptIds(loadFavorEmoticonList, saveFavorEmoticonList)],
});
