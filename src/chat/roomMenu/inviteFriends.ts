import { readChatAtoms } from '@/chat/messages/chatAtoms';
import { getFriendIdListByInvite } from '@/chat/rooms/roomRecords';
import { makeChatId } from '@/core/chat/timeline';
import { callServer, wasDone } from '@/core/http/callServer';
import type { Topic } from '@/core/records/chat';
import type { FriendRecord } from '@/core/records/member';
import { inviteFriendSocketEmit } from '@/core/socket/emit';

/**
 * Invites friends into a room and tells its members of those whom the server let in. Answers whether there are any, as
 * `wasDone` does.
 */
export async function inviteFriends(topic: Topic, friends: FriendRecord[]): Promise<boolean | null> {
  const reply = await callServer(
    'inviteFriend',
    { inviteUserIds: getFriendIdListByInvite(friends), topic },
    { tellsLoss: true },
  );
  if (reply.is !== 'done') return wasDone(reply);
  const invited = friends.filter(({ mb_id }) => reply.said.includes(String(mb_id)));
  if (invited.length === 0) return false;
  const { idState, chatRoomListState } = readChatAtoms();
  const members = Object.keys(chatRoomListState?.[topic]?.memberListObj ?? {});
  inviteFriendSocketEmit(topic, getFriendIdListByInvite(invited), invited, makeChatId(idState), members);
  return true;
}
