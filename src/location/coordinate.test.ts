/*
 * Checks the three steps that take a row from the server to a label on the screen: finding its
 * point, measuring the way to another, and writing that way as text. The tables hold the edges,
 * where a missing or impossible point must end as null, as an infinite distance and at last as
 * empty text.
 */
import { formatDistanceMeters, haversineMeters, readCoordinate } from './coordinate';

const JEONGJA = { latitude: 37.3661, longitude: 127.1086 };

test.each<[string, unknown, typeof JEONGJA | null]>([
  ['numbers', JEONGJA, JEONGJA],
  ['texts of an event row', { ad_latitude: '37.3661', ad_longitude: ' 127.1086 ' }, JEONGJA],
  ['short names', { lat: 37.3661, lng: 127.1086 }, JEONGJA],
  ['an address search', { x: '127.1086', y: '37.3661' }, JEONGJA],
  ['names of two kinds', { latitude: 37.3661, lng: 127.1086 }, JEONGJA],
  ['two points, of which one is half unset', { latitude: 37, lat: 37.3661, lon: 127.1086 }, JEONGJA],
  ['a nested point', { coordinate: JEONGJA }, JEONGJA],
  ['an empty field before a filled one', { latitude: null, longitude: '', lat: 37.3661, lng: 127.1086 }, JEONGJA],
  ['an unset point', { latitude: 0, longitude: 0 }, null],
  ['an unset point as texts', { latitude: '0', longitude: '0.0' }, null],
  ['blanks', { latitude: ' ', longitude: ' ' }, null],
  ['a latitude alone', { latitude: 37.3661 }, null],
  ['a latitude beyond the pole', { latitude: 91, longitude: 127 }, null],
  ['a longitude beyond the date line', { latitude: 37, longitude: 180.1 }, null],
  ['words', { latitude: '서울', longitude: '강남' }, null],
  ['nothing', undefined, null],
])('reads %s', (_name, row, point) => expect(readCoordinate(row)).toEqual(point));

test('measures the way between two points', () => {
  expect(haversineMeters(JEONGJA, JEONGJA)).toBe(0);
  // One degree along a meridian is 12,742,000 × π / 360 ≈ 111,195 m; the -1 allows an error of 5
  // m.
  expect(haversineMeters(JEONGJA, { ...JEONGJA, latitude: JEONGJA.latitude + 1 })).toBeCloseTo(111_195, -1);
  // The same degree eastward shrinks by the cosine of 37°, about 0.7986.
  expect(haversineMeters({ latitude: 37, longitude: 127 }, { latitude: 37, longitude: 128 })).toBeCloseTo(88_804, -1);
  expect(haversineMeters(JEONGJA, null)).toBe(Number.POSITIVE_INFINITY);
});

// 9,960 rounds to 10.0 in tenths, so it leaves the branch with a decimal and reads "10km", not
// "10.0km".
test.each([
  [0, '0m'],
  [999.4, '999m'],
  [1000, '1.0km'],
  [1450, '1.5km'],
  [1549, '1.5km'],
  [9_960, '10km'],
  [12_345, '12km'],
  [Number.POSITIVE_INFINITY, ''],
  [Number.NaN, ''],
])('%d metres read "%s"', (metres, text) => expect(formatDistanceMeters(metres)).toBe(text));
