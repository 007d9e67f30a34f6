/*
 * Embeds the player directly in the page and talks to it through window messages. Loading the
 * frame sends the greetings; the first answer reveals it and stops the silence timer.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { GREETINGS, hearVideo, SILENCE_MS, VIDEO_ORIGIN, type VideoPlayerProps, videoAddress } from './videoMessages';

export function VideoPlayer(props: VideoPlayerProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [isThere, setIsThere] = useState(false);
  // The listener is added once, on mount, yet this passes messages on with the props of the latest
  // render.
  const hear = useEffectEvent((message: unknown) => hearVideo(message, props));
  const giveUp = useEffectEvent(props.onError);

  useEffect(() => {
    const silence = setTimeout(giveUp, SILENCE_MS);
    const listen = ({ source, origin, data }: MessageEvent) => {
      // Other frames and windows post messages here too, so both the sender and its origin must
      // match.
      if (source !== frame.current?.contentWindow || origin !== VIDEO_ORIGIN) return;
      clearTimeout(silence);
      setIsThere(true);
      hear(data);
    };
    addEventListener('message', listen);
    return () => {
      clearTimeout(silence);
      removeEventListener('message', listen);
    };
  }, []);

  return (
    <iframe
      ref={frame}
      title="이벤트 영상"
      src={videoAddress(props)}
      allow="autoplay; encrypted-media; picture-in-picture"
      onLoad={() => {
        for (const greeting of GREETINGS) frame.current?.contentWindow?.postMessage(greeting, VIDEO_ORIGIN);
      }}
      style={{ width: '100%', height: '100%', border: 0, opacity: isThere ? 1 : 0 }}
    />
  );
}
