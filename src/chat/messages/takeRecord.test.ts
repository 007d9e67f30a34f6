/*
 * Runs records and own messages through the whole chat path, from the socket to the atoms, the
 * stored history and the screen list, on in-memory platform modules. Each test starts as member 1
 * with two rooms, `pair` and `group`, and a new login. Records go in through `hear`, which reports
 * which ones were acknowledged; what the device sends is read back with `emitted`. Another tab is
 * played by writing straight to the history or the key-value entries, so the atoms here don't know
 * of it until something makes them look.
 */
import {
  deleteAllChatList,
  mergeChatList,
  moveToEnd,
  selectLastestChatList,
  selectLastestChatListBundle,
  selectMaxListId,
  updateChatList2,
} from '@/chat/history/messageStore';
import { closeRoomHistory, openRoomHistory } from '@/chat/history/roomHistory';
import { chatListState } from '@/chat/history/shownChats';
import {
  chatRoomListState,
  lastChatOrderState,
  lastChatState,
  lastReadChatOrderState,
  nowSeeChatRoomState,
  unconfirmChatIdsState,
} from '@/core/atoms/chat';
import { followKeptAtoms } from '@/core/atoms/kept';
import { friendListState, idState, nicknameState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { isPassPasswordState, isSetScreenLockState } from '@/core/atoms/settings';
import { forgetMember, readAtom, resetAtom, subscribe, writeAtom } from '@/core/atoms/store';
import { toastState } from '@/core/notice';
import type { ChatMessage, ChatRoomInfo, ChatTime, LastChatEntry } from '@/core/records/chat';
import { reconnectAuthSocket } from '@/core/socket/connection';
import { deliver } from '@/core/socket/deliver';
import { loadLastChat, saveLastChat } from '@/core/storage/chatRecords';
import { ownKey } from '@/core/storage/entryKey';
import type { SockSCRecvChat } from '@/core/wire/socket';
import { failNextOperations } from '@/platform/database.memory';
import { moveApp } from '@/platform/foreground.memory';
import { entries } from '@/platform/keyValue.memory';
import { changeInOtherTab } from '@/platform/otherTabs.memory';
import { openedSockets } from '@/platform/socketClient.memory';
import { resendMessage, sendOwnMessage } from './sendMessage';
import { startReceiving } from './takeRecord';

/**
 * Members 2 and 3 are the others; the device under test belongs to member 1. Member 3 has a
 * different name in the friend list set up below, so a test can tell which of the two names was
 * used.
 */
const BADA = { mb_id: 2, mb_nick: '바다' };
const NOEUL = { mb_id: 3, mb_nick: '노을' };
const TIME: ChatTime = { time: '오후 3:07', date: { year: 2027, month: 3, day: 5 } };

/**
 * The name is built with a space after each nickname, the same shape the expected room names have
 * further down.
 */
const room = (...members: (typeof BADA)[]): ChatRoomInfo => ({
  memberListObj: Object.fromEntries(members.map((member) => [member.mb_id, member])),
  exitMemberListObj: {},
  roomName: members.map((member) => `${member.mb_nick} `).join(''),
  roomType: members.length > 1 ? 'group' : 'private',
  roomNoty: false,
});

beforeEach(async () => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  // The history and the atoms outlive a test, so both are emptied before the new member's values
  // are written. In the other order, `forgetMember` would come after the values it is meant to
  // precede.
  await deleteAllChatList(1);
  forgetMember();
  writeAtom(idState, 1);
  writeAtom(nicknameState, '하늘');
  writeAtom(friendListState, [{ mb_id: 3, mb_nick: '노을이' }]);
  writeAtom(chatRoomListState, { pair: room(BADA), group: room(BADA, NOEUL) });
  // The count of sockets opened so far goes into the token, so that a test that follows an opened
  // socket logs in with a different one.
  const token = `login ${openedSockets.length}`;
  writeAtom(tokenState, token);
  // Receiving starts before the socket connects, so records find their handler in place.
  startReceiving();
  reconnectAuthSocket(token);
});

const message = (chatId: string, topic = 'group', sendId = 2): SockSCRecvChat => ({
  type: 'RecvChat',
  topic,
  chatId,
  sendId,
  chatting: '안녕',
  time: TIME,
  mirvoInfo: {},
});

/** Delivers records as the server would, and says which of them it may forget. */
async function hear(...records: object[]): Promise<boolean[]> {
  // Each record has its own slot, which turns true only when its acknowledgement is called. A
  // false in the result means that the server would have to deliver that record again.
  const taken = records.map(() => false);
  const acknowledge = (index: number) => () => {
    taken[index] = true;
  };
  // All records are delivered before any is awaited, so they arrive together as a waiting batch
  // would. Tests that need one record finished before the next call `hear` twice.
  await Promise.all(records.map((record, index) => deliver(record, acknowledge(index))));
  return taken;
}

/** The server asks whether the device is still there; what that tells is in effect when this returns. */
async function ping(times: number): Promise<void> {
  // A ping gives nothing to wait for. The record delivered after the pings does, and its end is
  // what this helper awaits.
  for (let count = 0; count < times; count += 1) openedSockets.at(-1)?.receive('ping');
  await hear({ type: 'CreateChatRoom', topic: 'pair', createId: 2 });
}

/**
 * Looks at the newest socket alone. Each entry is the event's name followed by its payload, which
 * is why the tests read index 1 of an entry.
 */
const emitted = (event: string) => openedSockets.at(-1)?.emitted.filter(([name]) => name === event) ?? [];
const onScreen = () => readAtom(chatListState);
/**
 * Date rows are left out because their ids are made up on the device and can't be predicted.
 */
const idsOf = (rows: { type: string; chatId: string }[]) =>
  rows.filter(({ type }) => type !== 'dateMessage').map(({ chatId }) => chatId);

test('the first message of a day brings a date row, the next ones continue the run', async () => {
  writeAtom(nowSeeChatRoomState, 'group');
  // The first message brings the day's row, and its end entry says so in `isOverSystemMessage`;
  // that is why 'b' doesn't count as overlapped though sender and time are the same. 'c' follows a
  // plain message and does. 'd' comes from member 3, which starts a new run.
  await hear(message('a'), message('b'), message('c'), message('d', 'group', 3));
  expect(onScreen().map((row) => [row.type, row.chatId, row.isOverlapped, row.order])).toEqual([
    ['friChat', 'd', false, 3],
    ['friChat', 'c', true, 2],
    ['friChat', 'b', false, 1],
    ['friChat', 'a', false, 0],
    ['dateMessage', expect.any(String), undefined, undefined],
  ]);
  expect(onScreen().at(-1)?.time).toBe('2027년 3월 5일');
  // Member 3 wrote 'd', so of members 2 and 3 just 2 has yet to read it.
  expect(onScreen()[0]?.unreadMember).toEqual(['2']);
  expect(await selectLastestChatListBundle('group')).toEqual(onScreen());
  expect(readAtom(unconfirmChatIdsState)).toEqual({ group: [] });
  // Four messages lead to one report that holds all their ids, not to four reports.
  const read = { topic: 'group', readChatIds: ['a', 'b', 'c', 'd'], recvIds: ['2', '3'] };
  expect(emitted('ReadChat')).toEqual([['ReadChat', read]]);
});

test('what comes to an open room behind the app is read when the member returns', async () => {
  writeAtom(nowSeeChatRoomState, 'pair');
  // With the app behind others, `reportRead` returns early and leaves the ids in the unread list.
  // The open room still shows the messages, since being shown and being read are separate matters.
  moveApp(false);
  await hear(message('a', 'pair'), message('b', 'pair'));
  expect([idsOf(onScreen()), emitted('ReadChat')]).toEqual([['b', 'a'], []]);
  expect(readAtom(unconfirmChatIdsState)).toEqual({ pair: ['a', 'b'] });
  moveApp(true);
  // Nothing is awaited after the app returns, so the report has to go out within the call itself.
  expect(emitted('ReadChat')[0]?.[1]).toMatchObject({ topic: 'pair', readChatIds: ['a', 'b'] });
  expect(readAtom(unconfirmChatIdsState)).toEqual({ pair: [] });
});

test('what waited is drawn and stored at once, in its order, and each message once', async () => {
  writeAtom(nowSeeChatRoomState, 'pair');
  const lists = new Set<unknown>();
  // Collects the list's array by identity at each change of the store. Two are allowed at most,
  // the one before and the one after, so drawing 50 messages one by one would fail here.
  const stop = subscribe(() => lists.add(onScreen()));
  const ids = Array.from({ length: 50 }, (_, count) => `${count}`);
  // The id '7' comes a second time at the end of the batch. It must be acknowledged like the rest,
  // but neither shown twice nor moved from its first place.
  const waiting = [...ids, '7'].map((id) => message(id, 'pair'));
  const other = message('other', 'group');
  expect(new Set(await hear(...waiting, other))).toEqual(new Set([true]));
  stop();
  expect(idsOf(onScreen())).toEqual([...ids].reverse());
  expect(await selectLastestChatList('pair', 0)).toEqual(onScreen());
  expect(await selectMaxListId('pair')).toBe(3);
  expect(idsOf(await selectLastestChatListBundle('group'))).toEqual(['other']);
  expect(lists.size).toBeLessThanOrEqual(2);
});

// Each case spoils one part of a message: objects where text or numbers belong, or a text of three
// million characters.
test.each([
  ['time', { time: { time: { a: 1 }, date: TIME.date } }],
  ['day', { time: { time: '오후 3:07', date: { year: { a: 1 } } } }],
  ['text', { chatting: '가'.repeat(3_000_000) }],
  ['words', { chatting: { a: 1 } }],
])('a message whose %s nobody could show harms no list, and one that was kept so neither', async (_what, change) => {
  const odd = { ...message('odd', 'pair'), ...change };
  // The odd message goes in by three ways: delivered as a record, written directly to another
  // room's history, and saved as a room's last entry. The last two go past the rules for received
  // messages, so reading has to cope with such rows as well.
  await hear(odd);
  // As former versions stored it.
  await mergeChatList('group', [{ ...odd, type: 'friChat' } as ChatMessage]);
  await saveLastChat({ pair: { ...odd, type: 'friChat', isOverSystemMessage: false } as unknown as LastChatEntry });
  const shown = [
    readAtom(lastChatState)?.pair,
    ...Object.values((await loadLastChat()) ?? {}),
    ...(await selectLastestChatListBundle('pair')),
    ...(await selectLastestChatListBundle('group')),
  ];
  for (const { time, chatting = '' } of shown as ChatMessage[]) {
    // A message holds its time as an object with a text inside, a date row as plain text, and a
    // row may have none. All three must come out as a string.
    expect(typeof (typeof time === 'object' ? time.time : (time ?? ''))).toBe('string');
    expect([typeof chatting, chatting.length <= 2000]).toEqual(['string', true]);
  }
});

test('what comes to an open room beneath the screen lock is read once the PIN was typed', async () => {
  writeAtom(isSetScreenLockState, true);
  // The lock is set and not yet opened before the message comes. Typing the PIN is just this atom
  // turning true, and the report must follow from that alone.
  writeAtom(isPassPasswordState, false);
  writeAtom(nowSeeChatRoomState, 'pair');
  await hear(message('a', 'pair'));
  expect(emitted('ReadChat')).toEqual([]);
  writeAtom(isPassPasswordState, true);
  expect(emitted('ReadChat')[0]?.[1]).toMatchObject({ topic: 'pair', readChatIds: ['a'] });
});

test('a message for a closed room waits as unread, once, however often it comes', async () => {
  const photo = { type: 'RecvInChatImage', topic: 'pair', chatId: 'p', sendId: 2, time: TIME };
  // The repeated 'a' is acknowledged too, or the server would go on delivering it. The photo has
  // no text, so the room's last entry shows the preview sentence in its place.
  expect(await hear(message('a', 'pair'), message('a', 'pair'), photo)).toEqual([true, true, true]);
  expect(readAtom(unconfirmChatIdsState)).toEqual({ pair: ['a', 'p'] });
  expect(readAtom(lastChatState)?.pair).toMatchObject({ type: 'recvInChatImage', chatting: '사진을 보냈습니다.' });
  expect(onScreen()).toEqual([]);
  expect(idsOf(await selectLastestChatListBundle('pair'))).toEqual(['p', 'a']);
});

test('what the member wrote on another phone is their own here too, and nothing to read', async () => {
  // Sender 1 is the member, so the message gets the type `myChat` and counts as sent. It waits for
  // member 2 to read it, and only 'b' is left for the member to read.
  await hear(message('a', 'pair', 1), message('b', 'pair'));
  const [, own] = await selectLastestChatListBundle('pair');
  expect(own).toMatchObject({ type: 'myChat', isSuccessSent: 'true', unreadMember: ['2'] });
  expect(readAtom(unconfirmChatIdsState)).toEqual({ pair: ['b'] });
});

test('what could not be stored is shown, comes again, and is kept then', async () => {
  writeAtom(nowSeeChatRoomState, 'pair');
  // Two database operations fail, so the first delivery is shown but not acknowledged. The
  // server's second delivery is then stored, and it replaces the row on screen instead of standing
  // beside it.
  failNextOperations(2);
  expect(await hear(message('a', 'pair'))).toEqual([false]);
  expect(idsOf(onScreen())).toEqual(['a']);
  expect(await hear(message('a', 'pair'))).toEqual([true]);
  expect(idsOf(onScreen())).toEqual(['a']);
  expect(idsOf(await selectLastestChatListBundle('pair'))).toEqual(['a']);
});

test('a room goes on where its messages end, though the device has lost what it remembered of that end', async () => {
  await hear(message('a', 'pair'), message('b', 'pair'));
  // Both the last entry and the order are lost, while the messages with orders 0 and 1 are still
  // stored. Their highest order is 1, so 'c' must get 2; numbered from an empty map it would get 0
  // and look read. The recalled date also keeps a second row for the same day away.
  resetAtom(lastChatState);
  writeAtom(lastChatOrderState, {});
  startReceiving();
  await hear(message('c', 'pair'));
  const stored = await selectLastestChatListBundle('pair');
  expect(stored.map(({ chatId, order }) => [chatId, order]).slice(0, 3)).toEqual([
    ['c', 2],
    ['b', 1],
    ['a', 0],
  ]);
  expect(stored.filter(({ type }) => type === 'dateMessage')).toHaveLength(1);
});

test('a room has the order of the server, whoever wrote first', async () => {
  writeAtom(nowSeeChatRoomState, 'pair');
  await sendOwnMessage('pair', { chatting: '하나' });
  await sendOwnMessage('pair', { chatting: '둘' });
  // The list is newest first, so the later message comes first in this pair.
  const [second, first] = idsOf(onScreen()) as [string, string];
  expect(onScreen()[0]?.isSuccessSent).toBe('loading');

  // The first message is confirmed before 'a' arrives, with only an own message behind it, and
  // keeps its place. The second is confirmed after 'a' has passed it, so it moves to the end: its
  // order goes from 1 to 3, as 'a' has taken 2.
  await hear({ type: 'ChatSent', topic: 'pair', chatId: first }, message('a', 'pair'));
  expect(idsOf(onScreen())).toEqual(['a', second, first]);
  await hear({ type: 'ChatSent', topic: 'pair', chatId: second });
  expect(idsOf(onScreen())).toEqual([second, 'a', first]);
  expect(onScreen()[0]).toMatchObject({ isSuccessSent: 'true', order: 3 });
  expect(await selectLastestChatListBundle('pair')).toEqual(onScreen());
});

// Three signs stand in for a missing `ChatSent`: a reader names the message, the server delivers
// it back under its writer's id, or further pings arrive on the same connection.
test.each([
  [
    'somebody has read it',
    (chatId: string) => hear({ type: 'ReadChat', topic: 'pair', readChatIds: [chatId], readerId: 2 }),
  ],
  ['the server tells it to its writer, too', (chatId: string) => hear(message(chatId, 'pair', 1))],
  ['the server has asked twice for this device', () => ping(2)],
])('a message that no server confirms counts as sent once %s', async (_, arrive) => {
  writeAtom(nowSeeChatRoomState, 'pair');
  await sendOwnMessage('pair', { chatting: '갔을까?' });
  const [own] = idsOf(onScreen()) as [string];
  // One ping isn't enough, as the server may have asked before the message reached it. The message
  // must still be loading after it.
  await ping(1);
  expect(onScreen()[0]?.isSuccessSent).toBe('loading');
  await arrive(own);
  expect(onScreen()[0]?.isSuccessSent).toBe('true');
  // A login sends again what nobody confirmed. That the count stays at one shows that the message
  // was taken as arrived in the history too, and not just on screen.
  openedSockets.at(-1)?.connect();
  await hear({ type: 'SuccessLogin', unreadMessage: 0 });
  expect(emitted('SendChat')).toHaveLength(1);
});

test('what a lost connection took with it has not arrived because the next one stands', async () => {
  await sendOwnMessage('pair', { chatting: '갔을까?' });
  await ping(1);
  openedSockets.at(-1)?.connect();
  // The login sends the message anew, and the pings are counted from there. Together with the one
  // before the cut, the next ping would make two, yet the message must stay loading; only the
  // second ping on the new connection settles it.
  await hear({ type: 'SuccessLogin', unreadMessage: 0 });
  await ping(1);
  expect((await selectLastestChatListBundle('pair'))[0]?.isSuccessSent).toBe('loading');
  await ping(1);
  expect((await selectLastestChatListBundle('pair'))[0]?.isSuccessSent).toBe('true');
});

/**
 * The room list shows a failure through the last entry, apart from the message's own state. Both
 * have to change together.
 */
const hasFailed = () => readAtom(lastChatState)?.pair?.hasFailed;

test('what was written during a short cut goes out by itself, in its order and before what follows', async () => {
  openedSockets.at(-1)?.disconnect();
  writeAtom(nowSeeChatRoomState, 'pair');
  for (const chatting of ['하나', '둘']) await sendOwnMessage('pair', { chatting });
  expect([onScreen()[0]?.isSuccessSent, hasFailed()]).toEqual(['false', true]);
  openedSockets.at(-1)?.connect();
  // The third message is written after the connection is back but before the login record. The
  // first two still wait then, so it has to hold back and leave with them. The fourth comes after
  // the login and goes out directly.
  await sendOwnMessage('pair', { chatting: '셋' });
  await hear({ type: 'SuccessLogin', unreadMessage: 0 });
  await sendOwnMessage('pair', { chatting: '넷' });
  const texts = emitted('SendChat').map(([, sent]) => (sent as SockSCRecvChat).chatting);
  expect(texts).toEqual(['하나', '둘', '셋', '넷']);
  expect([onScreen()[0]?.isSuccessSent, hasFailed()]).toEqual(['loading', false]);
});

test('a cut stays short, however long another tab holds the history after it', async () => {
  const socket = openedSockets.at(-1);
  socket?.disconnect();
  await sendOwnMessage('pair', { chatting: '곧 갈게' });
  socket?.connect();
  const heard = hear({ type: 'SuccessLogin', unreadMessage: 0 });
  const later = Date.now() + 60_000;
  // The clock jumps one minute after the login record was delivered. A failed message goes out by
  // itself within ten seconds, measured to the moment of return and not to when the history could
  // be read, so it must still be sent.
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => later);
  await heard;
  clock.mockRestore();
  expect(emitted('SendChat')).toHaveLength(1);
});

test('what the device has no room for isn’t sent, and the room ends with the message before it', async () => {
  await hear(message('a', 'pair'));
  writeAtom(nowSeeChatRoomState, 'pair');
  // The single failure hits the storing of the own message. It isn't sent then, it turns to
  // failed, and the room's end goes back to 'a', the entry from before.
  failNextOperations(1);
  await sendOwnMessage('pair', { chatting: '자리가 없어' });
  expect(emitted('SendChat')).toEqual([]);
  expect(onScreen()[0]).toMatchObject({ chatting: '자리가 없어', isSuccessSent: 'false' });
  expect(readAtom(lastChatState)?.pair?.chatId).toBe('a');
  expect(readAtom(toastState)?.text).toMatch(/^저장 공간이 부족해/);

  // Who leaves the room to make room finds it waiting there.
  closeRoomHistory('pair');
  // The message was never stored, so what the reopened room shows comes from the list of unstored
  // ones. Once it is sent again it is in the history and must have left that list, or the last
  // opening would show it twice.
  await openRoomHistory('pair');
  const [waiting] = onScreen();
  expect(waiting).toMatchObject({ chatting: '자리가 없어', isSuccessSent: 'false' });
  if (waiting) await resendMessage('pair', waiting);
  expect(emitted('SendChat')).toHaveLength(1);
  closeRoomHistory('pair');
  await openRoomHistory('pair');
  expect(idsOf(onScreen())).toEqual([waiting?.chatId, 'a']);
});

test('after a cut, what nobody confirmed is sent again by itself; what failed long ago waits for the member', async () => {
  const socket = openedSockets.at(-1);
  // This one left while the connection stood and is merely unconfirmed; the next is written after
  // the cut and has failed at once. The two are treated differently at the login.
  await sendOwnMessage('pair', { chatting: '갔을까?' });
  socket?.disconnect();
  writeAtom(nowSeeChatRoomState, 'pair');
  await sendOwnMessage('pair', { chatting: '못 갔어' });
  const failed = onScreen()[0];
  expect(failed?.isSuccessSent).toBe('false');

  const later = Date.now() + 60_000;
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => later);
  // Here the clock jumps before the connection returns. The failed message is then a minute old,
  // beyond the ten seconds, and stays for the member to send. The unconfirmed one has no such
  // limit, which is why its text appears twice.
  socket?.connect();
  await hear({ type: 'SuccessLogin', unreadMessage: 0 });
  clock.mockRestore();
  const texts = () => emitted('SendChat').map(([, sent]) => (sent as SockSCRecvChat).chatting);
  expect(texts()).toEqual(['갔을까?', '갔을까?']);
  if (failed) await resendMessage('pair', failed);
  expect(texts()).toEqual(['갔을까?', '갔을까?', '못 갔어']);
  // A refusal turns a loading message back to failed, so the member can try once more.
  await hear({ type: 'ChatRefused', topic: 'pair', chatId: failed?.chatId });
  expect(onScreen()[0]?.isSuccessSent).toBe('false');
});

test('a failed message that another tab has sent meanwhile keeps its place when it is sent again here', async () => {
  openedSockets.at(-1)?.disconnect();
  writeAtom(nowSeeChatRoomState, 'pair');
  await sendOwnMessage('pair', { chatting: '못 갔어' });
  const [failed] = onScreen();
  if (!failed) throw new Error('nothing was written');
  openedSockets.at(-1)?.connect();
  // Written to the history alone, as another tab would do it. The screen here still shows the
  // message as failed.
  await updateChatList2('pair', { ...failed, isSuccessSent: 'true' });
  await hear(message('a', 'pair'));
  // The resend looks into the history first, finds the message sent, and shows that state instead
  // of sending. The later `ChatSent` must not move it behind 'a' either, because it is already
  // confirmed.
  await resendMessage('pair', failed);
  await hear({ type: 'ChatSent', topic: 'pair', chatId: failed.chatId });
  expect(emitted('SendChat')).toEqual([]);
  expect(idsOf(onScreen())).toEqual(['a', failed.chatId]);
  // The last row is the day's, so the message is the one before it.
  expect(onScreen().at(-2)?.isSuccessSent).toBe('true');
});

test('a reader moves on to the last message read, never back', async () => {
  await hear(message('a', 'pair'), message('b', 'pair'), message('c', 'pair'));
  const read = (...readChatIds: string[]) => ({ type: 'ReadChat', topic: 'pair', readChatIds, readerId: 2 });
  // The messages have the orders 0, 1 and 2. Reading 'a' and 'b' takes member 2 to 1, reading 'a'
  // again would mean 0 and is ignored, and an unknown id has no order to go by.
  await hear(read('a', 'b'), read('a'), read('unknown'));
  expect(readAtom(lastReadChatOrderState)).toEqual({ pair: { 2: 1 } });
});

test('who leaves a room keeps a name in its history', async () => {
  writeAtom(nowSeeChatRoomState, 'group');
  const exit = { type: 'ExitChatRoom', topic: 'group', chatId: 'x', exitId: 2 };
  // The exit comes twice, and the second finds nobody to remove. The room's name is made anew from
  // who is left, with the friend list's name for member 3, while `roomNoty` keeps its value.
  await hear(message('a'), exit, exit);
  expect(readAtom(chatRoomListState)?.group).toMatchObject({
    memberListObj: { 3: { mb_id: 3 } },
    exitMemberListObj: { 2: BADA },
    roomName: '노을이 ',
    roomNoty: false,
  });
  expect(onScreen()[0]).toEqual({ type: 'exitMessage', chatId: 'x', exitId: 2 });
  await hear(message('b'));
  expect(onScreen()[0]?.isOverlapped).toBe(false);
});

test('invitations reach the room and the invited', async () => {
  writeAtom(nowSeeChatRoomState, 'pair');
  const told = {
    type: 'InviteFriend',
    topic: 'pair',
    chatId: 'i',
    inviterId: 2,
    invitedIds: [3],
    invitedList: [NOEUL, { mb_id: 4, mb_nick: '거절' }],
  };
  // Only member 3 is among the invited ids, so member 4 stays out of the room. The repeated record
  // adds no second notice. The notice has the nickname from the record, the room's name the one
  // from the friend list.
  await hear(told, told);
  expect(readAtom(chatRoomListState)?.pair).toMatchObject({ roomType: 'group', roomName: '바다 노을이 ' });
  expect(onScreen()).toEqual([{ type: 'inviteMessage', chatId: 'i', inviterId: 2, invitedNickname: '노을' }]);

  const memberList = [BADA, NOEUL, { mb_id: 1, mb_nick: '하늘' }];
  // The list includes the member, who isn't counted: two others remain and make it a group. The
  // notice names the invited member by their own nickname.
  await hear({ type: 'InvitedFriend', topic: 'new', chatId: 'j', inviterId: 2, memberList });
  const entered = { roomType: 'group', roomName: '바다 노을이 ', roomNoty: true };
  expect(readAtom(chatRoomListState)?.new).toMatchObject(entered);
  expect((await selectLastestChatListBundle('new'))[0]?.invitedNickname).toBe('하늘');
});

test('a message that failed here and was sent again by another tab moves to its place here too', async () => {
  openedSockets.at(-1)?.disconnect();
  writeAtom(nowSeeChatRoomState, 'pair');
  await sendOwnMessage('pair', { chatting: '못 갔어' });
  const [failed] = onScreen();
  if (!failed) throw new Error('nothing was written');
  openedSockets.at(-1)?.connect();
  await hear(message('a', 'pair'));
  // The failed message had order 0 and 'a' got 1, so the other tab places it at 2. Since the
  // history already says sent, `confirmMessage` has nothing to do, and the screen must take the
  // new place from the history.
  await moveToEnd('pair', [{ ...failed, order: 2, isSuccessSent: 'true' }]);
  await hear({ type: 'ChatSent', topic: 'pair', chatId: failed.chatId });
  expect(idsOf(onScreen())).toEqual([failed.chatId, 'a']);
});

test('a message that another tab has confirmed and moved stands there in this one too', async () => {
  writeAtom(nowSeeChatRoomState, 'pair');
  await sendOwnMessage('pair', { chatting: '하나' });
  const [own] = onScreen();
  if (!own) throw new Error('nothing was written');
  await hear(message('a', 'pair'));
  const moved = [{ ...own, order: 2, isSuccessSent: 'true' as const }];
  await moveToEnd('pair', moved);
  await mergeChatList('pair', [{ type: 'friChat', chatId: 'b', sendId: 2, time: TIME }]);
  // The second move comes after 'b' was stored. A message that is already confirmed must not be
  // lifted over it, so the order stays 'b', own, 'a'.
  await moveToEnd('pair', moved);
  await hear({ type: 'ChatSent', topic: 'pair', chatId: own.chatId });
  expect(idsOf(onScreen())).toEqual(['b', own.chatId, 'a']);
  expect(onScreen()[1]?.isSuccessSent).toBe('true');
});

/** The other tab is quicker by more or less: it may come between any two steps of this one. */
async function atAnyMoment(story: (pass: () => Promise<void>, steps: number) => Promise<void>): Promise<void> {
  // Each round lets the other tab begin one microtask later than the round before, from 0 to 39.
  // This way its writes fall between different awaits of the code here, with no real timers
  // involved.
  for (let steps = 0; steps < 40; steps += 1) {
    const pass = async () => {
      for (let step = 0; step < steps; step += 1) await Promise.resolve();
    };
    await story(pass, steps);
  }
}

test.each(['hears of it', 'sends it again'])(
  'a message that one tab has confirmed stays in its place where another one %s',
  async (way) => {
    writeAtom(nowSeeChatRoomState, 'pair');
    await atAnyMoment(async (pass, steps) => {
      const isHeard = way === 'hears of it';
      // To send a message again it must have failed, so this way writes it without a connection.
      // In the other way it is loading and waits for its confirmation.
      if (!isHeard) openedSockets.at(-1)?.disconnect();
      await sendOwnMessage('pair', { chatting: `${steps}` });
      const [own] = onScreen();
      if (!own) throw new Error('nothing was written');
      if (!isHeard) openedSockets.at(-1)?.connect();
      const sent = { type: 'ChatSent', topic: 'pair', chatId: own.chatId };
      // Started but not awaited: the other tab's writes below have to meet it halfway.
      const here = isHeard ? hear(sent) : resendMessage('pair', own);
      await pass();
      const next = { type: 'friChat' as const, chatId: `after ${steps}`, sendId: 2, time: TIME };
      // The following message is on screen in this tab before the histories agree, so whatever
      // redraws the room has to keep it above the own one.
      writeAtom(chatListState, (shown) => [next, ...shown]);
      await Promise.all([
        updateChatList2('pair', { ...own, isSuccessSent: 'true' }),
        mergeChatList('pair', [next]),
        here,
      ]);
      await hear(sent);
      // The rounds share one room, so just the two newest rows are compared. The step count is
      // part of both sides so that a failure tells at which moment it happened.
      expect([steps, ...idsOf(onScreen()).slice(0, 2)]).toEqual([steps, next.chatId, own.chatId]);
      expect(onScreen()[1]?.isSuccessSent).toBe('true');
    });
  },
);

test('what another tab took over while this one had no connection appears with the next login', async () => {
  writeAtom(nowSeeChatRoomState, 'pair');
  await hear(message('a', 'pair'));
  // Stored without any record reaching this tab. Nothing prompts the screen to look until the
  // login does.
  await mergeChatList('pair', [{ type: 'friChat', chatId: 'b', sendId: 2, time: TIME }]);
  await hear({ type: 'SuccessLogin', unreadMessage: 0 });
  expect(idsOf(onScreen())).toEqual(['b', 'a']);
});

test('however much another tab took over, the room on screen lacks nothing in its midst', async () => {
  const many = Array.from({ length: 90 }, (_, place) => `m${place}`);
  writeAtom(nowSeeChatRoomState, 'pair');
  await hear(...['a', 'b'].map((chatId) => message(chatId, 'pair')));
  // Ninety messages go to the history alone. When 'late' is then delivered, the screen has it
  // directly above 'b' with a gap between them, so looking only for what is newer than the top row
  // wouldn't be enough.
  for (const chatId of many) await mergeChatList('pair', [{ type: 'friChat', chatId, sendId: 2, time: TIME }]);
  // These reach both tabs before this one has looked for what it missed.
  await hear(message('late', 'pair'));
  // This row is in no history. Filling the gap must not drop it, and it stays at the top.
  writeAtom(chatListState, (shown) => [
    { type: 'myChat' as const, chatId: 'unstored', isSuccessSent: 'false' as const },
    ...shown,
  ]);
  await hear({ type: 'SuccessLogin', unreadMessage: 0 });
  expect(idsOf(onScreen()).slice(0, 4)).toEqual(['unstored', 'late', 'm89', 'm88']);
  expect(idsOf(onScreen()).slice(-3)).toEqual(['m0', 'b', 'a']);
  // The sum is one unstored row, 'late', the ninety, and 'a' and 'b'.
  expect(idsOf(onScreen())).toHaveLength(94);
});

test('what another tab has stored and counted appears in this one', async () => {
  writeAtom(nowSeeChatRoomState, 'pair');
  await hear(message('a', 'pair'));
  await mergeChatList('pair', [{ type: 'myChat', chatId: 'own', isSuccessSent: 'loading', time: TIME }]);
  // The message is in the history but not on this screen, so confirming it has to bring it there.
  // The same goes for 'b', which was stored by the other tab before its record arrives here.
  await hear({ type: 'ChatSent', topic: 'pair', chatId: 'own' });
  await mergeChatList('pair', [{ type: 'friChat', chatId: 'b', sendId: 2, time: TIME }]);
  await hear(message('b', 'pair'));
  expect(idsOf(onScreen())).toEqual(['b', 'own', 'a']);
  expect(onScreen()[1]?.isSuccessSent).toBe('true');

  const unread = JSON.stringify({ pair: ['b'], group: ['c'] });
  const stop = followKeptAtoms();
  // The entry is changed before the event is raised, because the event makes this tab load the
  // stored value again.
  entries.set(ownKey('unconfirmChatIds'), unread);
  changeInOtherTab(ownKey('unconfirmChatIds'), unread);
  // Loading takes a moment and offers nothing to await here. Afterwards 'b' is gone from the
  // unread list, as its room is open in this tab, while 'c' still waits in the closed one.
  await new Promise((resolve) => setTimeout(resolve, 20));
  stop();
  expect(readAtom(unconfirmChatIdsState)).toEqual({ pair: [], group: ['c'] });
});
