/*
 * Checks that the map of counts tells a race with nobody from a race that was not counted.
 */
import { normalizePromoCategoryCountsPayload } from './categoryCounts';

test.each<[string, object | null, number | null, (number | undefined)[]]>([
  ['races without anybody are left out of the count', { municipalMayor: '3' }, 3, [3, 3, 0]],
  ['nobody at all', {}, 0, [0, 0, 0]],
  ['a server that counts no races', null, 3, [3, undefined, undefined]],
  ['or nothing', null, null, [undefined, undefined, undefined]],
])('%s', (_name, categoryCounts, totalCount, shown) => {
  const counts = normalizePromoCategoryCountsPayload({ categoryCounts: categoryCounts as null, totalCount });
  // A race missing from the map reads as undefined, which must not turn into 0.
  expect(['all', 'municipalMayor', 'nationalAssembly'].map((race) => counts.get(race))).toEqual(shown);
});
