import { API_URL } from '@/core/config/services';
import type { EventId } from '@/core/records/event';
import type { EventPageModel } from '@/event/eventRecord';
import { loadOpenEvents } from '@/event/liveEvents';

/** The live event that the start guide shows, and leads to at its end. */
export interface ApprovedMediaSelection {
  eventId: EventId;
  title: string;
  urls: string[];
  /** Whether the event says when its pictures were last approved or changed. */
  hasVerifiedTimestamp: boolean;
}

/** Pictures of the server that we talk to anyway are as safe as its list. */
const isSecure = (address: string) => /^https:\/\//i.test(address) || address.startsWith(`${API_URL}/`);

/** The guide promises points: news and candidates pay none. */
const isRewarded = ({ electionMode, isCommunity, reward }: EventPageModel) =>
  !electionMode && !isCommunity && reward.reward_point > 0;

/** The newest event that pays and has a picture to show. */
export function selectOnboardingApprovedMedia(events: readonly EventPageModel[]): ApprovedMediaSelection | null {
  const [shown] = events
    .filter(isRewarded)
    .flatMap(({ rmId, title, pictures, mediaChangedAt }) => {
      const urls = pictures.filter(isSecure);
      return rmId !== undefined && urls.length > 0 ? { eventId: rmId, title, urls, time: mediaChangedAt ?? 0 } : [];
    })
    .sort((a, b) => b.time - a.time);
  if (!shown) return null;
  const { time, ...selection } = shown;
  return { ...selection, title: selection.title || '승인 이벤트', hasVerifiedTimestamp: time > 0 };
}

/** Null when nothing can be shown. Fails when the list can't be had. */
export const loadApprovedMedia = async (signal: AbortSignal): Promise<ApprovedMediaSelection | null> =>
  selectOnboardingApprovedMedia(await loadOpenEvents(10, signal));
