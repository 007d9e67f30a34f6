import { StyleSheet, View } from 'react-native';
import { useAtomValue } from '@/core/atoms/hooks';
import { isPassPasswordState, isReloadSplashState, isSetScreenLockState } from '@/core/atoms/settings';
import { lazy } from '@/ui/lazy';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

export function useIsLocked(): boolean {
  const isSet = useAtomValue(isSetScreenLockState);
  const isPassed = useAtomValue(isPassPasswordState);
  return isSet && !isPassed;
}

/** Nothing is seen of the app while the question comes: most members have no lock, so its code isn't there yet. */
const PinQuestion = lazy(
  () => import('./PinQuestion'),
  () => <View style={[StyleSheet.absoluteFill, styles.cover]} />,
);

/**
 * Covers everything until the member has typed the PIN, where they want one to be asked for. It stands beside the
 * screens: a phone takes away what lies over a screen as soon as another one covers that screen.
 */
export function ScreenLock() {
  const isLocked = useIsLocked();
  const isSplashShown = useAtomValue(isReloadSplashState);
  return isLocked && !isSplashShown ? <PinQuestion /> : null;
}

const styles = StyleSheet.create({
  cover: { backgroundColor: QUILLORA_TOKENS.colors.surface },
});
