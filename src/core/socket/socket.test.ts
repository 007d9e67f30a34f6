/** @jest-environment node */
import { type ChildProcess, spawn } from 'node:child_process';
import { resolve } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import type { ChatMessage } from '@/core/records/chat';

// Spelling out the ending loads exactly that file, and the phones below talk to the spawned server
// through it.
jest.mock('@/platform/socketClient', () => jest.requireActual('@/platform/socketClient.ts'));

// One until may take 500 tries of 20 ms, about 10 seconds, which is longer than Jest's usual
// limit. Its own error should come first, as it shows what was awaited.
jest.setTimeout(30_000);

const PASSWORD = 'quillora-2027!';
/**
 * Both members and the room must exist on the server after a reset, since no test creates them.
 */
const HANEUL = { id: 1001, phone: '01010000001' };
const BADA = { id: 1002, phone: '01010000002' };
const ROOM = 'room-haneul-bada';
const TIME = { time: '오후 3:07', date: { year: 2027, month: 1, day: 4 } };

/**
 * Run by a child process, where argv[1] is the first argument after the script. Port 0 lets the
 * system pick a free port, so the address is known only from the printed line.
 */
const START = `
  const { startServer } = await import(process.argv[1]);
  console.log((await startServer({ port: 0, control: true })).url);
`;

let server: ChildProcess;
let url = '';

const post = async (path: string, body: object) =>
  (
    await fetch(`${url}/${path}`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(body),
    })
  ).json();

/**
 * Polls until read gives something truthy. As 0 and false count as not there yet, a wait for such
 * a value must compare inside read.
 */
async function until<T>(read: () => T): Promise<NonNullable<T>> {
  for (let tries = 0; tries < 500; tries += 1) {
    const value = read();
    if (value) return value;
    await wait(20);
  }
  throw new Error(`never came: ${read}`);
}

type Atoms = typeof import('@/core/atoms/chat') &
  typeof import('@/core/atoms/member') &
  typeof import('@/core/atoms/session');
type Phone = typeof import('./connection') &
  typeof import('./emit') &
  typeof import('@/core/atoms/store') & { atoms: Atoms };

const phones: Phone[] = [];

/** Every module exists once for each phone, and with it every atom and the connection. */
function newPhone(): Phone {
  // The callback runs at once, so the phone pushed in it is the last one when the function
  // returns. Anything required outside would share its atoms with other phones.
  jest.isolateModules(() => {
    const atoms = {
      ...require('@/core/atoms/chat'),
      ...require('@/core/atoms/member'),
      ...require('@/core/atoms/session'),
    };
    phones.push({ ...require('./connection'), ...require('./emit'), ...require('@/core/atoms/store'), atoms });
  });
  return phones.at(-1) as Phone;
}

/**
 * The default is evaluated on each call, so leaving out the second argument makes a new phone;
 * passing one logs in on a phone that already exists.
 */
async function logIn({ id, phone }: typeof HANEUL, on = newPhone()) {
  const { accessToken, refreshToken } = await post('login', { phone, password: PASSWORD });
  const { atoms, writeAtom } = on;
  writeAtom(atoms.tokenState, accessToken);
  writeAtom(atoms.refreshTokenState, refreshToken);
  // A DuplicateLogin record ends the session only where an id is set.
  writeAtom(atoms.idState, id);
  on.reconnectAuthSocket(accessToken);
  on.LoginSocketEmit(`${phone}@example.kr`, 'android');
  await until(on.isSocketConnected);
  return on;
}

beforeAll(async () => {
  jest.spyOn(console, 'log').mockImplementation();
  server = spawn(process.execPath, ['--input-type=module', '-e', START, resolve('sandbox/server.ts')], {
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  // The first output is taken for the address, so the server must print nothing before it.
  url = await new Promise((done) => server.stdout?.once('data', (line) => done(String(line).trim())));
  // Set before any phone exists: the app's modules are loaded by newPhone inside the tests and so
  // find these values.
  process.env.EXPO_PUBLIC_ENV_API_BASE_URL = url;
  process.env.EXPO_PUBLIC_ENV_E2E_ISOLATION = 'true';
});
beforeEach(() => post('sandbox/reset', {}));
afterEach(async () => {
  // splice(0) hands over all phones and empties the list, so the next test starts with none.
  for (const phone of phones.splice(0)) phone.DisconnectSocket();
  // A polling connection says goodbye with one more request.
  await wait(50);
});
afterAll(() => server.kill());

test('a message arrives, is confirmed to its sender and counts as read where its room is on screen', async () => {
  const [haneul, bada] = [await logIn(HANEUL), await logIn(BADA)];
  // What was written while the phone was off came with the login.
  await until(() => haneul.readAtom(haneul.atoms.unconfirmChatIdsState)[ROOM]?.length === 2);

  // Put in by hand because a confirmation only marks a message that is already among the sender's
  // chats. Its order 0 is also what the read receipt is resolved to.
  const sent: ChatMessage = {
    type: 'myChat',
    chatId: 'a1',
    isSuccessSent: 'loading',
    order: 0,
    unreadMember: ['1001'],
  };
  bada.writeAtom(bada.atoms.chatListState, { a1: sent });
  bada.writeAtom(bada.atoms.lastChatOrderState, { [ROOM]: 0 });
  // With the room open, the message goes to chatListState and is answered with a receipt;
  // otherwise it would join the unconfirmed ids.
  haneul.writeAtom(haneul.atoms.nowSeeChatRoomState, ROOM);
  // The receipt's recvIds come from the room's members, so the room has to be there before the
  // message arrives.
  await until(() => haneul.readAtom(haneul.atoms.chatRoomListState)?.[ROOM]);
  bada.sendChatSocketEmit('a1', '도착했어', ROOM, [HANEUL.id], '바다', TIME, {});

  expect(await until(() => haneul.readAtom(haneul.atoms.chatListState).a1)).toMatchObject({
    type: 'friChat',
    chatting: '도착했어',
    sendId: BADA.id,
    order: 2,
  });
  await until(() => bada.readAtom(bada.atoms.chatListState).a1?.isSuccessSent === 'true');
  // Compared inside the read, since a bare 0 would never end the wait.
  await until(() => bada.readAtom(bada.atoms.lastReadChatOrderState)[ROOM]?.[HANEUL.id] === 0);
});

test('a message written without a connection goes out only when it is sent again, and then once', async () => {
  const [haneul, bada] = [await logIn(HANEUL), await logIn(BADA)];
  const send = () => bada.sendChatSocketEmit('b1', '들려?', ROOM, [HANEUL.id], '바다', TIME, {});
  // Keeps every occurrence of the id, so a message taken in twice would show as two entries.
  const heard = () => haneul.readAtom(haneul.atoms.unconfirmChatIdsState)[ROOM]?.filter((id) => id === 'b1') ?? [];
  bada.DisconnectSocket();
  send();
  bada.ConnectSocket();
  await until(bada.isSocketConnected);
  // A marker: once this later message has arrived, an earlier one held back for the reconnection
  // would have arrived too, so its absence means something.
  bada.sendChatSocketEmit('b2', '다시 연결됐어', ROOM, [HANEUL.id], '바다', TIME, {});
  await until(() => haneul.readAtom(haneul.atoms.lastChatState)?.[ROOM]?.chatting === '다시 연결됐어');
  expect(heard()).toEqual([]);

  // Both carry the same chatId, and the receiver drops an id that it already holds as unconfirmed.
  // The message 'b3' then marks the end of the wait.
  send();
  send();
  await until(() => heard().length > 0);
  bada.sendChatSocketEmit('b3', '끝', ROOM, [HANEUL.id], '바다', TIME, {});
  await until(() => haneul.readAtom(haneul.atoms.lastChatState)?.[ROOM]?.chatting === '끝');
  expect(heard()).toEqual(['b1']);
});

test('chat comes back after a long break, when the old token has expired', async () => {
  const [haneul, bada] = [await logIn(HANEUL), await logIn(BADA)];
  const oldToken = haneul.readAtom(haneul.atoms.tokenState);
  haneul.DisconnectSocket();
  // Only the access token expires; the refresh token still lets the phone get a new one.
  await post('sandbox/expire', { phone: HANEUL.phone, token: 'access' });
  bada.sendChatSocketEmit('c1', '어디야?', ROOM, [HANEUL.id], '바다', TIME, {});

  haneul.ConnectSocket();
  await until(() => haneul.readAtom(haneul.atoms.lastChatState)?.[ROOM]?.chatting === '어디야?');
  expect(haneul.readAtom(haneul.atoms.tokenState)).not.toBe(oldToken);
});

test('an open connection follows a refreshed token; a closed one waits until it is wanted', async () => {
  const haneul = await logIn(HANEUL);
  const socket = haneul.getSocket();
  const renew = async () => {
    const { accessToken } = await post('login', { phone: HANEUL.phone, password: PASSWORD });
    haneul.writeAtom(haneul.atoms.tokenState, accessToken);
  };
  await renew();
  // Checked without waiting: writing the token has already dropped the old connection. The same
  // socket object then connects again.
  expect(haneul.isSocketConnected()).toBe(false);
  await until(haneul.isSocketConnected);
  expect(haneul.getSocket()).toBe(socket);

  haneul.DisconnectSocket();
  await renew();
  // An inactive socket is neither connected nor trying to be, so the new token alone didn't wake
  // it.
  expect(socket.active).toBe(false);
});

test('a login elsewhere is announced to whoever asks, and ends the session on the first phone', async () => {
  const haneul = await logIn(HANEUL);
  const other = newPhone();
  // The first question fails but sets a connection going, which the next line waits for.
  expect(() => other.checkIsDuplicateLoginSocketEmit(HANEUL.id)).toThrow('SOCKET_UNAVAILABLE');
  await until(other.isSocketConnected);
  const ask = async (id: number) => {
    // Cleared first, so that the previous answer can't pass for the new one. The wait compares,
    // because false is an answer too.
    other.writeAtom(other.atoms.isDuplicateLoginState, '');
    other.checkIsDuplicateLoginSocketEmit(id);
    await until(() => other.readAtom(other.atoms.isDuplicateLoginState) !== '');
    return other.readAtom(other.atoms.isDuplicateLoginState);
  };
  expect([await ask(HANEUL.id), await ask(BADA.id)]).toEqual([true, false]);

  await logIn(HANEUL, other);
  await until(() => haneul.readAtom(haneul.atoms.logOutState) === 'dup');
  expect(other.readAtom(other.atoms.logOutState)).toBe(false);
});

test('a room that a friend opens appears with its members', async () => {
  const [haneul, bada] = [await logIn(HANEUL), await logIn(BADA)];
  const response = await fetch(`${url}/createChatRoom`, {
    method: 'POST',
    headers: { 'content-type': 'application/json', authorization: `Bearer ${bada.readAtom(bada.atoms.tokenState)}` },
    body: JSON.stringify({ friendIdList: [HANEUL.id, 1204] }),
  });
  const { topic } = await response.json();
  // The announcement names only the topic to the other phone, which must then fetch the room, as
  // its list doesn't hold it.
  bada.createChatRoomSocketEmit(topic, [{ mb_id: HANEUL.id }, { mb_id: 1204 }]);
  const room = await until(() => haneul.readAtom(haneul.atoms.chatRoomListState)?.[topic]);
  expect(room).toMatchObject({ roomName: '바다 도현 ', roomType: 'group', roomNoty: true });
});
