import { roomType } from '@/core/constants/chat';
import type { ChatRoomInfo, ChatRoomMember, Topic } from '@/core/records/chat';
import { type FriendRecord, type MemberId, nameOf, readFriend, sameMember } from '@/core/records/member';
import { byKey } from '@/core/storage/storedShapes';
import { isRow } from '@/core/values/read';

type Rooms = Record<Topic, ChatRoomInfo>;

/** By their ids, which a record may leave out. */
function readMembers(members: unknown): ChatRoomInfo['memberListObj'] {
  const listed = Object.entries(isRow(members) ? members : {});
  const read = listed.map(([id, member]) => [id, isRow(member) ? readFriend({ mb_id: id, ...member }) : null] as const);
  return Object.fromEntries(read.filter((entry): entry is [string, FriendRecord] => entry[1] !== null));
}

/** Rooms as they come from this phone or from the server. Every list of them looks through their members. */
export const readChatRooms = byKey((room) =>
  isRow(room) ? ({ ...room, memberListObj: readMembers(room.memberListObj) } as unknown as ChatRoomInfo) : null,
);

const NOBODY = '대화 상대 없음';
export const OWN_ROOM = '나와 채팅';

export function addNicknameToRoomName(roomName: string, nickname: string): string {
  const name = `${roomName}${nickname} `;
  return name.length > 30 ? `${name.slice(0, 25)}...` : name;
}

/** Names a room after its members, the given one left out. */
export function generateRoomName(members: Record<string, ChatRoomMember> | undefined, memberId: MemberId): string {
  const all = Object.entries(members ?? {});
  if (all.length === 0) return NOBODY;
  return all
    .filter(([id]) => !sameMember(id, memberId))
    .reduce((name, [, member]) => addNicknameToRoomName(name, nameOf(member)), '');
}

/** Whether all others have left: what is written there would reach nobody. */
export const hasNobodyElse = ({ roomType: type, memberListObj }: ChatRoomInfo): boolean =>
  type !== roomType.own && Object.keys(memberListObj).length === 0;

export const isPrivateChat = (memberCount: number): boolean => memberCount === 1;

function nameAndPicture(room: ChatRoomInfo, myId: MemberId): Pick<ChatRoomInfo, 'roomName' | 'roomPhoto'> {
  const members = Object.values(room.memberListObj);
  if (members.length > 0) {
    const photo = isPrivateChat(members.length) ? { roomPhoto: members[0]?.mb_photo } : {};
    const name = generateRoomName(room.memberListObj, myId);
    // Who has asked a member's shop and the neighbour that they are as well stands in two rooms.
    return { roomName: room.answersAs ? `${name}· ${room.answersAs}` : name, ...photo };
  }
  return room.roomType === roomType.own ? { roomName: OWN_ROOM, roomPhoto: myId } : { roomName: NOBODY };
}

/**
 * Dresses the server's rooms for the screen: friends go by the nickname the member knows them by, but for who writes under
 * the name of a post.
 */
export function changeChatRoomInfo(rooms: Rooms, friends: FriendRecord[], myId: MemberId): Rooms {
  const nicknames = new Map(friends.map((friend) => [String(friend.mb_id), friend.mb_nick]));
  const dress = ({ roomPhoto: _old, ...room }: ChatRoomInfo): ChatRoomInfo => {
    const members = Object.entries(room.memberListObj ?? {}).map(([id, member]) => [
      id,
      member.namedByPost ? member : { ...member, mb_nick: nicknames.get(String(member.mb_id)) ?? member.mb_nick },
    ]);
    const known = { ...room, memberListObj: Object.fromEntries(members) };
    return { ...known, exitMemberListObj: {}, roomNoty: true, ...nameAndPicture(known, myId) };
  };
  return Object.fromEntries(Object.entries(rooms).map(([topic, room]) => [topic, dress(room)]));
}

/** Lays what this phone knows about its rooms over the server's records. */
export function assignLocalChatRoom(stored: Rooms | null | undefined, rooms: Rooms): Rooms {
  const keepLocal = ([topic, room]: [Topic, ChatRoomInfo]) => {
    const local = stored?.[topic];
    if (!local) return [topic, room];
    const { exitMemberListObj, roomNoty, updatedAt } = local;
    return [topic, { ...room, exitMemberListObj, roomNoty, updatedAt: room.updatedAt ?? updatedAt }];
  };
  return Object.fromEntries(Object.entries(rooms).map(keepLocal));
}
