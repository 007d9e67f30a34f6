import type { EventAddDraft } from '@/advertiser/shopSignup/shopHandover';
import { type Atom, atom, readAtom, resetAtom, writeAtom } from '@/core/atoms/store';
import type { Row } from '@/core/values/read';
import type { AIEventResult } from '@/core/wire/rest/aiCopy';
import { forgetBesides } from './besideForm';
import { resetForm } from './formFields';
import { clearAllEventAddParams } from './routeParams';

/**
 * What the screens before the first step found out, kept at hand for those that follow. Nobody reads more of it than
 * `eventAddDraft` yet.
 */
export interface RegistrationScratch {
  advertiserId: string | number | null;
  draftId: string | number | null;
  businessName: string;
  address: string;
  ownerName?: string;
  phone?: string;
  heroMenu: Row | null;
  kioskJson: Row | null;
  eventAddDraft?: EventAddDraft;
}

interface AutofillMark {
  /** When, in milliseconds. */
  at: number;
  filled?: number;
  source?: string;
  heroMenu?: string;
  /** What was written, to be recognised as long as nobody changes it. */
  text?: string;
  /** Which of the texts that there are for one offer. */
  variant?: number;
  /** It came along with the offer: only the amounts that it names can follow. */
  isBrought?: boolean;
  /** The title that this one stands in for while nothing is taken off the price. */
  waiting?: string;
}

const LONGEST_HISTORY = 24;

const scratchState = atom<RegistrationScratch>({
  key: 'registrationScratchState',
  lasts: 'member',
  default: { advertiserId: null, draftId: null, businessName: '', address: '', heroMenu: null, kioskJson: null },
});
const stepHistoryState = atom<readonly string[]>({ key: 'registrationStepHistoryState', lasts: 'member', default: [] });
const autofillLogState = atom<Partial<Record<string, AutofillMark>>>({
  key: 'registrationAutofillLogState',
  lasts: 'member',
  default: {},
});

interface Suggestion {
  /** The shop that they were made for. */
  about: string;
  answers: Promise<Partial<AIEventResult> | null>[];
}

/** The events that were written for this shop. One may be enough for all steps, or each has its own. */
export const suggestionState = atom<Suggestion | null>({
  key: 'registrationSuggestionState',
  lasts: 'member',
  default: null,
});

export const getRegistration = (): RegistrationScratch => readAtom(scratchState);

export const setRegistration = (found: Partial<RegistrationScratch>): void =>
  writeAtom(scratchState, (known) => ({ ...known, ...found }));

/** The last steps that were opened, the newest at the end. */
export const getStepHistory = (): readonly string[] => readAtom(stepHistoryState);

export const recordStep = (screen: string): void =>
  writeAtom(stepHistoryState, (steps) => [...steps, screen].slice(-LONGEST_HISTORY));

/** The steps and fields that were filled for the advertiser. */
export const getAutofillLog = () => readAtom(autofillLogState);

export const markAutofill = (screen: string, details: Omit<AutofillMark, 'at'> = {}): void =>
  writeAtom(autofillLogState, (log) => ({ ...log, [screen]: { ...details, at: Date.now() } }));

/** Nothing of a registration that was accepted or given up shows in the next one; a stored draft stays. */
export function endRegistration(): void {
  resetForm();
  forgetBesides();
  clearAllEventAddParams();
  for (const state of [scratchState, stepHistoryState, autofillLogState, suggestionState]) {
    resetAtom<unknown>(state as Atom<unknown>);
  }
}
