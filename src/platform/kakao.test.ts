/*
 * Runs the real Kakao login against a pretended browser and server. Each test queues one browser
 * answer, signs in, then looks at the address that was opened and the requests that were recorded.
 */
import { openAuthSessionAsync } from 'expo-web-browser';
import { kakao } from './kakao.ts';

jest.mock('expo-web-browser', () => ({ openAuthSessionAsync: jest.fn() }));
// Jest lifts this above the imports, so the factory fetches what it needs by itself.
jest.mock('expo-crypto', () => {
  const { createHash, randomUUID } = jest.requireActual('node:crypto');
  return {
    CryptoDigestAlgorithm: {},
    CryptoEncoding: {},
    randomUUID,
    // Gives plain Base64 whatever encoding is asked for, leaving the change to the URL alphabet to
    // the code under test.
    digestStringAsync: async (_how: string, text: string) => createHash('sha256').update(text).digest('base64'),
  };
});

const browser = jest.mocked(openAuthSessionAsync);
const asked: { address: string; form: Record<string, string>; bearer?: string }[] = [];
// Records every request, then answers by address: a token for one ending in /token, a profile for
// all others.
globalThis.fetch = (async (address: string, { body, headers }: RequestInit) => {
  const { Authorization: bearer } = headers as Record<string, string>;
  asked.push({ address, form: Object.fromEntries(new URLSearchParams(String(body ?? ''))), bearer });
  return { ok: true, json: async () => (address.endsWith('/token') ? { access_token: 'kakao-token' } : { id: 7 }) };
}) as unknown as typeof fetch;

/** Kakao's page leads back with this answer; the state is the question's own unless the answer brings another. */
const answerWith = (answer: Record<string, string>) =>
  browser.mockImplementationOnce(async (address, back) => {
    const state = new URL(address).searchParams.get('state') ?? '';
    return { type: 'success', url: `${back}?${new URLSearchParams({ state, ...answer })}` };
  });

beforeEach(async () => {
  // Emptied in place, because the pretended fetch keeps adding to this same array.
  asked.length = 0;
  // The login keeps its app in the module, so each test registers it anew.
  await kakao.initialise({ nativeAppKey: 'key', scheme: 'kakaokey', keyHash: 'hash' });
});

test('without an app key nobody is sent to Kakao', async () => {
  const app = { nativeAppKey: '', scheme: 'kakao', keyHash: '' };
  await expect(kakao.initialise(app)).rejects.toMatchObject({ code: 'KAKAO_KEY_MISSING' });
});

test('the code that comes back is worth a token only to who asked for it', async () => {
  answerWith({ code: 'one-time' });
  expect(await kakao.signIn()).toBe('kakao-token');
  const question = new URL(String(browser.mock.lastCall?.[0])).searchParams;
  const form = asked[0]?.form ?? {};
  expect(form).toMatchObject({ code: 'one-time', client_id: 'key', redirect_uri: 'kakaokey://oauth' });
  const { createHash } = jest.requireActual('node:crypto');
  // Hashes the verifier sent with the token request; it must equal the challenge sent earlier, in
  // Base64 for URLs and without padding.
  const kept = createHash('sha256').update(form.code_verifier).digest('base64url');
  expect(question.get('code_challenge')).toBe(kept);
  expect(await kakao.readProfile()).toEqual({ id: 7 });
  // The first request fetched the token, so the profile's is the second.
  expect(asked[1]?.bearer).toBe('Bearer kakao-token');
  expect(question.get('prompt')).toBeNull();

  answerWith({ code: 'typed' });
  await kakao.signIn(true);
  expect(new URL(String(browser.mock.lastCall?.[0])).searchParams.get('prompt')).toBe('login');
});

// Each row queues one way for the visit to end and names the code it must fail with. A refusal
// counts as canceled, while other errors keep their own code.
test.each<[string, () => void, string]>([
  ['closes the page', () => browser.mockResolvedValueOnce({ type: 'cancel' } as never), 'CANCELED'],
  ['says no', () => answerWith({ error: 'access_denied' }), 'CANCELED'],
  ['uses an unregistered app', () => answerWith({ error: 'misconfigured' }), 'misconfigured'],
  ['follows somebody else’s link', () => answerWith({ state: 'other', code: 'foreign' }), 'STATE_MISMATCH'],
])('a member who %s is not logged in', async (_how, prepare, code) => {
  prepare();
  await expect(kakao.signIn()).rejects.toMatchObject({ code });
  // The login must stop before the code is exchanged: no request at all may have gone out.
  expect(asked).toEqual([]);
});
