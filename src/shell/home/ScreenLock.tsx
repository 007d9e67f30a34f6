import { type ReactNode, useLayoutEffect, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAtomValue } from '@/core/atoms/hooks';
import { isLockShownState, isReloadSplashState } from '@/core/atoms/settings';
import { subscribe, writeAtom } from '@/core/atoms/store';
import { isLocked } from '@/core/screenLock';
import { Layer, LockContext } from '@/ui/controls/Layer';
import { lazy } from '@/ui/lazy';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

export const useIsLocked = (): boolean => useSyncExternalStore(subscribe, isLocked, isLocked);

/** Lies over open sheets and dialogs as well, as the question does. */
const Cover = ({ children }: { children: ReactNode }) => (
  <Layer visible>
    <View style={styles.cover}>{children}</View>
  </Layer>
);

/** Most members have no lock, so its code isn't there yet. */
const PinQuestion = lazy(() => import('./PinQuestion'), { Frame: Cover });

/**
 * Covers everything until the member has typed the PIN, where they want one to be asked for. It stands beside the
 * screens: a phone takes away what lies over a screen as soon as another one covers that screen.
 */
export function ScreenLock() {
  const isLocked = useIsLocked();
  const isSplashShown = useAtomValue(isReloadSplashState);
  const isShown = isLocked && !isSplashShown;
  useLayoutEffect(() => {
    writeAtom(isLockShownState, isShown);
    return () => writeAtom(isLockShownState, false);
  }, [isShown]);
  if (!isShown) return null;
  return (
    // Nothing is seen of the app before the layer stands either.
    <View style={[StyleSheet.absoluteFill, styles.surface]}>
      <LockContext value={true}>
        <PinQuestion />
      </LockContext>
    </View>
  );
}

const styles = StyleSheet.create({
  surface: { backgroundColor: QUILLORA_TOKENS.colors.surface },
  cover: { flex: 1, backgroundColor: QUILLORA_TOKENS.colors.surface },
});
