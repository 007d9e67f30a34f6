import { StyleSheet } from 'react-native';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import type { MaterialIcon } from '@/ui/workspaceKit/PrimaryCTA';
import { HighlightPressable } from './HighlightPressable';
import { SteadyText } from './SteadyText';
import { Text } from './Text';

interface ToolChipProps {
  text: string;
  icon?: MaterialIcon;
  /** For a tool that unfolds something below its row. */
  isOpen?: boolean;
  /** For a tool at work, such as a search that sorts out what is shown. */
  isAccent?: boolean;
  onPress: () => void;
}

/** One of the tools that stand in a row above what a page is about. */
export function ToolChip({ text, icon, isOpen, isAccent = false, onPress }: ToolChipProps) {
  const color = isAccent ? colors.accent : colors.ink;
  return (
    <HighlightPressable
      accessibilityLabel={text}
      aria-expanded={isOpen}
      opacity={0.6}
      style={[styles.chip, isOpen && styles.open, isAccent && styles.accent]}
      onPress={onPress}
    >
      {icon && <Icon name={icon} size={18} color={color} />}
      <SteadyText>
        <Text style={[styles.text, { color }]}>{text}</Text>
      </SteadyText>
      {isOpen !== undefined && (
        <Icon name={isOpen ? 'expand-less' : 'expand-more'} size={18} color={colors.secondary} />
      )}
    </HighlightPressable>
  );
}

const { colors, layout, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    minHeight: layout.touchTarget,
    paddingHorizontal: spacing.md,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 12,
    backgroundColor: colors.surface,
  },
  open: { borderColor: colors.secondary },
  accent: { borderColor: colors.accent, backgroundColor: colors.brandSurface },
  text: { flexShrink: 1, fontSize: 15, lineHeight: 22, fontWeight: '700' },
});
