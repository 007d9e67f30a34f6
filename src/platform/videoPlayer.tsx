/*
 * Shows the video in a web view whose page greets the embedded player once its frame has loaded
 * and forwards what it answers. The first message makes the view visible and ends the wait for
 * silence; each message, that one included, goes to `hearVideo`, which reports progress or an
 * error to the owner.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { WebView } from 'react-native-webview';
import { GREETINGS, hearVideo, SILENCE_MS, VIDEO_ORIGIN, type VideoPlayerProps, videoAddress } from './videoMessages';

/** The player talks to the page around it, and this page passes it on to the app. */
const pageAround = (address: string) => `
<meta name="viewport" content="width=device-width">
<style>html, body, iframe { width: 100%; height: 100%; margin: 0; border: 0; background: #000 }</style>
<iframe src="${address}" allow="autoplay; encrypted-media"></iframe>
<script>
  const frame = document.querySelector('iframe');
  addEventListener('message', ({ data }) => ReactNativeWebView.postMessage(String(data)));
  frame.onload = () => ${JSON.stringify(GREETINGS)}.forEach((text) => frame.contentWindow.postMessage(text, '*'));
</script>`;

export function VideoPlayer(props: VideoPlayerProps) {
  const [isThere, setIsThere] = useState(false);
  // Calls the latest `onError` without being a dependency, so a new callback from the owner
  // doesn't start the wait over.
  const giveUp = useEffectEvent(props.onError);
  useEffect(() => {
    if (isThere) return;
    const silence = setTimeout(giveUp, SILENCE_MS);
    // Runs as soon as `isThere` turns true, so a player that has answered is not given up.
    return () => clearTimeout(silence);
  }, [isThere]);

  return (
    <WebView
      source={{ html: pageAround(videoAddress(props)), baseUrl: VIDEO_ORIGIN }}
      style={{ opacity: isThere ? 1 : 0 }}
      allowsInlineMediaPlayback
      mediaPlaybackRequiresUserAction={false}
      onError={props.onError}
      onMessage={({ nativeEvent }) => {
        setIsThere(true);
        hearVideo(nativeEvent.data, props);
      }}
    />
  );
}
