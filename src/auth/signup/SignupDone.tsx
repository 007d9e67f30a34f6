/*
 * Shows the closing page of a signup, whose one button resets the navigation to `Load`.
 */
import { AuthButton } from '@/auth/login/AuthButton';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { Desc } from './form/Desc';
import { SignupFrame } from './SignupFrame';
import { SIGNUP_STEPS } from './usePhoneSignup';

/**
 * Holds one stage more than the signup's own steps, so `STAGES.length` below marks the added one
 * as current.
 */
const STAGES = [...SIGNUP_STEPS, '가입 완료'];

/** Welcomes somebody whose account was opened elsewhere. */
export function SignupDone() {
  const navigation = useNavigation();
  return (
    <SignupFrame title="회원가입 완료" stages={STAGES} stage={STAGES.length}>
      <Desc title="퀼로라에 오신 것을 환영합니다" content="회원가입이 완료되었습니다." />
      <AuthButton text="홈으로 이동" onPress={() => navigation.reset('Load')} />
    </SignupFrame>
  );
}
