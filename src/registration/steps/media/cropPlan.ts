import type { Crop, Size } from '@/platform/pictureEncoder';

/** One picture of the set that is made from the advertiser's own photos. */
export interface MediaCropPlanEntry {
  /** "card" for the lists, "media" for the event's page. */
  role: 'card' | 'media';
  /** 1, 2 or 3; the card has none. */
  slide?: number;
  aspectRatio: '1:1' | '16:9';
  sourceIndex: number;
  crop: Crop;
  resize: Size;
}

export const MOST_SOURCES = 3;

/** The focus of each slide, and how much of a lone photo it shows: three times the same part would look like a fault. */
const SLIDES = [
  { focus: 0.16, zoom: 1 },
  { focus: 0.5, zoom: 0.88 },
  { focus: 0.84, zoom: 0.76 },
];

/** The largest part of a picture in the wanted shape, made smaller by `zoom`. `focus` moves it from corner to corner. */
export function cropAt({ width, height }: Size, ratio: number, focus = 0.5, zoom = 1): Crop {
  const isWider = width / height > ratio;
  const shrunk = (side: number) => Math.max(1, Math.floor(Math.floor(side) * zoom));
  const part = { width: shrunk(isWider ? height * ratio : width), height: shrunk(isWider ? height : width / ratio) };
  return {
    left: Math.floor((width - part.width) * focus),
    top: Math.floor((height - part.height) * focus),
    ...part,
  };
}

/** The square card, then the three wide slides. */
export function buildDefaultMediaCropPlan(sources: readonly Size[]): MediaCropPlanEntry[] {
  const sizes = sources.slice(0, MOST_SOURCES);
  const [first] = sizes;
  if (!first) throw new Error('SOURCE_IMAGE_DIMENSIONS_REQUIRED');
  if (!sizes.every(({ width, height }) => width >= 1 && height >= 1)) {
    throw new Error('INVALID_SOURCE_IMAGE_DIMENSIONS');
  }
  const slides = SLIDES.map(({ focus, zoom }, place): MediaCropPlanEntry => {
    const sourceIndex = place % sizes.length;
    const source = sizes[sourceIndex] ?? first;
    return {
      role: 'media',
      slide: place + 1,
      aspectRatio: '16:9',
      sourceIndex,
      crop: cropAt(source, 16 / 9, focus, sizes.length > 1 ? 1 : zoom),
      resize: { width: 1280, height: 720 },
    };
  });
  const resize = { width: 900, height: 900 };
  return [{ role: 'card', aspectRatio: '1:1', sourceIndex: 0, crop: cropAt(first, 1), resize }, ...slides];
}
