import { liveEventSource } from '@/core/config/abilities';
import { API_URL } from '@/core/config/services';
import { askQuietly } from '@/core/http/askQuietly';
import { extractEventList, extractFavorEventIdList } from '@/core/http/lists';
import { fetchWithTimeout } from '@/core/http/request';
import type { MemberId } from '@/core/records/member';
import { isRow, type Row, readText, textOf } from '@/core/values/read';
import { shouldExcludeFromRewardMarketTab } from './candidates/electionRow';
import { filterOperationalInventoryRows } from './eventInventory';
import { eventIdOf } from './eventKind';
import { type EventPageModel, readEvent } from './eventRecord';

const TIMEOUT_MS = 10_000;
/** Far more than a section begins with: what it leaves out must not use up its places. */
const FETCH_LIMIT = 100;

export interface LiveEventsQuery {
  myId: MemberId;
  community?: boolean;
}

const isNamed = ({ rmId, title }: EventPageModel): boolean => rmId !== undefined && title !== '';

/** Null also for a list in which nothing is an event: it doesn't say that none is on. */
function eventRowsOf(list: unknown): Row[] | null {
  if (!Array.isArray(list)) return null;
  const rows = list.filter(isRow);
  return list.length === 0 || rows.some((row) => isNamed(readEvent(row))) ? rows : null;
}

/** The approved events that the server shows to everybody; null when they can't be had. */
async function askOpenList(query: string, signal?: AbortSignal): Promise<Row[] | null> {
  const address = `${API_URL}/reward-market/live-events?${query}`;
  const { ok, data } = await fetchWithTimeout(address, { signal, cache: 'no-store' }, TIMEOUT_MS);
  if (!ok || !isRow(data) || data.ok !== true) return null;
  return eventRowsOf(data.events)?.filter(isApprovedAndLive) ?? null;
}

const isApprovedAndLive = (event: Row): boolean =>
  event.isDbApproved === true && event.isLive === true && event.approvalStatus === 'approved';

const askOpenEvents = ({ community }: LiveEventsQuery) =>
  askOpenList(`limit=${FETCH_LIMIT}${community ? '&kind=community' : ''}`);

/** The newest of them, for somebody who may not be a member yet. Fails when they can't be had. */
export async function loadOpenEvents(limit: number, signal: AbortSignal): Promise<EventPageModel[]> {
  const rows = await askOpenList(`limit=${limit}`, signal);
  if (!rows) throw new Error('live_events_unavailable');
  return rows.map(readEvent);
}

async function askForHomeList({ myId }: LiveEventsQuery): Promise<Row[] | null> {
  const { ok, data } = await askQuietly('loadHomeEventList', { myId, isNationwide: true }, TIMEOUT_MS);
  if (!ok || data?.success === false) return null;
  const marked = extractFavorEventIdList(data)?.map(textOf);
  return (
    eventRowsOf(extractEventList(data))
      ?.filter((event) => readText(event, 'rm_state') === 'run')
      .map((event) => ({ ...event, isFavor: marked?.includes(eventIdOf(event)) })) ?? null
  );
}

/** Fails when the list can't be had; an empty list means that nothing is on. */
export async function loadLiveEvents(query: LiveEventsQuery): Promise<EventPageModel[]> {
  const rows = await (liveEventSource === 'everybody' ? askOpenEvents(query) : askForHomeList(query));
  if (!rows) throw new Error('live_events_unavailable');
  return filterOperationalInventoryRows(rows)
    .filter((row) => !shouldExcludeFromRewardMarketTab(row))
    .map(readEvent)
    .filter((event) => isNamed(event) && (!query.community || event.isCommunity));
}
