/*
 * Draws the step in which the member confirms a name and sets a password, typed twice. The form
 * lives with the caller: each input shows a value from it and sends back a partial change, and the
 * messages are worked out anew on each render. Whether the passwords will do is decided by the
 * caller too, as isReady; verdictOf merely turns that and the form into one line of text.
 */
import { useRef } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';
import { AuthField } from '@/auth/login/AuthField';
import { isSignupPassword } from '@/core/values/validate';
import { Text } from '@/ui/controls/Text';
import { Desc } from './form/Desc';
import { NameField } from './form/NameField';
import type { SignupForm } from './requestSignup';
import { signupStyles as styles } from './styles';

interface PasswordStepProps {
  form: SignupForm;
  /**
   * Speaks for the passwords and not for the name: the step still has to ask for a name when this
   * is true.
   */
  isReady: boolean;
  onChange(change: Partial<SignupForm>): void;
  onSubmit(): void;
  onFocusInput(input: TextInputInstance | null): void;
}

/**
 * Spread into both password inputs, so that autofill treats the pair as one new password and
 * doesn't offer a stored one.
 */
const NEW_PASSWORD = {
  secureTextEntry: true,
  autoComplete: 'new-password',
  textContentType: 'newPassword',
} as const;

/**
 * Gives the first message that applies, or '' when there is nothing to say yet. The order counts:
 * a password that breaks the rule is reported as such even when the second one differs as well.
 */
function verdictOf({ password, passwordCheck }: SignupForm, isReady: boolean): string {
  if (isReady) return '✓ 사용 가능한 비밀번호입니다';
  if (password !== '' && !isSignupPassword(password)) return '영문, 숫자를 포함하여 8자 이상 입력해주세요';
  // Stays quiet until both fields have text. If 'abcd1234' passes the rule, an empty second field
  // gives '', while 'abcd' in it gives the mismatch, so that message also shows while the repeat
  // is still being typed.
  return password && passwordCheck && password !== passwordCheck ? '비밀번호가 일치하지 않습니다' : '';
}

/** What the member logs in with from now on. */
export function PasswordStep({ form, isReady, onChange, onSubmit, onFocusInput }: PasswordStepProps) {
  const passwordField = useRef<TextInputInstance>(null);
  // Lets the keyboard's next key on the first password move here. submitBehavior 'submit' on that
  // input keeps it from losing focus by itself, so the focus passes straight across.
  const checkField = useRef<TextInputInstance>(null);
  const { name, password, passwordCheck } = form;
  // Raised only once the passwords are fine, so the missing name is pointed out when it is what's
  // left to do. A name of nothing but spaces counts as missing.
  const isNameMissing = isReady && !name.trim();

  return (
    // A form to the browser, whose password manager would not keep the password otherwise.
    <View role="form" style={styles.step}>
      <View>
        <Text style={styles.done}>✓ 휴대폰 인증 완료</Text>
        <Desc title="가입 정보를 확인해주세요" content="이름을 확인하고 로그인에 사용할 비밀번호를 설정해주세요." />
      </View>
      <NameField name={name} onChange={(text) => onChange({ name: text })} onFocusInput={onFocusInput} />
      <Text aria-live="polite" style={isNameMissing ? styles.problem : styles.hint}>
        {isNameMissing
          ? '이름을 입력해주세요. 이름이 있어야 다음으로 갈 수 있어요.'
          : '브라우저에 저장된 이름이 있다면 선택해 입력할 수 있어요. 입력된 이름은 수정할 수 있어요.'}
      </Text>
      <AuthField
        {...NEW_PASSWORD}
        ref={passwordField}
        label="비밀번호"
        accessibilityLabel="새 비밀번호"
        placeholder="영문, 숫자 포함 8자 이상"
        returnKeyType="next"
        submitBehavior="submit"
        value={password}
        onChangeText={(text) => onChange({ password: text })}
        onFocus={() => onFocusInput(passwordField.current)}
        onSubmitEditing={() => checkField.current?.focus()}
      />
      <Text aria-live="polite" style={[isReady ? styles.done : styles.problem, own.verdict]}>
        {verdictOf(form, isReady)}
      </Text>
      <AuthField
        {...NEW_PASSWORD}
        ref={checkField}
        label="비밀번호 확인"
        accessibilityLabel="새 비밀번호 확인"
        placeholder="비밀번호를 다시 입력하세요"
        returnKeyType="done"
        value={passwordCheck}
        onChangeText={(text) => onChange({ passwordCheck: text })}
        onFocus={() => onFocusInput(checkField.current)}
        onSubmitEditing={onSubmit}
      />
    </View>
  );
}

// Between the two fields and always as high, so that neither moves nor ends up under the footer while one types.
const own = StyleSheet.create({ verdict: { minHeight: 20, marginVertical: -8 } });
