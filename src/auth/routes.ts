import { lazy } from 'react';
import type { FeatureRoutes } from '@/ui/navigation/route';

export const routes: FeatureRoutes = {
  Login: lazy(() => import('./login/LoginScreen')),
};
