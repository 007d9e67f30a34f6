import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Text } from './Text';

interface BulletTextProps {
  /** One point a line, each with its mark before it. */
  text: string;
  style?: StyleProp<TextStyle>;
}

/** Points whose further lines stand under their words, not under the mark. */
export function BulletText({ text, style }: BulletTextProps) {
  return (
    <View>
      {text.split('\n').map((point) => (
        <View key={point} accessible style={styles.point}>
          <Text style={[style, styles.mark]}>{point.slice(0, 1)}</Text>
          <Text style={[style, styles.words]}>{point.slice(1).trim()}</Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  point: { flexDirection: 'row' },
  mark: { width: 12 },
  words: { flex: 1 },
});
