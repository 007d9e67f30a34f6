import { userLogOut } from '@/auth/session/logout';
import { useAtomSetter, useAtomValue } from '@/core/atoms/hooks';
import { isPassPasswordState, isReloadSplashState, isSetScreenLockState } from '@/core/atoms/settings';
import { ModalPassword } from '@/ui/controls/ModalPassword';
import { useNavigation } from '@/ui/navigation/useNavigation';

export function useIsLocked(): boolean {
  const isSet = useAtomValue(isSetScreenLockState);
  const isPassed = useAtomValue(isPassPasswordState);
  return isSet && !isPassed;
}

/** Covers everything until the member has typed the PIN, where they want one to be asked for. */
export function ScreenLock() {
  const navigation = useNavigation();
  const isLocked = useIsLocked();
  const isSplashShown = useAtomValue(isReloadSplashState);
  const setIsPassed = useAtomSetter(isPassPasswordState);
  if (!isLocked || isSplashShown) return null;
  return (
    <ModalPassword
      isVisible
      setCloseState={setIsPassed}
      onBack={() => navigation.navigate('Home')}
      onLogin={() => userLogOut().catch(() => navigation.reset('Login'))}
    />
  );
}
