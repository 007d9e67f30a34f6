import { takeLeave } from '@/chat/rooms/exitRoom';
import { keepFriendLists, loadChatRoomsFromServer } from '@/chat/serverLists';
import { chatRoomListState } from '@/core/atoms/chat';
import { blockListState, favorListState, friendListState, newFriendListState } from '@/core/atoms/member';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { callServer, wasDone } from '@/core/http/callServer';
import { confirm, toast } from '@/core/notice';
import type { ChatRoomInfo, Topic } from '@/core/records/chat';
import { type FriendRecord, type MemberId, nameOf, sameMember } from '@/core/records/member';
import { deleteBlockFriendSocketEmit, pushBlockFriendSocketEmit } from '@/core/socket/emit';
import { isIn } from './favourite';
import { whyRefused } from './whyRefused';

/** The rooms in which the member talks to this friend alone. */
export const roomsWithOnly = (rooms: Record<Topic, ChatRoomInfo> | undefined, friendId: MemberId): Topic[] =>
  Object.entries(rooms ?? {})
    .filter(([, { memberListObj }]) => String(Object.keys(memberListObj)) === String(friendId))
    .map(([topic]) => topic);

async function moveToBlocked(friend: FriendRecord): Promise<void> {
  const others = (friends: FriendRecord[]) => friends.filter(({ mb_id }) => !sameMember(mb_id, friend.mb_id));
  for (const state of [friendListState, favorListState, newFriendListState]) writeAtom(state, others);
  writeAtom(blockListState, (blocked) => [...others(blocked), friend]);
  await keepFriendLists();
}

/** What a member is asked before that. It deletes more than they may think of. */
export function blockQuestion(friend: FriendRecord): string {
  const question = `정말 ${nameOf(friend)}님을 차단하시겠습니까?`;
  const hasRoom = roomsWithOnly(readAtom(chatRoomListState), friend.mb_id).length > 0;
  return hasRoom ? `${question}\n둘만의 채팅방에서 나가고, 그 방의 모든 채팅 내역이 삭제됩니다.` : question;
}

/** Blocks a member and leaves the rooms that the two share alone. Answers as `wasDone` does. */
export async function makeBan(friend: FriendRecord): Promise<boolean | null> {
  const topics = roomsWithOnly(readAtom(chatRoomListState), friend.mb_id);
  const reply = await callServer('makeBan', { friendId: friend.mb_id, friendChatList: topics }, { tellsLoss: true });
  if (reply.is !== 'done') return wasDone(reply);
  await moveToBlocked(friend);
  for (const topic of topics) await takeLeave(topic, [friend.mb_id]);
  pushBlockFriendSocketEmit(friend.mb_id);
  return true;
}

/** Blocks a member, a friend or not, once the one who wants it has agreed. Answers whether it was done. */
export async function askToBlock(member: FriendRecord): Promise<boolean> {
  const friends = [member].filter((one) => isIn(readAtom(friendListState), one));
  const title = friends.length > 0 ? '친구 차단' : '회원 차단';
  if (!(await confirm(title, blockQuestion(member), { destructive: true }))) return false;
  const isBlocked = await makeBan(member);
  if (isBlocked === false) toast(`차단하지 못했어요. ${await whyRefused(friends)}`);
  return isBlocked === true;
}

async function endBan(path: 'cancelBan' | 'deleteBan', friend: FriendRecord): Promise<boolean | null> {
  const reply = await callServer(path, { friendId: friend.mb_id }, { tellsLoss: true });
  if (reply.is !== 'done') return wasDone(reply);
  const others = (friends: FriendRecord[]) => friends.filter(({ mb_id }) => !sameMember(mb_id, friend.mb_id));
  writeAtom(blockListState, others);
  if (path === 'cancelBan') writeAtom(friendListState, (friends) => [...others(friends), friend]);
  await keepFriendLists();
  deleteBlockFriendSocketEmit(friend.mb_id);
  // The room that the two shared has stayed away as long as the block.
  void loadChatRoomsFromServer();
  return true;
}

/** Makes a blocked member a friend again, or a stranger who never was one. Answers as `wasDone` does. */
export const cancelBan = (friend: FriendRecord): Promise<boolean | null> =>
  endBan(friend.namedByPost ? 'deleteBan' : 'cancelBan', friend);

/** Forgets a blocked member, who stays a stranger. Answers as `wasDone` does. */
export const deleteBan = (friend: FriendRecord): Promise<boolean | null> => endBan('deleteBan', friend);
