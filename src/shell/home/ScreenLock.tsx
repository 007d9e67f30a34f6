import { userLogOut } from '@/auth/session/logout';
import { useAtomState, useAtomValue } from '@/core/atoms/hooks';
import { isPassPasswordState, isReloadSplashState, isSetScreenLockState } from '@/core/atoms/settings';
import { ModalPassword } from '@/ui/controls/ModalPassword';
import { useNavigation } from '@/ui/navigation/useNavigation';

/** Covers everything until the member has typed the PIN, where they want one to be asked for. */
export function ScreenLock() {
  const navigation = useNavigation();
  const isSet = useAtomValue(isSetScreenLockState);
  const isSplashShown = useAtomValue(isReloadSplashState);
  const [isPassed, setIsPassed] = useAtomState(isPassPasswordState);
  if (!isSet || isPassed || isSplashShown) return null;
  return (
    <ModalPassword
      isVisible
      setCloseState={setIsPassed}
      onBack={() => navigation.navigate('Home')}
      onLogin={() => userLogOut().catch(() => navigation.reset('Login'))}
    />
  );
}
