/*
 * Renders the participation sheet one step at a time. The useQuizSheet hook owns the flow and
 * gives the handlers; this code maps the current state to a view and passes those handlers down.
 * What is left to decide here is which closing card fits, and whether the opener is told to go on
 * through setIsRecvPoint or the sheet is closed.
 */
import { useEffect } from 'react';
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from 'react-native';
import { prepareNaturalKoreanSpeech } from '@/core/speech/speak';
import { REWARD_HARDLOCK } from '@/event/candidates/rewardLock';
import { useHeldSheet } from '@/ui/controls/BottomSheet';
import { Text } from '@/ui/controls/Text';
import { color } from '@/ui/theme/legacy';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { LearningStep } from './LearningStep';
import { CompleteStep, UnpaidStep, WrongStep } from './QuizCards';
import { QuizQuestion } from './QuizQuestion';
import type { QuizSheetProps } from './sheetInput';
import { useQuizSheet } from './useQuizSheet';

/** What a member does for the reward: see the event, answer a quiz, be paid. Stands in its opener's bottom sheet. */
export function QuizBottomModal(props: QuizSheetProps) {
  // Runs when the opener mounts this, even with the sheet still closed, so speech can be prepared
  // ahead. The void keeps the arrow from returning a value that React would take for a cleanup.
  useEffect(() => void prepareNaturalKoreanSpeech(), []);
  // Closing unmounts the whole participation, which drops its local state and runs the cleanups of
  // its timers and narration.
  return props.isSheetOpen ? <Participation {...props} /> : null;
}

function Participation(props: QuizSheetProps) {
  const { flow, isRehearsal, closeQuizSheet, passLearning, askAgain, answer } = useQuizSheet(props);
  const { height } = useWindowDimensions();
  // Hooks must run in the same order on every render, so this one is called for each state with a
  // flag and not inside the quiz case.
  useHeldSheet(flow.quizState === 'quiz');
  // One height for all steps, so that the sheet stands still while they change.
  const minHeight = Math.min(680, height * 0.8);
  // The height is 80% of the window up to 680: a window of 800 gives 640, one of 900 stops at 680.
  // It is a minimum, so longer content can still grow.
  const frame = [styles.sheet, { minHeight }];

  switch (flow.quizState) {
    case 'learning':
      return (
        <View style={frame}>
          <LearningStep sheet={props} onPassed={passLearning} onClose={closeQuizSheet} />
        </View>
      );
    case 'loading':
      return (
        <View style={[frame, styles.middle, styles.loading]}>
          <Text accessibilityRole="header" style={styles.title}>
            퀴즈 준비 중
          </Text>
          <Text style={styles.text}>문제를 불러오는 중입니다.</Text>
          <ActivityIndicator size="large" color={colors.brandPrimary} style={styles.spinner} />
          <Text style={styles.text}>
            <Text style={styles.accent}>Quiz</Text> 로딩 중
          </Text>
        </View>
      );
    // The state can be 'quiz' while no question is there; the empty frame then keeps the sheet's
    // height.
    case 'quiz':
      return (
        <View style={frame}>
          {flow.quiz && (
            <QuizQuestion
              flow={flow}
              quiz={flow.quiz}
              isPreview={isRehearsal}
              onAnswer={answer}
              onClose={closeQuizSheet}
            />
          )}
        </View>
      );
    // Retrying goes through the hook's askAgain, so this view doesn't pick the next state itself.
    case 'wrong':
      return (
        <View style={[frame, styles.middle]}>
          <WrongStep isAboutCandidate={props.event.electionMode} onRetry={askAgain} />
        </View>
      );
    // While the lock is on, an election event ends with the unpaid card. Closing that card in a
    // rehearsal reports setIsRecvPoint(true), just as continuing from the complete card does,
    // whereas in a live run it closes the sheet. The setter is optional, and without it these
    // calls do nothing.
    case 'complete':
      return (
        <View style={[frame, styles.middle]}>
          {props.event.electionMode && REWARD_HARDLOCK ? (
            <UnpaidStep onClose={() => (isRehearsal ? props.setIsRecvPoint?.(true) : closeQuizSheet())} />
          ) : (
            <CompleteStep
              pointSnapshot={flow.pointSnapshot}
              rewardResult={flow.rewardResult}
              isPreview={isRehearsal}
              hasBoard={props.event.menuItems.length > 0}
              onContinue={() => props.setIsRecvPoint?.(true)}
              onClose={closeQuizSheet}
            />
          )}
        </View>
      );
  }
}

/**
 * The component reads this only when it renders, so it may stand below it, but it must stay above
 * the styles, which use it while the module loads.
 */
const { colors } = QUILLORA_TOKENS;

/**
 * The middle style centres vertically only; the loading style adds the horizontal centring for
 * text and spinner.
 */
const styles = StyleSheet.create({
  sheet: { paddingHorizontal: 20, paddingTop: 4, paddingBottom: 24 },
  middle: { justifyContent: 'center' },
  loading: { alignItems: 'center' },
  title: { fontSize: 24, fontWeight: '800', color: colors.ink },
  text: { marginTop: 8, fontSize: 16, color: colors.secondary },
  spinner: { marginVertical: 28 },
  accent: { fontWeight: '800', color: color.coloredTextColor },
});
