/*
 * Gives the friend added last and three lists of friends a record each. The lists share
 * readFriends, so a change to that reader reaches all three; 'newFriends' sounds like a list too,
 * but goes through readFriend and holds a single friend.
 */
import { readFriend, readFriends } from '@/core/records/member';
import { savedRecord } from './savedRecord';

/** The friend who was added last. */
export const { save: saveNewFriend, load: loadNewFriend } = savedRecord('newFriends', readFriend, undefined, {
  save: 'Save New Friend Error',
  load: 'Load New Friend Error',
});

export const { save: saveFriendList, load: loadFriendList } = savedRecord('friendList', readFriends, undefined, {
  save: 'Save Friend List Error',
  load: 'Load Friend List Error',
});

export const { save: saveFavorList, load: loadFavorList } = savedRecord('favorList', readFriends, undefined, {
  save: 'Save Favor List Error',
  load: 'Load Favorite List Error',
});

export const { save: saveBlockList, load: loadBlockList } = savedRecord('blockList', readFriends, undefined, {
  save: 'Save Block List Error',
  load: 'Load Block List Error',
});
