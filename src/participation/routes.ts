import { lazy } from '@/ui/lazy';
import type { FeatureRoutes } from '@/ui/navigation/route';

const picturePages = () => import('./campaign/PicturePages');

export const routes: FeatureRoutes = {
  EventPage: lazy(() => import('./eventPage/EventPageScreen')),
  EventPagePreview: lazy(() => import('./eventPage/EventPagePreviewScreen')),
  EventLearn: lazy(() => import('./screens/EventLearnScreen')),
  EventShare: lazy(() => import('./screens/EventShareScreen')),
  EventIntro: lazy(async () => ({ default: (await picturePages()).EventIntroScreen })),
  EventFeature: lazy(async () => ({ default: (await picturePages()).EventFeatureScreen })),
  EventQuiz: lazy(() => import('./campaign/EventQuizScreen')),
  EventQuizResult: lazy(() => import('./campaign/EventQuizResultScreen')),
  EventRewardPopup: lazy(() => import('./campaign/EventRewardPopupScreen')),
};
