import { savedRecord } from './savedRecord';
import { listOf, row, text } from './storedShapes';

/** Points received for gift emoticons. */
export const { save: saveRecvPointMirvo, load: loadRecvPointMirvo } = savedRecord('recvPointMirvo', row, undefined, {
  save: 'Save RecvPointMirvo Error',
  load: 'Load RecvPointMirvo Error',
});

/** The ids of the emoticons that the member sent, newest first. */
export const { save: saveRecentEmoticonList, load: loadRecentEmoticonList } = savedRecord(
  'recentEmoticonList',
  listOf(text),
  null,
  { save: 'Save RecentEmoticonList Error', load: 'Load RecentEmoticonList Error' },
);

export const { save: saveFavorEmoticonList, load: loadFavorEmoticonList } = savedRecord(
  'favorEmoticonList',
  listOf(text),
  null,
  { save: 'Save FavorEmoticonList Error', load: 'Load FavorEmoticonList Error' },
);
