/*
 * Shows one prepared text of the registration and lets the advertiser agree to it, edit it or have
 * it written anew. The text and its approval belong to the `review` that is handed in; the
 * component itself only remembers whether the editor is open and how much room the text needs.
 * Agreeing settles the text first and approves it afterwards, and the way to the next step opens
 * once the text is approved and no check objects.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TEXT_LIMITS } from '@/core/constants/eventTexts';
import { lettersIn } from '@/core/text/letters';
import { AgreementBar } from '@/eventForm/components/AgreementBar';
import { StepTextField } from '@/eventForm/components/StepTextField';
import { settleText } from '@/eventForm/copy/offerRefusal';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import type { EventText } from '@/eventForm/textLimits';
import { useFormField } from '@/eventForm/useForm';
import { Text } from '@/ui/controls/Text';
import { ToolChip } from '@/ui/controls/ToolChip';
import { StepFrame } from '../../frame/StepFrame';
import type { RegistrationOrchestrator } from '../../funnel/useRegistrationOrchestrator';
import type { ReviewedText } from './useReviewedText';

/** Whether a text is true, where somebody else than its advertiser has a say in that. */
export interface TextCheck {
  /** Why nobody can agree to the text yet; empty once they can. */
  obstacle: string;
  /** What has come of it, above the text. */
  notice: ReactNode;
}

/**
 * Without a check nothing stands in the way and nothing is shown above the text.
 */
const UNCHECKED: TextCheck = { obstacle: '', notice: null };

interface SimpleEventCopyReviewProps {
  flow: RegistrationOrchestrator;
  review: ReviewedText;
  screenTitle: string;
  heading: string;
  help: string;
  /**
   * The title is shut out by type; this screen serves the other texts that have limits.
   */
  field: Exclude<EventText, 'title'>;
  check?: TextCheck;
}

/** One prepared text in large letters: the advertiser says yes to it, corrects it or asks for another one. */
export function SimpleEventCopyReview(props: SimpleEventCopyReviewProps) {
  const { flow, review, screenTitle, heading, help, field, check = UNCHECKED } = props;
  const { text, isApproved, edit, approve, rewrite } = review;
  const [isEditing, setIsEditing] = useState(false);
  // A text that was written for the advertiser may be longer than one that they type. None of it is cut off.
  const { least, registration: maxLength } = TEXT_LIMITS[field];
  // The room given to the editor starts at the usual limit and only grows. With a limit of 100 and
  // a prepared text of 120 letters it becomes 120, and it stays so when the text is shortened to
  // 110.
  const [longest, setLongest] = useState(maxLength);
  // Setting state while rendering makes React render again at once. The condition is false by
  // then, so this doesn't loop.
  if (lettersIn(text) > longest) setLongest(lettersIn(text));
  const [productName] = useFormField('productName');
  // The trimmed text serves for display, for counting letters and for telling whether there is
  // one. The editor gets the untrimmed text, or a space typed at the end would vanish under the
  // advertiser's hands.
  const written = text.trim();

  // Settling may change the text, as when “from today” becomes a date, so approval has to come
  // after it and then holds for the final wording. If the text turns out not to be meant, it isn't
  // approved and the editor opens for a correction.
  const agree = async () => {
    const isMeant = await settleText(field);
    if (isMeant) approve();
    setIsEditing(!isMeant);
  };
  const goOn = () => {
    // Spaces around the text are removed before leaving, and only if there are some, to spare a
    // needless edit.
    if (text !== written) edit(written);
    void flow.goNext();
  };
  // The hint about a short text only informs; whether the next step is open depends on the
  // approval and the check. A rewrite that changed nothing opens the editor, so that pressing its
  // button still leads somewhere.
  return (
    <StepFrame
      flow={flow}
      title={screenTitle}
      question={heading}
      nextText={`다음 · ${flow.copy.progress + 1}단계`}
      hint={lettersIn(written) < least ? `${least}자 이상 작성해 주세요.` : undefined}
      isNextActive={check.obstacle === '' && isApproved}
      onNext={goOn}
      aboveFooter={
        <AgreementBar
          text={check.obstacle || (isApproved ? '확인했어요' : '내용이 맞아요')}
          isAgreed={isApproved}
          isActive={check.obstacle === '' && flow.refusal === ''}
          onPress={agree}
        />
      }
    >
      <Text style={styles.help}>{help}</Text>
      {check.notice}
      <View style={pageStyles.card}>
        {isEditing ? (
          <StepTextField
            multiline
            autoFocus
            label={productName || '이벤트 소개'}
            accessibilityLabel="이벤트 소개 문구 수정"
            placeholder="고객에게 알려줄 특징을 적어주세요"
            maxLength={maxLength}
            longest={longest}
            value={text}
            onChangeText={edit}
          />
        ) : (
          <>
            <Text style={pageStyles.fieldLabel}>{productName || '이벤트 소개'}</Text>
            <Text selectable style={[styles.text, !written && styles.empty]}>
              {written || '소개 문구를 준비해 주세요.'}
            </Text>
          </>
        )}
        <View style={styles.actions}>
          <ToolChip
            text={isEditing ? '수정 마치기' : '직접 수정'}
            isOpen={isEditing}
            onPress={() => setIsEditing(!isEditing)}
          />
          <ToolChip icon="refresh" text="문구 다시 만들기" onPress={() => setIsEditing(!rewrite())} />
        </View>
        <Text style={pageStyles.hint}>실제 상품·서비스와 다른 내용은 수정해 주세요.</Text>
      </View>
    </StepFrame>
  );
}

const styles = StyleSheet.create({
  help: { marginTop: -8, fontSize: 15, lineHeight: 22, color: EVENT_ADD_UI.muted },
  text: { fontSize: 20, lineHeight: 31, fontWeight: '600', color: EVENT_ADD_UI.text },
  empty: { color: EVENT_ADD_UI.placeholder },
  actions: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 4, rowGap: 8, marginTop: 16 },
});
