import { chatType } from '@/core/constants/chat';
import type { ChatRoomInfo, LastChatEntry, Topic } from '@/core/records/chat';
import { holds } from '@/core/values/holds';

const LONGEST_NAME = 18;

/** A room's name as the lists show it. */
export function fitRoomName(roomName: string | undefined): string {
  const name = roomName?.trim() || '채팅';
  return name.length > LONGEST_NAME ? `${name.slice(0, LONGEST_NAME)}...` : name;
}

/** What a room's newest message says in one line. */
export function previewOf({ type, chatting, mirvoInfo }: LastChatEntry): string {
  // A shared business card travels like a gift, but brings nobody points.
  if (!mirvoInfo?.ad_mirvo) return chatting;
  return type === chatType.myChat ? '포인트를 전송했습니다.' : '포인트가 도착했습니다.';
}

export interface RoomFilter {
  query: string;
  unreadOnly: boolean;
}

type ListedRoom = [topic: Topic, room: ChatRoomInfo];

export const filterRooms = (
  rooms: Record<Topic, ChatRoomInfo>,
  unread: Record<Topic, string[]>,
  { query, unreadOnly }: RoomFilter,
): ListedRoom[] =>
  Object.entries(rooms).filter(
    ([topic, { roomName }]) => holds(roomName, query) && (!unreadOnly || Boolean(unread[topic]?.length)),
  );

/** Why no room is listed. */
export function emptyLine({ query, unreadOnly }: RoomFilter): string {
  if (query.trim()) return '검색 결과가 없어요';
  return unreadOnly ? '모두 읽었어요' : '첫 대화를 시작해요';
}
