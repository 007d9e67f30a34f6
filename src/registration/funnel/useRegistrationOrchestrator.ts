import { useMemo } from 'react';
import { introducesCompany } from '@/eventForm/introducesCompany';
import {
  type RegistrationKind,
  readEventAddParams,
  registrationKindOf,
  writeEventAddParams,
} from '@/eventForm/routeParams';
import { useFormField } from '@/eventForm/useForm';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { resetToHomeTab } from '@/ui/navigation/rootNavigation';
import type { ScreenProps } from '@/ui/navigation/route';
import { useBackButton } from '@/ui/navigation/useBackButton';
import { useNavigation } from '@/ui/navigation/useNavigation';
import type { RegistrationStep, StepRoute } from '../parts/stepOrder';
import { getRegistrationStepCopy, type RegistrationStepCopy } from '../parts/stepTexts';
import { goNextRegistrationStep, goPrevRegistrationStep, jumpToRegistrationStep } from './stepMoves';
import { useEventAddDraftScreen } from './useEventAddDraftScreen';
import { useEventAddStepAutoFill } from './useEventAddStepAutoFill';
import { useStepRefusal } from './useStepRefusal';

/** What a step needs to know of the registration that it is a part of, and its ways on and back. */
export interface RegistrationOrchestrator {
  screen: StepRoute;
  kind: RegistrationKind;
  /** The step's own parameters over those of the registration under way. */
  params: EventAddRouteParams;
  copy: RegistrationStepCopy;
  /** Why the step may not lead on yet, as a sentence to the advertiser; empty once it may. */
  refusal: string;
  /** Adds to the parameters, for this step and all that follow. */
  syncParams: (additions: EventAddRouteParams) => void;
  /** Keeps the draft and opens the next step. False when the advertiser stays. */
  goNext: (additions?: EventAddRouteParams) => Promise<boolean>;
  /** Keeps the draft and opens the step before; the phone's back key does the same. */
  goBack: () => void;
  /** Keeps the draft and opens any other step. */
  goTo: (step: RegistrationStep) => void;
  /** Home, on the tab that the registration came from. */
  leave: () => void;
}

export function useRegistrationOrchestrator({
  name,
  params: own,
}: ScreenProps<StepRoute>['route']): RegistrationOrchestrator {
  const navigation = useNavigation<StepRoute>();
  const [eventKind] = useFormField('eventKind');
  const params = useMemo(() => readEventAddParams(own), [own]);
  const kind = registrationKindOf(params, eventKind);
  const goBack = () => void goPrevRegistrationStep(navigation, name, params);

  useEventAddDraftScreen(name, params);
  useEventAddStepAutoFill(name, kind !== 'election' && !introducesCompany(params));
  useBackButton(() => {
    goBack();
    return true;
  });

  return {
    screen: name,
    kind,
    params,
    copy: getRegistrationStepCopy(name, kind),
    refusal: useStepRefusal(name, kind === 'election'),
    syncParams: (additions) => {
      navigation.setParams(additions);
      writeEventAddParams({ ...params, ...additions });
    },
    goNext: (additions) => goNextRegistrationStep(navigation, name, params, additions),
    goBack,
    goTo: (step) => void jumpToRegistrationStep(navigation, name, step, params),
    leave: () => resetToHomeTab(navigation, params),
  };
}
