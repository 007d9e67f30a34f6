import { idState } from '@/core/atoms/member';
import { atom, readAtom, writeAtom } from '@/core/atoms/store';
import { callServer } from '@/core/http/callServer';
import { saidOrFail } from '@/core/http/saidOrFail';
import { createLoader } from '@/core/loader';
import { messageOf } from '@/core/values/messageOf';
import { numberOf } from '@/core/values/read';
import { uniqueBy } from '@/core/values/uniqueBy';
import type { ListedPromotions } from '@/core/wire/rest/elections';
import { eventIdOf } from '@/event/eventKind';
import { type ElectionInventoryRow, electionPromoEventListState } from '@/event/eventLists';
import type { RegionScope } from '@/location/regionScope';
import { type PromoRace, resolvePromoFilterForCategory, selectPromotions } from './promotionRules';

interface ElectionInventory {
  /** The race and the region that the promotions belong to. */
  asked: string;
  nonce: number;
  /** The last page that was read; 0 before the first. */
  page: number;
  hasMore: boolean;
  /** The first page couldn't be had, or not anew. */
  hasFailed: boolean;
}

/** How far the list of promotions has been read. */
export const electionInventoryState = atom<ElectionInventory>({
  key: 'electionInventoryState',
  lasts: 'session',
  default: { asked: '', nonce: 0, page: 0, hasMore: false, hasFailed: false },
});

export interface InventoryQuery {
  /** A race by its key; anything else means all. */
  category: string;
  scope: RegionScope;
  /** Another number asks anew for what is there already. */
  nonce?: number;
}

const LOCAL_PAGE = 30;
const NATIONWIDE_PAGE = 50;

/** Where the member looks, as every question about promotions says it. */
export function placeInRequest({ isNationwide, coordinate, sdName, sggName, emdName }: RegionScope) {
  const names = Object.entries({ sdName, sggName, emdName }).filter(([, name]) => name);
  return {
    mode: isNationwide ? ('nationwide' as const) : ('local' as const),
    ...coordinate,
    ...Object.fromEntries(names),
    myId: readAtom(idState),
  };
}

/** Whether the pages so far can't be all that there are. Only across the country does the server count them. */
function hasMorePages(
  { hasMore, totalCount, categoryCounts }: ListedPromotions,
  { category, sgTypecode }: PromoRace,
  isNationwide: boolean,
  seen: number,
): boolean {
  const count = sgTypecode === null ? totalCount : numberOf(categoryCounts?.[category]);
  return hasMore || (isNationwide && seen < (count ?? 0));
}

interface InventoryPage {
  rows: ElectionInventoryRow[];
  inventory: ElectionInventory;
}

async function askForPage(
  { category, scope, nonce = 0 }: InventoryQuery,
  asked: string,
  page: number,
): Promise<InventoryPage> {
  const race = resolvePromoFilterForCategory(category);
  const { isNationwide } = scope;
  const pageSize = isNationwide ? NATIONWIDE_PAGE : LOCAL_PAGE;
  const body = {
    ...placeInRequest(scope),
    electionCategory: race.category,
    ...(race.sgTypecode === null ? { includeAll: true as const } : { sgTypecodes: [race.sgTypecode] }),
    page,
    pageSize,
    traceId: `election-${isNationwide ? '' : 'region-sort-'}${race.category}`,
    ...(page === 1 && { listCacheBust: Date.now() }),
  };
  const reply = await callServer('election/listV2', body, { timeoutMs: 45_000 });
  const listed = saidOrFail(reply, 'election_list_unavailable');
  const rows = listed.rows.map((row) => {
    const rmId = eventIdOf(row);
    return { ...row, rmId, isFavor: listed.favourites.includes(rmId) };
  });
  return {
    rows: selectPromotions(rows, race, scope),
    inventory: {
      asked,
      nonce,
      page,
      hasMore: hasMorePages(listed, race, isNationwide, page * pageSize),
      hasFailed: false,
    },
  };
}

const loader = createLoader(({ rows, inventory }: InventoryPage) => {
  writeAtom(electionPromoEventListState, (known) =>
    inventory.page === 1
      ? rows
      : // Rows without a number are all different.
        uniqueBy(
          [...known, ...rows].map((row, place) => ({ row, key: row.rmId || `unnumbered ${place}` })),
          ({ key }) => key,
        ).map(({ row }) => row),
  );
  writeAtom(electionInventoryState, inventory);
});

const load = (query: InventoryQuery, asked: string, page: number): Promise<void> =>
  loader.load(`${asked} ${page}`, () => askForPage(query, asked, page));

const questionOf = ({ category, scope }: InventoryQuery) =>
  [category, scope.mode, scope.regionKey, scope.latitude, scope.longitude].join(' ');

/** Starts over with another race or region, or when the member asks anew. What is there stays until newer rows come. */
export async function loadCategoryInventory(query: InventoryQuery, isSeen = true): Promise<void> {
  const { nonce = 0 } = query;
  const asked = questionOf(query);
  const known = readAtom(electionInventoryState);
  const isThere = known.asked === asked && known.page > 0;
  if (isThere && known.nonce === nonce) return;
  if (!isThere && (isSeen || known.asked !== asked)) {
    writeAtom(electionPromoEventListState, []);
    writeAtom(electionInventoryState, { asked, nonce, page: 0, hasMore: false, hasFailed: false });
  }
  try {
    await load(query, asked, 1);
  } catch (error) {
    console.warn('[ELECTION_LIST][FETCH_ERROR]', messageOf(error));
    writeAtom(electionInventoryState, (state) => (state.asked === asked ? { ...state, hasFailed: true } : state));
  }
}

/** A page that fails takes nothing away, and is asked for again when the member scrolls on. */
export async function loadNextInventoryPage(query: InventoryQuery): Promise<void> {
  const { asked, hasMore, page } = readAtom(electionInventoryState);
  if (!hasMore || asked !== questionOf(query)) return;
  await load(query, asked, page + 1).catch((error) => console.warn('[ELECTION_LIST][FETCH_ERROR]', messageOf(error)));
}
