import type { ChatRoomInfo, ChatRoomMember, Topic } from '@/core/records/chat';
import type { FriendRecord, MemberId } from '@/core/records/member';
import type { Row } from '@/core/values/read';
import type { Call } from './call';

export type ChatRoomsByTopic = Record<Topic, ChatRoomInfo>;

export type CSLoadChatRoom = object;

export interface SCLoadChatRoom {
  chatRoomInfoObj: ChatRoomsByTopic;
}

export interface CSCreateChatRoom {
  friendIdList: MemberId[];
  inviteUserInfoList?: Row[];
}

export interface SCCreateChatRoom {
  /** One row per member of a new room; with status 404, the room that the same members already have. */
  chatRoomInfo: (ChatRoomMember & { createdAt?: string })[] | ChatRoomsByTopic;
  topic: Topic;
}

export type CSCreateOwnChatRoom = object;

export interface SCCreateOwnChatRoom {
  chatRoomInfo: { topic: Topic; mb_id: MemberId; createdAt?: string };
}

export interface CSExitChatRoom {
  topic: Topic;
}

export interface CSInviteFriend {
  inviteUserIds: MemberId[];
  topic: Topic;
}

export interface SCInviteFriend {
  invitedUserInfoList: ChatRoomMember[];
}

export interface CSLoadNonefriend {
  nonefriendId: MemberId;
}

export interface SCLoadNonefriend {
  nonefriendInfo: FriendRecord;
}

export interface SCLoadInChatImageKey {
  /** The photo or video is kept under it, followed by its sender's id. */
  key: string;
}

interface ChatRoomCalls {
  loadChatRoom: Call<CSLoadChatRoom, SCLoadChatRoom>;
  createChatRoom: Call<CSCreateChatRoom, SCCreateChatRoom>;
  createOwnChatRoom: Call<CSCreateOwnChatRoom, SCCreateOwnChatRoom>;
  exitChatRoom: Call<CSExitChatRoom>;
  inviteFriend: Call<CSInviteFriend, SCInviteFriend>;
  uploadInChatImage: Call<FormData, SCLoadInChatImageKey>;
  uploadInChatVideo: Call<FormData, SCLoadInChatImageKey>;
  loadNonefriend: Call<CSLoadNonefriend, SCLoadNonefriend>;
}

declare module '@/core/wire/payload' {
  interface RestCalls extends ChatRoomCalls {}
}

// The server offers these as well; the app does without them.

export interface CSLoadCreatedChatRoom {
  topic: Topic;
}

export type SCLoadCreatedChatRoom = SCLoadChatRoom;

export interface CSLoadInvitedFriend {
  invitedList: MemberId[];
}

export interface SCLoadInvitedFriend {
  userInfos: FriendRecord[];
}

export type CSLoadInvitedChatRoom = CSLoadCreatedChatRoom;
export type SCLoadInvitedChatRoom = SCLoadChatRoom;
