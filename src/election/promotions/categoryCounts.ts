import { callServer } from '@/core/http/callServer';
import { numberOf } from '@/core/values/read';
import type { ListedPromotions } from '@/core/wire/rest/elections';
import type { RegionScope } from '@/location/regionScope';
import { placeInRequest } from './electionInventory';
import { ELECTION_PROMO_FILTER_CHIPS } from './promotionRules';

/** How many promotions each race has; those that nobody has counted are missing. */
export type ElectionCategoryCounts = ReadonlyMap<string, number>;

const ALL_RACES = ELECTION_PROMO_FILTER_CHIPS.flatMap(({ sgTypecode }) => sgTypecode ?? []);

export function normalizePromoCategoryCountsPayload({
  categoryCounts,
  totalCount,
}: Pick<ListedPromotions, 'categoryCounts' | 'totalCount'>): ElectionCategoryCounts {
  const countOf = (category: string): number | null => {
    const count = numberOf(categoryCounts?.[category]);
    if (category === 'all') return totalCount ?? count;
    // Who counts the races leaves out those that have nobody.
    return categoryCounts && (count ?? 0);
  };
  return new Map(
    ELECTION_PROMO_FILTER_CHIPS.flatMap(({ category }) => {
      const count = countOf(category);
      return count === null || count < 0 ? [] : [[category, count] as const];
    }),
  );
}

/** Empty where they can't be loaded: a 0 would say that a race has no candidates. */
export async function fetchElectionPromoCategoryCounts(scope: RegionScope): Promise<ElectionCategoryCounts> {
  const place = placeInRequest(scope);
  const asked = {
    ...place,
    ...({ countOnly: true, categoryCounts: true } as const),
    ...{ sgTypecodes: ALL_RACES, page: 1, pageSize: 1 },
    traceId: `election-counts-${place.mode}-${Date.now()}`,
  };
  const reply = await callServer('election/listV2', asked, { timeoutMs: 45_000 });
  if (reply.is === 'done') return normalizePromoCategoryCountsPayload(reply.said);
  console.warn('[ELECTION_CATEGORY_COUNTS_ERROR]', { mode: place.mode, reply: reply.is });
  return new Map();
}
