/*
 * Checks the search and the region choices over rows that include a withdrawn candidate, a
 * nameless one and a null.
 */
import { collectNecRegionOptions, filterNecCandidates } from './filterCandidates';

/**
 * The meta is a JSON string, and the keys passed in replace the defaults.
 */
const row = (candidateName: string, meta: object = {}) => ({
  candidateName,
  partyName: '새봄당',
  election_meta: JSON.stringify({ sdName: '경기도', sggName: '성남시', sgTypecode: 4, ...meta }),
});

test('who has left the race, or has no name, is in no list of candidates', () => {
  const rows = [row('한누리'), row('도가람', { sggName: '가평군' }), row('이온유', { withdrawYn: 'y' }), row(''), null];
  expect(filterNecCandidates(rows, { nameQuery: ' 새봄 ' })).toHaveLength(2);
  expect(filterNecCandidates(rows, { regionKey: '가평군' })).toEqual([rows[1]]);
  expect(collectNecRegionOptions(rows).map(({ label }) => label)).toEqual(['가평군', '성남시']);
});
