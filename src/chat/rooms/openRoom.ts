import { loadChatRoomsFromServer } from '@/chat/serverLists';
import { chatRoomListState } from '@/core/atoms/chat';
import { friendListState, idState } from '@/core/atoms/member';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { changeChatRoomInfo } from '@/core/chat/rooms';
import { callServer, wasDone } from '@/core/http/callServer';
import type { ChatRoomInfo, Topic } from '@/core/records/chat';
import type { FriendRecord } from '@/core/records/member';
import { createChatRoomSocketEmit } from '@/core/socket/emit';
import { saveChatRoomList } from '@/core/storage/chatRecords';
import type { Reply } from '@/core/wire/reply';
import { changeChatRoomInfoToObj, changeOwnChatRoomInfoToObj, getFriendIdListByInvite } from './roomRecords';

type Rooms = Record<Topic, ChatRoomInfo>;

interface OpenedRoom {
  topic: Topic;
  /** The room's record; none where the answer doesn't say who is in it. */
  chatRoomInfoObj: Rooms;
}

/** False where there is no room, null where the member has read already that no answer came. */
type Unopened = false | null;

const whyUnopened = (reply: Reply<unknown, string>): Unopened => (wasDone(reply) === null ? null : false);

/** Opens a room with these friends on the server, or finds the one they share. */
export async function createDBChatRoom(chosen: FriendRecord[]): Promise<OpenedRoom | Unopened> {
  if (chosen.length === 0) return false;
  const reply = await callServer(
    'createChatRoom',
    { friendIdList: getFriendIdListByInvite(chosen) },
    { tellsLoss: true },
  );
  if (reply.is !== 'done') return whyUnopened(reply);
  const { topic, members, rooms } = reply.said;
  const friends = readAtom(friendListState);
  const isNew = members.length >= 2;
  return {
    topic,
    chatRoomInfoObj: isNew
      ? changeChatRoomInfoToObj(members, friends, topic)
      : changeChatRoomInfo(rooms, friends, readAtom(idState)),
  };
}

export async function createDBOwnChatRoom(): Promise<OpenedRoom | Unopened> {
  const reply = await callServer('createOwnChatRoom', {}, { tellsLoss: true });
  if (reply.is !== 'done') return whyUnopened(reply);
  const { topic, createdAt } = reply.said;
  return { topic, chatRoomInfoObj: changeOwnChatRoomInfoToObj({ mb_id: readAtom(idState), createdAt }, topic) };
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

/** Finds or opens the room that the member shares with these friends, who learn of a new one. */
export async function startConversation(chosen: FriendRecord[]): Promise<Topic | Unopened> {
  const opened = await createDBChatRoom(chosen);
  return opened && ((await settleRoom(opened, chosen)) ?? false);
}

/** Finds or opens the room in which the member writes to nobody else. */
export async function startOwnRoom(): Promise<Topic | Unopened> {
  const opened = await createDBOwnChatRoom();
  return opened && ((await settleRoom(opened)) ?? false);
}
