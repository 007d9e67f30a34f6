import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { StepTextField } from '@/eventForm/components/StepTextField';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { LineButton } from '@/ui/controls/LineButton';
import { Text } from '@/ui/controls/Text';
import type { EditReply } from './changeBySentence';

interface EditBySentenceProps {
  /** Does what the sentence says, and tells what came of it. */
  onAsk: (sentence: string) => Promise<EditReply>;
}

/** Where an owner says in one sentence what is wrong with the menu. */
export function EditBySentence({ onAsk }: EditBySentenceProps) {
  const [sentence, setSentence] = useState('');
  const [reply, setReply] = useState('');
  const [isBusy, setIsBusy] = useState(false);
  const ask = async () => {
    if (isBusy) return;
    setIsBusy(true);
    const answer = await onAsk(sentence).finally(() => setIsBusy(false));
    setReply(answer.message);
    // The next sentence may stand there by now.
    if (answer.ok) setSentence((now) => (now === sentence ? '' : now));
  };
  return (
    <View style={[pageStyles.card, styles.card]}>
      <StepTextField
        label="한 문장으로 고치기"
        placeholder="김치찌개 가격을 7000원으로 바꿔줘"
        value={sentence}
        onChangeText={setSentence}
        onSubmitEditing={ask}
      />
      {reply !== '' && (
        <Text role="status" style={pageStyles.cardSubtitle}>
          {reply}
        </Text>
      )}
      <LineButton isAccent text={isBusy ? 'AI가 고치고 있어요…' : 'AI에게 맡기기'} disabled={isBusy} onPress={ask} />
    </View>
  );
}

const styles = StyleSheet.create({ card: { gap: 12 } });
