/*
 * Checks how a region is read from a candidate's address and district, merged with the phone's
 * position, put into words and finally written as the reach of a promotion. The first three tests
 * call functions that hand back a value. The describe block works through the shared form and
 * election bundle instead, so both are set up before each test, and the expectations read them
 * back after proposeReach or settleReach has run.
 */
import { readForm, resetForm, writeForm } from '@/eventForm/formFields';
import { changeElectionBundle, electionMetaOf, readElectionBundle } from '../identity/electionBundle';
import { ELECTION_LOCATION_SHOW_RANGE, TOWN_RANGE } from './exposureRange';
import {
  buildZeroTouchTrustMessage,
  formatZeroTouchPromoRegionLabel,
  mergeCandidateAndLbsElectionRegions,
  resolveElectionTargetingFromCandidate,
  targetRegionOf,
} from './targetRegion';
import { proposeReach, settleReach } from './zeroTouch';

/**
 * With no district given, the address alone has to decide the region.
 */
const of = (candidateAddress: string, districtName = '') =>
  resolveElectionTargetingFromCandidate({ candidateAddress, districtName });
/**
 * Carries the same source that a position found by the phone gets in zeroTouch.
 */
const at = (sdName: string, sggName: string, emdName: string) =>
  targetRegionOf({ sdName, sggName, emdName }, 'lbs_gps');

// The address comes first. Where it yields no region, as in the third row, the district decides,
// and a governor's race covers the whole province. A district without a province is kept as a bare
// label.
test.each([
  ['경기도 성남시 정자동 12', '', '경기도 성남시 정자동', 'candidate_address'],
  ['서울 종로구 세종대로 209', '', '서울특별시 종로구', 'candidate_address'],
  ['성남 어딘가', '경기도지사', '경기도', 'candidate_district_governor'],
  ['', '서울특별시 강남구(갑)', '서울특별시 강남구', 'candidate_district'],
  ['', '분당구갑', '분당구갑', 'candidate_district_label'],
])('an office at "%s" for "%s" reaches %s', (address, district, displayLabel, source) =>
  expect(of(address, district)).toMatchObject({ displayLabel, source }),
);

test('the phone finds the town within the candidate’s district, and never another district', () => {
  const seongnam = of('경기도 성남시 정자동');
  // The default candidate applies only when the argument is left out; an explicit null still means
  // that there is no candidate.
  const merged = (position: ReturnType<typeof at> | null, candidate = seongnam) =>
    mergeCandidateAndLbsElectionRegions(candidate, position)?.displayLabel;
  expect(merged(at('경기도', '성남시', '서현동'))).toBe('경기도 성남시 서현동');
  // Suwon lies outside the candidate's Seongnam, so the position is dropped and the town from the
  // address stays.
  expect(merged(at('경기도', '수원시', '영통동'))).toBe('경기도 성남시 정자동');
  // A bare label names no province or city that the position could contradict, so here the phone's
  // region is taken.
  expect(merged(at('경기도', '수원시', '영통동'), of('', '분당구갑'))).toBe('경기도 수원시 영통동');
  // The phone is inside the province, yet a governor's reach isn't narrowed to one town.
  expect(merged(at('경기도', '수원시', '영통동'), of('', '경기도지사'))).toBe('경기도');
  expect(merged(null, null)).toBeUndefined();
});

test('a district is named whole, though its name holds the letter of a town', () => {
  // The name 강동구 contains 동, the ending of a town's name, and must not be cut there.
  const gangdong = at('서울특별시', '강동구', '');
  expect(buildZeroTouchTrustMessage(gangdong)).toContain('홍보 범위를 서울특별시 강동구로 최적');
  expect(formatZeroTouchPromoRegionLabel(at('경기도', '성남시', '정자동'))).toBe('경기도 성남시');
});

describe('whom a promotion reaches', () => {
  const proposal = at('경기도', '성남시', '정자동');
  // The source 'user_picker' is what makes proposeReach treat a region as decided.
  const own = targetRegionOf({ sdName: '경기도', sggName: '수원시', emdName: '' }, 'user_picker');
  // The first entry has to be the nationwide range, since the last test relies on its tag. The
  // default only covers an empty list.
  const [nationwide = TOWN_RANGE] = ELECTION_LOCATION_SHOW_RANGE;
  // Reads both stores at the moment of the call, so it belongs after the step under test.
  const sent = () => ({ range: readForm().locationShowRange, ...electionMetaOf(readElectionBundle()) });

  beforeEach(() => {
    resetForm();
    changeElectionBundle({ election_meta: { sgTypecode: '4' } });
  });

  test('is proposed, and sent beside the candidate', () => {
    proposeReach(proposal);
    expect(sent()).toMatchObject({
      range: TOWN_RANGE,
      sgTypecode: '4',
      targetRegionLabel: '경기도 성남시 정자동',
      zeroTouchTargeting: true,
      userOverrideTargeting: false,
    });
  });

  test('is proposed as well where a written promotion names the whole country, which nobody has chosen', () => {
    // No reach has been settled yet, so userOverrideTargeting is undefined and the nationwide
    // range doesn't count as a choice.
    writeForm({ locationShowRange: nationwide });
    proposeReach(proposal);
    expect(sent()).toMatchObject({ range: TOWN_RANGE, zeroTouchTargeting: true, userOverrideTargeting: false });
  });

  test('stays as the candidate decided it, whatever is found later', () => {
    settleReach(TOWN_RANGE, own, proposal);
    proposeReach(proposal);
    expect(sent()).toMatchObject({ targetRegionLabel: '경기도 수원시', userOverrideTargeting: true });
    // The same write as in the test before, but a reach has been settled by now, so nationwide
    // counts as the candidate's decision and is kept.
    writeForm({ locationShowRange: nationwide });
    proposeReach(proposal);
    expect(sent()).toMatchObject({ range: nationwide, localTargetingPriority: false, zeroTouchTargeting: false });
  });
});
