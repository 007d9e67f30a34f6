import { shouldExcludeFromRewardMarketTab } from './electionRow';

test.each([
  [{ rm_submit_source: 'reward_market' }, false],
  [{ rm_submit_source: 'reward_market', election_meta: { source: 'NEC_API' } }, false],
  [{ rm_submit_source: 'reward_market', election_mode: '1' }, true],
  [{ submitSource: ' Election_Tab_2' }, true],
  [{ election_meta: '{"source":"MANUAL"}' }, true],
  [{ election_meta: { necSynced: true } }, true],
])('%j stays out of the reward market: %s', (row, isOut) => expect(shouldExcludeFromRewardMarketTab(row)).toBe(isOut));
