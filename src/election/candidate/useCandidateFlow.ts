import { useMemo } from 'react';
import { readEventAddParams } from '@/eventForm/routeParams';
import { useRegistrationOrchestrator } from '@/registration/funnel/useRegistrationOrchestrator';
import type { ScreenProps } from '@/ui/navigation/route';
import { buildElectionCandidateFlowParams } from '../identity/candidateData';

type CandidateRoute =
  | 'ElectionCandidateUpdate1'
  | 'ElectionCandidateUpdate2'
  | 'PartyLogoUpload'
  | 'EventAdvertiserUpdate1'
  | 'EventAdvertiserUpdate2';

/** Whoever opens one of the candidate's pages promotes a candidate, whatever the way there says. */
export function useCandidateFlow({ params, ...route }: ScreenProps<CandidateRoute>['route']) {
  const own = useMemo(() => buildElectionCandidateFlowParams(readEventAddParams(params)), [params]);
  return useRegistrationOrchestrator({ ...route, params: own });
}
