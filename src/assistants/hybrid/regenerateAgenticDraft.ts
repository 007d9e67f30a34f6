import { amountsIn } from '@/core/values/amountsIn';
import type { EventAddEngine } from '@/eventForm/prefill/eventAddEngine';
import type { AgenticEventDraft, AgenticGenerationResult, AgenticGeneratorInput, LockableFields } from './agenticDraft';
import {
  addVersion,
  engineOf,
  generateAgenticEventOrchestrator,
  industryOf,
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

/** A product may have a percentage in its own name; what the event takes off stands behind it. */
const discountIn = (title: string): number | null => {
  const rate = amountsIn(title).findLast(({ role }) => role === 'rate')?.figure;
  return rate !== undefined && rate <= 100 ? rate : null;
};

/** The steps of the registration as a draft has them that was put together from two. */
export function rebuildEventAddEngineFromDraft(
  draft: LockableFields,
  input: AgenticGeneratorInput = {},
): EventAddEngine {
  const { heroMenu, title, strategy, contact } = draft;
  const discount = (heroMenu.price > 0 ? discountIn(title) : null) ?? suggestDiscountPercent(heroMenu.price);
  const phone = contact.phone || input.profile?.phone || '';
  return engineOf(draft, { industry: industryOf(input), discount, phone, benefits: [strategy.reason || '방문 혜택'] });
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
