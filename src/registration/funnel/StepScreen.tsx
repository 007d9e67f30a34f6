import type { ComponentType } from 'react';
import { lazy } from '@/ui/lazy';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import type { ScreenProps } from '@/ui/navigation/route';
import { isQzCompanyPromotion } from '../companyPromotion/firmPromotion';
import { electionPart, loadElectionPart, type StepFaces } from './electionPart';
import { PlainStep } from './PlainStep';
import { getIsElectionModeFromParams, isFromKiosk, readEventAddParams } from './routeParams';
import type { StepRoute } from './stepOrder';

/** Each step as a shop sees it, loaded when it is first opened. */
const STANDARD_FACES: StepFaces = {
  EventAdvertiserUpdate1: lazy(() => import('../advertiserDetails/AdvertiserDetailsStep')),
  EventAdvertiserUpdate2: lazy(() => import('../advertiserDetails/LogoStep')),
  EventAdd1: lazy(() => import('../reach/ReachStep')),
  EventAdd2: lazy(() => import('../title/TitleStep')),
  EventAdd3: lazy(() => import('../offer/OfferStep')),
  EventAdd4: lazy(() => import('../media/MediaStep')),
  EventAdd5: lazy(() => import('../period/PeriodStep')),
  EventAdd6: lazy(() => import('../hours/HoursStep')),
  EventAdd7: lazy(() => import('../copy/FeatureStep')),
  EventAdd8: lazy(() => import('../copy/IntroductionStep')),
  EventAdd9: lazy(() => import('../final/FinalStep')),
};

/** The steps that differ for a shop whose approved kiosk menu the event is about. */
const KIOSK_FACES: StepFaces = {
  EventAdd1: lazy(() => import('../reach/KioskReachStep')),
  EventAdd2: lazy(() => import('../title/MenuTitleStep')),
  EventAdd3: lazy(() => import('../offer/MenuSaleStep')),
};

/** The steps that differ for the computer firm, which introduces itself instead of selling something. */
const FIRM_FACES: StepFaces = {
  EventAdd2: lazy(() => import('../companyPromotion/CompanyTitleStep')),
  EventAdd3: lazy(() => import('../companyPromotion/CompanyDetailsStep')),
};

/** Who registers decides which face a step shows. */
function faceOf(step: StepRoute, params: EventAddRouteParams) {
  const forCandidate = getIsElectionModeFromParams(params) && electionPart()?.faces[step];
  const forKiosk = isFromKiosk(step, params) && KIOSK_FACES[step];
  const forFirm = isQzCompanyPromotion(params) && FIRM_FACES[step];
  return forCandidate || forKiosk || forFirm || STANDARD_FACES[step] || PlainStep;
}

function Step({ route }: ScreenProps<StepRoute>) {
  const Face = faceOf(route.name, readEventAddParams(route.params)) as ComponentType<ScreenProps<StepRoute>>;
  return <Face route={route} />;
}

const CandidateStep = lazy(async () => {
  const election = await loadElectionPart();
  // A step begins with what the candidate has said before, also after a reload. It opens without a lost draft, too.
  await election.restoreDraft().catch(() => {});
  return { default: Step };
});

/** The screen of every step. */
export default function StepScreen({ route }: ScreenProps<StepRoute>) {
  return getIsElectionModeFromParams(readEventAddParams(route.params)) ? (
    <CandidateStep route={route} />
  ) : (
    <Step route={route} />
  );
}
