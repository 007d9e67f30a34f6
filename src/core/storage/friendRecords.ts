import type { FriendRecord } from '@/core/records/member';
import { isRow, textOf } from '@/core/values/read';
import { KEYS } from './keys';
import { savedRecord } from './savedRecord';
import { listOf, type Reader } from './storedShapes';

/** Friends are sorted by nickname and told apart by their id. */
const friend: Reader<FriendRecord> = (stored) =>
  isRow(stored) && textOf(stored.mb_id) && typeof stored.mb_nick === 'string'
    ? (stored as unknown as FriendRecord)
    : null;

/** The friend who was added last. */
export const { save: saveNewFriend, load: loadNewFriend } = savedRecord(KEYS.newFriend, friend, undefined, {
  save: 'Save New Friend Error',
  load: 'Load New Friend Error',
});

export const { save: saveFriendList, load: loadFriendList } = savedRecord(KEYS.friendList, listOf(friend), undefined, {
  save: 'Save Friend List Error',
  load: 'Load Friend List Error',
});

export const { save: saveFavorList, load: loadFavorList } = savedRecord(KEYS.favorList, listOf(friend), undefined, {
  save: 'Save Favor List Error',
  load: 'Load Favorite List Error',
});

export const { save: saveBlockList, load: loadBlockList } = savedRecord(KEYS.blockList, listOf(friend), undefined, {
  save: 'Save Block List Error',
  load: 'Load Block List Error',
});
