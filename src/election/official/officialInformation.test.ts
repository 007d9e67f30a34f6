/*
 * Tests how rows from the commission turn into cards and pledges, and what is shown when the
 * server fails. The HTTP call is mocked, and the flags carry one winner of the build, so
 * buildRecords parses known data when it loads. The tests of single rows are pure and may run in
 * any order. The last one is a single sequence of three loads, because officialInformation keeps
 * its refused elections and last answers in module state.
 */
import { APIfetch } from '@/core/http/calls';
import { findWinnerProfileAsset, resolveCandidateAssetUri } from './buildRecords';
import { loadOfficialInformation } from './officialInformation';
import { normalizeNecPolicyItem, normalizeNecWinnerItem } from './officialItem';

// Without a factory, Jest replaces every function with a mock that returns undefined, so the last
// test has to set each answer itself.
jest.mock('@/core/http/calls');
// OFFICIAL_RECORDS is JSON text because buildRecords parses it on import. The other flags stay
// real.
jest.mock('@/core/config/flags', () => {
  const known = { name: '강가람', region: '경기도', winner: true, winnerVerifySource: 'nec_official' };
  const whole = { ...known, electionYear: 2026, electionCategory: 'metropolitanMayor', partyName: '새봄당' };
  return {
    ...jest.requireActual('@/core/config/flags'),
    OFFICIAL_RECORDS: JSON.stringify({ winners: [{ ...whole, candidateId: '7', photoType: 'jpg' }] }),
  };
});

/**
 * Passes every check as it stands. It has no sgId, which is accepted because only a differing one
 * is refused.
 */
const winner = {
  name: '서다온',
  positionName: '경기도지사',
  partyName: '새봄당',
  districtName: '경기도',
  region: '경기도',
  winner: true,
  winnerVerifySource: 'nec_official',
};

// Each change breaks one rule and expects the reason as a string in place of a card. The flag must
// be the boolean true, so the text 'true' doesn't count.
test.each<[string, object, string]>([
  ['a winner of an earlier election', { sgId: '20240410' }, 'invalid_sg_id'],
  ['whom only somebody else calls elected', { winnerVerifySource: 'admin' }, 'winner_not_verified'],
  ['a candidate', { winner: 'true' }, 'winner_not_verified'],
  ['a winner without a party and a region', { partyName: ' ', region: null }, 'missing_partyName_region'],
  ['a name of a trial', { name: '샘플 후보' }, 'placeholder_text'],
])('%s has no card', (_name, change, reason) => expect(normalizeNecWinnerItem({ ...winner, ...change })).toBe(reason));

// A council member still gets a card, only with a null office. The districtMayor row shows that 구청
// in the position outweighs the municipalMayor election.
test.each<[string, object, string | null]>([
  ['광역의원', {}, null],
  ['성남시장', {}, 'cityMayor'],
  ['분당구청장', { electionCategory: 'municipalMayor' }, 'districtMayor'],
  ['국회의원', {}, 'nationalAssembly'],
  ['경기도교육감', { partyName: null }, 'education'],
])('%s holds the office %j %s', (positionName, more, office) =>
  expect(normalizeNecWinnerItem({ ...winner, positionName, ...more })).toMatchObject({ office }),
);

test('the build knows the photo of somebody whom the commission names, but not of a namesake', () => {
  // This row has no number, so name and region decide.
  const known = findWinnerProfileAsset({ ...winner, name: '강가람' });
  expect(known && resolveCandidateAssetUri(known)).toBe('candidateAssets/2026_경기도_metropolitanmayor_강가람.jpg');
  // Both sides have a number here, and 8 against 7 settles it before the names are compared.
  expect(findWinnerProfileAsset({ ...winner, name: '강가람', candidateId: '8' })).toBeNull();
});

test('a pledge needs no winner, but no text of a trial either', () => {
  const pledge = { policyTitle: '마을버스 늘리기', partyName: '새봄당' };
  expect(normalizeNecPolicyItem(pledge)).toMatchObject({ policyTitle: '마을버스 늘리기' });
  // Without a position of its own, the row takes 시장 from its election category.
  const ofMayor = { ...pledge, electionCategory: 'municipalMayor', candidateName: '서다온' };
  expect(normalizeNecPolicyItem(ofMayor)).toMatchObject({ pledgedBy: '시장 서다온' });
  expect(normalizeNecPolicyItem({ ...pledge, summary: 'Sample' })).toBeNull();
  // One candidate has several.
  const [one, other] = ['마을버스 늘리기', '도서관 열기'].map(
    (policyTitle) => normalizeNecPolicyItem({ policyTitle, candidateId: 7 })?.id,
  );
  // The id includes the title, so two pledges under number 7 stay apart.
  expect(one).not.toBe(other);
});

test('the build stands in until the commission has spoken, whose word then stays; a refused election is asked for once', async () => {
  const fetch = jest.mocked(APIfetch);
  const names = async () => (await loadOfficialInformation()).items.map((item) => 'name' in item && item.name);
  fetch.mockRejectedValue(new Error('offline'));
  expect(await names()).toEqual(['강가람']);

  // Three elections answer with the winner, but the row of metropolitanCouncil is filtered out as
  // a council's, which leaves two names.
  fetch.mockImplementation(async (_path, body) => {
    const { electionCategory } = body as { electionCategory: string };
    if (electionCategory === 'education') {
      return { status: 400, data: { message: 'invalid_election_category' } } as never;
    }
    if (electionCategory === 'municipalCouncil') return { status: 400, data: { message: 'busy' } } as never;
    if (electionCategory === 'nationalAssembly') throw new Error('offline');
    return { status: 200, data: { ok: true, items: [winner] } } as never;
  });
  expect(await names()).toEqual(['서다온', '서다온']);

  // Forgets the earlier calls, so that only those of the third load are counted below.
  fetch.mockClear();
  fetch.mockRejectedValue(new Error('offline'));
  expect(await names()).toEqual(['서다온', '서다온']);
  const asked = fetch.mock.calls.map(([, body]) => (body as { electionCategory: string }).electionCategory);
  // Only the refusal as an unknown election is remembered; one that was merely busy is asked
  // again.
  expect([asked.includes('education'), asked.includes('municipalCouncil')]).toEqual([false, true]);
});
