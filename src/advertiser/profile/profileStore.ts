import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { type MemberId, sameMember } from '@/core/records/member';
import { KEYS } from '@/core/storage/keys';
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

function profileOf(stored: unknown, { userId }: Owner): AdvertiserProfile | null {
  if (!isRow(stored)) return null;
  const { ownerUserId } = stored;
  if (ownerUserId && String(ownerUserId) === String(userId)) {
    return sanitizeAdvertiserProfile(normalizeAdvertiserProfile(stored));
  }
  console.log('[ADVERTISER_PROFILE_SCOPE_MISMATCH]', { hasOwnerUserId: Boolean(ownerUserId) });
  return null;
}

/** There is one such record on the phone, and it is the logged-in member's: whoever has left must not replace it. */
async function write(owner: Owner, compose: (stored: unknown) => unknown): Promise<AdvertiserProfile | null> {
  try {
    const saved = await changeJson<AdvertiserProfile>(KEYS.advertiserProfile, (stored) => {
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
): Promise<AdvertiserProfile | null> => write(owner, (stored) => ({ ...profileOf(stored, owner), ...changes }));

/** The business that this member keeps on the phone; null when there is none or it is another member's. */
export async function loadAdvertiserProfile(userId: MemberId): Promise<AdvertiserProfile | null> {
  try {
    const stored = await loadJson<unknown>(KEYS.advertiserProfile);
    const profile = profileOf(stored, { userId });
    if (isRow(stored) && profile) await keepRepairs(stored, profile);
    return profile;
  } catch (error) {
    console.log('[AdvertiserProfile] load fail', messageOf(error));
    return null;
  }
}

/** Writes back what was put right, unless the record was saved anew meanwhile. */
async function keepRepairs(stored: object, profile: AdvertiserProfile): Promise<void> {
  const before = JSON.stringify(stored);
  if (before === JSON.stringify(profile)) return;
  logPrivateFieldDiagnostic('[ADVERTISER_PROFILE_LOAD_REPAIR]', profile);
  await changeJson<object | null>(KEYS.advertiserProfile, (now) => (JSON.stringify(now) === before ? profile : now));
}

export async function clearAdvertiserProfile(): Promise<void> {
  try {
    await removeKeys([KEYS.advertiserProfile]);
  } catch (error) {
    console.log('[AdvertiserProfile] clear fail', messageOf(error));
  }
}
