import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { RetryButton } from '@/ui/controls/RetryButton';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import ErrorScreen from './ErrorScreen';

interface FailedScreenProps {
  text: string;
  onRetry: () => void;
  onLeave?: () => void;
}

/** The error screen with a way on. */
export function FailedScreen({ text, onRetry, onLeave }: FailedScreenProps) {
  return (
    <View style={styles.page}>
      <ErrorScreen route={{ key: 'failed', name: 'ErrorScreen', params: { stringRes: text } }} />
      <View style={styles.ways}>
        <RetryButton onPress={onRetry} />
        {onLeave && (
          <HighlightPressable style={styles.leave} opacity={0.6} onPress={onLeave}>
            <Text style={styles.leaveText}>이 화면 닫기</Text>
          </HighlightPressable>
        )}
      </View>
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  ways: { padding: spacing.xl },
  leave: { alignItems: 'center', marginTop: spacing.sm, paddingVertical: 13 },
  leaveText: { fontSize: 16, color: colors.secondary },
});
