/*
 * Declares which screens and tabs the advertiser feature adds to the app and what each screen may
 * be opened with. The parameter types are merged into the app-wide route types, and the same names
 * key the table of screens. Screens and tab bodies are given as functions around a dynamic import,
 * which leaves the moment of loading to lazy.
 */
import { lazy } from '@/ui/lazy';
import type { FeatureRoutes } from '@/ui/navigation/route';
import type { FeatureTabs, TabBodyProps } from '@/ui/navigation/tab';
import type { AdvertiserAnalysisPayload } from './shopSignup/autoRegister';
import type { KnownShop } from './storeLocation/useStorePlace';

/** What each of them is opened with. */
interface AdvertiserRoutes {
  /**
   * The union with undefined lets a screen be opened without parameters, so it has to cope with
   * getting none.
   */
  AdvertiserGuide: { isAdvertiser: boolean } | undefined;
  AdvertiserRegistAcceptTerms: undefined;
  AdvertiserRegist1: undefined;
  /**
   * With a shop that has its place, the map begins there instead of where the advertiser stands. Who isn't just
   * signing up a shop says with the title what is looked for.
   */
  AdvertiserLocation: { shop?: KnownShop; title?: string; isCompanyStep?: boolean } | undefined;
  AdvertiserRegist2: undefined;
  /**
   * Even when parameters are passed, the payload may be absent.
   */
  AdvertiserRegisterAuto: { analysisPayload?: AdvertiserAnalysisPayload } | undefined;
  ReviewAdvertiserStep0: undefined;
  AdvertiserManage: { source?: string; editStoreInfo?: boolean } | undefined;
  AdvertiserFunnelDashboard: undefined;
  /**
   * The id may come as a number or as text, so 7 and '7' both fit; compare them only after
   * bringing them to one type.
   */
  AgencyDashboard: { agencyName?: string; agencyId?: number | string } | undefined;
}

/**
 * Declaration merging adds these names to AppRoutes without replacing those of other features. The
 * empty body is enough, because everything comes from the extended interface.
 */
declare module '@/ui/navigation/route' {
  interface AppRoutes extends AdvertiserRoutes {}
}

export const routes: FeatureRoutes<AdvertiserRoutes> = {
  AdvertiserGuide: { screen: lazy(() => import('./guide/AdvertiserGuideScreen')), presentation: 'guideOverlay' },
  AdvertiserRegistAcceptTerms: { screen: lazy(() => import('./companySignup/AcceptTermsScreen')), address: {} },
  AdvertiserRegist1: {
    screen: lazy(() => import('./companySignup/CompanyScreen')),
    presentation: 'slide',
    address: {},
  },
  AdvertiserLocation: {
    screen: lazy(() => import('./storeLocation/AdvertiserLocationScreen')),
    presentation: 'slide',
    address: 'beneath',
  },
  AdvertiserRegist2: { screen: lazy(() => import('./companySignup/PhotosScreen')), presentation: 'slide', address: {} },
  AdvertiserRegisterAuto: { screen: lazy(() => import('./shopSignup/AutoRegisterScreen')), presentation: 'slide' },
  ReviewAdvertiserStep0: {
    screen: lazy(() => import('./dashboard/ReviewAdvertiserStep0Screen')),
    presentation: 'slide',
  },
  AdvertiserManage: { screen: lazy(() => import('./information/AdvertiserManageScreen')) },
  AdvertiserFunnelDashboard: { screen: lazy(() => import('./dashboard/AdvertiserFunnelDashboardScreen')) },
  AgencyDashboard: { screen: lazy(() => import('./agency/AgencyDashboardScreen')) },
};

/**
 * This import is used only as a type and vanishes when compiled, so naming the tabs doesn't load
 * their module.
 */
type TabName = keyof typeof import('./AdvertiserTabs');

/**
 * The tabs share one module with named exports, while lazy is given an object with a default. So
 * tab('AdvertiserAI') imports the module and passes its AdvertiserAI export on as the default. A
 * name that isn't exported there fails type checking.
 */
const tab = (name: TabName) => lazy<TabBodyProps>(async () => ({ default: (await import('./AdvertiserTabs'))[name] }));

/**
 * AdvertiserDashboard is added to the union by hand, as it comes from a module of its own and
 * can't go through tab(). AdvertiserAccount and AdvertiserPreviewTab have a body but no inBar
 * entry.
 */
export const tabs: FeatureTabs<TabName | 'AdvertiserDashboard'> = {
  AdvertiserHome: {
    body: tab('AdvertiserHome'),
    inBar: { label: '홈', icon: 'home', stack: 'advertiser-home' },
    header: 'shortcut',
  },
  AdvertiserManagementTab: {
    body: tab('AdvertiserManagementTab'),
    inBar: { label: '이벤트관리', icon: 'event-note', stack: 'advertiser-events' },
  },
  AdvertiserDashboard: {
    body: lazy(async () => ({ default: (await import('./dashboard/AdvertiserDashboard')).AdvertiserDashboard })),
    inBar: { label: '참여현황', icon: 'insights', stack: 'advertiser-participation' },
  },
  AdvertiserAI: {
    body: tab('AdvertiserAI'),
    inBar: { label: 'AI', icon: 'auto-awesome', stack: 'advertiser-ai' },
  },
  AdvertiserAccount: { body: tab('AdvertiserAccount') },
  AdvertiserPreviewTab: { body: tab('AdvertiserPreviewTab') },
};
