/*
 * Draws one pressable line of a settings list, with an optional icon and a second line of text. It
 * keeps no state; the caller decides what a press does.
 */
import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import type { MaterialIcon } from '@/ui/workspaceKit/PrimaryCTA';

interface SettingRowProps {
  title: string;
  text?: string;
  icon?: MaterialIcon;
  accessibilityLabel?: string;
  onPress: () => void;
}

/**
 * The title serves as the accessibility label unless the caller passes another; the second line of
 * text isn't added to it.
 */
export function SettingRow({ title, text, icon, accessibilityLabel = title, onPress }: SettingRowProps) {
  return (
    <HighlightPressable accessibilityLabel={accessibilityLabel} opacity={0.6} style={styles.row} onPress={onPress}>
      {icon && (
        <View style={styles.tile}>
          <Icon name={icon} size={22} color={colors.accent} />
        </View>
      )}
      <View style={styles.texts}>
        <Text style={styles.title}>{title}</Text>
        {text && <Text style={styles.text}>{text}</Text>}
      </View>
      <Icon name="chevron-right" color={colors.muted} />
    </HighlightPressable>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

/**
 * The minimum height matters for a row with a title alone, whose text is just 24 high. With a
 * second line the texts come to 24 + 21 = 45, more than the 40 of the icon's tile.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 56, paddingVertical: spacing.sm },
  tile: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: colors.brandSurface,
  },
  texts: { flex: 1 },
  title: { fontSize: 16, lineHeight: 24, fontWeight: '700', color: colors.ink },
  text: { fontSize: 14, lineHeight: 21, color: colors.secondary },
});
