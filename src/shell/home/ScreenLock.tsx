import { userLogOut } from '@/auth/session/logout';
import { useAtomSetter, useAtomValue } from '@/core/atoms/hooks';
import {
  isPassPasswordState,
  isReloadSplashState,
  isSetScreenLockState,
  lockPasswordState,
} from '@/core/atoms/settings';
import { writeAtom } from '@/core/atoms/store';
import { ModalPassword } from '@/ui/controls/ModalPassword';
import { useNavigation } from '@/ui/navigation/useNavigation';

export function useIsLocked(): boolean {
  const isSet = useAtomValue(isSetScreenLockState);
  const isPassed = useAtomValue(isPassPasswordState);
  return isSet && !isPassed;
}

/** For whoever has lost the PIN: the next login turns off a lock that has none. */
async function logInAnew(): Promise<void> {
  await userLogOut();
  writeAtom(lockPasswordState, []);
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
      onLogin={() => logInAnew().catch(() => navigation.reset('Login'))}
    />
  );
}
