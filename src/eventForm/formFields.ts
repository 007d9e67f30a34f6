import { shopFields } from '@/core/atoms/advertiser';
import { type Atom, atom, readAtom, resetAtom, writeAtom } from '@/core/atoms/store';
import { POINT_PER_PARTICIPANT } from '@/core/constants/adPackages';
import { isMissing, isRow, numberOf, readText, textOf } from '@/core/values/read';
import { readCoordinate } from '@/location/coordinate';
import type { CanonicalSubject } from './eventSubject';
import { type EventImageEntry, normalizeEventImagesArray } from './mediaItem';
import { NO_SUBMISSION_META } from './submissionMeta';

/** What the advertiser chose from a table, kept whole. */
export interface ChosenRow {
  name: string;
  tag: string;
  desc?: string;
  caution?: string;
  radiusKm?: number;
  radiusConfirmed?: boolean;
  /** Absent where the app proposes it. */
  isOwnChoice?: boolean;
}

/** Nobody reads of a neighbour where they live. */
export type NewsTeller = 'neighbour' | 'shop';

/** What a menu says of itself in the texts of an event. */
export interface MenuTexts {
  title?: string;
  copywrite?: string;
  introduce?: string;
  benefit?: string[];
}

/** Where a field goes from the form. */
interface SentAs {
  /** Its name in the preview and in the request where it isn't the field's own; null where it is left out. */
  preview?: string | null;
  request?: string | null;
  /** While it is empty, the request says null. */
  isOptional?: boolean;
}

/** For what only the form and its draft hold. */
const NOT_SENT = { preview: null, request: null } as const;
/** Goes out under the field's own name, to both. */
type UnderOwnName = Record<never, never>;

interface Field<Value> extends SentAs {
  atom: Atom<Value>;
  /** The value out of a draft; undefined where the draft holds none of this kind. */
  read: (stored: unknown) => Value | undefined;
}

/** The key of the atom that the field gets, or the atom that it shares with others. */
type KeyOrAtom<Value> = string | Atom<Value>;

function field<Value, const Sent extends SentAs = UnderOwnName>(
  place: KeyOrAtom<Value>,
  empty: Value,
  read: Field<Value>['read'],
  sentAs?: Sent,
): Field<Value> & Sent {
  const own = typeof place === 'string' ? atom({ key: place, lasts: 'member', default: empty }) : place;
  return { atom: own, read, ...(sentAs as Sent) };
}

const text = <const Sent extends SentAs = UnderOwnName>(place: KeyOrAtom<string>, sentAs?: Sent) =>
  field(place, '', (value) => (typeof value === 'object' || value === undefined ? undefined : String(value)), sentAs);

const optional = (place: KeyOrAtom<string>) => text(place, { isOptional: true });

const flag = <const Sent extends SentAs = UnderOwnName>(place: KeyOrAtom<boolean>, sentAs?: Sent, empty = false) =>
  field(place, empty, (value) => (typeof value === 'boolean' ? value : undefined), sentAs);

const choice = <const Sent extends SentAs = UnderOwnName>(place: string, sentAs?: Sent) =>
  field(place, '' as ChosenRow | '', (value) => (readText(value, 'tag') ? (value as ChosenRow) : undefined), {
    isOptional: true,
    ...(sentAs as Sent),
  });

const record = <Value>(place: string, empty: Value) =>
  field(place, empty, (value) => (isRow(value) ? (value as Value) : undefined), NOT_SENT);

/** The form has five lines for benefits, whatever a draft or a recommendation brings. */
export const ensureBenefitFive = (lines: unknown): string[] =>
  Array.from({ length: 5 }, (_, place) => textOf(Array.isArray(lines) ? lines[place] : ''));

/**
 * Every field of a registration, under the name that its draft uses. Drafts, previews, requests and resets go through
 * this table: a new field is kept, sent and emptied by its line here. Whoever reads it elsewhere has to know it, too, as
 * `CSRegistEvent` and the event record do.
 */
export const formFields = {
  /** Which of the member's drafts this registration is. */
  draftId: text('eventDraftIdState', NOT_SENT),
  /** Whether the member has saved it themself. What was kept for them goes when they give the registration up. */
  isPutAside: flag('eventIsPutAsideState', NOT_SENT),
  /** By this the server knows a registration again, however often and from whatever tab it is sent. */
  traceId: text('eventTraceIdState', { preview: null }),

  businessName: text(shopFields.businessName),
  /** Of a candidate. All else that is asked of them stands in the fields of a shop. */
  partyName: text('candidatePartyNameState', NOT_SENT),
  adress: text(shopFields.adress),
  detailAdress: optional(shopFields.detailAdress),
  coordinate: field(shopFields.coordinate, '', (value) => readCoordinate(value) ?? undefined),
  logo: field(shopFields.logo, '', (value) => readText(value, 'uri') || textOf(value), { request: null }),
  homepageUrl: optional(shopFields.homepageUrl),
  youtubeUrl: field(shopFields.youtubeUrl, [], (value) => (Array.isArray(value) ? value.map(textOf) : undefined), {
    preview: null,
  }),

  eventKind: field(
    'eventKindState',
    'commerce' as 'commerce' | 'community',
    (value) => (value === 'commerce' || value === 'community' ? value : undefined),
    { preview: 'event_kind', request: 'event_kind' },
  ),
  communityType: text('communityTypeState', { preview: 'community_type', request: 'community_type' }),
  /** Who tells the neighbourhood its news; empty until somebody has said so. */
  newsTeller: field(
    'newsTellerState',
    '' as NewsTeller | '',
    (value) => (value === 'neighbour' || value === 'shop' ? value : undefined),
    NOT_SENT,
  ),
  category: choice('eventCategoryState', { preview: null, request: 'tag' }),
  locationShowRange: choice('eventLocationShowRangeState'),
  /** Its advertiser has said that it isn't for somebody who stands for election. */
  isForNoCandidate: flag('eventIsForNoCandidateState', NOT_SENT),
  title: text('eventTitleState'),
  copywrite: text('eventCopywriteState'),
  images: field(
    'eventImagesState',
    [] as EventImageEntry[],
    (value) => (Array.isArray(value) ? normalizeEventImagesArray(value) : undefined),
    NOT_SENT,
  ),
  /** What the event has shown of each dish before it was about another one, by the dish's id. */
  formerPictures: record<Readonly<Record<string, EventImageEntry[]>>>('eventFormerPicturesState', {}),

  /** Empty until the advertiser has said whether the event sells something. */
  isExceptProduct: field('eventIsExceptProductState', '' as boolean | '', (value) =>
    typeof value === 'boolean' ? value : undefined,
  ),
  productName: optional('eventProductNameState'),
  originPrice: optional('eventOriginPriceState'),
  salePercent: text('eventSalePercentState', NOT_SENT),
  salePrice: optional('eventSalePriceState'),
  name: optional('eventNameState'),
  target: optional('eventTargetState'),
  method: optional('eventMethodState'),
  host: optional('eventHostState'),
  organizer: optional('eventOrganizerState'),
  benefit: field('eventBenefitState', ensureBenefitFive([]), ensureBenefitFive),
  /** What the menu that the event began with says of itself, to be known again while nobody has changed it. */
  menuTexts: record<MenuTexts>('eventMenuTextsState', {}),
  canonicalSubject: record<CanonicalSubject | null>('eventCanonicalSubjectState', null),
  /** What the kiosk shows for the menu item, in won. */
  kioskConfirmedRegularPrice: field(
    'eventKioskConfirmedRegularPriceState',
    null as number | null,
    (value) => numberOf(value) ?? undefined,
    NOT_SENT,
  ),
  kioskId: text('kioskIdState', NOT_SENT),
  kioskAdvertiserInfo: record<object | null>('kioskAdvertiserInfoState', null),
  submissionMeta: field(
    'eventSubmissionMetaState',
    NO_SUBMISSION_META,
    (value) => (isRow(value) ? { ...NO_SUBMISSION_META, ...value } : undefined),
    NOT_SENT,
  ),

  startDate: text('eventStartDateState'),
  endDate: text('eventEndDateState'),
  introduce: text('eventIntroduceState'),
  isAllday: flag('eventIsAlldayState'),
  openHour: text('eventOpenHourState'),
  closeHour: text('eventCloseHourState'),
  /** Null until the advertiser has said whether the weekend is open: customers are told nothing of it then. */
  isHolidayWeekend: field('eventIsHolidayWeekendState', null as boolean | null, (value) =>
    typeof value === 'boolean' ? value : undefined,
  ),
  weekendOpenHour: optional('eventWeekendOpenHourState'),
  weekendCloseHour: optional('eventWeekendCloseHourState'),

  phoneNumber: optional('eventPhoneNumberState'),
  isInquirePhone: flag('eventIsInquirePhoneState'),
  isInquireChat: flag('eventIsInquireChatState', {}, true),
  email: optional('eventEmailState'),
  isInquireEmail: flag('eventIsInquireEmailState'),
  /** The shop's own line. */
  landlinePhoneNumber: text('eventLandlinePhoneNumberState', NOT_SENT),
  isLandlineSelected: flag('eventIsLandlineSelectedState', NOT_SENT),
  /** An assistant is paid to answer customers. */
  hasChatbot: flag('eventHasChatbotState', { preview: 'aiChatbotPaid', request: null }),

  rewardEnabled: flag('eventRewardEnabledState', { preview: 'reward_enabled', request: 'reward_enabled' }, true),
  rewardType: field('eventRewardTypeState', 'visit', (value) => textOf(value) || undefined, {
    preview: null,
    request: 'reward_type',
  }),
  rewardPoint: field(
    'eventRewardPointState',
    POINT_PER_PARTICIPANT as number,
    (value) => numberOf(value) ?? undefined,
    {
      preview: 'reward_point',
      request: 'reward_point',
    },
  ),
};

export type FormFieldName = keyof typeof formFields;

/** A registration as its form holds it. */
export type RegistrationForm = {
  [Name in FormFieldName]: (typeof formFields)[Name] extends Field<infer Value> ? Value : never;
};

const names = Object.keys(formFields) as FormFieldName[];
const fieldOf = (name: FormFieldName) => formFields[name] as Field<unknown>;

const fieldValue = (name: FormFieldName) => readAtom(fieldOf(name).atom);

const formWith = (value: (name: FormFieldName) => unknown) =>
  Object.fromEntries(names.map((name) => [name, value(name)])) as RegistrationForm;

export const readForm = (): RegistrationForm => formWith(fieldValue);

export const isSameForm = (one: RegistrationForm, other: RegistrationForm): boolean =>
  names.every((name) => one[name] === other[name]);

/** The form that a draft was made from; what the draft doesn't say is empty. */
export const formOf = (draft: unknown): RegistrationForm =>
  formWith((name) => fieldOf(name).read(isRow(draft) ? draft[name] : undefined) ?? fieldOf(name).atom.default);

/** What is sold, and for how much: true only of each other, so they are written together. */
export type OfferField =
  'productName' | 'originPrice' | 'salePercent' | 'salePrice' | 'kioskConfirmedRegularPrice' | 'canonicalSubject';

/** What of a form may be written field by field. `offer/writeOffer.ts` writes the rest. */
export type FormPart = Partial<Omit<RegistrationForm, OfferField>> & { [Name in OfferField]?: never };

/** Any fields. `scripts/checkHouse.ts` names who may write those of an offer. */
export function writeFields(values: Partial<RegistrationForm>): void {
  for (const name of names) if (name in values) writeAtom(fieldOf(name).atom, () => values[name]);
}

export const writeForm = (values: FormPart): void => writeFields(values);

/** Puts a whole form in the place of the present one. */
export const restoreForm = (form: RegistrationForm): void => writeFields(form);

/** Fills what is still empty with what somebody proposes, and answers what it filled. */
export function proposeForm(proposal: FormPart): FormPart {
  const taken = names.filter((name) => !isMissing(proposal[name]) && isMissing(fieldValue(name)));
  const filled: FormPart = Object.fromEntries(taken.map((name) => [name, proposal[name]]));
  writeForm(filled);
  return filled;
}

/** Empties the named fields, or all of them. */
export function resetForm(...chosen: FormFieldName[]): void {
  for (const name of chosen.length > 0 ? chosen : names) resetAtom(fieldOf(name).atom);
}

type Target = 'preview' | 'request';
type FieldOf<Name extends FormFieldName> = (typeof formFields)[Name];
type NameIn<To extends Target, Name extends FormFieldName> =
  FieldOf<Name> extends Record<To, infer Named> ? Extract<Named, string> : Name;
type Tagged<Value> = Value extends ChosenRow ? string : Value;
type SentValue<To extends Target, Name extends FormFieldName> = To extends 'request'
  ? FieldOf<Name> extends { isOptional: true }
    ? string | null
    : Tagged<RegistrationForm[Name]>
  : Tagged<RegistrationForm[Name]>;

/** What `formAs` makes of the form: a field that gets another name here is missed wherever it was read. */
type FormAs<To extends Target> = {
  [Name in FormFieldName as NameIn<To, Name>]: SentValue<To, Name>;
} & { radiusKm?: number };

/** The form in the words of the preview or the request. Rows of tables travel as their tag. */
export function formAs<To extends Target>(target: To, form: RegistrationForm): FormAs<To> {
  const travelling = names.flatMap((name) => {
    const { [target]: as = name, isOptional } = fieldOf(name);
    const value = isRow(form[name]) && 'tag' in form[name] ? form[name].tag : form[name];
    const travels = target === 'request' && isOptional ? textOf(value) || null : value;
    return as === null ? [] : [[as, travels]];
  });
  const { radiusKm, radiusConfirmed } = form.locationShowRange || {};
  const reach = radiusConfirmed ? { radiusKm } : {};
  return { ...Object.fromEntries(travelling), ...reach } as FormAs<To>;
}
