/*
 * Gives the studio's pages one accent-coloured action button and its text, with height and corner
 * radius taken from the theme's funnel button so that they change with it.
 */
import { StyleSheet } from 'react-native';
import { FUNNEL_BUTTON, QUILLORA_TOKENS } from '@/ui/theme/tokens';

const { colors, spacing } = QUILLORA_TOKENS;

/** What the studio's black pages share. */
export const studioStyles = StyleSheet.create({
  action: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: FUNNEL_BUTTON.ctaHeight,
    paddingHorizontal: spacing.lg,
    borderRadius: FUNNEL_BUTTON.radius,
    backgroundColor: colors.accent,
  },
  actionText: { fontSize: 16, lineHeight: 24, fontWeight: '800', color: '#fff' },
});
