import {
  findChat,
  isPassed,
  mergeChatList,
  moveToEnd,
  selectUnconfirmed,
  updateChatList2,
} from '@/chat/history/messageStore';
import { showStored } from '@/chat/history/roomHistory';
import { unstoredChatsState } from '@/chat/history/shownChats';
import { whyUnsent } from '@/chat/history/unkept';
import { noteMedia } from '@/chat/rooms/roomMedia';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { chatType, isLoaded } from '@/core/constants/chat';
import { currentSession, isOpen } from '@/core/http/session';
import { toast } from '@/core/notice';
import type { ChatMessage, LastChatEntry, Topic } from '@/core/records/chat';
import { isSocketConnected } from '@/core/socket/connection';
import { sendChatSocketEmit, sendInChatImageSocketEmit, sendInChatVideoSocketEmit } from '@/core/socket/emit';
import { readChatAtoms, writeChatAtoms } from './chatAtoms';
import { composeOwnMessage, type OwnContent } from './composeOwnMessage';
import { isPlaceable, placeMessage } from './placeMessage';
import { recallEnds } from './recallEnds';
import { forgetSent, noteSent } from './underWay';

/** What was written without a connection goes out by itself if one is there so soon; later the member decides. */
const PATIENCE_MS = 10_000;

const justFailed: { topic: Topic; chatId: string; at: number }[] = [];

const isFresh = ({ at }: { at: number }, now = Date.now()) => now - at < PATIENCE_MS;

function emitMessage(topic: Topic, chat: ChatMessage): void {
  if (!isPlaceable(chat)) return;
  const { type, chatId, time, unreadMember = [], chatting = '', mirvoInfo = {} } = chat;
  const { nicknameState } = readChatAtoms();
  if (type === chatType.myChat) {
    sendChatSocketEmit(chatId, chatting, topic, unreadMember, nicknameState, time, mirvoInfo);
  } else {
    const send = type === chatType.sendInChatImage ? sendInChatImageSocketEmit : sendInChatVideoSocketEmit;
    send(chatId, topic, unreadMember, nicknameState, time);
  }
  noteSent(topic, chatId);
}

/** Changes a message on screen, if its room is open. */
function show(topic: Topic, changed: ChatMessage): void {
  const { nowSeeChatRoomState, chatListState } = readChatAtoms();
  if (nowSeeChatRoomState !== topic) return;
  writeChatAtoms({ chatListState: chatListState.map((chat) => (chat.chatId === changed.chatId ? changed : chat)) });
}

async function mark(topic: Topic, chat: ChatMessage, isSuccessSent: ChatMessage['isSuccessSent']): Promise<void> {
  const marked = { ...chat, isSuccessSent };
  show(topic, marked);
  const { lastChatState } = readChatAtoms();
  const last = lastChatState?.[topic];
  const hasFailed = isSuccessSent === isLoaded.false;
  if (last?.chatId === chat.chatId && last.hasFailed !== hasFailed) {
    writeChatAtoms({ lastChatState: { ...lastChatState, [topic]: { ...last, hasFailed } } });
  }
  if (!(await updateChatList2(topic, marked))) await showStored(topic, chat.chatId);
}

function forgetUnstored(topic: Topic, chatId: string): void {
  const unstored = readAtom(unstoredChatsState);
  const left = (unstored[topic] ?? []).filter((chat) => chat.chatId !== chatId);
  writeAtom(unstoredChatsState, { ...unstored, [topic]: left });
}

/** The room's end isn't this message, but `former`, or else what the stored ones tell. */
async function endsElsewhere(topic: Topic, chatId: string, former?: LastChatEntry): Promise<void> {
  const { [topic]: last, ...others } = readChatAtoms().lastChatState ?? {};
  if (last?.chatId !== chatId) return;
  writeChatAtoms({ lastChatState: { ...others, ...(former && { [topic]: former }) } });
  if (!former) await recallEnds();
}

/** What the history doesn't take waits in its room as failed, and never was the room's end. */
async function giveUp(
  topic: Topic,
  chat: ChatMessage,
  former: LastChatEntry | undefined,
  error: unknown,
): Promise<void> {
  const failed = { ...chat, isSuccessSent: isLoaded.false };
  const unstored = readAtom(unstoredChatsState);
  writeAtom(unstoredChatsState, { ...unstored, [topic]: [failed, ...(unstored[topic] ?? [])] });
  show(topic, failed);
  toast(whyUnsent(error));
  await endsElsewhere(topic, chat.chatId, former);
}

/** Writes an own message and sends it. It stands in the room when this returns its promise. */
export async function sendOwnMessage(topic: Topic, content: OwnContent): Promise<void> {
  const state = readChatAtoms();
  const { rows, atoms } = composeOwnMessage(topic, content, state, isSocketConnected());
  const isOpen = state.nowSeeChatRoomState === topic;
  writeChatAtoms({ ...atoms, ...(isOpen && { chatListState: [...rows, ...state.chatListState] }) });
  const [chat] = rows;
  if (!chat) return;
  if (chat.isSuccessSent === isLoaded.false) justFailed.push({ topic, chatId: chat.chatId, at: Date.now() });
  try {
    await mergeChatList(topic, rows);
  } catch (error) {
    return giveUp(topic, chat, state.lastChatState?.[topic], error);
  }
  // The connection may be back sooner than what waits for it has gone out: this one follows with the others.
  if (chat.isSuccessSent === isLoaded.loading && !justFailed.some((failed) => isFresh(failed)))
    emitMessage(topic, chat);
  await noteMedia(topic, rows);
}

/** Sends a message again that had failed, under its old id. The member is told if that can't be. */
export async function resendMessage(topic: Topic, chat: ChatMessage): Promise<void> {
  if (!isSocketConnected()) return toast('연결되면 다시 보내 주세요.');
  try {
    await mergeChatList(topic, [chat]);
  } catch (error) {
    return toast(whyUnsent(error));
  }
  forgetUnstored(topic, chat.chatId);
  // Another tab may have sent it meanwhile, and knows its place in the room.
  const stored = await findChat(topic, chat.chatId);
  if (stored && stored.isSuccessSent !== isLoaded.false) {
    return showStored(topic);
  }
  await mark(topic, chat, isLoaded.loading);
  emitMessage(topic, chat);
}

/**
 * After a lost connection any of these may have arrived; the server takes each only once. `returnedAt` is when the
 * connection was there again: the history may have been in another tab's hands since.
 */
export async function sendUnconfirmed(returnedAt: number): Promise<void> {
  const session = currentSession();
  forgetSent();
  const waiting = [...justFailed];
  try {
    for (const failed of waiting) {
      const chat = isFresh(failed, returnedAt) ? await findChat(failed.topic, failed.chatId) : undefined;
      if (chat?.isSuccessSent === isLoaded.false) await mark(failed.topic, chat, isLoaded.loading);
    }
    for (const [topic, chats] of await selectUnconfirmed()) {
      // By now the connection may be the next member's.
      if (!isOpen(session)) return;
      for (const chat of chats) emitMessage(topic, chat);
    }
  } finally {
    justFailed.splice(0, waiting.length);
  }
}

/**
 * The server has taken a message over. Rooms have the server's order: if others' messages came in between, this one
 * now stands behind them.
 */
export async function confirmMessage(topic: Topic, chatId: string): Promise<void> {
  const chat = await findChat(topic, chatId);
  if (!chat || !isPlaceable(chat) || chat.isSuccessSent === isLoaded.true) return;
  if (!(await isPassed(topic, chatId))) {
    await mark(topic, chat, isLoaded.true);
    return;
  }
  const state = readChatAtoms();
  const { rows, atoms } = placeMessage(state, topic, { ...chat, isSuccessSent: isLoaded.true });
  const others = state.chatListState.filter((one) => one.chatId !== chatId);
  const isOpen = state.nowSeeChatRoomState === topic;
  writeChatAtoms({ ...atoms, ...(isOpen && { chatListState: [...rows, ...others] }) });
  if (await moveToEnd(topic, rows)) return;
  // Another tab was quicker, and what came after this message lies behind it.
  await endsElsewhere(topic, chatId);
  await showStored(topic, chatId);
}

/** A message has arrived, and nobody says at which place in its room: it stays where it is. */
export async function settleMessage(topic: Topic, chatId: string): Promise<void> {
  const chat = await findChat(topic, chatId);
  if (chat?.isSuccessSent && chat.isSuccessSent !== isLoaded.true) await mark(topic, chat, isLoaded.true);
}

export async function refuseMessage(topic: Topic, chatId: string): Promise<void> {
  const chat = await findChat(topic, chatId);
  if (chat?.isSuccessSent === isLoaded.loading) await mark(topic, chat, isLoaded.false);
}
