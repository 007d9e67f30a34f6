import { isBlockedBizName } from '@/advertiser/profile/placeholderNames';
import type { AdvertiserProfile } from '@/advertiser/profile/profileFields';
import { buildAdvertiserCompleteScreenFields } from '@/advertiser/profile/profileViews';
import type { EventAddDraftAdvertiser } from '@/advertiser/shopSignup/shopHandover';
import type { MemberId } from '@/core/records/member';
import { isAddressInTown, isAddressLikeText } from '@/core/text/koreanAddress';
import { textOf } from '@/core/values/read';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';

interface Candidate {
  value: unknown;
  /** Somebody has confirmed it, so that a shop may really be called "매장". */
  isTrusted?: boolean;
}

const trusted = (value: unknown): Candidate => ({ value, isTrusted: true });
const found = (value: unknown): Candidate => ({ value });

/** The first candidate that can be what is looked for. */
export function pickFirst(candidates: Candidate[], { mayBeAddress = false } = {}): string {
  for (const { value, isTrusted } of candidates) {
    const text = textOf(value);
    const isAddress = isTrusted ? isAddressInTown : isAddressLikeText;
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

export interface KnownBusiness {
  /** The phone's own copy. */
  profile: AdvertiserProfile | null;
  /** The advertiser's number as the server told it last; null when it never did. */
  issuedId: MemberId | null;
  /** From the screen before this one. */
  params: EventAddRouteParams;
  /** What the shop's own registration handed on, moments ago. */
  registered: Partial<EventAddDraftAdvertiser> | undefined;
  /** The form of its event. */
  form: { businessName: string; adress: string };
}

/** What is known of the shop: what its advertiser has confirmed comes first, the event's form last. */
export function businessFieldsOf({ profile, issuedId, params, registered, form }: KnownBusiness): BusinessFields {
  const stored: Partial<BusinessFields> = profile ? buildAdvertiserCompleteScreenFields(profile) : {};
  const known = (field: keyof BusinessFields) => pickFirst([trusted(stored[field]), found(registered?.[field])]);
  return {
    advertiserId: pickFirst([
      trusted(issuedId),
      trusted(stored.advertiserId),
      found(params.advertiserId),
      found(registered?.advertiserId),
    ]),
    businessName: pickFirst([
      trusted(stored.businessName),
      found(params.advertiserBusinessName),
      trusted(params.businessName),
      found(registered?.businessName),
      trusted(form.businessName),
    ]),
    address: pickFirst(
      [trusted(stored.address), found(params.address), found(registered?.address), trusted(form.adress)],
      { mayBeAddress: true },
    ),
    ownerName: known('ownerName'),
    phone: known('phone'),
    email: known('email'),
    homepage: known('homepage'),
  };
}
