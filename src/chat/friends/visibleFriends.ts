import { type FriendRecord, type MemberId, sameMember } from '@/core/records/member';
import { readFriends } from '@/core/storage/friendRecords';
import { uniqueBy } from '@/core/values/uniqueBy';

export const byNickname = (one: FriendRecord, other: FriendRecord) =>
  one.mb_nick < other.mb_nick ? -1 : Number(one.mb_nick > other.mb_nick);

/** What a member is called on screen who has chosen no nickname yet. */
export const nameOf = ({ mb_nick }: Pick<FriendRecord, 'mb_nick'>): string => mb_nick || '퀼로라 친구';

/** The rows that a member may see, in the order of the friend list. */
export function visibleMemberFriends(rows: unknown, myId: MemberId, blocked: unknown = []): FriendRecord[] {
  const friends = readFriends(rows);
  if (!friends) throw new Error('FRIEND_READBACK_INVALID');
  const hidden = new Set(readFriends(blocked)?.map(({ mb_id }) => String(mb_id)));
  const isShown = ({ mb_id, state }: FriendRecord) =>
    /^[1-9]\d*$/.test(String(mb_id)) && !sameMember(mb_id, myId) && !hidden.has(String(mb_id)) && state !== 'BAN';
  return uniqueBy(friends.filter(isShown), ({ mb_id }) => String(mb_id)).sort(byNickname);
}
