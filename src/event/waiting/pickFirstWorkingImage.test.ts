/*
 * Checks the order of the picture probes and the sharing of their answers; the mock lets only
 * addresses ending in `good.png` succeed.
 */
import { Image } from 'react-native';
import { pickFirstWorkingImage } from './pickFirstWorkingImage';

test('pictures are tried one after the other, each address once', async () => {
  const prefetch = jest.spyOn(Image, 'prefetch').mockImplementation(async (address) => address.endsWith('good.png'));
  const [bad, good, unasked] = ['bad', 'good', 'unasked'].map((name) => `https://cdn.kr/${name}.png`);
  // Both picks begin before any probe has ended, so the second must wait for the first one's
  // answers.
  const picks = [pickFirstWorkingImage([bad, good, unasked]), pickFirstWorkingImage([bad, good])];
  expect(await Promise.all(picks)).toEqual([good, good]);
  expect(prefetch.mock.calls.map(([address]) => address)).toEqual([bad, good]);
  expect(await pickFirstWorkingImage([bad, 'file:///cache/a.jpg'])).toBe('file:///cache/a.jpg');
  expect(await pickFirstWorkingImage([bad])).toBeNull();
  // Still two: `bad` was answered before, and a local file needs no probe.
  expect(prefetch).toHaveBeenCalledTimes(2);
});
