import { FEATURED_BRAND } from '@/core/config/flags';
import type { EventPageModel } from '@/event/eventRecord';
import { isOfBrand, splitHomeFeaturedEvents } from './rollingEvents';

/** What one block of live events wants to show of all that are on. */
export interface LiveEventChoice {
  limit: number;
  rewardOnly?: boolean;
  /** Whether an event lies in the place that the member browses. */
  filterRows?(event: EventPageModel): boolean;
  /** The newest events of the featured business alone, as many as stand side by side, or all but these. */
  homePlacement?: 'featured' | 'remaining';
  columns?: number;
  community?: { query: string; category: string };
  /** The business whose events come first. */
  featuredBrand?: string;
  featuredOnly?: boolean;
  /** Puts those that are shown in another order than the server's. */
  order?(events: EventPageModel[]): EventPageModel[];
}

const COMPANY_CATEGORY = '회사·제품';
const LIFE_CATEGORY = '생활·행사';

function isWanted(event: EventPageModel, { query, category }: { query: string; category: string }): boolean {
  const ofCompany = event.communityType === 'company';
  if ((category === COMPANY_CATEGORY && !ofCompany) || (category === LIFE_CATEGORY && ofCompany)) return false;
  return `${event.title} ${event.businessName} ${event.productName}`.toLowerCase().includes(query.trim().toLowerCase());
}

/** The limit comes last: events that are left out must not use up the places of those that are shown. */
export function selectLiveEvents(events: readonly EventPageModel[], choice: LiveEventChoice) {
  const { limit, rewardOnly, filterRows, homePlacement, community, featuredBrand = '', featuredOnly, order } = choice;
  const all = rewardOnly ? events.filter(({ isCommunity }) => !isCommunity) : events;
  const here = filterRows ? all.filter(filterRows) : all;
  const placed = homePlacement ? splitHomeFeaturedEvents(here, FEATURED_BRAND, choice.columns)[homePlacement] : here;
  const wanted = community ? placed.filter((event) => isWanted(event, community)) : placed;
  const featured = wanted.filter((event) => isOfBrand(event, featuredBrand));
  const others = featuredOnly ? [] : wanted.filter((event) => !isOfBrand(event, featuredBrand));
  const found = [...featured, ...others];
  const shown = found.slice(0, limit);
  return {
    events: order?.(shown) ?? shown,
    hasMore: found.length > limit,
    isEmpty: wanted.length === 0,
    /** Events are on, but none of them here. */
    isEmptyHere: all.length > 0 && here.length === 0,
  };
}
