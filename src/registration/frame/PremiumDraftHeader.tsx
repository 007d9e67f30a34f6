import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Picture } from '@/ui/controls/Picture';
import { WorkflowHeader } from '@/ui/workflow/WorkflowHeader';
import { EventCancelButton } from './EventCancelButton';

export interface PremiumDraftHeaderProps {
  title: string;
  /** Where a registration that was given up leads; without it there is nothing to give up. */
  onCancel?: () => void;
  /** In place of that, for what is no event. */
  leftSlot?: ReactNode;
  rightSlot?: ReactNode;
  /** A candidate's sign. */
  symbolThumbnailUri?: string;
}

/** The head of every registration screen: giving up at the left, keeping the draft at the right. */
export const PremiumDraftHeader = (props: PremiumDraftHeaderProps) => {
  const { title, onCancel, leftSlot, rightSlot, symbolThumbnailUri } = props;
  return (
    <WorkflowHeader
      title={title}
      left={onCancel ? <EventCancelButton onPress={onCancel} /> : leftSlot}
      right={rightSlot}
      sign={
        !!symbolThumbnailUri && (
          <Picture source={{ uri: symbolThumbnailUri }} accessibilityLabel="후보자 심볼" style={styles.symbol} />
        )
      }
    />
  );
};

const styles = StyleSheet.create({ symbol: { width: 30, height: 30, borderRadius: 8 } });
