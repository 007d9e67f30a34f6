import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { callServer } from '@/core/http/callServer';
import type { Coordinate } from '@/core/records/place';
import type { Row } from '@/core/values/read';
import { parseElectionMetaLoose } from '@/event/candidates/electionRow';
import { filterOperationalInventoryRows } from '@/event/eventInventory';
import { isRegionCommunicationUserRow } from '@/event/eventKind';
import { type EventPageModel, isEventOver, readEvent } from '@/event/eventRecord';
import { resolveAdvertiserReviewStatus } from '@/event/reviewStatus';

function isVisibleRegionCommunicationRow(row: Row): boolean {
  const meta = parseElectionMetaLoose(row);
  return !(meta?.inventoryHidden === true || meta?.tabInventoryHidden === true || meta?.exposureEnabled === false);
}

type Rows = Promise<Row[] | null>;

async function fetchHomeRegionCommunicationRows(coordinate: Coordinate | null, isNationwide: boolean): Rows {
  const query = { coordinate, isNationwide, myId: readAtom(idState), traceId: `region-comm-home-${Date.now()}` };
  const reply = await callServer('loadHomeEventList', query, { timeoutMs: 30_000 });
  return reply.is === 'done' ? filterOperationalInventoryRows(reply.said.events) : null;
}

/** Members see their own events at once, others only once they are approved. */
async function fetchMyRegionCommunicationRows(): Rows {
  const options = { timeoutMs: 20_000 };
  const reply = await callServer('loadMyEventList', { myId: readAtom(idState) }, options);
  return reply.is === 'done' ? reply.said : null;
}

/** What reviewers sent back is no news, not even for its author. */
const isOpenOrAwaited = (event: EventPageModel): boolean =>
  ['green', 'amber'].includes(resolveAdvertiserReviewStatus(event.review).tone) && !isEventOver(event);

export interface RegionCommunicationUserEventsResult {
  /** False when a list couldn't be had: then there may be more than these. */
  ok: boolean;
  events: EventPageModel[];
}

/** What members have told around a place, and what the member has registered themselves. */
export async function loadRegionCommunicationUserEvents(
  coordinate: Coordinate | null,
  isNationwide: boolean,
): Promise<RegionCommunicationUserEventsResult> {
  const lists = await Promise.all([
    fetchHomeRegionCommunicationRows(coordinate, isNationwide),
    fetchMyRegionCommunicationRows(),
  ]);
  const events = lists
    .flatMap((rows) => rows ?? [])
    .filter((row) => isRegionCommunicationUserRow(row) && isVisibleRegionCommunicationRow(row))
    .map(readEvent)
    .filter(({ rmId }) => rmId !== undefined);
  // The author's own list knows more of an event, and takes the place of what the other says.
  const byId = new Map(events.map((event) => [String(event.rmId), event]));
  return { ok: !lists.includes(null), events: [...byId.values()].filter(isOpenOrAwaited) };
}
