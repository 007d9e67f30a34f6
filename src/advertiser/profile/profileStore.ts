import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { type MemberId, sameMember } from '@/core/records/member';
import { ownKey } from '@/core/storage/entryKey';
import { changeJson, loadJson, removeKeys } from '@/core/storage/keyValueStore';
import { messageOf } from '@/core/values/messageOf';
import { isRow } from '@/core/values/read';
import { logPrivateFieldDiagnostic } from './logPrivateFieldDiagnostic';
import {
  buildAdvertiserProfileSnapshot,
  normalizeAdvertiserProfile,
  sanitizeAdvertiserProfile,
  USER_CONFIRMED,
} from './normalizeProfile';
import type { AdvertiserProfile } from './profileFields';

interface Owner {
  userId: MemberId;
}

export const profileEntry = (userId?: MemberId) => ownKey('QUILLORA_ADVERTISER_PROFILE_V1', userId);

/** The record as it is stored. Fails for a business whose name is no name. */
function recordOf(given: unknown, { userId }: Owner) {
  const profile = sanitizeAdvertiserProfile(buildAdvertiserProfileSnapshot(given));
  if (!profile.businessName && profile.needsBusinessNameConfirm) {
    console.log('[ADVERTISER_SAVE_BLOCKED]', { reason: 'business_name_required_after_sanitize' });
    throw new Error('the business has no name');
  }
  const isConfirmed = profile.confirmedAt > 0 || profile.lastSource === USER_CONFIRMED;
  return {
    ...profile,
    ownerUserId: String(userId),
    savedAt: isConfirmed ? Date.now() : profile.savedAt,
    needsBusinessNameConfirm: false,
  };
}

const profileOf = (stored: unknown): AdvertiserProfile | null =>
  isRow(stored) ? sanitizeAdvertiserProfile(normalizeAdvertiserProfile(stored)) : null;

/** Fails once the member has logged out: they may have left the service, and nothing of theirs may remain then. */
async function write(owner: Owner, compose: (stored: unknown) => unknown): Promise<AdvertiserProfile | null> {
  try {
    const saved = await changeJson(profileEntry(owner.userId), (stored) => {
      if (!sameMember(owner.userId, readAtom(idState))) throw new Error('the member has left');
      return recordOf(compose(stored), owner);
    });
    logPrivateFieldDiagnostic('[ADVERTISER_PROFILE_SAVE]', saved);
    return saved;
  } catch (error) {
    console.log('[AdvertiserProfile] save fail', messageOf(error));
    return null;
  }
}

/** Keeps the member's business on this phone. Null when its name is missing, they have left or the phone refuses. */
export const saveAdvertiserProfile = (given: unknown, owner: Owner): Promise<AdvertiserProfile | null> =>
  write(owner, () => given);

/** Lays changes over what the phone keeps, in one step: the shop's page, its kiosk and a registration all write here. */
export const changeAdvertiserProfile = (
  changes: Partial<AdvertiserProfile>,
  owner: Owner,
): Promise<AdvertiserProfile | null> => write(owner, (stored) => ({ ...profileOf(stored), ...changes }));

/**
 * Notes that the member's kiosk is approved, beside what the phone knows of the shop by then; `withNews` adds what has
 * been learnt of it.
 */
export const noteKioskApproved = (
  owner: Owner,
  withNews: (kept: AdvertiserProfile | null) => object = (kept) => ({ ...kept }),
): Promise<AdvertiserProfile | null> =>
  write(owner, (stored) => ({
    ...withNews(profileOf(stored)),
    ...{ kioskApproved: true, kioskSourceReady: true, kioskDeferred: false, lastSource: 'kiosk_approved' },
    kioskApprovedAt: new Date().toISOString(),
  }));

/** The business that this member keeps on the phone; null when there is none. */
export async function loadAdvertiserProfile(userId: MemberId): Promise<AdvertiserProfile | null> {
  try {
    const stored = await loadJson(profileEntry(userId));
    const profile = profileOf(stored);
    if (isRow(stored) && profile) await keepRepairs(userId, stored, profile);
    return profile;
  } catch (error) {
    console.log('[AdvertiserProfile] load fail', messageOf(error));
    return null;
  }
}

/** Writes back what was put right, unless the record was saved anew meanwhile. */
async function keepRepairs(userId: MemberId, stored: object, profile: AdvertiserProfile): Promise<void> {
  const before = JSON.stringify(stored);
  if (before === JSON.stringify(profile)) return;
  logPrivateFieldDiagnostic('[ADVERTISER_PROFILE_LOAD_REPAIR]', profile);
  await changeJson(profileEntry(userId), (now) => (JSON.stringify(now) === before ? profile : now));
}

/** The member's shop where only this phone can tell of it. */
export async function loadShopOnlyHere(userId: MemberId): Promise<AdvertiserProfile | null> {
  const profile = await loadAdvertiserProfile(userId);
  return profile?.isOnlyHere ? profile : null;
}

export async function clearAdvertiserProfile(): Promise<void> {
  try {
    await removeKeys([profileEntry()]);
  } catch (error) {
    console.log('[AdvertiserProfile] clear fail', messageOf(error));
  }
}
