/*
 * Turns an owner's form input into an event draft in which confirmed facts outrank proposed ones.
 * Creation normalizes and validates the input, lets the rule-based generator propose a whole
 * event, fits its texts to the offer and lays the owner's values over the steps last. The
 * generator's input, versions and untouched draft are stored along with the result, because
 * regeneration needs them to write new texts. It goes through the same fitting and overlay, so
 * both ways end under the same rules.
 */
import { POINT_PER_PARTICIPANT } from '@/core/constants/adPackages';
import { deepCopyObj } from '@/core/values/deepCopyObj';
import { wonOf } from '@/core/values/money';
import { type Row, textOf } from '@/core/values/read';
import { normalizeMenuId } from '@/eventForm/eventSubject';
import { ensureBenefitFive } from '@/eventForm/formFields';
import type { EventAddEngine } from '@/eventForm/prefill/eventAddEngine';
import {
  FIELD_SOURCE,
  type FieldSources,
  HYBRID_EVENT_MODE,
  type HybridOwnerFields,
  type PreparedEvent,
} from '@/eventForm/prefill/hybridDraft';
import type { AgenticDraftVersion, AgenticEventDraft, AgenticGeneratorInput } from './agenticDraft';
import { copyOf, generateAgenticEventOrchestrator } from './generateAgenticDraft';
import {
  communityTypeOf,
  HYBRID_CTA_TYPES,
  type HybridEventInput,
  type RequiredField,
  validateHybridEventInput,
} from './hybridInput';
import { channelsOf, introduceWith } from './ownerContact';
import { benefitLabel, confirmedDiscount, confirmedPrices, featuresFor, titleFor } from './ownerOffer';
import { regenerateAgenticEventOrchestrator } from './regenerateAgenticDraft';

/** What the owner has confirmed, and what was proposed around it. */
export type HybridEventDraft = PreparedEvent & {
  /**
   * Kept as the generator gave it, without the owner's overlay; the steps that count for the event
   * are in `eventAddEngine`.
   */
  generator: {
    /**
     * Regeneration starts from this input again and refuses to run without it.
     */
    input: AgenticGeneratorInput;
    versionId: string;
    versions: AgenticDraftVersion[];
    draft: AgenticEventDraft;
  };
  /** What was proposed for fields that are the owner's, by their paths. */
  aiSuggestions?: Row;
  userLockedFields?: Partial<Record<string, boolean>>;
};

/** What may be written anew as often as the owner likes. */
export const HYBRID_REGENERATABLE_PATHS = [
  'EventAdd2.title',
  'EventAdd7.copywrite',
  'EventAdd7.features',
  'EventAdd8.introduce',
] as const;

/**
 * Splits at single spaces, so a doubled space would add an entry with an empty path.
 */
const sourcesOf = (source: FieldSources[string], paths: string): FieldSources =>
  Object.fromEntries(paths.split(' ').map((path) => [path, source]));

/**
 * The joined strings need the space at the end of each piece, or two paths would fuse into one. No
 * path stands in both lists; if one did, the later list would win.
 */
const FIRST_SOURCES: FieldSources = {
  ...sourcesOf(
    FIELD_SOURCE.OWNER_CONFIRMED,
    'ownerConfirmed EventAdd1.eventKind EventAdd1.communityType ' +
      'EventAdd3.isExceptProduct EventAdd3.productName EventAdd3.originPrice EventAdd3.benefits ' +
      'EventAdd3.eventName EventAdd3.eventTarget EventAdd3.eventMethod EventAdd4.images ' +
      'EventAdd5.startDate EventAdd5.endDate EventAdd9.phone EventAdd9.isInquirePhone EventAdd9.cta',
  ),
  ...sourcesOf(FIELD_SOURCE.AI_RECOMMENDED, `${HYBRID_REGENERATABLE_PATHS.join(' ')} learningContent quizDraft`),
};

/** Names what the owner still has to say. */
export class MissingFieldsError extends Error {
  /**
   * A fixed code beside the translated message, so that callers needn't compare texts.
   */
  readonly code = 'HYBRID_EVENT_REQUIRED_FIELDS';
  readonly missing: RequiredField[];

  constructor(missing: RequiredField[]) {
    super(`필수 입력 누락: ${missing.join(', ')}`);
    this.name = 'MissingFieldsError';
    this.missing = missing;
  }
}

/**
 * Expects input that has passed validation and an id that is already normalized. Optional choices
 * left empty become null, free texts become empty strings.
 */
function createOwnerFields(input: HybridEventInput, menuId: string | null): HybridOwnerFields {
  const { mode } = input;
  // Validation reports a missing mode earlier; the check here also narrows the type for the object
  // below.
  if (!mode) throw new MissingFieldsError(['mode']);
  // A notice has no price at all. Elsewhere 0 and unreadable text both become null, so "no price"
  // has a single form.
  return {
    mode,
    menuId,
    selectedMenuIds: menuId === null ? [] : [menuId],
    kioskId: textOf(input.kioskId) || null,
    subject: textOf(input.name),
    description: textOf(input.description),
    price: mode === HYBRID_EVENT_MODE.GENERAL ? null : wonOf(input.price) || null,
    benefitType: textOf(input.benefitType) || null,
    benefitValue: textOf(input.benefitValue),
    quantity: textOf(input.quantity),
    startDate: textOf(input.startDate),
    endDate: textOf(input.endDate),
    place: textOf(input.place),
    target: textOf(input.target),
    orderCondition: textOf(input.orderCondition),
    cta: textOf(input.cta),
    contact: textOf(input.contact),
    eventType: textOf(input.eventType),
    image: textOf(input.image) || null,
    addToKioskMenu: input.addToKioskMenu === true,
  };
}

function buildGeneratorInput(input: HybridEventInput, owner: HybridOwnerFields): AgenticGeneratorInput {
  // Without a menu id, the one catalogue item still needs something for the selection to match.
  // `owner.menuId` stays null.
  const menuId = owner.menuId ?? 'single-owner-item';
  const { subject: title, description, image } = owner;
  // The contact goes in as the phone even if it is an email address or a channel name; the overlay
  // sorts it into the right fields. An unknown price goes in as 0. The owner's dates aren't
  // passed, so the generator proposes a period that the overlay replaces. The locked fields are
  // the ones a later run takes over from the former draft.
  return {
    profile: { businessName: textOf(input.businessName), phone: owner.contact, address: owner.place },
    industry: owner.eventType || textOf(input.industry) || '지역 이벤트',
    menuCatalog: [{ menuId, title, description, price: owner.price ?? 0, image }],
    selectedMenuIds: [menuId],
    locationRange: textOf(input.locationRange) || 'town',
    discountPercent: confirmedDiscount(owner),
    userLockedFields: { heroMenu: true, period: true, locationRange: true, contact: true },
  };
}

/** The steps with the owner's own word wherever there is one. */
export function overlayOwnerConfirmed(engine: EventAddEngine | undefined, owner: HybridOwnerFields): EventAddEngine {
  // The copy keeps the caller's steps unchanged; the generator's draft refers to the same ones.
  const steps = deepCopyObj(engine ?? {});
  const { subject, cta, contact, image, startDate, endDate } = owner;
  // Built on the proposed text, to which a contact without a field of its own is added.
  const introduce = introduceWith(contact, steps.EventAdd8?.introduce);
  const isGeneral = owner.mode === HYBRID_EVENT_MODE.GENERAL;
  // Within each step the spread comes first and the owner's values after it, so they win. The
  // confirmed prices follow the original price and may replace what stands before them, and the
  // owner's single benefit displaces the generator's proposals. An unknown `cta` is shown as its
  // own key, and without an introduction that step stays as it was.
  return {
    ...steps,
    EventAdd1: {
      ...steps.EventAdd1,
      eventKind: isGeneral ? 'community' : 'commerce',
      communityType: isGeneral ? communityTypeOf(owner.eventType) : '',
    },
    EventAdd3: {
      ...steps.EventAdd3,
      isExceptProduct: isGeneral,
      productName: subject,
      eventName: subject,
      originPrice: owner.price ?? '',
      ...confirmedPrices(owner),
      benefits: ensureBenefitFive([benefitLabel(owner)]),
      eventTarget: owner.target,
      eventMethod: HYBRID_CTA_TYPES.find(({ key }) => key === cta)?.label ?? cta,
    },
    EventAdd4: { ...steps.EventAdd4, images: image ? [image] : [] },
    EventAdd5: { ...steps.EventAdd5, startDate, endDate },
    ...(introduce && { EventAdd8: { ...steps.EventAdd8, introduce } }),
    EventAdd9: { ...steps.EventAdd9, ...channelsOf(contact), cta },
  };
}

/** The proposed texts, as far as they suit what the owner offers. */
function textsFor(owner: HybridOwnerFields, { EventAdd2, EventAdd7, EventAdd8 }: EventAddEngine): EventAddEngine {
  // Filtered once and then used for both the list and its ticked lines, so the two always say the
  // same.
  const features = featuresFor(owner, EventAdd7?.features ?? []);
  return {
    EventAdd2: { title: titleFor(owner, EventAdd2?.title ?? '') },
    EventAdd7: { copywrite: copyOf(features), features },
    EventAdd8,
  };
}

const questionAbout = ({ subject }: HybridOwnerFields): string => `${subject}의 핵심 혜택은 무엇인가요?`;

/** Prepares a whole event from what its owner has confirmed. Fails with a `MissingFieldsError`. */
export function createHybridEventDraft(input: HybridEventInput): HybridEventDraft {
  // Outside the kiosk mode an id left over in the form is ignored.
  const menuId = input.mode === HYBRID_EVENT_MODE.KIOSK ? normalizeMenuId(input.menuId) : null;
  // Checks the normalized id and not the raw one. The selection is derived from it, so the two
  // can't contradict each other.
  const { missing } = validateHybridEventInput({ ...input, menuId, selectedMenuIds: menuId === null ? [] : [menuId] });
  // Stops before anything is generated, and names all the gaps at once.
  if (missing.length > 0) throw new MissingFieldsError(missing);
  const owner = createOwnerFields(input, menuId);
  const generatorInput = buildGeneratorInput(input, owner);
  const { versionId, versions, draft, eventAddEngine } = generateAgenticEventOrchestrator(generatorInput);
  // The fitted texts replace the generator's before the overlay runs, which adds the contact line
  // to the introduction. `fieldSources` is a copy, so marking a field in one draft leaves the next
  // one alone. Where there is no benefit, as with a notice, the description answers the quiz.
  return {
    schemaVersion: 1,
    mode: owner.mode,
    status: 'DRAFT',
    ownerConfirmed: owner,
    fieldSources: { ...FIRST_SOURCES },
    eventAddEngine: overlayOwnerConfirmed({ ...eventAddEngine, ...textsFor(owner, eventAddEngine) }, owner),
    learningContent: draft.strategy.reason || owner.description,
    quizDraft: { question: questionAbout(owner), answer: benefitLabel(owner) || owner.description },
    rewardPreview: {
      points: POINT_PER_PARTICIPANT,
      label: `예상 +${POINT_PER_PARTICIPANT}P (승인 및 참여 조건 충족 시)`,
    },
    cta: { type: owner.cta, contact: owner.contact },
    generator: { input: generatorInput, versionId, versions, draft },
  };
}

/** Writes the texts anew. Everything else stays as it is. */
export function regenerateHybridEventDraft(former: HybridEventDraft): HybridEventDraft {
  const { ownerConfirmed: owner, generator } = former;
  if (!owner || !generator?.input) throw new Error('다시 작성할 하이브리드 초안이 없습니다.');
  // The former draft stays untouched, so a caller can still show it or go back to it.
  const draft = deepCopyObj(former);
  const { input, versions, draft: previousDraft } = draft.generator;
  // The former draft supplies the locked fields, and the versions make the new one the next entry
  // in the history.
  const fresh = regenerateAgenticEventOrchestrator({ ...input, previousDraft, versions });
  const texts = textsFor(owner, fresh.eventAddEngine);
  const { EventAdd2, EventAdd7, EventAdd8 } = draft.eventAddEngine;
  // Merged step by step, so other values in these three steps survive.
  const renewed = {
    ...draft.eventAddEngine,
    EventAdd2: { ...EventAdd2, ...texts.EventAdd2 },
    EventAdd7: { ...EventAdd7, ...texts.EventAdd7 },
    EventAdd8: { ...EventAdd8, ...texts.EventAdd8 },
  };
  // The overlay has to run again because the fresh introduction lacks the contact line. It also
  // resets the owner's fields: a date changed in the steps alone goes back to the confirmed one.
  // The quiz keeps its answer and gets its question rebuilt.
  return {
    ...draft,
    eventAddEngine: overlayOwnerConfirmed(renewed, owner),
    learningContent: fresh.draft.strategy.reason || draft.learningContent,
    quizDraft: { ...draft.quizDraft, question: questionAbout(owner) },
    generator: { input, versionId: fresh.versionId, versions: fresh.versions, draft: fresh.draft },
  };
}
