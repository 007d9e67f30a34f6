import assert from 'node:assert/strict';
import { afterEach, beforeEach, mock, test } from 'node:test';
import { setTimeout as wait } from 'node:timers/promises';
import type { ChatMessage } from '@/core/records/chat';
import { loadPhone } from './clientCore.ts';
import { DEMO_PASSWORD, FRIEND, MEMBER, openWorld } from './world.ts';

const world = openWorld();
mock.method(console, 'log', () => {});

const HANEUL = { id: 1001, phone: MEMBER };
const BADA = { id: 1002, phone: FRIEND };
const ROOM = 'room-haneul-bada';
const TIME = { time: '오후 3:07', date: { year: 2027, month: 1, day: 4 } };

type Phone = Awaited<ReturnType<typeof loadPhone>>;
const phones: Phone[] = [];

async function newPhone(): Promise<Phone> {
  const phone = await loadPhone(world.url());
  phones.push(phone);
  return phone;
}

async function until<T>(read: () => T): Promise<NonNullable<T>> {
  for (let tries = 0; tries < 1500; tries += 1) {
    const value = read();
    if (value) return value;
    await wait(20);
  }
  throw new Error(`never came: ${read}`);
}

async function askToken(phone: string) {
  const response = await fetch(`${world.url()}/login`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ phone, password: DEMO_PASSWORD }),
  });
  return response.json();
}

async function logIn({ id, phone }: typeof HANEUL, on?: Phone) {
  const used = on ?? (await newPhone());
  const { accessToken, refreshToken } = await askToken(phone);
  used.writeAtom(used.tokenState, accessToken);
  used.writeAtom(used.refreshTokenState, refreshToken);
  used.writeAtom(used.idState, id);
  used.reconnectAuthSocket(accessToken);
  used.LoginSocketEmit(`${phone}@example.kr`, 'android');
  await until(used.isSocketConnected);
  return used;
}

beforeEach(() => world.reset());
afterEach(() => {
  for (const phone of phones.splice(0)) phone.DisconnectSocket();
});

test('a message arrives, is confirmed to its sender and counts as read where its room is on screen', async () => {
  const [haneul, bada] = [await logIn(HANEUL), await logIn(BADA)];
  // What was written while the phone was off came with the login.
  await until(() => haneul.readAtom(haneul.unconfirmChatIdsState)[ROOM]?.length === 2);

  const sent: ChatMessage = {
    type: 'myChat',
    chatId: 'a1',
    isSuccessSent: 'loading',
    order: 0,
    unreadMember: ['1001'],
  };
  bada.writeAtom(bada.chatListState, { a1: sent });
  bada.writeAtom(bada.lastChatOrderState, { [ROOM]: 0 });
  haneul.writeAtom(haneul.nowSeeChatRoomState, ROOM);
  await until(() => haneul.readAtom(haneul.chatRoomListState)?.[ROOM]);
  bada.sendChatSocketEmit('a1', '도착했어', ROOM, [HANEUL.id], '바다', TIME, {});

  assert.partialDeepStrictEqual(await until(() => haneul.readAtom(haneul.chatListState).a1), {
    type: 'friChat',
    chatting: '도착했어',
    sendId: BADA.id,
    order: 2,
  });
  await until(() => bada.readAtom(bada.chatListState).a1?.isSuccessSent === 'true');
  await until(() => bada.readAtom(bada.lastReadChatOrderState)[ROOM]?.[HANEUL.id] === 0);
});

test('a message written without a connection goes out only when it is sent again, and then once', async () => {
  const [haneul, bada] = [await logIn(HANEUL), await logIn(BADA)];
  const send = () => bada.sendChatSocketEmit('b1', '들려?', ROOM, [HANEUL.id], '바다', TIME, {});
  const heard = () => haneul.readAtom(haneul.unconfirmChatIdsState)[ROOM]?.filter((id) => id === 'b1') ?? [];
  bada.DisconnectSocket();
  send();
  bada.ConnectSocket();
  await until(bada.isSocketConnected);
  bada.sendChatSocketEmit('b2', '다시 연결됐어', ROOM, [HANEUL.id], '바다', TIME, {});
  await until(() => haneul.readAtom(haneul.lastChatState)?.[ROOM]?.chatting === '다시 연결됐어');
  assert.deepEqual(heard(), []);

  send();
  send();
  await until(() => heard().length > 0);
  bada.sendChatSocketEmit('b3', '끝', ROOM, [HANEUL.id], '바다', TIME, {});
  await until(() => haneul.readAtom(haneul.lastChatState)?.[ROOM]?.chatting === '끝');
  assert.deepEqual(heard(), ['b1']);
});

test('chat comes back after a long break, when the old token has expired', async () => {
  const [haneul, bada] = [await logIn(HANEUL), await logIn(BADA)];
  const oldToken = haneul.readAtom(haneul.tokenState);
  haneul.DisconnectSocket();
  await world.expire(HANEUL.phone, 'access');
  bada.sendChatSocketEmit('c1', '어디야?', ROOM, [HANEUL.id], '바다', TIME, {});

  haneul.ConnectSocket();
  await until(() => haneul.readAtom(haneul.lastChatState)?.[ROOM]?.chatting === '어디야?');
  assert.notEqual(haneul.readAtom(haneul.tokenState), oldToken);
});

test('an open connection follows a refreshed token; a closed one waits until it is wanted', async () => {
  const haneul = await logIn(HANEUL);
  const socket = haneul.getSocket();
  const renew = async () => haneul.writeAtom(haneul.tokenState, (await askToken(HANEUL.phone)).accessToken);
  await renew();
  assert.equal(haneul.isSocketConnected(), false);
  await until(haneul.isSocketConnected);
  assert.equal(haneul.getSocket(), socket);

  haneul.DisconnectSocket();
  await renew();
  assert.equal(socket.active, false);
});

test('a login elsewhere is announced to whoever asks, and ends the session on the first phone', async () => {
  const haneul = await logIn(HANEUL);
  const other = await newPhone();
  assert.throws(() => other.checkIsDuplicateLoginSocketEmit(HANEUL.id), { message: 'SOCKET_UNAVAILABLE' });
  await until(other.isSocketConnected);
  const ask = async (id: number) => {
    other.writeAtom(other.isDuplicateLoginState, '');
    other.checkIsDuplicateLoginSocketEmit(id);
    await until(() => other.readAtom(other.isDuplicateLoginState) !== '');
    return other.readAtom(other.isDuplicateLoginState);
  };
  assert.deepEqual([await ask(HANEUL.id), await ask(BADA.id)], [true, false]);

  await logIn(HANEUL, other);
  await until(() => haneul.readAtom(haneul.logOutState) === 'dup');
  assert.equal(other.readAtom(other.logOutState), false);
});

test('a room that a friend opens appears with its members', async () => {
  const [haneul, bada] = [await logIn(HANEUL), await logIn(BADA)];
  const { data } = await bada.APIfetch('createChatRoom', { friendIdList: [HANEUL.id, 1204] });
  const topic = data?.topic ?? '';
  bada.createChatRoomSocketEmit(topic, [{ mb_id: HANEUL.id }, { mb_id: 1204 }]);
  const room = await until(() => haneul.readAtom(haneul.chatRoomListState)?.[topic]);
  assert.partialDeepStrictEqual(room, { roomName: '바다 도현 ', roomType: 'group', roomNoty: true });
});
