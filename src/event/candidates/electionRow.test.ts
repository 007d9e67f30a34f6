/*
 * Tells promotions of candidates from offers of shops, and those that the server made from those
 * registered by hand, by the marks that rows carry.
 */
import {
  isApprovedManualElectionPromo,
  isNecApiAutoElectionInventoryRow,
  shouldExcludeFromRewardMarketTab,
} from './electionRow';

// The row's own submit source goes before the record's, so reward_market beside NEC_API stays in.
// With election_mode switched off, an election_ source still keeps a row out.
test.each([
  [{ rm_submit_source: 'reward_market' }, false],
  [{ rm_submit_source: 'reward_market', election_meta: { source: 'NEC_API' } }, false],
  [{ rm_submit_source: 'reward_market', election_mode: '1' }, true],
  [{ submitSource: ' Election_Tab_2' }, true],
  [{ rm_submit_source: 'election_promo', election_mode: 0 }, true],
  [{ election_meta: '{"source":"MANUAL"}' }, true],
  [{ election_meta: { necSynced: true } }, true],
])('%j stays out of the reward market: %s', (row, isOut) => expect(shouldExcludeFromRewardMarketTab(row)).toBe(isOut));

// The first two rows share nec_api as their submit source; only the source in the record separates
// them.
test.each([
  ['made by the service', { rm_submit_source: 'nec_api', election_meta: { source: 'nec_api' } }, true, false],
  [
    'begun with the commission’s data',
    { rm_submit_source: 'nec_api', election_meta: { source: 'election_fab' } },
    false,
    true,
  ],
  [
    'written in the app',
    { rm_submit_source: 'election_promo', election_meta: { source: 'election_promo_fab' } },
    false,
    true,
  ],
])('a promotion that was %s', (_how, row, isAutomatic, isOwn) => {
  // Without all three of these fields no row would count as an approved manual promotion.
  const approved = { ...row, election_mode: 1, election_status: 'approved', rm_state: 'run' };
  expect([isNecApiAutoElectionInventoryRow(approved), isApprovedManualElectionPromo(approved)]).toEqual([
    isAutomatic,
    isOwn,
  ]);
});
