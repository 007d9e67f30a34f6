/*
 * Turns an advertiser's request in their own words into a draft of event texts. The request goes
 * out through `generate`, the answer waits as `proposal` beside a status line, and `apply` hands
 * it to the form. Until that press the form is left alone. A new request first clears the old
 * proposal, so a draft on show is never older than the last request sent.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLoader } from '@/core/loading';
import { toast } from '@/core/notice';
import { StepTextField } from '@/eventForm/components/StepTextField';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { sheetStyles } from '@/eventForm/styles/sheetStyles';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { StoreVoiceInput } from '@/ui/controls/StoreVoiceInput';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { useOnceAtATime } from '@/ui/useOnce';
import { applyEventTexts, type EventInstructionDraft, failureOf, requestEventTexts } from './eventInstructions';

/**
 * Names both the folded row and the open card, so the heading stays the same when it opens.
 */
const TITLE = 'AI에게 말로 요청하기';
const LONGEST_REQUEST = 2000;

/** Folded into its title where the page asks for something else first. */
export function EventInstructionAssistant({ isFolded }: { isFolded: boolean }) {
  // `isFolded` counts only for the first drawing: a later change neither folds nor opens it. Once
  // open, it offers no way to fold it again.
  const [isOpen, setIsOpen] = useState(!isFolded);
  // Mounted only when open, so request, proposal and status start out empty at that moment.
  if (isOpen) return <Assistant />;
  return (
    <HighlightPressable
      style={[pageStyles.trigger, styles.folded]}
      opacity={0.6}
      aria-expanded={false}
      onPress={() => setIsOpen(true)}
    >
      <Text style={pageStyles.triggerText}>{TITLE}</Text>
      <Icon name="expand-more" size={18} color={EVENT_ADD_UI.muted} />
    </HighlightPressable>
  );
}

/** Has the texts of a general event written as its advertiser asks for them; only their yes puts them into the form. */
function Assistant() {
  const [request, setRequest] = useState('');
  // Null means that there is nothing to apply, and the button for it is not drawn.
  const [proposal, setProposal] = useState<EventInstructionDraft | null>(null);
  // An empty status draws no line at all.
  const [status, setStatus] = useState('');
  // Runs with the finished draft and only puts it on show.
  const loader = useLoader<EventInstructionDraft>((written) => {
    setProposal(written);
    setStatus('초안을 확인한 뒤 적용하세요. 기존 입력과 주문판은 아직 바뀌지 않았어요.');
  });

  // `isBusy` locks the text field, the voice input and the button, so the request can't change
  // while its draft is being written.
  const [generate, isBusy] = useOnceAtATime(async () => {
    // Goes first: while the new draft is written, and after a failure, the old one can no longer
    // be applied.
    setProposal(null);
    setStatus('요청을 바탕으로 초안을 준비하고 있어요…');
    // A failure ends as a status text. The request stays in its field, and the advertiser can
    // press again.
    await loader.load(request, () => requestEventTexts(request)).catch((error) => setStatus(failureOf(error)));
  });
  const apply = (written: EventInstructionDraft) => {
    applyEventTexts(written);
    // Takes the button away together with the draft, so one draft is not applied twice.
    setProposal(null);
    setStatus('문구 초안을 적용했습니다. 주문판 제안은 검수 전이며 저장·신청하지 않았습니다.');
    // Without the proposal the page is so much shorter that the status may stand above what is seen.
    toast('문구를 적용했어요.');
  };

  // Blanks alone are no request: "   " trims to nothing and leaves the button inactive. The
  // trimming is only for this check; the request is sent as it was typed.
  const isReady = !isBusy && request.trim() !== '';
  return (
    <View style={[pageStyles.card, styles.card]}>
      <View>
        <Text role="heading" aria-level={3} style={pageStyles.cardTitle}>
          {TITLE}
        </Text>
        <Text style={pageStyles.cardSubtitle}>
          카피·소개·특징·주문판 구성에 원하는 방향을 말씀해 주세요. 사실·가격·기간은 확인된 정보만 사용합니다.
        </Text>
      </View>
      <StoreVoiceInput
        label="AI 작성 요청"
        example="OEM·ODM 회사를 소개하는 문구와 제품 구성을 만들어 줘"
        disabled={isBusy}
        onApply={setRequest}
      />
      <StepTextField
        multiline
        label=""
        accessibilityLabel="AI에게 요청할 내용"
        placeholder="말하거나 직접 입력하세요"
        numberOfLines={2}
        maxLength={LONGEST_REQUEST}
        editable={!isBusy}
        value={request}
        onChangeText={(text) => {
          setRequest(text);
          // The draft answers the words that were sent. Once the advertiser types on, it no longer
          // belongs to what stands in the field.
          setProposal(null);
        }}
      />
      <HighlightPressable
        disabled={!isReady}
        opacity={0.7}
        style={[sheetStyles.button, !isReady && sheetStyles.buttonInactive]}
        onPress={generate}
      >
        <Text style={[sheetStyles.buttonText, !isReady && sheetStyles.buttonTextInactive]}>
          {isBusy ? '초안 만드는 중…' : '요청대로 초안 만들기'}
        </Text>
      </HighlightPressable>
      {status !== '' && (
        <Text aria-live="polite" style={styles.status}>
          {status}
        </Text>
      )}
      {proposal && (
        <>
          <Text selectable style={styles.proposal}>
            {`카피: ${proposal.copy}\n\n소개: ${proposal.introduction}\n\n특징: ${proposal.features}`}
          </Text>
          {proposal.kioskSuggestions.length > 0 && (
            <Text style={styles.status}>
              {proposal.kioskSuggestions
                .map(({ name, priceLabel }) => `주문판 제안: ${name} · ${priceLabel} · 상품 검수 필요`)
                .join('\n')}
            </Text>
          )}
          <HighlightPressable opacity={0.7} style={sheetStyles.button} onPress={() => apply(proposal)}>
            <Text style={sheetStyles.buttonText}>확인한 문구 적용하기</Text>
          </HighlightPressable>
        </>
      )}
    </View>
  );
}

/**
 * Only what this card adds to the shared styles. These come last in the style arrays, so they win
 * where both set the same property.
 */
const styles = StyleSheet.create({
  folded: { marginTop: 12 },
  card: { gap: 12, marginTop: 12 },
  status: { fontSize: 14, lineHeight: 21, color: EVENT_ADD_UI.muted },
  proposal: {
    padding: 14,
    borderRadius: 12,
    backgroundColor: EVENT_ADD_UI.screenBg,
    fontSize: 15,
    lineHeight: 23,
    color: EVENT_ADD_UI.text,
  },
});
