import { formatAddressOrCoords, nextZoom } from './storePoint';

const POINT = { latitude: 37.5665, longitude: 126.978 };

test('a place without an address is told by its point', () => {
  expect(formatAddressOrCoords(' 정자일로 95 ', POINT)).toBe('정자일로 95');
  for (const nothing of [null, '  ']) {
    expect(formatAddressOrCoords(nothing, POINT)).toBe(
      '현재 위치 (좌표 기준 · 도로명 자동확인 불가)\n37.5665, 126.9780',
    );
  }
});

test.each([
  [17.4, 1, 18],
  [18, 1, 18],
  [15.6, -1, 15],
  [7, -1, 7],
] as const)('from zoom %d by %d the map goes to %d', (zoom, step, next) => expect(nextZoom(zoom, step)).toBe(next));
