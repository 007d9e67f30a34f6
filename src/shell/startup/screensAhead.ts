import { MarketTab } from '@/market/routes';
import { EventPage } from '@/participation/routes';
import { lazy } from '@/ui/lazy';
import { StartProgress } from '@/ui/pictures/StartProgress';

export const HomePage = lazy(() => import('../home/HomeScreen'), { Meanwhile: StartProgress });

/** Where every login leads, and the tab that most members see first there. */
export function fetchHome(): void {
  HomePage.fetchAhead();
  MarketTab.fetchAhead();
}

/** What members open first at Home. */
export const fetchEventPage = (): void => EventPage.fetchAhead();
