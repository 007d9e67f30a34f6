import { idState } from '@/core/atoms/member';
import { atom, readAtom, writeAtom } from '@/core/atoms/store';
import { keepsDrafts } from '@/core/config/abilities';
import { type MemberId, sameMember } from '@/core/records/member';
import {
  asideOf,
  loadTempRewardMarketInfo,
  moveTempRewardMarketInfo,
  removeTempRewardMarketInfo,
  saveTempRewardMarketInfo,
} from '@/core/storage/eventDraft';
import { messageOf } from '@/core/values/messageOf';
import { isEmptyString, type Row } from '@/core/values/read';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { type RegistrationForm, readForm } from '../form/formFields';
import { getStepHistory } from '../funnel/flowContext';
import { buildDraft, isWorthKeeping, ownedEventDraftResumeStep } from './draftRecord';

/** "next_EventAdd3" was said on leaving step 3. */
function stepOf(reason = ''): number | null {
  const step = Number(/EventAdd(\d+)/.exec(reason)?.[1]);
  return step >= 1 && step <= 11 ? step : null;
}

function ownerOf({ myId }: EventAddRouteParams): MemberId {
  const owner = readAtom(idState);
  if (!owner || (myId && !sameMember(myId, owner))) throw new Error('OWNED_DRAFT_OWNER_REQUIRED');
  return owner;
}

/** The form as the member's draft holds it; null while there is no draft of this registration. */
const keptFormState = atom<RegistrationForm | null>({
  key: 'registrationKeptFormState',
  lasts: 'session',
  default: null,
});

export const noteKeptForm = (form: RegistrationForm | null): void => writeAtom(keptFormState, form);
export const getKeptForm = (): RegistrationForm | null => readAtom(keptFormState);

/**
 * The one way in which a registration is kept: all of its form, under its member. Fails with a code when it wasn't;
 * then the member's former draft is still there. False when the form holds nothing to keep, and nothing was touched.
 */
export async function keepDraft(params: EventAddRouteParams, reason = ''): Promise<boolean> {
  const owner = ownerOf(params);
  const form = readForm();
  if (!isWorthKeeping(form)) return false;
  const resumeStep = stepOf(reason) ?? stepOf(getStepHistory().findLast(stepOf)) ?? 1;
  const { eventKind, communityType } = form;
  const flowParams = { ...params, myId: owner, eventKind, communityType, resumeStep, autoSubmit: false };
  await saveTempRewardMarketInfo(owner, buildDraft(form, flowParams));
  noteKeptForm(form);
  return true;
}

export type SavedDraft = { saved: false } | { saved: true; readbackVerified: true; imageCount: number };

/** Keeps the form before a move, where the build does so. Nobody moves when it fails. */
export async function persistOwnedEventDraftNow(params: EventAddRouteParams, reason = 'nav'): Promise<SavedDraft> {
  if (!keepsDrafts) return { saved: false };
  ownerOf(params);
  const { title, images } = readForm();
  if (isEmptyString(title)) return { saved: false };
  await keepDraft(params, reason);
  return { saved: true, readbackVerified: true, imageCount: images.length };
}

export interface ResumableDraft {
  draft: Row;
  /** 1 to 11. */
  step: number;
}

/** The draft of the registration that the member was last busy with; null when there is none. */
export async function loadLatestDraft(): Promise<ResumableDraft | null> {
  const owner = readAtom(idState);
  const draft = owner ? await loadTempRewardMarketInfo(owner) : null;
  const step = ownedEventDraftResumeStep(draft, owner);
  return draft && step ? { draft, step } : null;
}

/** What the member can go on with, the one that was set aside included; null when there is nothing. */
export async function loadOwnDraft(): Promise<ResumableDraft | null> {
  const draft = await loadLatestDraft();
  const owner = readAtom(idState);
  if (draft || !owner) return draft;
  await moveTempRewardMarketInfo(asideOf(owner), owner).catch(logFailure);
  return loadLatestDraft();
}

/** Once its event was accepted, or when the member doesn't want it any more. */
export const removeOwnDraft = (): Promise<void> => {
  noteKeptForm(null);
  return removeTempRewardMarketInfo(readAtom(idState)).catch(logFailure);
};

/** Makes room for another registration: the draft is offered again when that one is done. */
export const setOwnDraftAside = (): Promise<void> => {
  const owner = readAtom(idState);
  noteKeptForm(null);
  return moveTempRewardMarketInfo(owner, asideOf(owner)).catch(logFailure);
};

const logFailure = (error: unknown) => console.warn('[EVENT_DRAFT]', messageOf(error));
