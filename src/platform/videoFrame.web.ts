/*
 * Loads a video into an element that is never put on the page, and draws its first loaded picture
 * on a canvas of the same size.
 */
import type { VideoFrame } from './videoFrame';

const PATIENCE_MS = 20_000;

export function videoFrame(address: string): Promise<VideoFrame> {
  const video = document.createElement('video');
  return new Promise<VideoFrame>((resolve, reject) => {
    setTimeout(reject, PATIENCE_MS, new Error('VIDEO_SILENT'));
    video.onerror = () => reject(new Error('VIDEO_UNREADABLE'));
    video.onloadeddata = () => {
      const { videoWidth: width, videoHeight: height } = video;
      const canvas = Object.assign(document.createElement('canvas'), { width, height });
      canvas.getContext('2d')?.drawImage(video, 0, 0);
      // Fails for a video whose server doesn't share it with other pages.
      resolve({ uri: canvas.toDataURL('image/jpeg', 0.8), width, height });
    };
    // `src` comes last: `crossOrigin` must be set before loading begins, or the canvas would
    // refuse to export the picture.
    Object.assign(video, { crossOrigin: 'anonymous', muted: true, preload: 'auto', src: address });
  }).finally(() => {
    // Without its source, `load` makes the element let go of the video.
    video.onerror = null;
    video.removeAttribute('src');
    video.load();
  });
}
