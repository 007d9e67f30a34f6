/** How an item tells that its picture isn't a photo of it. */
export const AI_PICTURE = {
  imageSource: 'ai_generated',
  imageDisclosure: 'AI 생성 예시 이미지',
  imageReviewStatus: 'pending',
};

/** What the picture before was says nothing of the one that takes its place. */
export const OWN_PHOTO = { imageSource: undefined, imageDisclosure: undefined, imageReviewStatus: undefined };
