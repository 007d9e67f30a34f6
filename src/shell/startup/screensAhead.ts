import { MarketTab } from '@/market/routes';
import { EventPage } from '@/participation/routes';
import { lazy } from '@/ui/lazy';
import { StartProgress } from '@/ui/pictures/StartProgress';
import { leadsPastHome } from '../navigation/waitingLink';

export const HomePage = lazy(() => import('../home/HomeScreen'), { Meanwhile: StartProgress });

const bring = (code: Promise<unknown>) => void code.catch(() => {});

/** Where every login leads, and the tab that most members see first there. */
export function fetchHome(): void {
  // The page that a link leads to lies over Home, which is drawn after it when its code isn't taken yet.
  if (leadsPastHome()) bring(import('../home/HomeScreen'));
  else {
    HomePage.fetchAhead();
    MarketTab.fetchAhead();
  }
}

/** What members open first at Home. */
export function fetchEventPage(): void {
  // One that a link opens is drawn once the browser has its address: a reload on the way would end at Home.
  if (leadsPastHome()) bring(import('@/participation/eventPage/EventPageScreen'));
  else EventPage.fetchAhead();
}
