/*
 * Has the member prove their phone number as the first of two steps to a new password.
 * usePhoneProof holds the phone, the code and their state, which the fields and the main button
 * share. Once the code is accepted, its callback hands the receipt over through putResetProof and
 * moves on to the password screen, so the proof doesn't travel in the route parameters.
 */
import { StyleSheet } from 'react-native';
import { useInputScroll } from '@/auth/login/inputScroll';
import { NOT_MY_ACCOUNT } from '@/auth/signup/codeTexts';
import { PhoneProofFields } from '@/auth/signup/PhoneProofFields';
import { usePhoneProof } from '@/auth/signup/usePhoneProof';
import { putResetProof } from '@/auth/verification/phoneProof';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { RecoveryPage } from './RecoveryPage';
import { RESET_TEXTS } from './recoveryTexts';

/** The proof of the member's number, which comes before a new password. */
export default function AuthForPasswordResetScreen({ route }: ScreenProps<'AuthForPasswordReset'>) {
  const navigation = useNavigation();
  const { scrollProps, follow } = useInputScroll();
  // The number may come with the route, as it does from the id search, which passes on the one
  // just proved; without it the hook gets undefined.
  const proof = usePhoneProof(
    { phone: route.params?.phone },
    RESET_TEXTS,
    (receipt, { email }) => {
      // The proof is put down before the navigation, so it is there when the next screen starts.
      // An empty email is stored as undefined. Using replace takes this screen out of the way
      // back, so leaving the password screen doesn't return to a finished proof.
      putResetProof({ ...receipt, email: email || undefined });
      navigation.replace('PasswordReset');
    },
    'resetPassword',
  );
  // Recognised by the wording of the status line, so this text has to differ from the other status
  // texts, or the sign-up link would appear for those too.
  const isUnknown = proof.status === RESET_TEXTS.sendProblems.unregistered.status;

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
      <PhoneProofFields
        autoFocus
        proof={proof}
        phoneName="휴대폰 번호"
        placeholder="휴대폰 번호"
        onSend={proof.send}
        onFocusInput={follow}
        isCheckedBelow
      />
      <Text selectable style={styles.note}>
        {NOT_MY_ACCOUNT}
      </Text>
      {isUnknown && (
        <HighlightPressable
          accessibilityRole="link"
          opacity={0.6}
          style={styles.link}
          onPress={() => navigation.navigate('PhoneSignUp')}
        >
          <Text style={styles.linkText}>휴대폰 번호로 회원가입하기</Text>
        </HighlightPressable>
      )}
    </RecoveryPage>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  note: { fontSize: 14, lineHeight: 21, color: colors.secondary },
  link: { minHeight: 44, alignSelf: 'flex-start', justifyContent: 'center' },
  linkText: { fontSize: 15, fontWeight: '700', textDecorationLine: 'underline', color: colors.accent },
});
