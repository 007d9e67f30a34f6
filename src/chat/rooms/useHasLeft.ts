import { chatRoomListState, isChatRoomListOutdatedState } from '@/core/atoms/chat';
import { useAtomValue } from '@/core/atoms/hooks';
import type { Topic } from '@/core/records/chat';

export const LEFT_ROOM_TEXT = '나간 채팅방이에요.';

/** Whether the member is no longer in this room: they may have left it in another tab. */
export function useHasLeft(topic: Topic): boolean {
  const rooms = useAtomValue(chatRoomListState);
  return !useAtomValue(isChatRoomListOutdatedState) && rooms !== undefined && !rooms[topic];
}
