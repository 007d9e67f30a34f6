import type { Topic } from '@/core/records/chat';
import { isSocketConnected } from '@/core/socket/connection';
import { readChatSocketEmit } from '@/core/socket/emit';
import { readChatAtoms, writeChatAtoms } from './chatAtoms';

/** Tells a room's members what this one has now read. Without a connection it stays unread until there is one. */
export function reportRead(topic: Topic): void {
  const { unconfirmChatIdsState, chatRoomListState } = readChatAtoms();
  const unread = unconfirmChatIdsState[topic];
  if (!unread?.length || !isSocketConnected()) return;
  readChatSocketEmit(topic, unread, Object.keys(chatRoomListState?.[topic]?.memberListObj ?? {}));
  writeChatAtoms({ unconfirmChatIdsState: { ...unconfirmChatIdsState, [topic]: [] } });
}
