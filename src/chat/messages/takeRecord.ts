import { findReadChatOrder, hasChat, mergeChatList } from '@/chat/history/messageStore';
import { showFromOtherTab } from '@/chat/history/roomHistory';
import { notePhoto } from '@/chat/rooms/roomPhotos';
import { nowSeeChatRoomState } from '@/core/atoms/chat';
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { changeChatRoomInfo } from '@/core/chat/rooms';
import { APIfetch } from '@/core/http/calls';
import type { Topic } from '@/core/records/chat';
import type { MemberId } from '@/core/records/member';
import { type ChatRecord, takeChatRecordsWith } from '@/core/socket/deliver';
import { readChatSocketEmit } from '@/core/socket/emit';
import type { SockSCReadChat } from '@/core/wire/socket';
import { readChatAtoms, writeChatAtoms } from './chatAtoms';
import { followOtherTabs } from './followOtherTabs';
import { addMembers, enterRoom, moveReader, type Received, receiveMessage, removeMember } from './receive';
import { reportRead } from './reportRead';
import { confirmMessage, refuseMessage, sendUnconfirmed } from './sendMessage';

const loading = new Set<Topic>();

/** A new room is announced by its topic alone. */
async function loadRoom(topic: Topic): Promise<void> {
  if (loading.has(topic)) return;
  loading.add(topic);
  const myId = readAtom(idState);
  try {
    const answer = await APIfetch('loadChatRoom', {}, { silentNetworkAlert: true });
    const room = answer.data?.chatRoomInfoObj?.[topic];
    const state = readChatAtoms();
    if (!room || state.idState !== myId) return;
    const dressed = changeChatRoomInfo({ [topic]: room }, state.friendListState, myId);
    writeChatAtoms({ chatRoomListState: { ...state.chatRoomListState, ...dressed } });
  } catch (error) {
    // The room's next message asks again.
    console.log('Load ChatRoom Error', error);
  } finally {
    loading.delete(topic);
  }
}

function checkMember(memberId: MemberId): void {
  if (readAtom(idState) !== memberId) throw new Error('the member has left');
}

async function noteReader({ topic, readChatIds, readerId }: SockSCReadChat): Promise<void> {
  const memberId = readAtom(idState);
  const orders = await Promise.all(readChatIds.map((chatId) => findReadChatOrder(topic, chatId)));
  checkMember(memberId);
  const reached = Math.max(...orders, -1);
  if (reached >= 0) writeChatAtoms(moveReader(topic, readerId, reached, readChatAtoms()).atoms ?? {});
}

/** Puts what a record brings on screen, then into the history. */
async function keep(topic: Topic, { atoms = {}, rows, receipt, unknownRoom }: Received): Promise<void> {
  writeChatAtoms(atoms);
  if (unknownRoom) void loadRoom(unknownRoom);
  if (rows) await mergeChatList(topic, rows);
  if (rows) await notePhoto(topic, rows);
  if (receipt) readChatSocketEmit(receipt.topic, receipt.readChatIds, receipt.recvIds);
}

/** The connection is back: the others hear what they missed of this member. */
async function catchUp(): Promise<void> {
  const open = readAtom(nowSeeChatRoomState);
  if (open) reportRead(open);
  await sendUnconfirmed();
}

async function take(record: ChatRecord): Promise<void> {
  switch (record.type) {
    case 'SuccessLogin':
      return catchUp();
    case 'ChatSent':
      await confirmMessage(record.topic, record.chatId);
      return showFromOtherTab(record.topic, record.chatId);
    case 'ChatRefused':
      return refuseMessage(record.topic, record.chatId);
    case 'ReadChat':
      return noteReader(record);
    case 'CreateChatRoom':
      if (!readChatAtoms().chatRoomListState?.[record.topic]) await loadRoom(record.topic);
      return;
  }
  // A record whose arrival the server didn't hear of comes again, and every tab gets each of them.
  // Where nothing can be stored, messages are shown all the same.
  const memberId = readAtom(idState);
  const isStored = await hasChat(record.topic, record.chatId).catch(() => false);
  checkMember(memberId);
  if (isStored) return showFromOtherTab(record.topic, record.chatId);
  const state = readChatAtoms();
  switch (record.type) {
    case 'ExitChatRoom':
      return keep(record.topic, removeMember(record, state));
    case 'InviteFriend':
      return keep(record.topic, addMembers(record, state));
    case 'InvitedFriend':
      return keep(record.topic, enterRoom(record, state));
    default:
      return keep(record.topic, receiveMessage(record, state));
  }
}

let last: Promise<unknown> = Promise.resolve();

/** One record after the other: their order is that of the room. */
export function takeRecord(record: ChatRecord): Promise<void> {
  const memberId = readAtom(idState);
  const taken = last.then(() => {
    checkMember(memberId);
    return take(record);
  });
  last = taken.catch(() => {});
  return taken;
}

export function startReceiving(): void {
  takeChatRecordsWith(takeRecord);
  followOtherTabs();
}
