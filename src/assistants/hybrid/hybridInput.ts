/*
 * Holds what an owner can say about an event and checks whether that is enough. The mode picks the
 * list of required fields; validation collects those without a usable value and, for a kiosk
 * event, also checks the chosen menu item. Beside this stand the choices for benefit and call to
 * action, and the mapping of a general event's type to a community type.
 */
import { wonOf } from '@/core/values/money';
import { textOf } from '@/core/values/read';
import type { CommunityTypeId } from '@/eventForm/communityTypes';
import { normalizeMenuId } from '@/eventForm/eventSubject';
import { HYBRID_EVENT_MODE, type HybridEventMode } from '@/eventForm/prefill/hybridDraft';

/** What the owner has said of the event, as it was typed. */
export type HybridEventInput = {
  mode?: HybridEventMode | null;
  menuId?: string | null;
  selectedMenuIds?: string[];
  kioskId?: string | null;
  businessName?: string;
  industry?: string;
  locationRange?: string;
  eventType?: string;
  /** The product, the service or the topic. */
  name?: string;
  description?: string;
  price?: number | string;
  benefitType?: string;
  /** "20%", "아메리카노 1잔", "9,900원". */
  benefitValue?: string;
  quantity?: string;
  orderCondition?: string;
  startDate?: string;
  endDate?: string;
  place?: string;
  target?: string;
  cta?: string;
  contact?: string;
  image?: string | null;
  addToKioskMenu?: boolean;
};

/** `period` is the first and the last day. */
export type RequiredField = 'mode' | 'period' | keyof HybridEventInput;

/**
 * `missing` keeps the order of these lists. A price is required only for a kiosk event; a manual
 * one may go without.
 */
export const HYBRID_REQUIRED_FIELDS: Record<HybridEventMode, readonly RequiredField[]> = {
  kiosk: ['menuId', 'kioskId', 'name', 'price', 'benefitType', 'period', 'place', 'target', 'cta'],
  manual: ['name', 'description', 'benefitType', 'period', 'place', 'target', 'cta'],
  general: ['eventType', 'name', 'description', 'period', 'place', 'target', 'cta', 'contact'],
};

export const HYBRID_BENEFIT_TYPES = [
  { key: 'discount', label: '할인' },
  { key: 'free', label: '무료' },
  { key: 'gift', label: '증정' },
  { key: 'fixed_price', label: '고정가' },
] as const;

export const HYBRID_CTA_TYPES = [
  { key: 'visit', label: '방문' },
  { key: 'reservation', label: '예약' },
  { key: 'call', label: '전화' },
  { key: 'order', label: '주문' },
  { key: 'inquiry', label: '문의' },
] as const;

export const HYBRID_GENERAL_EVENT_TYPES = ['채용', '주거', '초대', '종교', '지역행사', '생활정보', '기타'] as const;

/** What the registration and the lists call them. */
const TYPE_IDS: Record<(typeof HYBRID_GENERAL_EVENT_TYPES)[number], CommunityTypeId> = {
  채용: 'hiring',
  주거: 'property',
  초대: 'meeting',
  종교: 'notice',
  지역행사: 'notice',
  생활정보: 'notice',
  기타: 'notice',
};

export function communityTypeOf(eventType: string): CommunityTypeId {
  const known = HYBRID_GENERAL_EVENT_TYPES.find((type) => type === eventType);
  return known ? TYPE_IDS[known] : 'notice';
}

function isGiven(input: HybridEventInput, field: RequiredField): boolean {
  if (field === 'period') return textOf(input.startDate) !== '' && textOf(input.endDate) !== '';
  // Zero or an amount that can't be read counts as missing, although its text isn't empty.
  if (field === 'price') return (wonOf(input.price) ?? 0) > 0;
  return textOf(input[field]) !== '';
}

/** An event is about one menu item: the named one, and no other may be chosen beside it. */
function isOneMenu({ menuId, selectedMenuIds = [] }: HybridEventInput): boolean {
  // Ids that normalize to null drop out first. A repeated id still counts twice: `['7', '7']` has
  // length 2 and fails.
  const ids = selectedMenuIds.map(normalizeMenuId).filter((id) => id !== null);
  return ids.length === 1 && ids[0] === normalizeMenuId(menuId);
}

export function validateHybridEventInput(input: HybridEventInput = {}): { ok: boolean; missing: RequiredField[] } {
  const { mode } = input;
  // Without a known mode there is no list to check, so `mode` is all that is reported. `hasOwn`
  // keeps inherited names such as `toString` from passing as a mode.
  if (!mode || !Object.hasOwn(HYBRID_REQUIRED_FIELDS, mode)) return { ok: false, missing: ['mode'] };
  const missing = HYBRID_REQUIRED_FIELDS[mode].filter((field) => !isGiven(input, field));
  // `filter` made a new array, so this push leaves the shared table as it is.
  if (mode === HYBRID_EVENT_MODE.KIOSK && !isOneMenu(input)) missing.push('selectedMenuIds');
  return { ok: missing.length === 0, missing };
}
