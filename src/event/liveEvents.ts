import { liveEventSource } from '@/core/config/abilities';
import { callServer, readAsGuest } from '@/core/http/callServer';
import type { MemberId } from '@/core/records/member';
import { type Row, readText } from '@/core/values/read';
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
const eventRowsOf = (rows: Row[]): Row[] | null =>
  rows.length === 0 || rows.some((row) => isNamed(readEvent(row))) ? rows : null;

/** The approved events that the server shows to everybody; null when they can't be had. */
async function askOpenList(query: Record<string, string>, signal?: AbortSignal): Promise<Row[] | null> {
  const reply = await readAsGuest('reward-market/live-events', query, { signal, timeoutMs: TIMEOUT_MS });
  return reply.is === 'done' ? (eventRowsOf(reply.said)?.filter(isApprovedAndLive) ?? null) : null;
}

const isApprovedAndLive = (event: Row): boolean =>
  event.isDbApproved === true && event.isLive === true && event.approvalStatus === 'approved';

const askOpenEvents = ({ community }: LiveEventsQuery) =>
  askOpenList({ limit: String(FETCH_LIMIT), ...(community && { kind: 'community' }) });

/** The newest of them, for somebody who may not be a member yet. Fails when they can't be had. */
export async function loadOpenEvents(limit: number, signal: AbortSignal): Promise<EventPageModel[]> {
  const rows = await askOpenList({ limit: String(limit) }, signal);
  if (!rows) throw new Error('live_events_unavailable');
  return rows.map(readEvent);
}

async function askForHomeList({ myId }: LiveEventsQuery): Promise<Row[] | null> {
  const options = { timeoutMs: TIMEOUT_MS };
  const reply = await callServer('loadHomeEventList', { myId, isNationwide: true }, options);
  if (reply.is !== 'done') return null;
  const { events, marked } = reply.said;
  return (
    eventRowsOf(events)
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
