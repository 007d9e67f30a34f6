import type { ComponentProps } from 'react';
import { TextInput as PlainTextInput, StyleSheet } from 'react-native';
import { fontFamily } from '@/platform/fonts';
import { color } from '@/ui/theme/legacy';

export function TextInput({ style, ...props }: ComponentProps<typeof PlainTextInput>) {
  return (
    <PlainTextInput
      maxFontSizeMultiplier={1.3}
      placeholderTextColor={color.placeholderTextColor}
      {...props}
      style={[styles.text, style]}
    />
  );
}

const styles = StyleSheet.create({ text: { fontFamily } });
