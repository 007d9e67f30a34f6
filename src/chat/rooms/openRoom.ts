import { loadChatRoomsFromServer } from '@/chat/serverLists';
import { chatRoomListState } from '@/core/atoms/chat';
import { friendListState } from '@/core/atoms/member';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { APIfetch } from '@/core/http/calls';
import type { ChatRoomInfo, Topic } from '@/core/records/chat';
import type { FriendRecord } from '@/core/records/member';
import { createChatRoomSocketEmit } from '@/core/socket/emit';
import { saveChatRoomList } from '@/core/storage/chatRecords';
import { isRow, readRows, readText } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import {
  changeChatRoomInfoToObj,
  changeOwnChatRoomInfoToObj,
  getFriendIdListByInvite,
  type MemberRow,
} from './roomRecords';

type Rooms = Record<Topic, ChatRoomInfo>;

interface OpenedRoom {
  topic: Topic;
  /** The new room's record; none for a room that was there already. */
  chatRoomInfoObj: Rooms;
}

/** Opens a room with these friends on the server, or finds the one they share. Nothing when it refuses. */
export async function createDBChatRoom(chosen: FriendRecord[]): Promise<OpenedRoom | undefined> {
  if (chosen.length === 0) return undefined;
  const { status, data } = await APIfetch('createChatRoom', { friendIdList: getFriendIdListByInvite(chosen) });
  const topic = readText(data, 'topic');
  if (!topic) return undefined;
  if (status === httpStatusCode.NOTFOUND) return { topic, chatRoomInfoObj: {} };
  if (status !== httpStatusCode.SUCCESS) return undefined;
  const rows = readRows(data, 'chatRoomInfo').filter((row) => readText(row, 'mb_id')) as unknown as MemberRow[];
  // There is a room, but nobody can say whose: the list of rooms does.
  if (rows.length < 2) return { topic, chatRoomInfoObj: {} };
  return { topic, chatRoomInfoObj: changeChatRoomInfoToObj(rows, readAtom(friendListState), topic) };
}

export async function createDBOwnChatRoom(): Promise<OpenedRoom | undefined> {
  const { status, data } = await APIfetch('createOwnChatRoom', {});
  const room = data?.chatRoomInfo;
  if (status !== httpStatusCode.SUCCESS || !isRow(room) || !room.topic) return undefined;
  return { topic: room.topic, chatRoomInfoObj: changeOwnChatRoomInfoToObj(room, room.topic) };
}

const hasRoom = (topic: Topic) => Boolean(readAtom(chatRoomListState)?.[topic]);

/**
 * The room is known on this phone when this returns its topic, so that its screen can open. Null for one of which the
 * server doesn't tell whose it is. Those who are invited into a new room learn of it.
 */
export async function settleRoom(
  { topic, chatRoomInfoObj }: OpenedRoom,
  invited: Pick<FriendRecord, 'mb_id'>[] = [],
): Promise<Topic | null> {
  if (chatRoomInfoObj[topic] && invited.length > 0) createChatRoomSocketEmit(topic, invited);
  if (hasRoom(topic)) return topic;
  if (!chatRoomInfoObj[topic]) {
    await loadChatRoomsFromServer();
    return hasRoom(topic) ? topic : null;
  }
  const rooms = { ...readAtom(chatRoomListState), ...chatRoomInfoObj };
  writeAtom(chatRoomListState, rooms);
  await saveChatRoomList(rooms);
  return topic;
}

/** Finds or opens the room that the member shares with these friends, who learn of a new one. Null: it was refused. */
export async function startConversation(chosen: FriendRecord[]): Promise<Topic | null> {
  const opened = await createDBChatRoom(chosen);
  return opened ? settleRoom(opened, chosen) : null;
}

/** Finds or opens the room in which the member writes to nobody else. */
export async function startOwnRoom(): Promise<Topic | null> {
  const opened = await createDBOwnChatRoom();
  return opened ? settleRoom(opened) : null;
}
