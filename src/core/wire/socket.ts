import type { ChatRoomMember, ChatTime, MirvoInfo, Topic } from '@/core/records/chat';
import type { MemberId } from '@/core/records/member';

export interface SockCSLogin {
  myEmail: string;
  platform: string;
}

export interface SockCSCheckIsDuplicateLogin {
  myId: MemberId;
}

export interface SockCSLogOut {
  type?: string;
}

export interface SockCSSavePushToken {
  pushToken?: string;
}

export interface SockCSDeletePushToken {
  myId?: MemberId;
}

export interface SockCSCreateChatRoom {
  topic: Topic;
  inviteInfoList: { mb_id: MemberId }[];
}

export interface SockCSExitChatRoom {
  topic: Topic;
  chatId: string;
  recvIds: MemberId[];
}

export interface SockCSInviteFriend extends SockCSExitChatRoom {
  invitedIds: MemberId[];
  invitedList: ChatRoomMember[];
}

export interface SockCSPushBlockFriend {
  blockId: MemberId;
}

export interface SockCSDeleteBlockFriend {
  unBlockId: MemberId;
}

export interface SockCSSendInChatImage {
  chatId: string;
  topic: Topic;
  recvIds: MemberId[];
  sendNickname: string;
  time: ChatTime;
}

export type SockCSSendInChatVideo = SockCSSendInChatImage;

export interface SockCSSendChat extends SockCSSendInChatImage {
  chatting: string;
  mirvoInfo: MirvoInfo;
}

export interface SockCSReadChat {
  topic: Topic;
  readChatIds: string[];
  recvIds: MemberId[];
}

export interface SockCSSendLastMessageCnt {
  lastMessageCnt: number;
}

export interface SockCSControlNotification {
  topic: Topic;
}

export interface SockCSControlGlobalNotification {
  /** 1 for on, 0 for off. */
  noty: number | boolean;
}

export interface SockCSWithdrawal {
  myId?: MemberId;
  topics: Topic[];
  recvIds: Record<Topic, MemberId[]>;
}

/** What the client tells the chat server, by event name. */
export interface ClientEvents {
  Login: SockCSLogin;
  isDuplicateLogin: SockCSCheckIsDuplicateLogin;
  LogOut: SockCSLogOut;
  SavePushToken: SockCSSavePushToken;
  DeletePushToken: SockCSDeletePushToken;
  CreateChatRoom: SockCSCreateChatRoom;
  ExitChatRoom: SockCSExitChatRoom;
  InviteFriend: SockCSInviteFriend;
  PushBlockFriend: SockCSPushBlockFriend;
  DeleteBlockFriend: SockCSDeleteBlockFriend;
  SendChat: SockCSSendChat;
  SendInChatImage: SockCSSendInChatImage;
  SendInChatVideo: SockCSSendInChatVideo;
  ReadChat: SockCSReadChat;
  SendLastMessageCnt: SockCSSendLastMessageCnt;
  pushOffNotyRoom: SockCSControlNotification;
  deleteOffNotyRoom: SockCSControlNotification;
  setGlobalNotication: SockCSControlGlobalNotification;
  Withdrawal: SockCSWithdrawal;
}

export interface SockSCSuccessLogin {
  type: 'SuccessLogin';
  unreadMessage: number;
}

/** The member logged in on another device. */
export interface SockSCDuplicateLogin {
  type: 'DuplicateLogin';
}

/** Answers `isDuplicateLogin`. */
export interface SockSCDuplicateCheck {
  type: 'DuplicateCheck';
  /** Another device is connected. Each connection names its own in the handshake, as `auth.device`. */
  isDuplicate: boolean;
}

export interface SockSCRecvInChatImage {
  type: 'RecvInChatImage';
  topic: Topic;
  sendId: MemberId;
  time: ChatTime;
  chatId: string;
}

export interface SockSCRecvInChatVideo extends Omit<SockSCRecvInChatImage, 'type'> {
  type: 'RecvInChatVideo';
}

export interface SockSCRecvChat extends Omit<SockSCRecvInChatImage, 'type'> {
  type: 'RecvChat';
  chatting: string;
  mirvoInfo: MirvoInfo;
}

/** The server has taken over a message that this member sent. */
export interface SockSCChatSent {
  type: 'ChatSent';
  topic: Topic;
  chatId: string;
}

/** The server won't deliver it: its sender isn't in the room. */
export interface SockSCChatRefused extends Omit<SockSCChatSent, 'type'> {
  type: 'ChatRefused';
}

export interface SockSCReadChat {
  type: 'ReadChat';
  topic: Topic;
  readChatIds: string[];
  readerId: MemberId;
}

export interface SockSCCreateChatRoom {
  type: 'CreateChatRoom';
  topic: Topic;
  createId: MemberId;
}

export interface SockSCExitChatRoom {
  type: 'ExitChatRoom';
  chatId: string;
  topic: Topic;
  exitId: MemberId;
}

/** Tells a room that somebody was invited. */
export interface SockSCInviteFriend {
  type: 'InviteFriend';
  chatId: string;
  topic: Topic;
  inviterId: MemberId;
  invitedIds: MemberId[];
  invitedList: ChatRoomMember[];
}

/** Tells the invited member. */
export interface SockSCInvitedFriend {
  type: 'InvitedFriend';
  chatId: string;
  topic: Topic;
  inviterId: MemberId;
  memberList: ChatRoomMember[];
}

/** What the chat server tells the client. All of it comes as the one event "RecvData". */
export type ServerRecord =
  | SockSCSuccessLogin
  | SockSCDuplicateLogin
  | SockSCDuplicateCheck
  | SockSCRecvChat
  | SockSCRecvInChatImage
  | SockSCRecvInChatVideo
  | SockSCChatSent
  | SockSCChatRefused
  | SockSCReadChat
  | SockSCCreateChatRoom
  | SockSCExitChatRoom
  | SockSCInviteFriend
  | SockSCInvitedFriend;
