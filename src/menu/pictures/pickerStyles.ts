/*
 * Builds one style sheet from the theme's tokens, once, when the module loads. The primary and
 * disabled styles set colours alone, so they belong after button and buttonText in a style list,
 * where the later entry wins.
 */
import { StyleSheet } from 'react-native';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/**
 * Grid and tile have to use the same step, spacing.xs: the grid's negative margin takes back the
 * padding of the outer tiles, so that the pictures line up with the text above them. Changing one
 * alone shifts the edges.
 */
const { colors, radius, spacing } = QUILLORA_TOKENS;

/** What the sheets share in which an owner chooses a picture. */
export const pickerStyles = StyleSheet.create({
  sheet: { gap: spacing.lg, padding: spacing.lg, paddingTop: spacing.sm },
  title: { fontSize: 20, lineHeight: 28, fontWeight: '800', color: colors.ink },
  text: { fontSize: 14, lineHeight: 21, color: colors.secondary },
  waiting: { alignItems: 'center', gap: spacing.md, paddingVertical: spacing.xxl },

  // The tiles bring the room between them along.
  grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -spacing.xs },
  tile: { aspectRatio: 1, padding: spacing.xs },
  picture: { flex: 1, borderRadius: 14, overflow: 'hidden', backgroundColor: colors.disabledSurface },
  badge: {
    position: 'absolute',
    overflow: 'hidden',
    fontSize: 12,
    lineHeight: 18,
    fontWeight: '700',
    color: '#fff',
    backgroundColor: 'rgba(23,26,43,0.78)',
  },

  button: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 52,
    paddingHorizontal: spacing.md,
    borderRadius: radius.input,
    borderWidth: 1,
    borderColor: colors.border,
  },
  buttonText: { fontSize: 15, lineHeight: 21, fontWeight: '700', textAlign: 'center', color: colors.ink },
  primary: { borderColor: colors.accent, backgroundColor: colors.accent },
  primaryText: { color: '#fff' },
  disabled: { borderColor: colors.disabledSurface, backgroundColor: colors.disabledSurface },
  disabledText: { color: colors.secondary },
});
