import type { FriendRecord } from '@/core/records/member';
import { KEYS } from './keys';
import { savedRecord } from './savedRecord';

/** The friend who was added last. */
export const { save: saveNewFriend, load: loadNewFriend } = savedRecord<FriendRecord, undefined>(
  KEYS.newFriend,
  undefined,
  { save: 'Save New Friend Error', load: 'Load New Friend Error' },
);

export const { save: saveFriendList, load: loadFriendList } = savedRecord<FriendRecord[], undefined>(
  KEYS.friendList,
  undefined,
  { save: 'Save Friend List Error', load: 'Load Friend List Error' },
);

export const { save: saveFavorList, load: loadFavorList } = savedRecord<FriendRecord[], undefined>(
  KEYS.favorList,
  undefined,
  { save: 'Save Favor List Error', load: 'Load Favorite List Error' },
);

export const { save: saveBlockList, load: loadBlockList } = savedRecord<FriendRecord[], undefined>(
  KEYS.blockList,
  undefined,
  { save: 'Save Block List Error', load: 'Load Block List Error' },
);
