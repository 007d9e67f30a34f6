import type { ElectionPart } from '@/registration/parts/electionPart';
import { lazy } from '@/ui/lazy';

/** Each step that asks a candidate something else than a shop, loaded when it is first opened. */
export const faces: ElectionPart['faces'] = {
  EventAdvertiserUpdate1: lazy(() => import('../candidate/CandidateOfficeStep')),
  EventAdvertiserUpdate2: lazy(() => import('../candidate/CandidateImageStep')),
  EventAdd0: lazy(() => import('./CandidateStart')),
  EventAdd1: lazy(() => import('../targeting/CandidateReachStep')),
  EventAdd2: lazy(() => import('../copy/CandidateTitleStep')),
  EventAdd3: lazy(() => import('../strategy/CandidateStrategyStep')),
  EventAdd4: lazy(() => import('../profile/PicturesStep')),
  EventAdd5: lazy(() => import('./CandidatePeriodStep')),
  EventAdd6: lazy(() => import('./CandidateHoursStep')),
  EventAdd7: lazy(() => import('../profile/ProfileStep')),
  EventAdd8: lazy(() => import('../profile/IntroductionStep')),
  EventAdd9: lazy(() => import('../profile/ApplicationStep')),
};
