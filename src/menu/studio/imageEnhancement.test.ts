/*
 * Runs enhancement and analysis against a mocked `APIfetch`, with files and picture encoder
 * replaced by their in-memory versions. It pins down three promises: missing values get defaults,
 * a failure gives back the untouched photo, and a batch keeps its order and its pace.
 */
import { toApiResult } from '@/core/http/answer';
import { APIfetch } from '@/core/http/calls';
import { disk } from '@/platform/files.memory';
import { studio } from '@/platform/pictureEncoder.memory';
import { analyzeImageMetadata, enhanceImage, enhanceImagesBatch } from './imageEnhancement';

jest.mock('@/core/http/calls', () => ({ APIfetch: jest.fn() }));
const server = jest.mocked(APIfetch);
const answer = (data: unknown, status = 200) => toApiResult({ status, data }) as never;
const photo = 'https://quillora.kr/latte.jpg';

// `mockReset` also drops queued answers and implementations, so nothing a test left over reaches
// the next one.
beforeEach(() => {
  server.mockReset();
  for (const level of ['log', 'warn'] as const) jest.spyOn(console, level).mockImplementation(() => {});
});

test('an enhanced photo comes back with what was done to it', async () => {
  // A confidence of 0 is treated as missing and becomes 0.8; the noise reduction isn't sent at all
  // and becomes 0.
  server.mockResolvedValueOnce(answer({ ok: true, enhancedImageUrl: 'https://quillora.kr/1.jpg', confidence: 0 }));
  const result = await enhanceImage(photo, { straightening: false });
  expect(result).toMatchObject({
    enhancedUri: 'https://quillora.kr/1.jpg',
    confidence: 0.8,
    beforeAfter: { noise: 0 },
  });
  // The answer names no applied enhancements, so the requested ones come back: the usual set with
  // `straightening` switched off by the caller.
  expect(result.enhancements).toMatchObject({ straightening: false, whiteBalance: true, quality: 'high' });
  expect(result.fallback).toBeUndefined();
});

// The last column is the `error` text the result must carry, taken from the server's message where
// there is one.
test.each([
  ['refuses', () => answer({ ok: false }), 'IMAGE_ENHANCEMENT_FAILED'],
  ['says why', () => answer({ ok: false, message: '한도 초과' }), '한도 초과'],
  ['fails', () => answer({ ok: true }, 500), 'AI Enhancement API Error: 500'],
  ['sends a page', () => answer('<html>'), 'IMAGE_ENHANCEMENT_FAILED'],
])('a photo stays as it is when the server %s', async (_, reply, error) => {
  server.mockResolvedValueOnce(reply());
  await expect(enhanceImage(photo)).resolves.toMatchObject({
    enhancedUri: photo,
    confidence: 0,
    fallback: true,
    error,
  });
});

test('a photo of this phone travels as a picture, made once for calls that go out together', async () => {
  studio.measured = { width: 4000, height: 3000 };
  studio.encoded = [];
  disk.set('file:///cache/1.jpg', { arrayBuffer: async () => new ArrayBuffer(1) } as Blob);
  // Not the `Once` variant, since two calls go out together and both need an answer.
  server.mockResolvedValue(answer({ ok: true }));
  await Promise.all([enhanceImage('file:///latte.jpg'), analyzeImageMetadata('file:///latte.jpg')]);
  // Two requests, one encoding: the second call joined the preparation that the first had begun.
  expect(studio.encoded).toHaveLength(1);
  const imageUri = 'data:image/jpeg;base64,AA==';
  expect(server.mock.calls.map(([, body]) => body)).toEqual([expect.objectContaining({ imageUri }), { imageUri }]);

  studio.unreadable.add('file:///gone.jpg');
  // The server would still answer with `ok` here, so the fallback stems from the photo that can't
  // be read.
  await expect(enhanceImage('file:///gone.jpg')).resolves.toMatchObject({ fallback: true });
});

test('many photos go out in threes, and come back in their order', async () => {
  // Fake timers make the pause of one second between groups testable to the millisecond.
  jest.useFakeTimers();
  server.mockImplementation(async () => answer({ ok: true }));
  const uris = Array.from({ length: 7 }, (_, place) => `${photo}?${place}`);
  const results = enhanceImagesBatch(uris);
  // After 999 ms the second group must still be waiting; one more millisecond lets it go. The
  // seventh photo follows a second later.
  await jest.advanceTimersByTimeAsync(999);
  expect(server).toHaveBeenCalledTimes(3);
  await jest.advanceTimersByTimeAsync(1);
  expect(server).toHaveBeenCalledTimes(6);
  await jest.advanceTimersByTimeAsync(1000);
  expect((await results).map(({ originalUri }) => originalUri)).toEqual(uris);
  jest.useRealTimers();
});
