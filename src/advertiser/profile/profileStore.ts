import type { MemberId } from '@/core/records/member';
import { KEYS } from '@/core/storage/keys';
import { changeJson, loadJson, removeKeys, saveJson } from '@/core/storage/keyValueStore';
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

/** Keeps the member's business on this phone. Null when its name is missing or the phone refuses. */
export async function saveAdvertiserProfile(given: unknown, { userId }: Owner): Promise<AdvertiserProfile | null> {
  const profile = sanitizeAdvertiserProfile(buildAdvertiserProfileSnapshot(given));
  if (!profile.businessName && profile.needsBusinessNameConfirm) {
    console.log('[ADVERTISER_SAVE_BLOCKED]', { reason: 'business_name_required_after_sanitize' });
    return null;
  }
  const isConfirmed = profile.confirmedAt > 0 || profile.lastSource === USER_CONFIRMED;
  const saved = {
    ...profile,
    ownerUserId: String(userId),
    savedAt: isConfirmed ? Date.now() : profile.savedAt,
    needsBusinessNameConfirm: false,
  };
  try {
    await saveJson(KEYS.advertiserProfile, saved);
    logPrivateFieldDiagnostic('[ADVERTISER_PROFILE_SAVE]', saved);
    return saved;
  } catch (error) {
    console.log('[AdvertiserProfile] save fail', messageOf(error));
    return null;
  }
}

/** The business that this member keeps on the phone; null when there is none or it is another member's. */
export async function loadAdvertiserProfile(userId: MemberId): Promise<AdvertiserProfile | null> {
  try {
    const stored = await loadJson<unknown>(KEYS.advertiserProfile);
    if (!isRow(stored)) return null;
    const { ownerUserId } = stored;
    if (!ownerUserId || String(ownerUserId) !== String(userId)) {
      console.log('[ADVERTISER_PROFILE_SCOPE_MISMATCH]', { hasOwnerUserId: Boolean(ownerUserId) });
      return null;
    }
    const profile = sanitizeAdvertiserProfile(normalizeAdvertiserProfile(stored));
    await keepRepairs(stored, profile);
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
