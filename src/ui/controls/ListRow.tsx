/*
 * Draws a row that can be pressed: an optional icon in a tile, a title with an optional line
 * beneath, and an arrow at the end. It keeps no state, and HighlightPressable handles the press.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import type { MaterialIcon } from '@/ui/workspaceKit/PrimaryCTA';
import { HighlightPressable } from './HighlightPressable';
import { Text } from './Text';

interface ListRowProps {
  title: string;
  /** A line about it. It isn't part of the row's name: a screen reader hears it when it changes. */
  about?: string;
  icon?: MaterialIcon;
  /**
   * Takes the place of the title as the spoken name, for a title that says too little when heard
   * alone.
   */
  accessibilityLabel?: string;
  onPress: () => void;
}

/** A row that opens what it names. */
export function ListRow({ title, about, icon, accessibilityLabel = title, onPress }: ListRowProps) {
  // Since the label falls back to title, the row has a name of its own, and about stays out of it.
  // The polite live region is what makes a change there heard.
  return (
    <HighlightPressable accessibilityLabel={accessibilityLabel} opacity={0.6} style={styles.row} onPress={onPress}>
      {icon && (
        <View style={styles.tile}>
          <Icon name={icon} size={22} color={colors.accent} />
        </View>
      )}
      <View style={styles.texts}>
        <Text style={styles.title}>{title}</Text>
        {about && (
          <Text aria-live="polite" style={styles.about}>
            {about}
          </Text>
        )}
      </View>
      <Icon name="chevron-right" color={colors.muted} />
    </HighlightPressable>
  );
}

/**
 * ListRow uses colors further up; that works because it runs at render, when the module has been
 * evaluated.
 */
const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 60, paddingVertical: spacing.sm },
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
  about: { fontSize: 14, lineHeight: 21, color: colors.secondary },
});
