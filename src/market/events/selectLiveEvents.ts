import { FEATURED_BRAND } from '@/core/config/flags';
import type { EventPageModel } from '@/event/eventRecord';
import { isOfBrand, splitHomeFeaturedEvents } from './rollingEvents';
import { searchEvents } from './searchEvents';

/** What one block of live events wants to show of all that are on. */
export interface LiveEventChoice {
  limit: number;
  rewardOnly?: boolean;
  /** Whether an event lies in the place that the member browses. */
  filterRows?(event: EventPageModel): boolean;
  /** The newest events of the featured business alone, as many as stand side by side, or all but these. */
  homePlacement?: 'featured' | 'remaining';
  columns?: number;
  query?: string;
  /** One of the kinds of news; any other name leaves nothing out. */
  category?: string;
  /** The business whose events come first. */
  featuredBrand?: string;
  featuredOnly?: boolean;
  /** Another order than the server's. */
  order?(events: EventPageModel[]): EventPageModel[];
}

const COMPANY_CATEGORY = '회사·제품';
const LIFE_CATEGORY = '생활·행사';

function isOfCategory({ communityType }: EventPageModel, category?: string): boolean {
  const ofCompany = communityType === 'company';
  return !((category === COMPANY_CATEGORY && !ofCompany) || (category === LIFE_CATEGORY && ofCompany));
}

/** The limit comes last: it must leave out what the choice and the order put behind the others, and nothing else. */
export function selectLiveEvents(events: readonly EventPageModel[], choice: LiveEventChoice) {
  const { limit, rewardOnly, filterRows, homePlacement, featuredBrand = '', featuredOnly, order } = choice;
  const all = rewardOnly ? events.filter(({ isCommunity }) => !isCommunity) : events;
  const here = filterRows ? all.filter(filterRows) : all;
  const placed = homePlacement ? splitHomeFeaturedEvents(here, FEATURED_BRAND, choice.columns)[homePlacement] : here;
  const wanted = searchEvents(placed, choice.query ?? '').filter((event) => isOfCategory(event, choice.category));
  const featured = wanted.filter((event) => isOfBrand(event, featuredBrand));
  const others = featuredOnly ? [] : wanted.filter((event) => !isOfBrand(event, featuredBrand));
  const found = [...featured, ...others];
  return {
    events: (order?.(found) ?? found).slice(0, limit),
    count: found.length,
    isEmpty: wanted.length === 0,
    /** Events are on, but none of them here. */
    isEmptyHere: all.length > 0 && here.length === 0,
  };
}
