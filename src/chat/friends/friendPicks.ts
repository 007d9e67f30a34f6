import type { ChatRoomInfo } from '@/core/records/chat';
import { type FriendRecord, sameMember } from '@/core/records/member';

/** Whom the member looks for and whom they have picked, in that order. */
export interface InvitePicks {
  friends: FriendRecord[];
  picked: FriendRecord[];
  query: string;
  /** Whose nickname held the query when it was typed. Without any, all friends are listed. */
  results: FriendRecord[];
}

/** Starts with the friends who aren't in the room yet. */
export const startPicking = (friends: FriendRecord[], room: ChatRoomInfo | undefined): InvitePicks => ({
  friends: friends.filter(({ mb_id }) => !room?.memberListObj[mb_id]),
  picked: [],
  query: '',
  results: [],
});

const others = (friends: FriendRecord[], { mb_id }: FriendRecord) =>
  friends.filter((friend) => !sameMember(friend.mb_id, mb_id));

export const isPicked = ({ picked }: InvitePicks, { mb_id }: FriendRecord): boolean =>
  picked.some((friend) => sameMember(friend.mb_id, mb_id));

export const searchFriends = (picks: InvitePicks, query: string): InvitePicks => ({
  ...picks,
  query,
  results: query ? picks.friends.filter(({ mb_nick }) => mb_nick.includes(query)) : [],
});

/** Picks a friend or takes them out again; a search has then served its purpose. */
export function addInviteList(picks: InvitePicks, friend: FriendRecord): InvitePicks {
  const picked = isPicked(picks, friend) ? others(picks.picked, friend) : [...picks.picked, friend];
  return picks.results.length > 0 ? { ...picks, picked, query: '', results: [] } : { ...picks, picked };
}

/** Takes a friend out who may not be among the results: then all are listed, so that the member sees it. */
export const cancelInviteList = (picks: InvitePicks, friend: FriendRecord): InvitePicks => ({
  ...picks,
  picked: others(picks.picked, friend),
  results: picks.results.some(({ mb_id }) => sameMember(mb_id, friend.mb_id)) ? picks.results : [],
});
