import { roomsWithOnly } from '@/chat/friends/blockFriend';
import type { ChatRoomInfo, Topic } from '@/core/records/chat';
import { type FriendRecord, sameMember } from '@/core/records/member';

interface FriendLists {
  friends: FriendRecord[];
  blocked: FriendRecord[];
}

interface Relation {
  kind: 'friend' | 'blocked' | 'stranger';
  /** What is known of them: the lists know more than the screen from which the profile was opened. */
  member: FriendRecord;
}

/** How a member stands to the one who looks at them. Who is in both lists counts as a friend. */
export function relationTo(member: FriendRecord, { friends, blocked }: FriendLists): Relation {
  const isThem = ({ mb_id }: FriendRecord) => sameMember(mb_id, member.mb_id);
  const friend = friends.find(isThem);
  if (friend) return { kind: 'friend', member: friend };
  const blockedMember = blocked.find(isThem);
  return blockedMember ? { kind: 'blocked', member: blockedMember } : { kind: 'stranger', member };
}

/** The room of the two. A group that all others have left isn't it. */
export const privateRoomWith = (
  { mb_id }: FriendRecord,
  rooms: Record<Topic, ChatRoomInfo> | undefined,
): Topic | undefined => roomsWithOnly(rooms, mb_id).find((topic) => rooms?.[topic]?.roomType === 'private');
