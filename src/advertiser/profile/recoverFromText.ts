import { enrichBusinessCardDisplayFields } from '@/advertiser/card/cardProfile';
import { firstFilled } from '@/core/text/firstFilled';
import { extractEmailFromText, extractHomepageFromText, isPlaceholderMail } from '@/core/text/mailAndWeb';
import { type AddressParts, resolveAdvertiserAddressParts } from './addressRepair';
import type { AdvertiserProfile } from './profileFields';

/** All that a profile says in words, each line once. */
export function buildAdvertiserRecoveryBlob(profile: AdvertiserProfile): string {
  const { rawText, address, roadAddress, detailAddress, businessName, phone, landlinePhone } = profile;
  const { email, homepage, ownerName, addresses, headOffice, branchOffice } = profile;
  const offices = [...addresses, headOffice, branchOffice].map((office) => office?.full);
  const fields = [rawText, address, roadAddress, detailAddress, businessName, phone, landlinePhone, email, homepage];
  const lines = [...fields, ownerName, ...offices].flatMap((text) => (text ?? '').split(/[\r\n|]+/));
  return [...new Set(lines.map((line) => line.trim()).filter(Boolean))].join('\n');
}

export interface AdvertiserContactRecoveryResult extends AddressParts {
  email: string;
  homepage: string;
  /** Whether something came out better than it was stored. */
  recoveredFromOcr: boolean;
}

/** Finds mail, page and address in a profile's own text where its fields hold none or a card's whole text. */
export function recoverAdvertiserContactFields(profile: AdvertiserProfile): AdvertiserContactRecoveryResult {
  const ownMail = isPlaceholderMail(profile.email) ? '' : profile.email;
  const text = buildAdvertiserRecoveryBlob({ ...profile, email: ownMail });
  const email = ownMail || extractEmailFromText(text) || profile.email;
  const homepage = profile.homepage || extractHomepageFromText(text);
  const place = resolveAdvertiserAddressParts(profile);
  const recoveredFromOcr =
    email !== profile.email || homepage !== profile.homepage || place.address !== profile.address;
  return { email, homepage, ...place, recoveredFromOcr };
}

/** The text that a profile came from, or else one made of its fields. */
export const synthesizeAdvertiserRawText = (profile: AdvertiserProfile): string =>
  firstFilled(profile.rawText, buildAdvertiserRecoveryBlob(profile));

type Shown = Partial<
  Pick<AdvertiserProfile, 'ownerName' | 'businessName' | 'phone' | 'email' | 'homepage' | 'address'>
>;

interface Rehydration {
  /** What the screen shows already. */
  existingDisplay?: Shown | null;
  /** The server's record of the same business. */
  serverFallback?: AdvertiserProfile | null;
}

/** Fills what a stored profile lacks: from the screen, from its own text, from the server. */
export function rehydrateStoredAdvertiserProfile(
  profile: AdvertiserProfile,
  { existingDisplay, serverFallback }: Rehydration = {},
): AdvertiserProfile & { needsVerification: boolean } {
  const { businessName, ownerName, phone, email, homepage } = profile;
  const rawText = synthesizeAdvertiserRawText(profile);
  const derived = enrichBusinessCardDisplayFields({ businessName, ownerName, phone, email, homepage, rawText });
  const fill = (field: keyof Shown) => firstFilled(existingDisplay?.[field], profile[field], derived[field]);
  const shownMail = fill('email');
  const place = [profile, serverFallback].find((known) => known?.address) ?? derived;
  return {
    ...profile,
    ownerName: fill('ownerName'),
    businessName: fill('businessName') || (serverFallback?.businessName ?? ''),
    phone: fill('phone'),
    landlinePhone: profile.landlinePhone || derived.landlinePhone,
    email: isPlaceholderMail(shownMail) ? derived.email : shownMail,
    homepage: fill('homepage'),
    address: firstFilled(existingDisplay?.address, place.address),
    roadAddress: firstFilled(place.roadAddress, place.address),
    headOffice: derived.headOffice ?? profile.headOffice,
    businessNumber: profile.businessNumber || derived.businessNumber,
    rawText,
    needsVerification: derived.needsVerification,
  };
}
