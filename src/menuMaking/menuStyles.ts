/*
 * Styles for a link, a warning box with its text, and a quiet centred note; colours come from the
 * shared palette and tokens, save the warning text's own.
 */
import { StyleSheet } from 'react-native';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

export const menuStyles = StyleSheet.create({
  linkText: { fontSize: 15, fontWeight: '700', color: EVENT_ADD_UI.primaryText },
  caution: { marginVertical: 4, padding: 12, borderRadius: 12, backgroundColor: QUILLORA_TOKENS.colors.warningSurface },
  cautionText: { fontSize: 13, lineHeight: 20, fontWeight: '600', color: '#92400E' },
  note: { fontSize: 13, lineHeight: 20, textAlign: 'center', color: EVENT_ADD_UI.muted },
});
