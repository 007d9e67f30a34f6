import { StyleSheet } from 'react-native';
import { TabRow } from '@/ui/controls/TabRow';
import { listColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface PillTabsProps<Key extends string> {
  /** In the order in which they stand. */
  labels: Record<Key, string>;
  shown: Key;
  onShow: (key: Key) => void;
}

/** Switches between the pages that share one tab of Home. */
export const PillTabs = <Key extends string>({ labels, ...tabs }: PillTabsProps<Key>) => (
  <TabRow {...tabs} tabs={Object.entries(labels) as [Key, string][]} look={styles} />
);

const { colors, radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  row: {
    ...listColumn,
    flexDirection: 'row',
    gap: spacing.sm,
    paddingHorizontal: 20,
    paddingTop: spacing.md,
  },
  tab: {
    flex: 1,
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: colors.surface,
  },
  chosen: { backgroundColor: colors.accent },
  text: { fontSize: 15, lineHeight: 22, fontWeight: '800', color: colors.muted },
  chosenText: { color: '#fff' },
});
