import { readFriend } from '@/core/records/member';
import { KEYS } from './keys';
import { savedRecord } from './savedRecord';
import { listOf } from './storedShapes';

/** Friends as they come from this phone or from the server. */
export const readFriends = listOf(readFriend);

/** The friend who was added last. */
export const { save: saveNewFriend, load: loadNewFriend } = savedRecord(KEYS.newFriend, readFriend, undefined, {
  save: 'Save New Friend Error',
  load: 'Load New Friend Error',
});

export const { save: saveFriendList, load: loadFriendList } = savedRecord(KEYS.friendList, readFriends, undefined, {
  save: 'Save Friend List Error',
  load: 'Load Friend List Error',
});

export const { save: saveFavorList, load: loadFavorList } = savedRecord(KEYS.favorList, readFriends, undefined, {
  save: 'Save Favor List Error',
  load: 'Load Favorite List Error',
});

export const { save: saveBlockList, load: loadBlockList } = savedRecord(KEYS.blockList, readFriends, undefined, {
  save: 'Save Block List Error',
  load: 'Load Block List Error',
});
