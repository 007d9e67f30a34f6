/*
 * Checks how long pictures stand by count and place, and how a search query falls back from dish
 * to category to shop name.
 */
import { buildSearchQuery, getSlideInterval } from './heroImages';

test('few pictures change calmly, and of many the first one stands longest', () => {
  expect([1, 2, 5].map((count) => getSlideInterval(count, 1))).toEqual([null, 3000, 3000]);
  expect([0, 1, 5].map((place) => getSlideInterval(6, place))).toEqual([3000, 2000, 2000]);
});

// The dish ' ' is blank once trimmed, so the category takes over.
test.each([
  [{ menuNames: ['소금빵'], category: 'bakery' }, '소금빵 food'],
  [{ menuNames: [' '], category: 'bakery' }, 'bakery restaurant food'],
  [{ storeName: '밀밭' }, '밀밭 food restaurant'],
  [{}, 'restaurant food menu'],
])('pictures for %j are looked for by "%s"', (store, query) =>
  expect(buildSearchQuery({ storeName: '', category: '', menuNames: [], ...store })).toBe(query),
);
