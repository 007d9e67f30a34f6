/*
 * Gives the kiosk cards one shared set of text and box styles, with the corner radius and nearly
 * all colours drawn from the theme tokens. The two boxes differ only in colour, and the warning's
 * text colour is written out here.
 */
import { StyleSheet } from 'react-native';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

const { colors, radius } = QUILLORA_TOKENS;

/** What the cards of a merchant's kiosk have in common. */
export const managementStyles = StyleSheet.create({
  title: { fontSize: 18, lineHeight: 26, fontWeight: '800', color: colors.ink },
  text: { fontSize: 14, lineHeight: 21, color: colors.secondary },
  strong: { fontSize: 14, lineHeight: 21, fontWeight: '700', color: colors.ink },
  notice: {
    padding: 12,
    borderRadius: radius.input,
    overflow: 'hidden',
    fontSize: 14,
    lineHeight: 21,
    color: colors.successDark,
    backgroundColor: colors.successSurface,
  },
  warning: {
    padding: 12,
    borderRadius: radius.input,
    overflow: 'hidden',
    fontSize: 14,
    lineHeight: 21,
    color: '#765500',
    backgroundColor: colors.warningSurface,
  },
});
