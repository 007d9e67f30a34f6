import { StyleSheet } from 'react-native';
import { Text } from '../controls/Text';

interface PictureNoteProps {
  /** Nothing is drawn without one. */
  text: string | undefined;
  /** Over a picture no larger than a thumb, which has room for a word. */
  isSmall?: boolean;
  /** Over a picture whose foot has the dots of a carousel. */
  isAboveDots?: boolean;
}

/** Lies over the foot of a picture, and says what it is where it shows no photo of what is offered. */
export function PictureNote({ text, isSmall = false, isAboveDots = false }: PictureNoteProps) {
  if (!text) return null;
  if (!isSmall) return <Text style={[styles.note, isAboveDots && styles.aboveDots]}>{text}</Text>;
  return <Text style={[styles.note, styles.small]}>{text.startsWith('AI') ? 'AI 예시' : '예시'}</Text>;
}

const styles = StyleSheet.create({
  note: {
    position: 'absolute',
    left: 12,
    bottom: 12,
    overflow: 'hidden',
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 8,
    fontSize: 12,
    lineHeight: 17,
    fontWeight: '700',
    color: '#FFFFFF',
    backgroundColor: 'rgba(23,26,43,0.72)',
    pointerEvents: 'none',
  },
  aboveDots: { bottom: 40 },
  small: {
    left: 4,
    bottom: 4,
    paddingHorizontal: 5,
    paddingVertical: 1,
    borderRadius: 6,
    fontSize: 11,
    lineHeight: 16,
  },
});
