import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { EVENT_REWARD_INFO } from '@/core/constants/limits';
import { speakNaturalKorean, stopNaturalKoreanSpeech } from '@/core/speech/speak';
import { thousandsSeparator } from '@/core/values/money';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { color } from '@/ui/theme/legacy';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { Cheer } from './Cheer';
import { gainOf, type PointSnapshot, type RewardResult } from './quizFlow';
import { heldReward, PREVIEW_REWARD_NARRATION, rewardNarration } from './quizSpeech';
import { pauseBeforeQuizRetry, scheduleRewardAutoContinue } from './quizTimers';

interface CelebrationProps extends PointSnapshot {
  preview: boolean;
  rewardHeld: boolean;
  heldMessage: string;
  /** Whether the event has products to look at; else its host's page follows. */
  hasBoard: boolean;
}

/** What the member is told of the money: only what both balances prove. */
function moneyNote({ preview, rewardHeld, heldMessage, before, after }: CelebrationProps): string {
  if (preview) return '미리보기입니다. 실제 포인트는 지급되지 않습니다.';
  if (rewardHeld) return heldReward(heldMessage);
  const gain = gainOf({ before, after });
  if (gain === null) return '포인트 적립 내역을 확인해 주세요.';
  return gain > 0 ? `현재 잔액 ${thousandsSeparator(after ?? 0)} 포인트` : '추가 적립된 포인트가 없습니다.';
}

const SolvedCard = ({ state, children }: { state: string; children?: ReactNode }) => (
  <View style={styles.card} aria-live="polite">
    <View style={styles.badge}>
      <Text style={styles.badgeText}>{state}</Text>
    </View>
    <Cheer />
    <Text style={styles.title} accessibilityRole="header">
      {'정답이에요!\n잘하셨어요'}
    </Text>
    <Text style={styles.subtitle}>소개 내용을 잘 기억하셨네요.</Text>
    {children}
  </View>
);

export function QuizCelebrationCard(props: CelebrationProps) {
  const { preview, rewardHeld, hasBoard } = props;
  const gain = rewardHeld ? 0 : (gainOf(props) ?? 0);
  const points = preview ? EVENT_REWARD_INFO.USER_GET_POINT : gain;
  const state = preview ? '미리보기 · 실제 적립 없음' : rewardHeld ? '정답 확인 · 적립 보류' : '퀴즈 정답 확인';
  return (
    <SolvedCard state={state}>
      {points > 0 && (
        <View style={styles.reward}>
          <Text style={styles.points}>{`${thousandsSeparator(points)} 포인트`}</Text>
          <Text style={styles.rewardText}>{preview ? '적립 화면 예시' : '새로 적립했어요'}</Text>
        </View>
      )}
      <Text style={styles.note}>{moneyNote(props)}</Text>
      {!rewardHeld && !preview && (
        <View style={styles.next}>
          <Icon name="storefront" size={26} color={colors.brandPrimary} />
          <View style={styles.nextTexts}>
            <Text style={styles.nextTitle}>
              {hasBoard ? '다음은, 이 이벤트의 주문판' : '다음은, 이 이벤트를 연 곳'}
            </Text>
            <Text style={styles.nextText}>
              {hasBoard ? '자동으로 이어져요. 구매는 선택이에요.' : '소개와 연락처로 자동으로 이어져요.'}
            </Text>
          </View>
        </View>
      )}
    </SolvedCard>
  );
}

interface CompleteStepProps {
  pointSnapshot: PointSnapshot;
  rewardResult: RewardResult;
  isPreview: boolean;
  hasBoard: boolean;
  onContinue: () => void;
  onClose: () => void;
}

export function CompleteStep(props: CompleteStepProps) {
  const { pointSnapshot, rewardResult, isPreview, hasBoard, onContinue, onClose } = props;
  const { rewardHeld, message, pointDelta } = rewardResult;

  useEffect(() => {
    if (!rewardHeld) {
      return scheduleRewardAutoContinue(isPreview ? PREVIEW_REWARD_NARRATION : rewardNarration(pointDelta), onContinue);
    }
    speakNaturalKorean(heldReward(message)).catch(() => {});
    return () => void stopNaturalKoreanSpeech();
  }, []);

  return (
    <>
      <QuizCelebrationCard
        preview={isPreview}
        rewardHeld={rewardHeld}
        heldMessage={message}
        hasBoard={hasBoard}
        {...pointSnapshot}
      />
      <Text style={styles.outlook}>
        {rewardHeld
          ? '보류 안내를 확인한 뒤 닫아 주세요.'
          : !isPreview &&
            `축하합니다. 잠시 후 ${hasBoard ? '이 이벤트의 주문판을' : '이 이벤트를 연 곳을'} 자동으로 보여드려요.`}
      </Text>
      {rewardHeld && (
        <HighlightPressable style={styles.button} opacity={0.8} accessibilityLabel="보류 안내 닫기" onPress={onClose}>
          <Text style={styles.buttonText}>안내 닫기</Text>
        </HighlightPressable>
      )}
    </>
  );
}

/** The end of a quiz that nobody is paid for. */
export const UnpaidStep = ({ onClose }: { onClose: () => void }) => (
  <>
    <SolvedCard state="퀴즈 정답 확인" />
    <HighlightPressable style={styles.button} opacity={0.8} onPress={onClose}>
      <Text style={styles.buttonText}>닫기</Text>
    </HighlightPressable>
  </>
);

interface QuizRetryFeedbackProps {
  /** They promise something, where a shop sells it. */
  isAboutCandidate: boolean;
}

export function QuizRetryFeedback({ isAboutCandidate }: QuizRetryFeedbackProps) {
  return (
    <View style={styles.card}>
      <View style={[styles.disc, styles.retryDisc]}>
        <Icon name="refresh" size={40} color={colors.brandPrimary} />
      </View>
      <Text style={styles.title} accessibilityRole="header">
        {'괜찮아요.\n한 번 더 생각해 볼까요?'}
      </Text>
      <Text style={styles.subtitle}>{'이번 답은 정답이 아니에요.\n소개에서 들었던 내용을 떠올려 보세요.'}</Text>
      <View style={styles.hint}>
        <Text style={styles.hintTitle}>다시 생각하는 힌트</Text>
        <Text style={styles.hintText}>
          {`어떤 ${isAboutCandidate ? '공약' : '제품'}을 소개했나요?\n가장 기억에 남는 특징은 무엇인가요?`}
        </Text>
      </View>
      <View style={styles.next} aria-live="polite">
        <Icon name="hearing" size={26} color={colors.brandPrimary} />
        <View style={styles.nextTexts}>
          <Text style={styles.nextTitle}>잠깐 생각할 시간이에요.</Text>
          <Text style={styles.nextText}>안내 후 다음 문제로 이어집니다.</Text>
        </View>
      </View>
      <Text style={styles.note}>아직 참여가 완료되지 않았어요.</Text>
    </View>
  );
}

export function WrongStep({ onRetry, ...feedback }: QuizRetryFeedbackProps & { onRetry: () => void }) {
  useEffect(() => pauseBeforeQuizRetry(onRetry), []);
  return <QuizRetryFeedback {...feedback} />;
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  card: { width: '100%', maxWidth: 640, alignSelf: 'center', alignItems: 'center' },
  badge: { paddingVertical: 7, paddingHorizontal: 16, borderRadius: 999, backgroundColor: colors.successSurface },
  badgeText: { fontSize: 13, fontWeight: '700', color: colors.successDark },
  disc: { width: 76, height: 76, borderRadius: 38, alignItems: 'center', justifyContent: 'center' },
  retryDisc: { marginTop: 8, backgroundColor: colors.brandSurface },
  title: { marginTop: 16, textAlign: 'center', fontSize: 27, lineHeight: 37, fontWeight: '800', color: colors.ink },
  subtitle: { marginTop: 8, textAlign: 'center', fontSize: 16, lineHeight: 25, color: colors.secondary },
  reward: {
    alignSelf: 'stretch',
    alignItems: 'center',
    marginTop: 20,
    paddingVertical: 18,
    borderRadius: 22,
    backgroundColor: colors.brandSurface,
  },
  points: { fontSize: 34, lineHeight: 44, fontWeight: '900', color: color.coloredTextColor },
  rewardText: { fontSize: 15, fontWeight: '600', color: colors.secondary },
  note: { marginTop: 14, textAlign: 'center', fontSize: 15, lineHeight: 22, color: colors.secondary },
  next: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    marginTop: 18,
    padding: 16,
    borderRadius: 18,
    backgroundColor: colors.background,
  },
  nextTexts: { flex: 1, gap: 2 },
  nextTitle: { fontSize: 16, fontWeight: '700', color: colors.ink },
  nextText: { fontSize: 14, color: colors.secondary },
  outlook: { marginTop: 16, textAlign: 'center', fontSize: 14, lineHeight: 21, color: colors.muted },
  button: {
    minHeight: 54,
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: 16,
    borderRadius: 16,
    backgroundColor: color.coloredTextBackgroundColor,
  },
  buttonText: { fontSize: 17, fontWeight: '700', color: '#fff' },
  hint: { alignSelf: 'stretch', marginTop: 20, padding: 18, borderRadius: 18, backgroundColor: colors.warningSurface },
  hintTitle: { fontSize: 14, fontWeight: '800', color: '#8A5A00' },
  hintText: { marginTop: 6, fontSize: 16, lineHeight: 25, color: colors.ink },
});
