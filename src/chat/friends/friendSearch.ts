import type { ChatRoomInfo, Topic } from '@/core/records/chat';
import type { FriendRecord } from '@/core/records/member';

const holds = (text: unknown, key: string) =>
  String(text ?? '')
    .toLocaleLowerCase()
    .includes(key);

interface Found {
  friends: FriendRecord[];
  rooms: [topic: Topic, room: ChatRoomInfo][];
}

/** The member's friends by nickname or id, and their rooms by name. */
export function searchOwnFriends(
  query: string,
  friends: readonly FriendRecord[],
  rooms: Record<Topic, ChatRoomInfo> = {},
): Found {
  const key = query.trim().toLocaleLowerCase();
  return {
    friends: friends.filter(({ mb_nick, mb_id }) => holds(mb_nick, key) || holds(mb_id, key)),
    rooms: Object.entries(rooms).filter(([, { roomName }]) => holds(roomName, key)),
  };
}
