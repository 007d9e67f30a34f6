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

/** These pages are only for candidates, so the registration is one of theirs also where the parameters don't say so. */
export function useCandidateFlow({ params, ...route }: ScreenProps<CandidateRoute>['route']) {
  const own = useMemo(() => buildElectionCandidateFlowParams(readEventAddParams(params)), [params]);
  return useRegistrationOrchestrator({ ...route, params: own });
}
