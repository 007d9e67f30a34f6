import { Asset } from 'expo-asset';
import { useImperativeHandle, useRef } from 'react';
import type { ClipPlayerProps } from './clipPlayer';

export function ClipPlayer({ ref, clip, autoPlay, onError }: ClipPlayerProps) {
  const video = useRef<HTMLVideoElement>(null);
  useImperativeHandle(ref, () => ({
    play() {
      if (!video.current) return;
      video.current.muted = false;
      video.current.volume = 1;
      video.current.play().catch(onError);
    },
    pause: () => video.current?.pause(),
  }));
  return (
    // biome-ignore lint/a11y/useMediaCaption: the app's own clip writes out what it says, and nobody has written out a friend's.
    <video
      ref={video}
      controls
      autoPlay={autoPlay}
      playsInline
      preload="metadata"
      src={typeof clip === 'string' ? clip : Asset.fromModule(clip).uri}
      onError={onError}
      style={{ width: '100%', height: '100%', background: '#000' }}
    />
  );
}
