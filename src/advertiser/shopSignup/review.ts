import { isBlockedBizName } from '@/advertiser/profile/placeholderNames';
import type { AdvertiserProfile } from '@/advertiser/profile/profileFields';
import type { Coordinate } from '@/core/records/place';
import { splitAddress } from '@/core/text/koreanAddress';
import { formatPhoneDisplay, normalizePhone } from '@/core/text/phoneNumbers';
import { isRow, readText } from '@/core/values/read';
import { readCoordinate } from '@/location/coordinate';
import { isNoBusinessName, SHOP_LENGTHS } from '../shopRules';
import { isSamePlace } from '../storeLocation/storePoint';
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
  /** The whole text of the card or certificate: it tells more than the fields, such as the trade. */
  rawText: string;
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
  rawText: '',
};

type TextField = Exclude<keyof ReviewValues, 'coordinate'>;
const TEXTS = Object.keys(NO_VALUES).filter((name) => name !== 'coordinate') as TextField[];

const LONGEST: Partial<Record<string, number>> = SHOP_LENGTHS.record;

/** Maps that nobody has moved yet write such a line where the address belongs. */
const MAP_HINT = /지도에서 위치 선택하기|위치를 설정해 주세요|주소 검색이 아닙니다/;

export const isMapPlaceholderAddress = (address: string): boolean => MAP_HINT.test(address);

/** Reads values that were stored or come from another place of the app. */
export function readReviewValues(given: unknown): ReviewValues {
  const texts = Object.fromEntries(TEXTS.map((name) => [name, readText(given, name).slice(0, LONGEST[name])]));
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

/** Some of the fields. Another address is another place: its building and its point change with it. */
export type Changes = Partial<ReviewValues>;

/** What there is of these values, to lay over others. */
export function filledOf(values: ReviewValues): Changes {
  const { address, detailAddress, coordinate, ...others } = values;
  const filled = Object.fromEntries(Object.entries(others).filter(([, text]) => text !== ''));
  return address ? { ...filled, address, detailAddress, coordinate } : filled;
}

/** What the member reads and corrects as one text. */
export const writtenIn = (values: ReviewValues, name: TextField): string =>
  name === 'address' ? `${values.address} ${values.detailAddress}`.trim() : values[name];

/** One field as the member wrote it. */
export function editOf(values: ReviewValues, name: TextField, text: string): Changes {
  if (text === writtenIn(values, name)) return {};
  if (name !== 'address') return { [name]: text };
  const { address, detailAddress, coordinate } = movedTo(text);
  return address === values.address ? { detailAddress } : { address, detailAddress, coordinate };
}

export function movedTo(written: string, coordinate: Coordinate | null = null) {
  const { road, detail } = splitAddress(written);
  return { address: road, detailAddress: detail, coordinate };
}

const PLACE: string[] = ['address', 'detailAddress'];

/** What has become of a business since it was last known. */
export function changesSince(known: ReviewValues, values: ReviewValues): Changes {
  const { address, detailAddress, coordinate } = values;
  const isMoved = address !== known.address || (coordinate !== null && !isSamePlace(coordinate, known.coordinate));
  const texts = TEXTS.filter((name) => !PLACE.includes(name) && values[name] !== known[name]);
  return {
    ...Object.fromEntries(texts.map((name) => [name, values[name]])),
    ...(isMoved && { address, detailAddress, coordinate }),
  };
}

/** What was changed, laid over what the server knows by now. */
export function ontoBusiness(business: ReviewValues, before: { known: ReviewValues; values: ReviewValues }) {
  // The server isn't told these.
  const { landlinePhone, businessNumber, businessOpenDate, rawText } = before.known;
  const known = { ...business, landlinePhone, businessNumber, businessOpenDate, rawText };
  // Where it knows no more than the address, this phone may have seen the shop on the map.
  const isUnplaced = !business.coordinate && business.address === before.known.address;
  const { detailAddress, coordinate } = isUnplaced ? before.known : business;
  const values = { ...known, detailAddress, coordinate, ...changesSince(before.known, before.values) };
  return { known, values };
}

/** Reads changes that were stored. */
export function readChanges(given: unknown): Changes {
  const values = Object.entries(readReviewValues(given));
  return Object.fromEntries(values.filter(([name]) => isRow(given) && name in given));
}

export const hasValues = (values: ReviewValues): boolean =>
  TEXTS.some((name) => name !== 'rawText' && values[name] !== '');

const TOLD = ['businessName', 'ownerName', 'phone', 'email', 'homepage', 'address', 'detailAddress'] as const;
const CHECKED = ['businessNumber', 'businessOpenDate'] as const;
const digitsOf = (text: string) => text.replace(/\D/g, '');

/** Whether there is nothing to tell the server, nor to ask the tax office. */
export const isSameBusiness = (one: ReviewValues, other: ReviewValues): boolean =>
  TOLD.every((name) => one[name] === other[name]) &&
  (one.coordinate === other.coordinate || isSamePlace(one.coordinate, other.coordinate)) &&
  CHECKED.every((name) => digitsOf(one[name]) === digitsOf(other[name]));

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

/** How the service reaches the advertiser: in the app where they have left neither a number nor an address. */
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
