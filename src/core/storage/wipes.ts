import { messageOf } from '@/core/values/messageOf';
import { removeTempRewardMarketInfo } from './eventDraft';
import { KEYS, SECRETS } from './keys';
import { removeKeys, storedKeys } from './keyValueStore';
import { saveSecret } from './secrets';
import { saveRefreshToken, saveToken } from './tokens';

/** Goes on when the secure store refuses: the other items must still go. */
const dropSecrets = (names: string[]) => Promise.allSettled(names.map((name) => saveSecret(name, '')));

/** Logout: the session ends, everything else of the member waits for the next login. */
export async function clearAuthSessionOnly(): Promise<void> {
  try {
    await Promise.all([saveToken(''), saveRefreshToken(''), removeKeys([KEYS.userId])]);
    console.log('[AUTH_SESSION_CLEARED]', { durableAccountDataPreserved: true });
  } catch (error) {
    console.warn('[AUTH_SESSION_CLEAR_FAILED]', messageOf(error));
    throw error;
  }
}

/** Forgets the password wherever it is kept, in quick start too: a password that was reset must not be offered again. */
export async function clearStoredPasswords(): Promise<void> {
  try {
    await removeKeys(SECRETS.outdatedPasswords);
    await dropSecrets([SECRETS.loginPassword, SECRETS.quickStart, ...SECRETS.outdatedPasswords]);
    console.log('[CLEAR_STORED_PASSWORDS]', { cleared: true });
  } catch (error) {
    console.log('Clear Stored Passwords Error', error);
  }
}

export async function clearLoginCredentials(): Promise<void> {
  await clearStoredPasswords();
  try {
    await removeKeys([KEYS.loginInfo, KEYS.loginMeta]);
  } catch (error) {
    console.log('Clear Login Credentials Error', error);
  }
}

/** The first half of an account withdrawal; `removeAllItem` is the second. */
export async function clearRegistrationDataAfterWithdrawal(): Promise<void> {
  try {
    await removeKeys([
      KEYS.signupProfile,
      KEYS.signupProfileWeb,
      KEYS.advertiserProfile,
      KEYS.advertiserDraft,
      KEYS.advertiserProfileOld,
      KEYS.advertiserApproval,
      KEYS.accountImage,
      KEYS.quickStartMeta,
      KEYS.quickStartMarker,
      KEYS.userId,
      KEYS.authProvider,
      ...KEYS.outdatedTokens,
    ]);
    await removeTempRewardMarketInfo();
  } catch (error) {
    console.warn('[WITHDRAWAL_LOCAL_DATA_CLEAR_FAILED]', messageOf(error));
  }
  await dropSecrets([
    SECRETS.quickStart,
    SECRETS.loginPassword,
    SECRETS.token,
    SECRETS.refreshToken,
    ...SECRETS.outdatedPasswords,
  ]);
}

const KEPT: string[] = [
  KEYS.aiGuideDone,
  KEYS.quickStartMeta,
  KEYS.signupProfile,
  KEYS.advertiserProfile,
  KEYS.advertiserDraft,
  KEYS.advertiserProfileOld,
  KEYS.advertiserApproval,
];

export async function removeAllItem(): Promise<void> {
  try {
    await removeKeys((await storedKeys()).filter((key) => !KEPT.includes(key)));
    await dropSecrets([SECRETS.lockPassword]);
  } catch (error) {
    console.warn('[Storage] removeAllItem failed', error);
  }
}
