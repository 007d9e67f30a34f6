import { lazy } from 'react';
import type { FeatureRoutes } from '@/ui/navigation/route';

export const routes: FeatureRoutes = {
  Splash: lazy(() => import('./startup/SplashScreen')),
  Load: lazy(() => import('./startup/LoadScreen')),
  Home: lazy(() => import('./home/HomeScreen')),
  ErrorScreen: lazy(() => import('./startup/ErrorScreen')),
};
