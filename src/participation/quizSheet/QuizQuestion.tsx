import { useEffect } from 'react';
import { type ColorValue, StyleSheet, View } from 'react-native';
import { speakNaturalKorean, stopNaturalKoreanSpeech } from '@/core/speech/speak';
import { withParticle } from '@/core/values/withParticle';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { color } from '@/ui/theme/legacy';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import type { QuizFlow } from './quizFlow';
import type { Quiz } from './quizSource';
import { questionNarration } from './quizSpeech';

interface QuizQuestionProps {
  flow: QuizFlow;
  quiz: Quiz;
  isPreview: boolean;
  onAnswer: (place: number) => void;
  onClose: () => void;
}

export function QuizQuestion({ flow, quiz, isPreview, onAnswer, onClose }: QuizQuestionProps) {
  const { fixedQuestion, subjectName } = quiz;
  const isFirstQuiz = flow.retryCount === 0;

  useEffect(() => {
    speakNaturalKorean(questionNarration(fixedQuestion, subjectName, isFirstQuiz, isPreview)).catch(() => {});
    return () => void stopNaturalKoreanSpeech();
  }, [quiz]);

  return (
    <>
      <View style={styles.top}>
        <Text style={styles.title} accessibilityRole="header">
          퀴즈
        </Text>
        <HighlightPressable style={styles.close} opacity={0.5} onPress={onClose}>
          <Text style={styles.closeText}>닫기</Text>
        </HighlightPressable>
      </View>
      {quiz.source === 'fallback_db' && (
        <Text style={styles.note}>AI 추천을 사용할 수 없어 저장된 문제로 표시됩니다.</Text>
      )}
      {fixedQuestion ? (
        <>
          <Text style={styles.question}>{fixedQuestion}</Text>
          <Text style={styles.hint}>아래 질문에 답해 주세요.</Text>
        </>
      ) : (
        <Text style={styles.question}>
          <Text style={styles.subject}>{subjectName}</Text>
          {withParticle(subjectName, '을/를').slice(subjectName.length)} 고르세요.
        </Text>
      )}
      <View style={styles.options}>
        {quiz.quizOptions.map(({ text, place }) => {
          const mark = markOf(flow, place);
          return (
            <HighlightPressable
              key={place}
              style={[styles.option, { borderColor: mark.border, backgroundColor: mark.surface }]}
              opacity={flow.answerLocked ? 1 : 0.5}
              aria-selected={flow.selectedIndex === place}
              onPress={() => onAnswer(place)}
            >
              <Icon name={mark.icon} size={28} color={mark.color} />
              <Text style={[styles.optionText, flow.selectedIndex === place && styles.chosenText]}>{text}</Text>
            </HighlightPressable>
          );
        })}
      </View>
    </>
  );
}

interface Mark {
  icon: 'check-circle' | 'cancel' | 'radio-button-unchecked';
  color: string;
  border: ColorValue;
  surface: string;
}

const { colors } = QUILLORA_TOKENS;

const MARKS = {
  open: { icon: 'radio-button-unchecked', color: colors.muted, border: colors.border, surface: '#fff' },
  chosen: { icon: 'check-circle', color: colors.brandPrimary, border: colors.border, surface: '#fff' },
  right: {
    icon: 'check-circle',
    color: colors.brandPrimary,
    border: color.colorButtonBorderColor,
    surface: colors.brandSurface,
  },
  wrong: { icon: 'cancel', color: '#E53935', border: '#E53935', surface: '#FFF1F0' },
  missed: {
    icon: 'radio-button-unchecked',
    color: colors.successDark,
    border: colors.success,
    surface: colors.successSurface,
  },
} satisfies Record<string, Mark>;

function markOf({ selectedIndex, correctAnswer, revealing }: QuizFlow, place: number): Mark {
  const isChosen = selectedIndex === place;
  if (!revealing) return isChosen ? MARKS.chosen : MARKS.open;
  if (isChosen) return revealing === 'complete' ? MARKS.right : MARKS.wrong;
  return correctAnswer === place ? MARKS.missed : MARKS.open;
}

const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  close: { minWidth: 44, minHeight: 44, marginVertical: -10, alignItems: 'flex-end', justifyContent: 'center' },
  closeText: { fontSize: 16, fontWeight: '700', color: colors.secondary },
  title: { fontSize: 15, fontWeight: '800', color: color.coloredTextColor },
  note: { marginTop: 6, fontSize: 13, color: colors.muted },
  question: { marginTop: 10, fontSize: 28, lineHeight: 39, fontWeight: '800', color: colors.ink },
  subject: { color: color.coloredTextColor },
  hint: { marginTop: 6, fontSize: 16, color: colors.secondary },
  options: { flexGrow: 1, marginTop: 28, gap: 14 },
  option: {
    flexGrow: 1,
    minHeight: 78,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingVertical: 16,
    paddingHorizontal: 18,
    borderWidth: 1.5,
    borderRadius: 20,
  },
  optionText: { flex: 1, fontSize: 20, lineHeight: 28, color: colors.ink },
  chosenText: { fontWeight: '600' },
});
