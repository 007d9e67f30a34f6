import { firstFilled } from '@/core/text/firstFilled';
import { resolveAdvertiserProfileFromSources } from './mergeProfiles';
import { sanitizeAdvertiserProfile } from './normalizeProfile';
import { type AdvertiserDisplayFields, type AdvertiserProfile, readAdvertiserProfile } from './profileFields';

export type AdvertiserReviewDisplaySnapshot = AdvertiserDisplayFields &
  Pick<AdvertiserProfile, 'roadAddress' | 'detailAddress' | 'landlinePhone' | 'addresses'>;

/** What an advertiser reviews: their profile, then their draft, then what the server says. */
export function buildAdvertiserReviewDisplaySnapshot(
  profile: unknown,
  draft: unknown,
  server: unknown,
): AdvertiserReviewDisplaySnapshot {
  const records = [profile, draft, server].map((record) => sanitizeAdvertiserProfile(readAdvertiserProfile(record)));
  const own = records.slice(0, 2);
  const first = (field: keyof AdvertiserDisplayFields) => firstFilled(...records.map((record) => record[field]));
  const businessName = first('businessName');
  const ownerNames = records.map(({ ownerName }) => ownerName).filter((name) => name !== businessName);
  return {
    businessName,
    ownerName: firstFilled(...ownerNames),
    phone: first('phone'),
    email: first('email'),
    homepage: first('homepage'),
    address: first('address'),
    roadAddress: firstFilled(...records.flatMap(({ roadAddress, address }) => [roadAddress, address])),
    detailAddress: firstFilled(...own.map(({ detailAddress }) => detailAddress)),
    landlinePhone: firstFilled(...own.map(({ landlinePhone }) => landlinePhone)),
    addresses: own.find(({ addresses }) => addresses.length > 0)?.addresses ?? [],
  };
}

export type AdvertiserCompleteScreenFields = AdvertiserDisplayFields & Pick<AdvertiserProfile, 'advertiserId'>;

/** What the end of a registration shows. */
export function buildAdvertiserCompleteScreenFields(record: unknown): AdvertiserCompleteScreenFields {
  const profile = sanitizeAdvertiserProfile(readAdvertiserProfile(record));
  const { advertiserId, businessName, address, phone, email, homepage } = profile;
  const ownerName = profile.ownerName === businessName ? '' : profile.ownerName;
  return { advertiserId, businessName, ownerName, address, phone, email, homepage };
}

/** The profile that goes along to that end: the phone's own, and the server's only where the phone has none. */
export const resolveAdvertiserProfileForCompleteNavigation = (
  stored: AdvertiserProfile | null,
  server: unknown,
): AdvertiserProfile =>
  resolveAdvertiserProfileFromSources(stored ? { asyncStorageAdvertiserProfile: stored } : { server });
