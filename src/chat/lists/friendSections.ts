/*
 * Sorts the member's friends into titled sections for the list, filtered by a query.
 */
import type { FriendRecord } from '@/core/records/member';
import { holds } from '@/core/values/holds';

export type FriendLists = Record<'newFriend' | 'favor' | 'friend', FriendRecord[]>;

export interface FriendSection {
  key: keyof FriendLists;
  title: string;
  data: FriendRecord[];
}

const TITLES = { newFriend: '새로운 친구', favor: '즐겨찾기', friend: '전체 친구' };

/** The friends whose nickname holds the query. A friend may stand in several sections. */
export function friendSections(lists: FriendLists, query: string): FriendSection[] {
  const section = (key: keyof FriendLists): FriendSection => ({
    key,
    title: TITLES[key],
    data: lists[key].filter(({ mb_nick }) => holds(mb_nick, query)),
  });
  // The first two sections are left out when empty, the last never. No new friends, two favourites
  // and no other match give 'favor' and 'friend'.
  const chosen = [section('newFriend'), section('favor')].filter(({ data }) => data.length > 0);
  return [...chosen, section('friend')];
}
