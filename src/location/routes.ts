import { lazy } from '@/ui/lazy';
import type { FeatureRoutes } from '@/ui/navigation/route';

const LocationSetting = lazy(() => import('./screens/LocationSettingScreen'));

/** What each of them is opened with. */
interface LocationRoutes {
  LocationSetting: { fromElectionPromo?: boolean } | undefined;
  LocationSettingDev: { fromElectionPromo?: boolean } | undefined;
  RegionSelect:
    | {
        /**
         * Whether the member looks for events or for news, or says where a shop is. Shop owners are sent to `AdvertiserLocation`
         * instead: a choice made here knows the neighbourhood, and would replace their street with it.
         */
        selectorContext?: 'reward_market' | 'region_communication' | 'event_add';
        /** The same, from screens of the registration. */
        context?: 'event_add';
      }
    | undefined;
}

declare module '@/ui/navigation/route' {
  interface AppRoutes extends LocationRoutes {}
}

export const routes: FeatureRoutes<LocationRoutes> = {
  LocationSetting: { screen: LocationSetting },
  LocationSettingDev: { screen: LocationSetting },
  RegionSelect: { screen: lazy(() => import('./screens/RegionSelectScreen')) },
};
