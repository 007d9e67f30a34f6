import { StyleSheet } from 'react-native';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/** Tells an owner that their customers will see this board, and don't yet. */
export const PreviewStrip = () => <Text style={styles.strip}>미리보기 모드</Text>;

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  strip: {
    padding: spacing.sm,
    fontSize: 13,
    fontWeight: '700',
    textAlign: 'center',
    color: colors.secondary,
    backgroundColor: colors.warningSurface,
  },
});
