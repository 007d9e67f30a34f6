/*
 * Turns a raw friend list into sorted rows without doubles.
 */
import { type FriendRecord, type MemberId, sameMember } from '@/core/records/member';
import { uniqueBy } from '@/core/values/uniqueBy';

export const byNickname = (one: FriendRecord, other: FriendRecord) =>
  one.mb_nick < other.mb_nick ? -1 : Number(one.mb_nick > other.mb_nick);

/** The rows that a member may see, in the order of the friend list. */
export function visibleMemberFriends(
  friends: FriendRecord[],
  myId: MemberId,
  blocked: FriendRecord[] | null = null,
): FriendRecord[] {
  // A null block list gives an empty set, which hides nobody.
  const hidden = new Set(blocked?.map(({ mb_id }) => String(mb_id)));
  const isShown = ({ mb_id, state }: FriendRecord) =>
    /^[1-9]\d*$/.test(String(mb_id)) && !sameMember(mb_id, myId) && !hidden.has(String(mb_id)) && state !== 'BAN';
  // Ids such as '0' or '007' fail the pattern. Filtering makes a new array, so sorting leaves the
  // caller's alone.
  return uniqueBy(friends.filter(isShown), ({ mb_id }) => String(mb_id)).sort(byNickname);
}
