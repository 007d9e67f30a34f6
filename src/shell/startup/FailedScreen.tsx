/*
 * Shows an error text with a retry button and, if the caller allows it, a button to close the
 * page. It keeps no state: what retrying or leaving does is up to the callbacks, as with an
 * ErrorBoundary that passes its own retry.
 */
import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { RetryButton } from '@/ui/controls/RetryButton';
import { Text } from '@/ui/controls/Text';
import { CentredNotice } from '@/ui/information/CentredNotice';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface FailedScreenProps {
  text: string;
  onRetry: () => void;
  /**
   * Left out, the close button isn't drawn and retrying is the only way on.
   */
  onLeave?: () => void;
}

/** The error screen with a way on. */
export const FailedScreen = ({ text, onRetry, onLeave }: FailedScreenProps) => (
  <View style={styles.page}>
    <CentredNotice icon="error-outline" title={text}>
      <RetryButton onPress={onRetry} />
      {onLeave && (
        <HighlightPressable style={styles.leave} opacity={0.6} onPress={onLeave}>
          <Text style={styles.leaveText}>이 화면 닫기</Text>
        </HighlightPressable>
      )}
    </CentredNotice>
  </View>
);

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  leave: { alignItems: 'center', paddingVertical: 13 },
  leaveText: { fontSize: 16, color: colors.secondary },
});
