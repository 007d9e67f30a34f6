/*
 * Draws the login form for a number and a password as two controlled fields: the text lives with
 * the parent, edits go up as partial changes, and just the input refs and the password's
 * visibility are kept here. The keyboard's submit key leads from the number to the password, and
 * from there to the same guarded submit that the button uses. While busy is true, both fields are
 * read-only and the button and the eye are disabled. Each field hands its own input to the parent
 * on focus, so that the parent can scroll it into sight.
 */
import { useEffect, useRef, useState } from 'react';
import { Keyboard, StyleSheet, type TextInputInstance, View } from 'react-native';
import { withParticle } from '@/core/values/withParticle';
import { runtime } from '@/platform/runtime';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { AuthCta } from './AuthCta';
import { AuthField } from './AuthField';
import type { LoginFormValue } from './loginForm';
import { ShowPassword } from './ShowPassword';

interface MemberFormProps {
  value: LoginFormValue;
  busy: boolean;
  isCompact: boolean;
  /** How the phone recognises its owner, when that is enough to log in. */
  quickStartLabel: string;
  /**
   * Carries just the field that was edited, so the receiver has to merge it into the value it
   * holds; replacing the value would lose the other field.
   */
  onChange(change: Partial<LoginFormValue>): void;
  onSubmit(): void;
  onFocusInput(input: TextInputInstance | null): void;
}

/** Number and password of somebody who is a member already. */
export function MemberForm(props: MemberFormProps) {
  const { value, busy, isCompact, quickStartLabel, onChange, onSubmit, onFocusInput } = props;
  const navigation = useNavigation();
  const phone = useRef<TextInputInstance>(null);
  const password = useRef<TextInputInstance>(null);
  const [isPasswordShown, setPasswordShown] = useState(false);

  // The arrow returns what addListener gives back, and React runs that as the cleanup, so the
  // listener goes away with the form.
  useEffect(
    () =>
      navigation.addListener('blur', () => {
        Keyboard.dismiss();
        // A screen that loses focus can stay mounted beneath the next one, and its state with it.
        // Without this reset a password left readable would still be readable on return.
        setPasswordShown(false);
      }),
    [navigation],
  );

  // The keyboard's submit key gets here without passing the button's disabled state, so this check
  // is what holds back a second login while one is running.
  const submit = () => {
    if (!busy) onSubmit();
  };
  const height = isCompact ? 54 : 56;

  return (
    // A form to the browser, whose password manager would not fill it in otherwise.
    <View role="form" testID="preview-login-reference-form" style={styles.form}>
      <View>
        <Text style={styles.title}>다시 만나서 반가워요</Text>
        <Text style={styles.text}>가입한 휴대폰 번호로 로그인해 주세요.</Text>
      </View>
      <AuthField
        ref={phone}
        label="휴대폰 번호"
        placeholder="휴대폰 번호를 입력하세요"
        keyboardType="phone-pad"
        autoComplete="username"
        textContentType="username"
        returnKeyType="next"
        submitBehavior="submit"
        readOnly={busy}
        value={value.phoneLoginId}
        onChangeText={(phoneLoginId) => onChange({ phoneLoginId })}
        onFocus={() => onFocusInput(phone.current)}
        onSubmitEditing={() => password.current?.focus()}
        style={{ height }}
      />
      <AuthField
        ref={password}
        label="비밀번호"
        placeholder="비밀번호를 입력하세요"
        secureTextEntry={!isPasswordShown}
        autoComplete="current-password"
        textContentType="password"
        returnKeyType="done"
        // In browsers the field keeps the focus, so that a refused password can be typed again at once.
        blurOnSubmit={runtime.native}
        readOnly={busy}
        value={value.password}
        onChangeText={(text) => onChange({ password: text })}
        onFocus={() => onFocusInput(password.current)}
        onSubmitEditing={submit}
        style={{ height }}
      >
        <ShowPassword isShown={isPasswordShown} disabled={busy} onChange={setPasswordShown} />
      </AuthField>
      <AuthCta
        accessibilityLabel="로그인"
        disabled={busy}
        onPress={submit}
        style={[styles.button, { minHeight: isCompact ? 48 : 58 }]}
      >
        {(color) => <Text style={[styles.buttonText, { color }]}>{busy ? '로그인 중…' : '로그인'}</Text>}
      </AuthCta>
      {quickStartLabel !== '' && (
        <View style={styles.hint}>
          <Icon name="fingerprint" size={18} color={colors.secondary} />
          <Text style={styles.text}>{withParticle(quickStartLabel, '으로/로')} 바로 시작</Text>
        </View>
      )}
    </View>
  );
}

/**
 * Stands below the component that reads it, which works because the component body runs at render,
 * after the module has loaded. The styles read it at once and have to stay beneath it.
 */
const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  form: { gap: 14 },
  title: { fontSize: 18, fontWeight: '700', color: colors.ink },
  text: { fontSize: 14, lineHeight: 20, color: colors.secondary },
  button: { marginTop: 2, borderRadius: 14, alignItems: 'center', justifyContent: 'center' },
  buttonText: { fontSize: 17, fontWeight: '700' },
  hint: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6, minHeight: 28 },
});
