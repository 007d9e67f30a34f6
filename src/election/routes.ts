import { contents } from '@/core/constants/tabs';
import { joinElection } from '@/registration/funnel/electionPart';
import { lazy } from '@/ui/lazy';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import type { Destination, FeatureRoutes } from '@/ui/navigation/route';

/** What each of them is opened with. */
interface ElectionRoutes {
  ElectionCandidateUpdate1: (EventAddRouteParams & { fromPaymentComplete?: boolean; paidAmount?: number }) | undefined;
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

const SymbolStep = lazy(() => import('./candidate/SymbolStep'));

const PROMOTIONS: Destination = ['Home', { initialTab: contents.electionPromoBoard }];

export const routes: FeatureRoutes<ElectionRoutes> = {
  ElectionCandidateUpdate1: {
    screen: lazy(() => import('./candidate/CandidateStep')),
    presentation: 'slideLocked',
    address: { query: { fillPracticeCandidate: ['true'] }, beneath: PROMOTIONS },
  },
  ElectionCandidateUpdate2: { screen: SymbolStep, presentation: 'slide', address: { beneath: PROMOTIONS } },
  PartyLogoUpload: { screen: SymbolStep, presentation: 'slide', address: { beneath: PROMOTIONS } },
  EventAdd0_CandidatePicker: { presentation: 'funnel' },
  ElectionList: {},
  ElectionDetail: {},
  ElectionNecDetail: {},
  ElectionBoard: {},
  ElectionCandidateEdit1: {},
  ElectionCandidateEdit2: {},
};
