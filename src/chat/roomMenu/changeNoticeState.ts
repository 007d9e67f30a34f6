/*
 * Flips one room's `roomNoty` flag: sends the matching socket message, then writes the new value
 * to the shared room list without waiting for an answer.
 */
import { readChatAtoms, writeChatAtoms } from '@/chat/messages/chatAtoms';
import type { Topic } from '@/core/records/chat';
import { deleteOffNotyRoomSocketEmit, pushOffNotyRoomSocketEmit } from '@/core/socket/emit';

/** Silences a room's notifications, or lets them be heard again. */
export function changeNoticeState(topic: Topic): void {
  const { chatRoomListState } = readChatAtoms();
  const room = chatRoomListState?.[topic];
  if (!room) return;
  // `roomNoty` is still the old value here, so true means that the room is being silenced.
  if (room.roomNoty) pushOffNotyRoomSocketEmit(topic);
  else deleteOffNotyRoomSocketEmit(topic);
  // The list and the room are copied rather than changed in place; the other rooms keep their
  // objects.
  writeChatAtoms({ chatRoomListState: { ...chatRoomListState, [topic]: { ...room, roomNoty: !room.roomNoty } } });
}
