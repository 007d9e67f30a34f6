import type { ComponentProps } from 'react';
import { Text as PlainText, StyleSheet } from 'react-native';
import { fontFamily } from '@/platform/fonts';

/** All text of the app. Large system letters are followed as far as rows of a fixed height can hold them. */
export function Text({ style, ...props }: ComponentProps<typeof PlainText>) {
  return <PlainText maxFontSizeMultiplier={1.3} {...props} style={[styles.text, style]} />;
}

const styles = StyleSheet.create({ text: { fontFamily } });
