import type { EventId } from '@/core/records/event';
import type { CSNecCandidate } from '@/core/wire/rest/candidates';
import { joinElection, loadElectionPart } from '@/registration/parts/electionPart';
import { lazy } from '@/ui/lazy';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import type { Destination, FeatureRoutes } from '@/ui/navigation/route';
import type { NecCandidate } from './board/necCandidate';

/** What each of them is opened with. */
interface ElectionRoutes {
  ElectionCandidateUpdate1: (EventAddRouteParams & { fromPaymentComplete?: boolean; paidAmount?: number }) | undefined;
  ElectionCandidateUpdate2: EventAddRouteParams | undefined;
  PartyLogoUpload: EventAddRouteParams | undefined;
  EventAdd0_CandidatePicker: EventAddRouteParams | undefined;
  ElectionList: undefined;
  ElectionDetail: { rmId: EventId };
  ElectionNecDetail: CSNecCandidate;
  ElectionBoard: undefined;
  ElectionResults: undefined;
  CandidateDetail: { candidate: NecCandidate };
  ElectionCandidateEdit1: undefined;
  ElectionCandidateEdit2: undefined;
}

declare module '@/ui/navigation/route' {
  interface AppRoutes extends ElectionRoutes {}
}

joinElection(async () => (await import('./registration/candidatePart')).candidatePart);

/** A form that opened without what brings the stored draft back would take that draft's place. */
async function withDraft<Screen>(screen: Promise<Screen>): Promise<Screen> {
  const [loaded] = await Promise.all([screen, loadElectionPart()]);
  return loaded;
}

const SymbolStep = lazy(() => withDraft(import('./candidate/ElectionCandidateUpdate2Screen')));

const CANDIDATE_PAGE: Destination = ['ElectionCandidateUpdate1'];
/** Where the two boards are found. */
const ELECTION_INFORMATION: Destination = ['InformationHubList', { category: 'election', title: '선거정보' }];

export const routes: FeatureRoutes<ElectionRoutes> = {
  ElectionCandidateUpdate1: {
    screen: lazy(() => withDraft(import('./candidate/ElectionCandidateUpdate1Screen'))),
    presentation: 'slideLocked',
    address: { query: { fillPracticeCandidate: ['true'] }, beneath: ['ElectionList'] },
  },
  ElectionCandidateUpdate2: { screen: SymbolStep, presentation: 'slide', address: { beneath: CANDIDATE_PAGE } },
  PartyLogoUpload: { screen: SymbolStep, presentation: 'slide', address: { beneath: CANDIDATE_PAGE } },
  EventAdd0_CandidatePicker: {
    screen: lazy(() => withDraft(import('./candidate/CandidatePickerScreen'))),
    presentation: 'funnel',
    address: { beneath: ['ElectionList'] },
  },
  ElectionList: { screen: lazy(() => import('./list/ElectionListScreen')), address: { beneath: ELECTION_INFORMATION } },
  ElectionDetail: {
    screen: lazy(() => import('./list/ElectionDetailScreen')),
    address: { query: { rmId: /^\d{1,12}$/ }, needs: 'rmId', beneath: ['ElectionList'] },
  },
  ElectionNecDetail: {
    screen: lazy(() => import('./commission/ElectionNecDetailScreen')),
    address: {
      query: { electionCategory: /^\w{1,40}$/, candidateId: /^[\w-]{1,40}$/ },
      needs: 'candidateId',
      beneath: ['ElectionBoard'],
    },
  },
  ElectionBoard: {
    screen: lazy(() => import('./board/ElectionBoardScreen')),
    address: { beneath: ELECTION_INFORMATION },
  },
  ElectionResults: {
    screen: lazy(() => import('./official/ElectionResultsScreen')),
    address: { beneath: ['ElectionBoard'] },
  },
  CandidateDetail: { screen: lazy(() => import('./board/CandidateDetailScreen')), address: 'beneath' },
  // Each of these changes what the editor beneath it holds.
  ElectionCandidateEdit1: {
    screen: lazy(() => import('./candidate/ElectionCandidateEdit1Screen')),
    address: 'beneath',
  },
  ElectionCandidateEdit2: {
    screen: lazy(() => import('./candidate/ElectionCandidateEdit2Screen')),
    address: 'beneath',
  },
};
