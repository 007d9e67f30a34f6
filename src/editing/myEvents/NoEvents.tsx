/*
 * Fills the list when it has no rows, choosing between three faces by `found`: loading, nothing to
 * show, or failed. The checks build on each other, so their order matters.
 */
import { StyleSheet, View } from 'react-native';
import { CardSkeletons } from '@/market/CardSkeletons';
import { LineButton } from '@/ui/controls/LineButton';
import { RetryButton } from '@/ui/controls/RetryButton';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import type { MyEvents } from './loadMyEvents';

/**
 * `onRetry` is expected to start a load, `onAdd` to open a registration; nothing is loaded or
 * navigated here.
 */
interface NoEventsProps {
  found: MyEvents | null;
  onAdd: () => void;
  onRetry: () => void;
}

/** What stands in the place of the events. */
export function NoEvents({ found, onAdd, onRetry }: NoEventsProps) {
  // Must come first: the check below reads `found.events`, which would throw on null.
  if (!found) {
    return (
      <View style={styles.loading}>
        <Text aria-live="polite" style={styles.text}>
          신청 내역을 확인하고 있어요
        </Text>
        <CardSkeletons count={4} columns={1} label="확인 중…" />
      </View>
    );
  }
  // An empty array is truthy, so this covers both a member without events and filters that hide
  // all of them.
  if (found.events) {
    return (
      <View style={styles.message}>
        <Icon name="event-note" size={44} color={colors.border} />
        <Text aria-live="polite" style={styles.text}>
          선택한 상태의 이벤트가 없습니다.
        </Text>
        <LineButton isAccent text="새 이벤트 등록" style={styles.button} onPress={onAdd} />
      </View>
    );
  }
  // Left over is an answer whose `events` is null. Its `failure` text isn't repeated here, as the
  // screen shows it above the list.
  return (
    <View style={styles.message}>
      <Icon name="cloud-off" size={44} color={colors.muted} />
      <Text aria-live="polite" style={[styles.text, styles.failure]}>
        내역을 불러오지 못했어요. 신청은 삭제되지 않았습니다.
      </Text>
      <RetryButton label="다시 불러오기" onPress={onRetry} />
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  loading: { gap: spacing.md },
  message: { alignItems: 'center', gap: spacing.md, paddingVertical: spacing.xl },
  text: { alignSelf: 'stretch', fontSize: 16, lineHeight: 24, textAlign: 'center', color: colors.secondary },
  failure: { fontWeight: '700', color: colors.ink },
  button: { alignSelf: 'stretch' },
});
