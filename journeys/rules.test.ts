import assert from 'node:assert/strict';
import { afterEach, beforeEach, mock, test } from 'node:test';
import { setTimeout as wait } from 'node:timers/promises';
import { io, type Socket } from 'socket.io-client';
import { ADVERTISER, DEMO_PASSWORD, FRIEND, MEMBER, openWorld } from './world.ts';

const world = openWorld();
mock.method(console, 'warn', () => {});

const QUIZ_EVENT = 5001;
/** The place of its right answer. */
const RIGHT = 1;
const VISIT_EVENT = 5002;
const ROOM = 'room-haneul-bada';

const sockets: Socket[] = [];
beforeEach(() => world.reset());
afterEach(() => {
  for (const socket of sockets.splice(0)) socket.disconnect();
});

/** Asks the server as anybody could, without the app. */
async function logIn(phone: string) {
  const ask = async (path: string, body: object, token = '') => {
    const headers = { 'content-type': 'application/json', authorization: `Bearer ${token}` };
    const answer = await fetch(`${world.url()}/${path}`, { method: 'POST', headers, body: JSON.stringify(body) });
    return { status: answer.status, ...(await answer.json()) };
  };
  const { accessToken } = await ask('login', { phone, password: DEMO_PASSWORD });
  const points = async () => (await world.member(phone)).points;
  return { accessToken, points, ask: (path: string, body: object) => ask(path, body, accessToken) };
}

async function connect(phone: string, device?: string) {
  const { accessToken } = await logIn(phone);
  const heard: { type: string; topic?: string }[] = [];
  const socket = io(world.url(), {
    forceNew: true,
    auth: { device },
    extraHeaders: { authorization: `Bearer ${accessToken}` },
  });
  sockets.push(socket);
  socket.on('RecvData', (record) => heard.push(record));
  await new Promise<void>((resolve) => socket.on('connect', resolve));
  socket.emit('Login', {});
  while (!heard.some(({ type }) => type === 'SuccessLogin')) await wait(10);
  heard.length = 0;
  return { socket, heard };
}

test('who guesses on after a wrong answer is neither told the right one nor paid for it', async () => {
  const member = await logIn(MEMBER);
  await member.ask('recommendSelectionFromGPT', { rmId: QUIZ_EVENT });
  for (const selectedIndex of [RIGHT - 1, RIGHT]) {
    const answer = await member.ask('rewardMarket/claimQuizReward', { rmId: QUIZ_EVENT, selectedIndex });
    assert.deepEqual([answer.status, answer.correctAnswer], [409, undefined]);
  }
  assert.equal(await member.points(), 1000);
});

test('two members whose phones thought of the same quiz session are both paid', async () => {
  for (const phone of [MEMBER, FRIEND]) {
    const member = await logIn(phone);
    const before = await member.points();
    await member.ask('recommendSelectionFromGPT', { rmId: QUIZ_EVENT });
    const claim = { rmId: QUIZ_EVENT, selectedIndex: RIGHT, quizSessionId: 'same' };
    await member.ask('rewardMarket/claimQuizReward', claim);
    assert.equal(await member.points(), before + 40);
  }
});

test('a visit is paid for being there, and not to the shop’s owner', async () => {
  const report = { event_name: 'rm_visit_verify_success', event_id: VISIT_EVENT, verify_method: 'gps', distance_m: 20 };
  for (const [phone, change, isPaid] of [
    [MEMBER, { distance_m: -1 }, false],
    [MEMBER, { distance_m: 101 }, false],
    [MEMBER, {}, true],
    [ADVERTISER, {}, false],
  ] as const) {
    const { ok } = await (await logIn(phone)).ask('rewardMarket/rm-analytics', { ...report, ...change });
    assert.equal(ok, isPaid, `${phone} ${JSON.stringify(change)}`);
  }
});

test('an event that waits for its approval is shown to its owner alone', async () => {
  const [member, owner] = [await logIn(MEMBER), await logIn(ADVERTISER)];
  const seen = [];
  for (let rmId = 5001; rmId < 5060; rmId += 1) {
    const { rm_state, ...event } = await owner.ask('loadEvent', { rmId });
    if (rm_state === 'judge' && event.isMyAd) seen.push((await member.ask('loadEvent', { rmId })).status);
  }
  assert.deepEqual([...new Set(seen)], [404]);
});

test('a stranger who knows a room can neither write into it nor learn who is there, and nonsense ends nothing', async () => {
  const stranger = await connect(ADVERTISER);
  const kept = await world.waiting(FRIEND);
  const note = { topic: ROOM, chatId: 'x', recvIds: [1001, 1002], invitedIds: [1003] };
  for (const name of ['SendChat', 'ReadChat', 'ExitChatRoom', 'InviteFriend', 'CreateChatRoom', 'Withdrawal']) {
    stranger.socket.emit(name, { ...note, inviteInfoList: [{ mb_id: 1002 }] });
    for (const nonsense of [null, 'x', { topics: 5 }, { inviteInfoList: 'x' }]) stranger.socket.emit(name, nonsense);
  }
  stranger.socket.emit('isDuplicateLogin', { myId: 1003 });
  while (!stranger.heard.some(({ type }) => type === 'DuplicateCheck')) await wait(10);
  // What waited for the stranger's own rooms may still be coming in.
  const answers = stranger.heard.filter(({ type, topic }) => type !== 'RecvChat' || topic === ROOM);
  assert.deepEqual(
    answers.map(({ type }) => type),
    ['ChatRefused', 'DuplicateCheck'],
  );
  assert.deepEqual(await world.waiting(FRIEND), kept);
});

test('a new login ends those on other devices, and none on its own', async () => {
  const tab = await connect(MEMBER, 'browser');
  await connect(MEMBER, 'browser');
  // Had the tab been told anything, it would have come before this answer.
  tab.socket.emit('isDuplicateLogin', { myId: 1001 });
  while (tab.heard.length === 0) await wait(10);
  assert.deepEqual(
    tab.heard.map(({ type }) => type),
    ['DuplicateCheck'],
  );
  await connect(MEMBER, 'phone');
  while (!tab.heard.some(({ type }) => type === 'DuplicateLogin')) await wait(10);
});
