import { userLogOut } from '@/auth/session/logout';
import { useAtomSetter } from '@/core/atoms/hooks';
import { isPassPasswordState } from '@/core/atoms/settings';
import { clearStoredPasswords } from '@/core/storage/lastLogin';
import { ownSecret, saveSecret } from '@/core/storage/secrets';
import { LoadingModal } from '@/ui/controls/Loading';
import { ModalPassword } from '@/ui/controls/ModalPassword';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useOnceAtATime } from '@/ui/useOnce';

/**
 * For whoever has lost the PIN: the next login turns off a lock that has none. The password has to be typed there, or
 * the phone would let in whoever holds it.
 */
async function logInAnew(): Promise<void> {
  const pin = ownSecret('lockPassword');
  await clearStoredPasswords();
  try {
    await userLogOut();
  } finally {
    await saveSecret(pin, '');
  }
}

/** Asks for the PIN, or leads whoever has lost it to a new login. */
export default function PinQuestion() {
  const navigation = useNavigation();
  const setIsPassed = useAtomSetter(isPassPasswordState);
  const [leave, isLeaving] = useOnceAtATime(() =>
    logInAnew().catch(() => navigation.reset('Login', { forceLoginScreen: true })),
  );
  return (
    <>
      <ModalPassword isVisible setCloseState={setIsPassed} onBack={() => navigation.navigate('Home')} onLogin={leave} />
      <LoadingModal isVisible={isLeaving} text="로그아웃하는 중이에요." />
    </>
  );
}
