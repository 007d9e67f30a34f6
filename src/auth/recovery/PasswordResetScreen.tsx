/*
 * Takes the new password twice, as the second step after the proof of the number. usePasswordReset
 * holds both texts, their problems and the request; the screen passes these to two equal fields
 * and calls submit from the button or the keyboard.
 */
import { View } from 'react-native';
import { useInputScroll } from '@/auth/login/inputScroll';
import { signupStyles } from '@/auth/signup/styles';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { NewPasswordField } from './NewPasswordField';
import { RecoveryPage } from './RecoveryPage';
import { PASSWORD_RULE } from './resetPassword';
import { usePasswordReset } from './usePasswordReset';

export default function PasswordResetScreen() {
  const navigation = useNavigation();
  const { scrollProps, follow } = useInputScroll();
  const reset = usePasswordReset();
  // Shared by both fields: they lock together during the request, and submitting from either sends
  // the whole form. isReady governs the button alone, so the keyboard reaches submit without it.
  const field = { isBusy: reset.isBusy, onFocusInput: follow, onSubmit: () => void reset.submit() };

  // The password rule stands below the fields as a hint until it becomes the first field's
  // problem; then the hint goes, so the same sentence isn't there twice.
  return (
    <RecoveryPage
      title="비밀번호 재설정"
      text="새로운 비밀번호로 재설정해주세요."
      step={{ count: 'STEP 2/2', name: '새 비밀번호 설정' }}
      scrollProps={scrollProps}
      onLeave={() => (navigation.canGoBack() ? navigation.goBack() : navigation.reset('Login'))}
      button={{
        text: reset.isBusy ? '변경 중...' : '비밀번호 재설정하기',
        isActive: reset.isReady,
        onPress: () => void reset.submit(),
      }}
    >
      {/* A form to the browser, whose password manager would not keep the password otherwise. */}
      <View role="form" style={signupStyles.step}>
        <NewPasswordField
          {...field}
          label="비밀번호"
          value={reset.password}
          problem={reset.passwordProblem}
          onChange={reset.setPassword}
        />
        <NewPasswordField
          {...field}
          label="비밀번호 확인"
          value={reset.passwordCheck}
          problem={reset.checkProblem}
          onChange={reset.setPasswordCheck}
        />
      </View>
      {reset.passwordProblem !== PASSWORD_RULE && <Text style={signupStyles.hint}>{PASSWORD_RULE}</Text>}
    </RecoveryPage>
  );
}
