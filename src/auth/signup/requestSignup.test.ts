/*
 * Runs the signups by phone and by Kakao against a `fetch` that answers from a table. Each test
 * fills `answers` by the last part of the path, and `asked` records the order of the calls. The
 * list and the logged-in member outlive a test, so both are reset before each one.
 */
import type { KakaoIdentity } from '@/auth/kakao/kakaoMember';
import { signupKakao } from '@/auth/kakao/signupKakao';
import { idState } from '@/core/atoms/member';
import { readAtom, resetAtom } from '@/core/atoms/store';
import { loadSignupProfile } from '@/core/storage/signupProfile';
import { requestSignup } from './requestSignup';

type Answer = { status: number; body?: object } | null;
/** What the server answers, by path; null for no answer. */
let answers: Record<string, Answer>;
const asked: string[] = [];
globalThis.fetch = (async (url: string) => {
  // What follows the last slash is the key in `answers`, such as 'signupQuick'.
  const path = url.slice(url.lastIndexOf('/') + 1);
  asked.push(path);
  const answer = answers[path];
  // A path with null, or one that the test did not list, fails the way `fetch` does without a
  // network.
  if (!answer) throw new TypeError('Failed to fetch');
  return { status: answer.status, headers: new Headers(), text: async () => JSON.stringify(answer.body ?? {}) };
}) as unknown as typeof fetch;

const session = { accessToken: 'a', refreshToken: 'r', userInfo: { mb_id: 7, mb_name: '한새롬' } };
const agreements = { age: true, service: true, privacy: true, location: true, marketing: false };
/**
 * Written without the hyphens of the form's number, which `requestSignup` normalizes before it
 * holds the two together.
 */
const receipt = { phone: '01020000007', value: 'proof' };
const form = {
  name: '한새롬',
  phone: '010-2000-0007',
  password: 'saerom-2027',
  passwordCheck: 'saerom-2027',
  agreements,
};

beforeEach(() => {
  for (const method of ['log', 'warn'] as const) jest.spyOn(console, method).mockImplementation(() => {});
  asked.length = 0;
  resetAtom(idState);
});

test('whose account was opened by a try that nobody heard of is let in by the next one', async () => {
  answers = { signupQuick: null, login: { status: 200, body: session } };
  // The request got no answer, so the account may or may not stand. That is why the next call
  // passes true.
  expect(await requestSignup(form, receipt, false)).toMatchObject({ isUnclear: true });
  // The 409 reaches `requestSignup` as 'isMember'. As this is a second try, it logs in with the
  // same password and gets member 7.
  answers.signupQuick = { status: 409 };
  expect(await requestSignup(form, receipt, true)).toEqual({ userId: 7 });
  expect(readAtom(idState)).toBe(7);
});

test('a number that has an account already leads to the login, whatever was tried before', async () => {
  answers = { signupQuick: { status: 409 }, login: { status: 401, body: { code: 'LOGIN_INVALID' } } };
  expect(await requestSignup(form, receipt, false)).toMatchObject({ isMember: true });
  // A first try never goes on to the login: the account can't be its own.
  expect(asked).toEqual(['signupQuick']);
  // The second try does ask for the login, but the 401 turns it down, so the answer is 'isMember'
  // again and nobody is logged in.
  expect(await requestSignup(form, receipt, true)).toMatchObject({ isMember: true });
  expect(readAtom(idState)).toBe('');
});

test('the phone knows at once who may register a business', async () => {
  answers = { signupQuick: { status: 200, body: session } };
  expect(await requestSignup(form, receipt, false)).toEqual({ userId: 7 });
  expect(await loadSignupProfile()).toMatchObject({ representativeName: '한새롬', phone: '01020000007' });
});

const kakao = { profile: { id: '7', email: '' }, token: 'kakao-token' } as KakaoIdentity;

test('a newcomer keeps what they have agreed to and proved when their signup by Kakao is refused once', async () => {
  answers = { signupKakao: { status: 401, body: { message: '잠시 후 다시 시도해 주세요.' } } };
  const alert = ['가입 실패', '잠시 후 다시 시도해 주세요.'];
  // A 401 by itself says nothing against the proof, so `isUnproved` stays false and the receipt
  // can be used again.
  expect(await signupKakao(kakao, {}, receipt, agreements)).toEqual({ alert, isUnproved: false });
});

test.each<[string, Answer]>([
  ['doesn’t say who the member is', { status: 200, body: { accessToken: 'a', refreshToken: 'r' } }],
  ['has heard of them before', { status: 409 }],
])('a signup by Kakao to which the server %s goes on as a login', async (_what, answer) => {
  // Both answers leave the member without a usable session from the signup, so the id 7 can only
  // come from `loginKakao`.
  answers = { signupKakao: answer, loginKakao: { status: 200, body: session } };
  expect(await signupKakao(kakao, {}, receipt, agreements)).toEqual({ userId: 7 });
});
