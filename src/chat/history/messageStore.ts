import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { CHAT_LIST_BUNDLE_CNT } from '@/core/constants/chat';
import type { ChatMessage, Topic } from '@/core/records/chat';
import type { MemberId } from '@/core/records/member';
import { openStore } from '@/platform/database';
import { messageTable } from './messageTable';

let begin: Promise<unknown> = Promise.resolve();

/**
 * In a browser the history's code is the largest of all. Until this has ended it leaves the line to what members see
 * first; whatever asks the history meanwhile waits, in its order.
 */
export function beginHistoryAfter(work: Promise<unknown>): void {
  begin = work;
}

const table = openStore(messageTable, async () => {
  await begin;
  return new Worker(new URL('./messageWorker', window.location.href));
});

/** Every call is about the messages of the member who is logged in when it is made. */
const me = () => String(readAtom(idState));

const logged = (error: unknown) => console.log('error', error);

/** Makes the history ready. False when it can't. */
export async function createTableChatList(): Promise<boolean> {
  try {
    await table.create();
    return true;
  } catch {
    console.warn('[CHAT_STORAGE_INIT_FAILED]');
    return false;
  }
}

/** One bundle, empty where there is none. Fails when it can't be read, as all that a room is shown from does. */
export const selectPrevChatListBundle = (topic: Topic, listId: number): Promise<ChatMessage[]> =>
  table.bundle(me(), topic, listId);

/** What a room opens with: its two newest bundles. */
export const selectLastestChatListBundle = (topic: Topic): Promise<ChatMessage[]> => table.newest(me(), topic, 2);

/** The room's end, from the first message on that isn't among these. `held` are those of them that are stored. */
export const selectFromShown = (topic: Topic, shown: string[]): Promise<{ chats: ChatMessage[]; held: string[] }> =>
  table.fromShown(me(), topic, shown);

/** The number of the room's newest bundle, 0 without one. */
export const selectMaxListId = (topic: Topic): Promise<number> => table.maxListId(me(), topic);

/** Adds new messages to their rooms, newest first, all at once. What a room holds already stays as it is. */
export async function mergeChatLists(rooms: [Topic, ChatMessage[]][]): Promise<true> {
  try {
    await table.merge(me(), rooms);
    return true;
  } catch (error) {
    logged(error);
    throw error;
  }
}

export const mergeChatList = (topic: Topic, chats: ChatMessage[]): Promise<true> => mergeChatLists([[topic, chats]]);

/** Puts a changed message in the place of the stored one; false where that one says more. */
export async function updateChatList2(topic: Topic, changed: ChatMessage): Promise<boolean> {
  try {
    return await table.replace(me(), topic, changed);
  } catch (error) {
    logged(error);
    return true;
  }
}

export const findChat = (topic: Topic, chatId: string): Promise<ChatMessage | undefined> =>
  table.find(me(), topic, chatId);

/** A message's place in its room; -1 when it isn't known. */
export async function findReadChatOrder(topic: Topic, chatId: string): Promise<number> {
  try {
    return (await findChat(topic, chatId))?.order ?? -1;
  } catch (error) {
    logged(error);
    return -1;
  }
}

/** Which of these messages are stored. */
export const findKnownChats = (chats: { topic: Topic; chatId: string }[]): Promise<boolean[]> =>
  table.known(me(), chats);

/** Whether the server has placed another message behind this one. */
export const isPassed = (topic: Topic, chatId: string): Promise<boolean> => table.isPassed(me(), topic, chatId);

/**
 * Takes a confirmed message from its place and puts it, with its date row if it has one, at the room's end. False where
 * another tab has confirmed it before, there or where it stood.
 */
export const moveToEnd = (topic: Topic, chats: ChatMessage[]): Promise<boolean> => table.move(me(), topic, chats);

/** Own messages whose arrival the server hasn't confirmed, by room, the oldest first. */
export const selectUnconfirmed = (): Promise<[Topic, ChatMessage[]][]> => table.unconfirmed(me());

export const deleteChatList = (topic: Topic): Promise<void> =>
  table.forgetRoom(me(), topic).catch((error) => console.log('fail', error));

/** A member's whole history; others of this device keep theirs. Waits for a tab that holds the file. */
export const deleteAllChatList = (memberId: MemberId): Promise<void> => table.forgetMember(String(memberId));

export const deleteTableChatList = (): Promise<void> => table.drop().catch(() => {});

/** The whole history, the oldest bundle first. */
export const selectChatList = (topic: Topic): Promise<ChatMessage[]> => table.all(me(), topic);

/** The history from the bundle before this one to the room's end. */
export const selectLastestChatList = (topic: Topic, listId: number): Promise<ChatMessage[]> =>
  table.since(me(), topic, Math.max(listId - 1, 0));

/** Writes the newest bundle anew, given the room's whole history. */
export function updateChatList(topic: Topic, chats: ChatMessage[]): Promise<void> {
  const rest = chats.length % CHAT_LIST_BUNDLE_CNT || CHAT_LIST_BUNDLE_CNT;
  const newest = chats.length > CHAT_LIST_BUNDLE_CNT ? chats.slice(0, rest) : chats;
  return table.rewriteNewest(me(), topic, newest).catch(logged);
}

/** Puts a changed message in the place of the stored one, if it lies in this bundle; says whether it does. */
export const confirmPrevChatListBundleAndUpdate = (
  topic: Topic,
  listId: number,
  changed: ChatMessage,
): Promise<boolean> => table.replace(me(), topic, changed, listId);
