import { readChatAtoms } from '@/chat/messages/chatAtoms';
import { getFriendIdListByInvite } from '@/chat/rooms/roomRecords';
import { makeChatId } from '@/core/chat/timeline';
import { APIfetch } from '@/core/http/calls';
import type { Topic } from '@/core/records/chat';
import { type FriendRecord, sameMember } from '@/core/records/member';
import { inviteFriendSocketEmit } from '@/core/socket/emit';
import { readRows } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';

/** Invites friends into a room and tells its members of those whom the server let in. Answers who these are. */
export async function inviteFriends(topic: Topic, friends: FriendRecord[]): Promise<FriendRecord[]> {
  const { status, data } = await APIfetch('inviteFriend', { inviteUserIds: getFriendIdListByInvite(friends), topic });
  if (status !== httpStatusCode.SUCCESS) return [];
  const entered = readRows(data, 'invitedUserInfoList') as unknown as FriendRecord[];
  const invited = friends.filter((friend) => entered.some(({ mb_id }) => sameMember(mb_id, friend.mb_id)));
  if (invited.length === 0) return [];
  const { idState, chatRoomListState } = readChatAtoms();
  const members = Object.keys(chatRoomListState?.[topic]?.memberListObj ?? {});
  inviteFriendSocketEmit(topic, getFriendIdListByInvite(invited), invited, makeChatId(idState), members);
  return invited;
}
