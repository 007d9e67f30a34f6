import { StyleSheet } from 'react-native';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

const { colors, spacing } = QUILLORA_TOKENS;

/** From this width on, what names a region and what lies in it stand side by side. */
export const WIDE = 720;

/** What both tabs are drawn with. */
export const regionLook = StyleSheet.create({
  stack: { gap: spacing.xl },
  columns: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.xl },
  side: { flex: 2, gap: spacing.xl },
  main: { flex: 3, gap: spacing.xl },
  card: {
    padding: 20,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 22,
    backgroundColor: colors.surface,
  },
  eyebrow: { fontSize: 13, lineHeight: 20, fontWeight: '700', color: colors.secondary },
  name: { marginTop: spacing.xs, fontSize: 28, lineHeight: 38, fontWeight: '900', color: colors.ink },
  detail: { marginTop: 2, fontSize: 14, lineHeight: 21, color: colors.secondary },
  heading: { fontSize: 17, lineHeight: 25, fontWeight: '800', color: colors.ink },
});
