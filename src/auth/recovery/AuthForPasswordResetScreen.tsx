import { useInputScroll } from '@/auth/login/inputScroll';
import { putResetProof } from '@/auth/verification/phoneProof';
import { readText } from '@/core/values/read';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { PhoneProofForm } from './PhoneProofForm';
import { RecoveryPage } from './RecoveryPage';
import { RESET_TEXTS } from './recoveryTexts';
import { useRecoveryProof } from './useRecoveryProof';

/** Whoever sets a new password proves their number first. */
export default function AuthForPasswordResetScreen() {
  const navigation = useNavigation();
  const { scrollProps, follow } = useInputScroll();
  const proof = useRecoveryProof('resetPassword', RESET_TEXTS, ({ receipt, data }) => {
    putResetProof({ ...receipt, email: readText(data, 'email') || undefined });
    navigation.replace('PasswordReset');
  });

  return (
    <RecoveryPage
      title="비밀번호 재설정"
      text={'가입한 휴대폰 번호로 인증 후\n새 비밀번호를 설정해주세요.'}
      step={{ count: 'STEP 1/2', name: '휴대폰 인증' }}
      scrollProps={scrollProps}
      onLeave={() => (navigation.canGoBack() ? navigation.goBack() : navigation.reset('Login'))}
      button={{
        text: proof.isChecking ? '확인 중...' : '다음',
        isActive: proof.canCheck,
        onPress: () => void proof.check(),
      }}
    >
      <PhoneProofForm
        proof={proof}
        placeholder="휴대폰 번호"
        sendText="인증번호 전송"
        resendText="재전송"
        onFocusInput={follow}
        onSignUp={() => navigation.navigate('PhoneSignUp')}
      />
    </RecoveryPage>
  );
}
