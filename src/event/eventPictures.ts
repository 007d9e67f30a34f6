import { readList, readNumber, readText, textOf } from '@/core/values/read';
import {
  getFirstDisplayableImageUri,
  normalizeRewardMarketImage,
  resolveRewardMarketImageCandidates,
  resolveRewardMarketImageUri,
} from './eventImages';

export interface EventPictures {
  /** Addresses to leaf through, in their order; empty for an event without any. */
  pictures: string[];
  /** What members are told of those that are no photos of the offer, by their address. */
  pictureNotes: Readonly<Record<string, string>>;
  /** What stands for the event on its cards. */
  cover: EventCover;
}

/** Rows name their pictures in a dozen ways: a wrong one is only explained by what it was chosen from. */
export interface EventCover {
  address: string | null;
  /** Says that it is no photo of the offer; empty for one that is. */
  note: string;
  source: 'imageUrls[0]' | 'thumbnailUrl' | 'image_url' | 'first_http_candidate' | 'none';
  candidates: string[];
  named: { rm_images: string; thumbnail: string; image: string; thumbnailUrl: string; imageUrlsLength: number };
}

function sourceOf(row: unknown, address: string | null): EventCover['source'] {
  if (!address) return 'none';
  if (textOf(readList(row, 'imageUrls')[0]) === address) return 'imageUrls[0]';
  const fields = ['thumbnailUrl', 'image_url'] as const;
  return fields.find((field) => readText(row, field) === address) ?? 'first_http_candidate';
}

/** The same for a row whose pictures were looked for by rules of its own. */
export function coverOf(row: unknown, candidates: string[]): EventCover {
  const address = getFirstDisplayableImageUri(candidates);
  const [rm_images, thumbnail, image, thumbnailUrl] = ['rm_images', 'thumbnail', 'image', 'thumbnailUrl'].map((field) =>
    readText(row, field),
  ) as [string, string, string, string];
  const imageUrlsLength = readList(row, 'imageUrls').length;
  return {
    address,
    note: textOf(readList(row, 'imageDisclosures')[0]),
    source: sourceOf(row, address),
    candidates,
    named: { rm_images, thumbnail, image, thumbnailUrl, imageUrlsLength },
  };
}

export function readEventPictures(row: unknown): EventPictures {
  const listed = readList(row, 'imageUrls').map(normalizeRewardMarketImage).filter(Boolean);
  const candidates = resolveRewardMarketImageCandidates(row);
  const main = resolveRewardMarketImageUri(readText(row, 'mainImageUrl'));
  const first = main ? [...candidates, main] : candidates;
  const key = { images: readText(row, 'images', 'rm_images') };
  const count = readNumber(row, 'imageNum', 'rm_image_num') || listed.length || Number(first.length > 0);
  const found = Array.from({ length: count }, (_, place) =>
    getFirstDisplayableImageUri([
      resolveRewardMarketImageUri(listed[place]),
      // The other addresses all lead to the first picture.
      ...(place === 0 ? first : resolveRewardMarketImageCandidates(key, place + 1)),
    ]),
  );
  const notes = readList(row, 'imageDisclosures').map(textOf);
  return {
    pictureNotes: Object.fromEntries(
      found.flatMap((address, place) => (address && notes[place] ? [[address, notes[place]]] : [])),
    ),
    pictures: [...new Set(found.filter((address) => address !== null))],
    cover: coverOf(row, candidates),
  };
}
