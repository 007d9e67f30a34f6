import { callServer } from '@/core/http/callServer';
import type { Topic } from '@/core/records/chat';
import type { FriendRecord, MemberId } from '@/core/records/member';
import type { Rooms } from '../rooms/roomRecords';

/** Somebody in the member's rooms who is none of their friends. */
export async function loadNonefriendInfo(nonefriendId: MemberId): Promise<FriendRecord | null> {
  const reply = await callServer('loadNonefriend', { nonefriendId }, { tellsLoss: true });
  return reply.is === 'done' ? reply.said : null;
}

export const getChatRoomNotyInfo = (rooms: Rooms): Record<Topic, boolean | undefined> =>
  Object.fromEntries(Object.entries(rooms).map(([topic, { roomNoty }]) => [topic, roomNoty]));
