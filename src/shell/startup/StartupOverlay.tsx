/*
 * Lays the splash picture over the app and leaves the timing of its removal to releaseOverlay.
 * That gets the steps as callbacks, and hears through the ref when the picture has loaded.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { launchScreen } from '@/platform/launchScreen';
import { runtime } from '@/platform/runtime';
import { navigationRef } from '@/ui/navigation/rootNavigation';
import { Splash } from '@/ui/pictures/Splash';
import { releaseOverlay } from './releaseOverlay';

const FADE_MS = 180;

/** Continues the phone's launch screen until the first screen stands. Touches reach what lies beneath. */
export function StartupOverlay() {
  const [isVisible, setVisible] = useState(true);
  const [opacity] = useState(() => new Animated.Value(1));
  // Filled by the effect and read by the picture's onLoad; a ref, so that setting it draws nothing
  // again.
  const release = useRef<ReturnType<typeof releaseOverlay>>(null);

  useEffect(() => {
    release.current = releaseOverlay({
      isNavigationReady: () => navigationRef.isReady(),
      hideLaunchScreen: launchScreen.hide,
      // Resolves when the animation ends, also when it is cut short, so whoever awaits it isn't
      // left hanging.
      fade: () =>
        new Promise((resolve) => {
          Animated.timing(opacity, { toValue: 0, duration: FADE_MS, useNativeDriver: runtime.native }).start(() =>
            resolve(),
          );
        }),
      // Unmounts the picture, which at opacity 0 would still lie in the tree.
      remove: () => setVisible(false),
    });
    return release.current.stop;
  }, [opacity]);

  if (!isVisible) return null;
  return (
    <Animated.View style={[styles.overlay, { opacity }]} aria-hidden>
      <Splash onLoad={() => release.current?.imageShown()} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  overlay: { position: 'absolute', inset: 0, zIndex: 1000, pointerEvents: 'none' },
});
