import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { listColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface PillTabsProps<Key extends string> {
  /** In the order in which they stand. */
  labels: Record<Key, string>;
  shown: Key;
  onShow: (key: Key) => void;
}

/** Switches between the pages that share one tab of Home. */
export function PillTabs<Key extends string>({ labels, shown, onShow }: PillTabsProps<Key>) {
  return (
    <View role="tablist" style={styles.pills}>
      {(Object.keys(labels) as Key[]).map((key) => {
        const isShown = key === shown;
        return (
          <HighlightPressable
            key={key}
            accessibilityRole="tab"
            aria-selected={isShown}
            opacity={0.8}
            style={[styles.pill, isShown && styles.shown]}
            onPress={() => onShow(key)}
          >
            <Text style={[styles.label, isShown && styles.shownLabel]}>{labels[key]}</Text>
          </HighlightPressable>
        );
      })}
    </View>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  pills: {
    ...listColumn,
    flexDirection: 'row',
    gap: spacing.sm,
    paddingHorizontal: 20,
    paddingTop: spacing.md,
  },
  pill: {
    flex: 1,
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: colors.surface,
  },
  shown: { backgroundColor: colors.accent },
  label: { fontSize: 15, lineHeight: 22, fontWeight: '800', color: colors.muted },
  shownLabel: { color: '#fff' },
});
