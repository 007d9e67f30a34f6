import { StyleSheet } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { EVENT_ADD_UI } from '../styles/palette';

/** Stands under the pictures of a registration, and opens the sheet that asks where more come from. */
export const AddPicturesButton = ({ onPress }: { onPress: () => void }) => (
  <HighlightPressable opacity={0.8} style={styles.add} onPress={onPress}>
    <Text style={styles.text}>＋ 사진·GIF 추가</Text>
  </HighlightPressable>
);

const styles = StyleSheet.create({
  add: {
    minHeight: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: EVENT_ADD_UI.primary,
    borderRadius: 12,
    backgroundColor: EVENT_ADD_UI.primarySurface,
  },
  text: { fontSize: 16, lineHeight: 23, fontWeight: '700', color: EVENT_ADD_UI.primaryText },
});
