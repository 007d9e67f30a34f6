import { isAdvertiserRegistLocationReady, withLink } from './companyFields';

const POINT = { latitude: 37.5665, longitude: 126.978 };

test.each([
  ['a name and a place', '하늘분식', '정자일로 95', POINT, true],
  ['a point in numeric texts', '하늘분식', '정자일로 95', { latitude: '37.5', longitude: '127' }, true],
  ['a blank name', '  ', '정자일로 95', POINT, false],
  ['no point', '하늘분식', '정자일로 95', '', false],
  ['half a point', '하늘분식', '정자일로 95', { latitude: 37.5 }, false],
])('%s', (_case, name, adress, coordinate, isReady) => {
  expect(isAdvertiserRegistLocationReady(name, adress, coordinate)).toBe(isReady);
});

test('each promotional address keeps its place', () => {
  const third = withLink([], 2, 'c');
  expect(third).toEqual(['', '', 'c']);
  expect(withLink(withLink(third, 1, 'b'), 1, '')).toEqual(['', '', 'c']);
});
