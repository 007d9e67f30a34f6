/*
 * Judges one record of the chat server against a snapshot of the shared state and answers with the
 * changes it calls for; no atom is written here. An unknown value first passes readServerRecord,
 * then receive picks a handler by the record's type. The handlers spread old values into new
 * objects, and those that change a room's members all end in noticeOf. An empty Received means
 * that the record changes nothing, which is how repeats and records without a target are dropped.
 */
import { assignLocalChatRoom, changeChatRoomInfo } from '@/core/chat/rooms';
import { addDateChat, isAddableDate, setIsOverlapped, setOrder, setTodayTime } from '@/core/chat/timeline';
import { chatType, isLoaded, roomType } from '@/core/constants/chat';
import { type LogoutReason, logoutType } from '@/core/constants/session';
import type { ChatMap, ChatMessage, ChatRoomInfo, ChatTime, LastChatEntry, Topic } from '@/core/records/chat';
import { type FriendRecord, type MemberId, sameMember } from '@/core/records/member';
import type {
  ServerRecord,
  SockCSReadChat,
  SockSCExitChatRoom,
  SockSCInvitedFriend,
  SockSCInviteFriend,
  SockSCReadChat,
  SockSCRecvChat,
  SockSCRecvInChatImage,
  SockSCRecvInChatVideo,
} from '@/core/wire/socket';

/**
 * The type promises a value for every topic, but a room may have no entry yet, so the handlers
 * fall back when they look one up.
 */
type ByTopic<T> = Record<Topic, T>;

/** The atoms that a record is judged against and may change, by their names. */
export interface ChatAtoms {
  idState: MemberId;
  nicknameState: string;
  friendListState: FriendRecord[];
  nowSeeChatRoomState: Topic | undefined;
  chatRoomListState: ByTopic<ChatRoomInfo> | undefined;
  /**
   * Keyed by chatId, not by topic. Here an arriving message or notice enters it only while its
   * room is on screen.
   */
  chatListState: ChatMap;
  lastChatState: ByTopic<LastChatEntry> | undefined;
  /**
   * Ids that came while their room was off screen, in order of arrival. They also serve to
   * recognise a repeated message.
   */
  unconfirmChatIdsState: ByTopic<string[]>;
  lastChatOrderState: ByTopic<number>;
  /**
   * For each topic, the highest order that each member has read, under the member's id as text.
   */
  lastReadChatOrderState: ByTopic<Record<string, number>>;
  isDuplicateLoginState: boolean | '';
  logOutState: LogoutReason | false;
}

export interface Received {
  /**
   * Each entry is the whole new value of its atom, built from the snapshot, so the next record has
   * to be judged against a state that already holds it.
   */
  atoms?: Partial<ChatAtoms>;
  /** What the record adds to its room's history, newest first. */
  rows?: ChatMap;
  /** Tells the others that a message was read as it came: its room is on screen. */
  receipt?: SockCSReadChat;
  /** A room that only the server can describe. */
  unknownRoom?: Topic;
}

/** Without these a record of its kind can't be placed. */
const NEEDED: Record<ServerRecord['type'], string[]> = {
  SuccessLogin: [],
  DuplicateLogin: [],
  DuplicateCheck: ['isDuplicate'],
  RecvChat: ['topic', 'chatId', 'sendId'],
  RecvInChatImage: ['topic', 'chatId', 'sendId'],
  RecvInChatVideo: ['topic', 'chatId', 'sendId'],
  ChatSent: ['topic', 'chatId'],
  ReadChat: ['topic', 'readChatIds', 'readerId'],
  CreateChatRoom: ['topic'],
  ExitChatRoom: ['topic', 'chatId', 'exitId'],
  InviteFriend: ['topic', 'chatId', 'inviterId', 'invitedIds', 'invitedList'],
  InvitedFriend: ['topic', 'chatId', 'inviterId', 'memberList'],
};

/**
 * These fields must be arrays, though an empty one passes. Other needed fields must only be
 * neither null nor undefined.
 */
const LISTS = ['readChatIds', 'invitedIds', 'invitedList', 'memberList'];

/** Null for what no part of the app understands. */
export function readServerRecord(value: unknown): ServerRecord | null {
  const record = (value ?? {}) as Record<string, unknown>;
  // Only own keys count, so a type such as "constructor" isn't taken for a kind. A null value has
  // become an empty object and fails here too.
  if (!Object.hasOwn(NEEDED, String(record.type))) return null;
  // The loose comparison lets 0 and false through: isDuplicate: false is a full answer.
  const isThere = (field: string) => (LISTS.includes(field) ? Array.isArray(record[field]) : record[field] != null);
  return NEEDED[record.type as ServerRecord['type']].every(isThere) ? (value as ServerRecord) : null;
}

/** Turns a record of the chat server into changes of the shared state. */
export function receive(record: ServerRecord, state: ChatAtoms): Received {
  switch (record.type) {
    case 'SuccessLogin':
      return {};
    case 'DuplicateLogin':
      // Without an id nobody is logged in on this phone, so there is no session to end.
      return state.idState ? { atoms: { logOutState: logoutType.dup } } : {};
    case 'DuplicateCheck':
      return { atoms: { isDuplicateLoginState: record.isDuplicate === true } };
    case 'RecvChat':
    case 'RecvInChatImage':
    case 'RecvInChatVideo':
      return receiveMessage(record, state);
    case 'ChatSent':
      return confirmMessage(record.chatId, state);
    case 'ReadChat':
      return moveReader(record, state);
    case 'CreateChatRoom':
      // The record carries no members, so an unlisted room is handed back by its topic; a listed
      // one needs nothing.
      return state.chatRoomListState?.[record.topic] ? {} : { unknownRoom: record.topic };
    case 'ExitChatRoom':
      return removeMember(record, state);
    case 'InviteFriend':
      return addMembers(record, state);
    case 'InvitedFriend':
      return enterRoom(record, state);
  }
}

const MESSAGE_KINDS = {
  RecvChat: { type: chatType.friChat, preview: '' },
  RecvInChatImage: { type: chatType.recvInChatImage, preview: '사진을 보냈습니다.' },
  RecvInChatVideo: { type: chatType.recvInChatVideo, preview: '동영상을 보냈습니다.' },
} as const;

/**
 * A time counts only with both its parts; if either is missing, setTodayTime() replaces the whole.
 */
const readTime = (time: ChatTime | undefined): ChatTime => (time?.time && time.date ? time : setTodayTime());

/**
 * Files a message in one of two places: among the shown chats with a read receipt if its room is
 * open, otherwise among the unconfirmed ids. The room's last entry and last order move on either
 * way.
 */
function receiveMessage(
  record: SockSCRecvChat | SockSCRecvInChatImage | SockSCRecvInChatVideo,
  state: ChatAtoms,
): Received {
  const { topic, chatId, sendId } = record;
  const unread = state.unconfirmChatIdsState[topic] ?? [];
  const isOpen = state.nowSeeChatRoomState === topic;
  // A sender who missed the confirmation sends the same message again.
  if (unread.includes(chatId) || (isOpen && state.chatListState[chatId])) return {};

  // The room may still be unknown. The message is kept all the same, with nobody in unreadMember,
  // and unknownRoom asks for the room.
  const room = state.chatRoomListState?.[topic];
  const { type, preview } = MESSAGE_KINDS[record.type];
  const content =
    record.type === 'RecvChat' ? { chatting: record.chatting ?? '', mirvoInfo: record.mirvoInfo ?? {} } : undefined;
  const time = readTime(record.time);
  const order = setOrder(state.lastChatOrderState, topic);
  // Judged, like isOverlapped below, against the last entry from before this message; the new one
  // replaces it only in the result.
  const isNewDay = isAddableDate(state.lastChatState, topic, time.date);
  // Everyone in the member list but the sender starts as unread: members 1001 and 1204 with sender
  // 1001 leave ['1204']. The keys are texts while sendId may be a number, hence sameMember.
  const chat: ChatMessage = {
    type,
    chatId,
    sendId,
    ...content,
    time,
    isOverlapped: setIsOverlapped(state.lastChatState, topic, sendId, false, time),
    unreadMember: Object.keys(room?.memberListObj ?? {}).filter((id) => !sameMember(id, sendId)),
    order,
  };
  // Pictures and videos have no content of their own, so their preview stands in as the text.
  const last: LastChatEntry = {
    type,
    chatting: content?.chatting ?? preview,
    time,
    sendId,
    mirvoInfo: content?.mirvoInfo ?? {},
    isOverSystemMessage: isNewDay,
  };
  // The message goes before the date line because rows run newest first. Spreading false adds
  // nothing on an ordinary day.
  const rows: ChatMap = { [chatId]: chat, ...(isNewDay && addDateChat(state.idState, undefined, time.date)) };
  return {
    rows,
    ...(!room && { unknownRoom: topic }),
    ...(isOpen && { receipt: { topic, readChatIds: [chatId], recvIds: Object.keys(room?.memberListObj ?? {}) } }),
    atoms: {
      ...(isOpen
        ? { chatListState: { ...rows, ...state.chatListState } }
        : { unconfirmChatIdsState: { ...state.unconfirmChatIdsState, [topic]: [...unread, chatId] } }),
      lastChatState: { ...state.lastChatState, [topic]: last },
      lastChatOrderState: { ...state.lastChatOrderState, [topic]: order },
    },
  };
}

/**
 * Marks an own message as sent. If it is no longer among the shown chats, there is nothing to
 * mark.
 */
function confirmMessage(chatId: string, { chatListState }: ChatAtoms): Received {
  const chat = chatListState[chatId];
  if (!chat) return {};
  return { atoms: { chatListState: { ...chatListState, [chatId]: { ...chat, isSuccessSent: isLoaded.true } } } };
}

function moveReader({ topic, readChatIds, readerId }: SockSCReadChat, state: ChatAtoms): Received {
  // Ids that aren't at hand, and chats without an order such as notices, flatten away, while order
  // 0 stays. Orders 3, none and 5 give [3, 5], so the reader reached 5.
  const orders = readChatIds.flatMap((chatId) => state.chatListState[chatId]?.order ?? []);
  // Members read a room to its end, so where its messages aren't at hand the latest one counts.
  const reached = orders.length > 0 ? Math.max(...orders) : state.lastChatOrderState[topic];
  if (reached === undefined) return {};
  const readers = state.lastReadChatOrderState[topic] ?? {};
  // A position never moves back: a reader at 7 stays there when a late receipt for 5 arrives.
  const position = Math.max(readers[String(readerId)] ?? 0, reached);
  return {
    atoms: {
      lastReadChatOrderState: { ...state.lastReadChatOrderState, [topic]: { ...readers, [readerId]: position } },
    },
  };
}

function removeMember({ topic, chatId, exitId }: SockSCExitChatRoom, state: ChatAtoms): Received {
  const room = state.chatRoomListState?.[topic];
  const left = room?.memberListObj[String(exitId)];
  // A member who is already gone ends it here, so a repeated record adds no second notice.
  if (!room || !left) return {};
  const { [String(exitId)]: _left, ...memberListObj } = room.memberListObj;
  // The member's entry moves to the exited ones instead of vanishing. Both lists are copies, so
  // the snapshot's room keeps its own.
  const exitMemberListObj = { ...room.exitMemberListObj, [exitId]: left };
  return noticeOf(topic, { type: chatType.exitMessage, chatId, exitId }, state, {
    ...room,
    memberListObj,
    exitMemberListObj,
  });
}

const membersById = (members: SockSCInvitedFriend['memberList']): ChatRoomInfo['memberListObj'] =>
  Object.fromEntries(
    members.map(({ mb_id, mb_nick, mb_name, mb_photo, mb_message }) => [
      mb_id,
      { mb_id, mb_nick, mb_name, mb_photo, mb_message },
    ]),
  );

function addMembers(record: SockSCInviteFriend, state: ChatAtoms): Received {
  const { topic, chatId, inviterId } = record;
  const room = state.chatRoomListState?.[topic];
  if (!room) return { unknownRoom: topic };
  const isNew = (id: MemberId) => record.invitedIds.some((invited) => sameMember(invited, id));
  // Takes those who are named as invited and aren't in the room yet. With invitedIds 3 and 4, a
  // list of 1, 3 and 4, and 3 already inside, only 4 is added.
  const invited = record.invitedList.filter((member) => isNew(member.mb_id) && !room.memberListObj[member.mb_id]);
  if (invited.length === 0) return {};
  const invitedNickname = invited.map((member) => member.mb_nick).join(', ');
  return noticeOf(topic, { type: chatType.inviteMessage, chatId, inviterId, invitedNickname }, state, {
    ...room,
    memberListObj: { ...room.memberListObj, ...membersById(invited) },
    roomType: roomType.group,
  });
}

/**
 * Builds the room from the record alone, since this member is the one being invited. They are left
 * out of its member list, so two others make a group and a single one a private room.
 */
function enterRoom({ topic, chatId, inviterId, memberList }: SockSCInvitedFriend, state: ChatAtoms): Received {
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
  const rows = { [notice.chatId]: notice };
  // Without a last entry none is made up; an existing one keeps its text and is only flagged.
  const last = state.lastChatState?.[topic];
  const rooms = { [topic]: room };
  // Only this one room is dressed, then laid over the list, so the other rooms stay as they are.
  const dressed = assignLocalChatRoom(rooms, changeChatRoomInfo(rooms, state.friendListState, state.idState));
  return {
    rows,
    atoms: {
      chatRoomListState: { ...state.chatRoomListState, ...dressed },
      ...(last && { lastChatState: { ...state.lastChatState, [topic]: { ...last, isOverSystemMessage: true } } }),
      ...(state.nowSeeChatRoomState === topic && { chatListState: { ...rows, ...state.chatListState } }),
    },
  };
}
