import { useState } from 'react';
import { useInputScroll } from '@/auth/login/inputScroll';
import { tell } from '@/core/notice';
import { isoToAppUseDate } from '@/core/values/dates';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { FoundId } from './FoundId';
import { type FoundLoginId, findIdByPhone } from './findId';
import { PhoneProofForm } from './PhoneProofForm';
import { RecoveryPage } from './RecoveryPage';
import { FIND_ID_TEXTS, LOOKUP_TEXTS } from './recoveryTexts';
import { type Proved, useRecoveryProof } from './useRecoveryProof';

/** Tells a member what they log in with, once they have proved their number. */
export default function IdSearchScreen() {
  const navigation = useNavigation();
  const { scrollProps, follow } = useInputScroll();
  const [found, setFound] = useState<FoundLoginId>();
  const proof = useRecoveryProof('findId', FIND_ID_TEXTS, lookUp);

  async function lookUp({ receipt, data }: Proved): Promise<void> {
    const outcome = await findIdByPhone(receipt, data);
    if (typeof outcome === 'string') void tell(...LOOKUP_TEXTS[outcome]);
    else setFound(outcome);
  }

  const leave = () => (navigation.canGoBack() ? navigation.goBack() : navigation.reset('Login'));

  if (found) {
    const loginInfo = { phoneLoginId: found.id };
    return (
      <RecoveryPage
        title="아이디를 찾았어요"
        leaveIcon="close"
        onLeave={leave}
        button={{
          text: '로그인하러 가기',
          onPress: () => navigation.reset('Login', { loginInfo, clearedAfterReset: true }),
        }}
        second={{ text: '비밀번호 재설정', onPress: () => navigation.navigate('AuthForPasswordReset') }}
      >
        <FoundId masked={found.masked} date={isoToAppUseDate(found.createdAt)} />
      </RecoveryPage>
    );
  }
  return (
    <RecoveryPage
      title="아이디 찾기"
      text={'가입할 때 인증한\n휴대폰 번호로 아이디를 확인할 수 있어요.'}
      scrollProps={scrollProps}
      leaveIcon="close"
      onLeave={leave}
      button={{
        text: proof.isChecking ? '확인 중...' : '아이디 확인',
        isActive: proof.canCheck,
        onPress: () => void proof.check(),
      }}
    >
      <PhoneProofForm
        proof={proof}
        placeholder="01012345678"
        sendText="인증번호 받기"
        resendText="인증번호 재전송"
        onFocusInput={follow}
      />
    </RecoveryPage>
  );
}
