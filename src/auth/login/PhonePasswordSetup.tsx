/*
 * Takes an account without a password through an SMS code and the choice of a password, on one
 * page whose fields and button label follow setup.step. Each press hands the phone and the current
 * setup to takeStep, whose result brings the message, the next setup and the sign that the page is
 * done. The page never picks the next step itself; typing changes only the code and the two
 * passwords. While a press is being handled, the fields, both buttons and the way back are locked.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { typedCode } from '@/core/values/validate';
import { AboveKeyboard } from '@/ui/controls/AboveKeyboard';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { useBackStop } from '@/ui/navigation/useBackStop';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useOnceAtATime } from '@/ui/useOnce';
import { AuthButton } from './AuthButton';
import { AuthField } from './AuthField';
import type { LoginFormValue } from './loginForm';
import { NEW_SETUP, type PasswordSetup, takeStep } from './passwordSetup';

/**
 * Keyed by the step type, so a step added there without a label here fails the type check.
 */
const BUTTONS: Record<PasswordSetup['step'], string> = {
  send: '문자 인증번호 받기',
  verify: '인증번호 확인',
  password: '설정하고 로그인',
};

interface PhonePasswordSetupProps {
  phone: string;
  /**
   * Also called when the account turns out to have a password already, so the parent can't tell
   * that case from a member who went back.
   */
  onCancel(): void;
  /**
   * Gets the phone as it came in the props and the password that was just set, ready to be used as
   * login credentials.
   */
  onComplete(credentials: LoginFormValue): void;
}

/** For an account that was made before it needed a password. */
export default function PhonePasswordSetup({ phone, onCancel, onComplete }: PhonePasswordSetupProps) {
  const insets = useSafeAreaInsets();
  const [setup, setSetup] = useState(NEW_SETUP);
  const [message, setMessage] = useState('');
  // Merges into the latest state instead of the rendered one, so two quick edits of different
  // fields don't undo each other.
  const change = (part: Partial<PasswordSetup>) => setSetup((now) => ({ ...now, ...part }));

  const [press, busy] = useOnceAtATime(async () => {
    // Takes the old message away before the request, so that it doesn't stand there as if it spoke
    // of the new attempt.
    setMessage('');
    const result = await takeStep(phone, setup);
    // An empty string means no message to the render below, so a result without one hides the
    // alert.
    setMessage(result.message ?? '');
    setSetup(result.setup);
    // Reads the password from the setup that takeStep was given, not from result.setup, so the
    // login gets exactly what was submitted whatever the new setup holds.
    if (result.done === 'set') onComplete({ phoneLoginId: phone, password: setup.password });
    if (result.done === 'alreadySet') onCancel();
  });

  useBackStop(true, () => {
    // A password that is being set logs its member in.
    if (!busy) onCancel();
  });

  // Shared by both password fields, so that either one submits and both lock together. The const
  // assertion keeps the literal types; as plain strings, the autofill values would not fit props
  // that accept a fixed set.
  const newPassword = {
    secureTextEntry: true,
    autoComplete: 'new-password',
    textContentType: 'newPassword',
    readOnly: busy,
    onSubmitEditing: press,
  } as const;

  return (
    <AboveKeyboard style={styles.page}>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, { paddingTop: insets.top + 32, paddingBottom: insets.bottom + 24 }]}
      >
        <View style={styles.column}>
          <Text accessibilityRole="header" style={styles.title}>
            로그인 비밀번호 설정
          </Text>
          <Text style={styles.text}>
            가입한 계정에 로그인 비밀번호 설정이 필요합니다. 문자 인증 후 설정하면 다음부터 번호와 비밀번호로 로그인할
            수 있어요.
          </Text>
          {setup.step === 'verify' && (
            <AuthField
              label="문자 인증번호"
              placeholder="6자리 인증번호"
              inputMode="numeric"
              autoComplete="one-time-code"
              textContentType="oneTimeCode"
              readOnly={busy}
              value={setup.code}
              onChangeText={(text) => change({ code: typedCode(text) })}
              onSubmitEditing={press}
            />
          )}
          {setup.step === 'password' && (
            <>
              <AuthField
                {...newPassword}
                label="새 비밀번호"
                placeholder="영문·숫자 포함 8자 이상"
                value={setup.password}
                onChangeText={(password) => change({ password })}
              />
              <AuthField
                {...newPassword}
                label="새 비밀번호 확인"
                placeholder="새 비밀번호 확인"
                value={setup.passwordCheck}
                onChangeText={(passwordCheck) => change({ passwordCheck })}
              />
            </>
          )}
          {message !== '' && (
            <Text accessibilityRole="alert" style={styles.message}>
              {message}
            </Text>
          )}
          <AuthButton disabled={busy} text={busy ? '처리 중…' : BUTTONS[setup.step]} onPress={press} />
          <HighlightPressable disabled={busy} onPress={onCancel} opacity={0.6} style={styles.back}>
            <Text style={styles.text}>로그인으로 돌아가기</Text>
          </HighlightPressable>
        </View>
      </ScrollView>
    </AboveKeyboard>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  content: { flexGrow: 1, alignItems: 'center', paddingHorizontal: 24 },
  column: { width: '100%', maxWidth: 440, gap: 16 },
  title: { fontSize: 24, fontWeight: '800', color: colors.ink },
  text: { fontSize: 15, lineHeight: 22, color: colors.secondary },
  message: { fontSize: 14, lineHeight: 20, color: colors.danger },
  back: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
});
