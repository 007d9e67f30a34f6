import { visibleMemberFriends } from '@/chat/friends/visibleFriends';
import { chatRoomListState, isChatRoomListOutdatedState, lastChatState } from '@/core/atoms/chat';
import {
  blockListState,
  favorListState,
  friendListState,
  idState,
  isFriendListOutdatedState,
  newFriendListState,
} from '@/core/atoms/member';
import { type Atom, readAtom, writeAtom } from '@/core/atoms/store';
import { assignLocalChatRoom, changeChatRoomInfo } from '@/core/chat/rooms';
import { momentOf } from '@/core/chat/timeline';
import { callServer } from '@/core/http/callServer';
import { saidOrFail } from '@/core/http/saidOrFail';
import { createLoader } from '@/core/loader';
import type { ChatRoomInfo, LastChatEntry, Topic } from '@/core/records/chat';
import { type FriendRecord, sameMember } from '@/core/records/member';
import { loadChatRoomList, saveChatRoomList } from '@/core/storage/chatRecords';
import {
  loadBlockList,
  loadFavorList,
  loadFriendList,
  saveBlockList,
  saveFavorList,
  saveFriendList,
} from '@/core/storage/friendRecords';
import { callOtherTabs, hearOtherTabs } from '@/platform/otherTabs';

type Rooms = Record<Topic, ChatRoomInfo>;

const NOT_TOLD = 'LIST_NOT_TOLD';

/** What was added to the list while the server was answering would go missing: then it is asked once more. */
async function askSteadily<Listed, Answer>(list: Atom<Listed>, ask: () => Promise<Answer>): Promise<Answer> {
  const [before, myId] = [readAtom(list), readAtom(idState)];
  const answer = await ask();
  return readAtom(list) === before || readAtom(idState) !== myId ? answer : askSteadily(list, ask);
}

const FRIEND_LISTS = [
  { name: 'friendList', state: friendListState, load: loadFriendList, save: saveFriendList },
  { name: 'favorFriendList', state: favorListState, load: loadFavorList, save: saveFavorList },
  { name: 'blockFriendList', state: blockListState, load: loadBlockList, save: saveBlockList },
] as const;

const FRIENDS_CHANGED = 'friends changed';

/** Keeps what the member has changed about their friends, and shows it in the other tabs of a browser. */
export async function keepFriendLists(): Promise<void> {
  await Promise.all(FRIEND_LISTS.map(({ state, save }) => save(readAtom(state))));
  callOtherTabs(FRIENDS_CHANGED);
}

export const followFriendLists = () => hearOtherTabs(FRIENDS_CHANGED, loadFriendListFromServer);

/** Null for a list that the server says nothing of. */
type FriendLists = Record<(typeof FRIEND_LISTS)[number]['name'], FriendRecord[] | null>;

async function askForFriends(): Promise<FriendLists> {
  const reply = await callServer('loadFriendList', {}, { signal: null });
  const { friends, favourites, blocked } = saidOrFail(reply, NOT_TOLD);
  return {
    friendList: visibleMemberFriends(friends ?? [], readAtom(idState), blocked),
    favorFriendList: favourites,
    blockFriendList: blocked,
  };
}

const friendLoader = createLoader<FriendLists>((lists) => {
  writeAtom(isFriendListOutdatedState, false);
  for (const { name, state, save } of FRIEND_LISTS) {
    const friends = lists[name];
    if (!friends) continue;
    writeAtom(state, friends);
    void save(friends);
  }
  writeAtom(newFriendListState, (added) =>
    added.filter(({ mb_id }) => readAtom(friendListState).some((friend) => sameMember(friend.mb_id, mb_id))),
  );
});

/**
 * Loads the member's friends. Until the server has told them, those that this phone remembers are shown and marked as
 * outdated: the member may have friends that it knows nothing of.
 */
export async function loadFriendListFromServer(): Promise<void> {
  const myId = readAtom(idState);
  const remembered = await Promise.all(FRIEND_LISTS.map(({ load }) => load()));
  if (readAtom(idState) !== myId) return;
  FRIEND_LISTS.forEach(({ state }, place) => {
    if (readAtom(state).length === 0) writeAtom(state, remembered[place] ?? []);
  });
  writeAtom(isFriendListOutdatedState, true);
  await friendLoader.load('', () => askSteadily(friendListState, askForFriends)).catch(() => {});
}

const timeOf = (time: string | undefined) => Date.parse(time ?? '') || 0;

/** The room with the newest message first; rooms that never had one stand last, in the order they were opened. */
export function orderRooms(rooms: Rooms, lastChats: Record<Topic, LastChatEntry> = {}): Rooms {
  const listed = Object.entries(rooms).map(([topic, room]) => {
    const last = lastChats[topic];
    return { topic, room, newest: Math.max(timeOf(room.updatedAt), (last && momentOf(last.time)) || 0) };
  });
  listed.sort((one, other) => other.newest - one.newest || timeOf(one.room.createdAt) - timeOf(other.room.createdAt));
  return Object.fromEntries(listed.map(({ topic, room }) => [topic, room]));
}

const roomLoader = createLoader<Rooms>((told) => {
  writeAtom(isChatRoomListOutdatedState, false);
  const dressed = changeChatRoomInfo(told, readAtom(friendListState), readAtom(idState));
  const rooms = orderRooms(assignLocalChatRoom(readAtom(chatRoomListState), dressed), readAtom(lastChatState));
  writeAtom(chatRoomListState, rooms);
  void saveChatRoomList(rooms);
});

/**
 * Loads the member's chat rooms. They show the nicknames of friends, who may be on their way still. What holds for
 * friends holds here.
 */
export async function loadChatRoomsFromServer(friends: Promise<void> = Promise.resolve()): Promise<void> {
  const myId = readAtom(idState);
  const remembered = await loadChatRoomList();
  if (readAtom(idState) !== myId) return;
  if (Object.keys(readAtom(chatRoomListState) ?? {}).length === 0) writeAtom(chatRoomListState, remembered ?? {});
  writeAtom(isChatRoomListOutdatedState, true);
  const ask = async () => {
    const rooms = saidOrFail(await callServer('loadChatRoom', {}, { signal: null }), NOT_TOLD);
    await friends;
    return rooms;
  };
  await roomLoader.load('', () => askSteadily(chatRoomListState, ask)).catch(() => {});
}

async function askForOutdated(): Promise<void> {
  if (readAtom(isFriendListOutdatedState)) await loadFriendListFromServer();
  if (readAtom(isChatRoomListOutdatedState)) await loadChatRoomsFromServer();
}

const rounds = createLoader(() => {});

/** Asks again for what the server hasn't told: once, however many places on screen want to know. */
export const loadOutdatedLists = (): Promise<void> => rounds.load('', askForOutdated);
