import { previewOf } from '@/chat/lists/roomList';
import { isPlaceable, lastEntryOf } from '@/chat/messages/placeMessage';
import { memberNickName } from '@/chat/rooms/roomMembers';
import type { ChatMessage, ChatRoomInfo } from '@/core/records/chat';
import { type MemberId, sameMember } from '@/core/records/member';

/** What somebody hears who can't see that a friend has written. Empty for what the member wrote themselves. */
export function spokenMessage(chat: ChatMessage, room: ChatRoomInfo | undefined, myId: MemberId): string {
  const { sendId } = chat;
  if (!sendId || sameMember(sendId, myId) || !isPlaceable(chat)) return '';
  return `${memberNickName(room, sendId, myId, '') ?? ''} ${previewOf(lastEntryOf(chat, myId, false))}`.trim();
}
