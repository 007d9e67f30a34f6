import { deleteChatList } from '@/chat/history/messageStore';
import { inChatImageListState, unstoredChatsState } from '@/chat/history/shownChats';
import { readChatAtoms, writeChatAtoms } from '@/chat/messages/chatAtoms';
import { readAtom, writeAtom } from '@/core/atoms/store';
import type { Topic } from '@/core/records/chat';
import { removeChattingInfo } from '@/core/storage/chatRecords';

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
  if (state.nowSeeChatRoomState === topic) writeAtom(inChatImageListState, []);
  await Promise.all([deleteChatList(topic), removeChattingInfo(topic)]);
}
