/*
 * Pins down how candidate data passes between route parameters, the form and the first
 * registration step. The cases cover whose data wins when form and parameters name different
 * people, which required field is reported missing, what survives when a candidate is written into
 * the form, and where navigation leads. The form is shared state, so it is reset before each test.
 */
import { readAtom } from '@/core/atoms/store';
import { noticesState } from '@/core/notice';
import { readForm, resetForm, writeForm } from '@/eventForm/formFields';
import type { Navigation } from '@/ui/navigation/useNavigation';
import {
  applyElectionCandidateDataToAtoms,
  buildElectionCandidateFlowParams,
  buildElectionCandidatePage1CandidateData,
  getElectionCandidateRequiredMissingField,
  navigateElectionCandidatePage2ToEventAdd1,
  resolveElectionCandidateDataForGate,
} from './candidateData';

beforeEach(() => resetForm());

const NAMED = { candidateName: '김이웃', candidateAddress: '서울특별시 종로구 세종대로 1', partyName: '이웃당' };

// Each row lays its changes over NAMED and writes the third column into the form; the last column
// is the field expected to be missing, null when none is. In the last row the form names somebody
// else, so neither its host nor the party in NAMED may fill the gap.
test.each([
  ['all of it came along', {}, {}, null],
  ['nobody knows the party', { partyName: '' }, {}, 'partyName'],
  ['the name is made of blanks', { candidateName: ' ' }, {}, 'candidateName'],
  ['the host of a meeting is no party', {}, { businessName: '박이웃', adress: '종로', host: '사무소' }, 'partyName'],
])('%s', (_case, given, form, missing) => {
  writeForm(form);
  const candidate = resolveElectionCandidateDataForGate({ candidateData: { ...NAMED, ...given } });
  expect(getElectionCandidateRequiredMissingField(candidate)).toBe(missing);
});

test('whoever came along never completes somebody whom the form names', () => {
  // The parameters bring 이웃당, but that is the party of 김이웃; joined to 박이웃 it would register a
  // person who doesn't exist.
  writeForm({ businessName: '박이웃' });
  expect(resolveElectionCandidateDataForGate({ candidateData: NAMED })).toMatchObject({
    candidateName: '박이웃',
    partyName: '',
  });
});

test('a candidate fills the form, and what isn’t known of them stays', () => {
  // The link in the third place checks that the list keeps its positions as well as its content.
  writeForm({ homepageUrl: 'https://me.kr', youtubeUrl: ['', '', 'https://third.example'] });
  applyElectionCandidateDataToAtoms(buildElectionCandidatePage1CandidateData({ ...NAMED, districtName: '종로구' }));
  expect(readForm()).toMatchObject({
    ...{ businessName: '김이웃', partyName: '이웃당', detailAdress: '종로구', homepageUrl: 'https://me.kr' },
    youtubeUrl: ['', '', 'https://third.example'],
  });
});

test('the parameters say that a candidate registers, and keep where they came from', () => {
  const from = { submitSource: 'election_tab_home', source: 'share', returnTab: 'reward' };
  expect(buildElectionCandidateFlowParams(from)).toMatchObject({
    ...from,
    rm_submit_source: 'election_tab_home',
    mode: 'election',
    fromTab: 'election',
  });
});

test('who comes to the first step without a party is told so, and led back to the page that asks for it', () => {
  const replace = jest.fn();
  const navigation = { replace } as unknown as Navigation;
  expect(navigateElectionCandidatePage2ToEventAdd1(navigation, { candidateData: { candidateName: '김이웃' } })).toBe(
    false,
  );
  expect(replace.mock.calls[0][0]).toBe('ElectionCandidateUpdate1');
  expect(readAtom(noticesState)[0]?.message).toBe('필수 정보가 누락되었습니다');
  // The second attempt starts from an empty form, so NAMED alone decides it. The mock isn't
  // cleared, which is why its call is found at index 1.
  resetForm();
  expect(navigateElectionCandidatePage2ToEventAdd1(navigation, { candidateData: NAMED })).toBe(true);
  expect(replace.mock.calls[1][0]).toBe('EventAdd1');
});
