/*
 * Tells voters why the board lists nobody, by looking up the gap's code in a table of sentences,
 * and adds a retry button for those gaps that isPassing accepts.
 */
import { StyleSheet, View } from 'react-native';
import { RetryButton } from '@/ui/controls/RetryButton';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { type BoardGap, isPassing } from './electionBoard';

const OFFLINE = '네트워크 연결을 확인해주세요.';

/**
 * Record demands a sentence for each code of BoardGap, so a code added there won't compile until
 * it has one here.
 */
const TEXTS: Record<BoardGap, string> = {
  __EMPTY_DISTRICT__: '지역을 선택해주세요.',
  __API_HTTP__: '선거 정보를 불러올 수 없습니다. 잠시 후 다시 시도해주세요.',
  __EMPTY_ZERO__: '현재 등록된 후보 정보가 없습니다.',
  __OFFLINE__: OFFLINE,
  __NETWORK__: OFFLINE,
};

export function BoardGapNote({ code, onRetry }: { code: BoardGap; onRetry: () => void }) {
  return (
    <View style={styles.box}>
      <Text aria-live="polite" style={styles.text}>
        {TEXTS[code]}
      </Text>
      {isPassing(code) && <RetryButton onPress={onRetry} />}
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  box: { alignItems: 'center', gap: spacing.lg, paddingVertical: spacing.xxxl },
  text: { textAlign: 'center', fontSize: 16, lineHeight: 24, color: colors.secondary },
});
