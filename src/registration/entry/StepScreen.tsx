import type { ComponentType } from 'react';
import { introducesCompany } from '@/eventForm/introducesCompany';
import { getIsElectionModeFromParams, isFromKiosk, readEventAddParams } from '@/eventForm/routeParams';
import { lazy } from '@/ui/lazy';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import type { ScreenProps } from '@/ui/navigation/route';
import { companyPartOf, loadCompanyPart } from '../parts/companyPart';
import { electionPart, loadElectionPart } from '../parts/electionPart';
import type { StepFaces } from '../parts/stepOrder';

/** Each step as a shop sees it, loaded when it is first opened. */
const STANDARD_FACES = {
  EventAdvertiserUpdate1: lazy(() => import('../steps/shop/AdvertiserDetailsStep')),
  EventAdvertiserUpdate2: lazy(() => import('../steps/shop/LogoStep')),
  EventAdd1: lazy(() => import('../steps/reach/ReachStep')),
  EventAdd2: lazy(() => import('../steps/title/TitleStep')),
  EventAdd3: lazy(() => import('../steps/offer/OfferStep')),
  EventAdd4: lazy(() => import('../steps/media/MediaStep')),
  EventAdd5: lazy(() => import('../steps/time/PeriodStep')),
  EventAdd6: lazy(() => import('../steps/time/HoursStep')),
  EventAdd7: lazy(() => import('../steps/copy/FeatureStep')),
  EventAdd8: lazy(() => import('../steps/copy/IntroductionStep')),
  EventAdd9: lazy(() => import('../steps/final/FinalStep')),
} satisfies StepFaces;

export type ShownStep = keyof typeof STANDARD_FACES;

/** The steps that differ for a shop whose approved kiosk menu the event is about. */
const KIOSK_FACES: StepFaces = {
  EventAdd1: lazy(() => import('../steps/reach/KioskReachStep')),
  EventAdd2: lazy(() => import('../steps/title/MenuTitleStep')),
  EventAdd3: lazy(() => import('../steps/offer/MenuSaleStep')),
};

/** Who registers decides which face a step shows. */
function faceOf(step: ShownStep, params: EventAddRouteParams) {
  const forCandidate = getIsElectionModeFromParams(params) && electionPart()?.faces[step];
  const forKiosk = isFromKiosk(step, params) && KIOSK_FACES[step];
  const forCompany = companyPartOf(params)?.facesOf(params)[step];
  return forCandidate || forKiosk || forCompany || STANDARD_FACES[step];
}

function Step({ route }: ScreenProps<ShownStep>) {
  const Face = faceOf(route.name, readEventAddParams(route.params)) as ComponentType<ScreenProps<ShownStep>>;
  return <Face route={route} />;
}

const CandidateStep = lazy(async () => {
  const election = await loadElectionPart();
  // The candidate's draft fills the form before the step opens. Where it can't be read, the step opens without it.
  await election.restoreDraft().catch(() => {});
  return { default: Step };
});

const CompanyStep = lazy(async () => {
  await loadCompanyPart();
  return { default: Step };
});

/** The screen of every step. */
export default function StepScreen({ route }: ScreenProps<ShownStep>) {
  const params = readEventAddParams(route.params);
  if (getIsElectionModeFromParams(params)) return <CandidateStep route={route} />;
  return introducesCompany(params) ? <CompanyStep route={route} /> : <Step route={route} />;
}
