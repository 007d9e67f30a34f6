import { Asset } from 'expo-asset';
import { useImperativeHandle, useRef } from 'react';
import type { ClipPlayerProps } from './clipPlayer';

export function ClipPlayer({ ref, clip, onError }: ClipPlayerProps) {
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
    // biome-ignore lint/a11y/useMediaCaption: the clip writes out what it has to say.
    <video
      ref={video}
      controls
      playsInline
      preload="metadata"
      src={Asset.fromModule(clip).uri}
      onError={onError}
      style={{ width: '100%', height: '100%', background: '#000' }}
    />
  );
}
