import { type DiscoveryFilter, rewardMarketDiscoveryFilterState } from '@/core/atoms/browsing';
import { useAtomValue } from '@/core/atoms/hooks';
import { atom, readAtom, resetAtom, writeAtom } from '@/core/atoms/store';
import { browseRegion, readBrowsedRegion } from '@/location/browsedRegion';
import { NATIONWIDE_REGION_HINT } from '@/location/regionMode';
import { sortKeyState } from './sortChoice';

interface Picked {
  chip: string;
  search: string;
  page: number;
  /** How often they asked for more events. */
  moreEvents: number;
  /** Counts the choices: one that was taken back before it was drawn begins at its start all the same. */
  turn: number;
}

export interface MarketChoice extends Picked {
  /** The one shop that the member picked on a map, by name; empty while they look at all. */
  shop: string;
  /** They came for the shops: the events wait behind their heading. */
  isForShops: boolean;
}

const EVERYTHING: Picked = { chip: 'all', search: '', page: 1, moreEvents: 0, turn: 0 };

/**
 * What the member picked out of the market. It outlives the list, so that a look at a shop, another tab or
 * another town takes none of it away; only the page starts anew.
 */
export const rewardMarketChoiceState = atom({ key: 'rewardMarketChoiceState', lasts: 'session', default: EVERYTHING });

/** What the member last looked at and how far down: the list opens there again after a look at another tab. */
export const left = { listed: '', offset: 0 };

/** A shop picked on a map stands alone: whatever was chosen before would hide it. */
const choiceOf = (picked: Picked, { businessName, intent }: DiscoveryFilter): MarketChoice => ({
  ...(businessName ? EVERYTHING : picked),
  shop: businessName ?? '',
  isForShops: intent === 'shops',
});

export const useMarketChoice = (): MarketChoice =>
  choiceOf(useAtomValue(rewardMarketChoiceState), useAtomValue(rewardMarketDiscoveryFilterState));

/** Changes what the list shows, from its first page on unless the change is the page. */
export function chooseInMarket(change: Partial<Picked>): void {
  const picked = choiceOf(readAtom(rewardMarketChoiceState), readAtom(rewardMarketDiscoveryFilterState));
  const { chip, search, moreEvents, turn } = picked;
  const isOtherPage = change.page !== undefined;
  writeAtom(rewardMarketChoiceState, {
    chip,
    search,
    page: 1,
    moreEvents: isOtherPage ? moreEvents : 0,
    turn: turn + 1,
    ...change,
  });
  if (!isOtherPage) resetAtom(rewardMarketDiscoveryFilterState);
}

/** Makes the list of events longer; what stands below it stays. */
export const showMoreEvents = (): void =>
  writeAtom(rewardMarketChoiceState, (picked) => ({ ...picked, moreEvents: picked.moreEvents + 1 }));

/** Goes on with the events that Home begins with: of the whole country, the newest first. The next start forgets it. */
export function showEventsOfHome(): void {
  browseRegion({ ...readBrowsedRegion(), area: NATIONWIDE_REGION_HINT });
  writeAtom(sortKeyState, 'newest');
  showAllEvents();
}

/** The whole market from its top, where the events are. */
export function showAllEvents(): void {
  writeAtom(rewardMarketChoiceState, EVERYTHING);
  resetAtom(rewardMarketDiscoveryFilterState);
  left.offset = 0;
}
