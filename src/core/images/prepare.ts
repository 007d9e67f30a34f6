import { MAX_IMAGE_SIZE } from '@/core/constants/limits';
import { whileOpen } from '@/core/http/session';
import { clamp } from '@/core/values/clamp';
import { messageOf } from '@/core/values/messageOf';
import { files } from '@/platform/files';
import { keptPictures } from '@/platform/keptPictures';
import { type Encode, type EncodedPicture, type Encoding, pictureEncoder, type Size } from '@/platform/pictureEncoder';
import type { Picture } from '@/platform/pictures';
import { documentResize } from './documents';
import { centerCropSquare, firstFitting, logoSteps, photoSteps, type Step, tenthSteps } from './fit';
import { typeOfPicture } from './pictureFile';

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

/** Measures a picture whose picker told no size. Fails for what is no picture, or can't be shown here. */
export async function withSize(uri: string, { width = 0, height = 0 }: PickedAsset): Promise<Source> {
  return width > 0 && height > 0 ? { uri, width, height } : { uri, ...(await pictureEncoder.measure(uri)) };
}

/** Drawing takes a while. If the member logs out meanwhile, their picture mustn't reach the next one. */
const draw: typeof pictureEncoder.encode = (uri, changes) => whileOpen(pictureEncoder.encode(uri, changes));

const squareOf =
  ({ width, height }: Source) =>
  ({ edge, quality }: Step): Encoding => ({
    crop: centerCropSquare(width, height),
    width: edge,
    height: edge,
    quality,
  });

/** The first try that fits, else the last one. */
function drawFitting(
  { uri }: Source,
  steps: Step[],
  encodingOf: (step: Step) => Encoding,
  fits: (picture: EncodedPicture, step: Step) => boolean,
) {
  const [first] = steps;
  if (!first) return Promise.resolve(null);
  const tryEach = (encode: Encode) => firstFitting(steps, (step) => encode(encodingOf(step)), fits);
  return whileOpen(pictureEncoder.open(uri, encodingOf(first), tryEach));
}

/** A small square for the advertiser's logo. It is never refused for its size: the smallest try goes out instead. */
export async function preprocessAdvertiserLogoAsset(
  asset: PickedAsset,
  { maxBytes = ADVERTISER_LOGO_MAX_BYTES, edgeSteps }: { maxBytes?: number; edgeSteps?: number[] } = {},
): Promise<string> {
  if (!asset.uri) throw new Error('NO_URI');
  const source = await withSize(await ownCopy(asset.uri, 'adv_logo_in_', '[ADV_LOGO_PREPROCESS]'), asset);
  const logo = await drawFitting(
    source,
    logoSteps(edgeSteps),
    squareOf(source),
    // Where the phone doesn't tell a size, one that must be small is good enough.
    ({ size }, { edge, quality }) => (size > 0 ? size <= maxBytes : edge <= 360 && quality <= 0.62),
  );
  if (!logo) throw new Error('LOGO_TOO_LARGE_AFTER_SHRINK');
  if (!logo.fits) console.log('[ADV_LOGO_PREPROCESS] max shrink reached; using last output uri');
  return logo.picture.uri;
}

/** A square for an event or product photo; a document keeps its shape. Null for an asset without an address. */
export async function preprocessEventImageAsset(
  asset: PickedAsset,
  options: { targetSize?: number; compress?: number; preserveDocument?: boolean } = {},
): Promise<ProcessedImage | null> {
  const target = clamp(options.targetSize || 1080, 640, 1600);
  const compress = clamp(options.compress || 0.82, 0.65, 0.9);
  console.log('[IMAGE_PICK_ORIGINAL]', { hasUri: Boolean(asset.uri), width: asset.width, height: asset.height });
  if (!asset.uri) return null;

  const source = await withSize(await ownCopy(asset.uri, 'evt_img_in_', '[EVENT_IMG_PREPROCESS]'), asset);
  const whole = ({ edge, quality }: Step) => ({ ...documentResize(source.width, source.height, edge), quality });
  const encodingOf = options.preserveDocument ? whole : squareOf(source);
  const largest = options.preserveDocument ? Math.min(target, Math.max(source.width, source.height)) : target;
  const fits = ({ width, height, size }: EncodedPicture, { quality }: Step) => {
    console.log('[IMAGE_RESIZE_RESULT]', { outW: width, outH: height, compress: quality, size, max: MAX_IMAGE_SIZE });
    return size <= MAX_IMAGE_SIZE;
  };
  const photo = await drawFitting(source, photoSteps(largest, compress), encodingOf, fits);
  if (!photo?.fits) throw new Error('IMAGE_SIZE_LIMIT_EXCEEDED');
  return { ...photo.picture, compress: photo.step.quality };
}

/** The address of a copy that the phone won't clear away; the given one when no copy can be made. */
export async function copyImageToQuilloraCache(uri: string): Promise<string> {
  try {
    return keptPictures.show(uri, await keptPictures.keep(uri));
  } catch (error) {
    console.warn('[IMAGE_COPY]', messageOf(error));
    return uri;
  }
}

export interface NormalizedImageResult extends EncodedPicture {
  mimeType: string;
  /** "original" when the picture couldn't be worked on and went in as it was. */
  fallbackStage: 'normalized' | 'original';
}

/** Fails only for what is no picture: one that can be seen but not worked on is taken as it is. */
async function normalize(
  asset: PickedAsset,
  encode: (uri: string) => Promise<EncodedPicture>,
): Promise<NormalizedImageResult> {
  if (!asset.uri?.trim()) throw new Error('NO_URI');
  const uri = await ownCopy(asset.uri.trim(), 'picked_', '[IMAGE_NORMALIZE]');
  try {
    const picture = await encode(uri);
    const address = await copyImageToQuilloraCache(picture.uri);
    return { ...picture, uri: address, mimeType: typeOfPicture(address), fallbackStage: 'normalized' };
  } catch (error) {
    console.warn('[IMAGE_NORMALIZE]', messageOf(error));
    const { mimeType = 'image/jpeg', fileSize: size = 0 } = asset;
    const measured = await pictureEncoder.measure(uri);
    return { ...measured, size, uri: await copyImageToQuilloraCache(uri), mimeType, fallbackStage: 'original' };
  }
}

/** As wide as an event's page can use, in the picture's own shape. */
export const normalizePickedImageForPromo = (asset: PickedAsset) =>
  normalize(asset, (uri) => draw(uri, { width: 1080, quality: 0.8 }));

export const ELECTION_SYMBOL_CLIENT_MAX_BYTES = 512 * 1024;
/** Less quality makes no PNG any smaller: the last steps are for those. */
const SYMBOL_STEPS = [
  ...[0.75, 0.67, 0.59, 0.51, 0.43, 0.42].map((quality) => ({ edge: 512, quality })),
  ...[384, 256].map((edge) => ({ edge, quality: 0.42 })),
];

/** A small square picture of a candidate's symbol, in the best quality that its server takes. */
export const optimizeElectionSymbolBeforeUpload = (asset: PickedAsset) =>
  normalize(asset, async (uri) => {
    const source = await withSize(uri, asset);
    const fits = ({ size }: EncodedPicture) => size <= ELECTION_SYMBOL_CLIENT_MAX_BYTES;
    const symbol = await drawFitting(source, SYMBOL_STEPS, squareOf(source), fits);
    if (!symbol) throw new Error('IMAGE_ENCODE_FAILED');
    return symbol.picture;
  });

/** A square of at most so many pixels a side, shrunk by tenths until it may be uploaded. */
export async function imageManipulate(uri: string, side: number): Promise<string> {
  const source = await withSize(uri, {});
  const fits = ({ size }: EncodedPicture) => size <= MAX_IMAGE_SIZE;
  const square = await drawFitting(source, tenthSteps(side), squareOf(source), fits);
  return square?.picture.uri ?? uri;
}
