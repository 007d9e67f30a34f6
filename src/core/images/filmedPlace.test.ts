import { withoutFilmedPlace } from './filmedPlace';

const bytes = (text: string) => Uint8Array.from(text, (letter) => letter.charCodeAt(0));

const box = (type: string, content: string) => {
  const length = content.length + 8;
  return `\0\0${String.fromCharCode(length >> 8, length & 255)}${type}${content}`;
};

async function forget(video: string): Promise<string> {
  const file = bytes(video);
  const read = async (at: number, length: number) => file.slice(at, at + length);
  for (const patch of await withoutFilmedPlace({ size: file.length, read })) file.set(patch.bytes, patch.at);
  return String.fromCharCode(...file);
}

const PLACE = box('\xa9xyz', '\0\x12\x15\xc7+37.3661+127.1086/');
const track = box('trak', box('tkhd', 'turned') + box('meta', PLACE));

test('a video forgets where it was filmed, and nothing in it moves', async () => {
  const film = (notes: string[]) =>
    box('ftyp', 'isom') +
    `\0\0\0\x01mdat\0\0\0\0\0\0\0\x19udta film` +
    box('moov', box('mvhd', 'an hour') + box('trak', box('tkhd', 'turned') + notes[0]) + notes[1]);
  const empty = box('free', '\0'.repeat(PLACE.length));
  expect(await forget(film([box('meta', PLACE), box('udta', PLACE)]))).toBe(film([empty, empty]));
});

test.each([
  ['one that is cut off', box('ftyp', 'isom') + box('moov', track).slice(0, -9)],
  ['another kind', '\x1aE\xdf\xa3 webm with a moov and udta'],
  ['nothing', ''],
])('%s stays as it is', async (_kind, video) => expect(await forget(video)).toBe(video));
