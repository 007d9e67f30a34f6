import { POINT_PER_PARTICIPANT } from '@/core/constants/adPackages';
import { isRow, type Row, textOf } from '@/core/values/read';

/** Who registers, as far as the card, the photos and the advertiser have told. */
export interface EventAddDraftAdvertiser {
  advertiserId: string;
  ownerName: string;
  businessName: string;
  phone: string;
  email: string;
  homepage: string;
  address: string;
  detailAddress?: string;
  /** What was read from the card or certificate. */
  rawText?: string;
  headOffice?: unknown;
  branchOffice?: unknown;
  addresses?: unknown[];
  sido: string;
  sigungu: string;
  dong: string;
  latitude: number | null;
  longitude: number | null;
  businessNumber: string;
  kioskSourceReady: boolean;
  /** Where these came from, such as "user_confirm". */
  source: string;
}

export interface EventAddDraftMenuItem {
  id: string;
  name: string;
  /** In won; 0 where it isn't known. */
  originalPrice: number;
  salePrice: number;
  description: string;
  isRepresentative: boolean;
  imageUrl: string;
  /** The owner has to look at it, and finds the name as it was read. */
  requiresReview?: true;
  rawOcrName?: string;
}

export interface EventAddDraftKiosk {
  enabled: boolean;
  menuItems: EventAddDraftMenuItem[];
  maxItems: number;
  /** In percent. */
  localCurrencyDiscountRate: number;
  orderEnabled: boolean;
  reservationEnabled: boolean;
  deliveryEnabled: boolean;
}

export type SubmitStatus = 'draft' | 'submitted' | 'reviewing' | 'approved';

export interface EventAddDraftEvent {
  title: string;
  category: string;
  rewardPoint: number;
  eventImage: string;
  startDate: string;
  endDate: string;
  region: string;
  address: string;
  submitStatus: SubmitStatus;
}

/** What the advertiser's registration gathers, and hands to the event's. */
export interface EventAddDraft {
  advertiser: EventAddDraftAdvertiser;
  kiosk: EventAddDraftKiosk;
  event: EventAddDraftEvent;
  meta: { submitSource: string; version: string; createdAt: string };
}

export const EVENT_ADD_DRAFT_MAX_MENU_ITEMS = 20;

export const createEmptyEventAddDraft = (overrides: Partial<EventAddDraft> = {}): EventAddDraft => ({
  advertiser: {
    advertiserId: '',
    ownerName: '',
    businessName: '',
    phone: '',
    email: '',
    homepage: '',
    address: '',
    sido: '',
    sigungu: '',
    dong: '',
    latitude: null,
    longitude: null,
    businessNumber: '',
    kioskSourceReady: false,
    source: 'business_card_ocr',
  },
  kiosk: {
    enabled: true,
    menuItems: [],
    maxItems: EVENT_ADD_DRAFT_MAX_MENU_ITEMS,
    localCurrencyDiscountRate: 10,
    orderEnabled: true,
    reservationEnabled: true,
    deliveryEnabled: false,
  },
  event: {
    title: '',
    category: '',
    rewardPoint: POINT_PER_PARTICIPANT,
    eventImage: '',
    startDate: '',
    endDate: '',
    region: '',
    address: '',
    submitStatus: 'draft',
  },
  meta: { submitSource: 'reward_market_fab_eventadd0', version: 'v2.0.4', createdAt: new Date().toISOString() },
  ...overrides,
});

export const draftOrEmpty = (draft: EventAddDraft | null | undefined) =>
  isRow(draft) ? draft : createEmptyEventAddDraft();

const TEXTS = [
  'advertiserId',
  'ownerName',
  'businessName',
  'phone',
  'email',
  'homepage',
  'address',
  'detailAddress',
  'rawText',
  'sido',
  'sigungu',
  'dong',
  'businessNumber',
] as const;

/** Lays what was found out over the advertiser. An empty text clears its field; one that is absent keeps it. */
export function mergeAdvertiserIntoDraft(given: EventAddDraft | null | undefined, found: Row): EventAddDraft {
  const draft = draftOrEmpty(given);
  const known = draft.advertiser;
  const either = (name: keyof EventAddDraftAdvertiser) => found[name] ?? known[name] ?? null;
  const texts = Object.fromEntries(TEXTS.map((name) => [name, textOf(either(name))]));
  const advertiser = {
    ...known,
    ...texts,
    headOffice: either('headOffice'),
    branchOffice: either('branchOffice'),
    latitude: either('latitude') as number | null,
    longitude: either('longitude') as number | null,
    addresses: Array.isArray(found.addresses) ? found.addresses : (known.addresses ?? []),
    kioskSourceReady: Boolean(either('kioskSourceReady')),
    source: textOf(found.source) || known.source || 'business_card_ocr',
  };
  return { ...draft, advertiser };
}

export function mergeEventIntoDraft(
  given: EventAddDraft | null | undefined,
  found: Partial<EventAddDraftEvent>,
): EventAddDraft {
  const draft = draftOrEmpty(given);
  const submitStatus = found.submitStatus || draft.event.submitStatus || 'draft';
  return { ...draft, event: { ...draft.event, ...found, submitStatus } };
}
