import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { AuthorMark } from './AuthorMark';
import type { Author } from './candidacy';

export interface SloganProps {
  text: string;
  author: Author;
}

/** What a candidate says in one line. Only their own words stand between quotation marks; others say whose they are. */
export function Slogan({ text, author }: SloganProps) {
  if (!text) return null;
  if (author === 'candidate') return <Text style={[styles.slogan, styles.line]}>{`“${text}”`}</Text>;
  return (
    <View style={styles.line}>
      <AuthorMark author={author} />
      <Text style={styles.slogan}>{text}</Text>
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  line: { marginTop: spacing.sm },
  slogan: { fontSize: 18, lineHeight: 28, fontWeight: '700', color: colors.ink },
});
