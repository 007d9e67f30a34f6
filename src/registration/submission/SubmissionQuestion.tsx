import { useState } from 'react';
import { toast } from '@/core/notice';
import { isCommunityConsumerEvent } from '@/event/eventKind';
import { readForm } from '@/eventForm/formFields';
import { LoadingModal } from '@/ui/controls/Loading';
import { useNavigation } from '@/ui/navigation/useNavigation';
import type { RegistrationOrchestrator } from '../funnel/useRegistrationOrchestrator';
import { registrationNameOf } from '../parts/stepTexts';
import { placeOfEvent, questionBeforeSending } from '../preview/reviewTexts';
import { EventDecisionDialog } from './EventDecisionDialog';
import { offerBeforeSending } from './offerBeforeSending';
import { submitRegistration } from './submitRegistration';

interface SubmissionQuestionProps {
  flow: RegistrationOrchestrator;
  /** The advertiser goes on with the form, by their own choice or because the application was refused. */
  onClose: () => void;
}

/** Asks whether the event is to go out, and sends it. */
export function SubmissionQuestion({ flow, onClose }: SubmissionQuestionProps) {
  const navigation = useNavigation();
  const [isBusy, setIsBusy] = useState(false);
  const submit = async () => {
    setIsBusy(true);
    if (!(await submitRegistration(navigation, flow.params))) onClose();
  };
  // Photos may be long on their way. The answer is told wherever the advertiser is by then.
  const leaveAlone = () => {
    toast('신청을 보내고 있어요. 결과가 나오면 알려 드릴게요.');
    onClose();
  };
  if (isBusy) return <LoadingModal isVisible text="로딩 중" onClose={leaveAlone} />;
  return (
    <EventDecisionDialog
      title={`${registrationNameOf(flow.kind)} 등록을 신청할까요?`}
      message={questionBeforeSending(flow.kind, placeOfEvent(isCommunityConsumerEvent(readForm()), flow.kind))}
      confirmLabel="등록 신청하기"
      cancelLabel="계속 수정하기"
      details={flow.kind === 'election' ? [] : offerBeforeSending(readForm(), flow.kind)}
      onConfirm={submit}
      onCancel={onClose}
    />
  );
}
