/*
 * Works out what a record from the server changes, without writing anything itself. Each rule
 * takes the record and a snapshot of the atoms and returns a `Received`: the changed atoms, the
 * rows for the room's history, or a room that has to be asked for. Messages get their place from
 * `placeMessage`, while changes of membership go through `noticeOf`. Since every result builds on
 * the snapshot passed in, the changes of one record must be in the snapshot for the next.
 */
import { memberOf } from '@/chat/rooms/roomRecords';
import { readChatting } from '@/core/chat/messageContent';
import { assignLocalChatRoom, changeChatRoomInfo } from '@/core/chat/rooms';
import { readChatTime, setTodayTime } from '@/core/chat/timeline';
import { chatType, isLoaded, roomType } from '@/core/constants/chat';
import type { ChatMessage, ChatRoomInfo, Topic } from '@/core/records/chat';
import { type FriendRecord, type MemberId, nameOf, readFriend, sameMember } from '@/core/records/member';
import type {
  ServerRecord,
  SockSCExitChatRoom,
  SockSCInvitedFriend,
  SockSCInviteFriend,
  SockSCRecvChat,
  SockSCRecvInChatImage,
  SockSCRecvInChatVideo,
} from '@/core/wire/socket';
import { placeMessage, type RoomEnds } from './placeMessage';

type ByTopic<T> = Record<Topic, T>;

/** The atoms that a record is judged against and may change, by their names. */
export interface ChatAtoms extends RoomEnds {
  nicknameState: string;
  friendListState: FriendRecord[];
  nowSeeChatRoomState: Topic | undefined;
  chatRoomListState: ByTopic<ChatRoomInfo> | undefined;
  chatListState: ChatMessage[];
  unconfirmChatIdsState: ByTopic<string[]>;
  lastReadChatOrderState: ByTopic<Record<string, number>>;
}

/**
 * All parts are optional: an empty object means that the record changes nothing, as with an exit
 * that was already handled.
 */
export interface Received {
  atoms?: Partial<ChatAtoms>;
  /** What the record adds to its room's history, newest first. */
  rows?: ChatMessage[];
  /** A room that only the server can describe. */
  unknownRoom?: Topic;
}

const MESSAGE_TYPES = {
  RecvChat: chatType.friChat,
  RecvInChatImage: chatType.recvInChatImage,
  RecvInChatVideo: chatType.recvInChatVideo,
} as const;

/** What the member wrote on another phone comes to one that doesn't hold it. */
const OWN_TYPES = {
  RecvChat: chatType.myChat,
  RecvInChatImage: chatType.sendInChatImage,
  RecvInChatVideo: chatType.sendInChatVideo,
} as const;

export type MessageRecord = SockSCRecvChat | SockSCRecvInChatImage | SockSCRecvInChatVideo;

export const isMessage = (record: ServerRecord): record is MessageRecord => record.type in MESSAGE_TYPES;

/** A message that this device doesn't hold yet. It is unread until the member has had its room before them. */
export function receiveMessage(record: MessageRecord, state: ChatAtoms): Received {
  const { topic, chatId, sendId } = record;
  // The room may be unknown here. The message is placed all the same, with nobody in
  // `unreadMember`, and the result names the room in `unknownRoom`.
  const room = state.chatRoomListState?.[topic];
  const isOwn = sameMember(sendId, state.idState);
  // Photos and videos carry no text, and spreading undefined below adds no fields to their rows.
  const content =
    record.type === 'RecvChat'
      ? { chatting: readChatting(record.chatting), mirvoInfo: record.mirvoInfo ?? {} }
      : undefined;
  const { rows, atoms } = placeMessage(state, topic, {
    ...(isOwn ? { type: OWN_TYPES[record.type], isSuccessSent: isLoaded.true } : { type: MESSAGE_TYPES[record.type] }),
    chatId,
    sendId,
    ...content,
    time: readChatTime(record.time) ?? setTodayTime(),
    unreadMember: Object.keys(room?.memberListObj ?? {}).filter((id) => !sameMember(id, sendId)),
  });
  const isOpen = state.nowSeeChatRoomState === topic;
  // A set keeps an id once, however often its message is delivered. With no entry for the room it
  // starts empty.
  const unread = new Set(state.unconfirmChatIdsState[topic]);
  if (!isOwn) unread.add(chatId);
  // On screen, a copy with the same id gives way to the new row, so a message delivered again
  // after a failed store isn't shown twice.
  return {
    rows,
    ...(!room && { unknownRoom: topic }),
    atoms: {
      ...atoms,
      unconfirmChatIdsState: { ...state.unconfirmChatIdsState, [topic]: [...unread] },
      ...(isOpen && {
        chatListState: [...rows, ...state.chatListState.filter((shown) => shown.chatId !== chatId)],
      }),
    },
  };
}

/** A member has read a room up to the message of this order. Nobody reads backwards. */
export function moveReader(topic: Topic, readerId: MemberId, reached: number, state: ChatAtoms): Received {
  const readers = state.lastReadChatOrderState[topic] ?? {};
  // A reader at 4 who is reported at 2 stays at 4, because reports can come late or repeatedly.
  // Without an entry, a reader starts from 0.
  const position = Math.max(readers[String(readerId)] ?? 0, reached);
  return {
    atoms: {
      lastReadChatOrderState: { ...state.lastReadChatOrderState, [topic]: { ...readers, [readerId]: position } },
    },
  };
}

export function removeMember({ topic, chatId, exitId }: SockSCExitChatRoom, state: ChatAtoms): Received {
  const room = state.chatRoomListState?.[topic];
  const left = room?.memberListObj[exitId];
  // A repeated exit finds the member gone already and must not add a second notice.
  if (!room || !left) return {};
  // The member moves from one list to the other rather than vanishing, so older messages can still
  // be given a name.
  const { [exitId]: _left, ...memberListObj } = room.memberListObj;
  const exitMemberListObj = { ...room.exitMemberListObj, [exitId]: left };
  return noticeOf(topic, { type: chatType.exitMessage, chatId, exitId }, state, {
    ...room,
    memberListObj,
    exitMemberListObj,
  });
}

const membersById = (members: SockSCInvitedFriend['memberList']): ChatRoomInfo['memberListObj'] =>
  Object.fromEntries(
    members.flatMap((member) => readFriend(member) ?? []).map((member) => [member.mb_id, memberOf(member)]),
  );

export function addMembers(record: SockSCInviteFriend, state: ChatAtoms): Received {
  const { topic, chatId, inviterId } = record;
  const room = state.chatRoomListState?.[topic];
  if (!room) return { unknownRoom: topic };
  const isNew = (id: MemberId) => record.invitedIds.some((invited) => sameMember(invited, id));
  // Two conditions must hold: the id is among `invitedIds`, and the member isn't in the room yet.
  // With ids [3] and a list of 3 and 4, just 3 is added; when the record comes again, nobody is
  // left and nothing changes.
  const invited = record.invitedList.filter((member) => isNew(member.mb_id) && !room.memberListObj[member.mb_id]);
  if (invited.length === 0) return {};
  const invitedNickname = invited.map(nameOf).join(', ');
  return noticeOf(topic, { type: chatType.inviteMessage, chatId, inviterId, invitedNickname }, state, {
    ...room,
    memberListObj: { ...room.memberListObj, ...membersById(invited) },
    roomType: roomType.group,
  });
}

export function enterRoom({ topic, chatId, inviterId, memberList }: SockSCInvitedFriend, state: ChatAtoms): Received {
  // The member's own entry is taken out, as `memberListObj` holds the others. Two others make a
  // group, one makes a private room.
  const others = memberList.filter((member) => !sameMember(member.mb_id, state.idState));
  const notice = { type: chatType.inviteMessage, chatId, inviterId, invitedNickname: state.nicknameState };
  return noticeOf(topic, notice, state, {
    memberListObj: membersById(others),
    roomName: '',
    roomType: others.length > 1 ? roomType.group : roomType.private,
    roomNoty: true,
  });
}

/** A change of a room's members, with the notice that tells of it. */
function noticeOf(topic: Topic, notice: ChatMessage, state: ChatAtoms, room: ChatRoomInfo): Received {
  const rows = [notice];
  // Without a remembered end there is nothing to flag. Otherwise the flag records that a notice
  // now stands after the last message, which `placeMessage` hands on when it decides whether the
  // next one continues a run.
  const last = state.lastChatState?.[topic];
  const rooms = { [topic]: room };
  // Only this room is passed through the naming step, and the result is laid over the other rooms,
  // which stay as they are.
  const dressed = assignLocalChatRoom(rooms, changeChatRoomInfo(rooms, state.friendListState, state.idState));
  return {
    rows,
    atoms: {
      chatRoomListState: { ...state.chatRoomListState, ...dressed },
      ...(last && { lastChatState: { ...state.lastChatState, [topic]: { ...last, isOverSystemMessage: true } } }),
      ...(state.nowSeeChatRoomState === topic && { chatListState: [...rows, ...state.chatListState] }),
    },
  };
}
