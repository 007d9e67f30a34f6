import { addFriend } from '@/chat/friends/addFriend';
import { blockQuestion, makeBan } from '@/chat/friends/blockFriend';
import { deleteAllChatList, mergeChatList, moveToEnd, selectMaxListId } from '@/chat/history/messageStore';
import { closeRoomHistory, loadOlderMessages, openRoomHistory } from '@/chat/history/roomHistory';
import { chatListState, inChatImageListState } from '@/chat/history/shownChats';
import { sendOwnMessage } from '@/chat/messages/sendMessage';
import { chatRoomListState, lastChatOrderState, lastChatState, unconfirmChatIdsState } from '@/core/atoms/chat';
import { blockListState, friendListState, idState, nicknameState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { forgetMember, readAtom, writeAtom } from '@/core/atoms/store';
import type { ChatMessage, ChatRoomInfo } from '@/core/records/chat';
import { reconnectAuthSocket } from '@/core/socket/connection';
import { openedSockets } from '@/platform/socketClient.memory';
import { askToExit, settleExits } from './exitRoom';
import { forgetRoom } from './forgetRoom';
import { startConversation, startOwnRoom } from './openRoom';

const BADA = { mb_id: 2, mb_nick: '바다', mb_photo: 'bada.jpg' };
const NOEUL = { mb_id: 3, mb_nick: '노을' };
const pair: ChatRoomInfo = { memberListObj: { 2: BADA }, roomName: '바다 ', roomType: 'private' };

const answers: Record<string, { status: number; body: unknown }> = {};
const emitted = (event: string) => openedSockets.at(-1)?.emitted.filter(([name]) => name === event) ?? [];

beforeEach(async () => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  await deleteAllChatList(1);
  forgetMember();
  writeAtom(idState, 1);
  writeAtom(tokenState, 'token');
  writeAtom(nicknameState, '하늘');
  writeAtom(friendListState, [BADA, NOEUL]);
  writeAtom(chatRoomListState, { pair });
  reconnectAuthSocket('token');
});

const LOST = { status: 0, body: null };

globalThis.fetch = (async (address: string) => {
  const { status, body } = answers[address.split('/').at(-1) ?? ''] ?? { status: 500, body: {} };
  if (status === LOST.status) throw new TypeError('Failed to fetch');
  return { ok: status === 200, status, headers: { get: () => null }, text: async () => JSON.stringify(body) };
}) as unknown as typeof fetch;

test('a new room is named after its friends, and they hear of it', async () => {
  const chatRoomInfo = [1, 3, 2].map((mb_id) => ({ mb_id, createdAt: '2027-01-01' }));
  answers.createChatRoom = { status: 200, body: { topic: 'new', chatRoomInfo } };
  expect(await startConversation([BADA, NOEUL])).toBe('new');
  expect(readAtom(chatRoomListState)?.new).toMatchObject({ roomType: 'group', roomName: '바다 노을 ', roomPhoto: '' });
  expect(emitted('CreateChatRoom')).toHaveLength(1);
  expect(readAtom(chatRoomListState)?.pair).toBe(pair);
});

test('a room that is there already opens at the first press, also when only the server knows it', async () => {
  answers.createChatRoom = { status: 404, body: { topic: 'pair', chatRoomInfo: {} } };
  expect(await startConversation([BADA])).toBe('pair');
  answers.createChatRoom = { status: 404, body: { topic: 'lost', chatRoomInfo: {} } };
  answers.loadChatRoom = { status: 500, body: {} };
  expect(await startConversation([BADA])).toBe(false);
  const told = { memberListObj: { 3: NOEUL }, roomType: 'private' };
  answers.createChatRoom = { status: 404, body: { topic: 'told', chatRoomInfo: { told } } };
  expect([await startConversation([NOEUL]), readAtom(chatRoomListState)?.told?.roomName]).toEqual(['told', '노을 ']);
  answers.createChatRoom = { status: 404, body: { topic: 'lost', chatRoomInfo: {} } };
  const lost = { memberListObj: { 2: BADA }, roomType: 'private' };
  answers.loadChatRoom = { status: 200, body: { chatRoomInfoObj: { lost } } };
  expect(await startConversation([BADA])).toBe('lost');
  expect(emitted('CreateChatRoom')).toMatchObject([['CreateChatRoom', { topic: 'told' }]]);
  answers.createChatRoom = { status: 200, body: 'a page of a proxy' };
  expect(await startConversation([BADA])).toBe(false);
});

test('a new room whose members are unreadable opens only as the list of rooms tells it', async () => {
  answers.createChatRoom = { status: 200, body: { topic: 'blank', chatRoomInfo: [] } };
  answers.loadChatRoom = { status: 500, body: {} };
  expect([await startConversation([BADA]), readAtom(chatRoomListState)]).toEqual([false, { pair }]);
  const blank = { memberListObj: { 2: BADA }, roomType: 'private' };
  answers.loadChatRoom = { status: 200, body: { chatRoomInfoObj: { blank } } };
  expect(await startConversation([BADA])).toBe('blank');
  expect(readAtom(chatRoomListState)?.blank?.roomName).toBe('바다 ');
});

test('what was under way for a member who has logged out changes nothing for the next one', async () => {
  const chatRoomInfo = [{ mb_id: 1 }, { mb_id: 2 }];
  answers.createChatRoom = { status: 200, body: { topic: 'new', chatRoomInfo } };
  answers.addFriend = { status: 200, body: { addedFriend: { mb_id: 4, mb_nick: '가온' } } };
  const goOn = jest.fn();
  for (const call of [startConversation([BADA]), addFriend({ mb_id: 4, mb_nick: '가온' })]) call.then(goOn, goOn);
  writeAtom(idState, 2);
  writeAtom(tokenState, 'of the next member');
  await new Promise((resolve) => setTimeout(resolve, 5));
  expect(goOn).not.toHaveBeenCalled();
  expect([readAtom(chatRoomListState), readAtom(friendListState)]).toEqual([{ pair }, [BADA, NOEUL]]);
  expect(emitted('CreateChatRoom')).toEqual([]);
});

test('what a member writes in their own room stays there', async () => {
  answers.createOwnChatRoom = { status: 200, body: { chatRoomInfo: { topic: 'own', mb_id: 1 } } };
  expect(await startOwnRoom()).toBe('own');
  await openRoomHistory('own');
  await sendOwnMessage('own', { photoKey: 'key' });
  const [photo] = readAtom(chatListState);
  expect(photo).toMatchObject({ chatId: 'key1', type: 'sendInChatImage', isSuccessSent: 'true', unreadMember: [] });
  expect(photo?.order).toBeUndefined();
  expect(emitted('SendInChatImage')).toEqual([]);
  expect(readAtom(inChatImageListState)).toMatchObject([{ url: 'key1', id: 1 }]);
});

test('a room opens with its newest messages and what is written meanwhile, and goes back to its first', async () => {
  const chats = Array.from(
    { length: 65 },
    (_, order): ChatMessage => ({ type: 'friChat', chatId: `c${order}`, order }),
  );
  for (const chat of chats) await mergeChatList('pair', [chat]);
  writeAtom(unconfirmChatIdsState, { pair: ['c64'], other: ['x'] });

  const opening = openRoomHistory('pair');
  await sendOwnMessage('pair', { chatting: '벌써 왔어?' });
  let next = await opening;
  expect(emitted('ReadChat')).toHaveLength(1);
  expect(readAtom(unconfirmChatIdsState)).toEqual({ pair: [], other: ['x'] });
  while (next > 0) ({ next } = await loadOlderMessages('pair', next));
  const shown = readAtom(chatListState).filter(({ type }) => type !== 'dateMessage');
  expect([shown[0]?.chatting, shown.length]).toEqual(['벌써 왔어?', 66]);
  expect(shown.slice(1)).toEqual(chats.toReversed());
  closeRoomHistory('pair');
  expect(readAtom(chatListState)).toEqual([]);
});

test('older messages are reached behind those that went to the end of the room', async () => {
  const chats = Array.from({ length: 80 }, (_, order): ChatMessage => ({ type: 'myChat', chatId: `c${order}`, order }));
  for (const chat of chats) await mergeChatList('pair', [chat]);
  for (const chat of chats.slice(20, 60)) await moveToEnd('pair', [chat]);
  const next = await openRoomHistory('pair');
  await loadOlderMessages('pair', next);
  const { older } = await loadOlderMessages('pair', next - 1);
  expect(older.map(({ chatId }) => chatId)).toEqual(
    chats
      .slice(0, 20)
      .map(({ chatId }) => chatId)
      .reverse(),
  );
});

test('an emptied room goes on counting, a left one is gone', async () => {
  await openRoomHistory('pair');
  await sendOwnMessage('pair', { chatting: '안녕' });
  await forgetRoom('pair', { keepRoom: true });
  expect([readAtom(chatListState), readAtom(lastChatState), await selectMaxListId('pair')]).toEqual([[], {}, 0]);
  expect([readAtom(chatRoomListState), readAtom(lastChatOrderState)]).toEqual([{ pair }, { pair: 0 }]);
  await forgetRoom('pair');
  expect([readAtom(chatRoomListState), readAtom(lastChatOrderState)]).toEqual([{}, {}]);
});

test('who blocks a friend is told beforehand that their conversation goes with them', () => {
  expect(blockQuestion(BADA)).toContain('모든 채팅 내역이 삭제됩니다');
  expect(blockQuestion(NOEUL)).toBe('정말 노을님을 차단하시겠습니까?');
});

test("the login page of a Wi-Fi neither lets a member out of a room nor blocks a friend; the server's yes does", async () => {
  const page = { status: 200, body: '<!DOCTYPE html><title>Wi-Fi</title>' };
  Object.assign(answers, { exitChatRoom: page, loadChatRoom: page, makeBan: page });
  expect([await askToExit('pair', [2]), await makeBan(BADA)]).toEqual([null, null]);
  expect([readAtom(chatRoomListState), readAtom(blockListState)]).toEqual([{ pair }, []]);
  const yes = { status: 200, body: {} };
  Object.assign(answers, { exitChatRoom: yes, makeBan: yes });
  expect([await askToExit('pair', [2]), await makeBan(BADA)]).toEqual([true, true]);
  expect([readAtom(chatRoomListState), readAtom(blockListState)]).toEqual([{}, [BADA]]);
});

test('whether a member is out of a room is told by their list of rooms where the answer got lost', async () => {
  answers.exitChatRoom = LOST;
  const left = async (answer: (typeof answers)[string]) => {
    answers.loadChatRoom = answer;
    return askToExit('pair', [2]);
  };
  expect(await left(LOST)).toBeNull();
  // What this phone shows meanwhile may be older than the exit.
  await settleExits();
  expect(readAtom(chatRoomListState)).toEqual({ pair });
  answers.loadChatRoom = { status: 200, body: { chatRoomInfoObj: {} } };
  await Promise.all([settleExits(), settleExits()]);
  expect(emitted('ExitChatRoom')).toMatchObject([['ExitChatRoom', { topic: 'pair', recvIds: ['2'] }]]);
  writeAtom(chatRoomListState, { pair });
  expect(await left({ status: 200, body: { chatRoomInfoObj: { pair } } })).toBe(false);
  expect(await left({ status: 200, body: { chatRoomInfoObj: {} } })).toBe(true);
});

test('what a new friend’s record holds in another form than a text counts as missing', async () => {
  const odd = { mb_id: 4, mb_nick: { ko: '가온' }, mb_message: ['안녕'], mb_photo: 7, state: null };
  answers.addFriend = { status: 200, body: { addedFriend: odd } };
  await addFriend({ mb_id: 4, mb_nick: '가온' });
  expect(readAtom(friendListState).find(({ mb_id }) => mb_id === 4)).toEqual({ mb_id: 4, mb_nick: '', state: null });
});
