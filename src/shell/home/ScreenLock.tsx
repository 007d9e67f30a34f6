import { useState } from 'react';
import { userLogOut } from '@/auth/session/logout';
import { useAtomSetter, useAtomValue } from '@/core/atoms/hooks';
import {
  isPassPasswordState,
  isReloadSplashState,
  isSetScreenLockState,
  lockPasswordState,
} from '@/core/atoms/settings';
import { writeAtom } from '@/core/atoms/store';
import { clearStoredPasswords } from '@/core/storage/wipes';
import { LoadingModal } from '@/ui/controls/Loading';
import { ModalPassword } from '@/ui/controls/ModalPassword';
import { useNavigation } from '@/ui/navigation/useNavigation';

export function useIsLocked(): boolean {
  const isSet = useAtomValue(isSetScreenLockState);
  const isPassed = useAtomValue(isPassPasswordState);
  return isSet && !isPassed;
}

/**
 * For whoever has lost the PIN: the next login turns off a lock that has none. The password has to be typed there, or
 * the phone would let in whoever holds it.
 */
async function logInAnew(): Promise<void> {
  await clearStoredPasswords();
  try {
    await userLogOut();
  } finally {
    writeAtom(lockPasswordState, []);
  }
}

/**
 * Covers everything until the member has typed the PIN, where they want one to be asked for. It stands beside the
 * screens: a phone takes away what lies over a screen as soon as another one covers that screen.
 */
export function ScreenLock() {
  const navigation = useNavigation();
  const isLocked = useIsLocked();
  const isSplashShown = useAtomValue(isReloadSplashState);
  const setIsPassed = useAtomSetter(isPassPasswordState);
  const [isLeaving, setIsLeaving] = useState(false);
  if (!isLocked || isSplashShown) return null;

  const leave = async () => {
    setIsLeaving(true);
    await logInAnew().catch(() => navigation.reset('Login', { forceLoginScreen: true }));
    setIsLeaving(false);
  };
  return (
    <>
      <ModalPassword isVisible setCloseState={setIsPassed} onBack={() => navigation.navigate('Home')} onLogin={leave} />
      <LoadingModal isVisible={isLeaving} text="로그아웃하는 중이에요." />
    </>
  );
}
