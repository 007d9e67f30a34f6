/*
 * Turns the server's answer into a filled registration form. The answer holds up to three rows:
 * the written draft, what is known of the candidate, and a quiz. The draft is first mapped to form
 * fields; then the candidate's data is written, the filled fields of the draft go over it, and the
 * title, the bundle, the introduction and the quiz follow. All of this ends in shared state, and
 * only the candidate is handed back.
 */
import { eventRegistrationElectionTabState } from '@/core/atoms/electionDraft';
import { writeAtom } from '@/core/atoms/store';
import { type Row, readAnswer, readList, readRecord, readText, textOf } from '@/core/values/read';
import { filterElectionPhotoUrls } from '@/event/photoAddresses';
import { locationShowRange } from '@/eventForm/categories';
import { type ChosenRow, type RegistrationForm, writeForm } from '@/eventForm/formFields';
import { noteOwnText } from '../copy/ownTexts';
import { commitElectionSloganToDraft } from '../copy/promoDraft';
import { withoutPledges } from '../copy/withoutPledges';
import { applyElectionCandidateDataToAtoms, buildElectionCandidatePage1CandidateData } from '../identity/candidateData';
import type { ElectionCandidateData } from '../identity/candidateIdentity';
import { beginWithKnown, changeElectionBundle, type ElectionNecRegistrationBundle } from '../identity/electionBundle';
import { renewIntroduction } from '../profile/introduction';
import { ELECTION_EVENTADD_STRATEGIC_CATEGORIES } from '../targeting/strategicCategories';

/**
 * Looks for the tag that was asked for, then for the usual one: 'culture' isn't among a
 * candidate's categories, so it ends at 'pledge'. The empty text, for when neither is there, is
 * dropped by the prefill like any other empty field.
 */
const rowOf = (rows: readonly ChosenRow[], tag: string, usual: string) =>
  rows.find((row) => row.tag === tag) ?? rows.find((row) => row.tag === usual) ?? '';

/**
 * A written promotion as the form holds it. What it leaves out is empty, or as most candidates have it. Its category
 * decides later on whether it is about policies or a meeting: that it sells no product is true of both.
 */
export function formOfNecDraft(draft: Row | null, official: Row = {}): Partial<RegistrationForm> {
  // A missing field reads as an empty text, which is what lets the opening hours below fall back
  // on theirs with ||.
  const text = (name: string) => readText(draft, name);
  const benefit = readList(draft, 'benefit').map(textOf);
  return {
    category: rowOf(ELECTION_EVENTADD_STRATEGIC_CATEGORIES, text('categoryTag'), 'pledge'),
    locationShowRange: rowOf(locationShowRange, text('locationShowRangeTag'), 'nationwide'),
    title: text('title'),
    ...withoutPledges({ copywrite: text('copywrite'), benefit }, official),
    introduce: text('introduce'),
    name: text('name'),
    target: text('target'),
    method: text('method'),
    // A draft names the party, which nobody has asked.
    host: text('name'),
    organizer: text('name'),
    productName: text('productName'),
    originPrice: text('originPrice'),
    salePrice: text('salePrice'),
    salePercent: text('salePercent'),
    startDate: text('startDate'),
    endDate: text('endDate'),
    isAllday: draft?.isAllday !== false,
    openHour: text('openHour') || '09:00',
    closeHour: text('closeHour') || '22:00',
    isHolidayWeekend: readAnswer(draft, 'isHolidayWeekend'),
    weekendOpenHour: text('weekendOpenHour'),
    weekendCloseHour: text('weekendCloseHour'),
  };
}

/**
 * Where several names are given, the first that has a text counts: an officeAddress is used only
 * if there is no candidateAddress. The order of the names is therefore their rank.
 */
const candidateOf = (meta: Row): ElectionCandidateData =>
  buildElectionCandidatePage1CandidateData({
    candidateName: readText(meta, 'candidateName'),
    candidateAddress: readText(meta, 'candidateAddress', 'officeAddress', 'address'),
    partyName: readText(meta, 'partyName', 'party'),
    districtName: readText(meta, 'region', 'sdName'),
    homepageUrl: readText(meta, 'homepageUrl'),
  });

/** Puts the promotion that the server has written into an empty form, and answers whose it is. */
export function applyElectionNecDraftPrefill(answer: Row): ElectionCandidateData {
  // Without this row the rest still runs, with a candidate whose fields are empty. The same row
  // tells formOfNecDraft which pledges are official and have to leave the benefits and the
  // copywrite.
  const meta = readRecord(answer, 'election_meta') ?? {};
  const quiz = readRecord(answer, 'quiz_json');
  const form = formOfNecDraft(readRecord(answer, 'event_registration_draft'), meta);
  const candidate = candidateOf(meta);
  // Has to come before writeForm, so that a filled field of the draft wins over the candidate's
  // data. Only empty texts are held back there; an isAllday of false is still written. A field
  // held back isn't cleared either, so the form has to be empty beforehand.
  applyElectionCandidateDataToAtoms(candidate);
  // What the draft leaves empty, the candidate's own data may have filled.
  writeForm(Object.fromEntries(Object.entries(form).filter(([, value]) => value !== '')));
  // The title is noted under the field 'title', the one that the title step asks the candidate to
  // agree to. Without a title there is nothing to agree to.
  if (form.title) {
    commitElectionSloganToDraft({ text: form.title, smartSuggest: true }, []);
    noteOwnText('title', form.title);
  }
  // Takes the server's row itself and not the candidate built from it, so that party can be read
  // from the bundle under its own name.
  beginWithKnown(meta);
  if (form.introduce) renewIntroduction(form.introduce);
  // A missing quiz is passed on as undefined, not as null.
  changeElectionBundle({ quiz_json: (quiz ?? undefined) as ElectionNecRegistrationBundle['quiz_json'] });
  writeAtom(eventRegistrationElectionTabState, true);
  // Reports only. quizReady needs a question and at least two choices, but a quiz with fewer is in
  // the bundle all the same.
  console.log('[ELECTION_DRAFT_AUTOFILL_DONE]', {
    candidateName: candidate.candidateName || form.name || null,
    partyName: candidate.partyName || null,
    electionType: readText(meta, 'electionTypeLabel', 'electionCategory') || null,
    region: candidate.districtName || null,
    title: form.title || null,
    imageCount: filterElectionPhotoUrls(readList(meta, 'imageUrls')).length,
    quizReady: readText(quiz, 'question') !== '' && readList(quiz, 'choices').length >= 2,
  });
  // The caller checks this candidate for missing required fields to choose the next page.
  return candidate;
}
