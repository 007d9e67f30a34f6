import { StyleSheet, View } from 'react-native';
import { NEWER_CLIENT } from '@/ui/newerClient';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { RetryButton } from './RetryButton';
import { Text } from './Text';

export interface MissingCodeProps {
  /** The server has a newer client, and this one's code no more. */
  isOutdated: boolean;
  onRetry: () => void;
}

/** Stands in for a page whose code didn't come. */
export function MissingCode({ isOutdated, onRetry }: MissingCodeProps) {
  const { title, hint, open } = NEWER_CLIENT;
  return (
    <View style={styles.page}>
      <Text style={styles.text}>
        {isOutdated ? `${title}.\n${hint}` : '화면을 불러오지 못했어요.\n인터넷 연결을 확인해 주세요.'}
      </Text>
      <RetryButton label={isOutdated ? open : undefined} onPress={onRetry} />
    </View>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 20,
    padding: 24,
    backgroundColor: colors.surface,
  },
  text: { fontSize: 16, lineHeight: 25, color: colors.secondary, textAlign: 'center' },
});
