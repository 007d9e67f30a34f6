/*
 * Draws a line of text that calls the navigation's `leave` when pressed. It is at least 44 high to
 * give a finger room, and `alignSelf` keeps it as narrow as its words, so the rest of the row
 * doesn't react.
 */
import { StyleSheet } from 'react-native';
import { t } from '@/ui/copy/t';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { HighlightPressable } from './HighlightPressable';
import { Text } from './Text';

/** The way back at the head of a page that is read. */
export function BackLine() {
  const navigation = useNavigation();
  return (
    <HighlightPressable opacity={0.6} style={styles.line} onPress={navigation.leave}>
      <Text style={styles.text}>{t('RM_ELECTIONDETAIL_1AAA9E1B')}</Text>
    </HighlightPressable>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  line: { minHeight: 44, justifyContent: 'center', alignSelf: 'flex-start', paddingRight: spacing.md },
  text: { fontSize: 16, fontWeight: '700', color: colors.secondary },
});
