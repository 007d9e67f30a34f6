import { deepCopyObj } from '@/core/values/deepCopyObj';
import { isRow, type Row } from '@/core/values/read';
import { FIELD_SOURCE, type FieldSources } from '@/eventForm/prefill/hybridDraft';
import { type HybridEventDraft, overlayOwnerConfirmed } from '../hybrid/hybridEventDraft';

/** No assistant has a say in what the owner confirmed, nor in what the draft is. */
const NEVER_PROPOSED = [
  'ownerConfirmed',
  'owner_confirmed',
  'fieldSources',
  'userLockedFields',
  'aiSuggestions',
  'mode',
  'status',
];

interface Notes {
  sources: FieldSources;
  locked: string[];
  suggestions: Row;
}

function isOwnerProtectedPath(path: string, { sources, locked }: Notes): boolean {
  const variants = [path, path.replace(/^eventAddEngine\./, '')];
  return variants.some(
    (variant) =>
      sources[variant] === FIELD_SOURCE.OWNER_CONFIRMED ||
      locked.some((field) => variant === field || variant.endsWith(`.${field}`)),
  );
}

function mergeFields(base: Row, proposed: [name: string, value: unknown][], above: string, notes: Notes): Row {
  const taken = proposed.flatMap(([name, value]) => {
    const path = above + name;
    const known = Object.hasOwn(base, name) ? base[name] : undefined;
    if (isOwnerProtectedPath(path, notes)) {
      if (JSON.stringify(value) !== JSON.stringify(known)) notes.suggestions[path] = value;
      return [];
    }
    // An assistant that has nothing to say of a step doesn't empty it.
    if (isRow(known)) return isRow(value) ? [[name, mergeFields(known, Object.entries(value), `${path}.`, notes)]] : [];
    notes.sources[path] ??= FIELD_SOURCE.AI_RECOMMENDED;
    return [[name, value]];
  });
  return { ...base, ...Object.fromEntries(taken) };
}

/** Takes in what an assistant proposes. Where the owner has spoken, the proposal is only noted beside their word. */
export function mergeHybridAiDraft(base: HybridEventDraft, patch: Row = {}): HybridEventDraft {
  const draft = deepCopyObj(base);
  const locks = draft.userLockedFields ?? draft.generator.input.userLockedFields ?? {};
  const notes: Notes = {
    sources: draft.fieldSources,
    locked: Object.keys(locks).filter((field) => locks[field] === true),
    suggestions: draft.aiSuggestions ?? {},
  };
  const proposed = Object.entries(deepCopyObj(patch)).filter(([name]) => !NEVER_PROPOSED.includes(name));
  const merged = mergeFields(draft, proposed, '', notes) as HybridEventDraft;
  return {
    ...merged,
    fieldSources: notes.sources,
    eventAddEngine: overlayOwnerConfirmed(merged.eventAddEngine, draft.ownerConfirmed),
    ...(Object.keys(notes.suggestions).length > 0 && { aiSuggestions: notes.suggestions }),
  };
}
