/*
 * Checks how pictures are prepared for upload, against an encoder kept in memory. Each test sets
 * what studio measures and how many bytes a drawing takes, then reads studio.encoded for the tries
 * that were made and where they stopped. Encodings, measured size and byte sizes are shared state:
 * they are put back before each test, and the encodings are emptied by hand where one test
 * prepares twice.
 */
import { studio } from '@/platform/pictureEncoder.memory';
import { documentResize } from './documents';
import {
  imageManipulate,
  normalizePickedImageForPromo,
  optimizeElectionSymbolBeforeUpload,
  preprocessAdvertiserLogoAsset,
  preprocessEventImageAsset,
} from './prepare';

const MB = 1024 * 1024;
const photo = { uri: 'file:///photo.jpg', width: 1200, height: 800 };
const tries = () => studio.encoded.map(({ width, height, quality }) => `${width}x${height}@${quality}`);

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  studio.encoded = [];
  studio.measured = { width: 3000, height: 4000 };
  studio.bytes = () => 1000;
});

test('a logo is the square around the middle, as large as fits', async () => {
  // All eight qualities at an edge of 640 are too large, so the ninth try, 576 at 0.9, is the
  // first to fit, with exactly the 5 MB allowed.
  studio.bytes = ({ width }) => (width > 576 ? 6 : 5) * MB;
  await expect(preprocessAdvertiserLogoAsset(photo)).resolves.toBe('file:///cache/9.jpg');
  expect(studio.encoded[0]).toMatchObject({ uri: photo.uri, crop: { left: 200, top: 0, width: 800, height: 800 } });
  expect(tries().slice(7)).toEqual(['640x640@0.515', '576x576@0.9']);
});

test('a logo that never fits goes out as small as it gets, and one of unknown size once it must be small', async () => {
  studio.bytes = () => 6 * MB;
  await preprocessAdvertiserLogoAsset(photo);
  expect([tries().length, tries().at(-1)]).toEqual([72, '256x256@0.515']);

  studio.encoded = [];
  // A size of 0 counts as untold, so a try passes once its edge is at most 360 and its quality at
  // most 0.62. Five edges of eight tries and seven more at 360 make 47.
  studio.bytes = () => 0;
  await preprocessAdvertiserLogoAsset(photo, { edgeSteps: [] });
  expect([tries().length, tries().at(-1)]).toEqual([47, '360x360@0.57']);
});

test('a photo shrinks step by step and is refused when the last one is still too large', async () => {
  studio.bytes = () => 3 * MB;
  // A logo's last try goes out even if it is too large; a photo's is an error.
  await expect(preprocessEventImageAsset(photo)).rejects.toThrow('IMAGE_SIZE_LIMIT_EXCEEDED');
  expect(tries()).toEqual([
    '1080x1080@0.82',
    '960x960@0.77',
    '900x900@0.72',
    '840x840@0.67',
    '800x800@0.62',
    '720x720@0.58',
    '640x640@0.58',
  ]);
});

// Targets are held within 640 to 1600 and qualities within 0.65 to 0.9; NaN and 0 are falsy and
// give the defaults. Kept whole, 1200x800 shrinks by 0.9 to 1080x720. At 1000 bytes the first try
// fits.
test.each([
  [{ targetSize: 2000, compress: 0.95 }, '1600x1600@0.9'],
  [{ targetSize: 100, compress: 0.5 }, '640x640@0.65'],
  [{ targetSize: Number.NaN, compress: 0 }, '1080x1080@0.82'],
  [{ preserveDocument: true }, '1080x720@0.82'],
])('a photo with %j starts at %s', async (options, first) => {
  await preprocessEventImageAsset(photo, options);
  expect(tries()).toEqual([first]);
});

test('a picture without a known size is measured, one without an address is none', async () => {
  await preprocessEventImageAsset({ uri: 'content://gone' });
  expect(studio.encoded[0]).toMatchObject({ uri: 'content://gone', crop: { left: 0, top: 500, width: 3000 } });
  await expect(preprocessEventImageAsset({})).resolves.toBeNull();
  await expect(preprocessAdvertiserLogoAsset({})).rejects.toThrow('NO_URI');
});

test("a picture for an event keeps its shape, whatever size its picker told; one that can't be worked on goes in as it is", async () => {
  // Only a width is asked for, so the height follows the measured 3000x4000, not the picker's
  // 1200x800: 1080 * 4000 / 3000 = 1440.
  await expect(normalizePickedImageForPromo(photo)).resolves.toMatchObject({ width: 1080, height: 1440 });
  expect(studio.encoded).toEqual([{ uri: photo.uri, width: 1080, quality: 0.8 }]);

  const odd = { uri: 'file:///odd.heic', mimeType: 'image/heic' };
  // Stubborn pictures fail to encode but can still be measured; an unreadable one fails there too,
  // which leaves nothing to fall back on.
  studio.stubborn.add(odd.uri);
  await expect(normalizePickedImageForPromo(odd)).resolves.toMatchObject({ ...odd, fallbackStage: 'original' });
  studio.unreadable.add(odd.uri);
  await expect(normalizePickedImageForPromo(odd)).rejects.toThrow('IMAGE_UNREADABLE');
});

test("a candidate's symbol loses quality until its server takes it, and stays square", async () => {
  // The limit is 512 * 1024 = 524,288 bytes, which lies between the two sizes.
  studio.bytes = ({ quality }) => (quality > 0.6 ? 600_000 : 500_000);
  await expect(optimizeElectionSymbolBeforeUpload(photo)).resolves.toMatchObject({ size: 500_000, height: 512 });
  expect(tries()).toEqual(['512x512@0.75', '512x512@0.67', '512x512@0.59']);
});

test('shrinking by tenths keeps the shape and ends', async () => {
  studio.bytes = () => 3 * MB;
  // No try fits, so all nine run, from 3600 down to 400, and the last is returned.
  await expect(imageManipulate('file:///logo.png', 4000)).resolves.toBe('file:///cache/9.jpg');
  expect(studio.encoded[0]?.crop).toEqual({ left: 0, top: 500, width: 3000, height: 3000 });
  expect([tries()[0], tries().at(-1)]).toEqual(['3600x3600@0.9', '400x400@0.1']);
});

test('documents keep their shape and are never enlarged', () => {
  expect(documentResize(4000, 3000)).toEqual({ width: 1600, height: 1200 });
  expect(documentResize(800, 600)).toEqual({ width: 800, height: 600 });
  // 2 * 1600 / 10000 is 0.32, which would round to no height at all, so a side is at least 1.
  expect(documentResize(10000, 2)).toEqual({ width: 1600, height: 1 });
  expect(() => documentResize(0, 600)).toThrow('DOCUMENT_DIMENSIONS_REQUIRED');
});
