import type { chatType, isLoaded, roomType } from '@/core/constants/chat';
import type { FriendRecord, MemberId } from './member';

/** A chat room's identity; every record about rooms is keyed by it. */
export type Topic = string;

export type ChatRoomMember = Pick<
  FriendRecord,
  'mb_id' | 'mb_nick' | 'mb_name' | 'mb_photo' | 'mb_message' | 'namedByPost'
>;

export interface ChatRoomInfo {
  /** The room's other members, never the member's own record. */
  memberListObj: Record<string, ChatRoomMember>;
  exitMemberListObj?: Record<string, ChatRoomMember>;
  roomName: string;
  roomPhoto?: MemberId | null;
  roomType: keyof typeof roomType;
  /** Whether notifications of this room are on. */
  roomNoty?: boolean;
  createdAt?: string;
  updatedAt?: string;
  /** The name of a post under which the others know the member there. */
  answersAs?: string;
}

export interface ChatDate {
  year: number;
  /** 1 to 12. */
  month: number;
  day: number;
}

/** When a message was sent: "오후 3:07" and the day, in Korea. */
export interface ChatTime {
  time: string;
  date: ChatDate;
}

/** The gift emoticon that came along with a message; empty for plain text. */
export type MirvoInfo = Record<string, unknown>;

export interface ChatMessage {
  type: keyof typeof chatType;
  chatId: string;
  chatting?: string;
  /** Date rows hold the day as text. */
  time?: ChatTime | string;
  sendId?: MemberId;
  mirvoInfo?: MirvoInfo;
  /** Continues the same sender's run within one minute. */
  isOverlapped?: boolean;
  /** The room's other members when the message was sent. */
  unreadMember?: string[];
  isSuccessSent?: (typeof isLoaded)[keyof typeof isLoaded];
  order?: number;
  exitId?: MemberId;
  inviterId?: MemberId;
  invitedNickname?: string;
}

/** A photo of a room, in the list that its menu and viewer show; the newest stands last. */
export interface InChatImageEntry {
  /** The key of the photo or video, which is also its message's id. */
  url: string;
  isVideo?: boolean;
  /** Who sent it. */
  id: MemberId;
  time: ChatTime;
}

/** What the room list shows of a room's newest message. */
export interface LastChatEntry {
  type: keyof typeof chatType;
  chatting: string;
  time: ChatTime;
  sendId: MemberId;
  mirvoInfo: MirvoInfo;
  /** A date or a notice stands beside this message, so the next one starts a new run. */
  isOverSystemMessage: boolean;
  /** Missing for what was remembered before it was noted. */
  chatId?: string;
  /** An own message that hasn't gone out. */
  hasFailed?: boolean;
}
