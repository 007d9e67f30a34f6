import { lazy } from '@/ui/lazy';
import type { FeatureRoutes } from '@/ui/navigation/route';

const LocationSetting = lazy(() => import('./screens/LocationSettingScreen'));

export const routes: FeatureRoutes = {
  LocationSetting,
  LocationSettingDev: LocationSetting,
  RegionSelect: lazy(() => import('./screens/RegionSelectScreen')),
};
