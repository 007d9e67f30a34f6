import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface SettingRowProps {
  title: string;
  text?: string;
  /** One syllable that marks the row. */
  badge?: string;
  accessibilityLabel?: string;
  onPress: () => void;
}

export function SettingRow({ title, text, badge, accessibilityLabel = title, onPress }: SettingRowProps) {
  return (
    <HighlightPressable accessibilityLabel={accessibilityLabel} opacity={0.6} style={styles.row} onPress={onPress}>
      {badge && (
        <View style={styles.badge}>
          <Text style={styles.badgeText}>{badge}</Text>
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

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 56, paddingVertical: spacing.sm },
  badge: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: colors.brandSurface,
  },
  badgeText: { fontSize: 15, lineHeight: 22, fontWeight: '800', color: colors.accent },
  texts: { flex: 1 },
  title: { fontSize: 16, lineHeight: 24, fontWeight: '700', color: colors.ink },
  text: { fontSize: 14, lineHeight: 21, color: colors.secondary },
});
