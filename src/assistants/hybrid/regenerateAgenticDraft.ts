import { percentOf, RATE } from '@/core/values/money';
import { ensureBenefitFive } from '@/eventForm/formFields';
import { calculateDiscountPrice } from '@/eventForm/offer/eventPricing';
import type { EventAddEngine } from '@/eventForm/prefill/eventAddEngine';
import type { AgenticEventDraft, AgenticGenerationResult, AgenticGeneratorInput, LockableFields } from './agenticDraft';
import {
  addVersion,
  copyOf,
  generateAgenticEventOrchestrator,
  industryOf,
  inferCategoryTag,
  suggestDiscountPercent,
} from './generateAgenticDraft';

const LOCKABLE: readonly (keyof LockableFields)[] = [
  'title',
  'features',
  'introduce',
  'heroMenu',
  'period',
  'hours',
  'locationRange',
  'contact',
  'banner',
  'strategy',
  'metrics',
];

const RATE_OFF = new RegExp(String.raw`${RATE}(?=\s*할인)`, 'g');

/** A product may have a percentage in its own name; what the event takes off stands behind it. */
function discountIn(title: string): number | null {
  const rate = percentOf(title.match(RATE_OFF)?.at(-1));
  return rate !== null && rate <= 100 ? rate : null;
}

/** The steps of the registration as a draft has them that was put together from two. */
export function rebuildEventAddEngineFromDraft(
  draft: LockableFields,
  input: AgenticGeneratorInput = {},
): EventAddEngine {
  const { heroMenu, title, period, hours, locationRange, features, introduce, strategy, contact } = draft;
  const { price, image } = heroMenu;
  const discount = (price > 0 ? discountIn(title) : null) ?? suggestDiscountPercent(price);
  const industry = industryOf(input);
  const phone = contact.phone || input.profile?.phone || '';
  return {
    EventAdd1: {
      category: { tag: inferCategoryTag(industry), name: industry },
      locationShowRange: { tag: locationRange.tag, name: locationRange.label },
      eventKind: 'commerce',
      communityType: '',
    },
    EventAdd2: { title },
    EventAdd3: {
      isExceptProduct: false,
      productName: heroMenu.title,
      originPrice: price,
      salePrice: calculateDiscountPrice(price, discount),
      salePercent: discount,
      benefits: ensureBenefitFive([strategy.reason || '방문 혜택']),
    },
    EventAdd4: { images: image ? [image] : [] },
    EventAdd5: { ...period },
    EventAdd6: { ...hours, isAllday: false, isHolidayWeekend: false },
    EventAdd7: { copywrite: copyOf(features), features },
    EventAdd8: { introduce },
    EventAdd9: { phone, isInquirePhone: phone !== '', isInquireChat: false },
  };
}

function keepLocked(
  fresh: AgenticEventDraft,
  previous: AgenticEventDraft,
  locks: AgenticEventDraft['userLockedFields'],
) {
  const locked = LOCKABLE.filter((field) => locks[field] && previous[field] != null);
  const kept = Object.fromEntries(locked.map((field) => [field, previous[field]])) as Partial<LockableFields>;
  return { ...fresh, ...kept, userLockedFields: locks };
}

/** Proposes the event anew. What the owner has locked stays as it was in `previousDraft`. */
export function regenerateAgenticEventOrchestrator(input: AgenticGeneratorInput = {}): AgenticGenerationResult {
  const { previousDraft, userLockedFields = {}, versions } = input;
  const fresh = generateAgenticEventOrchestrator({ ...input, userLockedFields: {} });
  if (!previousDraft) return fresh;
  const draft = keepLocked(fresh.draft, previousDraft, userLockedFields);
  return addVersion(versions, { ...draft, eventAddEngine: rebuildEventAddEngineFromDraft(draft, input) });
}
