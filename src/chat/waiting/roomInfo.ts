import { APIfetch } from '@/core/http/calls';
import type { Topic } from '@/core/records/chat';
import type { FriendRecord, MemberId } from '@/core/records/member';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import type { Rooms } from '../rooms/roomRecords';

/** Somebody in the member's rooms who is none of their friends. */
export async function loadNonefriendInfo(nonefriendId: MemberId): Promise<FriendRecord | undefined> {
  const { status, data } = await APIfetch('loadNonefriend', { nonefriendId });
  return status === httpStatusCode.SUCCESS ? data?.nonefriendInfo : undefined;
}

export const getChatRoomNotyInfo = (rooms: Rooms): Record<Topic, boolean | undefined> =>
  Object.fromEntries(Object.entries(rooms).map(([topic, { roomNoty }]) => [topic, roomNoty]));
