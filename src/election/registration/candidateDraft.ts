import {
  electionAiCopyMetaState,
  electionNecRegistrationBundleState,
  electionUserDeletedPrimaryImageState,
} from '@/core/atoms/electionDraft';
import { idState } from '@/core/atoms/member';
import { type Atom, atom, readAtom, resetAtom, writeAtom } from '@/core/atoms/store';
import { perSession, whileOpen } from '@/core/http/session';
import { inOrder } from '@/core/inOrder';
import type { MemberId } from '@/core/records/member';
import {
  alone,
  findDraft,
  getDraftRecord,
  giveUpDraftRecord,
  keepDraftRecord,
  markDraftSaved,
  removeDraftRecord,
  shownDraft,
} from '@/core/storage/draftRecords';
import { type EntryKey, ownKey } from '@/core/storage/entryKey';
import { hasPassingAddress } from '@/core/storage/eventDraft';
import { loadJson, parseOrForget } from '@/core/storage/keyValueStore';
import { canonicalText, isSameData } from '@/core/values/canonicalText';
import { isRow, type Row, readRecord, readText, textOf } from '@/core/values/read';
import { formFields, readForm, writeForm } from '@/eventForm/formFields';
import { joinWithParts, readsTheSame, tellJoined } from '@/eventForm/joinForms';
import { readEventAddParams, writeEventAddParams } from '@/eventForm/routeParams';
import { tabMemory } from '@/platform/tabMemory';
import { offerDraft } from '@/registration/drafts/offerDraft';
import { nameRegistration } from '@/registration/drafts/ownedDraft';
import { buildElectionFabEntryParams } from '@/registration/entry/electionEntry';
import { electionSubjectState } from '../candidate/followCandidate';
import { electionExecutiveContentState, type PledgeNote } from '../copy/executiveContent';
import { electionOwnTextsState } from '../copy/ownTexts';
import { electionPromoDraftState } from '../copy/promoDraft';
import { withoutPledges } from '../copy/withoutPledges';
import { buildElectionCandidatePage1CandidateData } from '../identity/candidateData';
import { formOfCandidate } from '../identity/candidateIdentity';
import { electionMetaOf } from '../identity/electionBundle';
import { normalizeElectionRowToEventDraft } from './listedPromotion';

/** What a candidate's promotion holds beside the form that it shares with all registrations. */
const BESIDES = Object.entries({
  electionNecBundle: electionNecRegistrationBundleState,
  aiCopyMeta: electionAiCopyMetaState,
  executiveContent: electionExecutiveContentState,
  slogans: electionPromoDraftState,
  ownTexts: electionOwnTextsState,
  subject: electionSubjectState,
}) as [name: string, state: Atom<unknown>][];

/** Whether the form holds the candidate's promotion: from then on it is newer than what is stored. */
const isUnderWayState = atom({ key: 'electionPromotionUnderWayState', lasts: 'member', default: false });

export const promotionEntry = (owner?: MemberId) => ownKey('@quillora:electionCandidateDraft:v2', owner);

function entryOfMember() {
  if (!readAtom(idState)) throw new Error('ELECTION_DRAFT_OWNER_REQUIRED');
  return promotionEntry();
}

/** All that has been entered of the promotion, and where it was begun. */
export const buildElectionCandidateDraftSnapshot = (): Row => ({
  ...readForm(),
  submitSource: readText(readEventAddParams(), 'submitSource'),
  hasDeletedPicture: readAtom(electionUserDeletedPrimaryImageState),
  ...Object.fromEntries(BESIDES.map(([name, state]) => [name, readAtom(state)])),
});

/** Older drafts tell whose words the pledge is by which of the app's own texts they hold. */
function withPledgeNote(draft: Row): Row {
  const content = readRecord(draft, 'executiveContent');
  if (!content || isRow(content.pledgeNote)) return draft;
  const { pledge, writtenPledge = pledge, toldPledges } = readRecord(draft, 'ownTexts') ?? {};
  const text = readText(readRecord(content, 'pledge'), 'full_content');
  const isTyped = text !== '' || pledge !== undefined;
  const pledgeNote: PledgeNote = {
    by: text && text === pledge ? 'app' : isTyped ? 'candidate' : 'nobody',
    written: textOf(writtenPledge),
    tells: typeof toldPledges === 'string' ? toldPledges : null,
  };
  return { ...draft, executiveContent: { ...content, pledgeNote } };
}

/** What the draft doesn't hold stays as it is. */
export function applyElectionCandidateDraftSnapshot(draft: Row): void {
  // Older drafts name the party where a meeting has its host.
  const partyName = draft.partyName ?? (readText(electionMetaOf(draft.electionNecBundle), 'partyName') || draft.host);
  const whole: Row = { ...withPledgeNote(draft), partyName };
  const held = Object.entries(formFields).map(([name, field]) => [name, field.read(whole[name])]);
  writeForm(Object.fromEntries(held.filter(([, value]) => value !== undefined)));
  // Older drafts of the commission's data hold its pledges twice.
  writeForm(withoutPledges(readForm(), readRecord(draft.electionNecBundle, 'official')));
  for (const [name, state] of BESIDES) if (isRow(whole[name])) writeAtom(state, whole[name]);
  writeAtom(electionUserDeletedPrimaryImageState, draft.hasDeletedPicture === true);
}

/** The promotion as this tab has saved or read it last. Another tab may have saved since. */
const kept = perSession(() => ({ text: '', draft: null as Row | null, savedAt: '' }));

/** A save that has begun ends before the draft is removed. */
const inTurn = <T>(work: () => Promise<T>) => inOrder('candidate', work);

function begunAt(draft: Row | null) {
  const submitSource = readText(draft, 'submitSource');
  return submitSource ? { submitSource, rm_submit_source: submitSource } : {};
}

/** Two tabs show one promotion: what another one has saved is taken up beneath what was changed in this one since. */
async function joinOtherTab(key: EntryKey, left: Row): Promise<Row> {
  const own = kept();
  const record = own.draft && (await getDraftRecord(key));
  // The candidate may have given the promotion up meanwhile, and another member may be busy with theirs.
  const isOpen = readAtom(isUnderWayState) && key === promotionEntry();
  const here = isOpen ? buildElectionCandidateDraftSnapshot() : left;
  const savedAt = readText(record?.draft, 'savedAt');
  if (!own.draft || !record || savedAt === own.savedAt) return here;
  const { savedAt: _time, ...newer } = shownDraft(record);
  const parts = BESIDES.map(([name]) => name);
  const joined = joinWithParts(parts, here, own.draft, newer);
  if (isOpen) {
    applyElectionCandidateDraftSnapshot(joined);
    writeEventAddParams({ ...readEventAddParams(), ...begunAt(joined) });
    tellJoined(here, joined);
  }
  Object.assign(own, { draft: newer, savedAt, ...(readsTheSame(joined, newer) && { text: canonicalText(joined) }) });
  return joined;
}

/** Fails when the draft wasn't kept; the former one is still there then, but never comes back over the newer form. */
export async function saveElectionCandidateDraft(): Promise<void> {
  writeAtom(isUnderWayState, true);
  // Tabs that go on with the same promotion send it under one id, and so only once.
  nameRegistration();
  const key = entryOfMember();
  const left = buildElectionCandidateDraftSnapshot();
  const own = kept();
  await inTurn(async () => {
    const draft = await joinOtherTab(key, left);
    const text = canonicalText(draft);
    // Pictures are not read again where nothing has changed.
    if (text === own.text) return;
    const savedAt = new Date().toISOString();
    await keepDraftRecord(key, { ...draft, savedAt }, 'ELECTION_DRAFT_READBACK_MISMATCH');
    Object.assign(own, { text, draft, savedAt });
  });
}

/** The candidate's own save. It stays when they give the promotion up, without what they have changed since. */
export async function putElectionDraftAside(): Promise<void> {
  writeForm({ isPutAside: true });
  const key = entryOfMember();
  await saveElectionCandidateDraft();
  await inTurn(() => alone(key, () => markDraftSaved(key)));
}

/** Notes at once what a reload would cut off before it is saved. Addresses of pictures die with the page. */
export function noteUnsavedPromotion(): void {
  const known = kept().draft;
  const unsaved = Object.entries(buildElectionCandidateDraftSnapshot()).filter(
    ([name, value]) => !isSameData(value, known?.[name]) && !hasPassingAddress(value),
  );
  tabMemory.keep(
    entryOfMember(),
    JSON.stringify({ ...Object.fromEntries(unsaved), savedAt: new Date().toISOString() }),
  );
}

/**
 * Older versions lent the candidate's fields to the pages on which a company registers: its name may stand in them, or
 * nothing once it was given up. The promotion still knows of whom it speaks.
 */
function withOwnCandidate(draft: Row, company: unknown): Row {
  const name = readText(draft, 'businessName');
  const isCompanys = name !== '' && name === readText(company, 'name');
  const known = buildElectionCandidatePage1CandidateData(draft.subject);
  if (!known.candidateName || name === known.candidateName || (name && !isCompanys)) return draft;
  const own: Row = isCompanys ? {} : draft;
  return {
    ...draft,
    ...formOfCandidate({
      candidateName: known.candidateName,
      candidateAddress: readText(own, 'adress') || known.candidateAddress,
      districtName: readText(own, 'detailAdress') || known.districtName,
      homepageUrl: readText(own, 'homepageUrl') || known.homepageUrl,
    }),
    coordinate: own.coordinate ?? '',
    youtubeUrl: [known.officialYoutubeUrl, known.subYoutubeUrl],
  };
}

/** Null when there is none. */
export async function loadElectionCandidateDraft(): Promise<Row | null> {
  const key = entryOfMember();
  const [draft, company] = await whileOpen(
    Promise.all([findDraft(key), loadJson(ownKey('quillora:companySignup')).catch(() => null)]),
  );
  return draft && withOwnCandidate(draft, company);
}

/** The draft to the last word that this tab has noted before a reload. */
function withUnsaved(saved: Row | null): Row | null {
  const unsaved = parseOrForget(tabMemory.read(entryOfMember()));
  // Noted in the very millisecond of a save, it says no less than that.
  const isAsNew = readText(unsaved, 'savedAt') >= readText(saved, 'savedAt');
  return isAsNew && isRow(unsaved) ? { ...saved, ...unsaved } : saved;
}

/** A reload forgets where the promotion was begun, too. */
const resumeFlow = (draft: Row | null): void =>
  writeEventAddParams(buildElectionFabEntryParams({ ...begunAt(draft), ...readEventAddParams() }));

/** From a listed promotion the next one can be begun. */
function draftOfListed(): Row | null {
  const { candidateRow, inventoryRow } = readEventAddParams();
  const row = candidateRow ?? inventoryRow;
  return row ? normalizeElectionRowToEventDraft(row) : null;
}

/** What the member has written last, be it stored or not; null when there is nothing. */
export const findElectionPromotion = async (): Promise<Row | null> =>
  readAtom(isUnderWayState) ? buildElectionCandidateDraftSnapshot() : loadElectionCandidateDraft();

/** A candidate who gave a promotion up after saving it is asked whether to take it up, delete it or leave it. */
async function isWanted(draft: Row): Promise<boolean> {
  if (draft.isGivenUp !== true) return true;
  const answer = await offerDraft(draft);
  if (answer === 'remove') await dropPromotion(removeDraftRecord);
  return answer === 'take';
}

/** Brings a promotion back that was left off earlier. False when there is none, or the candidate is busy with it. */
export async function restoreElectionDraftIfNeeded(): Promise<boolean> {
  if (readAtom(isUnderWayState)) return false;
  const untouched = buildElectionCandidateDraftSnapshot();
  const found = await loadElectionCandidateDraft();
  const saved = found && (await isWanted(found)) ? found : null;
  const draft = withUnsaved(saved) ?? draftOfListed();
  if (readAtom(isUnderWayState)) return false;
  writeAtom(isUnderWayState, true);
  if (draft) applyElectionCandidateDraftSnapshot(draft);
  resumeFlow(draft);
  const { savedAt: _time, isGivenUp: _mark, ...known } = saved ?? untouched;
  Object.assign(kept(), { draft: known, savedAt: readText(found, 'savedAt') });
  return draft !== null;
}

function dropPromotion(drop: (key: EntryKey) => Promise<void>): Promise<void> {
  const key = entryOfMember();
  Object.assign(kept(), { text: '', draft: null, savedAt: '' });
  tabMemory.forget(key);
  return inTurn(() => alone(key, () => drop(key)));
}

const leaveSaved = (key: EntryKey) => giveUpDraftRecord(key, { isGivenUp: true });

/** Throws away what the candidate has written since their own save, or all of it. */
export const giveUpElectionCandidateDraft = (): Promise<void> => dropPromotion(leaveSaved);

/** Once it has gone out. An earlier promotion that the candidate had saved waits for them. */
export function removeElectionCandidateDraft(): Promise<void> {
  const { draftId } = readForm();
  return dropPromotion(async (key) => {
    const saved = (await getDraftRecord(key))?.asSaved;
    const isOther = saved !== undefined && draftId !== '' && saved.draft.draftId !== draftId;
    await (isOther ? leaveSaved(key) : removeDraftRecord(key));
  });
}

/** Empties what the promotion holds beside the form. */
export function forgetElectionPromotion(): void {
  for (const [, state] of BESIDES) resetAtom(state);
  resetAtom(isUnderWayState);
  resetAtom(electionUserDeletedPrimaryImageState);
}
