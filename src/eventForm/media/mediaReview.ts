import { MAX_UPLOADABLE_IMAGE } from '@/core/constants/limits';
import { type EventImageEntry, MADE_HERE } from '../mediaItem';

/** Why the event can't be shown with these pictures; empty where it can. */
export function picturesRefusal({ images }: { images: readonly EventImageEntry[] }): string {
  if (images.length === 0) return '최소 한 장 이상의 이벤트 이미지를 업로드해 주세요.';
  return images.length > MAX_UPLOADABLE_IMAGE ? `사진은 ${MAX_UPLOADABLE_IMAGE}장까지 올릴 수 있어요.` : '';
}

/** Two items that show the same have the same key. */
export const mediaReviewKey = ({ assetKey, uri, asset, gifUri = '', requestId = '' }: EventImageEntry): string =>
  JSON.stringify([assetKey || uri || (asset ? JSON.stringify(asset) : ''), gifUri, requestId]);

/** Changes with every item that is added, left out, replaced or moved. */
export const mediaReviewFingerprint = (images: readonly EventImageEntry[]): string =>
  JSON.stringify(images.map(mediaReviewKey));

type ReviewReason = 'MEDIA_COUNT_REQUIRED' | 'PREVIEW_REQUIRED' | 'MEDIA_PREPARING' | 'ADVERTISER_REVIEW_REQUIRED';

export interface Step4ReviewReadiness {
  canContinue: boolean;
  canConfirm: boolean;
  /** How many of the items have been seen. */
  loadedCount: number;
  reasons: ReviewReason[];
}

interface ReviewInput {
  images: readonly EventImageEntry[];
  /** Of the items whose picture has shown. */
  loadedKeys: readonly string[];
  confirmed: boolean;
  /** While more media are on their way into the list. */
  busy: boolean;
}

/** The advertiser can agree only to what they have seen, and go on only with what they agreed to. */
export function step4ReviewReadiness({ images, loadedKeys, confirmed, busy }: ReviewInput): Step4ReviewReadiness {
  const loadedCount = images.filter((item) => loadedKeys.includes(mediaReviewKey(item))).length;
  const missing: [ReviewReason, boolean][] = [
    ['MEDIA_COUNT_REQUIRED', picturesRefusal({ images }) !== ''],
    ['PREVIEW_REQUIRED', loadedCount < images.length],
    ['MEDIA_PREPARING', busy],
    ['ADVERTISER_REVIEW_REQUIRED', !confirmed],
  ];
  const reasons = missing.flatMap(([reason, isMissing]) => (isMissing ? [reason] : []));
  return {
    canContinue: reasons.length === 0,
    canConfirm: reasons.every((reason) => reason === 'ADVERTISER_REVIEW_REQUIRED'),
    loadedCount,
    reasons,
  };
}

/** The still picture of an item, as a picture view takes it. */
export const ownPictureOf = ({ asset, uri }: EventImageEntry) => (asset ? (asset as number) : { uri });

/** The first item stands for the event: this one takes its place. */
export const withRepresentative = (images: readonly EventImageEntry[], place: number): EventImageEntry[] => [
  ...images.slice(place, place + 1),
  ...images.filter((_, index) => index !== place),
];

/** What was cut out of a photo leaves the list with it, and so does a cutting whose photo is unknown. */
export function withoutPicture(images: readonly EventImageEntry[], place: number): EventImageEntry[] {
  const gone = images[place];
  const isOfIt = ({ kind, sourceUri = gone?.uri }: EventImageEntry) =>
    gone?.kind !== MADE_HERE && kind === MADE_HERE && sourceUri === gone?.uri;
  const left = images.filter((image, index) => index !== place && !isOfIt(image));
  const isSetGone = images.some(isOfIt) && !left.some(({ kind }) => kind === MADE_HERE);
  // Nobody has removed the set itself, so the other photos are cut in place of this one.
  return isSetGone ? left.map(({ isCut, ...image }) => image) : left;
}

/** Where the review stands, as a sentence to the advertiser. */
export function reviewStatusOf({ reasons, loadedCount }: Step4ReviewReadiness, count: number, failed: number): string {
  if (count === 0) return '사진을 한 장 이상 추가해 주세요.';
  if (failed > 0) return `보이지 않는 사진 ${failed}장을 삭제해 주세요.`;
  if (loadedCount < count) return `사진 불러오는 중 · ${loadedCount}/${count}`;
  if (reasons.includes('MEDIA_PREPARING')) return '사진 준비 중이에요.';
  return reasons.length === 0 ? '확인 완료 · 다음으로 가세요' : '사진과 상품이 맞나요?';
}
