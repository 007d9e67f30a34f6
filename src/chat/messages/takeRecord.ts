import { findKnownChats, findReadChatOrder, mergeChatLists } from '@/chat/history/messageStore';
import { showFromOtherTab, showStored } from '@/chat/history/roomHistory';
import { followLeftRooms } from '@/chat/rooms/exitRoom';
import { noteMedia } from '@/chat/rooms/roomMedia';
import { followFriendLists } from '@/chat/serverLists';
import { nowSeeChatRoomState } from '@/core/atoms/chat';
import { watchTakenUp } from '@/core/atoms/kept';
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { changeChatRoomInfo } from '@/core/chat/rooms';
import { callServer } from '@/core/http/callServer';
import { perSession } from '@/core/http/session';
import { inOrderOfTabs, inSessionOrder } from '@/core/inOrder';
import type { ChatMessage, Topic } from '@/core/records/chat';
import { type MemberId, sameMember } from '@/core/records/member';
import { watchUnlocking } from '@/core/screenLock';
import { watchPings } from '@/core/socket/connection';
import { type ChatRecord, takeChatRecordsWith } from '@/core/socket/deliver';
import type { SockSCReadChat } from '@/core/wire/socket';
import { watchForeground } from '@/platform/foreground';
import { readChatAtoms, writeChatAtoms } from './chatAtoms';
import { recallEnds } from './recallEnds';
import {
  addMembers,
  type ChatAtoms,
  enterRoom,
  isMessage,
  type MessageRecord,
  moveReader,
  type Received,
  receiveMessage,
  removeMember,
} from './receive';
import { reportRead } from './reportRead';
import { confirmMessage, refuseMessage, sendUnconfirmed, settleMessage } from './sendMessage';
import { isLeftToServer, leaveToServer, takeArrived } from './underWay';

const loadingRooms = perSession(() => new Set<Topic>());

/** A new room is announced by its topic alone. */
async function loadRoom(topic: Topic): Promise<void> {
  const loading = loadingRooms();
  if (loading.has(topic)) return;
  loading.add(topic);
  const myId = readAtom(idState);
  try {
    // Where it can't be told now, the room's next message asks again.
    const reply = await callServer('loadChatRoom', {});
    const room = reply.is === 'done' && reply.said[topic];
    const state = readChatAtoms();
    if (!room || state.idState !== myId) return;
    const dressed = changeChatRoomInfo({ [topic]: room }, state.friendListState, myId);
    writeChatAtoms({ chatRoomListState: { ...state.chatRoomListState, ...dressed } });
  } finally {
    loading.delete(topic);
  }
}

function checkMember(memberId: MemberId): void {
  if (readAtom(idState) !== memberId) throw new Error('the member has left');
}

async function noteReader({ topic, readChatIds, readerId }: SockSCReadChat): Promise<void> {
  const memberId = readAtom(idState);
  // They were read in the room's order: the last one that is known here says how far.
  for (const chatId of [...readChatIds].reverse()) {
    const reached = await findReadChatOrder(topic, chatId);
    checkMember(memberId);
    if (reached < 0) continue;
    writeChatAtoms(moveReader(topic, readerId, reached, readChatAtoms()).atoms ?? {});
    return;
  }
}

function reportOpenRoom(): void {
  const open = readAtom(nowSeeChatRoomState);
  if (open) reportRead(open);
}

/** The connection is back: the others hear what they missed of this member. */
async function catchUp(returnedAt: number): Promise<void> {
  const open = readAtom(nowSeeChatRoomState);
  // What another tab took over meanwhile isn't sent to this one again.
  if (open) await showStored(open).catch(() => {});
  reportOpenRoom();
  await sendUnconfirmed(returnedAt);
}

type Place = Pick<MessageRecord, 'topic' | 'chatId'> & Partial<Pick<MessageRecord, 'sendId'>>;

/**
 * A record whose arrival the server didn't hear of comes again, and every tab gets each of them: only the others are
 * answered. Where nothing can be stored, messages are shown all the same.
 */
async function withoutKnown<Arrived extends Place>(records: Arrived[]): Promise<Arrived[]> {
  const isKnown = await findKnownChats(records.map(({ topic, chatId }) => ({ topic, chatId }))).catch(() => []);
  for (const { topic, chatId, sendId } of records.filter((_, place) => isKnown[place])) {
    // A server may tell a room's messages to all its members, their writers too.
    if (sendId !== undefined && sameMember(sendId, readAtom(idState))) await confirmMessage(topic, chatId);
    await showFromOtherTab(topic, chatId);
  }
  return records.filter((_, place) => !isKnown[place]);
}

/** Puts what records bring on screen, then into the history: both once, however many there are. */
async function place<Arrived extends Place>(
  records: Arrived[],
  receive: (record: Arrived, state: ChatAtoms) => Received,
): Promise<void> {
  const memberId = readAtom(idState);
  const fresh = await withoutKnown(records);
  checkMember(memberId);
  const state = readChatAtoms();
  const changes: Partial<ChatAtoms> = {};
  const added = new Map<Topic, ChatMessage[]>();
  const taken = new Set<string>();
  for (const record of fresh) {
    const { topic, chatId } = record;
    if (taken.has(chatId)) continue;
    taken.add(chatId);
    const { atoms, rows = [], unknownRoom } = receive(record, { ...state, ...changes });
    Object.assign(changes, atoms);
    if (unknownRoom) void loadRoom(unknownRoom);
    if (rows.length > 0) added.set(topic, [...rows, ...(added.get(topic) ?? [])]);
  }
  writeChatAtoms(changes);
  if (added.size === 0) return;
  await mergeChatLists([...added]);
  for (const [topic, rows] of added) await noteMedia(topic, rows);
  reportOpenRoom();
}

/**
 * One tab after the other: they share what is known of a room's end, and the second would take a message for older than
 * itself, without the date above it.
 */
const keep: typeof place = (records, receive) => inOrderOfTabs('chat records', () => place(records, receive));

async function take(record: Exclude<ChatRecord, MessageRecord>, arrivedAt: number): Promise<void> {
  switch (record.type) {
    case 'SuccessLogin':
      return catchUp(arrivedAt);
    case 'ChatSent':
      leaveToServer();
      await confirmMessage(record.topic, record.chatId);
      return showFromOtherTab(record.topic, record.chatId);
    case 'ChatRefused':
      return refuseMessage(record.topic, record.chatId);
    case 'ReadChat':
      await noteReader(record);
      // What somebody has read has arrived.
      for (const chatId of isLeftToServer() ? [] : record.readChatIds) await settleMessage(record.topic, chatId);
      return;
    case 'CreateChatRoom':
      if (!readChatAtoms().chatRoomListState?.[record.topic]) await loadRoom(record.topic);
      return;
    case 'ExitChatRoom':
      return keep([record], removeMember);
    case 'InviteFriend':
      return keep([record], addMembers);
    case 'InvitedFriend':
      return keep([record], enterRoom);
  }
}

interface Waiting {
  /** The messages that came last, as long as none of them has been taken: the next ones join them. */
  gathered?: { messages: MessageRecord[]; done: Promise<void> };
}

const waiting = perSession((): Waiting => ({}));

/** One after the other: the order in which records come is that of the room. */
function inTurn(work: () => Promise<void>): Promise<void> {
  const memberId = readAtom(idState);
  return inSessionOrder('chat records', async () => {
    checkMember(memberId);
    await work();
  });
}

export function takeRecord(record: ChatRecord): Promise<void> {
  const own = waiting();
  if (!isMessage(record)) {
    own.gathered = undefined;
    const arrivedAt = Date.now();
    return inTurn(() => take(record, arrivedAt));
  }
  if (own.gathered) {
    own.gathered.messages.push(record);
    return own.gathered.done;
  }
  const messages = [record];
  const done = inTurn(() => {
    if (own.gathered?.messages === messages) own.gathered = undefined;
    return keep(messages, receiveMessage);
  });
  own.gathered = { messages, done };
  return done;
}

async function settleArrived(): Promise<void> {
  for (const { topic, chatId } of takeArrived()) await settleMessage(topic, chatId);
}

let stops: (() => void)[] = [];

export function startReceiving(): void {
  takeChatRecordsWith(takeRecord);
  watchPings(() => void inTurn(settleArrived).catch(() => {}));
  inTurn(recallEnds).catch(() => {});
  for (const stop of stops) stop();
  // What counts as unread in another tab may be on screen here.
  stops = [
    watchForeground(reportOpenRoom),
    watchUnlocking(reportOpenRoom),
    watchTakenUp(reportOpenRoom),
    followLeftRooms(),
    followFriendLists(),
  ];
}
