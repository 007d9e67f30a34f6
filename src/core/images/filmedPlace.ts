import type { LongFile, Patch } from '@/platform/files';

/** A video is made of boxes, which may hold others: a length, four letters, and what the box is for. */
interface Box {
  at: number;
  type: string;
  content: number;
  end: number;
}

const LENGTH_AND_TYPE = 8;
const LONG_LENGTH = 8;

async function boxAt(file: LongFile, at: number, limit: number): Promise<Box | null> {
  const bytes = await file.read(at, LENGTH_AND_TYPE + LONG_LENGTH);
  if (bytes.length < LENGTH_AND_TYPE) return null;
  const head = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  const length = head.getUint32(0);
  const isLong = length === 1 && bytes.length === LENGTH_AND_TYPE + LONG_LENGTH;
  const content = at + LENGTH_AND_TYPE + (isLong ? LONG_LENGTH : 0);
  // Without a length it goes on to the end.
  const end = isLong ? at + head.getUint32(8) * 2 ** 32 + head.getUint32(12) : length === 0 ? limit : at + length;
  if (end < content || end > limit) return null;
  return { at, type: String.fromCharCode(...bytes.subarray(4, 8)), content, end };
}

/** The boxes between two places, up to the first of the type that is wanted. */
async function boxesIn(file: LongFile, begin: number, end: number, wanted?: string): Promise<Box[]> {
  const boxes: Box[] = [];
  for (let at = begin; at + LENGTH_AND_TYPE <= end; ) {
    const box = await boxAt(file, at, end);
    if (!box) break;
    boxes.push(box);
    if (box.type === wanted) break;
    at = box.end;
  }
  return boxes;
}

const NOTES = ['udta', 'meta'];

/** Nothing else may move in the file, so the box stays, as one of free room. */
const emptied = ({ at, content, end }: Box): Patch[] => [
  { at: at + 4, bytes: Uint8Array.from('free', (letter) => letter.charCodeAt(0)) },
  { at: content, bytes: new Uint8Array(end - content) },
];

/** What makes a video forget where it was filmed: phones write that among its notes, which no player needs. */
export async function withoutFilmedPlace(file: LongFile): Promise<Patch[]> {
  const film = (await boxesIn(file, 0, file.size, 'moov')).find(({ type }) => type === 'moov');
  if (!film) return [];
  const boxes = await boxesIn(file, film.content, film.end);
  for (const { content, end } of boxes.filter(({ type }) => type === 'trak')) {
    boxes.push(...(await boxesIn(file, content, end)));
  }
  return boxes.filter(({ type }) => NOTES.includes(type)).flatMap(emptied);
}
