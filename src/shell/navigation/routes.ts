import { routes as advertiser, tabs as advertiserTabs } from '@/advertiser/routes';
import { routes as assistants, tabs as assistantsTabs } from '@/assistants/routes';
import { routes as auth } from '@/auth/routes';
import { routes as chat, tabs as chatTabs } from '@/chat/routes';
import { routes as community, tabs as communityTabs } from '@/community/routes';
import { routes as companyPromotion } from '@/companyPromotion/routes';
import { routes as editing } from '@/editing/routes';
import { routes as election } from '@/election/routes';
import { routes as kiosk } from '@/kiosk/routes';
import { routes as location } from '@/location/routes';
import { routes as market, tabs as marketTabs } from '@/market/routes';
import { routes as menuMaking } from '@/menuMaking/routes';
import { routes as participation } from '@/participation/routes';
import { routes as registration } from '@/registration/routes';
import { routes as settings, tabs as settingsTabs } from '@/settings/routes';
import type { AppRoutes, FeatureRoutes } from '@/ui/navigation/route';
import { routes as wallet, tabs as walletTabs } from '@/wallet/routes';
import { routes as shell, tabs as shellTabs } from '../routes';

/** The routes of all features. */
export const ROUTES: FeatureRoutes<AppRoutes> = {
  ...shell,
  ...auth,
  ...location,
  ...participation,
  ...market,
  ...registration,
  ...companyPromotion,
  ...menuMaking,
  ...advertiser,
  ...chat,
  ...wallet,
  ...kiosk,
  ...assistants,
  ...editing,
  ...election,
  ...settings,
  ...community,
};

/** The tabs of all features. */
export const TABS = {
  ...shellTabs,
  ...assistantsTabs,
  ...marketTabs,
  ...advertiserTabs,
  ...chatTabs,
  ...walletTabs,
  ...settingsTabs,
  ...communityTabs,
};
