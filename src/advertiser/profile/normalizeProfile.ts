import { isAddressLikeText } from '@/core/text/koreanAddress';
import { logPrivateFieldDiagnostic } from './logPrivateFieldDiagnostic';
import { type AdvertiserProfile, readAdvertiserProfile } from './profileFields';
import { recoverAdvertiserContactFields, synthesizeAdvertiserRawText } from './recoverFromText';

export const USER_CONFIRMED = 'user_confirm';

/** Drops a business name that is the address, unless the advertiser confirmed it. */
export function sanitizeAdvertiserProfile(profile: AdvertiserProfile): AdvertiserProfile {
  const { businessName, address, confirmedAt, lastSource } = profile;
  const isOwnWord = confirmedAt > 0 || lastSource === USER_CONFIRMED;
  const isAddress = businessName !== '' && (businessName === address || isAddressLikeText(businessName));
  if (isOwnWord || !isAddress) return profile;
  logPrivateFieldDiagnostic('[ADVERTISER_FIELD_REJECT]', { businessName, address });
  return { ...profile, businessName: '', needsBusinessNameConfirm: true };
}

/** Reads any record of a business, with its contacts and address put right. */
export function normalizeAdvertiserProfile(record: unknown): AdvertiserProfile {
  const profile = readAdvertiserProfile(record);
  const { recoveredFromOcr: _, ...recovered } = recoverAdvertiserContactFields(profile);
  return { ...profile, ...recovered };
}

/** A record as it is about to be saved. */
export function buildAdvertiserProfileSnapshot(record: unknown): AdvertiserProfile {
  const profile = normalizeAdvertiserProfile(record);
  return { ...profile, savedAt: profile.savedAt || Date.now(), rawText: synthesizeAdvertiserRawText(profile) };
}

export function hasAdvertiserProfileData(record: unknown): boolean {
  const { businessName, ownerName, phone } = readAdvertiserProfile(record);
  return [businessName, ownerName, phone].some(Boolean);
}
