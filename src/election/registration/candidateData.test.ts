/*
 * Checks how a candidate's data moves between the route's parameters and the registration form.
 * The tests write one side, call the function and read the other, including the case where both
 * hold something and one has to win. The last one follows the whole way through the guard to the
 * screen that is opened.
 */
import { readAtom } from '@/core/atoms/store';
import { noticesState } from '@/core/notice';
import { readForm, resetForm, writeForm } from '@/registration/form/formFields';
import { writeEventAddParams } from '@/registration/funnel/routeParams';
import type { Navigation } from '@/ui/navigation/useNavigation';
import {
  applyElectionCandidateDataToAtoms,
  buildElectionCandidateFlowParams,
  buildElectionCandidatePage1CandidateData,
  getElectionCandidateRequiredMissingField,
  navigateElectionCandidatePage2ToEventAdd1,
  resolveElectionCandidateDataForGate,
} from './candidateData';

// The form is shared between the tests, and a name left by one would fill the gap that another one
// looks for.
beforeEach(() => resetForm());

/**
 * Has the three required fields, so each case below spoils just what it is about.
 */
const NAMED = { candidateName: '김이웃', candidateAddress: '서울특별시 종로구 세종대로 1', partyName: '이웃당' };

// Each row holds its title, what is changed in the route's data, what the form holds, and the
// field expected to be missing. In the second row host is blank, so the party is taken from
// organizer.
test.each([
  ['all of it came along', {}, {}, null],
  ['the form knows the party', { partyName: '' }, { host: '', organizer: '이웃당' }, null],
  ['nobody knows the party', { partyName: '' }, {}, 'partyName'],
  ['the name is made of blanks', { candidateName: ' ' }, {}, 'candidateName'],
  [
    'the form knows name and address',
    { candidateName: '', candidateAddress: '' },
    { businessName: '김', adress: '종로' },
    null,
  ],
])('%s', (_case, given, form, missing) => {
  writeForm(form);
  const candidate = resolveElectionCandidateDataForGate({ candidateData: { ...NAMED, ...given } });
  expect(getElectionCandidateRequiredMissingField(candidate)).toBe(missing);
});

// A form field that isn't blank wins over the route. The form has no party here, so that one still
// comes from the route.
test('a name that was changed on the way isn’t changed back by what came along', () => {
  writeForm({ businessName: '박이웃' });
  expect(resolveElectionCandidateDataForGate({ candidateData: NAMED })).toMatchObject({
    candidateName: '박이웃',
    partyName: '이웃당',
  });
});

test('the candidate fills the form, and what they wrote themselves stays', () => {
  const candidate = buildElectionCandidatePage1CandidateData({ ...NAMED, districtName: '종로구' });
  // The third link isn't the candidate's: applying the data rewrites the first two places and
  // carries the third over.
  writeForm({ youtubeUrl: ['', '', 'https://third.example'] });
  applyElectionCandidateDataToAtoms(candidate);
  expect(readForm()).toMatchObject({
    name: '김이웃',
    organizer: '이웃당',
    target: '종로구 유권자',
    youtubeUrl: ['', '', 'https://third.example'],
  });
  // Makes this candidate the former one for the next call. The target 종로구 유권자 is then recognised
  // as derived from the district and may be replaced; without this it would pass for the
  // candidate's own words and stay.
  writeEventAddParams({ candidateData: candidate });
  applyElectionCandidateDataToAtoms({ ...candidate, districtName: '중구' });
  expect(readForm().target).toBe('중구 유권자');
  // This matches nothing derived from the former district, so it is kept, although detailAdress
  // still moves on to 용산구.
  writeForm({ target: '청년 유권자' });
  applyElectionCandidateDataToAtoms({ ...candidate, districtName: '용산구' });
  expect(readForm()).toMatchObject({ detailAdress: '용산구', target: '청년 유권자' });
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
  // The guard and the step after it use only replace, so the navigation needs no more than that.
  const replace = jest.fn();
  const navigation = { replace } as unknown as Navigation;
  expect(navigateElectionCandidatePage2ToEventAdd1(navigation, { candidateData: { candidateName: '김이웃' } })).toBe(
    false,
  );
  expect(replace.mock.calls[0][0]).toBe('ElectionCandidateUpdate1');
  expect(readAtom(noticesState)[0]?.message).toBe('필수 정보가 누락되었습니다');
  // The second attempt has all that is required, so its screen is in the second recorded call.
  expect(navigateElectionCandidatePage2ToEventAdd1(navigation, { candidateData: NAMED })).toBe(true);
  expect(replace.mock.calls[1][0]).toBe('EventAdd1');
});
