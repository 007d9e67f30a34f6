/*
 * Draws a text input with a visible label above it, which also names it for screen readers, and
 * optional content at its right end. Callers may override the capitalisation and correction
 * defaults, because their props are spread after these. The focus handlers and the style come
 * after the spread, so they are combined with the caller's instead of being replaced.
 */
import { type ComponentProps, type ReactNode, type Ref, useState } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';
import { Text } from '@/ui/controls/Text';
import { TextInput } from '@/ui/controls/TextInput';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface AuthFieldProps extends ComponentProps<typeof TextInput> {
  label: string;
  /**
   * Not taken out by name, so it reaches the input with the other props.
   */
  ref?: Ref<TextInputInstance>;
  /** Stands inside the field, at its end. */
  children?: ReactNode;
}

/** One labelled line to fill in on the login and signup screens. */
export function AuthField({ label, children, style, onFocus, onBlur, ...input }: AuthFieldProps) {
  // Serves the look alone.
  const [focused, setFocused] = useState(false);
  return (
    <View>
      <Text style={styles.label}>{label}</Text>
      <View>
        <TextInput
          accessibilityLabel={label}
          autoCapitalize="none"
          autoCorrect={false}
          {...input}
          onFocus={(event) => {
            setFocused(true);
            // The caller's handler was taken out of `input`, so it would be lost without this
            // call.
            onFocus?.(event);
          }}
          onBlur={(event) => {
            setFocused(false);
            onBlur?.(event);
          }}
          style={[styles.input, focused && FOCUSED, children !== undefined && styles.withEnd, style]}
        />
        {children !== undefined && <View style={styles.end}>{children}</View>}
      </View>
    </View>
  );
}

/**
 * Has to stand above `FOCUSED` and `styles`, which read it while the module loads.
 */
const { colors } = QUILLORA_TOKENS;

/** Takes the place of the page's focus ring, which only a style outside of the sheet can do. */
const FOCUSED = {
  borderColor: colors.brandPrimary,
  boxShadow: `0 0 0 1px ${colors.brandPrimary}`,
  outlineWidth: 0,
};

/**
 * `withEnd` widens the right padding from 16 to 56, so typed text doesn't run under the content
 * there.
 */
const styles = StyleSheet.create({
  label: { marginBottom: 6, fontSize: 14, fontWeight: '600', color: colors.secondary },
  input: {
    height: 56,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 14,
    backgroundColor: colors.surface,
    fontSize: 16,
    color: colors.ink,
  },
  withEnd: { paddingRight: 56 },
  end: { position: 'absolute', top: 0, right: 4, bottom: 0, justifyContent: 'center' },
});
