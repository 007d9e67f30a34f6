import { API_URL, REWARD_S3_BASE } from '@/core/config/services';
import { firstPresent, isRow, readList, readNumber, readText, textOf } from '@/core/values/read';
import { isApprovedManualElectionPromo, pickManualElectionCardImageUrl } from './candidates/electionRow';
import { isBlockedElectionFallback } from './photoAddresses';

/** Where a record may name its picture, the surest field first. */
const IMAGE_FIELDS = [
  'uri',
  'rm_images',
  'images',
  'image',
  'image_url',
  'imageUrl',
  'thumbnailUrl',
  'mainImageUrl',
  'url',
  'src',
  'objectKey',
  'object_key',
  'event_img',
  'rm_img',
  'thumbnail',
  'objectId',
  'object_id',
  'imageId',
];

const WEB = /^https?:\/\//i;
const LOCAL = /^(file:|content:|ph:|assets-library:|blob:|data:image\/)/i;

/** Files on the phone or in the browser, and pictures written out in their own address. */
export const isLocalRenderableUri = (value: unknown): boolean => LOCAL.test(textOf(value));

/** Addresses made of a missing name, and pictures that only stand for a missing one. */
export const isInvalidPlaceholderImageUrl = (value: unknown): boolean =>
  isBlockedElectionFallback(value) || /(^|\/)(null|undefined)(\.(jpe?g|png|webp))?$/i.test(textOf(value));

const isWhole = (address: string) => WEB.test(address) || LOCAL.test(address);

/** The first picture that a text, a list or a record of any depth names; empty when there is none. */
export function normalizeRewardMarketImage(value: unknown): string {
  const parts = Array.isArray(value) ? value : isRow(value) ? IMAGE_FIELDS.map((field) => value[field]) : null;
  if (!parts) return typeof value === 'boolean' || isInvalidPlaceholderImageUrl(value) ? '' : textOf(value);
  for (const part of parts) {
    const found = normalizeRewardMarketImage(part);
    if (found) return found;
  }
  return '';
}

/** The address to show for anything that names a picture: a whole address, an upload path or a key; null for none. */
export function resolveRewardMarketImageUri(value: unknown): string | null {
  const name = normalizeRewardMarketImage(value);
  if (!name || isWhole(name)) return name || null;
  const path = name.replaceAll('\\', '/').replace(/^\/+/, '');
  if (path.startsWith('uploads/')) return `${API_URL}/${path}`;
  if (path.startsWith('eventimg/')) return `${API_URL}/uploads/${path}`;
  return REWARD_S3_BASE ? REWARD_S3_BASE + path : null;
}

const resolveAll = (values: readonly unknown[]): string[] => [
  ...new Set(values.flatMap((value) => resolveRewardMarketImageUri(value) ?? [])),
];

/** Has an ending or a picture's number already. A longer number belongs to the key. */
const IS_FILE = /(\.[a-z]{3,4}|_\d{1,2})$/i;

/** An event's pictures lie under its key and their number; older ones also have an ending, or the bare key. */
function numberedKeys(key: string, place: number): string[] {
  if (!key || isWhole(key)) return [key];
  const numbered = `${key}_${place}`;
  const keys = [numbered, `${numbered}.jpg`, `${numbered}.jpeg`, `${numbered}.png`, `${numbered}.webp`];
  return IS_FILE.test(key) ? [key, ...keys] : [...keys, key, `${key}.jpg`];
}

/** Where picture number `place` of an event may be found, the surest address first. */
export function resolveRewardMarketImageCandidates(row: unknown, place = 1): string[] {
  const links = ['image_url', 'imageUrl'].map((field) => readText(row, field));
  return resolveAll([
    ...(place === 1 ? [readList(row, 'eventImages')[0], readText(row, 'thumbnailUrl')] : []),
    readList(row, 'imageUrls')[place - 1],
    ...links.filter((link) => WEB.test(link)),
    ...readList(row, 'image_candidates'),
    ...numberedKeys(readText(row, 'rm_images', 'images'), place),
    ...numberedKeys(readText(row, 'thumbnail'), place),
    ...numberedKeys(readText(row, 'image'), place),
  ]);
}

/** A candidate's promotion that was registered by hand brings its own picture. */
export function resolveElectionCardImageCandidates(row: unknown, place = 1): string[] {
  const own = isApprovedManualElectionPromo(row) ? [pickManualElectionCardImageUrl(row)] : [];
  return resolveAll([...own, ...resolveRewardMarketImageCandidates(row, place)]);
}

export const getFirstDisplayableImageUri = (addresses: readonly unknown[]): string | null =>
  addresses.map(textOf).find((address) => isWhole(address) && !isInvalidPlaceholderImageUrl(address)) ?? null;

/** The first picture of an event of which only the key is known. */
export function resolveRewardMarketEventThumbnailUri(value: unknown): string | null {
  const key = normalizeRewardMarketImage(value);
  return resolveRewardMarketImageUri(!key || isWhole(key) || /_\d+$/.test(key) ? key : `${key}_1`);
}

/** Every picture of an event, in order. */
export function normalizeRewardMarketImageList(row: unknown): string[] {
  const listed = firstPresent(row, 'imageUrls');
  if (Array.isArray(listed)) return resolveAll(listed);
  const count = readNumber(row, 'imageNum', 'rm_image_num') ?? 0;
  if (count > 0) {
    return resolveAll(
      Array.from({ length: count }, (_, index) => resolveRewardMarketImageCandidates(row, index + 1)[0]),
    );
  }
  const names = readText(row, 'images', 'rm_images', 'image', 'thumbnail');
  return resolveAll(isWhole(names) ? [names] : names.replace(/[[\]"]/g, '').split(','));
}
