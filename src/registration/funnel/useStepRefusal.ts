import { useSyncExternalStore } from 'react';
import { subscribe } from '@/core/atoms/store';
import { stepRefusal } from '../parts/registrationParts';
import type { StepRoute } from '../parts/stepOrder';

/** Why the step may not lead on, asked again with every change: the form isn't all that the rules look at. */
export function useStepRefusal(screen: StepRoute, isElectionMode: boolean): string {
  const ask = () => stepRefusal(screen, isElectionMode);
  return useSyncExternalStore(subscribe, ask, ask);
}
