/** Code that comes before its screen is opened. What fails is asked for again by the screen itself, which also tells. */
const fetchAhead = (code: Promise<unknown>) => void code.catch(() => {});

/** Where every login leads, and the tab that most members see first there. */
export function fetchHome(): void {
  fetchAhead(import('../home/HomeScreen'));
  fetchAhead(import('@/market/RewardMarketTab'));
}

/** What members open first at Home. */
export const fetchEventPage = (): void => fetchAhead(import('@/participation/eventPage/EventPageScreen'));
