import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { giveUpEvent } from '@/kiosk/giveUpEvent';
import { KioskCreationProgress } from '@/kiosk/KioskCreationProgress';
import { AboveKeyboard } from '@/ui/controls/AboveKeyboard';
import { BarRoom } from '@/ui/controls/BarRoom';
import { BarredScroll } from '@/ui/controls/BarredScroll';
import { Text } from '@/ui/controls/Text';
import { CancelCross } from '@/ui/workflow/CancelCross';
import { WORKFLOW_CONTENT_MAX_WIDTH } from '@/ui/workflow/inset';
import { WorkflowHeader } from '@/ui/workflow/WorkflowHeader';

interface IntakeFrameProps {
  title: string;
  error?: string;
  /** How far the kiosk has come, counted from 1; null where there is one already. */
  step?: number | null;
  /** Where an event leads whose merchant gives it up; absent while there is none. */
  onCancel?: () => void;
  /** In place of that, for what is no event. */
  leftSlot?: ReactNode;
  rightSlot?: ReactNode;
  footer?: ReactNode;
  children: ReactNode;
}

/** What the pages of the photo intake have in common. */
export function IntakeFrame({ title, error = '', step = 1, onCancel, ...slots }: IntakeFrameProps) {
  const { leftSlot, rightSlot, footer, children } = slots;
  const { top } = useSafeAreaInsets();
  return (
    <AboveKeyboard style={pageStyles.screen}>
      <BarredScroll
        keyboardShouldPersistTaps="handled"
        head={
          <View style={[styles.head, { paddingTop: top }]}>
            <View style={styles.column}>
              <WorkflowHeader
                title={title}
                left={
                  onCancel ? (
                    <CancelCross label="이벤트 등록 취소" onPress={() => void giveUpEvent(onCancel)} />
                  ) : (
                    leftSlot
                  )
                }
                right={rightSlot}
              />
              {step !== null && <KioskCreationProgress currentStep={step} />}
            </View>
          </View>
        }
        contentStyle={pageStyles.column}
      >
        {children}
        {!footer && <BarRoom />}
      </BarredScroll>
      {/* In sight wherever its reader has scrolled to. */}
      {error !== '' && (
        <Text role="alert" style={[styles.column, styles.error]}>
          {error}
        </Text>
      )}
      {footer}
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  head: { backgroundColor: EVENT_ADD_UI.cardBg },
  column: { width: '100%', maxWidth: WORKFLOW_CONTENT_MAX_WIDTH, alignSelf: 'center' },
  error: {
    padding: 12,
    fontSize: 14,
    lineHeight: 21,
    fontWeight: '600',
    color: EVENT_ADD_UI.counterWarn,
    backgroundColor: '#FEF3F2',
  },
});
