/*
 * Checks the failing path of showing a place on a map: with no link scheme on offer, the result is
 * false and exactly one notice tells the member so.
 */
import { readAtom } from '@/core/atoms/store';
import { noticesState } from '@/core/notice';
import { outside } from '@/platform/links.memory';
import { openMapPlace } from './openMapPlace';

test('whoever can’t be shown a place is told so', async () => {
  for (const level of ['log', 'warn'] as const) jest.spyOn(console, level).mockImplementation(() => {});
  outside.schemes = [];
  const coordinate = { latitude: 37.3661, longitude: 127 };
  expect(await openMapPlace({ coordinate, address: '', name: '' })).toBe(false);
  expect(readAtom(noticesState)).toMatchObject([{ title: '주소', message: '주소를 열지 못했습니다.' }]);
});
