import { type FriendRecord, sameMember } from '@/core/records/member';
import { isIn } from './favourite';

/** Whom the member looks for and whom they have picked, in that order. */
export interface FriendPicks {
  picked: FriendRecord[];
  query: string;
  /** Whose nickname held the query when it was typed. Without any, all friends are listed. */
  results: FriendRecord[];
}

export const NOBODY_PICKED: FriendPicks = { picked: [], query: '', results: [] };

const others = (friends: FriendRecord[], { mb_id }: FriendRecord) =>
  friends.filter((friend) => !sameMember(friend.mb_id, mb_id));

export const friendsNamed = (friends: FriendRecord[], query: string): FriendRecord[] =>
  friends.filter(({ mb_nick }) => mb_nick.includes(query));

export const searchFriends = (picks: FriendPicks, friends: FriendRecord[], query: string): FriendPicks => ({
  ...picks,
  query,
  results: query ? friendsNamed(friends, query) : [],
});

/** Picks a friend or takes them out again; a search has then served its purpose. */
export function addInviteList(picks: FriendPicks, friend: FriendRecord): FriendPicks {
  const picked = isIn(picks.picked, friend) ? others(picks.picked, friend) : [...picks.picked, friend];
  return picks.results.length > 0 ? { picked, query: '', results: [] } : { ...picks, picked };
}

/** Takes a friend out who may not be among the results: then all are listed, so that the member sees it. */
export const cancelInviteList = (picks: FriendPicks, friend: FriendRecord): FriendPicks => ({
  ...picks,
  picked: others(picks.picked, friend),
  results: isIn(picks.results, friend) ? picks.results : [],
});
