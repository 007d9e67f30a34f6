import { deleteChatList } from '@/chat/history/messageStore';
import { inChatImageListState, unstoredChatsState } from '@/chat/history/shownChats';
import { readChatAtoms, writeChatAtoms } from '@/chat/messages/chatAtoms';
import { unsureExitsState } from '@/core/atoms/chat';
import { readAtom, writeAtom } from '@/core/atoms/store';
import type { Topic } from '@/core/records/chat';
import { removeChattingInfo } from '@/core/storage/chatRecords';
import { callOtherTabs, hearOtherTabs } from '@/platform/otherTabs';

function without<T>(records: Record<Topic, T> | undefined, topic: Topic): Record<Topic, T> {
  const { [topic]: _forgotten, ...others } = records ?? {};
  return others;
}

/** Removes all that this phone knows of a room, or with `keepRoom` only what was said in it. */
export async function forgetRoom(topic: Topic, { keepRoom = false } = {}): Promise<void> {
  const state = readChatAtoms();
  writeChatAtoms({
    lastChatState: without(state.lastChatState, topic),
    unconfirmChatIdsState: without(state.unconfirmChatIdsState, topic),
    ...(state.nowSeeChatRoomState === topic && { chatListState: [] }),
    // A member who stays in the room still needs to know how far the others have read.
    ...(!keepRoom && {
      lastChatOrderState: without(state.lastChatOrderState, topic),
      lastReadChatOrderState: without(state.lastReadChatOrderState, topic),
      chatRoomListState: without(state.chatRoomListState, topic),
    }),
  });
  writeAtom(unstoredChatsState, without(readAtom(unstoredChatsState), topic));
  if (!keepRoom) writeAtom(unsureExitsState, without(readAtom(unsureExitsState), topic));
  if (state.nowSeeChatRoomState === topic) writeAtom(inChatImageListState, []);
  await Promise.all([deleteChatList(topic), removeChattingInfo(topic)]);
}

const newsOfEmptied = (topic: Topic) => `room emptied ${topic}`;

/** Deletes what was said in a room, in which the member stays. */
export async function emptyRoom(topic: Topic): Promise<void> {
  await forgetRoom(topic, { keepRoom: true });
  callOtherTabs(newsOfEmptied(topic));
}

/** Another tab of the browser that shows the room would go on showing what is deleted, and put new messages above it. */
export const hearOfEmptied = (topic: Topic, listener: () => void) => hearOtherTabs(newsOfEmptied(topic), listener);
