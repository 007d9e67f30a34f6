/*
 * Lays out the bottom sheets of a registration: a title, rows with a name and a description, and a
 * footer with one button. The inactive variants hold nothing but colours, so they have to follow
 * the button's base styles in a style array, where the later entry wins; alone they would lose
 * height, radius and centring.
 */
import { StyleSheet } from 'react-native';
import { FUNNEL_BUTTON, QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { EVENT_ADD_UI } from './palette';

const { disabledSurface, secondary } = QUILLORA_TOKENS.colors;

/** The content of the sheets that rise from the bottom of a registration. */
export const sheetStyles = StyleSheet.create({
  content: { paddingHorizontal: 24, paddingBottom: 16 },
  title: { marginBottom: 8, fontSize: 18, lineHeight: 26, fontWeight: '800', color: EVENT_ADD_UI.text },
  row: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 8 },
  rowTexts: { flex: 1 },
  name: { fontSize: 16, lineHeight: 23, fontWeight: '600', color: EVENT_ADD_UI.text },
  desc: { marginTop: 2, fontSize: 13, lineHeight: 19, color: EVENT_ADD_UI.muted },
  footer: { paddingHorizontal: 24, paddingVertical: 12 },
  button: {
    minHeight: FUNNEL_BUTTON.ctaHeight,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: FUNNEL_BUTTON.radius,
    backgroundColor: EVENT_ADD_UI.primary,
  },
  buttonInactive: { backgroundColor: disabledSurface },
  buttonText: { fontSize: 15, fontWeight: '700', color: '#FFFFFF' },
  buttonTextInactive: { color: secondary },
});
