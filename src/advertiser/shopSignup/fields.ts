import { isRow, type Row, textOf } from '@/core/values/read';
import { SHOP_LENGTHS } from '../shopRules';

interface FieldRule {
  /** Its name in the confirmed payload. */
  payloadKey: string;
  required: boolean;
}

/** What is asked of an advertiser, in the order in which gaps are named. */
export const ADVERTISER_REGISTRATION_FIELDS = {
  businessName: { payloadKey: 'businessName', required: true },
  address: { payloadKey: 'address', required: true },
  phone: { payloadKey: 'phone', required: false },
  email: { payloadKey: 'email', required: false },
  ownerName: { payloadKey: 'ownerName', required: false },
  homepage: { payloadKey: 'homepageUrl', required: false },
} as const satisfies Record<string, FieldRule>;

export type RegistrationFieldKey = keyof typeof ADVERTISER_REGISTRATION_FIELDS;

const KEYS = Object.keys(ADVERTISER_REGISTRATION_FIELDS) as RegistrationFieldKey[];
const ruleOf = (key: RegistrationFieldKey): FieldRule => ADVERTISER_REGISTRATION_FIELDS[key];

const SOURCES = ['account_verified_phone', 'manual', 'business_card_ocr', 'ai_chat', 'verified'] as const;
type Source = (typeof SOURCES)[number];

type VerificationStatus = 'verified' | 'user_confirmed' | 'needs_review' | 'required_missing';

export interface AdvertiserRegistrationField {
  value: string;
  source: Source;
  /** From 0 to 1; null unless something was read or guessed. */
  confidence: number | null;
  verificationStatus: VerificationStatus;
}

const CONTACT_KINDS = ['verified_signup_phone', 'verified_changed_phone', 'in_app_chat', 'verified_email'] as const;

/** How the advertiser can be reached. */
export interface AdvertiserContactMethod {
  kind: (typeof CONTACT_KINDS)[number] | null;
  consent: boolean;
  verificationStatus: Exclude<VerificationStatus, 'required_missing'>;
  display: string;
}

export type AdvertiserRegistrationDraft = Record<RegistrationFieldKey, AdvertiserRegistrationField> & {
  contactMethod: AdvertiserContactMethod;
};

/** Readers and servers send a page as a text, as a record or as a list of either. */
export function normalizeRegistrationChannel(value: unknown): string {
  if (Array.isArray(value)) return value.map(normalizeRegistrationChannel).find(Boolean) ?? '';
  if (!isRow(value)) return textOf(value).replace(/\s+/g, ' ');
  const { url, href, channelUrl, homepage, name } = value;
  return normalizeRegistrationChannel([url, href, channelUrl, homepage, name]);
}

const normalizeValue = (key: RegistrationFieldKey, value: unknown): string =>
  (key === 'homepage' ? normalizeRegistrationChannel(value) : textOf(value)).slice(0, SHOP_LENGTHS.record[key]);

const CONFIRMED: VerificationStatus[] = ['user_confirmed', 'verified'];
const OWN_STATUS: Record<Source, VerificationStatus> = {
  verified: 'verified',
  account_verified_phone: 'verified',
  manual: 'user_confirmed',
  business_card_ocr: 'needs_review',
  ai_chat: 'needs_review',
};

export function createRegistrationField(
  key: RegistrationFieldKey,
  given: unknown,
  givenSource: string = 'manual',
  confidence: number | null = null,
): AdvertiserRegistrationField {
  const source = SOURCES.find((known) => known === givenSource) ?? 'manual';
  const value = normalizeValue(key, given);
  const isGuess = source === 'business_card_ocr' || source === 'ai_chat';
  const whenEmpty = ruleOf(key).required ? 'required_missing' : 'needs_review';
  return {
    value,
    source,
    confidence: isGuess ? confidence : null,
    verificationStatus: value ? OWN_STATUS[source] : whenEmpty,
  };
}

export function normalizeContactMethod(given: unknown): AdvertiserContactMethod {
  const record: Row = isRow(given) ? given : {};
  const kind = CONTACT_KINDS.find((known) => known === record.kind) ?? null;
  const said = textOf(record.verificationStatus);
  const byKind = kind === null || kind === 'in_app_chat' ? 'needs_review' : 'verified';
  return {
    kind,
    consent: record.consent === true,
    verificationStatus: said === 'user_confirmed' || said === 'verified' ? said : byKind,
    display: textOf(record.display).slice(0, 64),
  };
}

export function isConfirmedContactMethod(given: unknown): boolean {
  const { kind, consent, verificationStatus } = normalizeContactMethod(given);
  return kind !== null && consent && CONFIRMED.includes(verificationStatus);
}

/** The fields of a business, all from one source. */
export function createAdvertiserRegistrationDraft(
  record: Row = {},
  source = 'manual',
  confidence: number | null = null,
): AdvertiserRegistrationDraft {
  const fields = KEYS.map((key) => [key, createRegistrationField(key, record[key], source, confidence)]);
  return { ...Object.fromEntries(fields), contactMethod: normalizeContactMethod(record.contactMethod) };
}

export interface AdvertiserRegistrationValidation {
  values: Record<RegistrationFieldKey, string>;
  missing: (RegistrationFieldKey | 'contact')[];
  /** Read or guessed, and confirmed by nobody. */
  needsReview: RegistrationFieldKey[];
  contactMethod: AdvertiserContactMethod;
  canSubmit: boolean;
}

export function validateAdvertiserRegistrationDraft(
  draft: Partial<AdvertiserRegistrationDraft> = {},
): AdvertiserRegistrationValidation {
  const values = Object.fromEntries(KEYS.map((key) => [key, normalizeValue(key, draft[key]?.value)])) as Record<
    RegistrationFieldKey,
    string
  >;
  const contactMethod = normalizeContactMethod(draft.contactMethod);
  const isReachable = Boolean(values.phone || values.email) || isConfirmedContactMethod(contactMethod);
  const isConfirmed = (key: RegistrationFieldKey) =>
    CONFIRMED.includes(draft[key]?.verificationStatus ?? 'needs_review');
  const missing = [
    ...KEYS.filter((key) => ruleOf(key).required && !values[key]),
    ...(isReachable ? [] : (['contact'] as const)),
  ];
  const needsReview = KEYS.filter((key) => values[key] && !isConfirmed(key));
  return { values, missing, needsReview, contactMethod, canSubmit: missing.length + needsReview.length === 0 };
}

export interface ConfirmedAdvertiserPayload {
  profile: Record<string, string>;
  contactMethod: AdvertiserContactMethod;
  fieldSources: Partial<Record<RegistrationFieldKey, string>>;
}

/** Something is missing, or was read and never confirmed: `validation` says what. */
export class ReviewRequiredError extends Error {
  readonly code = 'ADVERTISER_REGISTRATION_REVIEW_REQUIRED';
  readonly validation: AdvertiserRegistrationValidation;

  constructor(validation: AdvertiserRegistrationValidation) {
    super('ADVERTISER_REGISTRATION_REVIEW_REQUIRED');
    this.validation = validation;
  }
}

/** What the advertiser stands for with an approval. Fails with `ReviewRequiredError` while that isn't whole. */
export function buildConfirmedAdvertiserPayload(
  draft: Partial<AdvertiserRegistrationDraft> = {},
): ConfirmedAdvertiserPayload {
  const validation = validateAdvertiserRegistrationDraft(draft);
  if (!validation.canSubmit) throw new ReviewRequiredError(validation);
  const { values, contactMethod } = validation;
  const sourceOf = (source: Source) => (source === 'manual' ? 'user_edit' : source);
  return {
    profile: Object.fromEntries(KEYS.map((key) => [ruleOf(key).payloadKey, values[key]])),
    contactMethod,
    fieldSources: Object.fromEntries(KEYS.flatMap((key) => (draft[key] ? [[key, sourceOf(draft[key].source)]] : []))),
  };
}

/** The member's own word for one field: whoever wrote it before, it counts as confirmed. */
export function confirmAdvertiserRegistrationField(
  draft: AdvertiserRegistrationDraft,
  key: RegistrationFieldKey,
  value: unknown,
): AdvertiserRegistrationDraft {
  if (!(key in ADVERTISER_REGISTRATION_FIELDS)) return draft;
  const source = draft[key]?.source === 'verified' ? 'verified' : 'manual';
  return { ...draft, [key]: createRegistrationField(key, value, source) };
}
