import { useEffect, useRef, useState } from 'react';
import { type HostInstance, type ScrollViewInstance, View } from 'react-native';
import { useAtomValue } from '@/core/atoms/hooks';
import { useTurn } from '@/core/turn';
import { isCommunityConsumerEvent } from '@/event/eventKind';
import { readForm } from '@/eventForm/formFields';
import { introducesCompany } from '@/eventForm/introducesCompany';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { useForm } from '@/eventForm/useForm';
import { shouldHoldKioskSubmission } from '@/kiosk/draftMode';
import { focusPart } from '@/platform/focus';
import { LoadingModal } from '@/ui/controls/Loading';
import { Text } from '@/ui/controls/Text';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useOnce } from '@/ui/useOnce';
import { StepFrame } from '../../frame/StepFrame';
import { useRegistrationOrchestrator } from '../../funnel/useRegistrationOrchestrator';
import { InlinePreview } from '../../preview/InlinePreview';
import { openPreview } from '../../preview/openPreview';
import { RegistrationReviewNoticeBanner } from '../../preview/RegistrationReviewNoticeBanner';
import { placeOfEvent } from '../../preview/reviewTexts';
import { SubmissionQuestion } from '../../submission/SubmissionQuestion';
import { isSendingState, submitRegistration } from '../../submission/submitRegistration';
import { ifComplete } from '../../submission/tellRefusal';
import { fillContacts } from './fillContacts';
import { completeFromKiosk } from './kioskEvent';
import { SimpleEventContactReview } from './SimpleEventContactReview';
import { useArrival } from './useArrival';
import { sayIfWanted, useInquiryPrompt } from './useInquiryPrompt';

const CARD_APPROVED = '카드를 결정하셨네요. 다음 단계에서 고객에게 보이는 이벤트 상세 페이지를 확인해 보세요.';
/** The page has slid in by then. */
const PREVIEW_DELAY_MS = 280;
const PAGE_SEEN = '상세 페이지 확인이 끝났습니다. 다음 체험 단계로 진행해 주세요.';

/** The last step: how customers may ask, a yes to the card and to the page behind it, and the registration itself. */
export default function FinalStep({ route }: ScreenProps<'EventAdd9'>) {
  const navigation = useNavigation();
  const flow = useRegistrationOrchestrator(route);
  const form = useForm();
  /** What the advertiser has said yes to. It starts anew with the step: the event may have changed meanwhile. */
  const [agreement, setAgreement] = useState({ to: 'nothing' as 'nothing' | 'card' | 'page', copywrite: '' });
  /** Where the offer was changed since, the text was written anew, and the advertiser has to see it again. */
  const approved = agreement.copywrite === form.copywrite ? agreement.to : 'nothing';
  const setApproved = (to: 'card' | 'page') => setAgreement({ to, copywrite: readForm().copywrite });
  /** Its advertiser may not have waited for the answer. */
  const isSending = useAtomValue(isSendingState);
  const [isDeciding, setIsDeciding] = useState(false);
  const scroll = useRef<ScrollViewInstance>(null);
  const previewTitle = useRef<HostInstance>(null);
  useInquiryPrompt(form);

  const begin = useTurn();
  /** What the kiosk still brings; null once it has. */
  const completion = useRef<Promise<void>>(null);
  useEffect(() => {
    const isOpen = begin();
    void fillContacts(isOpen);
    // A prepared event has all that it needs.
    if (flow.params.hybridDraft) return;
    completion.current = completeFromKiosk(isOpen).finally(() => {
      completion.current = null;
    });
  }, []);

  const decide = () => setIsDeciding(true);
  const { run, isWaiting, stopWaiting } = useOnce();
  const ask = () =>
    void run(async (wait) => {
      // A rehearsal sends nothing, so it isn't held up by what is still missing.
      if (flow.params.hybridApprovalDryRun) return decide();
      // Its advertiser would be asked for a picture that is on its way.
      if (completion.current) await wait(completion.current);
      if (navigation.isFocused()) ifComplete(navigation, flow.params, decide);
    });
  const register = () => void run((wait) => wait(submitRegistration(navigation, flow.params)));

  useArrival(flow, ({ isGoback, eventAdd9PreviewCompleted, autoSubmit, hybridAutoPreview }) => {
    if (hybridAutoPreview) setTimeout(() => scroll.current?.scrollToEnd(), PREVIEW_DELAY_MS);
    if (eventAdd9PreviewCompleted) {
      setApproved('page');
      void sayIfWanted(PAGE_SEEN);
    }
    if (autoSubmit === true && !shouldHoldKioskSubmission(flow.params)) register();
    else if (isGoback && !introducesCompany(flow.params)) ask();
  });

  const approveCard = () => {
    setApproved('card');
    void sayIfWanted(CARD_APPROVED);
  };
  const isCardApproved = approved !== 'nothing';
  const goOn = {
    nothing: {
      text: '카드 미리보기 확인하기',
      press: () => {
        scroll.current?.scrollToEnd();
        focusPart(previewTitle.current);
      },
    },
    card: {
      text: '상세 미리보기 확인하기',
      press: () => openPreview(navigation, { ...flow.params, eventAddStage: 10 }),
    },
    page: {
      text: '등록 신청하기',
      press: () =>
        introducesCompany(flow.params) ? openPreview(navigation, { ...flow.params, eventAddStage: 11 }) : ask(),
    },
  }[approved];

  return (
    <>
      <StepFrame
        flow={flow}
        question="문의 방법을 선택해 주세요"
        narration="spoken"
        scrollRef={scroll}
        nextText={goOn.text}
        onNext={goOn.press}
        showExecutivePreview={false}
        obstacle={isSending ? '신청을 보내고 있어요. 결과가 나오면 알려 드릴게요.' : ''}
      >
        <SimpleEventContactReview />
        <InlinePreview
          titleRef={previewTitle}
          isApproved={isCardApproved}
          onApprove={approveCard}
          onEdit={flow.goBack}
          leadsOn={approved !== 'page'}
        />
        {approved === 'card' && (
          <View role="status" aria-live="polite" style={pageStyles.infoBox}>
            <Text style={pageStyles.optionTitle}>이벤트 카드 결정 완료</Text>
            <Text style={pageStyles.infoText}>{CARD_APPROVED}</Text>
          </View>
        )}
        {flow.kind === 'reward' && (
          <RegistrationReviewNoticeBanner variant="preview" place={placeOfEvent(isCommunityConsumerEvent(form))} />
        )}
      </StepFrame>
      {isDeciding && <SubmissionQuestion flow={flow} onClose={() => setIsDeciding(false)} />}
      <LoadingModal isVisible={isWaiting} text="로딩 중" onClose={stopWaiting} />
    </>
  );
}
