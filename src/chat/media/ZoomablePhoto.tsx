import { useState } from 'react';
import { ActivityIndicator, Animated, StyleSheet } from 'react-native';
import type { ImageProps } from '@/platform/image';
import { runtime } from '@/platform/runtime';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { followFingers } from './followFingers';
import type { Size } from './pinch';

interface ZoomablePhotoProps {
  address: string;
  width: number;
  height: number;
  /** While a photo is enlarged, a finger moves it and doesn't turn the page. */
  onZoom?: (isZoomed: boolean) => void;
  /** What was sent stays as it is; other photos may change under their address. */
  cachePolicy?: ImageProps['cachePolicy'];
}

/** Browsers would enlarge the whole page. */
const OWN_TOUCHES: object = { touchAction: 'pan-x' };

export function ZoomablePhoto({ address, width, height, onZoom, cachePolicy = 'disk' }: ZoomablePhotoProps) {
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading');
  const [fitted, setFitted] = useState<Size>();
  const [isEnlarged, setIsEnlarged] = useState(false);
  const [{ translateX, translateY, scale, handlers, takeShape }] = useState(() => {
    const [translateX, translateY, scale] = [new Animated.Value(0), new Animated.Value(0), new Animated.Value(1)];
    const fingers = followFingers({ width, height }, (zoom) => {
      translateX.setValue(zoom.x);
      translateY.setValue(zoom.y);
      scale.setValue(zoom.scale);
      setIsEnlarged(zoom.scale > 1);
      onZoom?.(zoom.scale > 1);
    });
    return { translateX, translateY, scale, ...fingers };
  });
  return (
    <Animated.View
      {...handlers}
      style={[{ width, height, transform: [{ translateX }, { translateY }, { scale }] }, styles.page, OWN_TOUCHES]}
    >
      <Picture
        cachePolicy={cachePolicy}
        contentFit="contain"
        source={address}
        style={StyleSheet.absoluteFill}
        onLoad={({ source }) => {
          setState('shown');
          setFitted(takeShape(source));
        }}
        onError={() => setState('failed')}
      />
      {/* Phones read a photo no finer than it is shown, unless it fills its own box. */}
      {runtime.native && isEnlarged && fitted && (
        <Picture cachePolicy={cachePolicy} contentFit="fill" source={address} style={fitted} />
      )}
      {state === 'loading' && <ActivityIndicator size="large" color="#fff" />}
      {state === 'failed' && <Text style={styles.failed}>사진을 불러올 수 없어요.</Text>}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', justifyContent: 'center' },
  failed: { color: '#fff' },
});
