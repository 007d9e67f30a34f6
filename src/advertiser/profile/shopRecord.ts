import { S3_URL_EVENT_IMAGE } from '@/core/config/services';
import { isRow, readRecord, readText, textOf } from '@/core/values/read';
import { isBlockedBizName } from './placeholderNames';
import { type AdvertiserProfile, readAdvertiserProfile } from './profileFields';

const PAGES = ['homepageUrl', 'youtubeUrl1', 'youtubeUrl2', 'youtubeUrl3'] as const;
type ShopPage = (typeof PAGES)[number];

/** What the server knows of a shop. Its `logoUri` is a whole address, its `address` the road without the detail. */
export interface ShopRecord extends AdvertiserProfile {
  /** Three places, empty where there is none. */
  promotionUrls: string[];
  /** The pages that this server never speaks of: that they are empty says nothing. */
  untoldPages: ShopPage[];
  birthDate: string;
  gender: string;
  carrier: string;
}

export interface AdvertiserAuthNotes {
  phone: string;
  ownerName: string;
  email: string;
}

/** Older registrations left their contacts in a free text: "ai_owner:김하나 | ai_contact:010-1234-5678". */
export function parseAdvertiserAuthNotes(notes: unknown): AdvertiserAuthNotes {
  const pieces = textOf(notes)
    .split('|')
    .map((piece) => piece.trim());
  const behind = (label: string) =>
    pieces
      .findLast((piece) => piece.startsWith(label))
      ?.slice(label.length)
      .trim() ?? '';
  return { phone: behind('ai_contact:'), ownerName: behind('ai_owner:'), email: behind('ai_email:') };
}

const WHOLE_ADDRESS = /^(https?|file|data|blob):/i;

/** Reads what `loadAdvertiserInfo` answers, as any server has worded it. Null where it names no shop. */
export function readShopRecord(answer: unknown): ShopRecord | null {
  const record = readRecord(answer, 'advertiserInfo') ?? answer;
  const profile = readAdvertiserProfile(record);
  // A server's own names come before those that it shares with phones and cards.
  const names = ['name', 'businessName', 'ad_business_name'].map((name) => readText(record, name)).filter(Boolean);
  const businessName = names.find((name) => !isBlockedBizName(name)) ?? names[0] ?? profile.businessName;
  const address = readText(record, 'adress', 'address', 'ad_adress') || profile.address;
  if (!businessName && !address) return null;

  const notes = parseAdvertiserAuthNotes(readText(record, 'authNotes', 'ad_auth_notes'));
  const { logoUri } = profile;
  return {
    ...profile,
    businessName,
    address,
    roadAddress: address,
    ownerName: profile.ownerName || notes.ownerName,
    phone: profile.phone || notes.phone,
    email: profile.email || notes.email,
    homepage: readText(record, 'homepageUrl') || profile.homepage,
    logoUri: !logoUri || WHOLE_ADDRESS.test(logoUri) ? logoUri : `${S3_URL_EVENT_IMAGE}${logoUri}`,
    promotionUrls: PAGES.slice(1).map((name) => readText(record, name)),
    untoldPages: PAGES.filter((name) => !isRow(record) || !(name in record)),
    birthDate: readText(record, 'birthDate', 'birth_date'),
    gender: readText(record, 'gender'),
    carrier: readText(record, 'carrier', 'mobileCarrier'),
  };
}
