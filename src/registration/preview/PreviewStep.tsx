/*
 * Leads through approval of the card, a look at the detail page and the question before
 * submission. The progress is kept in the route params and not in component state, so
 * returnFromPreview can report a finished look by popping to this step with
 * eventAdd9PreviewCompleted and isGoback set. The question then opens at once; closing it clears
 * isGoback alone, and the next press on the button sets it again.
 */
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { StepFrame } from '../funnel/StepFrame';
import { useRegistrationOrchestrator } from '../funnel/useRegistrationOrchestrator';
import { SubmissionQuestion } from '../submission/SubmissionQuestion';
import { InlinePreview } from './InlinePreview';
import { openPreview } from './openPreview';
import { RegistrationReviewNoticeBanner } from './RegistrationReviewNoticeBanner';

/** The last step: the advertiser approves the card, and then the page that members reach by it. */
export default function PreviewStep({ route }: ScreenProps<'EventAdd9'>) {
  const navigation = useNavigation();
  const flow = useRegistrationOrchestrator(route);
  const isApproved = flow.params.eventAdd9CardApproved === true;
  const isCompleted = flow.params.eventAdd9PreviewCompleted === true;
  const edit = () => {
    // Both marks are cleared before leaving, because the card may differ after an edit and has to
    // be approved and looked at anew.
    flow.syncParams({ eventAdd9CardApproved: false, eventAdd9PreviewCompleted: false });
    flow.goBack();
  };
  // Stage 10 keeps openPreview on its EventPage branch; with 11 a company would go to its kiosk
  // instead.
  return (
    <StepFrame
      flow={flow}
      refusal={isApproved ? '' : '이벤트 카드를 먼저 확인해 주세요.'}
      nextText={isCompleted ? '등록 신청하기' : '상세 미리보기 확인하기'}
      onNext={() =>
        isCompleted
          ? flow.syncParams({ isGoback: true })
          : openPreview(navigation, { ...flow.params, eventAddStage: 10 })
      }
      showExecutivePreview={false}
    >
      <InlinePreview
        isApproved={isApproved}
        onApprove={() => flow.syncParams({ eventAdd9CardApproved: true })}
        onEdit={edit}
        leadsOn={!isCompleted}
      />
      {flow.kind === 'reward' && <RegistrationReviewNoticeBanner variant="preview" />}
      {isCompleted && flow.params.isGoback && (
        <SubmissionQuestion flow={flow} onClose={() => flow.syncParams({ isGoback: false })} />
      )}
    </StepFrame>
  );
}
