import { getThumbnailAsync } from 'expo-video-thumbnails';

export interface VideoFrame {
  uri: string;
  width: number;
  height: number;
}

/** The first picture of a video. */
export const videoFrame = (address: string): Promise<VideoFrame> => getThumbnailAsync(address, { time: 0 });
