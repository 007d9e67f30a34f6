import { API_URL } from '@/core/config/services';
import type { EventId } from '@/core/records/event';
import { toValidDate } from '@/core/values/dates';
import { firstPresent, type Row, readList, readText, textOf } from '@/core/values/read';
import { askOpenList, isApprovedAndLive } from '@/event/liveEvents';

/** The live event that the start guide shows, and leads to at its end. */
export interface ApprovedMediaSelection {
  eventId: EventId;
  title: string;
  urls: string[];
  /** Whether the event says when its pictures were last approved or changed. */
  hasVerifiedTimestamp: boolean;
}

const approvedTime = (event: Row): number =>
  toValidDate(firstPresent(event, 'mediaUpdatedAt', 'updatedAt', 'approvedAt', 'createdAt'))?.getTime() ?? 0;

/** Pictures of the server that we talk to anyway are as safe as its list. */
const isSecure = (address: string) => /^https:\/\//i.test(address) || address.startsWith(`${API_URL}/`);

const picturesOf = (event: Row): string[] => [
  ...new Set([...readList(event, 'imageUrls'), event.mainImageUrl, event.thumbnailUrl].map(textOf).filter(isSecure)),
];

/** The newest event that has a picture to show. */
export function selectOnboardingApprovedMedia(events: readonly Row[] = []): ApprovedMediaSelection | null {
  const shown = events
    .filter((event) => isApprovedAndLive(event) && firstPresent(event, 'rmId') !== undefined)
    .map((event) => ({ event, time: approvedTime(event), urls: picturesOf(event) }))
    .sort((a, b) => b.time - a.time)
    .find(({ urls }) => urls.length > 0);
  if (!shown) return null;
  const { event, time, urls } = shown;
  const title = readText(event, 'title') || '승인 이벤트';
  return { eventId: event.rmId as EventId, title, urls, hasVerifiedTimestamp: time > 0 };
}

/** Null when nothing can be shown. Fails when the list can't be had. */
export async function loadApprovedMedia(signal: AbortSignal): Promise<ApprovedMediaSelection | null> {
  const events = await askOpenList('limit=10', signal);
  if (!events) throw new Error('live_events_unavailable');
  return selectOnboardingApprovedMedia(events);
}
