import type { ChatRoomInfo, ChatRoomMember } from '@/core/records/chat';
import { type MemberId, nameOf, sameMember } from '@/core/records/member';

/** A member of the room, or one who has left it and still stands in its history. */
export const getFriendInfo = (room: ChatRoomInfo | undefined, memberId: MemberId): ChatRoomMember | undefined =>
  room?.memberListObj[memberId] ?? room?.exitMemberListObj?.[memberId];

export const memberNickName = (
  room: ChatRoomInfo | undefined,
  memberId: MemberId,
  myId: MemberId,
  myNickname: string,
): string | undefined => {
  const friend = getFriendInfo(room, memberId);
  return sameMember(memberId, myId) ? myNickname : friend && nameOf(friend);
};

export const isExistProfilePhoto = (room: ChatRoomInfo | undefined, memberId: MemberId): boolean =>
  [room?.memberListObj, room?.exitMemberListObj].some((members) => members?.[memberId]?.mb_photo != null);
