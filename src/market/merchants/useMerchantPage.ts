/*
 * Joins the shops loaded for a place with the member's choice and order, and gives one page of
 * them with the texts around it. Shops are selected first and the page is cut from that selection,
 * and both lengths go into the texts. The events go through the same chip and search, but merely
 * to be counted: none of them is returned.
 */
import { useEffect } from 'react';
import { useAtomValue } from '@/core/atoms/hooks';
import type { Coordinate } from '@/core/records/place';
import { rewardMarketEventListState } from '@/event/eventLists';
import type { BrowsedPlace } from '@/location/browsedPlace';
import { matchesRewardMarketLbsScope } from '../discoveryScope';
import { isOfBrand } from '../events/rollingEvents';
import { searchEvents } from '../events/searchEvents';
import type { RewardMarketSortKey } from '../feedOrder';
import type { MarketChoice } from '../marketChoice';
import { filterEventsByRewardChip } from './merchantCategories';
import { nearnessFrom } from './merchantDistance';
import { selectMerchantInventoryPage, selectMerchants } from './merchantFeed';
import { emptyMerchantText, lastMerchantText, merchantCountLabel } from './merchantFeedTexts';
import { useMerchantFeed } from './useMerchantFeed';

/** The shops of a place that the member asked for, one page of them, and what is said about them. */
export function useMerchantPage(
  place: BrowsedPlace,
  member: Coordinate | null | undefined,
  choice: MarketChoice,
  sortKey: RewardMarketSortKey,
) {
  const eventList = useAtomValue(rewardMarketEventListState);
  const { feed, reload } = useMerchantFeed(place);

  const asked = { ...choice, sortKey, from: nearnessFrom(member, place, feed.shops) };
  const found = selectMerchants(feed.shops, asked);
  const { items, hasMore } = selectMerchantInventoryPage(found, choice.page);
  const shown = { found: found.length, shown: items.length };
  // `shown` is a new object at each render, so its two numbers are the dependencies; the object
  // itself would make this log after every render.
  useEffect(() => {
    const { categoryCounts, total } = feed;
    const selectedCategory = choice.chip;
    console.log('[MERCHANT_FILTER_DEBUG]', { selectedCategory, total, categoryCounts, page: choice.page, ...shown });
  }, [feed, choice.chip, choice.page, shown.found, shown.shown]);
  // Events are measured against the radius of the feed, so that their count covers the same reach
  // as the shops beside it.
  const scope = { ...place, radiusKm: feed.radiusKm };
  const events = filterEventsByRewardChip(eventList, choice.chip).filter(({ isCommunity }) => !isCommunity);
  // A chosen shop replaces the test of the area: its brand decides then, and the scope isn't
  // looked at.
  const eventCount = searchEvents(events, choice.search).filter((event) =>
    choice.shop ? isOfBrand(event, choice.shop) : matchesRewardMarketLbsScope(event, scope),
  ).length;
  return {
    items,
    hasMore,
    lastText: hasMore ? '' : lastMerchantText(feed, asked, found.length),
    countLabel: merchantCountLabel(feed, asked, shown, { ...place, events: eventCount }),
    emptyText: emptyMerchantText(feed, asked, shown, place),
    eventCount,
    region: feed.region,
    radiusKm: feed.radiusKm,
    reload,
  };
}
