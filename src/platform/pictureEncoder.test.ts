import { pictureEncoder } from './pictureEncoder.ts';

interface Frame {
  width: number;
  height: number;
}
type Bounds = { maxWidth: number; maxHeight: number };

const mockDone: unknown[] = [];
const mockWhole: Frame = { width: 8000, height: 6000 };
let mockHead = '';

/** Reads and cuts as the phone does, and refuses a part that lies outside of what was read. */
const mockContext = (from: string | Frame, bounds?: Bounds) => {
  const scale = bounds ? Math.min(1, bounds.maxWidth / 8000, bounds.maxHeight / 6000) : 1;
  let { width, height } =
    typeof from === 'string' ? { width: Math.round(8000 * scale), height: Math.round(6000 * scale) } : from;
  if (typeof from === 'string') mockDone.push(`read ${width}x${height}`);
  const context = {
    crop(part: Frame & { originX: number; originY: number }) {
      if (part.originX + part.width > width || part.originY + part.height > height) throw new Error('outside');
      mockDone.push(`cut ${part.width}x${part.height} at ${part.originX},${part.originY}`);
      ({ width, height } = part);
      return context;
    },
    resize(size: { width: number; height: number | null }) {
      height = size.height ?? Math.trunc((size.width * height) / width);
      width = size.width;
      return context;
    },
    renderAsync: async () => ({
      width,
      height,
      release() {},
      saveAsync: async ({ format }: { format: string }) => ({ uri: `file:///drawn.${format}`, width, height }),
    }),
    release() {},
  };
  return context;
};

jest.mock('expo-image-manipulator', () => ({
  SaveFormat: { PNG: 'png', JPEG: 'jpg' },
  ImageManipulator: { manipulate: (from: string | Frame, bounds?: Bounds) => mockContext(from, bounds) },
}));
jest.mock('expo-file-system', () => ({
  FileMode: {},
  File: class {
    size = 100;
    open = () => ({ readBytes: async () => Buffer.from(mockHead, 'latin1'), close() {} });
  },
}));
jest.mock('react-native-web/dist/exports/Image', () => ({ getSize: async () => mockWhole }));

beforeEach(() => {
  mockDone.length = 0;
  mockHead = '\xff\xd8\xff';
});

test('a large photo is read once for all tries, no larger than the first of them', async () => {
  const crop = { left: 1000, top: 0, width: 6000, height: 6000 };
  const sizes = await pictureEncoder.open('file:///1.jpg', { crop, width: 1080, height: 1080, quality: 1 }, (encode) =>
    Promise.all([1080, 640].map((edge) => encode({ crop, width: edge, height: edge, quality: 0.8 }))),
  );
  expect(sizes.map(({ width, height }) => [width, height])).toEqual([
    [1080, 1080],
    [640, 640],
  ]);
  expect(mockDone).toEqual(['read 1440x1080', 'cut 1080x1080 at 180,0', 'cut 1080x1080 at 180,0']);
});

test('the right edge of a picture can be cut out, and a small part of it stays sharp', async () => {
  const crop = { left: 7001, top: 5001, width: 999, height: 999 };
  await pictureEncoder.encode('file:///1.jpg', { crop, width: 333, quality: 1 });
  expect(mockDone).toEqual(['read 2667x2000', 'cut 333x333 at 2333,1667']);
  await pictureEncoder.encode('file:///1.jpg', { crop, width: 1920, quality: 1 });
  expect(mockDone.slice(2)).toEqual(['read 8000x6000', 'cut 999x999 at 7001,5001']);
});

const png = (colours: number, more = '') =>
  `\x89PNG\r\n\x1a\n\0\0\0\rIHDR${'\0'.repeat(9)}${String.fromCharCode(colours)}${more}`;
const webp = (kind: string, flags: string) => `RIFF\0\0\0\0WEBP${kind}\0\0\0\0${flags}`;

test.each([
  ['a logo', png(6), 'png'],
  ['a logo of few colours', png(3, '\0\0\0\0\0\0\0PLTE\0\0\0\0tRNS'), 'png'],
  ['a drawing on white', png(2), 'jpg'],
  ['a cut-out dish', webp('VP8X', '\x10'), 'png'],
  ['a smaller one', webp('VP8L', '\x2f\0\0\0\x10'), 'png'],
  ['a photo as WebP', webp('VP8 ', '\x10\x10\x10\x10\x10'), 'jpg'],
  ['a photo', '\xff\xd8\xff', 'jpg'],
])('%s is written so that nothing stands on black', async (_what, head, extension) => {
  mockHead = head;
  const { uri } = await pictureEncoder.encode('file:///1', { width: 100, quality: 1 });
  expect(uri).toBe(`file:///drawn.${extension}`);
});
