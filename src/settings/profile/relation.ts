import { roomsWithOnly } from '@/chat/friends/blockFriend';
import type { ChatRoomInfo, Topic } from '@/core/records/chat';
import { type FriendRecord, sameMember } from '@/core/records/member';

interface FriendLists {
  friends: FriendRecord[];
  blocked: FriendRecord[];
}

interface Relation {
  kind: 'friend' | 'blocked' | 'stranger' | 'teller';
  /** What is known of them: the lists know more than the screen from which the profile was opened. */
  member: FriendRecord;
}

/**
 * How a member stands to the one who looks at them. Who is in both lists counts as a friend. Of somebody who writes under the
 * name of a post, the lists would tell who they are.
 */
export function relationTo(member: FriendRecord, { friends, blocked }: FriendLists): Relation {
  const isThem = ({ mb_id }: FriendRecord) => sameMember(mb_id, member.mb_id);
  if (member.namedByPost) return { kind: blocked.some(isThem) ? 'blocked' : 'teller', member };
  const friend = friends.find(isThem);
  if (friend) return { kind: 'friend', member: friend };
  const blockedMember = blocked.find(isThem);
  return blockedMember ? { kind: 'blocked', member: blockedMember } : { kind: 'stranger', member };
}

/** The room of the two. A group that all others have left isn't it, nor one in which either goes by a post's name. */
export const privateRoomWith = (
  { mb_id }: FriendRecord,
  rooms: Record<Topic, ChatRoomInfo> | undefined,
): Topic | undefined =>
  roomsWithOnly(rooms, mb_id).find((topic) => {
    const room = rooms?.[topic];
    return room?.roomType === 'private' && !room.answersAs && !room.memberListObj[mb_id]?.namedByPost;
  });
