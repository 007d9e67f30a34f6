import { messageOf } from '@/core/values/messageOf';
import { files } from '@/platform/files';
import type { Picture } from '@/platform/pictures';
import { withoutFilmedPlace } from './filmedPlace';

/** In bytes, by the number of a value's type. */
const VALUE_SIZES = [0, 1, 1, 2, 4, 8, 1, 1, 2, 4, 8, 4, 8];
const GPS = 0x8825;
const ENTRY = 12;

/** Where a text stands in a file. */
function* find(file: Uint8Array<ArrayBuffer>, text: string): Generator<number> {
  const letters = Array.from(text, (letter) => letter.charCodeAt(0));
  const first = letters[0] ?? 0;
  for (let at = file.indexOf(first); at >= 0; at = file.indexOf(first, at + 1)) {
    if (letters.every((letter, place) => file[at + place] === letter)) yield at;
  }
}

/** Empties the list of coordinates among a camera's notes, which begin at `start`. False where they have none. */
function emptyCoordinates(file: Uint8Array<ArrayBuffer>, start: number): boolean {
  const notes = new DataView(file.buffer, file.byteOffset + start, file.byteLength - start);
  const order = notes.getUint32(0);
  if (order !== 0x49492a00 && order !== 0x4d4d002a) return false;
  const isLittle = order === 0x49492a00;
  const entriesOf = (list: number) =>
    Array.from({ length: notes.getUint16(list, isLittle) }, (_, place) => list + 2 + place * ENTRY).filter(
      (entry) => entry + ENTRY <= notes.byteLength,
    );

  const pointer = entriesOf(notes.getUint32(4, isLittle)).find((entry) => notes.getUint16(entry, isLittle) === GPS);
  if (pointer === undefined) return false;
  const list = notes.getUint32(pointer + 8, isLittle);
  const entries = entriesOf(list);
  for (const entry of entries) {
    const size = (VALUE_SIZES[notes.getUint16(entry + 2, isLittle)] ?? 0) * notes.getUint32(entry + 4, isLittle);
    // A longer value stands elsewhere, and the entry says where.
    const value = start + notes.getUint32(entry + 8, isLittle);
    if (size > 4) file.fill(0, value, value + size);
  }
  file.fill(0, start + list, start + list + 2 + entries.length * ENTRY);
  return entries.length > 0;
}

const NOTES: [text: string, ahead: number][] = [
  ['Exif\0\0', 6],
  // In a WebP the length of the notes stands between.
  ['EXIF', 8],
];

/** The second form of notes, which editors write: a text that the picture doesn't need. */
function blankTexts(file: Uint8Array<ArrayBuffer>): boolean {
  let hasPlace = false;
  for (const start of find(file, '<x:xmpmeta')) {
    const [end] = find(file.subarray(start), '</x:xmpmeta>');
    if (end === undefined || find(file.subarray(start, start + end), 'GPS').next().done) continue;
    file.fill(0x20, start, start + end + '</x:xmpmeta>'.length);
    hasPlace = true;
  }
  return hasPlace;
}

const PNG_NOTES = /^(eXIf|[itz]TXt)$/;

/** The same file without its notes: a PNG's parts are guarded against changes. */
function cutNotes(png: Uint8Array<ArrayBuffer>): Uint8Array<ArrayBuffer> | null {
  const view = new DataView(png.buffer, png.byteOffset, png.byteLength);
  let kept = 8;
  for (let at = 8, end = 8; at + 12 <= png.length; at = end) {
    end = at + 12 + view.getUint32(at);
    if (PNG_NOTES.test(String.fromCharCode(...png.subarray(at + 4, at + 8)))) continue;
    png.copyWithin(kept, at, end);
    kept += Math.min(end, png.length) - at;
  }
  // A copy: what takes the bytes to the phone may take all that lies behind a part of them.
  return kept < png.length ? png.slice(0, kept) : null;
}

/**
 * A photo without the place where it was taken, which cameras note in it; the bytes are changed. Null where it has none.
 * All else stays, such as which way is up.
 */
export function withoutNotedPlace(photo: Uint8Array<ArrayBuffer>): Uint8Array<ArrayBuffer> | null {
  if (find(photo.subarray(0, 4), '\x89PNG').next().value === 0) return cutNotes(photo);
  let hasPlace = blankTexts(photo);
  for (const [text, ahead] of NOTES) {
    for (const at of find(photo, text)) {
      try {
        hasPlace = emptyCoordinates(photo, at + ahead) || hasPlace;
      } catch {
        // The letters stood there by chance, or the notes are broken: nobody else can read them either.
      }
    }
  }
  return hasPlace ? photo : null;
}

/** The picture or video as it may leave this device: everything that is picked or taken goes through here. */
export async function forgetPlace(picture: Picture): Promise<Picture> {
  const isVideo = picture.mimeType?.startsWith('video/');
  try {
    const free = isVideo ? files.patch(picture.uri, withoutFilmedPlace) : files.rewrite(picture.uri, withoutNotedPlace);
    return { ...picture, uri: await free };
  } catch (error) {
    console.warn('[PICTURE_PLACE]', messageOf(error));
    return picture;
  }
}

/** One after the other: several large photos at once would fill a phone's memory. */
export async function forgetPlaces(pictures: Picture[]): Promise<Picture[]> {
  const free: Picture[] = [];
  for (const picture of pictures) free.push(await forgetPlace(picture));
  return free;
}
