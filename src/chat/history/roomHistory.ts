import { reportRead } from '@/chat/messages/reportRead';
import { nowSeeChatRoomState } from '@/core/atoms/chat';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { isLoaded } from '@/core/constants/chat';
import type { ChatMessage, Topic } from '@/core/records/chat';
import { loadInChatImageList } from '@/core/storage/chatRecords';
import {
  selectFromShown,
  selectLastestChatListBundle,
  selectMaxListId,
  selectPrevChatListBundle,
} from './messageStore';
import { chatListState, inChatImageListState, unstoredChatsState } from './shownChats';

const isOnScreen = (topic: Topic) => readAtom(nowSeeChatRoomState) === topic;

/** What was sent or came during a read stands on screen already, and may lie among the stored messages as well. */
function joinBehind(stored: ChatMessage[]): void {
  const shown = readAtom(chatListState);
  const known = new Set(shown.map(({ chatId }) => chatId));
  writeAtom(chatListState, [...shown, ...stored.filter(({ chatId }) => !known.has(chatId))]);
}

/** Puts a room's newest messages on screen. Returns the number of the next older bundle, 0 when there is none. */
export async function openRoomHistory(topic: Topic): Promise<number> {
  writeAtom(chatListState, readAtom(unstoredChatsState)[topic] ?? []);
  writeAtom(nowSeeChatRoomState, topic);
  const [newest, maxListId, photos] = await Promise.all([
    selectLastestChatListBundle(topic),
    selectMaxListId(topic),
    loadInChatImageList(topic),
  ]);
  if (!isOnScreen(topic)) return 0;
  joinBehind(newest);
  writeAtom(inChatImageListState, photos ?? []);
  reportRead(topic);
  return Math.max(maxListId - 2, 0);
}

/** Shows what other tabs have stored in the room on screen. */
export async function showStored(topic: Topic): Promise<void> {
  const stored = await selectFromShown(
    topic,
    readAtom(chatListState).map((chat) => chat.chatId),
  );
  if (!isOnScreen(topic)) return;
  const shown = readAtom(chatListState);
  const known = new Set(stored.map((chat) => chat.chatId));
  const reached = shown.findLastIndex((chat) => known.has(chat.chatId)) + 1;
  // What was written here a moment ago isn't stored yet, and stays in front.
  const unstored = shown.slice(0, reached).filter((chat) => !known.has(chat.chatId));
  writeAtom(chatListState, [...unstored, ...stored, ...shown.slice(reached)]);
}

/**
 * Another tab has stored this message or its confirmation: if its room is on screen here, it shows them as well. What
 * has failed here may have been sent again there.
 */
export async function showFromOtherTab(topic: Topic, chatId: string): Promise<void> {
  const isShown = readAtom(chatListState).some(
    (chat) => chat.chatId === chatId && (chat.isSuccessSent ?? isLoaded.true) === isLoaded.true,
  );
  if (isOnScreen(topic) && !isShown) await showStored(topic);
}

interface OlderMessages {
  older: ChatMessage[];
  /** The number of the next older bundle, 0 when there is none. */
  next: number;
}

/** Adds the messages of this bundle above what is on screen, or those of the next one that holds any. */
export async function loadOlderMessages(topic: Topic, listId: number): Promise<OlderMessages> {
  let next = listId;
  let older: ChatMessage[] = [];
  // What was sent without a connection has moved from its bundle to the room's end.
  for (; next > 0 && older.length === 0; next -= 1) older = await selectPrevChatListBundle(topic, next);
  if (isOnScreen(topic)) joinBehind(older);
  return { older, next };
}

export function closeRoomHistory(topic: Topic): void {
  if (!isOnScreen(topic)) return;
  writeAtom(nowSeeChatRoomState, undefined);
  writeAtom(chatListState, []);
}
