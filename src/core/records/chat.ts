import type { chatType, isLoaded, roomType } from '@/core/constants/chat';
import type { FriendRecord, MemberId } from './member';

/** A chat room's identity; every record about rooms is keyed by it. */
export type Topic = string;

export type ChatRoomMember = Pick<FriendRecord, 'mb_id' | 'mb_nick' | 'mb_name' | 'mb_photo' | 'mb_message'>;

export interface ChatRoomInfo {
  /** The room's other members, never the member's own record. */
  memberListObj: Record<string, ChatRoomMember>;
  exitMemberListObj?: Record<string, ChatRoomMember>;
  roomName: string;
  roomPhoto?: string;
  roomType: keyof typeof roomType;
  /** Whether notifications of this room are on. */
  roomNoty?: boolean;
  createdAt?: string;
  updatedAt?: string;
}

/** The clock time and the day as chat rows show them. */
export interface ChatTime {
  time?: string;
  date?: string;
  [field: string]: unknown;
}

export interface ChatMessage {
  type: keyof typeof chatType;
  chatId: string;
  chatting?: string;
  time?: ChatTime | string;
  sendId?: MemberId;
  sendNickname?: string;
  /** The gift emoticon that came along; empty for plain text. */
  mirvoInfo?: Record<string, unknown>;
  isOverlapped?: boolean;
  unreadMember?: string[];
  isSuccessSent?: (typeof isLoaded)[keyof typeof isLoaded];
  order?: number;
  exitId?: MemberId;
  inviterId?: MemberId;
  invitedNickname?: string[];
}
