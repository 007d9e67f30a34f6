import { type ComponentProps, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/controls/Text';
import { TextInput } from '@/ui/controls/TextInput';
import { RM_PREMIUM } from '@/ui/theme/marketColours';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/** A labelled text field of the forms around payouts. */
export function WalletField({ label, ...input }: ComponentProps<typeof TextInput> & { label: string }) {
  const [isFocused, setIsFocused] = useState(false);
  return (
    <View style={walletFieldStyles.field}>
      <Text style={walletFieldStyles.label}>{label}</Text>
      <TextInput
        accessibilityLabel={label}
        autoCapitalize="none"
        {...input}
        style={[walletFieldStyles.box, isFocused && walletFieldStyles.focused]}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
      />
    </View>
  );
}

type PasswordFieldProps = Pick<ComponentProps<typeof TextInput>, 'value' | 'onChangeText' | 'onSubmitEditing'> & {
  label: string;
  placeholder: string;
  isNew?: boolean;
};

export function WalletPasswordField({ isNew = false, ...field }: PasswordFieldProps) {
  return (
    <WalletField
      {...field}
      secureTextEntry
      maxLength={30}
      autoComplete={isNew ? 'new-password' : 'current-password'}
      textContentType={isNew ? 'newPassword' : 'password'}
    />
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

export const walletFieldStyles = StyleSheet.create({
  field: { gap: spacing.sm },
  label: { fontSize: 15, lineHeight: 22, fontWeight: '500', color: colors.ink },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 56,
    paddingHorizontal: spacing.lg,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 10,
    backgroundColor: colors.surface,
    fontSize: 16,
    color: colors.ink,
  },
  focused: { borderColor: RM_PREMIUM.accent },
});
