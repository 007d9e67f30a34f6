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

/** Both the newest first; what stands in both counts as it is in the newer ones. */
function join(newer: ChatMessage[], older: ChatMessage[]): ChatMessage[] {
  const known = new Set(newer.map(({ chatId }) => chatId));
  return [...newer, ...older.filter(({ chatId }) => !known.has(chatId))];
}

/** What was sent or came during a read stands on screen already, and may lie among the stored messages as well. */
const joinBehind = (stored: ChatMessage[]) => writeAtom(chatListState, (shown) => join(shown, stored));

const unstoredIn = (topic: Topic) => readAtom(unstoredChatsState)[topic] ?? [];

let opening: Promise<unknown> = Promise.resolve();

/**
 * Puts a room's newest messages on screen. Returns the number of the next older bundle, 0 when there is none. Fails where
 * this device can't read them, and `readNewest` may try again.
 */
export function openRoomHistory(topic: Topic): Promise<number> {
  const opened = open(topic);
  opening = opened.catch(() => {});
  return opened;
}

function open(topic: Topic): Promise<number> {
  writeAtom(chatListState, unstoredIn(topic));
  writeAtom(nowSeeChatRoomState, topic);
  return readNewest(topic);
}

/** The same for a room that is on screen already. */
export async function readNewest(topic: Topic): Promise<number> {
  const reading = Promise.all([selectLastestChatListBundle(topic), selectMaxListId(topic), loadInChatImageList(topic)]);
  await reading.catch(() => {});
  if (!isOnScreen(topic)) return 0;
  // After a reload these have been taken up only by now.
  writeAtom(chatListState, (shown) => join(shown, unstoredIn(topic)));
  const [newest, maxListId, photos] = await reading;
  joinBehind(newest);
  writeAtom(inChatImageListState, photos ?? []);
  reportRead(topic);
  return Math.max(maxListId - 2, 0);
}

/** Shows what other tabs have stored in the room on screen; `changed` is a message that they have confirmed or moved. */
export async function showStored(topic: Topic, changed?: string): Promise<void> {
  // Before that nothing says what the screen lacks.
  await opening;
  const ids = readAtom(chatListState).map(({ chatId }) => chatId);
  const { chats, held } = await selectFromShown(
    topic,
    ids.filter((chatId) => chatId !== changed),
  );
  if (!isOnScreen(topic)) return;
  const read = new Set(chats.map(({ chatId }) => chatId));
  const isHeld = new Set(held);
  const others = readAtom(chatListState).filter(({ chatId }) => !read.has(chatId));
  // What was written here a moment ago, or had no room on the device, isn't stored: it stays in front.
  const unstored = others.filter(({ chatId }) => !isHeld.has(chatId));
  writeAtom(chatListState, [...unstored, ...chats, ...others.filter(({ chatId }) => isHeld.has(chatId))]);
}

/**
 * Another tab has stored this message or its confirmation: if its room is on screen here, it shows them as well. What
 * has failed here may have been sent again there.
 */
export async function showFromOtherTab(topic: Topic, chatId: string): Promise<void> {
  const isShown = readAtom(chatListState).some(
    (chat) => chat.chatId === chatId && (chat.isSuccessSent ?? isLoaded.true) === isLoaded.true,
  );
  if (isOnScreen(topic) && !isShown) await showStored(topic, chatId);
}

interface OlderMessages {
  older: ChatMessage[];
  /** The number of the next older bundle, 0 when there is none. */
  next: number;
}

/** Adds the messages of this bundle above what is on screen, or those of the next one that holds any. Fails as above. */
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
