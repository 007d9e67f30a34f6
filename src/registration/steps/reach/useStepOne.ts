import { useState } from 'react';
import { useAnswer } from '@/core/loading';
import { withdrawMenuTexts } from '@/eventForm/copy/menuTexts';
import { type RegistrationForm, writeForm } from '@/eventForm/formFields';
import { useForm } from '@/eventForm/useForm';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { correctionOf } from '../../funnel/stepMoves';
import { useOpeningStep } from '../../funnel/useOpeningStep';
import { useRegistrationOrchestrator } from '../../funnel/useRegistrationOrchestrator';
import { kindFromPhotos, prefillStepOne, restoredMenu } from './stepOnePrefill';

/** What both faces of the first step do: propose, change the kind of event, and go on. */
export function useStepOne({ route }: ScreenProps<'EventAdd1'>) {
  const flow = useOpeningStep(useRegistrationOrchestrator(route));
  const form = useForm();
  const [proposal] = useAnswer('', () => prefillStepOne(flow.params));
  const [isKindChosen, setIsKindChosen] = useState(false);
  // Beside it stands what made the app choose it, however the advertiser decides.
  const [aiDetected] = useState(() => kindFromPhotos(flow.params));

  const { eventKind, communityType } = form;
  const isCorrected = correctionOf(useNavigation()) === 'application';
  return {
    flow,
    eventKind,
    aiDetected,
    message: proposal ? restoredMenu(proposal, form) : '',
    selectKind: (kind: RegistrationForm['eventKind']) => {
      if (kind === 'community') withdrawMenuTexts();
      setIsKindChosen(true);
      writeForm({ eventKind: kind });
      // From here on it's no guess any more.
      flow.syncParams({ eventKind: kind, eventKindOcrConfidence: 0 });
    },
    /**
     * The first question stays in view until it is answered, and nothing moves for what is already filled in. News lead
     * to what they should tell instead. Who was sent here for what is missing needn't look for it.
     */
    leadsOn: ((isKindChosen && eventKind === 'commerce') || isCorrected) && flow.refusal !== '',
    goNext: () => void flow.goNext({ eventKind, communityType }),
  };
}
