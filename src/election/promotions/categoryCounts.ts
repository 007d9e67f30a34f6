import { askQuietly } from '@/core/http/askQuietly';
import { messageOf } from '@/core/values/messageOf';
import { isRow, numberOf, type Row } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import type { RegionScope } from '@/location/regionScope';
import { placeInRequest } from './electionInventory';
import { ELECTION_PROMO_FILTER_CHIPS } from './promotionRules';

/** How many promotions each race has; a race that the server doesn't count is missing. */
export type ElectionCategoryCounts = ReadonlyMap<string, number>;

const ALL_RACES = ELECTION_PROMO_FILTER_CHIPS.flatMap(({ sgTypecode }) => sgTypecode ?? []);

export function normalizePromoCategoryCountsPayload(answer: unknown): ElectionCategoryCounts {
  const { categoryCounts, totalCount } = isRow(answer) ? answer : {};
  const counts: Row = isRow(categoryCounts) ? categoryCounts : {};
  return new Map(
    ELECTION_PROMO_FILTER_CHIPS.flatMap(({ category }) => {
      const count = numberOf((category === 'all' && totalCount) || counts[category]);
      return count === null || count < 0 ? [] : [[category, count] as const];
    }),
  );
}

/** Empty where they can't be loaded: a 0 would say that a race has no candidates. */
export async function fetchElectionPromoCategoryCounts(scope: RegionScope): Promise<ElectionCategoryCounts> {
  const place = placeInRequest(scope);
  try {
    const { status, data } = await askQuietly(
      'election/listV2',
      {
        ...place,
        countOnly: true,
        categoryCounts: true,
        sgTypecodes: ALL_RACES,
        page: 1,
        pageSize: 1,
        traceId: `election-counts-${place.mode}-${Date.now()}`,
      },
      45_000,
    );
    if (status !== httpStatusCode.SUCCESS) throw new Error(`status ${status}`);
    return normalizePromoCategoryCountsPayload(data);
  } catch (error) {
    console.warn('[ELECTION_CATEGORY_COUNTS_ERROR]', { mode: place.mode, message: messageOf(error) });
    return new Map();
  }
}
