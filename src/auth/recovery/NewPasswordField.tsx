/*
 * One input for a new password, with a switch to show it and a line for its problem. The text
 * belongs to the parent; only whether it is readable is kept here, so two fields are shown and
 * hidden independently.
 */
import { useRef, useState } from 'react';
import { type TextInputInstance, View } from 'react-native';
import { AuthField } from '@/auth/login/AuthField';
import { ShowPassword } from '@/auth/login/ShowPassword';
import { signupStyles } from '@/auth/signup/styles';
import { Text } from '@/ui/controls/Text';

interface NewPasswordFieldProps {
  label: string;
  value: string;
  isBusy: boolean;
  /**
   * An empty string means no problem and draws no line.
   */
  problem: string;
  onChange(text: string): void;
  onSubmit(): void;
  onFocusInput(input: TextInputInstance | null): void;
}

export function NewPasswordField({ label, isBusy, problem, ...field }: NewPasswordFieldProps) {
  // Handed to onFocusInput at the moment of focus, when the input is mounted, so the parent can
  // scroll to it.
  const input = useRef<TextInputInstance>(null);
  const [isShown, setShown] = useState(false);
  return (
    <View>
      <AuthField
        ref={input}
        label={label}
        placeholder={label}
        secureTextEntry={!isShown}
        autoComplete="new-password"
        textContentType="newPassword"
        maxLength={15}
        readOnly={isBusy}
        value={field.value}
        onChangeText={field.onChange}
        onFocus={() => field.onFocusInput(input.current)}
        onSubmitEditing={field.onSubmit}
      >
        <ShowPassword isShown={isShown} disabled={isBusy} onChange={setShown} />
      </AuthField>
      {problem !== '' && (
        <Text aria-live="polite" style={[signupStyles.problem, { marginTop: 6 }]}>
          {problem}
        </Text>
      )}
    </View>
  );
}
