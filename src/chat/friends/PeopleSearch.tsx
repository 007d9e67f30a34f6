import { type ComponentProps, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TextInput } from '@/ui/controls/TextInput';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/** Where a member types whom they look for. */
export function PeopleSearch(input: Omit<ComponentProps<typeof TextInput>, 'style' | 'onFocus' | 'onBlur'>) {
  const [isFocused, setIsFocused] = useState(false);
  return (
    <View style={[styles.box, isFocused && styles.focused]}>
      <Icon name="search" size={22} color={colors.muted} />
      <TextInput
        accessibilityLabel={input.placeholder}
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="search"
        {...input}
        style={styles.input}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
      />
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.md,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 16,
    backgroundColor: colors.surface,
  },
  focused: { borderColor: colors.brandPrimary },
  // A browser's field would not get narrower than twenty letters.
  input: { flex: 1, minWidth: 0, height: 50, fontSize: 16, color: colors.ink, outlineWidth: 0 },
});
