import { useState } from 'react';
import { View } from 'react-native';
import { writeForm } from '@/eventForm/formFields';
import { GeneralEventFields } from '@/eventForm/offer/GeneralEventFields';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { useForm } from '@/eventForm/useForm';
import { StepFrame } from '@/registration/frame/StepFrame';
import { correctionOf } from '@/registration/funnel/stepMoves';
import { useRegistrationOrchestrator } from '@/registration/funnel/useRegistrationOrchestrator';
import { t } from '@/ui/copy/t';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { buildElectionAiContext } from '../copy/aiContext';
import { typePledge } from '../copy/ownPledge';
import { readElectionBundle } from '../identity/electionBundle';
import { ElectionGlobalPromoCommandCenter } from './ElectionGlobalPromoCommandCenter';
import { ElectionPledgeExecutiveBrief } from './ElectionPledgeExecutiveBrief';
import { estimatePromoPerformanceMetrics } from './estimates';
import { findStrategyGap } from './findStrategyGap';
import { PredictedFigures } from './PredictedFigures';
import { PromoCopies } from './PromoCopies';
import { StrategyAgreement } from './StrategyAgreement';
import { useStrategy } from './useStrategy';

/** A candidate's promotion in substance: policies or a meeting, and what is said of them. */
export default function CandidateStrategyStep({ route }: ScreenProps<'EventAdd3'>) {
  const flow = useRegistrationOrchestrator(route);
  const form = useForm();
  const plan = useStrategy(flow.params);
  const navigation = useNavigation();
  // A refused application brings them back for what is missing here, which may only be their yes.
  const [isWritten, setIsWritten] = useState(() => correctionOf(navigation) === 'application');
  // The estimate doesn't change with each letter of a pledge.
  const known = buildElectionAiContext(flow.params, readElectionBundle());
  const isRally = plan.type === 'rally';
  const missing = findStrategyGap(form, isRally);
  // Whoever has written what the step asks for needn't wait for the proposals.
  const isReady = flow.refusal === '' && missing === null;
  return (
    <StepFrame
      flow={flow}
      question=""
      obstacle={flow.refusal || (plan.isConfirmed ? '' : t('RM_EVENTADD3_AUTO_CONFIRM_REQUIRED'))}
      showExecutivePreview={false}
    >
      <ElectionGlobalPromoCommandCenter plan={plan} />
      {isRally && <GeneralEventFields form={form} missing={missing} onChange={writeForm} isForCandidate />}
      {/* Voters of a meeting read it, too: nothing goes out that can't be seen here. */}
      <View style={[pageStyles.card, { padding: 16 }]}>
        {/* An advertising sentence would take the place of the list that voters know. */}
        {!plan.isOfRecord && <PromoCopies {...plan} />}
        <ElectionPledgeExecutiveBrief
          pledge={plan.pledge}
          author={plan.author}
          onChange={typePledge}
          onWritten={() => {
            setIsWritten(true);
            plan.followPledge();
          }}
        />
      </View>
      <StrategyAgreement
        isAgreed={plan.isConfirmed}
        isActive={isReady}
        // Nobody can hold a meeting by leaving all as it was found.
        isNext={(isRally || isWritten) && isReady && !plan.isConfirmed}
        onPress={plan.confirm}
      />
      <PredictedFigures {...estimatePromoPerformanceMetrics(known, plan.type)} />
    </StepFrame>
  );
}
