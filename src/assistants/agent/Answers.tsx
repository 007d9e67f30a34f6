import { ScrollView, StyleSheet } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { listColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface AnswersProps {
  answers: readonly string[];
  onAnswer: (answer: string) => void;
}

/** What can be answered to the agent's question with a press, as well as aloud. */
export const Answers = ({ answers, onAnswer }: AnswersProps) => (
  <ScrollView key={answers.join()} style={styles.room} contentContainerStyle={styles.answers}>
    {answers.map((answer) => (
      <HighlightPressable key={answer} opacity={0.7} style={styles.answer} onPress={() => onAnswer(answer)}>
        <Text style={styles.text}>{answer}</Text>
      </HighlightPressable>
    ))}
  </ScrollView>
);

const { colors, layout } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  // A menu may have many dishes of one name, and the question stays in sight.
  room: { flexGrow: 0, maxHeight: 188 },
  answers: { ...listColumn, flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingTop: 10, paddingHorizontal: 12 },
  answer: {
    minHeight: layout.touchTarget,
    justifyContent: 'center',
    paddingVertical: 8,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: colors.accent,
    borderRadius: layout.touchTarget / 2,
    backgroundColor: colors.surface,
  },
  text: { fontSize: 15, lineHeight: 20, fontWeight: '700', color: colors.accent },
});
