import {
  findChat,
  isPassed,
  mergeChatList,
  moveToEnd,
  selectUnconfirmed,
  updateChatList2,
} from '@/chat/history/messageStore';
import { showStored } from '@/chat/history/roomHistory';
import { notePhotos } from '@/chat/rooms/roomPhotos';
import { chatType, isLoaded } from '@/core/constants/chat';
import type { ChatMessage, Topic } from '@/core/records/chat';
import { isSocketConnected } from '@/core/socket/connection';
import { sendChatSocketEmit, sendInChatImageSocketEmit, sendInChatVideoSocketEmit } from '@/core/socket/emit';
import { readChatAtoms, writeChatAtoms } from './chatAtoms';
import { composeOwnMessage, type OwnContent } from './composeOwnMessage';
import { isPlaceable, placeMessage } from './placeMessage';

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
  await updateChatList2(topic, marked);
}

/**
 * Writes an own message and sends it. It stands in the room when this returns its promise, which says whether the
 * message is kept: if not it is shown as failed, and not sent.
 */
export async function sendOwnMessage(topic: Topic, content: OwnContent): Promise<boolean> {
  const state = readChatAtoms();
  const { rows, atoms } = composeOwnMessage(topic, content, state, isSocketConnected());
  const isOpen = state.nowSeeChatRoomState === topic;
  writeChatAtoms({ ...atoms, ...(isOpen && { chatListState: [...rows, ...state.chatListState] }) });
  const [chat] = rows;
  if (!chat) return false;
  try {
    await mergeChatList(topic, rows);
  } catch {
    show(topic, { ...chat, isSuccessSent: isLoaded.false });
    return false;
  }
  if (chat.isSuccessSent === isLoaded.loading) emitMessage(topic, chat);
  await notePhotos(topic, rows);
  return true;
}

/** Sends a message again that had failed, under its old id. False while there is no connection. */
export async function resendMessage(topic: Topic, chat: ChatMessage): Promise<boolean> {
  if (!isSocketConnected()) return false;
  await mergeChatList(topic, [chat]);
  // Another tab may have sent it meanwhile, and knows its place in the room.
  const stored = await findChat(topic, chat.chatId);
  if (stored && stored.isSuccessSent !== isLoaded.false) {
    await showStored(topic);
    return true;
  }
  await mark(topic, chat, isLoaded.loading);
  emitMessage(topic, chat);
  return true;
}

/** After a lost connection nobody knows which of these arrived; the server takes each only once. */
export async function sendUnconfirmed(): Promise<void> {
  for (const [topic, chats] of await selectUnconfirmed()) {
    for (const chat of chats) emitMessage(topic, chat);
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
  await moveToEnd(topic, rows);
}

export async function refuseMessage(topic: Topic, chatId: string): Promise<void> {
  const chat = await findChat(topic, chatId);
  if (chat?.isSuccessSent === isLoaded.loading) await mark(topic, chat, isLoaded.false);
}
