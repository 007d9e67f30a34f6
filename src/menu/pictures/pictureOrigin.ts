import { ORIGINAL_IMAGE_PROVIDERS } from './assignmentCandidates';
import type { MenuImageCandidate } from './candidate';

/** How an item tells that its picture isn't a photo of it. */
export const AI_PICTURE = {
  imageSource: 'ai_generated',
  imageDisclosure: 'AI 생성 예시 이미지',
  imageReviewStatus: 'pending',
};

/** The same of a photo of such a dish, which was taken elsewhere. */
export const WEB_PICTURE = {
  imageSource: 'web_search',
  imageDisclosure: '예시 이미지',
  imageReviewStatus: 'pending',
};

/** What the picture before was says nothing of the one that takes its place. */
export const OWN_PHOTO = { imageSource: undefined, imageDisclosure: undefined, imageReviewStatus: undefined };

const OWN_PROVIDERS = [...ORIGINAL_IMAGE_PROVIDERS, 'menu_board'];

/** What an item has to tell of a picture that was found for it. */
export function originOf({ provider }: MenuImageCandidate): typeof AI_PICTURE | typeof OWN_PHOTO {
  if (OWN_PROVIDERS.includes(provider)) return OWN_PHOTO;
  return provider === 'ai_generated' ? AI_PICTURE : WEB_PICTURE;
}
