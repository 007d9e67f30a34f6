import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { EventAddBalancedFooterActions } from '@/ui/workflow/EventAddBalancedFooterActions';
import { WORKFLOW_CONTENT_MAX_WIDTH } from '@/ui/workflow/inset';

export interface FloatingFooterProps {
  onBack: () => void;
  onNext: () => void;
  /** What is still missing; while there is anything, the way on is closed. */
  refusal: string;
  /** For a page that says in its content what is missing. */
  isNextActive?: boolean;
  /** Stands in the place of the refusal once there is none. */
  readyText?: string;
  /** Names the step that follows: "다음 · 기간 설정". */
  nextText?: string;
  /** Above the ways on and back. */
  children?: ReactNode;
}

/** The bar under every step: the ways back and on. */
export function FloatingFooter({ refusal, isNextActive, readyText = '', children, ...actions }: FloatingFooterProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { paddingBottom: Math.max(bottom, 12) }]}>
      {children}
      <View style={styles.actions}>
        <EventAddBalancedFooterActions
          {...actions}
          hint={refusal || readyText}
          isNextActive={isNextActive ?? refusal === ''}
        />
      </View>
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  bar: { borderTopWidth: 1, borderColor: colors.border, backgroundColor: colors.surface },
  actions: {
    width: '100%',
    maxWidth: WORKFLOW_CONTENT_MAX_WIDTH,
    alignSelf: 'center',
    paddingTop: 12,
    paddingHorizontal: spacing.lg,
  },
});
