import { contents, type TabLabel } from '@/core/constants/tabs';
import type { MemberId } from '@/core/records/member';
import { lazy } from '@/ui/lazy';
import type { FeatureRoutes } from '@/ui/navigation/route';
import type { FeatureTabs } from '@/ui/navigation/tab';
import { StartProgress } from '@/ui/pictures/StartProgress';
import { SplashAppScreen } from './startup/SplashAppScreen';
import { HomePage } from './startup/screensAhead';

/** What each of them is opened with. */
interface ShellRoutes {
  Splash: undefined;
  Load: { userId?: MemberId; initialTab?: TabLabel } | undefined;
  Home:
    | {
        /** The tab to open, by its label. */
        initialTab?: TabLabel;
        /** The workspace that has the tab; without it the member stays in theirs. */
        workspaceRole?: 'consumer';
        /** Differs from the last time, so that the same tab opens again. */
        refresh?: number;
      }
    | undefined;
  ErrorScreen: { stringRes: string } | undefined;
}

declare module '@/ui/navigation/route' {
  interface AppRoutes extends ShellRoutes {}
}

export const routes: FeatureRoutes<ShellRoutes> = {
  Splash: { screen: SplashAppScreen, presentation: 'still' },
  Load: { screen: lazy(() => import('./startup/LoadScreen'), { Meanwhile: StartProgress }) },
  Home: {
    screen: HomePage,
    address: { query: { initialTab: Object.values(contents) } },
  },
  ErrorScreen: { screen: lazy(() => import('./startup/ErrorScreen')) },
};

export const tabs: FeatureTabs<'HomeDashboardTab' | 'MyPageTab'> = {
  HomeDashboardTab: {
    body: lazy(() => import('./home/HomeDashboardTab')),
    inBar: { label: '홈', icon: 'home', stack: 'consumer-home' },
    header: 'shortcut',
  },
  MyPageTab: { body: lazy(() => import('./home/MyPageTab')), header: 'shortcut' },
};
