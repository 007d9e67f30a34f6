/*
 * Filters lists that are already in memory, in their given order and without asking the server.
 */
import type { ChatRoomInfo, Topic } from '@/core/records/chat';
import type { FriendRecord } from '@/core/records/member';
import { holds } from '@/core/values/holds';

interface Found {
  friends: FriendRecord[];
  /**
   * The topic comes along because it is the record's key. Without rooms this is an empty list.
   */
  rooms: [topic: Topic, room: ChatRoomInfo][];
}

/** The member's friends by nickname or id, and their rooms by name. */
export function searchOwnFriends(
  query: string,
  friends: readonly FriendRecord[],
  rooms: Record<Topic, ChatRoomInfo> = {},
): Found {
  return {
    friends: friends.filter(({ mb_nick, mb_id }) => holds(mb_nick, query) || holds(mb_id, query)),
    rooms: Object.entries(rooms).filter(([, { roomName }]) => holds(roomName, query)),
  };
}
