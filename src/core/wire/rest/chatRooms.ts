import { readChatRooms } from '@/core/chat/rooms';
import type { ChatRoomInfo, ChatRoomMember, Topic } from '@/core/records/chat';
import { type FriendRecord, type MemberId, readFriend } from '@/core/records/member';
import { isRow, type Row, readRows, readText } from '@/core/values/read';
import { answersIn, byStatus, type RulesOf, says } from '../reply';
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

/** One row for each member of a room, its creator included. */
export type MemberRow = { mb_id: MemberId; createdAt?: string };

/** A room that is new has its members' rows, one that they share already its record. Either may be missing. */
export interface OpenedRoom {
  topic: Topic;
  members: MemberRow[];
  rooms: ChatRoomsByTopic;
}

function readOpened(answer: Row): OpenedRoom | undefined {
  const rooms = readChatRooms(answer.chatRoomInfo) ?? {};
  const members = readRows(answer, 'chatRoomInfo').filter((row) => readText(row, 'mb_id')) as unknown as MemberRow[];
  const topic = readText(answer, 'topic') || Object.keys(rooms)[0];
  return topic ? { topic, members, rooms } : undefined;
}

/** The server tells its record alone or as the only one of a list. */
function readOwnRoom(answer: Row): { topic: Topic; createdAt: string } | undefined {
  const room = [answer.chatRoomInfo].flat()[0];
  const topic = readText(room, 'topic') || readText(answer, 'topic');
  return topic ? { topic, createdAt: readText(room, 'createdAt') } : undefined;
}

export const chatRoomRules = {
  /** Rooms that aren't listed any more are forgotten with their messages: an answer without a body lists nothing. */
  loadChatRoom: (answer) =>
    says(({ chatRoomInfoObj }) => (isRow(answer.data) ? (readChatRooms(chatRoomInfoObj) ?? {}) : undefined))(answer),
  /** A 404 tells of the room that these members share already. */
  createChatRoom: answersIn(['topic', 'chatRoomInfo'], says(readOpened)),
  createOwnChatRoom: says(readOwnRoom),
  exitChatRoom: byStatus(),
  /** Those who were let in. */
  inviteFriend: says((answer) => readRows(answer, 'invitedUserInfoList').map((row) => readText(row, 'mb_id'))),
  /** The key under which it is kept. */
  uploadInChatImage: says((answer) => readText(answer, 'key') || undefined),
  uploadInChatVideo: says((answer) => readText(answer, 'key') || undefined),
  loadNonefriend: says((answer) => readFriend(answer.nonefriendInfo) ?? undefined),
} satisfies RulesOf<ChatRoomCalls>;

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
