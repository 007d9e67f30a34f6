import { MAX_UPLOADABLE_IMAGE } from '@/core/constants/limits';
import { readList, readNumber, readText } from '@/core/values/read';
import {
  getFirstDisplayableImageUri,
  resolveRewardMarketImageCandidates,
  resolveRewardMarketImageUri,
} from '@/event/eventImages';

export interface EditedPicture {
  uri: string;
  /** Its number on the server, counted from 1; null for a new one. */
  slot: number | null;
}

export function readPictures(row: unknown): EditedPicture[] {
  const listed = readList(row, 'imageUrls');
  const key = { images: readText(row, 'images') };
  return Array.from({ length: readNumber(row, 'imageNum') ?? 0 }, (_, place) => {
    const candidates = resolveRewardMarketImageCandidates(key, place + 1);
    const uri = getFirstDisplayableImageUri([resolveRewardMarketImageUri(listed[place]), ...candidates]);
    return { uri: uri ?? '', slot: place + 1 };
  });
}

export const addPicture = (pictures: EditedPicture[], uri: string): EditedPicture[] =>
  [...pictures, { uri, slot: null }].slice(0, MAX_UPLOADABLE_IMAGE);

/**
 * The server only knows how many pictures there are, and shows that many numbers. What would be left behind a gap is
 * sent again, into the gap, along with the new ones.
 */
export function placePictures(pictures: EditedPicture[]): { slot: number; uri: string }[] {
  const isInPlace = ({ slot }: EditedPicture) => slot !== null && slot <= pictures.length;
  const taken = new Set(pictures.filter(isInPlace).map(({ slot }) => slot));
  const free = pictures.map((_, place) => place + 1).filter((slot) => !taken.has(slot));
  const moving = pictures.filter((picture) => !isInPlace(picture));
  return free.flatMap((slot, place) => (moving[place] ? { slot, uri: moving[place].uri } : []));
}
