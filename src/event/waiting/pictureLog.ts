import type { EventPageModel } from '../eventRecord';

/** Rows name their pictures in a dozen ways: a card with a wrong one is only explained by what it chose from. */
export function logPictureChoice({ rmId: rm_id, cover }: EventPageModel): void {
  const { address: uri, source: sourceDecision, candidates } = cover;
  const { rm_images, thumbnail, image } = cover.named;
  console.log('[RM_IMAGE_CANDIDATES]', { rm_id, rm_images, thumbnail, image, candidates });
  if (uri) console.log('[RM_IMAGE_DISPLAY_FIRST]', { rm_id, uri });
  else console.log('[RM_IMAGE_FALLBACK]', { rm_id, fallback: true, reason: 'no_displayable_candidate' });
  console.log('[RM_IMAGE_SOURCE_DECISION]', { rm_id, sourceDecision, candidateCount: candidates.length });
  console.log('[RM_CARD_IMAGE_FINAL]', { rm_id, imageUri: uri });
}

export function logPictureFailure({ rmId: rm_id, cover }: EventPageModel, failedUri: string): void {
  const { thumbnailUrl, imageUrlsLength } = cover.named;
  console.log('[RM_IMAGE_ONERROR_FALLBACK]', { rm_id, failedUri });
  console.log('[RM_IMAGE_ONERROR_CONTEXT]', {
    rm_id,
    failedUri,
    sourceDecision: cover.source,
    thumbnailUrl: thumbnailUrl || null,
    imageUrlsLength,
  });
}
