import { routes as advertiser } from '@/advertiser/routes';
import { routes as assistants } from '@/assistants/routes';
import { routes as auth } from '@/auth/routes';
import { routes as chat } from '@/chat/routes';
import { routes as community } from '@/community/routes';
import { routes as editing } from '@/editing/routes';
import { routes as election } from '@/election/routes';
import { routes as kiosk } from '@/kiosk/routes';
import { routes as location } from '@/location/routes';
import { routes as market } from '@/market/routes';
import { routes as menu } from '@/menu/routes';
import { routes as participation } from '@/participation/routes';
import { routes as registration } from '@/registration/routes';
import { routes as settings } from '@/settings/routes';
import type { AppRoutes, FeatureRoutes } from '@/ui/navigation/route';
import { routes as wallet } from '@/wallet/routes';
import { routes as shell } from '../routes';

/** The routes of all features. */
export const ROUTES: FeatureRoutes<AppRoutes> = {
  ...shell,
  ...auth,
  ...location,
  ...participation,
  ...market,
  ...registration,
  ...advertiser,
  ...chat,
  ...wallet,
  ...menu,
  ...kiosk,
  ...assistants,
  ...editing,
  ...election,
  ...settings,
  ...community,
};
