import assert from 'node:assert/strict';
import { afterEach, beforeEach, mock, test } from 'node:test';
import { setTimeout as wait } from 'node:timers/promises';
import { loadPhone, logInCore } from './clientCore.ts';
import { FRIEND, isAtHome, logIn as logInAt, MEMBER, openWorld, untilTrue } from './world.ts';

const world = openWorld();
mock.method(console, 'log', () => {});

const HANEUL = { id: 1001, phone: MEMBER };
const BADA = { id: 1002, phone: FRIEND };
const ROOM = 'room-haneul-bada';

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

async function logIn({ phone }: typeof HANEUL, on?: Phone) {
  const used = on ?? (await newPhone());
  await logInCore(used, phone);
  used.startReceiving();
  used.reconnectAuthSocket(used.sessionToken());
  used.LoginSocketEmit(`${phone}@example.kr`, 'android');
  await until(used.isSocketConnected);
  return used;
}

beforeEach(() => world.reset());
afterEach(() => {
  for (const phone of phones.splice(0)) phone.DisconnectSocket();
});

/** What a phone keeps of the friends' room, the newest first. */
const historyOf = async (phone: Phone) =>
  (await phone.selectLastestChatList(ROOM, 0)).filter(({ type }) => type !== 'dateMessage');

test('a message arrives, is confirmed to its sender and counts as read where its room is on screen', async () => {
  const [haneul, bada] = [await logIn(HANEUL), await logIn(BADA)];
  // What was written while the phone was off came with the login.
  await until(() => haneul.readAtom(haneul.unconfirmChatIdsState)[ROOM]?.length === 2);
  await until(() => bada.readAtom(bada.lastChatOrderState)[ROOM] === 1);

  haneul.writeAtom(haneul.nowSeeChatRoomState, ROOM);
  bada.writeAtom(bada.nowSeeChatRoomState, ROOM);
  await until(() => haneul.readAtom(haneul.chatRoomListState)?.[ROOM]);
  await bada.sendOwnMessage(ROOM, { chatting: '도착했어' });
  assert.partialDeepStrictEqual(await until(() => haneul.readAtom(haneul.chatListState)[0]), {
    type: 'friChat',
    chatting: '도착했어',
    sendId: BADA.id,
    order: 2,
  });
  await until(() => bada.readAtom(bada.chatListState)[0]?.isSuccessSent === 'true');
  await until(() => bada.readAtom(bada.lastReadChatOrderState)[ROOM]?.[HANEUL.id] === 2);
});

test('a message written without a connection goes out by itself soon after, before the next one, and once', async () => {
  const [haneul, bada] = [await logIn(HANEUL), await logIn(BADA)];
  bada.writeAtom(bada.nowSeeChatRoomState, ROOM);
  bada.DisconnectSocket();
  await bada.sendOwnMessage(ROOM, { chatting: '들려?' });
  const [failed] = bada.readAtom(bada.chatListState);
  bada.ConnectSocket();
  await until(bada.isSocketConnected);
  await bada.sendOwnMessage(ROOM, { chatting: '다시 연결됐어' });
  await until(() => haneul.readAtom(haneul.lastChatState)?.[ROOM]?.chatting === '다시 연결됐어');

  assert.equal(failed?.isSuccessSent, 'false');
  if (failed) await Promise.all([bada.resendMessage(ROOM, failed), bada.resendMessage(ROOM, failed)]);
  await bada.sendOwnMessage(ROOM, { chatting: '끝' });
  await until(() => haneul.readAtom(haneul.lastChatState)?.[ROOM]?.chatting === '끝');
  const texts = (await historyOf(haneul)).map(({ chatting }) => chatting);
  assert.deepEqual(texts.slice(0, 3), ['끝', '다시 연결됐어', '들려?']);
});

test('a thousand messages over a line that is cut again and again: both phones hold the same, in one order', async () => {
  const [haneul, bada] = [await logIn(HANEUL), await logIn(BADA)];
  await until(() => haneul.readAtom(haneul.unconfirmChatIdsState)[ROOM]?.length === 2);
  let isWriting = true;
  const cut = async () => {
    while (isWriting) {
      await wait(40 + Math.random() * 200);
      await world.cut();
    }
  };
  const write = async (phone: Phone, name: string) => {
    for (let count = 1; count <= 500; count += 1) {
      await phone.sendOwnMessage(ROOM, { chatting: `${name} ${count}` });
      if (count % 5 === 0) await wait(Math.random() * 20);
    }
  };
  const cutting = cut();
  await Promise.all([write(haneul, '하늘'), write(bada, '바다')]);
  isWriting = false;
  await cutting;

  // What was written while the line was down waits for its writer, who sends it again.
  for (const phone of [haneul, bada]) {
    await until(phone.isSocketConnected);
    const failed = (await historyOf(phone)).filter(({ isSuccessSent }) => isSuccessSent === 'false');
    for (const chat of failed.reverse()) await phone.resendMessage(ROOM, chat);
  }
  const settled = async (phone: Phone) => {
    const chats = (await historyOf(phone)).filter(({ chatting }) => /^(하늘|바다) \d+$/.test(chatting ?? ''));
    const isDone = chats.every(({ isSuccessSent = 'true' }) => isSuccessSent === 'true');
    return isDone && chats.map(({ chatting }) => chatting);
  };
  for (let tries = 0; tries < 600; tries += 1) {
    const [one, other] = [await settled(haneul), await settled(bada)];
    if (one && other && one.length === 1000 && other.length === 1000) {
      assert.equal(new Set(one).size, 1000);
      assert.deepEqual(one, other);
      return;
    }
    await wait(100);
  }
  assert.fail(`only ${(await historyOf(haneul)).length} and ${(await historyOf(bada)).length} arrived`);
});

test('chat comes back after a long break, when the old token has expired', async () => {
  const [haneul, bada] = [await logIn(HANEUL), await logIn(BADA)];
  const oldToken = haneul.readAtom(haneul.tokenState);
  haneul.DisconnectSocket();
  await world.expire(HANEUL.phone, 'access');
  await bada.sendOwnMessage(ROOM, { chatting: '어디야?' });

  haneul.ConnectSocket();
  await until(() => haneul.readAtom(haneul.lastChatState)?.[ROOM]?.chatting === '어디야?');
  assert.notEqual(haneul.readAtom(haneul.tokenState), oldToken);
});

test('an open connection follows a refreshed token; a closed one waits until it is wanted', async () => {
  const haneul = await logIn(HANEUL);
  const socket = haneul.getSocket();
  const renew = () => logInCore(haneul, HANEUL.phone);
  await renew();
  assert.equal(haneul.isSocketConnected(), false);
  await until(haneul.isSocketConnected);
  assert.equal(haneul.getSocket(), socket);

  haneul.DisconnectSocket();
  await renew();
  assert.equal(socket.active, false);
});

test('a login elsewhere ends the session on the first phone, which may ask about it; strangers may not', async () => {
  const haneul = await logIn(HANEUL);
  const other = await newPhone();
  assert.throws(() => other.checkIsDuplicateLoginSocketEmit(HANEUL.id), { message: 'SOCKET_UNAVAILABLE' });
  await until(other.isSocketConnected);
  const isElsewhere = async (phone: Phone) => {
    phone.writeAtom(phone.isDuplicateLoginState, '');
    phone.checkIsDuplicateLoginSocketEmit(HANEUL.id);
    await until(() => phone.readAtom(phone.isDuplicateLoginState) !== '');
    return phone.readAtom(phone.isDuplicateLoginState);
  };
  assert.deepEqual([await isElsewhere(other), await isElsewhere(haneul)], [false, false]);

  await logIn(HANEUL, other);
  await until(() => haneul.readAtom(haneul.logOutState) === 'dup');
  assert.equal(other.readAtom(other.logOutState), false);
  assert.equal(await isElsewhere(haneul), true);
});

test('a phone that was asleep during a login elsewhere hears of it when it wakes', async () => {
  const haneul = await logIn(HANEUL);
  haneul.DisconnectSocket();
  await logIn(HANEUL);
  await world.expire(HANEUL.phone, 'access');
  haneul.ConnectSocket();
  await until(() => haneul.readAtom(haneul.logOutState) === 'dup');
});

test('a room that a friend opens appears with its members', async () => {
  const [haneul, bada] = [await logIn(HANEUL), await logIn(BADA)];
  const reply = await bada.callServer('createChatRoom', { friendIdList: [HANEUL.id, 1204] });
  const topic = reply.is === 'done' ? reply.said.topic : '';
  bada.createChatRoomSocketEmit(topic, [{ mb_id: HANEUL.id }, { mb_id: 1204 }]);
  const room = await until(() => haneul.readAtom(haneul.chatRoomListState)?.[topic]);
  assert.partialDeepStrictEqual(room, { roomName: '바다 도현 ', roomType: 'group', roomNoty: true });
});

test("a gift's points are paid once to each side, and only for a gift that was sent", async () => {
  const [haneul, bada] = [await logIn(HANEUL), await logIn(BADA)];
  const gift = { ad_mirvo: 'heart' };
  assert.equal(await bada.sendMirvoPoint(gift), 'nothingLeft');
  bada.writeAtom(bada.nowSeeChatRoomState, ROOM);
  await bada.sendOwnMessage(ROOM, { mirvoInfo: gift });
  await until(() => bada.readAtom(bada.chatListState)[0]?.isSuccessSent === 'true');
  assert.deepEqual(await bada.setIsRecvMirvoPoint(gift), { isRecvMirvoPoint: false });

  assert.deepEqual([await bada.sendMirvoPoint(gift), await bada.sendMirvoPoint(gift)], ['paid', 'nothingLeft']);
  assert.equal((await historyOf(bada))[0]?.mirvoInfo?.isRecvMirvoPoint, true);
  assert.equal((await bada.cpsrWithGetIsRecvPoint(gift))?.isRecvMirvoPoint, true);
  assert.deepEqual(
    [await haneul.sendMirvoPoint(gift), await haneul.sendMirvoPoint(gift, 'CPR')],
    ['nothingLeft', 'paid'],
  );

  const { pointEntry } = await import('@/wallet/ledger/ledgerRows');
  const newestCredit = async (phone: Phone) => {
    const reply = await phone.callServer('loadPointLog', {});
    return reply.is === 'done' ? reply.said.map(pointEntry)[0]?.note : null;
  };
  assert.deepEqual([await newestCredit(bada), await newestCredit(haneul)], ['미르보 발신', '미르보 수신']);
});

test('a browser keeps what it is sent, in two tabs at once and over a reload', async () => {
  const page = await world.phone();
  await logInAt(page);
  const isKept = async () => (await world.waiting(HANEUL.phone)).length === 0;
  await untilTrue(isKept);

  const second = await page.context().newPage();
  await second.goto(world.url());
  await isAtHome(second);
  const bada = await logIn(BADA);
  for (let count = 1; count <= 20; count += 1) await bada.sendOwnMessage(ROOM, { chatting: `${count}` });
  await untilTrue(isKept);
  const told: string[] = [];
  page.on('console', (message) => told.push(message.text()));
  await page.reload();
  await isAtHome(page);
  await bada.sendOwnMessage(ROOM, { chatting: '끝' });
  await untilTrue(isKept);
  assert.deepEqual(
    told.filter((text) => /CHAT_STORAGE|Take Chat/.test(text)),
    [],
  );
});
