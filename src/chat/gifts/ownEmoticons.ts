import { keptAtom } from '@/core/atoms/kept';
import {
  loadFavorEmoticonList,
  loadRecentEmoticonList,
  saveFavorEmoticonList,
  saveRecentEmoticonList,
} from '@/core/storage/giftRecords';

/** What was added goes in front of the stored ids; a list that was emptied meanwhile stays empty. */
const join = (added: string[], stored: string[]) => (added.length > 0 ? [...new Set([...added, ...stored])] : added);

/** Gift emoticons that the member sent, newest first, and those marked as favourites. */
export const recentEmoticonListState = keptAtom<string[]>({
  key: 'recentEmoticonListState',
  record: 'recentEmoticonList',
  default: [],
  load: loadRecentEmoticonList,
  save: saveRecentEmoticonList,
  join,
});
export const favorEmoticonListState = keptAtom<string[]>({
  key: 'favorEmoticonListState',
  record: 'favorEmoticonList',
  default: [],
  load: loadFavorEmoticonList,
  save: saveFavorEmoticonList,
  join,
});
