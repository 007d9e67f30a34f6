import { isAddressLikeText } from '@/core/text/koreanAddress';
import { logPrivateFieldDiagnostic } from './logPrivateFieldDiagnostic';
import { type AdvertiserProfile, readAdvertiserProfile } from './profileFields';
import { recoverAdvertiserContactFields } from './recoverFromText';

export const USER_CONFIRMED = 'user_confirm';

const isOwnWord = ({ confirmedAt, lastSource }: AdvertiserProfile) => confirmedAt > 0 || lastSource === USER_CONFIRMED;

/** Drops a business name that is the address, unless the advertiser confirmed it. */
export function sanitizeAdvertiserProfile(profile: AdvertiserProfile): AdvertiserProfile {
  const { businessName, address } = profile;
  const isAddress = businessName !== '' && (businessName === address || isAddressLikeText(businessName));
  if (isOwnWord(profile) || !isAddress) return profile;
  logPrivateFieldDiagnostic('[ADVERTISER_FIELD_REJECT]', { businessName, address });
  return { ...profile, businessName: '', needsBusinessNameConfirm: true };
}

/** Reads any record of a business, with its contacts and address put right. */
export function normalizeAdvertiserProfile(record: unknown): AdvertiserProfile {
  const profile = readAdvertiserProfile(record);
  // Where its owner says the shop is it stays, and what they left empty isn't found again in the text of their card.
  if (isOwnWord(profile)) return profile;
  const { recoveredFromOcr: _, ...recovered } = recoverAdvertiserContactFields(profile);
  return { ...profile, ...recovered };
}

/** A record as it is about to be saved. */
export function buildAdvertiserProfileSnapshot(record: unknown): AdvertiserProfile {
  const profile = normalizeAdvertiserProfile(record);
  return { ...profile, savedAt: profile.savedAt || Date.now() };
}
