/*
 * Checks that town mode shows the known town's name and nationwide mode passes over the address.
 */
import { getRewardMarketHeaderLocationText } from './headerLocation';

test('the header names the town, or the whole country', () => {
  expect(getRewardMarketHeaderLocationText('town', '서울특별시', { emdName: '역삼1동' })).toBe('역삼1동');
  expect(getRewardMarketHeaderLocationText('nationwide', '역삼동')).toBe('전국');
});
