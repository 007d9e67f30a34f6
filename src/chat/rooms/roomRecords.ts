import { generateRoomName, OWN_ROOM } from '@/core/chat/rooms';
import { roomType } from '@/core/constants/chat';
import type { ChatRoomInfo, ChatRoomMember, Topic } from '@/core/records/chat';
import { type FriendRecord, type MemberId, sameMember } from '@/core/records/member';
import type { MemberRow } from '@/core/wire/rest/chatRooms';

export type Rooms = Record<Topic, ChatRoomInfo>;

export const getFriendNicknameById = (friends: FriendRecord[], memberId: MemberId): FriendRecord | undefined =>
  friends.find((friend) => sameMember(friend.mb_id, memberId));

export const memberOf = ({
  mb_id,
  mb_message,
  mb_name,
  mb_nick,
  mb_photo,
  namedByPost,
}: FriendRecord): ChatRoomMember => ({
  mb_id,
  mb_message,
  mb_name,
  mb_nick,
  mb_photo,
  ...(namedByPost && { namedByPost }),
});

/** The record of a room that this phone has just opened. */
export function changeChatRoomInfoToObj(rows: MemberRow[], friends: FriendRecord[], topic: Topic): Rooms {
  const members = rows.flatMap(({ mb_id }) => getFriendNicknameById(friends, mb_id) ?? []).map(memberOf);
  const memberListObj = Object.fromEntries(members.map((member) => [member.mb_id, member]));
  const isPair = rows.length === 2;
  const room: ChatRoomInfo = {
    memberListObj,
    exitMemberListObj: {},
    roomName: generateRoomName(memberListObj, ''),
    roomPhoto: (isPair && members[0]?.mb_photo) || '',
    roomType: isPair ? roomType.private : roomType.group,
    roomNoty: true,
    createdAt: rows[0]?.createdAt,
  };
  return { [topic]: room };
}

/** The record of the room in which the member writes to nobody else. */
export const changeOwnChatRoomInfoToObj = ({ mb_id, createdAt }: MemberRow, topic: Topic): Rooms => ({
  [topic]: { memberListObj: {}, roomName: OWN_ROOM, roomPhoto: mb_id, roomType: roomType.own, createdAt },
});

export const getFriendIdListByInvite = (friends: FriendRecord[]): MemberId[] => friends.map(({ mb_id }) => mb_id);
