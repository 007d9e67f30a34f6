import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import type { SessionEnd } from '@/core/constants/session';
import { type MemberId, sameMember } from '@/core/records/member';
import { messageOf } from '@/core/values/messageOf';
import { runtime } from '@/platform/runtime';
import { deviceKey } from './entryKey';
import { KEYS, LOGIN_KEYS, SECRETS } from './keys';
import { loadText, removeKeys, saveText } from './keyValueStore';
import { saveSecret } from './secrets';
import { type StoredSession, withStoredSession } from './storedSession';

/** A session that the server has ended: what another tab has begun since is not meant. */
export interface EndedSession {
  accessToken: string;
  end: SessionEnd;
}

/**
 * Logout: the session ends, everything else of the member waits for the next login. A browser may be anybody's, so there
 * the password has to be typed again; a phone guards it with its own lock. Another tab may have logged somebody else in
 * meanwhile: their session stays. Returns the session that was ended.
 */
export async function clearAuthSessionOnly(ended?: EndedSession): Promise<StoredSession | null> {
  const myId = readAtom(idState);
  try {
    return await withStoredSession(async (stored, save) => {
      if (stored?.memberId && myId && !sameMember(stored.memberId, myId)) return null;
      if (stored && ended && stored.accessToken !== ended.accessToken) return null;
      if (stored !== null) await save(null, ended?.end);
      await removeKeys([KEYS.userId]);
      if (!runtime.native) await clearStoredPasswords();
      console.log('[AUTH_SESSION_CLEARED]', { durableAccountDataPreserved: true });
      return stored ?? null;
    });
  } catch (error) {
    console.warn('[AUTH_SESSION_CLEAR_FAILED]', messageOf(error));
    throw error;
  }
}

/** Forgets the password wherever it is kept, in quick start too: a password that was reset must not be offered again. */
export async function clearStoredPasswords(): Promise<void> {
  try {
    await removeKeys(SECRETS.outdatedPasswords.map(deviceKey));
    // Goes on when the secure store refuses one: the others must still go.
    const names = [SECRETS.loginPassword, SECRETS.quickStart, ...SECRETS.outdatedPasswords];
    await Promise.allSettled(names.map((name) => saveSecret(name, '')));
    console.log('[CLEAR_STORED_PASSWORDS]', { cleared: true });
  } catch (error) {
    console.log('Clear Stored Passwords Error', error);
  }
}

/** Nobody gets in by what this phone knows, until somebody has logged in: whoever holds it may not be its member. */
export async function wantTypedLogin(): Promise<void> {
  await clearStoredPasswords();
  await saveText(KEYS.typedLogin, 'true');
}

export const isTypedLoginWanted = async (): Promise<boolean> => (await loadText(KEYS.typedLogin)) !== null;

export async function clearLoginCredentials(): Promise<void> {
  await clearStoredPasswords();
  try {
    await removeKeys([KEYS.loginInfo, KEYS.loginMeta]);
  } catch (error) {
    console.log('Clear Login Credentials Error', error);
  }
}

/** Who logged in last on this device; older versions only noted who is logged in. */
export const loadLoginOwner = async (): Promise<string | null> =>
  (await loadText(KEYS.loginOwner)) ?? (await loadText(KEYS.userId));

/** The login that has just been noted is this member's: of the one before, no password or quick start is left. */
export async function claimLogin(memberId: MemberId): Promise<void> {
  if (!sameMember(await loadLoginOwner(), memberId)) {
    await clearStoredPasswords();
    await removeKeys([KEYS.quickStartMeta, KEYS.quickStartMarker]);
  }
  await removeKeys([KEYS.typedLogin]);
  await saveText(KEYS.loginOwner, String(memberId));
}

/** The login screen doesn't offer this member any more. Whoever has logged in since stays. */
export async function forgetLogin(memberId: MemberId): Promise<void> {
  if (!sameMember(await loadLoginOwner(), memberId)) return;
  await clearStoredPasswords();
  await removeKeys(Object.values(LOGIN_KEYS));
}
