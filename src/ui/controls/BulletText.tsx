import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Text } from './Text';

interface BulletTextProps {
  /** One point a line, each with its mark or number before it. */
  text: string;
  style?: StyleProp<TextStyle>;
}

/** Points whose further lines stand under their words, not under the mark. */
export function BulletText({ text, style }: BulletTextProps) {
  return (
    <View>
      {text.split('\n').map((point) => {
        const [mark, ...words] = point.split(' ');
        return (
          <View key={point} accessible style={styles.point}>
            <Text style={style}>{mark}</Text>
            <Text style={[style, styles.words]}>{words.join(' ')}</Text>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  point: { flexDirection: 'row', gap: 6 },
  // A long address would else be as wide as it is, and push all words off the screen.
  words: { flex: 1, minWidth: 0 },
});
