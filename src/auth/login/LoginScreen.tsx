/*
 * Chooses what the login page shows: progress, a notice that the server didn't answer, the
 * password setup, or the form. Phone and Kakao login share one `status`, so either of them drives
 * the same message and the same busy state.
 */
import { useKakaoLogin } from '@/auth/kakao/useKakaoLogin';
import { LoadingModal } from '@/ui/controls/Loading';
import { lazy } from '@/ui/lazy';
import type { ScreenProps } from '@/ui/navigation/route';
import { StartProgress } from '@/ui/pictures/StartProgress';
import { AwaitedServer } from './AwaitedServer';
import { useLoginStatus } from './useLoginStatus';
import { usePhoneLogin } from './usePhoneLogin';
import { WelcomeForm } from './WelcomeForm';

/** For the few who came by Kakao alone. */
const PhonePasswordSetup = lazy(() => import('./PhonePasswordSetup'), { Meanwhile: StartProgress });

export default function LoginScreen({ route }: ScreenProps<'Login'>) {
  const status = useLoginStatus();
  const login = usePhoneLogin(route.params ?? {}, status);
  // Stands above the early returns, since hooks must run in the same order on each render. Where
  // Kakao is wanted it therefore starts even while another page is shown.
  const logInByKakao = useKakaoLogin(status, login.isKakaoWanted);

  // The order matters: a password setup shows only when neither progress nor a missing answer
  // takes the page.
  if (login.page === 'progress') return <StartProgress />;
  if (login.page === 'unanswered') {
    return <AwaitedServer onRetry={login.askServerAgain} onOtherLogin={login.openForm} />;
  }
  if (login.passwordSetupPhone) {
    return (
      <PhonePasswordSetup
        phone={login.passwordSetupPhone}
        onCancel={login.cancelPasswordSetup}
        onComplete={login.finishPasswordSetup}
      />
    );
  }
  return (
    <>
      <WelcomeForm
        busy={status.busy}
        message={status.message}
        formValue={login.form}
        onFormChange={login.changeForm}
        onPasswordLogin={() => login.start()}
        requirePasswordEntry={login.requirePassword}
        quickStartLabel={login.quickStartLabel}
        onKakao={logInByKakao}
        showOtherMethods={login.isKakaoWanted}
      />
      <LoadingModal isVisible={status.busy} text="로그인 중 입니다." />
    </>
  );
}
