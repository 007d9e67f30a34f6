/*
 * Joins the place where the member browses with the stored list of promotions. The browsed region
 * is first resolved to a scope; the scope then drives both the counts and the list, which are
 * asked for separately. Rows and reading progress come from shared atoms that the loaders write,
 * so the hook returns no rows of its own. Until a scope is there, loading and paging do nothing.
 */
import { rewardMarketListRefreshNonceState } from '@/core/atoms/browsing';
import { useAtomValue } from '@/core/atoms/hooks';
import { useAnswer, useAskOnReturn } from '@/core/loading';
import { electionPromoEventListState } from '@/event/eventLists';
import { type AddressParts, parseKoreanAddressParts } from '@/location/address';
import { type BrowsedPlace, useBrowsedPlace } from '@/location/browsedPlace';
import { type BrowsedRegion, useBrowsedRegion } from '@/location/browsedRegion';
import { NATIONWIDE_REGION_HINT } from '@/location/regionMode';
import { type RegionScope, resolveRegionScope } from '@/location/regionScope';
import { fetchElectionPromoCategoryCounts } from './categoryCounts';
import { electionInventoryState, loadCategoryInventory, loadNextInventoryPage } from './electionInventory';

/**
 * A chosen part of the country is looked through like a town, but without the member's position. Across the whole
 * country their own town comes first.
 */
function scopeOf({ area, town }: BrowsedRegion, { coordinate }: BrowsedPlace): Promise<RegionScope> {
  const { sido, sigungu } = parseKoreanAddressParts(area ?? '');
  const isPart = area !== null && area !== NATIONWIDE_REGION_HINT;
  // Without a chosen area the scope is local, around the member's town and position.
  return resolveRegionScope({
    mode: area === null || isPart ? 'local' : 'nationwide',
    address: [sido, sigungu].filter(Boolean).join(' ') || town?.address,
    coordinate: isPart ? null : coordinate,
  });
}

/** Where the member lives, as far as anybody knows: elsewhere they only look around. */
function ownRegionOf({ town }: BrowsedRegion): AddressParts {
  const { sido, sigungu, dong } = parseKoreanAddressParts(town?.address ?? '');
  return { sdName: sido, sggName: sigungu, emdName: dong };
}

/** The promotions of a race where the member browses. */
export function useElectionPromotions(category: string) {
  const region = useBrowsedRegion();
  const place = useBrowsedPlace();
  const nonce = useAtomValue(rewardMarketListRefreshNonceState);
  const rows = useAtomValue(electionPromoEventListState);
  const { page, hasMore, hasFailed } = useAtomValue(electionInventoryState);

  const [scope] = useAnswer(
    JSON.stringify([region, place.coordinate]),
    () => scopeOf(region, place),
    ({ address }) => address !== '',
  );
  // The nonce is part of the question, so a refresh also asks for new counts.
  const question = scope ? JSON.stringify([scope, nonce]) : null;
  const [counts, countAgain] = useAnswer(question, async () =>
    scope ? fetchElectionPromoCategoryCounts(scope) : new Map(),
  );
  const query = scope && { category, scope, nonce };
  const load = (isSeen = true) => void (query && loadCategoryInventory(query, isSeen));
  useAskOnReturn(`${category} ${question}`, load);

  // An unresolved scope passes as nationwide, so the page doesn't offer the whole country too
  // early.
  return {
    isNationwide: scope?.isNationwide !== false,
    ownRegion: ownRegionOf(region),
    rows,
    counts,
    isLoading: page === 0 && !hasFailed,
    hasFailed,
    hasMore,
    loadMore: () => void (query && loadNextInventoryPage(query)),
    // After a failure the stored page is still 0 or the stored nonce still the old one, so load
    // really asks again instead of returning early.
    reload: () => {
      countAgain();
      load();
    },
  };
}
