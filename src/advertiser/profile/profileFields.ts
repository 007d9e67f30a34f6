import type { AdvertiserAddressEntry } from '@/advertiser/card/offices';
import type { Coordinate } from '@/core/records/place';
import { firstFilled } from '@/core/text/firstFilled';
import { isRow, numberOf, type Row, readRecord, readRows } from '@/core/values/read';
import { readCoordinate } from '@/location/coordinate';

/** What the phone knows of the member's business. Texts are empty where nothing is known. */
export interface AdvertiserProfile {
  advertiserId: string;
  /** The member whose profile it is. */
  ownerUserId: string;
  ownerName: string;
  businessName: string;
  phone: string;
  landlinePhone: string;
  email: string;
  homepage: string;
  logoUri: string;
  /** Road and detail in one line. */
  address: string;
  roadAddress: string;
  detailAddress: string;
  headOffice: AdvertiserAddressEntry | null;
  branchOffice: AdvertiserAddressEntry | null;
  addresses: AdvertiserAddressEntry[];
  coordinate: Coordinate | null;
  businessNumber: string;
  businessOpenDate: string;
  /** The text of the card or photo that the fields came from. */
  rawText: string;
  /** What the shop sells, in its owner's own word; empty while its menu tells. */
  confirmedIndustryKey: string;
  kioskId: string;
  kioskAnalysisRunKey: string;
  kioskSourceReady: boolean;
  kioskApproved: boolean;
  kioskApprovedAt: string;
  kioskDeferred: boolean;
  kioskDeferredAt: string;
  /** Its server keeps no shop before the first event: until then nobody else knows of it. */
  isOnlyHere: boolean;
  /** Where the record last came from; "user_confirm" when the advertiser confirmed it. */
  lastSource: string;
  /** In milliseconds; 0 for a record that was never saved. */
  savedAt: number;
  confirmedAt: number;
  /** The name that was read is no name: the advertiser has to give one. */
  needsBusinessNameConfirm: boolean;
}

/** What phones, cards and servers call the same things. The first that holds something counts. */
const NAMES = {
  advertiserId: ['advertiserId', 'advertiserNumber', 'advertiserNo', 'advertiser_id'],
  ownerUserId: ['ownerUserId'],
  ownerName: ['ownerName', 'owner_name', 'representativeName', 'representative', 'ceoName', 'personName', 'owner'],
  businessName: [
    'businessName',
    'business_name',
    'companyName',
    'company',
    'storeName',
    'shopName',
    'ad_business_name',
    'name',
  ],
  phone: ['phone', 'phoneNumber', 'mobile', 'contact', 'tel', 'landlinePhone', 'ad_phonenumber', 'mb_phonenumber'],
  landlinePhone: ['landlinePhone', 'tel'],
  email: ['email', 'mail', 'ad_email', 'advertiserEmail', 'mb_email'],
  homepage: [
    'homepage',
    'website',
    'homepageUrl',
    'webSite',
    'ad_homepage_url',
    'ad_homepage',
    'channelUrl',
    'channel',
    'channels',
    'socialLinks',
    'url',
  ],
  logoUri: ['logoUri', 'logo', 'brandLogoUri'],
  address: ['address', 'fullAddress', 'adress', 'ad_adress', 'addr', 'roadAddress'],
  roadAddress: ['roadAddress', 'parsedAddress', 'jibunAddress', 'businessAddress'],
  detailAddress: ['detailAddress', 'detailAdress', 'addressDetail', 'detail_address', 'ad_adress_detail'],
  businessNumber: ['businessNumber'],
  businessOpenDate: ['businessOpenDate'],
  rawText: ['rawText', 'fullText', 'ocrText'],
  confirmedIndustryKey: ['confirmedIndustryKey'],
  kioskId: ['kioskId'],
  kioskAnalysisRunKey: ['kioskAnalysisRunKey'],
  kioskApprovedAt: ['kioskApprovedAt'],
  kioskDeferredAt: ['kioskDeferredAt'],
  lastSource: ['lastSource', 'source'],
} as const satisfies Partial<Record<keyof AdvertiserProfile, string[]>>;

export type ProfileText = keyof typeof NAMES;

/** Some servers send a list of pages, or each page as a record. */
function textIn(value: unknown): string {
  if (Array.isArray(value)) return firstFilled(...value.map(textIn));
  if (!isRow(value)) return firstFilled(value);
  const { url, href, homepage, website, channelUrl, value: inner } = value;
  return firstFilled(...[url, href, homepage, website, channelUrl, inner].map(textIn));
}

export const readProfileText = (record: Row, field: ProfileText): string =>
  firstFilled(...NAMES[field].map((name) => textIn(record[name])));

function timeOf(value: unknown): number {
  const time = numberOf(value) ?? Date.parse(firstFilled(value));
  return Math.max(time || 0, 0);
}

/** Reads any record of a business, whoever wrote it. */
export function readAdvertiserProfile(given: unknown): AdvertiserProfile {
  const record = isRow(given) ? given : {};
  const texts = Object.fromEntries(
    (Object.keys(NAMES) as ProfileText[]).map((field) => [field, readProfileText(record, field)]),
  ) as Record<ProfileText, string>;
  const confirmedAt = timeOf(record.confirmedAt);
  return {
    ...texts,
    headOffice: readRecord(record, 'headOffice') as AdvertiserAddressEntry | null,
    branchOffice: readRecord(record, 'branchOffice') as AdvertiserAddressEntry | null,
    addresses: readRows(record, 'addresses') as unknown as AdvertiserAddressEntry[],
    coordinate: readCoordinate(record),
    kioskSourceReady: Boolean(record.kioskSourceReady),
    kioskApproved: Boolean(record.kioskApproved),
    kioskDeferred: Boolean(record.kioskDeferred),
    isOnlyHere: record.isOnlyHere === true,
    savedAt: timeOf(record.savedAt) || confirmedAt || timeOf(record.updatedAt),
    confirmedAt,
    needsBusinessNameConfirm: record.needsBusinessNameConfirm === true,
  };
}

export const ADVERTISER_DISPLAY_FIELD_KEYS = [
  'ownerName',
  'businessName',
  'phone',
  'email',
  'homepage',
  'address',
] as const;

export type AdvertiserDisplayFields = Pick<AdvertiserProfile, (typeof ADVERTISER_DISPLAY_FIELD_KEYS)[number]>;
