import type { Coordinate } from '@/core/records/place';
import { type EventPageModel, eventEnd } from '@/event/eventRecord';
import { haversineMeters } from '@/location/coordinate';
import { readFeedFacts } from '../feedFacts';
import { type RewardMarketSortKey, sortRewardMarketFeedItems } from '../feedOrder';

/** How often an event was looked at, and what the local currency saves there, only shops tell. */
export const canOrderEvents = (key: RewardMarketSortKey): boolean => key !== 'popular' && key !== 'localCurrency';

/** What no event says. */
const TOLD_BY_SHOPS = readFeedFacts({});

/** Puts the events in the order that the member chose for the shops, as seen from where they browse. */
export function orderEvents(
  events: readonly EventPageModel[],
  key: RewardMarketSortKey,
  from: Coordinate | null,
): EventPageModel[] {
  if (!canOrderEvents(key)) return [...events];
  const ranked = events.map((event) => {
    const metres = haversineMeters(from, event.coordinate);
    const { listedAt, discount } = event;
    const distanceMeters = Number.isFinite(metres) ? metres : null;
    return { event, facts: { ...TOLD_BY_SHOPS, listedAt, discount, distanceMeters, endsAt: eventEnd(event) } };
  });
  return sortRewardMarketFeedItems(ranked, key).map(({ event }) => event);
}
