import { chatRoomListState, isChatRoomListOutdatedState } from '@/core/atoms/chat';
import {
  blockListState,
  favorListState,
  friendListState,
  idState,
  isFriendListOutdatedState,
} from '@/core/atoms/member';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { assignLocalChatRoom, changeChatRoomInfo } from '@/core/chat/rooms';
import type { ApiResult } from '@/core/http/answer';
import { APIfetchAbort } from '@/core/http/calls';
import type { ChatRoomInfo, Topic } from '@/core/records/chat';
import type { FriendRecord } from '@/core/records/member';
import { loadChatRoomList, saveChatRoomList } from '@/core/storage/chatRecords';
import {
  loadBlockList,
  loadFavorList,
  loadFriendList,
  saveBlockList,
  saveFavorList,
  saveFriendList,
} from '@/core/storage/friendRecords';
import { isRow } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';

type Rooms = Record<Topic, ChatRoomInfo>;

/** What the server answers; nothing when it doesn't, or refuses. */
async function answerOf<Answer>(call: Promise<ApiResult<Answer>>): Promise<Answer | null> {
  try {
    const { status, data } = await call;
    return status === httpStatusCode.SUCCESS ? data : null;
  } catch {
    return null;
  }
}

const FRIEND_LISTS = [
  { name: 'friendList', state: friendListState, load: loadFriendList, save: saveFriendList },
  { name: 'favorFriendList', state: favorListState, load: loadFavorList, save: saveFavorList },
  { name: 'blockFriendList', state: blockListState, load: loadBlockList, save: saveBlockList },
] as const;

export const byNickname = (one: FriendRecord, other: FriendRecord) =>
  one.mb_nick < other.mb_nick ? -1 : Number(one.mb_nick > other.mb_nick);

/**
 * Loads the member's friends. Without the server's lists those that this phone remembers stay, marked as
 * outdated: the member may have friends that it knows nothing of.
 */
export async function loadFriendListFromServer(signal?: AbortSignal): Promise<void> {
  const myId = readAtom(idState);
  const answer = await answerOf(APIfetchAbort('loadFriendList', {}, signal));
  if (readAtom(idState) !== myId) return;
  const friendList = Array.isArray(answer?.friendList) ? answer.friendList.toSorted(byNickname) : null;
  writeAtom(isFriendListOutdatedState, !friendList);
  for (const { name, state, load, save } of FRIEND_LISTS) {
    if (!friendList) {
      writeAtom(state, (await load()) ?? []);
      continue;
    }
    const friends = { ...answer, friendList }[name];
    if (!friends) continue;
    writeAtom(state, friends);
    await save(friends);
  }
}

const timeOf = (time: string | undefined) => Date.parse(time ?? '') || 0;

/** The room with the newest message first; rooms that never had one stand last, in the order they were opened. */
export function orderRooms(rooms: Rooms): Rooms {
  const order = ([, one]: [Topic, ChatRoomInfo], [, other]: [Topic, ChatRoomInfo]) =>
    timeOf(other.updatedAt) - timeOf(one.updatedAt) || timeOf(one.createdAt) - timeOf(other.createdAt);
  return Object.fromEntries(Object.entries(rooms).sort(order));
}

/** Loads the member's chat rooms, after the friends whose nicknames they show. What holds for friends holds here. */
export async function loadChatRoomsFromServer(signal?: AbortSignal): Promise<void> {
  const myId = readAtom(idState);
  const stored = (await loadChatRoomList()) ?? {};
  const answer = await answerOf(APIfetchAbort('loadChatRoom', {}, signal));
  if (readAtom(idState) !== myId) return;
  const fresh = isRow(answer?.chatRoomInfoObj) ? answer.chatRoomInfoObj : null;
  writeAtom(isChatRoomListOutdatedState, !fresh);
  if (!fresh) {
    writeAtom(chatRoomListState, stored);
    return;
  }
  const dressed = changeChatRoomInfo(fresh, readAtom(friendListState), myId);
  const rooms = orderRooms(assignLocalChatRoom(stored, dressed));
  writeAtom(chatRoomListState, rooms);
  await saveChatRoomList(rooms);
}
