import { MAX_IMAGE_SIZE } from '@/core/constants/limits';
import { messageOf } from '@/core/values/messageOf';
import { files } from '@/platform/files';
import { type EncodedPicture, pictureEncoder, type Size } from '@/platform/pictureEncoder';
import type { Picture } from '@/platform/pictures';
import { documentResize } from './documents';
import { centerCropSquare, firstFitting, logoSteps, photoSteps, type Step, tenthSteps } from './fit';

export const ADVERTISER_LOGO_MAX_BYTES = 5 * 1024 * 1024;

export interface ProcessedImage extends EncodedPicture {
  /** The JPEG quality that made it fit. */
  compress: number;
}

type Source = Size & { uri: string };
type PickedAsset = Partial<Picture>;

/** Pickers lend some files only for a moment, so the work is done on a copy. */
async function ownCopy(uri: string, name: string, tag: string): Promise<string> {
  if (uri.startsWith('file://')) return uri;
  try {
    return await files.copyToCache(uri, `${name}${Date.now()}.bin`);
  } catch (error) {
    console.warn(`${tag} copyAsync failed, try original uri`, messageOf(error));
    return uri;
  }
}

async function withSize(uri: string, { width = 0, height = 0 }: PickedAsset): Promise<Source> {
  return width > 0 && height > 0 ? { uri, width, height } : { uri, ...(await pictureEncoder.measure(uri)) };
}

const encodeSquare = ({ uri, width, height }: Source, { edge, quality }: Step) =>
  pictureEncoder.encode(uri, { crop: centerCropSquare(width, height), width: edge, height: edge, quality });

/** A square JPEG for the advertiser's logo. It is never refused for its size: the smallest try goes out instead. */
export async function preprocessAdvertiserLogoAsset(
  asset: PickedAsset,
  { maxBytes = ADVERTISER_LOGO_MAX_BYTES, edgeSteps }: { maxBytes?: number; edgeSteps?: number[] } = {},
): Promise<string> {
  if (!asset.uri) throw new Error('NO_URI');
  const source = await withSize(await ownCopy(asset.uri, 'adv_logo_in_', '[ADV_LOGO_PREPROCESS]'), asset);
  const logo = await firstFitting(
    logoSteps(edgeSteps),
    (step) => encodeSquare(source, step),
    // Where the phone doesn't tell a size, one that must be small is good enough.
    ({ size }, { edge, quality }) => (size > 0 ? size <= maxBytes : edge <= 360 && quality <= 0.62),
  );
  if (!logo) throw new Error('LOGO_TOO_LARGE_AFTER_SHRINK');
  if (!logo.fits) console.log('[ADV_LOGO_PREPROCESS] max shrink reached; using last output uri');
  return logo.picture.uri;
}

const within = (value: number, least: number, most: number) => Math.min(most, Math.max(least, value));

/** A square JPEG for an event or product photo; a document keeps its shape. Null for an asset without an address. */
export async function preprocessEventImageAsset(
  asset: PickedAsset,
  options: { targetSize?: number; compress?: number; preserveDocument?: boolean } = {},
): Promise<ProcessedImage | null> {
  const target = within(options.targetSize || 1080, 640, 1600);
  const compress = within(options.compress || 0.82, 0.65, 0.9);
  console.log('[IMAGE_PICK_ORIGINAL]', { hasUri: Boolean(asset.uri), width: asset.width, height: asset.height });
  if (!asset.uri) return null;

  const source = await withSize(await ownCopy(asset.uri, 'evt_img_in_', '[EVENT_IMG_PREPROCESS]'), asset);
  const encode = (step: Step) =>
    options.preserveDocument
      ? pictureEncoder.encode(source.uri, {
          ...documentResize(source.width, source.height, step.edge),
          quality: step.quality,
        })
      : encodeSquare(source, step);
  const largest = options.preserveDocument ? Math.min(target, Math.max(source.width, source.height)) : target;
  const photo = await firstFitting(photoSteps(largest, compress), encode, ({ width, height, size }, { quality }) => {
    console.log('[IMAGE_RESIZE_RESULT]', { outW: width, outH: height, compress: quality, size, max: MAX_IMAGE_SIZE });
    return size <= MAX_IMAGE_SIZE;
  });
  if (!photo?.fits) throw new Error('IMAGE_SIZE_LIMIT_EXCEEDED');
  return { ...photo.picture, compress: photo.step.quality };
}

/** A square JPEG of at most so many pixels a side, shrunk by tenths until it may be uploaded. */
export async function imageManipulate(uri: string, side: number): Promise<string> {
  const source = await withSize(uri, {});
  const square = await firstFitting(
    tenthSteps(side),
    (step) => encodeSquare(source, step),
    ({ size }) => size <= MAX_IMAGE_SIZE,
  );
  return square?.picture.uri ?? uri;
}
