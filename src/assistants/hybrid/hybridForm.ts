import { wonText } from '@/core/values/money';
import { localEventDay, suggestEventPeriod } from '@/eventForm/period/eventDays';
import { HYBRID_EVENT_MODE, type HybridEventMode } from '@/eventForm/prefill/hybridDraft';
import type { MiniHomeMenuItem, MiniHomePayload } from '@/menu/miniHome';
import type { HybridEventInput, RequiredField } from './hybridInput';

/** Today, and thirty days more. */
const KIOSK_DAYS = 31;

export interface HybridForm {
  eventType: string;
  name: string;
  description: string;
  price: string;
  benefitType: string;
  benefitValue: string;
  startDate: string;
  endDate: string;
  place: string;
  target: string;
  cta: string;
  contact: string;
  image: string;
  addToKioskMenu: boolean;
}

export const EMPTY_HYBRID_FORM: HybridForm = {
  eventType: '',
  name: '',
  description: '',
  price: '',
  benefitType: 'discount',
  benefitValue: '',
  startDate: '',
  endDate: '',
  place: '',
  target: '',
  cta: 'visit',
  contact: '',
  image: '',
  addToKioskMenu: false,
};

/** What the menu item and its shop say of an event about it; it replaces what was typed. */
export function aboutMenu(
  { name, description, unitPrice }: MiniHomeMenuItem,
  { address, phone }: MiniHomePayload,
): Partial<HybridForm> {
  const { start, end } = suggestEventPeriod(localEventDay(), KIOSK_DAYS);
  return {
    name,
    description: description || `${name} 키오스크 메뉴 이벤트`,
    price: unitPrice ? String(unitPrice) : '',
    benefitType: 'fixed_price',
    benefitValue: unitPrice ? wonText(unitPrice) : '',
    startDate: start,
    endDate: end,
    place: address,
    target: '지역 주민',
    cta: 'visit',
    contact: phone,
  };
}

interface Offered {
  kiosk: MiniHomePayload | null;
  menu: MiniHomeMenuItem | null;
}

/** What each way asks for. What was typed for another one is still in the form, out of the owner's sight. */
export function inputOf(mode: HybridEventMode, form: HybridForm, { kiosk, menu }: Offered): HybridEventInput {
  const { eventType, price, benefitType, benefitValue, image, addToKioskMenu, ...common } = form;
  const input = { ...common, mode, businessName: kiosk?.businessName ?? '' };
  if (mode === HYBRID_EVENT_MODE.GENERAL) return { ...input, eventType };
  const offer = { ...input, benefitType, benefitValue };
  if (mode === HYBRID_EVENT_MODE.MANUAL) return { ...offer, price, image, addToKioskMenu };
  if (!menu) return offer;
  const { id: menuId, unitPrice: kioskPrice, imageUri } = menu;
  const kioskId = kiosk?.kioskId || kiosk?.id;
  // No event can begin with another price than the kiosk shows.
  return { ...offer, menuId, selectedMenuIds: [menuId], price: kioskPrice ?? undefined, image: imageUri, kioskId };
}

const FIELD_NAMES: Partial<Record<RequiredField, string>> = {
  menuId: '키오스크 메뉴',
  selectedMenuIds: '키오스크 메뉴',
  kioskId: '키오스크',
  eventType: '유형',
  description: '설명',
  price: '기준 가격',
  benefitType: '혜택',
  period: '기간',
  place: '장소',
  target: '대상',
  cta: 'CTA',
  contact: '연락 방법',
};

/** What the owner still has to say, by the names that stand over the fields. */
export function missingText(missing: readonly RequiredField[], mode: HybridEventMode): string {
  const subject = mode === HYBRID_EVENT_MODE.GENERAL ? '단일 주제' : '상품·서비스 이름';
  return [...new Set(missing.map((field) => FIELD_NAMES[field] ?? subject))].join(', ');
}
