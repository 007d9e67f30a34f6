import { useState } from 'react';
import { useAnswer } from '@/core/loading';
import type { RegistrationForm } from '@/eventForm/formFields';
import { useForm } from '@/eventForm/useForm';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { correctionOf } from '../../funnel/stepMoves';
import { useOpeningStep } from '../../funnel/useOpeningStep';
import { useRegistrationOrchestrator } from '../../funnel/useRegistrationOrchestrator';
import { changeEventKind, type FormerSale, saleInForm } from './changeEventKind';
import { kindFromPhotos, prefillStepOne, tellMenu } from './stepOnePrefill';

/** What both faces of the first step do: propose, change the kind of event, and go on. */
export function useStepOne({ route }: ScreenProps<'EventAdd1'>) {
  const flow = useOpeningStep(useRegistrationOrchestrator(route));
  const form = useForm();
  const [proposal] = useAnswer('', () => prefillStepOne(flow.params));
  const [sale, setSale] = useState<FormerSale | null>(null);
  const [isKindChosen, setIsKindChosen] = useState(false);
  // Read once: the badge goes on telling what the photos spoke of when the advertiser chooses the other kind.
  const [aiDetected] = useState(() => kindFromPhotos(flow.params));

  const { eventKind, communityType } = form;
  const isCorrected = correctionOf(useNavigation()) === 'application';
  return {
    flow,
    eventKind,
    aiDetected,
    message: proposal ? tellMenu(proposal, form) : '',
    selectKind: (kind: RegistrationForm['eventKind']) => {
      setSale(saleInForm() ?? sale);
      changeEventKind(kind, sale);
      setIsKindChosen(true);
      // Without a confidence it no longer counts as the photos' guess.
      flow.syncParams({ eventKind: kind, eventKindOcrConfidence: 0 });
    },
    /**
     * Whether the page scrolls on to what is missing: once the advertiser has chosen to sell something, or where they
     * were sent here to add it. For news the list of their types opens instead.
     */
    leadsOn: ((isKindChosen && eventKind === 'commerce') || isCorrected) && flow.refusal !== '',
    goNext: () => void flow.goNext({ eventKind, communityType }),
  };
}
