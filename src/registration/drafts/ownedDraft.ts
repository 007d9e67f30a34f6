import { idState } from '@/core/atoms/member';
import { atom, readAtom, writeAtom } from '@/core/atoms/store';
import { keepsDrafts } from '@/core/config/abilities';
import { inOrder } from '@/core/inOrder';
import { type MemberId, sameMember } from '@/core/records/member';
import { ownKey } from '@/core/storage/entryKey';
import {
  giveUpTempRewardMarketInfo,
  hasPassingAddress,
  loadAllTempRewardMarketInfo,
  loadTempRewardMarketInfo,
  markTempRewardMarketInfoSaved,
  removeTempRewardMarketInfo,
  saveTempRewardMarketInfo,
} from '@/core/storage/eventDraft';
import { parseOrForget } from '@/core/storage/keyValueStore';
import { messageOf } from '@/core/values/messageOf';
import { isEmptyString, isRow, type Row, readRecord, readText } from '@/core/values/read';
import { followOffer, recogniseOwnTexts } from '@/eventForm/copy/ownTexts';
import { getStepHistory } from '@/eventForm/flowContext';
import {
  formOf,
  isSameForm,
  type RegistrationForm,
  readForm,
  resetForm,
  restoreForm,
  writeForm,
} from '@/eventForm/formFields';
import { joinForms, tellJoined } from '@/eventForm/joinForms';
import { newTraceId } from '@/eventForm/newTraceId';
import { callOtherTabs, hearOtherTabs } from '@/platform/otherTabs';
import { tabMemory } from '@/platform/tabMemory';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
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

interface Kept {
  form: RegistrationForm;
  savedAt: string;
}

/** The form as it was when its draft was saved or read last by this tab. */
const keptState = atom<Kept | null>({ key: 'registrationKeptFormState', lasts: 'session', default: null });

export const noteKeptForm = (form: RegistrationForm, savedAt: string): void => writeAtom(keptState, { form, savedAt });

function keptOf(draftId: string): Kept | null {
  const kept = readAtom(keptState);
  return kept?.form.draftId === draftId ? kept : null;
}

/** The form as the draft of this registration holds it; null while there is none. */
export const getKeptForm = (): RegistrationForm | null => keptOf(readForm().draftId)?.form ?? null;

/** Gives the registration its ids, unless it has them. All tabs that go on with its draft share them. */
export function nameRegistration(): void {
  const { draftId, traceId } = readForm();
  const id = newTraceId();
  writeForm({ draftId: draftId || id, traceId: traceId || id });
}

/** What is written from now on is another registration, also where it goes on with the same form. */
export const leaveOwnDraft = (): void => resetForm('draftId', 'traceId', 'isPutAside');

function draftMaker(params: EventAddRouteParams, owner: MemberId, reason: string) {
  const resumeStep = stepOf(reason) ?? stepOf(getStepHistory().findLast(stepOf)) ?? 1;
  return (form: RegistrationForm) => {
    const { eventKind, communityType } = form;
    return buildDraft(form, { ...params, myId: owner, eventKind, communityType, resumeStep, autoSubmit: false });
  };
}

/**
 * Two tabs that go on with one draft are views of one registration: what the other one has saved is taken up, beneath
 * what was changed here since. Answers the form; it is `left` where the member is busy with another one by now.
 */
async function joinOtherTab(owner: MemberId, left: RegistrationForm): Promise<RegistrationForm> {
  const known = keptOf(left.draftId);
  const draft = known && (await loadTempRewardMarketInfo(owner, left.draftId, known.savedAt));
  const isOpen = readForm().draftId === left.draftId;
  const form = isOpen ? readForm() : left;
  if (!draft) return form;
  const newer = formOf(draft);
  const joined = joinForms(form, known.form, newer);
  noteKeptForm(newer, readText(draft, 'savedAt'));
  if (isOpen) {
    restoreForm(joined);
    recogniseOwnTexts([joined, form, newer]);
    followOffer();
    tellJoined(form, joined);
    return readForm();
  }
  return joined;
}

const DRAFT_SAVED = 'event draft saved';

/** A save of this tab that is still under way is no news from another one. */
const inTurn = <T>(work: () => Promise<T>) => inOrder('registration', work);

/** Takes up what another tab has saved of this registration. */
export async function takeUpOtherTab(): Promise<void> {
  const owner = readAtom(idState);
  if (owner && getKeptForm()) await inTurn(() => joinOtherTab(owner, readForm())).catch(logFailure);
}

export const hearOfSavedDrafts = (listener: () => void) => hearOtherTabs(DRAFT_SAVED, listener);

/**
 * The one way in which a registration is kept: all of its form, under its member. Fails with a code when it wasn't;
 * then its former draft is still there. False when the form holds nothing to keep, and nothing was touched.
 * The service's own texts follow the offer first: beside another offer nobody would know them for its own later.
 */
export async function keepOwnDraft(params: EventAddRouteParams, reason = ''): Promise<boolean> {
  const owner = ownerOf(params);
  if (!isWorthKeeping(readForm())) return false;
  followOffer();
  nameRegistration();
  const left = readForm();
  const makeDraft = draftMaker(params, owner, reason);
  await inTurn(async () => {
    const form = await joinOtherTab(owner, left);
    const draft = makeDraft(form);
    await saveTempRewardMarketInfo(owner, form.draftId, draft);
    noteKeptForm(form, draft.savedAt);
  });
  callOtherTabs(DRAFT_SAVED);
  return true;
}

/** The member's own save. It stays when they give the registration up, without what they have changed since. */
export async function putDraftAside(params: EventAddRouteParams): Promise<boolean> {
  if (!isWorthKeeping(readForm())) return false;
  writeForm({ isPutAside: true });
  await keepOwnDraft(params);
  await inTurn(() => markTempRewardMarketInfoSaved(ownerOf(params), readForm().draftId));
  return true;
}

export type SavedDraft = { saved: false } | { saved: true; readbackVerified: true; imageCount: number };

/**
 * The app fills in the first step, so an advertiser who only looks at it has written nothing worth a draft. A distance
 * around the shop is always their own choice: without it the event would be shown all over the country.
 */
function hasNothingToKeep(reason: string): boolean {
  const { title, locationShowRange: range } = readForm();
  if (range !== '' && range.radiusConfirmed === true) return false;
  return isEmptyString(title) || (/^(at|back)_EventAdd1$/.test(reason) && !getKeptForm());
}

/** Keeps the form before a move, where the build does so. */
export async function persistOwnedEventDraftNow(params: EventAddRouteParams, reason = 'nav'): Promise<SavedDraft> {
  if (!keepsDrafts) return { saved: false };
  ownerOf(params);
  if (hasNothingToKeep(reason) || !(await keepOwnDraft(params, reason))) return { saved: false };
  return { saved: true, readbackVerified: true, imageCount: readForm().images.length };
}

/** The same for what has changed since: a step that was only looked at isn't where the advertiser left off. */
export async function persistChanges(params: EventAddRouteParams, reason: string): Promise<void> {
  const kept = getKeptForm();
  if (!kept || !isSameForm(kept, readForm())) await persistOwnedEventDraftNow(params, reason);
}

export interface ResumableDraft {
  draft: Row;
  /** 1 to 11. */
  step: number;
}

function resumable(draft: Row | null): ResumableDraft | null {
  const step = ownedEventDraftResumeStep(draft, readAtom(idState));
  return draft && step ? { draft, step } : null;
}

/** What the member can go on with: the named registration, or the last that they were busy with; null without any. */
export async function loadOwnDraft(draftId?: string): Promise<ResumableDraft | null> {
  const owner = readAtom(idState);
  return owner ? resumable(await loadTempRewardMarketInfo(owner, draftId)) : null;
}

/** All that the member can go on with; what they were busy with last comes first. */
export async function loadOwnDrafts(): Promise<ResumableDraft[]> {
  const owner = readAtom(idState);
  const drafts = owner ? await loadAllTempRewardMarketInfo(owner) : [];
  return drafts.map(resumable).filter((draft) => draft !== null);
}

const tabEntry = () => ownKey('quillora:registration:tab');

/** The registration of a browser's tab, and what a reload would cut off before it is saved. */
interface TabRecord {
  draftId: string;
  unsaved?: Row;
}

const rememberInTab = (record: TabRecord): void => tabMemory.keep(tabEntry(), JSON.stringify(record));

/** Notes at once what the page may not live long enough to save. Addresses of its pictures die with it. */
export function noteUnsaved(params: EventAddRouteParams, reason: string): void {
  const owner = readAtom(idState);
  followOffer();
  const kept = getKeptForm();
  const isSaved = kept ? isSameForm(kept, readForm()) : hasNothingToKeep(reason);
  if (!keepsDrafts || !owner || isSaved) {
    rememberInTab({ draftId: readForm().draftId });
    return;
  }
  nameRegistration();
  const lasting = Object.entries(draftMaker(params, owner, reason)(readForm())).filter(
    ([name, value]) => name === 'flowParams' || !hasPassingAddress(value),
  );
  rememberInTab({ draftId: readForm().draftId, unsaved: Object.fromEntries(lasting) });
}

/** The registration that this tab was busy with before a reload, to the last word. */
export async function loadDraftUnderWay(): Promise<ResumableDraft | null> {
  const owner = readAtom(idState);
  const record = parseOrForget(tabMemory.read(tabEntry()));
  if (!owner || !isRow(record)) return loadOwnDraft();
  const [draftId, unsaved] = [readText(record, 'draftId'), readRecord(record, 'unsaved')];
  const saved = draftId ? await loadTempRewardMarketInfo(owner, draftId) : null;
  const isNewer = readText(unsaved, 'savedAt') > readText(saved, 'savedAt');
  if (!isNewer || !ownedEventDraftResumeStep(unsaved, owner)) return resumable(saved);
  // The pictures that the parameters mention are only in what was saved.
  const draft = { ...saved, ...unsaved, flowParams: saved?.flowParams ?? unsaved?.flowParams };
  await saveTempRewardMarketInfo(owner, draftId, draft).catch(logFailure);
  return resumable(draft);
}

/** Throws away what the member has written since their own save, or all of it. */
export async function giveUpOwnDraft(): Promise<void> {
  const [owner, { draftId }] = [readAtom(idState), readForm()];
  rememberInTab({ draftId: '' });
  if (owner && draftId) await inTurn(() => giveUpTempRewardMarketInfo(owner, draftId)).catch(logFailure);
}

/** Once its event was accepted, or when the member doesn't want it any more. */
export async function removeOwnDraft(draftId = readForm().draftId): Promise<void> {
  rememberInTab({ draftId: '' });
  if (draftId) await removeTempRewardMarketInfo(readAtom(idState), draftId).catch(logFailure);
}

const logFailure = (error: unknown) => console.warn('[EVENT_DRAFT]', messageOf(error));
