import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { EventCancelButton } from './EventCancelButton';

interface PremiumDraftHeaderProps {
  title: string;
  /** Where a registration that was given up leads; without it there is nothing to give up. */
  onCancel?: () => void;
  /** In place of that, for what is no event. */
  leftSlot?: ReactNode;
  rightSlot?: ReactNode;
  /** A candidate's sign, beside the title. */
  symbolThumbnailUri?: string;
}

/** The head of every registration screen: giving up at the left, keeping the draft at the right. */
export function PremiumDraftHeader({
  title,
  onCancel,
  leftSlot,
  rightSlot,
  symbolThumbnailUri,
}: PremiumDraftHeaderProps) {
  return (
    <View style={styles.row}>
      <View style={styles.side}>{onCancel ? <EventCancelButton onPress={onCancel} /> : leftSlot}</View>
      <Text role="heading" numberOfLines={2} style={styles.title}>
        {title}
      </Text>
      {!!symbolThumbnailUri && (
        <Picture source={{ uri: symbolThumbnailUri }} accessibilityLabel="후보자 심볼" style={styles.symbol} />
      )}
      <View style={[styles.side, styles.right]}>{rightSlot}</View>
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  row: {
    minHeight: 52,
    paddingVertical: 6,
    paddingHorizontal: spacing.lg,
    flexDirection: 'row',
    alignItems: 'center',
  },
  // Both sides take the same share, so the title stays in the middle whatever stands beside it.
  side: { flexGrow: 1, flexBasis: 0, minWidth: 44 },
  symbol: { width: 30, height: 30, borderRadius: 8 },
  right: { alignItems: 'flex-end' },
  title: {
    flexShrink: 1,
    paddingHorizontal: spacing.sm,
    fontSize: 17,
    lineHeight: 23,
    fontWeight: '700',
    color: colors.ink,
    textAlign: 'center',
  },
});
