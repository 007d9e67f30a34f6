/*
 * Sends one typed sentence to `onAsk` and shows what comes back: a message and, where the reply
 * lists items, a button for each. Pressing such a button asks again with the same sentence and
 * that item as the chosen one. One request runs at a time, and the field stays editable meanwhile.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { StepTextField } from '@/eventForm/components/StepTextField';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { priceText } from '@/menu/menuPrice';
import { LineButton } from '@/ui/controls/LineButton';
import { Text } from '@/ui/controls/Text';
import type { EditReply } from './changeBySentence';
import { shownName } from './reviewedMenu';

interface EditBySentenceProps {
  /** Does what the sentence says, and tells what came of it. */
  onAsk: (sentence: string, chosen?: KioskMenuItem) => Promise<EditReply>;
}

/** Where an owner says in one sentence what is wrong with the menu. */
export function EditBySentence({ onAsk }: EditBySentenceProps) {
  const [sentence, setSentence] = useState('');
  // Keeps the sentence beside its reply, so that an item button repeats the one that was answered
  // and not what has been typed since.
  const [reply, setReply] = useState<(EditReply & { sentence: string }) | null>(null);
  const [isBusy, setIsBusy] = useState(false);
  const ask = async (asked: string, chosen?: KioskMenuItem) => {
    // Submitting from the keyboard gets past the disabled button, so the guard has to stand here
    // too.
    if (isBusy) return;
    setIsBusy(true);
    // Takes away the item buttons of the former reply as well, before a new answer is under way.
    setReply(null);
    // `finally` frees the button even when `onAsk` rejects; the lines below are skipped then, and
    // the sentence stays in the field.
    const answer = await onAsk(asked, chosen).finally(() => setIsBusy(false));
    setReply({ ...answer, sentence: asked });
    // The next sentence may stand there by now.
    if (answer.ok) setSentence((now) => (now === asked ? '' : now));
  };
  return (
    <View style={[pageStyles.card, styles.card]}>
      <StepTextField
        label="한 문장으로 고치기"
        placeholder="김치찌개 가격을 7000원으로 바꿔줘"
        value={sentence}
        onChangeText={setSentence}
        onSubmitEditing={() => void ask(sentence)}
      />
      {reply?.message && (
        <Text role="status" style={pageStyles.cardSubtitle}>
          {reply.message}
        </Text>
      )}
      {reply?.items?.map((item) => (
        <LineButton
          key={item.id}
          text={`${shownName(item)} · ${priceText(item.unitPrice)}`}
          onPress={() => void ask(reply.sentence, item)}
        />
      ))}
      <LineButton
        isAccent
        text={isBusy ? 'AI가 고치고 있어요…' : 'AI에게 맡기기'}
        disabled={isBusy}
        onPress={() => void ask(sentence)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ card: { gap: 12 } });
