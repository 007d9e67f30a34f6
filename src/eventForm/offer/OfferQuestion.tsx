import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomSheet, type BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { LineButton } from '@/ui/controls/LineButton';
import { Text } from '@/ui/controls/Text';
import { DOUBLE_TAP_MS } from '@/ui/controls/useJustShown';
import { StepTextField } from '../components/StepTextField';
import { pageStyles } from '../styles/pageStyles';
import { EVENT_ADD_UI } from '../styles/palette';
import type { Question } from './offerChoices';

interface OfferQuestionProps {
  /** Null while nothing is asked. */
  question: Question | null;
  /** Given the text of a button, or what was typed where there are none. */
  onAnswer: (answer: string) => void;
  /** Its owner has turned back to their words. */
  onClose: () => void;
}

/** What only its owner can say of an offer, over the page that waits for it. */
export function OfferQuestion({ question, onAnswer, onClose }: OfferQuestionProps) {
  const sheet = useRef<BottomSheetHandle>(null);
  const isOpen = question !== null;
  useEffect(() => {
    if (isOpen) sheet.current?.present();
    else sheet.current?.dismiss();
  }, [isOpen]);
  // The sheet keeps its height while it leaves.
  const [shown, setShown] = useState(question);
  if (question && question !== shown) setShown(question);
  return (
    <BottomSheet ref={sheet} onDismiss={onClose}>
      {shown && <AskedQuestion question={shown} onAnswer={onAnswer} />}
    </BottomSheet>
  );
}

interface AskedQuestionProps {
  question: Question;
  onAnswer: (answer: string) => void;
}

function AskedQuestion({ question: { text, answers, example }, onAnswer }: AskedQuestionProps) {
  const answeredAt = useRef(0);
  const answer = (words: string) => {
    // The second tap on an answer would agree to the price that the next question names in its place.
    if (Date.now() - answeredAt.current < DOUBLE_TAP_MS) return;
    answeredAt.current = Date.now();
    onAnswer(words);
  };
  return (
    <View style={styles.card}>
      <Text key={text} role="heading" aria-live="polite" style={styles.question}>
        {text}
      </Text>
      {answers.map((label, place) => (
        <LineButton key={label} text={label} isAccent={place === 0} onPress={() => answer(label)} />
      ))}
      {example !== '' && (
        <TypedAnswer key={`${text} ${example}`} question={text} example={example} onAnswer={onAnswer} />
      )}
    </View>
  );
}

interface TypedAnswerProps {
  question: string;
  example: string;
  onAnswer: (answer: string) => void;
}

function TypedAnswer({ question, example, onAnswer }: TypedAnswerProps) {
  const [answer, setAnswer] = useState('');
  const isEmpty = answer.trim() === '';
  const give = () => {
    if (!isEmpty) onAnswer(answer.trim());
  };
  return (
    <StepTextField
      label=""
      accessibilityLabel={question}
      placeholder={`예: ${example}`}
      returnKeyType="done"
      value={answer}
      onChangeText={setAnswer}
      onSubmitEditing={give}
      action={
        <HighlightPressable disabled={isEmpty} opacity={0.8} style={styles.give} onPress={give}>
          <Text style={[styles.giveText, isEmpty && styles.inactive]}>확인</Text>
        </HighlightPressable>
      }
    />
  );
}

const styles = StyleSheet.create({
  card: { gap: 8, paddingHorizontal: 20, paddingBottom: 20 },
  question: { ...StyleSheet.flatten(pageStyles.optionTitle), marginBottom: 4 },
  give: { minWidth: 56, minHeight: 44, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 12 },
  giveText: { fontSize: 15, lineHeight: 22, fontWeight: '700', color: EVENT_ADD_UI.primaryText },
  inactive: { color: EVENT_ADD_UI.placeholder },
});
