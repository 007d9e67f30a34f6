/*
 * Gathers what is known of a shop from several records and settles each field on one value. Every
 * field lists its candidates in order of preference, marked as confirmed or merely found, and
 * pickFirst takes the first that passes. The order of a list is therefore the rule of precedence,
 * and moving an entry changes which source wins. A field without a usable candidate becomes an
 * empty string.
 */
import { isBlockedBizName } from '@/advertiser/profile/placeholderNames';
import type { AdvertiserProfile } from '@/advertiser/profile/profileFields';
import { buildAdvertiserCompleteScreenFields } from '@/advertiser/profile/profileViews';
import { isAddressInTown, isAddressLikeText } from '@/core/text/koreanAddress';
import { type Row, readRecord, textOf } from '@/core/values/read';

interface Candidate {
  value: unknown;
  /** Somebody has confirmed it, so that a shop may really be called "매장". */
  isTrusted?: boolean;
}

const trusted = (value: unknown): Candidate => ({ value, isTrusted: true });
const found = (value: unknown): Candidate => ({ value });

/** The first candidate that can be what is looked for. */
export function pickFirst(candidates: Candidate[], { mayBeAddress = false } = {}): string {
  // A rejected candidate doesn't end the search. With "테스트" found first and "정자빵집" later, the
  // first is blocked as a placeholder and the second is answered.
  for (const { value, isTrusted } of candidates) {
    const text = textOf(value);
    // Confirmed and found values are held to different address tests.
    const isAddress = isTrusted ? isAddressInTown : isAddressLikeText;
    // Confirmation lifts only the placeholder check. The address check still applies unless
    // mayBeAddress is set, as it is for the address field alone.
    if (text && (mayBeAddress || !isAddress(text)) && (isTrusted || !isBlockedBizName(text))) return text;
  }
  return '';
}

export interface BusinessFields {
  advertiserId: string;
  businessName: string;
  ownerName: string;
  address: string;
  phone: string;
  email: string;
  homepage: string;
}

/** What is known of the shop: from its stored profile, the screens before this one, and the form of its event. */
export function businessFieldsOf(
  params: Row,
  profile: AdvertiserProfile | null,
  form: { businessName: string; adress: string },
): BusinessFields {
  // Without a profile every stored field is undefined, and the later candidates decide.
  const stored: Partial<BusinessFields> = profile ? buildAdvertiserCompleteScreenFields(profile) : {};
  const last = readRecord(params, 'lastEventAddParams') ?? {};
  const draft = readRecord(readRecord(params, 'eventAddDraft'), 'advertiser') ?? {};
  const store = readRecord(readRecord(params, 'flowCtx'), 'storeInfo') ?? {};
  const basic = readRecord(params, 'basicFormData') ?? {};
  // Keeps the order draft, store, basic, and none of the three counts as confirmed.
  const drafts = (field: keyof BusinessFields) => [draft, store, basic].map((record) => found(record[field]));
  const contact = (field: 'phone' | 'email' | 'homepage') =>
    pickFirst([trusted(stored[field]), found(last[field]), found(params[field]), ...drafts(field)]);
  return {
    advertiserId: pickFirst([trusted(stored.advertiserId), found(params.advertiserId), found(draft.advertiserId)]),
    businessName: pickFirst([
      trusted(stored.businessName),
      found(params.ad_business_name),
      found(params.advertiserBusinessName),
      trusted(last.ad_business_name),
      trusted(last.businessName),
      trusted(params.businessName),
      ...drafts('businessName'),
      trusted(form.businessName),
    ]),
    ownerName: pickFirst([
      trusted(stored.ownerName),
      trusted(last.ownerName),
      found(params.ownerName),
      found(draft.ownerName),
      found(draft.representativeName),
      found(store.ownerName),
      found(basic.ownerName),
    ]),
    address: pickFirst(
      [
        trusted(stored.address),
        trusted(last.address),
        found(params.address),
        ...drafts('address'),
        trusted(form.adress),
      ],
      { mayBeAddress: true },
    ),
    phone: contact('phone'),
    email: contact('email'),
    homepage: contact('homepage'),
  };
}
