/*
 * Runs a candidate's draft through saving, leaving and restoring, with the real form, bundle and
 * atoms and, but for one refused write, the real draft storage. Ending the registration empties
 * what is in memory, so whatever shows up after a restore has come from storage. A second tab is
 * played by writing a record straight to storage under the member's key, and an older draft by
 * altering the stored record or applying a hand-made snapshot.
 */
import { waitFor } from '@testing-library/react';
import { idState } from '@/core/atoms/member';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { noticesState } from '@/core/notice';
import { findDraft, keepDraftRecord } from '@/core/storage/draftRecords';
import { ownKey } from '@/core/storage/entryKey';
import { saveJson } from '@/core/storage/keyValueStore';
import { endRegistration } from '@/eventForm/flowContext';
import { readForm, writeForm } from '@/eventForm/formFields';
import { readEventAddParams, writeEventAddParams } from '@/eventForm/routeParams';
import { type DraftDatabase, draftDatabase } from '@/platform/draftDatabase';
import { joinElection, loadElectionPart } from '@/registration/parts/electionPart';
import { commitExecutiveField, electionExecutiveContentState, getExecutiveContent } from '../copy/executiveContent';
import {
  isPledgeOfApp,
  isPledgeOfficial,
  typedPledge,
  typePledge,
  writePledge,
  writtenPledge,
} from '../copy/ownPledge';
import { changeElectionBundle, changeElectionMeta, readElectionBundle } from '../identity/electionBundle';
import { renewIntroduction } from '../profile/introduction';
import {
  applyElectionCandidateDraftSnapshot,
  buildElectionCandidateDraftSnapshot,
  findElectionPromotion,
  giveUpElectionCandidateDraft,
  noteUnsavedPromotion,
  promotionEntry,
  putElectionDraftAside,
  removeElectionCandidateDraft,
  restoreElectionDraftIfNeeded,
  saveElectionCandidateDraft,
} from './candidateDraft';
import { candidatePart } from './candidatePart';

const POINT = { latitude: 37.36, longitude: 127.1 };

// The election part has to be loaded before a test uses it. This empties the registration in
// memory but doesn't delete a stored draft, so tests that need a blank start remove it themselves.
beforeEach(async () => {
  joinElection(async () => candidatePart);
  await loadElectionPart();
  writeAtom(idState, 7);
  endRegistration();
});

test('a promotion that was left off comes back whole, and to its own member only', async () => {
  writeForm({ businessName: '김이웃', title: '' });
  changeElectionMeta({ sgTypecode: '4' });
  writeEventAddParams({ submitSource: 'nec_api' });
  commitExecutiveField('profile', '마을 도서관장');
  await saveElectionCandidateDraft();
  endRegistration();
  // Proves that memory is empty, so the restore below can't pass on leftovers.
  expect([readForm().businessName, readElectionBundle()]).toEqual(['', null]);

  // The draft is stored per member: member 8 finds nothing, and looking doesn't use up the draft
  // of member 7.
  writeAtom(idState, 8);
  expect(await restoreElectionDraftIfNeeded()).toBe(false);
  endRegistration();

  writeAtom(idState, 7);
  expect(await restoreElectionDraftIfNeeded()).toBe(true);
  expect(readForm().businessName).toBe('김이웃');
  // The bundle was only given sgTypecode; the name in it comes from businessName in the form.
  expect(readElectionBundle()?.election_meta).toMatchObject({ candidateName: '김이웃', sgTypecode: '4' });
  expect(getExecutiveContent().profile.full_content).toBe('마을 도서관장');
  expect(readEventAddParams()).toMatchObject({ mode: 'election', rm_submit_source: 'nec_api' });

  await removeElectionCandidateDraft();
  endRegistration();
  expect(await restoreElectionDraftIfNeeded()).toBe(false);
});

// Each row is laid over the stored draft: once the company's own values, once blanks where the
// candidate's were.
test.each([
  [
    'a company was typed over them',
    { businessName: '하늘분식', adress: '정자로 5', coordinate: POINT, homepageUrl: '' },
  ],
  ['a company’s registration was given up', { businessName: '', adress: '', coordinate: '', homepageUrl: '' }],
])('a candidate is there again where %s in an older version', async (_case, mixed) => {
  const candidate = { businessName: '김이웃', partyName: '이웃당', adress: '정자일로 95', homepageUrl: 'kim.example' };
  writeForm({ ...candidate, title: '걸어서 10분' });
  candidatePart.followCandidate();
  await saveElectionCandidateDraft();
  const key = promotionEntry(7);
  // Written past the normal save, to get a record in which the candidate's title stands beside the
  // company's name and address.
  await keepDraftRecord(key, { ...(await findDraft(key)), ...mixed }, '');
  // The company is also stored on its own, with the same name and address as in the first row.
  await saveJson(ownKey('quillora:companySignup'), { name: '하늘분식', adress: '정자로 5' });
  endRegistration();
  await restoreElectionDraftIfNeeded();
  // The candidate's fields return, the company's point doesn't stay with their address, and the
  // title, which was not overwritten, is untouched.
  expect(readForm()).toMatchObject({ ...candidate, coordinate: '', title: '걸어서 10분' });
});

test('a draft from before sends no official pledge beside the list in which the candidate has replaced it', async () => {
  const pledges = ['산책로 조명', '도서관 착공'];
  writeForm({ businessName: '김이웃', copywrite: '산책로 조명', benefit: [...pledges, '우천 시 취소'] });
  changeElectionBundle({ official: { candidateName: '김이웃', pledges } });
  await saveElectionCandidateDraft();
  endRegistration();
  await restoreElectionDraftIfNeeded();
  // Of three entries the two official pledges go, the remaining one moves to the front and blanks
  // fill the list up to five. The copywrite, which repeated the first official pledge, is cleared
  // as well.
  expect(readForm()).toMatchObject({ copywrite: '', benefit: ['우천 시 취소', '', '', '', ''] });
});

const [WRITTEN, TYPED] = ['소아과를 밤에도 열겠습니다.', '소아과 야간 진료'];

// Each row gives the stored text, the notes beside it and what should be known from them. A
// missing pledge note and an empty one differ: without it the pledge counts as official, while an
// empty one says that the candidate has taken it over. A note equal to the text marks the app as
// its writer.
test.each([
  ['nobody', '', {}, { isOfficial: true, isOfApp: false, typed: '', written: '' }],
  ['the candidate', TYPED, { pledge: '' }, { isOfficial: false, isOfApp: false, typed: TYPED, written: '' }],
  ['nobody, who took one out', '', { pledge: '' }, { isOfficial: false, isOfApp: false, typed: '', written: '' }],
  ['the app', WRITTEN, { pledge: WRITTEN }, { isOfficial: true, isOfApp: true, typed: '', written: WRITTEN }],
  [
    'the app about the candidate’s own',
    WRITTEN,
    { pledge: WRITTEN, toldPledges: TYPED },
    { isOfficial: false, isOfApp: true, typed: TYPED, written: WRITTEN },
  ],
  [
    'both',
    `${WRITTEN}\n${TYPED}`,
    { pledge: '', writtenPledge: WRITTEN },
    { isOfficial: false, isOfApp: false, typed: `${WRITTEN}\n${TYPED}`, written: WRITTEN },
  ],
])('a draft from before still knows a pledge that was written by %s', (_who, full_content, ownTexts, known) => {
  // pledgeNote is taken out so that the answer has to come from ownTexts alone.
  const executiveContent = { ...getExecutiveContent(), pledge: { full_content }, pledgeNote: undefined };
  applyElectionCandidateDraftSnapshot({ originPrice: full_content, executiveContent, ownTexts });
  expect({
    ...{ isOfficial: isPledgeOfficial(), isOfApp: isPledgeOfApp() },
    ...{ typed: typedPledge(), written: writtenPledge() },
  }).toEqual(known);
});

test('what storage refused is not replaced by what it still holds', async () => {
  writeForm({ businessName: '김이웃' });
  await saveElectionCandidateDraft();
  endRegistration();
  writeForm({ businessName: '박이웃' });
  // The first save went through, so storage still holds 김이웃 while the newer 박이웃 can't be written.
  jest.spyOn(draftDatabase as DraftDatabase, 'put').mockRejectedValue(new Error('full'));
  await expect(saveElectionCandidateDraft()).rejects.toThrow('full');
  jest.restoreAllMocks();
  // The restore has to leave the older record alone, and the search below has to answer with the
  // newer name from memory.
  expect(await restoreElectionDraftIfNeeded()).toBe(false);
  expect(await findElectionPromotion()).toMatchObject({ businessName: '박이웃' });
});

test('what was just typed is never replaced by what was stored before', async () => {
  writeForm({ businessName: '김이웃' });
  await saveElectionCandidateDraft();
  await restoreElectionDraftIfNeeded();
  writeForm({ businessName: '박이웃' });
  // A registration that is under way isn't restored over, even though a stored draft exists.
  expect(await restoreElectionDraftIfNeeded()).toBe(false);
  expect(readForm().businessName).toBe('박이웃');
});

test('a listed promotion begins the next one, unless the candidate has left off another', async () => {
  await removeElectionCandidateDraft();
  const election_meta = { candidateName: '김이웃', partyName: '이웃당', regionLabel: '경기도 성남시' };
  // Both dates are in the past; the promotion begun from this row gets its texts but a blank start
  // day.
  const row = { rm_id: 5, rm_title: '걸어서 10분', rm_sdate: '2020-01-01', rm_edate: '2020-02-01', election_meta };
  writeEventAddParams({ candidateRow: row });
  await restoreElectionDraftIfNeeded();
  const begun = {
    businessName: '김이웃',
    host: '김이웃',
    title: '걸어서 10분',
    target: '경기도 성남시',
    startDate: '',
  };
  expect(readForm()).toMatchObject(begun);
  expect(readElectionBundle()?.election_meta).toMatchObject(election_meta);

  writeForm({ title: '새 제목' });
  await saveElectionCandidateDraft();
  endRegistration();
  // The same row is offered again, but now a saved draft exists, and its title wins over the
  // listed one.
  writeEventAddParams({ candidateRow: row });
  await restoreElectionDraftIfNeeded();
  expect(readForm().title).toBe('새 제목');
});

test('what another tab has saved stays beneath what was changed here', async () => {
  await removeElectionCandidateDraft();
  writeForm({ businessName: '김이웃', title: '첫 제목' });
  commitExecutiveField('profile', '마을 도서관장');
  await saveElectionCandidateDraft();

  const key = promotionEntry(7);
  // The other tab adds a homepage and changes the title. Its savedAt sorts after any present time,
  // so the record counts as newer than what this tab saved.
  const other = { ...(await findDraft(key)), homepageUrl: 'https://kim.example', title: '옆 제목', savedAt: '2999' };
  await keepDraftRecord(key, other, '');
  writeForm({ title: '새 제목' });
  commitExecutiveField('introduce', '반갑습니다');
  await saveElectionCandidateDraft();

  // The homepage changed only there and is taken over; the title changed on both sides, and the
  // one from here wins.
  const both = { businessName: '김이웃', homepageUrl: 'https://kim.example', title: '새 제목' };
  expect(readForm()).toMatchObject(both);
  expect(await findDraft(key)).toMatchObject(both);
  // The longer texts are merged one by one: the saved profile survives beside the introduction
  // that was added here.
  expect(getExecutiveContent()).toMatchObject({
    profile: { full_content: '마을 도서관장' },
    introduce: { full_content: '반갑습니다' },
  });
});

test('a pledge that was typed here isn’t taken for the app’s text that another tab has chosen meanwhile', async () => {
  await removeElectionCandidateDraft();
  typePledge('도서관 연장');
  await saveElectionCandidateDraft();
  // Kept so that this tab can be set back after writePledge has changed the shared atom; the app's
  // text is then known to storage only.
  const typed = getExecutiveContent();
  writePledge(WRITTEN);
  const other = { ...(await findDraft(promotionEntry(7))), executiveContent: getExecutiveContent(), savedAt: '2999' };
  await keepDraftRecord(promotionEntry(7), other, '');
  writeAtom(electionExecutiveContentState, typed);
  typePledge(TYPED);
  await saveElectionCandidateDraft();
  // The text and the mark of who wrote it have to come from the same side. Joining the pledge from
  // here with the other tab's mark would credit the app with the candidate's words.
  expect([isPledgeOfApp(), typedPledge()]).toEqual([false, TYPED]);
});

test('an introduction that was corrected here follows the pledges that another tab has changed meanwhile', async () => {
  await removeElectionCandidateDraft();
  writeForm({ businessName: '김이웃', partyName: '이웃당', adress: '경기도 성남시 분당구 정자일로 95' });
  typePledge('소아과 야간 진료');
  renewIntroduction('김이웃, 「소아과 야간 진료」를 약속합니다.');
  candidatePart.followCandidate();
  await saveElectionCandidateDraft();
  // The state that both tabs start from. What follows is written as the other tab and stored, then
  // this snapshot brings the first tab back.
  const both = buildElectionCandidateDraftSnapshot();
  typePledge('마을버스 증편');
  renewIntroduction('김이웃, 「마을버스 증편」을 약속합니다.');
  await keepDraftRecord(promotionEntry(7), { ...buildElectionCandidateDraftSnapshot(), savedAt: '2999' }, '');
  applyElectionCandidateDraftSnapshot(both);
  writeForm({ businessName: '김이옥' });
  candidatePart.followCandidate();
  await saveElectionCandidateDraft();
  // Needed again after the save, which has brought in the other tab's pledges; the introduction
  // must then show the name from here, 김이옥, with the pledge from there.
  candidatePart.followCandidate();
  expect(readForm().introduce).toMatch(/^김이옥, 「마을버스 증편」/);
});

test('a reload keeps what was typed a moment before, and nothing of a promotion that has gone out', async () => {
  await removeElectionCandidateDraft();
  writeForm({ businessName: '김이웃' });
  await saveElectionCandidateDraft();
  writeForm({ title: '새 제목' });
  // The clock is set a second ahead so that the note is clearly younger than the draft saved just
  // before.
  jest.useFakeTimers({ now: Date.now() + 1000 });
  noteUnsavedPromotion();
  jest.useRealTimers();
  endRegistration();
  await restoreElectionDraftIfNeeded();
  expect(readForm()).toMatchObject({ businessName: '김이웃', title: '새 제목' });
  // Nothing of it has been saved by the next reload either.
  noteUnsavedPromotion();
  endRegistration();
  await restoreElectionDraftIfNeeded();
  expect(readForm().title).toBe('새 제목');

  // Removing the promotion has to drop the noted text too, or the next restore would bring it
  // back.
  await removeElectionCandidateDraft();
  endRegistration();
  expect(await restoreElectionDraftIfNeeded()).toBe(false);
});

test('a save that takes long never keeps the next member’s promotion for the former one', async () => {
  await removeElectionCandidateDraft();
  await restoreElectionDraftIfNeeded();
  writeForm({ businessName: '김이웃' });
  // Deliberately not awaited: the member and the form change while this save is still running. It
  // has to store what the form held when it was called, under the member of that moment.
  const saved = saveElectionCandidateDraft();
  endRegistration();
  writeAtom(idState, 8);
  writeForm({ businessName: '박다른' });
  await Promise.all([saved, saveElectionCandidateDraft()]);
  expect(await findDraft(promotionEntry(7))).toMatchObject({ businessName: '김이웃' });
});

test('what is typed while the draft is looked for outlasts a reload, too', async () => {
  await removeElectionCandidateDraft();
  // Not awaited either, so that the name is typed before the search for a draft has finished.
  const restored = restoreElectionDraftIfNeeded();
  writeForm({ businessName: '김이웃' });
  await restored;
  writeForm({ title: '새 제목' });
  noteUnsavedPromotion();
  endRegistration();
  await restoreElectionDraftIfNeeded();
  expect(readForm()).toMatchObject({ businessName: '김이웃', title: '새 제목' });
});

test('a promotion that was saved and then given up is offered as it was saved, and can be refused', async () => {
  await removeElectionCandidateDraft();
  await restoreElectionDraftIfNeeded();
  writeForm({ businessName: '김이웃', title: '걸어서 10분' });
  await putElectionDraftAside();
  // Saves a spoiled title before giving up, so the stored draft and the copy put aside differ and
  // the test can tell which one is offered.
  const giveUp = async () => {
    writeForm({ title: '망친 제목' });
    await saveElectionCandidateDraft();
    await giveUpElectionCandidateDraft();
    endRegistration();
  };
  // The restore can't be awaited at the start, because it waits for answers to its notices. Each
  // answer is given once exactly one notice is open, and only then is the result awaited.
  const begin = async (...answers: number[]) => {
    const restored = restoreElectionDraftIfNeeded();
    for (const answer of answers) {
      await waitFor(() => expect(readAtom(noticesState)).toHaveLength(1));
      readAtom(noticesState)[0]?.answer(answer);
    }
    return restored;
  };
  await giveUp();
  // Answering 1 accepts the offer and brings back the title that was put aside, not the spoiled
  // one.
  expect(await begin(1)).toBe(true);
  expect(readForm().title).toBe('걸어서 10분');
  await giveUp();

  // Not now: another one is written and goes out meanwhile.
  expect(await begin(0, 0)).toBe(false);
  writeForm({ businessName: '박이웃' });
  await saveElectionCandidateDraft();
  // The blank title shows that nothing of the declined copy has slipped into the new promotion.
  expect(readForm()).toMatchObject({ businessName: '박이웃', title: '' });
  await removeElectionCandidateDraft();
  endRegistration();
  // 0 and then 1 refuses it for good. The last restore gets no answers at all, so it can only
  // finish if no notice is raised any more.
  expect(await begin(0, 1)).toBe(false);
  endRegistration();
  expect(await restoreElectionDraftIfNeeded()).toBe(false);
});
