import { userLogOut } from '@/auth/session/logout';
import { useAtomSetter } from '@/core/atoms/hooks';
import { isPassPasswordState } from '@/core/atoms/settings';
import { wantTypedLogin } from '@/core/storage/lastLogin';
import { ownSecret, saveSecret } from '@/core/storage/secrets';
import { LoadingModal } from '@/ui/controls/Loading';
import { ModalPassword } from '@/ui/controls/ModalPassword';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useOnceAtATime } from '@/ui/useOnce';

/**
 * For a member who has forgotten the PIN. Once no PIN is stored, the next login turns the lock off. The password, at
 * Kakao too, has to be typed there, or anybody who holds the phone would get in.
 */
async function logInAnew(): Promise<void> {
  const pin = ownSecret('lockPassword');
  await wantTypedLogin();
  try {
    await userLogOut();
  } finally {
    await saveSecret(pin, '');
  }
}

/** Asks for the PIN, and leads members who have forgotten it to a new login. */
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
