import { atom } from '@/core/atoms/store';

/**
 * What the member picked out of the market's shops. It outlives the list, so that a look at a shop, another tab or
 * another town takes none of it away; only the page starts anew.
 */
export const rewardMarketChoiceState = atom({
  key: 'rewardMarketChoiceState',
  lasts: 'session',
  default: { chip: 'all', search: '', page: 1 },
});
