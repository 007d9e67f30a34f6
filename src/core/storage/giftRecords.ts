import { KEYS } from './keys';
import { savedRecord } from './savedRecord';

/** Points received for gift emoticons. */
export const { save: saveRecvPointMirvo, load: loadRecvPointMirvo } = savedRecord<Record<string, unknown>, undefined>(
  KEYS.recvPointMirvo,
  undefined,
  { save: 'Save RecvPointMirvo Error', load: 'Load RecvPointMirvo Error' },
);

/** The ids of the emoticons that the member sent, newest first. */
export const { save: saveRecentEmoticonList, load: loadRecentEmoticonList } = savedRecord<string[], null>(
  KEYS.recentEmoticonList,
  null,
  { save: 'Save RecentEmoticonList Error', load: 'Load RecentEmoticonList Error' },
);

export const { save: saveFavorEmoticonList, load: loadFavorEmoticonList } = savedRecord<string[], null>(
  KEYS.favorEmoticonList,
  null,
  { save: 'Save FavorEmoticonList Error', load: 'Load FavorEmoticonList Error' },
);
