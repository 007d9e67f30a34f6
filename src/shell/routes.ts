import { lazy } from '@/ui/lazy';
import type { FeatureRoutes } from '@/ui/navigation/route';
import { StartProgress } from '@/ui/pictures/StartProgress';
import { SplashAppScreen } from './startup/SplashAppScreen';

export const routes: FeatureRoutes = {
  Splash: SplashAppScreen,
  Load: lazy(() => import('./startup/LoadScreen'), StartProgress),
  Home: lazy(() => import('./home/HomeScreen'), StartProgress),
  ErrorScreen: lazy(() => import('./startup/ErrorScreen')),
};
