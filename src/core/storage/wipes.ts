import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import type { SessionEnd } from '@/core/constants/session';
import { sameMember } from '@/core/records/member';
import { messageOf } from '@/core/values/messageOf';
import { runtime } from '@/platform/runtime';
import { tabMemory } from '@/platform/tabMemory';
import { draftRecordKeys, dropDraft, removeDraftRecord } from './draftRecords';
import { removeAllDrafts } from './eventDraft';
import {
  DOMAIN_DRAFT_PREFIX,
  EARLIER_DOMAIN_DRAFTS_PREFIX,
  ELECTION_DRAFT_PREFIX,
  EVENT_DRAFT_PREFIX,
  KEYS,
  LATEST_DOMAIN_DRAFT_PREFIX,
  MENU_SESSION_PREFIX,
  MINI_HOME_DRAFT_KEY_PREFIX,
  MINI_HOME_PHOTO_PREFIX,
  SECRETS,
  TAB_REGISTRATION,
  UNANSWERED_WITHDRAWAL_PREFIX,
  UNCONFIRMED_PAYMENTS_PREFIX,
} from './keys';
import { removeKeys, storedKeys } from './keyValueStore';
import { saveSecret } from './secrets';
import { type StoredSession, withStoredSession } from './storedSession';

/** Goes on when the secure store refuses: the other items must still go. */
const dropSecrets = (names: string[]) => Promise.allSettled(names.map((name) => saveSecret(name, '')));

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

/** Each member has one of these. */
const OWN_DRAFTS = [ELECTION_DRAFT_PREFIX, MINI_HOME_DRAFT_KEY_PREFIX, MINI_HOME_PHOTO_PREFIX];

/** Money that is under way and a menu that is being made are their member's, whoever else leaves. */
const OWNED_PREFIXES = [
  UNCONFIRMED_PAYMENTS_PREFIX,
  UNANSWERED_WITHDRAWAL_PREFIX,
  LATEST_DOMAIN_DRAFT_PREFIX,
  EARLIER_DOMAIN_DRAFTS_PREFIX,
];

/** The first half of an account withdrawal; `removeAllItem` is the second. Whoever calls them ends the session. */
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
    const owner = readAtom(idState);
    tabMemory.forget(TAB_REGISTRATION);
    await removeAllDrafts(owner);
    await Promise.all(OWN_DRAFTS.map((prefix) => dropDraft(`${prefix}${owner}`)));
    await removeKeys(OWNED_PREFIXES.map((prefix) => `${prefix}${owner}`));
    const boards = `${DOMAIN_DRAFT_PREFIX}${owner}:`;
    await removeKeys((await storedKeys()).filter((key) => key.startsWith(boards)));
  } catch (error) {
    console.warn('[WITHDRAWAL_LOCAL_DATA_CLEAR_FAILED]', messageOf(error));
  }
  await dropSecrets([SECRETS.quickStart, SECRETS.loginPassword, ...SECRETS.outdatedPasswords]);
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

/** What is still there under these belongs to other members of this phone. */
const isKept = (key: string) =>
  KEPT.includes(key) ||
  [EVENT_DRAFT_PREFIX, ...OWN_DRAFTS, DOMAIN_DRAFT_PREFIX, ...OWNED_PREFIXES].some((prefix) => key.startsWith(prefix));

export async function removeAllItem(): Promise<void> {
  try {
    // With their pictures, which lie beside the entries.
    await Promise.all((await draftRecordKeys(MENU_SESSION_PREFIX)).map(removeDraftRecord));
    await removeKeys((await storedKeys()).filter((key) => !isKept(key)));
    await dropSecrets([SECRETS.lockPassword]);
  } catch (error) {
    console.warn('[Storage] removeAllItem failed', error);
  }
}
