import { isBlockedBizName } from '@/advertiser/profile/placeholderNames';
import type { AdvertiserProfile } from '@/advertiser/profile/profileFields';
import type { Coordinate } from '@/core/records/place';
import { isAddressInTown } from '@/core/text/koreanAddress';
import { formatPhoneDisplay, normalizePhone } from '@/core/text/phoneNumbers';
import { isRow, readText } from '@/core/values/read';
import { readCoordinate } from '@/location/coordinate';
import { type AdvertiserContactMethod, createAdvertiserRegistrationDraft } from './fields';

/** What the member looks through before they register: one value a field, whoever it came from. */
export interface ReviewValues {
  businessName: string;
  ownerName: string;
  phone: string;
  landlinePhone: string;
  email: string;
  homepage: string;
  address: string;
  /** Building, floor and room. */
  detailAddress: string;
  /** Where that address is; null until somebody has looked it up. */
  coordinate: Coordinate | null;
  businessNumber: string;
  businessOpenDate: string;
}

export const NO_VALUES: ReviewValues = {
  businessName: '',
  ownerName: '',
  phone: '',
  landlinePhone: '',
  email: '',
  homepage: '',
  address: '',
  detailAddress: '',
  coordinate: null,
  businessNumber: '',
  businessOpenDate: '',
};

const TEXTS = Object.keys(NO_VALUES).filter((name) => name !== 'coordinate') as Exclude<
  keyof ReviewValues,
  'coordinate'
>[];

/** Maps that nobody has moved yet write such a line where the address belongs. */
const MAP_HINT = /지도에서 위치 선택하기|위치를 설정해 주세요|주소 검색이 아닙니다/;

export const isMapPlaceholderAddress = (address: string): boolean => MAP_HINT.test(address);

/** Reads values that were stored or come from another place of the app. */
export function readReviewValues(given: unknown): ReviewValues {
  const texts = Object.fromEntries(TEXTS.map((name) => [name, readText(given, name)]));
  const values: ReviewValues = { ...NO_VALUES, ...texts, coordinate: isRow(given) ? readCoordinate(given) : null };
  const isNoPlace = isMapPlaceholderAddress(values.address);
  return {
    ...values,
    phone: formatPhoneDisplay(values.phone),
    businessName: isBlockedBizName(values.businessName) ? '' : values.businessName,
    ...(isNoPlace && { address: '', detailAddress: '', coordinate: null }),
  };
}

export const valuesOfProfile = (profile: AdvertiserProfile): ReviewValues =>
  readReviewValues({ ...profile, address: profile.roadAddress || profile.address });

/** The newer values, and what they leave open as it was. An address keeps the point that belongs to it. */
export function layOver(known: ReviewValues, newer: ReviewValues): ReviewValues {
  const texts = Object.fromEntries(TEXTS.map((name) => [name, newer[name] || known[name]]));
  const place = newer.address ? newer : known;
  const { detailAddress, coordinate } = place;
  return { ...known, ...texts, detailAddress, coordinate };
}

/** One field as the member wrote it. Another address is another place. */
export function withEdit(values: ReviewValues, name: keyof ReviewValues, text: string): ReviewValues {
  if (name !== 'address' || text === values.address) return { ...values, [name]: text };
  return { ...values, address: text, detailAddress: '', coordinate: null };
}

/** The member's own words, with what they have just changed. An address brings its place along. */
export function withOwnWords(own: ReviewValues, before: ReviewValues, after: ReviewValues): ReviewValues {
  const changed = TEXTS.filter((name) => after[name] !== before[name]);
  const words = { ...own, ...Object.fromEntries(changed.map((name) => [name, after[name]])) };
  if (words.address !== after.address) return words;
  return { ...words, detailAddress: after.detailAddress, coordinate: after.coordinate };
}

export const hasValues = (values: ReviewValues): boolean => TEXTS.some((name) => values[name] !== '');

/** Whether the server has to be told nothing. */
export const isSameBusiness = (one: ReviewValues, other: ReviewValues): boolean =>
  (['businessName', 'ownerName', 'phone', 'email', 'homepage', 'address'] as const).every(
    (name) => one[name] === other[name],
  );

/** The address stands where the name should be. */
export const isNoBusinessName = ({ businessName, address }: ReviewValues): boolean =>
  businessName === '' || businessName === address || isAddressInTown(businessName);

/** "010****5678"; empty for what can't be a mobile number. */
export function maskPhone(phone: string): string {
  const digits = normalizePhone(phone);
  return digits.length >= 10 ? `${digits.slice(0, 3)}****${digits.slice(-4)}` : '';
}

export interface Consent {
  agreed: boolean;
  /** The verified number of the account, where the member wants to be called on it; else empty. */
  signupPhone: string;
}

const IN_APP_CHAT = { kind: 'in_app_chat', display: 'business_chat' } as const;

/** Who leaves neither number nor address is written to in the app. */
function contactMethodOf(values: ReviewValues, { agreed, signupPhone }: Consent): AdvertiserContactMethod | null {
  if (signupPhone) {
    return { kind: 'verified_signup_phone', consent: true, verificationStatus: 'verified', display: 'masked' };
  }
  if (values.phone || values.email) return null;
  return { ...IN_APP_CHAT, consent: agreed, verificationStatus: agreed ? 'user_confirmed' : 'needs_review' };
}

export const contactPhoneOf = (values: ReviewValues, { signupPhone }: Consent): string =>
  signupPhone ? formatPhoneDisplay(signupPhone) : values.phone;

/** The registration as the member stands for it: all that they have looked through is their own word. */
export const draftOf = (values: ReviewValues, consent: Consent) =>
  createAdvertiserRegistrationDraft({
    ...values,
    businessName: isNoBusinessName(values) ? '' : values.businessName,
    phone: contactPhoneOf(values, consent),
    contactMethod: contactMethodOf(values, consent),
  });
