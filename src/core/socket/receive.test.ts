import type { ChatRoomInfo, ChatTime } from '@/core/records/chat';
import type { ServerRecord } from '@/core/wire/socket';
import { type ChatAtoms, readServerRecord, receive } from './receive';

const ME = 1;
const BADA = { mb_id: 2, mb_nick: '바다' };
const NOEUL = { mb_id: 3, mb_nick: '노을' };
const TIME: ChatTime = { time: '오후 3:07', date: { year: 2027, month: 3, day: 5 } };

const room = (...members: (typeof BADA)[]): ChatRoomInfo => ({
  memberListObj: Object.fromEntries(members.map((member) => [member.mb_id, member])),
  exitMemberListObj: {},
  roomName: members.map((member) => `${member.mb_nick} `).join(''),
  roomType: members.length > 1 ? 'group' : 'private',
  roomNoty: false,
});

const state = (changes: Partial<ChatAtoms> = {}): ChatAtoms => ({
  idState: ME,
  nicknameState: '하늘',
  friendListState: [{ mb_id: 3, mb_nick: '노을이' }],
  nowSeeChatRoomState: undefined,
  chatRoomListState: { pair: room(BADA), group: room(BADA, NOEUL) },
  chatListState: {},
  lastChatState: undefined,
  unconfirmChatIdsState: {},
  lastChatOrderState: {},
  lastReadChatOrderState: {},
  isDuplicateLoginState: '',
  logOutState: false,
  ...changes,
});

const message = (chatId: string, topic = 'group', sendId = 2): ServerRecord => ({
  type: 'RecvChat',
  topic,
  chatId,
  sendId,
  chatting: '안녕',
  time: TIME,
  mirvoInfo: {},
});

/** Plays records one after another, as the atoms would take them. */
function play(start: ChatAtoms, ...records: ServerRecord[]): ChatAtoms {
  let now = start;
  for (const record of records) now = { ...now, ...receive(record, now).atoms };
  return now;
}

test('the first message of a day brings a date row, the next ones continue the run', () => {
  const open = state({ nowSeeChatRoomState: 'group' });
  const after = play(open, message('a'), message('b'), message('c'), message('d', 'group', 3));
  const rows = Object.values(after.chatListState);
  expect(rows.map((row) => [row.type, row.chatId, row.isOverlapped, row.order])).toEqual([
    ['friChat', 'd', false, 3],
    ['friChat', 'c', true, 2],
    ['friChat', 'b', false, 1],
    ['friChat', 'a', false, 0],
    ['dateMessage', expect.any(String), undefined, undefined],
  ]);
  expect(rows.at(-1)?.time).toBe('2027년 3월 5일');
  expect(rows[0]?.unreadMember).toEqual(['2']);
  expect(after.unconfirmChatIdsState).toEqual({});
  expect(receive(message('e'), open).receipt).toEqual({ topic: 'group', readChatIds: ['e'], recvIds: ['2', '3'] });
});

test('a message for a closed room waits as unread, once, however often it comes', () => {
  const photo: ServerRecord = { type: 'RecvInChatImage', topic: 'pair', chatId: 'p', sendId: 2, time: TIME };
  const after = play(state(), message('a', 'pair'), message('a', 'pair'), photo);
  expect(after.unconfirmChatIdsState).toEqual({ pair: ['a', 'p'] });
  expect(after.lastChatState?.pair).toMatchObject({
    type: 'recvInChatImage',
    chatting: '사진을 보냈습니다.',
    sendId: 2,
  });
  expect(after.chatListState).toEqual({});
  expect(Object.keys(receive(message('b', 'pair'), state()).rows ?? {})[0]).toBe('b');
  expect(receive(message('b', 'new room'), state()).unknownRoom).toBe('new room');
});

test('a sent message is confirmed where it stands', () => {
  const mine = { type: 'myChat', chatId: 'm', isSuccessSent: 'loading' } as const;
  const older = { type: 'friChat', chatId: 'o' } as const;
  const confirmed = play(state({ chatListState: { m: mine, o: older } }), {
    type: 'ChatSent',
    topic: 'pair',
    chatId: 'm',
  });
  expect(Object.values(confirmed.chatListState)).toEqual([{ ...mine, isSuccessSent: 'true' }, older]);
});

test('a reader moves on to the last message read, never back', () => {
  const chats = Object.fromEntries(
    [4, 5, 6].map((order) => [`c${order}`, { type: 'myChat', chatId: `c${order}`, order } as const]),
  );
  const read = (...readChatIds: string[]): ServerRecord => ({
    type: 'ReadChat',
    topic: 'pair',
    readChatIds,
    readerId: 2,
  });
  const open = play(state({ chatListState: chats, lastChatOrderState: { pair: 6 } }), read('c4', 'c5'), read('c4'));
  expect(open.lastReadChatOrderState).toEqual({ pair: { 2: 5 } });
  expect(play({ ...open, chatListState: {} }, read('c6')).lastReadChatOrderState).toEqual({ pair: { 2: 6 } });
  expect(receive(read('c1'), state()).atoms).toBeUndefined();
});

test('who leaves a room keeps a name in its history', () => {
  const exit: ServerRecord = { type: 'ExitChatRoom', topic: 'group', chatId: 'x', exitId: 2 };
  const after = play(state({ nowSeeChatRoomState: 'group' }), message('a'), exit, exit);
  expect(after.chatRoomListState?.group).toMatchObject({
    memberListObj: { 3: { mb_id: 3 } },
    exitMemberListObj: { 2: BADA },
    roomName: '노을이 ',
    roomNoty: false,
  });
  expect(Object.values(after.chatListState)[0]).toEqual({ type: 'exitMessage', chatId: 'x', exitId: 2 });
  expect(play(after, message('b', 'group', 2)).chatListState.b?.isOverlapped).toBe(false);
});

test('invitations reach the room and the invited', () => {
  const told: ServerRecord = {
    type: 'InviteFriend',
    topic: 'pair',
    chatId: 'i',
    inviterId: 2,
    invitedIds: [3],
    invitedList: [NOEUL, { mb_id: 4, mb_nick: '거절' }],
  };
  const grown = play(state({ nowSeeChatRoomState: 'pair' }), told, told);
  expect(grown.chatRoomListState?.pair).toMatchObject({ roomType: 'group', roomName: '바다 노을이 ' });
  expect(grown.chatListState).toEqual({
    i: { type: 'inviteMessage', chatId: 'i', inviterId: 2, invitedNickname: '노을' },
  });

  const me = { mb_id: ME, mb_nick: '하늘' };
  const invited: ServerRecord = {
    type: 'InvitedFriend',
    topic: 'new',
    chatId: 'j',
    inviterId: 2,
    memberList: [BADA, NOEUL, me],
  };
  const entered = receive(invited, state());
  expect(entered.atoms?.chatRoomListState?.new).toMatchObject({
    roomType: 'group',
    roomName: '바다 노을이 ',
    roomNoty: true,
  });
  expect(entered.rows?.j?.invitedNickname).toBe('하늘');

  expect(receive({ type: 'CreateChatRoom', topic: 'new', createId: 2 }, state())).toEqual({ unknownRoom: 'new' });
  expect(receive({ type: 'CreateChatRoom', topic: 'pair', createId: 2 }, state())).toEqual({});
});

test('logins elsewhere', () => {
  expect(receive({ type: 'DuplicateCheck', isDuplicate: false }, state()).atoms).toEqual({
    isDuplicateLoginState: false,
  });
  expect(receive({ type: 'DuplicateLogin' }, state()).atoms).toEqual({ logOutState: 'dup' });
  expect(receive({ type: 'DuplicateLogin' }, state({ idState: '' }))).toEqual({});
});

test.each([
  [undefined],
  ['RecvChat'],
  [{ type: 'toString' }],
  [{ type: 'RecvChat', topic: 'pair', chatId: 'a' }],
  [{ type: 'ReadChat', topic: 'pair', readerId: 2, readChatIds: 'a' }],
])('%j is no record', (value) => expect(readServerRecord(value)).toBeNull());
