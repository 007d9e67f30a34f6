/*
 * Builds one style sheet from the theme's colours. `problem` and `done` share size and line
 * height, so a line of one takes up as much room as a line of the other.
 */
import { StyleSheet } from 'react-native';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

const { colors } = QUILLORA_TOKENS;

/** What the steps of a signup share. */
export const signupStyles = StyleSheet.create({
  step: { gap: 16 },
  title: { fontSize: 22, lineHeight: 30, fontWeight: '800', color: colors.ink },
  text: { marginTop: 4, fontSize: 15, lineHeight: 22, color: colors.secondary },
  hint: { fontSize: 13, lineHeight: 19, color: colors.secondary },
  problem: { fontSize: 14, lineHeight: 20, color: colors.danger },
  done: { fontSize: 14, lineHeight: 20, fontWeight: '600', color: colors.successDark },
});
