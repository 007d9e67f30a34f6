/*
 * Closes the signup with a page whose one button logs the new member in. A press first looks for
 * an existing session, then for a handed-on password, and calls `loginByPhone` just when the first
 * is absent and the second is there.
 */
import { useState } from 'react';
import { AuthButton } from '@/auth/login/AuthButton';
import { loginByPhone } from '@/auth/login/loginByPhone';
import { createPhoneLoginRequestGate } from '@/auth/login/requestGate';
import { sessionToken } from '@/core/http/session';
import { tell } from '@/core/notice';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useOnceAtATime } from '@/ui/useOnce';
import { Desc } from './form/Desc';
import { useNewcomer } from './newcomer';
import { SignupFrame } from './SignupFrame';

const STAGES = ['약관 동의', '휴대폰 인증', '가입 완료'] as const;

/** Logs in with the number and password that the screen before has handed on. */
export default function SignupDoneScreen() {
  const navigation = useNavigation();
  const { phone = '', password = '' } = useNewcomer();
  // `useState` gets the function itself and calls it for the first render, so later attempts from
  // this screen share one gate.
  const [gate] = useState(createPhoneLoginRequestGate);

  const [start, isBusy] = useOnceAtATime(async () => {
    if (sessionToken()) return navigation.reset('PayoutPhoneVerify');
    // After a reload they aren't known any more.
    if (!password) return navigation.reset('Login');
    // Without a `userId` the alert's words win over the plain message; if neither came, nothing is
    // told.
    const { userId, message, alert } = await loginByPhone({ phoneLoginId: phone, password }, gate);
    if (userId) return navigation.reset('PayoutPhoneVerify');
    if (alert || message) void tell(alert?.title ?? '로그인 실패', alert?.text ?? message);
  });

  return (
    <SignupFrame title="회원가입 완료" stages={STAGES} stage={3} busy={isBusy && '로그인 중입니다.'}>
      <Desc title="회원가입이 완료됐어요" content="이제 퀼로라를 시작할 수 있어요." />
      <AuthButton text="시작하기" onPress={start} />
    </SignupFrame>
  );
}
