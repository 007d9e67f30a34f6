import { API_URL, isTestServer } from '@/core/config/services';
import { APIfetch } from '@/core/http/calls';
import { extractEventList, extractFavorEventIdList } from '@/core/http/lists';
import { fetchWithTimeout } from '@/core/http/request';
import type { EventId } from '@/core/records/event';
import type { MemberId } from '@/core/records/member';
import { firstPresent, isRow, type Row, readText, textOf } from '@/core/values/read';
import { shouldExcludeFromRewardMarketTab } from './candidates/electionRow';
import { eventPoints } from './cards/cardText';
import { filterOperationalInventoryRows } from './eventInventory';
import { eventIdOf, isCommunityConsumerEvent, type RewardMarketEventRow } from './eventKind';
import { readEventPrice } from './eventPrice';

/** An event that members can take part in now, whichever list it came from. Cards draw it like any other row. */
export interface RewardMarketLiveEvent extends RewardMarketEventRow {
  rmId: EventId;
  title: string;
  brand: string;
  productName: string;
  /** "2025-03-01 ~ 2025-03-31". */
  period: string;
  /** "+40P"; empty where taking part pays nothing. */
  incentive: string;
  /** "company" for introductions of companies and products. */
  communityType?: string | null;
}

function toLiveEvent(row: Row): RewardMarketLiveEvent {
  const rmId = firstPresent(row, 'rmId', 'rm_id') as EventId;
  const title = readText(row, 'title', 'rm_title');
  const brand = readText(row, 'brand', 'merchantName', 'ad_business_name');
  const productName = readText(row, 'productName', 'rm_product_name');
  const { origin, sale } = readEventPrice(row);
  const days = [readText(row, 'rm_start_date', 'rm_sdate'), readText(row, 'rm_end_date', 'rm_edate')];
  return {
    ...row,
    rmId,
    rm_id: rmId,
    title,
    rm_title: title,
    brand,
    ad_business_name: brand,
    productName,
    rm_product_name: productName,
    rm_origin_price: origin,
    rm_sale_price: sale,
    period: readText(row, 'period') || days.filter(Boolean).join(' ~ '),
    incentive: readText(row, 'incentive') || (isCommunityConsumerEvent(row) ? '' : `+${eventPoints(row)}P`),
  };
}

const TIMEOUT_MS = 10_000;
/** More than any section shows: what a section leaves out must not use up its places. */
const FETCH_LIMIT = 100;

export interface LiveEventsQuery {
  myId: MemberId;
  community?: boolean;
}

/** The list that the server shows to everybody; null when it can't be had. */
export async function askOpenList(query: string, signal?: AbortSignal): Promise<Row[] | null> {
  const address = `${API_URL}/reward-market/live-events?${query}`;
  const { ok, data } = await fetchWithTimeout(address, { signal, cache: 'no-store' }, TIMEOUT_MS);
  if (!ok || !isRow(data) || data.ok !== true || !Array.isArray(data.events)) return null;
  return data.events.filter(isRow);
}

export const isApprovedAndLive = (event: Row): boolean =>
  event.isDbApproved === true && event.isLive === true && event.approvalStatus === 'approved';

async function askTestServer({ community }: LiveEventsQuery): Promise<Row[] | null> {
  const events = await askOpenList(`limit=${FETCH_LIMIT}${community ? '&kind=community' : ''}`);
  return events?.filter(isApprovedAndLive) ?? null;
}

async function askForHomeList({ myId }: LiveEventsQuery): Promise<unknown[] | null> {
  const options = { silentNetworkAlert: true, timeoutMs: TIMEOUT_MS, alertContext: 'reward_list' };
  const { ok, data } = await APIfetch('loadHomeEventList', { myId, isNationwide: true }, options);
  if (!ok || data?.success === false) return null;
  const marked = new Set(extractFavorEventIdList(data).map(textOf));
  return (
    extractEventList(data)
      ?.filter((event) => isRow(event) && readText(event, 'rm_state') === 'run')
      .map((event) => ({ ...(event as Row), isFavor: marked.has(eventIdOf(event)) })) ?? null
  );
}

/** Fails when the list can't be had; an empty list means that nothing is on. */
export async function loadLiveEvents(query: LiveEventsQuery): Promise<RewardMarketLiveEvent[]> {
  const rows = await (isTestServer ? askTestServer(query) : askForHomeList(query));
  if (!rows) throw new Error('live_events_unavailable');
  return filterOperationalInventoryRows(rows.filter(isRow))
    .filter((event) => !shouldExcludeFromRewardMarketTab(event))
    .map(toLiveEvent)
    .filter((event) => eventIdOf(event) && event.title && (!query.community || isCommunityConsumerEvent(event)));
}
