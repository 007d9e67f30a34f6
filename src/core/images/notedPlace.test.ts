import { Blob as WholeBlob } from 'node:buffer';
import { disk } from '@/platform/files.memory';
import { forgetPlace, withoutNotedPlace } from './notedPlace';

const bytes = (text: string) => Uint8Array.from(text, (letter) => letter.charCodeAt(0));
const text = (file: Uint8Array) => String.fromCharCode(...file);

const LATITUDE = '\0\0\0\x25\0\0\0\x01';

/** What a camera writes: turned by a quarter, and taken at 37 degrees north. */
const notes = [
  'MM\0\x2a\0\0\0\x08',
  '\0\x02',
  '\x01\x12\0\x03\0\0\0\x01\0\x06\0\0',
  '\x88\x25\0\x04\0\0\0\x01\0\0\0\x26',
  '\0\0\0\0',
  '\0\x02',
  '\0\x01\0\x02\0\0\0\x02N\0\0\0',
  '\0\x02\0\x05\0\0\0\x01\0\0\0\x44',
  '\0\0\0\0',
  LATITUDE,
].join('');
const TURNED = notes.slice(10, 22);
const jpeg = `\xff\xd8\xff\xe1\0\x54Exif\0\0${notes}\xff\xda picture \xff\xd9`;

test('a photo no longer says where it was taken, and still which way is up', () => {
  const free = withoutNotedPlace(bytes(jpeg));
  expect(free).toHaveLength(jpeg.length);
  const written = text(free ?? new Uint8Array());
  expect(written).not.toContain(LATITUDE);
  expect(written).toContain(TURNED);
  expect(written.slice(-13)).toBe('\xff\xda picture \xff\xd9');
  expect(withoutNotedPlace(bytes(written))).toBeNull();
});

test.each([
  ['WebP', `RIFF\0\0\0\0WEBPVP8X picture EXIF\x4c\0\0\0${notes}`, LATITUDE],
  ['what an editor wrote', '\xff\xd8<x:xmpmeta><a exif:GPSLatitude="37,22N"/></x:xmpmeta>\xff\xda picture ', '37,22N'],
  ['PNG', `\x89PNG\r\n\x1a\n\0\0\0\x4ceXIf${notes}sum.\0\0\0\x09IDAT picture sum.`, LATITUDE],
])('%s as well', (_kind, photo, place) => {
  const free = text(withoutNotedPlace(bytes(photo)) ?? new Uint8Array());
  expect(free).not.toContain(place);
  expect(free).toContain(' picture ');
});

test('broken notes and their letters by chance change nothing', () => {
  for (const photo of ['\xff\xd8Exif\0\0MM\0\x2a\x7f\0\0\0', '\xff\xd8 EXIF', '\xff\xd8<x:xmpmeta>GPS', '']) {
    expect(withoutNotedPlace(bytes(photo))).toBeNull();
  }
});

test('a picked photo is left as it is, and its copy goes on', async () => {
  const photo = new WholeBlob([bytes(jpeg)], { type: 'image/jpeg' });
  disk.set('file:///1.jpg', photo as unknown as Blob);
  const { uri, width } = await forgetPlace({ uri: 'file:///1.jpg', width: 30 });
  expect([uri === 'file:///1.jpg', width]).toEqual([false, 30]);
  expect(text(new Uint8Array(await photo.arrayBuffer()))).toBe(jpeg);
});
