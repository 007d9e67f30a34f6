import {
  getFirstDisplayableImageUri,
  resolveRewardMarketImageCandidates,
  resolveRewardMarketImageUri,
} from './eventImages';

/** Where a record may say what an event looks like: whole addresses, or a key under which the pictures lie. */
export interface EventPictures {
  images: string;
  imageNum: number;
  imageUrls: unknown[];
  image_candidates: unknown[];
  image_url: string | null;
  thumbnailUrl: string | null;
}

function countPictures({ images, imageNum, imageUrls, image_candidates, image_url, thumbnailUrl }: EventPictures) {
  const isNamed = Boolean(images || image_url || thumbnailUrl || image_candidates.length > 0);
  return imageNum || imageUrls.length || Number(isNamed);
}

/** The pictures to leaf through, in their order; empty for an event without any. */
export function carouselImages(pictures: EventPictures): string[] {
  const { images, imageUrls } = pictures;
  const places = Array.from({ length: countPictures(pictures) }, (_, index) => index);
  const found = places.map((place) =>
    getFirstDisplayableImageUri([
      resolveRewardMarketImageUri(imageUrls[place]),
      // The other addresses all lead to the first picture.
      ...resolveRewardMarketImageCandidates(place === 0 ? pictures : { images }, place + 1),
    ]),
  );
  return [...new Set(found.filter((address) => address !== null))];
}
