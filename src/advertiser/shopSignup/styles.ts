import { StyleSheet } from 'react-native';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

const { colors, layout, spacing } = QUILLORA_TOKENS;

/** What the pages of the advertiser's registration have in common. */
export const registrationStyles = StyleSheet.create({
  title: { fontSize: 22, lineHeight: 31, fontWeight: '800', color: colors.ink },
  note: { fontSize: 14, lineHeight: 21, color: colors.secondary },
  card: {
    paddingHorizontal: spacing.lg,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 16,
    backgroundColor: colors.surface,
    overflow: 'hidden',
  },
  input: {
    minHeight: 48,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 12,
    backgroundColor: colors.surface,
    fontSize: 16,
    color: colors.ink,
  },
  tick: { minHeight: layout.touchTarget, flexDirection: 'row', alignItems: 'center', gap: 10 },
  tickText: { flex: 1, fontSize: 15, lineHeight: 22, fontWeight: '600', color: colors.ink },
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.lg, paddingVertical: spacing.xxl },
});
