/*
 * Holds the page, column, text and button styles that the room and friend tabs use in common, so
 * both keep the same measures. In column, listColumn is spread first, so the paddings written
 * after it win over any of the same name.
 */
import { StyleSheet } from 'react-native';
import { listColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

const { colors, layout, spacing } = QUILLORA_TOKENS;

/** What the lists of rooms and of friends share. */
export const listStyles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  column: {
    ...listColumn,
    padding: 20,
    paddingBottom: 96,
  },
  head: { gap: spacing.lg, paddingBottom: spacing.md },
  foot: { gap: spacing.lg, marginTop: spacing.lg },
  title: { fontSize: 24, lineHeight: 34, fontWeight: '800', color: colors.ink },
  note: { fontSize: 15, lineHeight: 22, color: colors.secondary },
  empty: { paddingVertical: spacing.xl, fontSize: 15, lineHeight: 22, textAlign: 'center', color: colors.secondary },
  textButton: { minHeight: layout.touchTarget + 4, justifyContent: 'center' },
  textButtonText: { fontSize: 15, lineHeight: 22, fontWeight: '700', color: colors.ink },
});
