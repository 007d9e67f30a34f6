import { selectLastestChatListBundle } from '@/chat/history/messageStore';
import type { ChatMessage, Topic } from '@/core/records/chat';
import { readChatAtoms, writeChatAtoms } from './chatAtoms';
import { isPlaceable, lastEntryOf } from './placeMessage';

function recallEnd(topic: Topic, stored: ChatMessage[]): void {
  const { idState, lastChatState, lastChatOrderState } = readChatAtoms();
  const newest = stored.find(isPlaceable);
  // The member may have written something meanwhile.
  if (!newest || lastChatState?.[topic]) return;
  const orders = stored.flatMap(({ order }) => order ?? []);
  writeChatAtoms({
    lastChatState: { ...lastChatState, [topic]: lastEntryOf(newest, idState, newest !== stored[0]) },
    ...(orders.length > 0 && { lastChatOrderState: { ...lastChatOrderState, [topic]: Math.max(...orders) } }),
  });
}

/**
 * A device without room lets go of what was remembered of the rooms' ends. Their messages still tell it; without it the
 * next ones would be numbered from the start, and be taken for read.
 */
export async function recallEnds(): Promise<void> {
  const { idState, chatRoomListState, lastChatState } = readChatAtoms();
  for (const topic of Object.keys(chatRoomListState ?? {}).filter((room) => !lastChatState?.[room])) {
    const stored = await selectLastestChatListBundle(topic).catch(() => []);
    if (readChatAtoms().idState !== idState) return;
    recallEnd(topic, stored);
  }
}
