import { lazy } from '@/ui/lazy';
import type { FeatureRoutes } from '@/ui/navigation/route';

export const routes: FeatureRoutes = {
  EventPage: lazy(() => import('./eventPage/EventPageScreen')),
  EventPagePreview: lazy(() => import('./eventPage/EventPagePreviewScreen')),
};
