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
  /** What `require` answers for a video of the app's own, or the address of another one. */
  clip: number | string;
  autoPlay?: boolean;
  onError: () => void;
}

/** An address can hold what others have written, which must not become part of the page. */
const pageWith = (address: string, autoPlay: boolean) => `
<meta name="viewport" content="width=device-width">
<style>html, body, video { width: 100%; height: 100%; margin: 0; background: #000 }</style>
<video controls playsinline ${autoPlay ? 'autoplay' : ''} src="${encodeURI(address)}"></video>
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

async function addressOf(clip: number | string): Promise<string> {
  if (typeof clip === 'string') return clip;
  const asset = await Asset.fromModule(clip).downloadAsync();
  // A page may not read the phone's files, so the video stands in it.
  return `data:video/webm;base64,${await files.readBase64(asset.localUri ?? asset.uri)}`;
}

/** Plays a short video. */
export function ClipPlayer({ ref, clip, autoPlay = false, onError }: ClipPlayerProps) {
  const page = useRef<WebView<object>>(null);
  const [address, setAddress] = useState('');
  const fail = useEffectEvent(onError);

  useEffect(() => {
    addressOf(clip).then(setAddress, () => fail());
  }, [clip]);
  useImperativeHandle(ref, () => ({
    play: () => page.current?.injectJavaScript('play(); true'),
    pause: () => page.current?.injectJavaScript('video.pause(); true'),
  }));

  if (!address) return null;
  return (
    <WebView
      ref={page}
      source={{ html: pageWith(address, autoPlay) }}
      allowsInlineMediaPlayback
      mediaPlaybackRequiresUserAction={false}
      onError={onError}
      onMessage={onError}
    />
  );
}
