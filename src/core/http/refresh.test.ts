import { idState } from '@/core/atoms/member';
import { logOutState, refreshTokenState, tokenState } from '@/core/atoms/session';
import { readAtom, resetAtom, subscribe, writeAtom } from '@/core/atoms/store';
import { loadStoredSession, type StoredSession, withStoredSession } from '@/core/storage/storedSession';
import { failNextSecretWrites } from '@/platform/secureStore.memory';
import { APIfetch } from './calls';
import { showTokens } from './session';
import { APIfetchVerifyLoginInfo } from './verification';

interface Sent {
  path: string;
  token: string;
}

/** A server that accepts one access token and hands out the next one when asked. */
const server = {
  accepts: 'token-1',
  tokens: 1,
  sent: [] as Sent[],
  refusal: null as null | { status: number; body: object },
  /** Answers to `refresh` wait for this. */
  gate: Promise.resolve(),
};

const answer = (status: number, body: unknown) => ({
  status,
  headers: new Headers(),
  text: async () => JSON.stringify(body),
});

globalThis.fetch = (async (url: string, { headers }: { headers: Record<string, string> }) => {
  const path = url.slice(url.lastIndexOf('/') + 1);
  const token = String(headers.Authorization).replace('Bearer ', '');
  server.sent.push({ path, token });
  if (path !== 'refresh') return answer(token === server.accepts ? 200 : 401, { token, userInfo: { mb_id: 7 } });
  await server.gate;
  if (server.refusal) return answer(server.refusal.status, server.refusal.body);
  server.tokens += 1;
  server.accepts = `token-${server.tokens}`;
  return answer(200, { token: server.accepts, refreshToken: `refresh-${server.tokens}` });
}) as unknown as typeof fetch;

const ASKED = ['loadMyPoint', 'loadFriendList', 'loadChatRoom', 'loadMyEventList', 'loadRemainingAd'];
const ask = (path: string) => APIfetch(path as never, {} as never);

const sentTo = (path: string) => server.sent.filter((call) => call.path === path).map((call) => call.token);
const settle = () => new Promise((resolve) => setTimeout(resolve, 5));

/** Counts the ends of a call, good or bad. */
function endsOf(call: Promise<unknown>): jest.Mock {
  const end = jest.fn();
  call.then(end, end);
  return end;
}

/** Holds the next refresh until the returned function is called. */
function holdRefresh(): () => void {
  let release = () => {};
  server.gate = new Promise((resolve) => {
    release = resolve;
  });
  return release;
}

const keep = (session: StoredSession | null) => withStoredSession((_stored, save) => save(session));

let logins = 0;
async function logIn(): Promise<string> {
  logins += 1;
  const token = `login-${logins}`;
  const tokens = { accessToken: token, refreshToken: `refresh-of-${token}` };
  await keep({ ...tokens, memberId: readAtom(idState) });
  showTokens(tokens);
  writeAtom(logOutState, false);
  server.accepts = token;
  return token;
}

async function logOut(): Promise<void> {
  await keep(null);
  resetAtom(tokenState);
  resetAtom(refreshTokenState);
  resetAtom(logOutState);
}

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  Object.assign(server, { sent: [], refusal: null, gate: Promise.resolve() });
});

test('however many calls find the token expired, it is renewed once and each call is repeated once', async () => {
  const old = await logIn();
  server.accepts = 'none yet';
  const answers = await Promise.all(ASKED.map((path) => ask(path)));
  const renewed = server.accepts;
  expect(answers.map((result) => result.data)).toMatchObject(Array(5).fill({ token: renewed }));
  expect(sentTo('refresh')).toEqual([old]);
  expect(sentTo('loadMyPoint')).toEqual([old, renewed]);
  expect([readAtom(tokenState), await loadStoredSession()]).toEqual([
    renewed,
    { accessToken: renewed, refreshToken: readAtom(refreshTokenState), memberId: '' },
  ]);
});

test('a server that keeps the refresh token may leave it out, or write null', async () => {
  await logIn();
  const held = readAtom(refreshTokenState);
  for (const body of [{ accessToken: 'newer' }, { token: 'newest', refreshToken: null }]) {
    server.accepts = 'none';
    server.refusal = { status: 200, body };
    await ask('loadMyPoint');
    expect([readAtom(tokenState), readAtom(refreshTokenState)]).toEqual([Object.values(body)[0], held]);
  }
});

test('a session that came without a refresh token ends with its access token', async () => {
  const tokens = { accessToken: 'alone', refreshToken: '' };
  await keep({ ...tokens, memberId: '' });
  showTokens(tokens);
  writeAtom(logOutState, false);
  await expect(ask('loadMyPoint')).rejects.toMatchObject({ message: 'session_refresh_failed' });
  expect([sentTo('refresh'), readAtom(logOutState)]).toEqual([[], 'refreshVerify']);
});

test('a refused refresh logs out once, and a session that began since not at all', async () => {
  await logIn();
  server.accepts = 'none';
  server.refusal = { status: 401, body: { code: 'REFRESH_SESSION_INVALID' } };
  const logouts: unknown[] = [];
  const stop = subscribe(() => logouts.push(readAtom(logOutState)));
  const calls = ASKED.slice(0, 2).map((path) => ask(path));
  for (const call of calls) {
    await expect(call).rejects.toMatchObject({
      message: 'session_refresh_failed',
      status: 401,
      data: { code: 'REFRESH_SESSION_INVALID' },
    });
  }
  stop();
  expect(logouts).toEqual(['refreshVerify']);

  await logOut();
  await logIn();
  const release = holdRefresh();
  server.accepts = 'none';
  const late = endsOf(ask('loadChatRoom'));
  await settle();
  await logOut();
  await logIn();
  release();
  await settle();
  expect(late).not.toHaveBeenCalled();
  expect(readAtom(logOutState)).toBe(false);
});

test('a server that merely fails to renew ends neither the session nor its tokens', async () => {
  const token = await logIn();
  server.accepts = 'none';
  server.refusal = { status: 500, body: {} };
  await expect(ask('loadMyPoint')).rejects.toMatchObject({ message: 'refresh_unexpected', status: 500 });
  expect([readAtom(logOutState), readAtom(tokenState)]).toEqual([false, token]);
});

test('a logout during a refresh stays a logout', async () => {
  await logIn();
  const release = holdRefresh();
  server.accepts = 'none';
  const call = endsOf(ask('loadMyPoint'));
  await settle();
  await logOut();
  release();
  await settle();
  expect(call).not.toHaveBeenCalled();
  expect([readAtom(tokenState), await loadStoredSession()]).toEqual([undefined, null]);
});

test('tokens that can not be kept are not used: the pair from before comes back', async () => {
  const token = await logIn();
  await settle();
  server.accepts = 'none';
  failNextSecretWrites(1);
  await expect(ask('loadMyPoint')).rejects.toMatchObject({
    name: 'ApiError',
    message: 'SESSION_SAVE_FAILED',
  });
  expect([readAtom(tokenState), (await loadStoredSession())?.accessToken]).toEqual([token, token]);
});

/** Another tab of the browser renews the session of the member, or logs another member in. */
function changeInOtherTab(memberId: number): Promise<void> {
  server.accepts = 'renewed';
  return keep({ accessToken: 'renewed', refreshToken: 'refresh-renewed', memberId });
}

test('tokens that another tab has renewed are taken over, before asking the server and when it refuses', async () => {
  writeAtom(idState, 7);
  const token = await logIn();
  await settle();
  await changeInOtherTab(7);
  expect(await ask('loadMyPoint')).toMatchObject({ status: 200 });
  expect([sentTo('loadMyPoint'), sentTo('refresh'), readAtom(refreshTokenState)]).toEqual([
    [token, 'renewed'],
    [],
    'refresh-renewed',
  ]);

  await logIn();
  await settle();
  const release = holdRefresh();
  server.accepts = 'none';
  server.refusal = { status: 401, body: {} };
  const call = ask('loadFriendList');
  await settle();
  await changeInOtherTab(7);
  release();
  expect(await call).toMatchObject({ status: 200 });
  expect(readAtom(logOutState)).toBe(false);
});

test.each([
  ['has logged somebody else in', () => changeInOtherTab(8)],
  ['has logged out', () => keep(null)],
])('when another tab %s, this one follows and leaves what is stored', async (_what, change) => {
  writeAtom(idState, 7);
  const token = await logIn();
  const release = holdRefresh();
  server.accepts = 'none';
  const call = endsOf(ask('loadMyPoint'));
  await settle();
  await change();
  const stored = await loadStoredSession();
  release();
  await settle();
  expect(call).not.toHaveBeenCalled();
  expect([sentTo('loadMyPoint'), readAtom(logOutState)]).toEqual([[token], 'otherTab']);
  expect(await loadStoredSession()).toEqual(stored);
});

test('a stored session is renewed and verified before anybody is logged in, and its refusal logs nobody out', async () => {
  await logOut();
  server.accepts = 'none';
  const stored = { accessToken: 'stored', refreshToken: 'stored-refresh', memberId: '7' };
  await keep(stored);
  const verified = await APIfetchVerifyLoginInfo({ accessToken: 'stored', refreshToken: 'stored-refresh' });
  expect(verified).toMatchObject({
    sentToken: server.accepts,
    reply: { said: { accessToken: server.accepts, refreshToken: `refresh-${server.tokens}` } },
  });
  expect([readAtom(tokenState), (await loadStoredSession())?.accessToken]).toEqual([undefined, server.accepts]);

  await keep(stored);
  server.accepts = 'none';
  server.refusal = { status: 401, body: { code: 'REFRESH_USER_NOT_FOUND' } };
  await expect(
    APIfetchVerifyLoginInfo({ accessToken: 'stored', refreshToken: 'stored-refresh' }),
  ).rejects.toMatchObject({
    message: 'verify_login_info_failed',
    status: 401,
    data: { code: 'REFRESH_USER_NOT_FOUND' },
  });
  expect(readAtom(logOutState)).toBe(false);
});
