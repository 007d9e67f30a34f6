import { ActivityIndicator, StyleSheet } from 'react-native';
import { AuthCta } from '@/auth/login/AuthCta';
import { Text } from '@/ui/controls/Text';

interface VerificationButtonProps {
  text: string;
  busy?: boolean;
  disabled?: boolean;
  /** For the second choice on a page. */
  isQuiet?: boolean;
  onPress(): void;
}

/** Its label gives way to a spinner while the page waits for an answer. */
export function VerificationButton({
  text,
  busy = false,
  disabled = false,
  isQuiet = false,
  onPress,
}: VerificationButtonProps) {
  return (
    <AuthCta
      variant={isQuiet ? 'quiet' : 'phone'}
      accessibilityLabel={text}
      disabled={busy || disabled}
      style={styles.button}
      onPress={() => onPress()}
    >
      {(color) => (busy ? <ActivityIndicator color={color} /> : <Text style={[styles.text, { color }]}>{text}</Text>)}
    </AuthCta>
  );
}

const styles = StyleSheet.create({
  button: { minHeight: 56, borderRadius: 14, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 17, fontWeight: '700' },
});
