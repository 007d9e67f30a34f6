/*
 * Wraps `AuthField` for the name of a signup: the text lives with the parent, and on focus the
 * input itself is handed up through `onFocusInput`.
 */
import { useRef } from 'react';
import type { TextInputInstance } from 'react-native';
import { AuthField } from '@/auth/login/AuthField';

interface NameFieldProps {
  name: string;
  onChange: (name: string) => void;
  /** Brings the field above the keyboard. */
  onFocusInput: (input: TextInputInstance | null) => void;
}

export function NameField({ name, onChange, onFocusInput }: NameFieldProps) {
  // Filled when the input mounts, so it is read on focus and not while rendering.
  const field = useRef<TextInputInstance>(null);
  return (
    <AuthField
      ref={field}
      label="이름"
      accessibilityLabel="가입할 이름"
      placeholder="이름을 입력해주세요"
      autoComplete="name"
      textContentType="name"
      value={name}
      onChangeText={onChange}
      onFocus={() => onFocusInput(field.current)}
    />
  );
}
