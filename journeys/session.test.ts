import assert from 'node:assert/strict';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { beforeEach, mock, test } from 'node:test';
import { loadCore, logInCore } from './clientCore.ts';
import { MEMBER, openWorld } from './world.ts';

const world = openWorld();
mock.method(console, 'log', () => {});
let core: Awaited<ReturnType<typeof loadCore>>;

beforeEach(async () => {
  core ??= await loadCore(world.url());
  await world.reset();
});

const token = () => core.readAtom(core.tokenState);
const askAddress = (limit = {}) =>
  core.APIfetch('reverseGeocodingNaver', { latitude: 37.3661, longitude: 127.1086 }, limit);

const logIn = () => logInCore(core, MEMBER);

test('an expired session is renewed by one request for all calls, and each is sent once more', async () => {
  await logIn();
  await world.expire(MEMBER, 'access');
  const answers = await Promise.all([1, 2, 3, 4, 5].map(() => askAddress()));
  assert.deepEqual(new Set(answers.map((answer) => answer.data?.adress)), new Set(['경기도 성남시 분당구 정자동']));
  assert.equal((await world.calls('refresh')).length, 1);
  const sent = await world.calls('reverseGeocodingNaver');
  assert.deepEqual(
    [sent.filter((call) => !call.authorized).length, sent.filter((call) => call.authorized).length],
    [5, 5],
  );
  assert.equal((await core.loadStoredSession())?.accessToken, token());
});

test('without an answer the member is told once, and the session stays', async () => {
  await logIn();
  await world.answer('reverseGeocodingNaver', { drop: 'before' });
  await assert.rejects(askAddress(), { message: 'Network request failed' });
  const { release } = world.hold('reverseGeocodingNaver');
  await assert.rejects(askAddress({ timeoutMs: 300 }), { message: 'Request aborted: timeout' });
  release();
  assert.deepEqual(
    core.readAtom(core.noticesState).map((notice) => notice.title),
    ['서버 연결 실패'],
  );

  await world.expire(MEMBER, 'access');
  await world.answer('refresh', { drop: 'before' });
  await assert.rejects(askAddress(), { name: 'ApiError', status: 0 });
  assert.equal((await askAddress()).status, 200);
  assert.equal(core.readAtom(core.logOutState), false);
});

test('a body that stops half-way counts as no answer', async () => {
  const stalled = createServer((_request, response) => response.writeHead(200).write('{"half":')).listen(0);
  const { port } = stalled.address() as AddressInfo;
  await assert.rejects(core.fetchWithTimeout(`http://localhost:${port}`, {}, 100), { name: 'AbortError' });
  stalled.closeAllConnections();
  stalled.close();
});

test('a logout while the session is being renewed leaves no token behind', async () => {
  await logIn();
  await world.expire(MEMBER, 'access');
  const renewal = world.hold('refresh');
  const goOn = mock.fn();
  askAddress().then(goOn, goOn);
  await renewal.isAsked;
  await core.APIfetchLogout();
  core.resetAtom(core.tokenState);
  core.resetAtom(core.refreshTokenState);
  await renewal.deliver();
  assert.deepEqual([await core.loadStoredSession(), token(), goOn.mock.callCount()], [null, undefined, 0]);
});

test('a session that can not be renewed any more asks Home to log out', async () => {
  await logIn();
  await world.expire(MEMBER, 'refresh');
  await assert.rejects(askAddress(), { message: 'session_refresh_failed', status: 401 });
  assert.equal(core.readAtom(core.logOutState), 'refreshVerify');
});
