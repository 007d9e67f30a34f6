/*
 * Turns any record of a business into the texts shown when a registration ends, dropping an
 * unconfirmed name that is really an address.
 */
import { sanitizeAdvertiserProfile } from './normalizeProfile';
import { type AdvertiserDisplayFields, type AdvertiserProfile, readAdvertiserProfile } from './profileFields';

export type AdvertiserCompleteScreenFields = AdvertiserDisplayFields & Pick<AdvertiserProfile, 'advertiserId'>;

/** What the end of a registration shows. */
export function buildAdvertiserCompleteScreenFields(record: unknown): AdvertiserCompleteScreenFields {
  const profile = sanitizeAdvertiserProfile(readAdvertiserProfile(record));
  const { advertiserId, businessName, address, phone, email, homepage } = profile;
  // An owner named exactly like the shop is left empty, so one name isn't shown twice.
  const ownerName = profile.ownerName === businessName ? '' : profile.ownerName;
  return { advertiserId, businessName, ownerName, address, phone, email, homepage };
}
