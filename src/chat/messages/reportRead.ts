import type { Topic } from '@/core/records/chat';
import { isLocked } from '@/core/screenLock';
import { isSocketConnected } from '@/core/socket/connection';
import { readChatSocketEmit } from '@/core/socket/emit';
import { isInFront } from '@/platform/foreground';
import { readChatAtoms, writeChatAtoms } from './chatAtoms';

/**
 * Tells a room's members what this one has now read. While the app is locked, behind others or without a connection, it
 * stays unread.
 */
export function reportRead(topic: Topic): void {
  const { unconfirmChatIdsState, chatRoomListState } = readChatAtoms();
  const unread = unconfirmChatIdsState[topic];
  if (!unread?.length || !isInFront() || isLocked() || !isSocketConnected()) return;
  readChatSocketEmit(topic, unread, Object.keys(chatRoomListState?.[topic]?.memberListObj ?? {}));
  writeChatAtoms({ unconfirmChatIdsState: { ...unconfirmChatIdsState, [topic]: [] } });
}
