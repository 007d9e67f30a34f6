import { readList, readText, textOf } from '@/core/values/read';
import { getFirstDisplayableImageUri, resolveRewardMarketImageCandidates } from '../eventImages';
import type { RewardMarketEventRow } from '../eventKind';

/** The field of a row that named the picture its card shows. */
export function pictureSource(event: RewardMarketEventRow, uri: string | null): string {
  if (!uri) return 'none';
  if (textOf(readList(event, 'imageUrls')[0]) === uri) return 'imageUrls[0]';
  return ['thumbnailUrl', 'image_url'].find((field) => readText(event, field) === uri) ?? 'first_http_candidate';
}

/** Rows name their pictures in a dozen ways: a card with a wrong one is only explained by what it chose from. */
export function logPictureChoice(event: RewardMarketEventRow): void {
  const { rm_id, rm_images, thumbnail, image } = event;
  const candidates = resolveRewardMarketImageCandidates(event);
  const uri = getFirstDisplayableImageUri(candidates);
  console.log('[RM_IMAGE_CANDIDATES]', { rm_id, rm_images, thumbnail, image, candidates });
  if (uri) console.log('[RM_IMAGE_DISPLAY_FIRST]', { rm_id, uri });
  else console.log('[RM_IMAGE_FALLBACK]', { rm_id, fallback: true, reason: 'no_displayable_candidate' });
  const sourceDecision = pictureSource(event, uri);
  console.log('[RM_IMAGE_SOURCE_DECISION]', { rm_id, sourceDecision, candidateCount: candidates.length });
  console.log('[RM_CARD_IMAGE_FINAL]', { rm_id, imageUri: uri });
}

export function logPictureFailure(event: RewardMarketEventRow, failedUri: string): void {
  const { rm_id, thumbnailUrl = null } = event;
  console.log('[RM_IMAGE_ONERROR_FALLBACK]', { rm_id, failedUri });
  console.log('[RM_IMAGE_ONERROR_CONTEXT]', {
    rm_id,
    failedUri,
    sourceDecision: pictureSource(event, failedUri),
    thumbnailUrl,
    imageUrlsLength: readList(event, 'imageUrls').length,
  });
}
