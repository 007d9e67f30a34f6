import { idState } from '@/core/atoms/member';
import { atom, readAtom, resetAtom, writeAtom } from '@/core/atoms/store';
import { APIfetch } from '@/core/http/calls';
import { extractEventList, extractFavorEventIdList } from '@/core/http/lists';
import { createLoader } from '@/core/loader';
import { messageOf } from '@/core/values/messageOf';
import { isRow, type Row, textOf } from '@/core/values/read';
import { uniqueBy } from '@/core/values/uniqueBy';
import { eventIdOf } from '@/event/eventKind';
import type { RegionScope } from '@/location/regionScope';
import {
  type PromoRace,
  resolvePromoFilterForCategory,
  selectPromotions,
  sortElectionInventoryManualPromoFirst,
} from './promotionRules';

/** A candidate's promotion as the server lists it; a registration is filled from it. */
export type ElectionInventoryRow = Row & { isFavor: boolean };

interface ElectionInventory {
  rows: ElectionInventoryRow[];
  /** The last page that was read; 0 before the first. */
  page: number;
  hasMore: boolean;
}

/** The promotions of the race and the region that the member looked at last. */
export const electionPromoEventListState = atom<ElectionInventory>({
  key: 'electionPromoEventListState',
  lasts: 'session',
  default: { rows: [], page: 0, hasMore: false },
});

export interface InventoryQuery {
  /** A race by its key; anything else means all. */
  category: string;
  scope: RegionScope;
}

const LOCAL_PAGE = 30;
const NATIONWIDE_PAGE = 50;

const regionNames = ({ sdName, sggName, emdName }: RegionScope) =>
  Object.fromEntries(Object.entries({ sdName, sggName, emdName }).filter(([, name]) => name));

/** Whether the pages so far can't be all that there are. Only across the country does the server count them. */
function hasMorePages(data: Row, { category, sgTypecode }: PromoRace, isNationwide: boolean, seen: number): boolean {
  if (data.hasMore === true) return true;
  if (!isNationwide) return false;
  const counts = isRow(data.categoryCounts) ? data.categoryCounts : {};
  return seen < (Number(sgTypecode === null ? data.totalCount : counts[category]) || 0);
}

async function askForPage({ category, scope }: InventoryQuery, page: number): Promise<ElectionInventory> {
  const race = resolvePromoFilterForCategory(category);
  const { isNationwide, coordinate } = scope;
  const pageSize = isNationwide ? NATIONWIDE_PAGE : LOCAL_PAGE;
  const { status, data } = await APIfetch(
    'election/listV2',
    {
      mode: isNationwide ? 'nationwide' : 'local',
      electionCategory: race.category,
      ...(race.sgTypecode === null ? { includeAll: true } : { sgTypecodes: [race.sgTypecode] }),
      page,
      pageSize,
      traceId: `election-${isNationwide ? '' : 'region-sort-'}${race.category}`,
      ...coordinate,
      ...regionNames(scope),
      myId: readAtom(idState),
      ...(page === 1 && { listCacheBust: Date.now() }),
    },
    { silentNetworkAlert: true, timeoutMs: 45_000, alertContext: 'election_inventory_list' },
  );
  const list = extractEventList(data);
  if (status !== 200 || !isRow(data) || !list) throw new Error('election_list_unavailable');
  const marked = (extractFavorEventIdList(data) ?? []).map(textOf);
  const rows = list.filter(isRow).map((row) => ({ ...row, isFavor: marked.includes(eventIdOf(row)) }));
  return {
    rows: sortElectionInventoryManualPromoFirst(selectPromotions(rows, race, isNationwide ? null : scope)),
    page,
    hasMore: hasMorePages(data, race, isNationwide, page * pageSize),
  };
}

/** Rows without a number are all different. */
const keyOf = (row: ElectionInventoryRow, place: number) => eventIdOf(row) || `unnumbered ${place}`;

const loader = createLoader((found: ElectionInventory) =>
  writeAtom(electionPromoEventListState, (known) => {
    if (found.page === 1) return found;
    const keyed = [...known.rows, ...found.rows].map((row, place) => ({ row, key: keyOf(row, place) }));
    return { ...found, rows: uniqueBy(keyed, ({ key }) => key).map(({ row }) => row) };
  }),
);

const load = (query: InventoryQuery, page: number): Promise<void> =>
  loader
    .load([query.category, query.scope.mode, query.scope.regionKey, page].join(' '), () => askForPage(query, page))
    .catch((error) => console.warn('[ELECTION_LIST][FETCH_ERROR]', messageOf(error)));

/** Starts over with another race or region. Nobody is told of a failure: what the list is for can do without it. */
export async function loadCategoryInventory(query: InventoryQuery): Promise<void> {
  resetAtom(electionPromoEventListState);
  // Around a place that nobody knows there is nothing to find.
  if (query.scope.isNationwide || query.scope.coordinate) await load(query, 1);
}

export async function loadNextInventoryPage(query: InventoryQuery): Promise<void> {
  const { hasMore, page } = readAtom(electionPromoEventListState);
  if (hasMore) await load(query, page + 1);
}
