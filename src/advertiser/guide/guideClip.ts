/** A short way through the service, for shops and for members. */
export const GUIDE_CLIP: number = require('@/assets/guide.webm');
