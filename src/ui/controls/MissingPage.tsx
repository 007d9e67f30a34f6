/*
 * Covers its parent with a notice and a button to try again. It keeps no state: the caller decides
 * when it shows and what a retry does. As an assertive alert it is read out at once.
 */
import { StyleSheet, View } from 'react-native';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { RetryButton } from './RetryButton';
import { Text } from './Text';

/** Lies over a page of the web that didn't come. */
export const MissingPage = ({ onRetry }: { onRetry: () => void }) => (
  <View role="alert" aria-live="assertive" style={[StyleSheet.absoluteFill, styles.page]}>
    <Text style={styles.text}>{'페이지를 불러오지 못했어요.\n인터넷 연결을 확인해 주세요.'}</Text>
    <RetryButton onPress={onRetry} />
  </View>
);

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.md,
    padding: spacing.lg,
    backgroundColor: colors.surface,
  },
  text: { fontSize: 16, lineHeight: 24, textAlign: 'center', color: colors.secondary },
});
