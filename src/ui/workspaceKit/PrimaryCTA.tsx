import { StyleSheet } from 'react-native';
import type { IconChoice } from '@/platform/glyph';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface PrimaryCTAProps {
  label: string;
  onPress: () => void;
  icon?: MaterialIcon;
  disabled?: boolean;
  secondary?: boolean;
}

export type MaterialIcon = Extract<IconChoice, { family?: undefined }>['name'];

export function PrimaryCTA(props: PrimaryCTAProps) {
  const { label, onPress, icon = 'arrow-forward', disabled = false, secondary = false } = props;
  const color = disabled ? colors.secondary : secondary ? colors.ink : '#fff';
  return (
    <HighlightPressable
      accessibilityLabel={label}
      disabled={disabled}
      opacity={0.82}
      style={[styles.button, secondary && styles.secondary, disabled && styles.disabled]}
      onPress={onPress}
    >
      <Text style={[styles.label, { color }]}>{label}</Text>
      <Icon name={icon} size={20} color={color} />
    </HighlightPressable>
  );
}

const { colors, layout, radius } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: layout.touchTarget,
    paddingHorizontal: 18,
    paddingVertical: 12,
    borderRadius: radius.input,
    backgroundColor: colors.accent,
  },
  secondary: { borderWidth: 1, borderColor: colors.border, backgroundColor: colors.surface },
  disabled: { backgroundColor: colors.disabledSurface },
  label: { flexShrink: 1, fontSize: 16, fontWeight: '800', textAlign: 'center' },
});
