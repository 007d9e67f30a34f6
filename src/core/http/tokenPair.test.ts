import { loadLoginInfo, saveLoginInfo } from '@/core/storage/loginIdentity';
import { failNextWrites } from '@/platform/keyValue.memory';
import { secrets } from '@/platform/secureStore.memory';
import { persistLoginSession, persistTokenPair } from './tokenPair';

const former = { accessToken: 'former', refreshToken: 'former-refresh' };
const signup = { token: 'new', refreshToken: 'new-refresh', userInfo: { mb_phonenumber: '010-1000-0009' } };
const kept = async () => [secrets.get('token'), secrets.get('refreshToken'), (await loadLoginInfo())?.phoneLoginId];

beforeEach(async () => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  await persistTokenPair(former);
  await saveLoginInfo({ phoneLoginId: '010-1000-0001' });
});

test('a new member is kept with both tokens and the number to log in by', async () => {
  expect(await persistLoginSession(signup)).toMatchObject({ accessToken: 'new', token: 'new' });
  expect(await kept()).toEqual(['new', 'new-refresh', '010-1000-0009']);
});

test.each<[string, object, number]>([
  ['SESSION_LOGIN_ID_MISSING', { ...signup, userInfo: { mb_phonenumber: 'haneul@example.com' } }, 0],
  ['SESSION_RESPONSE_INVALID', { ...signup, refreshToken: undefined }, 0],
  ['SESSION_RESPONSE_INVALID', { ...signup, ok: false }, 0],
  ['SESSION_LOGIN_ID_SAVE_FAILED', signup, 1],
])('%s leaves everything as it was', async (code, answer, failingWrites) => {
  failNextWrites(failingWrites);
  await expect(persistLoginSession(answer)).rejects.toThrow(code);
  expect(await kept()).toEqual(['former', 'former-refresh', '010-1000-0001']);
});
