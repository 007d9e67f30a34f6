import { ActivityIndicator, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Text } from '@/ui/controls/Text';
import { AuthCta } from './AuthCta';

interface AuthButtonProps {
  text: string;
  /** The text gives way to a spinner while the page waits for an answer. */
  busy?: boolean;
  disabled?: boolean;
  /** For the second choice on a page. */
  isQuiet?: boolean;
  /** Its room among others, such as `width`; its look stays. */
  style?: StyleProp<ViewStyle>;
  onPress(): void;
}

/** The button of a signup or a login that holds a text. */
export const AuthButton = ({ text, busy = false, disabled = false, isQuiet, style, onPress }: AuthButtonProps) => (
  <AuthCta
    variant={isQuiet ? 'quiet' : 'phone'}
    accessibilityLabel={text}
    disabled={busy || disabled}
    style={[styles.button, style]}
    onPress={() => onPress()}
  >
    {(color) => (busy ? <ActivityIndicator color={color} /> : <Text style={[styles.text, { color }]}>{text}</Text>)}
  </AuthCta>
);

const styles = StyleSheet.create({
  button: { minHeight: 52, borderRadius: 14, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 16, fontWeight: '700' },
});
