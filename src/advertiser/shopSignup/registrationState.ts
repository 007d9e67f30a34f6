import { type Changes, changesSince, filledOf, hasValues, NO_VALUES, ontoBusiness, type ReviewValues } from './review';

export type Phase = 'opening' | 'welcome' | 'analyzing' | 'review' | 'processing' | 'complete';

/** What can be asked about some of the fields while the member goes on writing. */
const ASKED_ABOUT = {
  place: ['address'],
  contact: ['phone'],
  business: ['businessNumber', 'businessOpenDate', 'ownerName', 'businessName'],
} as const satisfies Record<string, readonly (keyof ReviewValues)[]>;

export type Topic = keyof typeof ASKED_ABOUT;

/** What the member reads, beside the fields that it is about. Without a topic it is about the whole page. */
export interface Feedback {
  text: string;
  about?: Topic;
  isProblem?: boolean;
}

export interface FieldAnswer {
  changes?: Changes;
  text?: string;
  isProblem?: boolean;
}

export interface RegistrationState {
  phase: Phase;
  values: ReviewValues;
  /** What the member wrote themselves: it stays where a photo says nothing. */
  own: Changes;
  /** The business as it is registered, as far as this phone or the server has said. */
  known: ReviewValues;
  isKnownByServer: boolean;
  /** Whether the values came from a photo that could be read. */
  isRead: boolean;
  /** A photo that couldn't be read, for another try. */
  unreadPhoto: string | null;
  /** Whether the member chose to write everything themselves. */
  isManual: boolean;
  /** Whether the member, or a photo, has changed something that isn't registered yet. */
  isUnfinished: boolean;
  /** The tax office knows no such business: something has to be corrected first. */
  isRefused: boolean;
  /** The number of the question whose answer is still to come. */
  asking: Partial<Record<Topic, number>>;
  feedback: Feedback | null;
}

export const START: RegistrationState = {
  phase: 'opening',
  values: NO_VALUES,
  own: {},
  known: NO_VALUES,
  isKnownByServer: false,
  isRead: false,
  unreadPhoto: null,
  isManual: false,
  isUnfinished: false,
  isRefused: false,
  asking: {},
  feedback: null,
};

/** Lays changes over the values as they are now; a correction is worth another look at the tax office. */
export function withCorrections(
  now: RegistrationState,
  changes: Changes,
  feedback: Feedback | null,
): RegistrationState {
  const asking = Object.entries(now.asking).filter(
    ([topic]) => !ASKED_ABOUT[topic as Topic].some((name) => name in changes),
  );
  return {
    ...now,
    values: { ...now.values, ...changes },
    own: { ...now.own, ...changes },
    ...{ isUnfinished: true, isRefused: false, feedback },
    // A question about a field that has been changed since is given up.
    asking: Object.fromEntries(asking),
  };
}

/** An answer counts unless its fields were changed, or asked about anew, since the question. */
export function withAnswer(
  now: RegistrationState,
  about: Topic,
  question: number,
  { changes, text, isProblem }: FieldAnswer,
): RegistrationState {
  if (now.asking[about] !== question) return now;
  const feedback = text ? { text, about, isProblem } : null;
  const answered = { ...now, feedback, asking: { ...now.asking, [about]: undefined } };
  return changes ? withCorrections(answered, changes, feedback) : answered;
}

/** What the server says of the business takes the place of what was known; the member's changes stay. */
export function withBusiness(now: RegistrationState, business: ReviewValues): RegistrationState {
  return { ...now, phase: 'review', isKnownByServer: true, ...ontoBusiness(business, now) };
}

/** Cards write the name out further than certificates do. */
const isSameShop = ({ businessName: one }: ReviewValues, { businessName: other }: ReviewValues): boolean =>
  one !== '' && other !== '' && (one.includes(other) || other.includes(one));

/**
 * What a photo says goes over what was there; the member's own words fill its gaps, and so does another photo of the
 * same shop: the certificate has its number, the card its telephone.
 */
export function withReadPhoto(
  now: RegistrationState,
  uri: string,
  { message, values }: { message: string; values: ReviewValues | null },
): RegistrationState {
  const shown: RegistrationState = {
    ...now,
    phase: 'review',
    isManual: false,
    isRead: values !== null,
    unreadPhoto: values ? null : uri,
    feedback: { text: message, isProblem: values === null },
  };
  if (!values) return shown;
  const isMore = isSameShop(now.values, values);
  const beneath = isMore ? now.values : now.isKnownByServer ? now.known : NO_VALUES;
  const rawText = isMore ? `${now.values.rawText}\n${values.rawText}`.trim() : values.rawText;
  return {
    ...shown,
    values: { ...beneath, ...now.own, ...filledOf({ ...values, rawText }) },
    ...{ isRefused: false, isUnfinished: true, asking: {} },
  };
}

/** The form for writing by hand. It begins with what was typed, read or registered before. */
export function byHand(now: RegistrationState): RegistrationState {
  const beneath = now.isKnownByServer ? now.known : NO_VALUES;
  const values = now.isUnfinished ? now.values : beneath;
  return {
    ...now,
    ...{ phase: 'review', values, own: now.isUnfinished ? filledOf(values) : {} },
    ...{ isManual: true, isRead: false, isRefused: false, feedback: null },
  };
}

/** How it begins with a business that is known, and with what was written of it before. */
export function resumed(known: ReviewValues, written: Changes | null): Partial<RegistrationState> {
  const values = { ...known, ...written };
  const isUnfinished = Object.keys(changesSince(known, values)).length > 0;
  return {
    ...{ known, values, isUnfinished, isManual: isUnfinished },
    own: isUnfinished && written ? written : {},
    phase: hasValues(values) ? 'review' : 'welcome',
  };
}
