/*
 * Feeds takeDocument with scans queued in memory, under a measured size and a camera permission
 * that the tests set, and checks which address comes back, if one does.
 */
import { scans } from '@/platform/documentScanner.memory';
import { studio } from '@/platform/pictureEncoder.memory';
import { gallery } from '@/platform/pictures.memory';
import { takeDocument } from './takeDocument';

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  Object.assign(gallery, { allowed: true });
});

test('a large scan is made small enough to send, a small one stays as it is', async () => {
  studio.measured = { width: 4000, height: 3000 };
  scans.push('file:///large.jpg');
  expect(await takeDocument()).toEqual({ uri: 'file:///cache/1.jpg' });
  // 2560 / 4000 = 0.64, and 3000 * 0.64 = 1920.
  expect(studio.encoded).toMatchObject([{ width: 2560, height: 1920 }]);
  studio.measured = { width: 2000, height: 1000 };
  scans.push('file:///small.jpg');
  expect(await takeDocument()).toEqual({ uri: 'file:///small.jpg' });
});

test('who goes back has no scan; without a scanner or the right to use it the camera takes over', async () => {
  scans.push(null);
  expect(await takeDocument()).toEqual({ uri: null });
  expect(await takeDocument()).toBeNull();
  gallery.allowed = false;
  // The permission is checked before the scanner opens, so this scan is not asked for.
  scans.push('file:///card.jpg');
  expect(await takeDocument()).toBeNull();
});
