import { drafts } from '@/platform/draftDatabase.memory';
import { entries } from '@/platform/keyValue.memory';
import { failNextSecretWrites, secrets } from '@/platform/secureStore.memory';
import { setAiGuideCompleted } from './aiGuide';
import { loadUnconfirmChatIds, saveReadBuf, saveUnconfirmChatIds } from './chatRecords';
import { claimRecords } from './claimRecords';
import { loadTempRewardMarketInfo, saveTempRewardMarketInfo } from './eventDraft';
import { loadLoginInfo, loadLoginPassword, saveLoginInfo } from './loginIdentity';
import { loadPhoneQuickStart, savePhoneQuickStart } from './quickStart';
import { loadIsCheckNotAgain, loadLockPassword, saveIsCheckNotAgain, saveLockPassword } from './settings';
import { loadSignupProfile, saveSignupProfile } from './signupProfile';
import { loadToken, saveRefreshToken, saveToken } from './tokens';
import {
  clearAuthSessionOnly,
  clearLoginCredentials,
  clearRegistrationDataAfterWithdrawal,
  removeAllItem,
} from './wipes';

const PHONE = '010-1000-0001';
const PASSWORD = 'quillora-2027!';

/** What a member of some weeks has on the phone. */
async function useTheApp(memberId: number) {
  await saveToken('access');
  await saveRefreshToken('refresh');
  await claimRecords(memberId);
  await saveLoginInfo({ mb_phonenumber: PHONE, type: 'phone', password: PASSWORD });
  await savePhoneQuickStart({ phoneLoginId: PHONE, password: PASSWORD });
  await saveSignupProfile({ ownerName: '김하늘', source: 'business_card_ocr' });
  await saveTempRewardMarketInfo({ title: '여름 빙수 한 그릇 더' });
  await saveLockPassword([1, 2, 3, 4]);
  await saveUnconfirmChatIds({ room: ['c1'] });
  await saveReadBuf({ c1: true }, 'room');
  await saveIsCheckNotAgain(true);
  await setAiGuideCompleted();
}

beforeEach(() => {
  for (const store of [entries, secrets, drafts]) store.clear();
  for (const level of ['log', 'warn'] as const) jest.spyOn(console, level).mockImplementation(() => {});
});

test('no entry outside of the secure store holds a secret', async () => {
  entries.set('authToken', 'access of an older version');
  await useTheApp(7);
  const open = JSON.stringify([...entries]);
  for (const secret of ['access', PASSWORD, '["1","2","3","4"]']) expect(open).not.toContain(secret);
});

test('a logout ends the session and keeps the rest', async () => {
  await useTheApp(7);
  await clearAuthSessionOnly();
  expect([await loadToken(), secrets.has('refreshToken')]).toEqual([undefined, false]);
  expect(await loadLoginInfo()).toMatchObject({ phoneLoginId: PHONE });
  expect(await loadPhoneQuickStart()).toEqual({ phoneLoginId: PHONE, password: PASSWORD });
  expect(await loadTempRewardMarketInfo()).toMatchObject({ title: '여름 빙수 한 그릇 더' });

  failNextSecretWrites();
  await expect(clearAuthSessionOnly()).rejects.toThrow('keystore unavailable');
});

test('a password that was reset is offered nowhere, the number still is', async () => {
  await useTheApp(7);
  await clearLoginCredentials();
  expect(await loadLoginPassword()).toBe('');
  expect(await loadLoginInfo()).toBeUndefined();
  expect(await loadPhoneQuickStart()).toEqual({ phoneLoginId: PHONE, password: '' });
});

test('a withdrawal leaves only the seen guide, also when saves are still under way', async () => {
  await useTheApp(7);
  saveUnconfirmChatIds({});
  saveReadBuf({}, 'another room');
  await clearRegistrationDataAfterWithdrawal();
  await removeAllItem();
  await removeAllItem();
  expect([...entries.keys()]).toEqual(['QUILLORA_AI_GUIDE_DONE']);
  expect([secrets.size, drafts.size]).toEqual([0, 0]);
});

test('the next member on the phone finds nothing of the last one, the same member finds everything', async () => {
  await useTheApp(7);
  await clearAuthSessionOnly();
  expect(await claimRecords('7')).toBe(false);
  expect(await loadLockPassword()).toHaveLength(4);

  await saveToken('access of 8');
  expect(await claimRecords(8)).toBe(true);
  expect(await loadToken()).toBe('access of 8');
  expect(await loadPhoneQuickStart()).toBeNull();
  expect([await loadUnconfirmChatIds(), await loadLockPassword(), await loadLoginInfo()]).toEqual([
    undefined,
    undefined,
    undefined,
  ]);
  expect([await loadSignupProfile(), await loadTempRewardMarketInfo(), await loadLoginPassword()]).toEqual([
    null,
    null,
    '',
  ]);
  expect(entries.has('room@readerBuf')).toBe(false);
  expect(await loadIsCheckNotAgain()).toBe(true);
});
