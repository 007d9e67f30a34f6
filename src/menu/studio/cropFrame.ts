import { type Crop, pictureEncoder, type Size } from '@/platform/pictureEncoder';

export const CROP_RATIO_OPTIONS = [
  { id: '16:9', ratio: 16 / 9, label: '16:9', description: '광고·키오스크용' },
  { id: '1:1', ratio: 1, label: '1:1', description: '소셜미디어용' },
  { id: '4:5', ratio: 0.8, label: '4:5', description: '세로형 피드용' },
] as const;

export type CropRatioId = (typeof CROP_RATIO_OPTIONS)[number]['id'];

/** Where a frame lies on a picture, in points of the picture as it was shown. */
export interface CropData {
  x: number;
  y: number;
  width: number;
  height: number;
  aspectRatio: CropRatioId;
  displaySize: Size;
  /** In pixels; 0 by 0 when the picture hadn't loaded. */
  originalSize: Size;
}

const MARGINS = 40;
const MOST_HEIGHT = 400;
const UNLOADED_HEIGHT = 300;

const ratioOf = (id: CropRatioId): number => CROP_RATIO_OPTIONS.find((option) => option.id === id)?.ratio ?? 16 / 9;

/** The largest size of this shape that the room holds. */
function fitInto(room: Size, ratio: number): Size {
  return ratio > room.width / room.height
    ? { width: room.width, height: room.width / ratio }
    : { width: room.height * ratio, height: room.height };
}

export function displaySizeOf(picture: Size, windowWidth: number): Size {
  const width = windowWidth - MARGINS;
  if (picture.width <= 0 || picture.height <= 0) return { width, height: UNLOADED_HEIGHT };
  return fitInto({ width, height: MOST_HEIGHT }, picture.width / picture.height);
}

export const frameSizeOf = (display: Size, id: CropRatioId): Size => fitInto(display, ratioOf(id));

/** The framed part in the pixels of a picture of this size: an enhanced one may have others than the one shown. */
export function cropPixels({ x, y, width, height, displaySize }: CropData, picture: Size): Crop {
  const [across, down] = [picture.width / displaySize.width, picture.height / displaySize.height];
  const [left, top] = [Math.round(x * across), Math.round(y * down)];
  return {
    left,
    top,
    width: Math.max(1, Math.min(Math.round(width * across), picture.width - left)),
    height: Math.max(1, Math.min(Math.round(height * down), picture.height - top)),
  };
}

/** A copy of the framed part alone, for who shows the picture as its owner cut it. */
export async function cutOut({ uri, cropData }: { uri: string; cropData?: CropData }): Promise<string> {
  if (!cropData) return uri;
  const crop = cropPixels(cropData, await pictureEncoder.measure(uri));
  const cut = await pictureEncoder.encode(uri, { crop, width: Math.min(crop.width, 1920), quality: 0.9 });
  return cut.uri;
}
