import { joinElection } from '@/registration/funnel/electionPart';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import type { FeatureRoutes } from '@/ui/navigation/route';

/** What each of them is opened with. */
interface ElectionRoutes {
  ElectionCandidateUpdate1: EventAddRouteParams | undefined;
  ElectionCandidateUpdate2: EventAddRouteParams | undefined;
  PartyLogoUpload: EventAddRouteParams | undefined;
  EventAdd0_CandidatePicker: EventAddRouteParams | undefined;
  ElectionList: undefined;
  ElectionDetail: undefined;
  ElectionNecDetail: undefined;
  ElectionBoard: undefined;
  ElectionCandidateEdit1: undefined;
  ElectionCandidateEdit2: undefined;
}

declare module '@/ui/navigation/route' {
  interface AppRoutes extends ElectionRoutes {}
}

joinElection(async () => (await import('./registration/candidatePart')).candidatePart);

export const routes: FeatureRoutes<ElectionRoutes> = {
  ElectionCandidateUpdate1: { presentation: 'slideLocked' },
  ElectionCandidateUpdate2: { presentation: 'slide' },
  PartyLogoUpload: { presentation: 'slide' },
  EventAdd0_CandidatePicker: { presentation: 'funnel' },
  ElectionList: {},
  ElectionDetail: {},
  ElectionNecDetail: {},
  ElectionBoard: {},
  ElectionCandidateEdit1: {},
  ElectionCandidateEdit2: {},
};
