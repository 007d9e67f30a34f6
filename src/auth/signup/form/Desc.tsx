/*
 * Puts a page's title, marked as a header for screen readers, above the text that goes with it.
 */
import { View } from 'react-native';
import { signupStyles } from '@/auth/signup/styles';
import { Text } from '@/ui/controls/Text';

/** What a page asks for, and why. */
export function Desc({ title, content }: { title: string; content: string }) {
  return (
    <View>
      <Text accessibilityRole="header" style={signupStyles.title}>
        {title}
      </Text>
      <Text style={signupStyles.text}>{content}</Text>
    </View>
  );
}
