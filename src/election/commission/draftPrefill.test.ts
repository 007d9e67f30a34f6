/*
 * Checks how a promotion written by the server lands in the registration form. The table runs the
 * mapping of the draft alone, while the later tests run the whole prefill and read the outcome
 * back from the shared form and the bundle. As toMatchObject looks only at the fields that are
 * named, each case lists just what it is about.
 */
import { readForm, resetForm } from '@/eventForm/formFields';
import { contextOfForm } from '../copy/aiContext';
import { readElectionBundle } from '../identity/electionBundle';
import { applyElectionNecDraftPrefill, formOfNecDraft } from './draftPrefill';

// The second case shows that the draft's own host is passed over for its name. In the last one a
// price of 0 becomes the text '0' and so isn't taken for empty, and the sixth benefit falls off.
test.each([
  [{}, { category: { tag: 'pledge' }, locationShowRange: { tag: 'nationwide' }, isAllday: true, openHour: '09:00' }],
  [
    { categoryTag: 'rally', name: '도가람', host: '새길당', organizer: '새길당' },
    { category: { tag: 'rally' }, host: '도가람', organizer: '도가람' },
  ],
  // A shop's category fits no candidate.
  [{ categoryTag: 'culture' }, { category: { name: '핵심 공약 안내' } }],
  [
    { locationShowRangeTag: 'town', isAllday: false },
    { locationShowRange: { tag: 'town' }, isAllday: false },
  ],
  [
    { originPrice: 0, benefit: ['1', '2', '3', '4', '5', '6'] },
    { originPrice: '0', benefit: ['1', '2', '3', '4', '5'] },
  ],
])('%j is filled in as %j', (draft, form) => expect(formOfNecDraft({ ...draft })).toMatchObject(form));

test('a draft brings its candidate along, also without a quiz, and is never approved by itself', () => {
  // Neither partyName nor candidateAddress is given, so party and officeAddress have to stand in
  // for them.
  const election_meta = { candidateName: '한누리', party: '푸른내일당', region: '경기도', officeAddress: '중앙로 1' };
  const candidate = applyElectionNecDraftPrefill({ election_meta, event_registration_draft: { title: '공약' } });
  expect(candidate).toMatchObject({ candidateName: '한누리', candidateAddress: '중앙로 1', partyName: '푸른내일당' });
  expect(readForm()).toMatchObject({
    title: '공약',
    businessName: '한누리',
    adress: '중앙로 1',
    partyName: '푸른내일당',
  });
  expect(readElectionBundle()).toMatchObject({
    election_meta: { party: '푸른내일당' },
    electionPromoAutoApprove: false,
  });
});

test('an official pledge stands in the list of pledges alone, where the candidate can replace it', () => {
  // The first pledge is also the copywrite and both are among the benefits. Taking them out leaves
  // one benefit, filled up with empty texts to five.
  const pledges = ['탄천 산책로 야간 조명', '정자도서관 착공'];
  applyElectionNecDraftPrefill({
    election_meta: { candidateName: '한누리', pledges },
    event_registration_draft: { copywrite: pledges[0], benefit: [...pledges, '우천 시 취소'] },
  });
  expect(readForm()).toMatchObject({ copywrite: '', benefit: ['우천 시 취소', '', '', '', ''] });
  expect(contextOfForm({}).pledges).toBe(pledges.join('\n'));
});

test('a draft about pledges becomes no meeting because it sells nothing', () => {
  // The prefill gives no value for isExceptProduct, so the form has to be at its defaults for the
  // empty text below to prove anything.
  resetForm();
  applyElectionNecDraftPrefill({
    election_meta: { candidateName: '한누리' },
    event_registration_draft: { categoryTag: 'culture', isExceptProduct: true },
  });
  expect(readForm()).toMatchObject({ category: { tag: 'pledge' }, isExceptProduct: '' });
});
