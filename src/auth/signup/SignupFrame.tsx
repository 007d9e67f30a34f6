/*
 * Lays out a signup page: header and stage progress as the head of a scroll area, the page's
 * children in it, and an optional footer below. The pages own the state and pass it in, while the
 * frame adds the safe-area and width-dependent insets and covers everything with a loading modal
 * while `busy` holds a text. When a page passes `scrollProps`, the frame uses the ref in them to
 * return to the top at each change of stage.
 */
import { type ComponentProps, type ReactNode, useEffect } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { useInputScroll } from '@/auth/login/inputScroll';
import { AboveKeyboard } from '@/ui/controls/AboveKeyboard';
import { BarredScroll } from '@/ui/controls/BarredScroll';
import { LoadingModal } from '@/ui/controls/Loading';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { EventAddBalancedFooterActions } from '@/ui/workflow/EventAddBalancedFooterActions';
import { getWorkflowHorizontalInset, WORKFLOW_CONTENT_MAX_WIDTH } from '@/ui/workflow/inset';
import { WorkflowStageProgress } from '@/ui/workflow/WorkflowStageProgress';
import { SignupHeader } from './SignupHeader';

interface SignupFrameProps {
  title?: string;
  /** What the stages belong to. */
  process?: string;
  stages: readonly string[];
  /**
   * Counts from 1, not 0: `SignupDone` passes the length of its list to mark the last stage.
   */
  stage: number;
  /** The arrow in the header; the footer has a way back of its own. */
  onLeave?(): void;
  /** See `SignupHeader`. */
  closeLabel?: string;
  /**
   * Without it no footer is drawn, and the bottom inset that the footer adds is left out too.
   */
  footer?: ComponentProps<typeof EventAddBalancedFooterActions>;
  /** What everything waits for, if anything. */
  busy?: string | false;
  /** Lets the person go on before that has ended. */
  onStopWaiting?(): void;
  /**
   * Comes whole from `useInputScroll`, because the frame needs the ref as well as the handlers.
   */
  scrollProps?: ReturnType<typeof useInputScroll>['scrollProps'];
  children: ReactNode;
}

/** What the pages of a signup have around them. */
export function SignupFrame({
  title = '회원가입',
  process = '회원가입',
  stages,
  stage,
  onLeave,
  closeLabel,
  footer,
  busy,
  onStopWaiting,
  scrollProps,
  children,
}: SignupFrameProps) {
  const insets = useSafeAreaInsets();
  const inset = getWorkflowHorizontalInset(useWindowDimensions().width);
  const view = scrollProps?.ref;

  // A page can change its stage while the frame stays mounted, and the old scroll position would
  // then carry over into the new content. Without `scrollProps` there is no view and the optional
  // chain does nothing.
  useEffect(() => view?.current?.scrollTo({ y: 0, animated: false }), [stage, view]);

  return (
    <View style={[styles.page, { paddingTop: insets.top }]}>
      <AboveKeyboard style={styles.column}>
        <BarredScroll
          {...scrollProps}
          head={
            <>
              <SignupHeader title={title} closeLabel={closeLabel} onBack={onLeave} />
              <WorkflowStageProgress title={process} steps={stages} currentStep={stage} horizontalPadding={inset} />
            </>
          }
          foot={
            footer && (
              <View style={[styles.footer, { paddingHorizontal: inset, paddingBottom: insets.bottom + 12 }]}>
                <EventAddBalancedFooterActions {...footer} />
              </View>
            )
          }
          contentStyle={[styles.content, { paddingHorizontal: inset }]}
        >
          {children}
        </BarredScroll>
      </AboveKeyboard>
      <LoadingModal isVisible={Boolean(busy)} text={busy || ''} onClose={onStopWaiting} />
    </View>
  );
}

/**
 * Must stand above `styles`, which reads it while the module loads; components read it later, when
 * they render.
 */
const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', backgroundColor: colors.surface },
  column: { flex: 1, width: '100%', maxWidth: WORKFLOW_CONTENT_MAX_WIDTH },
  content: { flexGrow: 1, gap: 20, paddingTop: 16, paddingBottom: 24 },
  footer: { paddingTop: 12, borderTopWidth: 1, borderTopColor: colors.disabledSurface },
});
