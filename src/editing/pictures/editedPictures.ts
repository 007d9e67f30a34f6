import { MAX_UPLOADABLE_IMAGE } from '@/core/constants/limits';
import { readList, readNumber, readText, textOf } from '@/core/values/read';
import {
  getFirstDisplayableImageUri,
  resolveRewardMarketImageCandidates,
  resolveRewardMarketImageUri,
} from '@/event/eventImages';

export interface EditedPicture {
  uri: string;
  /** Its number on the server, counted from 1; null for a new one. */
  slot: number | null;
  /** What customers are told of it, where it is no photo of the offer. */
  disclosure?: string;
}

export function readPictures(row: unknown): EditedPicture[] {
  const listed = readList(row, 'imageUrls');
  const key = { images: readText(row, 'images') };
  return Array.from({ length: readNumber(row, 'imageNum') ?? 0 }, (_, place) => {
    const candidates = resolveRewardMarketImageCandidates(key, place + 1);
    const uri = getFirstDisplayableImageUri([resolveRewardMarketImageUri(listed[place]), ...candidates]);
    const disclosure = textOf(readList(row, 'imageDisclosures')[place]);
    return { uri: uri ?? '', slot: place + 1, ...(disclosure && { disclosure }) };
  });
}

export const addPicture = (pictures: EditedPicture[], uri: string): EditedPicture[] =>
  [...pictures, { uri, slot: null }].slice(0, MAX_UPLOADABLE_IMAGE);

export const addedPictures = (pictures: EditedPicture[]): EditedPicture[] =>
  pictures.filter(({ slot }) => slot === null);

/**
 * The server shows its pictures by their numbers. Each one that doesn't stand where its number says is sent anew, so
 * that their order stays the one that the advertiser saw.
 */
export const placePictures = (pictures: EditedPicture[]): { slot: number; uri: string }[] =>
  pictures.flatMap(({ uri, slot }, place) => (slot === place + 1 ? [] : { slot: place + 1, uri }));
