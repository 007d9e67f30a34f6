import { AgreementBar } from '@/eventForm/components/AgreementBar';
import { writeForm } from '@/eventForm/formFields';
import { GeneralEventFields } from '@/eventForm/offer/GeneralEventFields';
import { useForm } from '@/eventForm/useForm';
import { StepFrame } from '@/registration/frame/StepFrame';
import { useRegistrationOrchestrator } from '@/registration/funnel/useRegistrationOrchestrator';
import { t } from '@/ui/copy/t';
import type { ScreenProps } from '@/ui/navigation/route';
import { buildElectionAiContext } from '../copy/aiContext';
import { readElectionBundle } from '../identity/electionBundle';
import { ElectionGlobalPromoCommandCenter } from './ElectionGlobalPromoCommandCenter';
import { estimatePromoPerformanceMetrics } from './estimates';
import { findStrategyGap } from './findStrategyGap';
import { PredictedFigures } from './PredictedFigures';
import { useStrategy } from './useStrategy';

/** A candidate's promotion in substance: policies or a meeting, and what is said of them. */
export default function CandidateStrategyStep({ route }: ScreenProps<'EventAdd3'>) {
  const flow = useRegistrationOrchestrator(route);
  const form = useForm();
  const plan = useStrategy(flow.params);
  // The estimate doesn't change with each letter of a pledge.
  const known = buildElectionAiContext(flow.params, readElectionBundle());
  const isRally = plan.type === 'rally';
  const missing = findStrategyGap(form, isRally);
  const notConfirmed = plan.isConfirmed ? '' : t('RM_EVENTADD3_AUTO_CONFIRM_REQUIRED');
  return (
    <StepFrame
      flow={flow}
      question=""
      obstacle={plan.isWorking ? t('RM_EVENTADD3_AUTO_SOURCING_TITLE') : flow.refusal || notConfirmed}
      aboveFooter={
        <AgreementBar
          text={t(plan.isConfirmed ? 'RM_EVENTADD3_AUTO_CONFIRMED' : 'RM_EVENTADD3_AUTO_CONFIRM_BTN')}
          isAgreed={plan.isConfirmed}
          isActive={!plan.isWorking}
          onPress={plan.confirm}
        />
      }
      showExecutivePreview={false}
    >
      <ElectionGlobalPromoCommandCenter plan={plan} />
      {isRally && <GeneralEventFields form={form} missing={missing} onChange={writeForm} isForCandidate />}
      <PredictedFigures {...estimatePromoPerformanceMetrics(known, plan.type)} />
    </StepFrame>
  );
}
