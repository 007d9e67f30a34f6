import { type VideoFrame, videoFrame } from '@/platform/videoFrame';
import { videoAddress } from './mediaAddress';

/** The first picture of a message's video; null where it can't be had. */
export const loadVideoThumbnails = (chatId: string): Promise<VideoFrame | null> =>
  videoFrame(videoAddress(chatId)).catch(() => null);
