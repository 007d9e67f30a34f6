import { type ComponentProps, use, useState } from 'react';
import { TextInput as PlainTextInput, StyleSheet } from 'react-native';
import { font } from '@/platform/fonts';
import { color } from '@/ui/theme/legacy';
import { KeyboardCallsContext } from './Layer';
import { LargestText } from './SteadyText';

export function TextInput({ style, ...props }: ComponentProps<typeof PlainTextInput>) {
  const keyboardCalls = use(KeyboardCallsContext);
  const [beganWithCursor] = useState(() => props.autoFocus);
  return (
    <PlainTextInput
      // A new key puts a new field in this one's place, which asks for the keyboard again. Were it to change while a
      // member types, they would lose the cursor, and half a Korean letter would stay behind.
      key={beganWithCursor ? keyboardCalls : undefined}
      maxFontSizeMultiplier={use(LargestText)}
      placeholderTextColor={color.placeholderTextColor}
      {...props}
      style={[styles.text, props.multiline && styles.lines, style]}
    />
  );
}

const styles = StyleSheet.create({
  // Phones would add a margin of their own, for which a field of a fixed height has no room.
  text: { ...font, padding: 0 },
  // Android would centre the text in a field of several lines.
  lines: { textAlignVertical: 'top' },
});
