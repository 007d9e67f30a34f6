import { Asset } from 'expo-asset';
import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { WebView } from 'react-native-webview';
import { files } from './files';

export interface ClipHandle {
  /** From where it stands, with its sound. */
  play(): void;
  pause(): void;
}

export interface ClipPlayerProps {
  ref?: Ref<ClipHandle>;
  /** What `require` answers for a video of the app's own. */
  clip: number;
  onError: () => void;
}

/** A page may not read the phone's files, so the video stands in it. */
const pageWith = (video: string) => `
<meta name="viewport" content="width=device-width">
<style>html, body, video { width: 100%; height: 100%; margin: 0; background: #000 }</style>
<video controls playsinline src="data:video/webm;base64,${video}"></video>
<script>
  const video = document.querySelector('video');
  const fail = () => ReactNativeWebView.postMessage('failed');
  video.onerror = fail;
  function play() {
    video.muted = false;
    video.volume = 1;
    video.play().catch(fail);
  }
</script>`;

async function load(clip: number): Promise<string> {
  const asset = await Asset.fromModule(clip).downloadAsync();
  return files.readBase64(asset.localUri ?? asset.uri);
}

/** Plays a short video that came with the app. It never starts by itself. */
export function ClipPlayer({ ref, clip, onError }: ClipPlayerProps) {
  const page = useRef<WebView<object>>(null);
  const [video, setVideo] = useState('');
  const fail = useEffectEvent(onError);

  useEffect(() => {
    load(clip).then(setVideo, () => fail());
  }, [clip]);
  useImperativeHandle(ref, () => ({
    play: () => page.current?.injectJavaScript('play(); true'),
    pause: () => page.current?.injectJavaScript('video.pause(); true'),
  }));

  if (!video) return null;
  return (
    <WebView
      ref={page}
      source={{ html: pageWith(video) }}
      allowsInlineMediaPlayback
      mediaPlaybackRequiresUserAction={false}
      onError={onError}
      onMessage={onError}
    />
  );
}
