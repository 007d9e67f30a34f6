import { StyleSheet } from 'react-native';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { FUNNEL_BUTTON, QUILLORA_TOKENS } from '@/ui/theme/tokens';

const button = {
  minHeight: FUNNEL_BUTTON.ctaHeight,
  alignItems: 'center',
  justifyContent: 'center',
  borderRadius: FUNNEL_BUTTON.radius,
} as const;

export const menuStyles = StyleSheet.create({
  filled: { ...button, backgroundColor: EVENT_ADD_UI.primaryText },
  filledText: { fontSize: 16, fontWeight: '700', color: '#FFFFFF' },
  outlined: { ...button, borderWidth: 1.5, borderColor: EVENT_ADD_UI.primary },
  outlinedText: { fontSize: 15, fontWeight: '700', color: EVENT_ADD_UI.primaryText },
  caution: { marginVertical: 4, padding: 12, borderRadius: 12, backgroundColor: QUILLORA_TOKENS.colors.warningSurface },
  cautionText: { fontSize: 13, lineHeight: 20, fontWeight: '600', color: '#92400E' },
  note: { fontSize: 13, lineHeight: 20, textAlign: 'center', color: EVENT_ADD_UI.muted },
  disabled: { backgroundColor: '#6B7280', opacity: 0.5 },
});
