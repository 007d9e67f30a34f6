/*
 * Builds what an advertiser sees on review out of up to three records, and picks the profile that
 * travels on with the navigation. For the review, each record is first read and sanitized into one
 * shape, so that the fields can be chosen one by one and the result may mix several records. Two
 * small checks go with it: whether a record says anything about the advertiser, and whether two
 * sets of display fields agree.
 */
import { firstFilled } from '@/core/text/firstFilled';
import { resolveAdvertiserProfileFromSources } from '../profile/mergeProfiles';
import { sanitizeAdvertiserProfile } from '../profile/normalizeProfile';
import {
  ADVERTISER_DISPLAY_FIELD_KEYS,
  type AdvertiserDisplayFields,
  type AdvertiserProfile,
  readAdvertiserProfile,
} from '../profile/profileFields';

/**
 * One of the three is enough. A record with only an email or an address counts as having no data.
 */
export function hasAdvertiserProfileData(record: unknown): boolean {
  const { businessName, ownerName, phone } = readAdvertiserProfile(record);
  return [businessName, ownerName, phone].some(Boolean);
}

/**
 * Compares by `===` and only the listed keys; whatever else the objects carry may differ.
 */
export const areAdvertiserDisplayFieldsEqual = (a: AdvertiserDisplayFields, b: AdvertiserDisplayFields): boolean =>
  ADVERTISER_DISPLAY_FIELD_KEYS.every((field) => a[field] === b[field]);

export type AdvertiserReviewDisplaySnapshot = AdvertiserDisplayFields &
  Pick<AdvertiserProfile, 'roadAddress' | 'detailAddress' | 'landlinePhone' | 'addresses'>;

/** What an advertiser reviews: their profile, then their draft, then what the server says. */
export function buildAdvertiserReviewDisplaySnapshot(
  profile: unknown,
  draft: unknown,
  server: unknown,
): AdvertiserReviewDisplaySnapshot {
  // The order of this array is the order of preference, and the `slice` below relies on the server
  // standing last.
  const records = [profile, draft, server].map((record) => sanitizeAdvertiserProfile(readAdvertiserProfile(record)));
  // The detail address, the landline and the address list come from these two alone; the server's
  // are not used.
  const own = records.slice(0, 2);
  const first = (field: keyof AdvertiserDisplayFields) => firstFilled(...records.map((record) => record[field]));
  const businessName = first('businessName');
  // Needs the business name settled first. Where "서울식당" is both shop and owner in the profile and
  // the server says "김하나", the first is dropped and the server's name is shown.
  const ownerNames = records.map(({ ownerName }) => ownerName).filter((name) => name !== businessName);
  // The road address goes record by record: a profile with only a plain address still comes before
  // the draft's road address. The address list is taken whole from the first record that has one,
  // never joined.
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

/** The profile that goes along to that end: the phone's own, and the server's only where the phone has none. */
export const resolveAdvertiserProfileForCompleteNavigation = (
  stored: AdvertiserProfile | null,
  server: unknown,
): AdvertiserProfile =>
  resolveAdvertiserProfileFromSources(stored ? { asyncStorageAdvertiserProfile: stored } : { server });
