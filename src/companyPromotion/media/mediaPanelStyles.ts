import { StyleSheet } from 'react-native';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';

/** The lines and buttons that tell how a company's pictures are getting on. */
export const mediaPanelStyles = StyleSheet.create({
  title: { fontSize: 16, lineHeight: 23, fontWeight: '700', color: EVENT_ADD_UI.text },
  text: { fontSize: 14, lineHeight: 21, color: EVENT_ADD_UI.muted },
  link: { minHeight: 44, alignSelf: 'flex-start', justifyContent: 'center', paddingRight: 16 },
  linkText: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: EVENT_ADD_UI.primaryText },
});
