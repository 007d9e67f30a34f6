import { idState, nameState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { readAtom, resetAtom } from '@/core/atoms/store';
import { wantTypedLogin } from '@/core/storage/lastLogin';
import { loadLoginInfo } from '@/core/storage/loginIdentity';
import { kakaoUser } from '@/platform/kakao.memory';
import { loginWithKakao } from './kakaoLogin';

/** What the server answers, by path; null for no answer. */
const answers: Record<string, { status: number; body?: object } | null> = {};
const asked: { path: string; body: Record<string, unknown>; bearer?: string; isLoggedIn: boolean }[] = [];
globalThis.fetch = (async (url: string, { body, headers, redirect }: RequestInit) => {
  const path = url.slice(url.lastIndexOf('/') + 1);
  const { Authorization: bearer } = headers as Record<string, string>;
  asked.push({ path, body: JSON.parse(String(body)), bearer, isLoggedIn: Boolean(readAtom(tokenState)) });
  if (asked.at(-1)?.body.kakaoAccessToken && redirect !== 'error') throw new Error('the token may be led astray');
  const answer = answers[path];
  if (!answer) throw new TypeError('Failed to fetch');
  return { status: answer.status, headers: new Headers(), text: async () => JSON.stringify(answer.body ?? {}) };
}) as unknown as typeof fetch;

const settle = () => new Promise((resolve) => setTimeout(resolve, 5));
const session = (name: string) => ({
  ok: true,
  accessToken: 'access',
  refreshToken: 'refresh',
  userInfo: { mb_id: 1004, mb_name: name, mb_sns_id: '4', mb_phonenumber: '01010000004' },
});

beforeEach(() => {
  for (const method of ['log', 'warn'] as const) jest.spyOn(console, method).mockImplementation(() => {});
  for (const path of Object.keys(answers)) delete answers[path];
  resetAtom(tokenState);
  resetAtom(idState);
  asked.length = 0;
  const profile = { id: 4, kakao_account: { name: '최노을', phone_number: '+82 10-1000-0004', gender: 'male' } };
  Object.assign(kakaoUser, { token: 'kakao-token', profile, onConsent: null, failure: null, asked: [] });
});

test('a member is logged in by the token, and their profile follows only then', async () => {
  answers.isKaKaoMember = { status: 200, body: { isMember: true } };
  answers.loginKakao = { status: 200, body: session('노을') };
  answers.syncKakaoAccountProfile = { status: 200, body: { userInfo: session('최노을').userInfo } };
  expect(await loginWithKakao()).toEqual({ userId: 1004 });
  await settle();
  expect(asked.map(({ path, bearer, isLoggedIn }) => [path, bearer, isLoggedIn])).toEqual([
    ['isKaKaoMember', undefined, false],
    ['loginKakao', undefined, false],
    ['syncKakaoAccountProfile', 'Bearer access', true],
  ]);
  expect(asked[0]?.body).toEqual({
    kakaoId: '4',
    email: '',
    phoneNumber: '01010000004',
    kakaoAccessToken: 'kakao-token',
  });
  expect(readAtom(nameState)).toBe('최노을');
  expect(await loadLoginInfo()).toMatchObject({ type: 'kakao', kakaoId: '4' });
});

test('a server that can’t tell who is a member is asked to log them in', async () => {
  answers.isKaKaoMember = { status: 404 };
  answers.loginKakao = { status: 200, body: session('최노을') };
  expect(await loginWithKakao()).toEqual({ userId: 1004 });
  answers.loginKakao = { status: 404 };
  expect(await loginWithKakao()).toMatchObject({ alert: { title: '카카오 회원 확인 실패' } });
});

test('who has forgotten the screen lock’s PIN types the next Kakao login, until one has worked', async () => {
  answers.isKaKaoMember = { status: 200, body: { isMember: true } };
  await wantTypedLogin();
  for (const status of [500, 200, 200]) {
    answers.loginKakao = { status, body: session('노을') };
    await loginWithKakao();
    await settle();
  }
  expect(kakaoUser.asked.filter((what) => what === 'typed login')).toHaveLength(2);
});

test('what a new person keeps to themselves stays empty in the signup', async () => {
  answers.isKaKaoMember = { status: 200, body: {} };
  const account = { name: '한새롬', phone_number: '+82 10-2000-0007', gender_needs_agreement: true };
  kakaoUser.profile = { id: 7, kakao_account: account };
  expect(await loginWithKakao()).toMatchObject({ signup: { name: '한새롬', gender: '' } });
  kakaoUser.onConsent = { id: 7, kakao_account: { ...account, gender: 'female', birthyear: '1994', birthday: '0512' } };
  expect(await loginWithKakao()).toMatchObject({
    signup: { name: '한새롬', phone: '01020000007', gender: '여성', birthDate: '1994-05-12' },
  });
  expect(kakaoUser.asked).toEqual(['gender', 'gender']);
});

test('an account that logs in by phone number is told so, and Kakao forgets it only if its member wants that', async () => {
  answers.isKaKaoMember = { status: 409 };
  const outcome = await loginWithKakao();
  expect(outcome).toMatchObject({ knownPhone: '01010000004' });
  expect(kakaoUser.asked).toEqual([]);
  if ('forget' in outcome) await outcome.forget();
  expect(kakaoUser.asked).toEqual(['unlink']);
});

const failure = (code: string, message = code) => Object.assign(new Error(message), { code });

test.each<[string, () => void, string, RegExp | null]>([
  ['cancelled', () => (kakaoUser.failure = failure('CANCELED')), '취소되었습니다', null],
  [
    'unsigned',
    () => (kakaoUser.failure = failure('KOE', 'Misconfigured key')),
    '시작하지 못했습니다',
    /이 단말 패키지: kr\.quillora\.app\n/,
  ],
  ['without a token', () => (kakaoUser.token = {}), '연결하지 못했습니다', /^오류: 로그인을 마치지 못했습니다/],
  [
    'without an answer',
    () => {},
    '연결하지 못했습니다',
    /^서버에 연결할 수 없습니다.\n인터넷 연결을 확인한 뒤 다시 시도해 주세요.$/,
  ],
  [
    'with a failing server',
    () => (answers.isKaKaoMember = { status: 500 }),
    '회원 확인에 실패했습니다',
    /^회원 확인에 실패했습니다/,
  ],
  [
    'with a login that lacks the member',
    () => {
      answers.isKaKaoMember = { status: 200, body: { isMember: true } };
      answers.loginKakao = { status: 200, body: { ok: true } };
    },
    '세션을 저장하지 못했습니다',
    /로그인 결과를 확인하지 못했습니다/,
  ],
])('a login that ends %s says so, and logs nobody in', async (_how, prepare, message, text) => {
  prepare();
  const outcome = await loginWithKakao();
  expect(outcome).toMatchObject({ message: expect.stringContaining(message) });
  expect('alert' in outcome && outcome.alert ? outcome.alert.text : null).toEqual(text && expect.stringMatching(text));
  expect([readAtom(idState), readAtom(tokenState)]).toEqual(['', undefined]);
});
