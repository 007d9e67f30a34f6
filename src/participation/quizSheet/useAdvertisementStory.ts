import { askQuietly } from '@/core/http/askQuietly';
import { useAnswer } from '@/core/loading';
import type { MemberId } from '@/core/records/member';
import { messageOf } from '@/core/values/messageOf';
import { type Row, readList, readRecord, readText } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';

const STORY_TIMEOUT_MS = 15_000;
const TAG = '[ADVERTISEMENT_PLAYER]';

async function loadAdvertisementStory(eventId: number, userId?: MemberId): Promise<Row | null> {
  const request = { eventId, userId, platform: 'rn' } as const;
  try {
    const reply = await askQuietly('reward-market/event-advertisement', request, STORY_TIMEOUT_MS);
    const isGiven = reply.status === httpStatusCode.SUCCESS && reply.data?.success === true;
    const story = isGiven ? readRecord(reply.data, 'data') : null;
    const scenes = readList(story, 'scenes').length;
    if (scenes > 0) {
      console.log(TAG, 'started', { storyVersion: readText(story, 'storyVersion'), scenes });
      return story;
    }
    console.log(TAG, 'fallback', { reason: story ? 'empty_scenes' : 'api_error', status: reply.status });
  } catch (error) {
    console.log(TAG, 'fallback', { reason: messageOf(error) || 'fetch_failed' });
  }
  return null;
}

/** The server's story of an event: undefined while it is on its way, null when there is none to show. */
export function useAdvertisementStory(eventId: number | null, userId?: MemberId): Row | null | undefined {
  const [story] = useAnswer(`${eventId} ${userId}`, async () =>
    eventId === null ? null : loadAdvertisementStory(eventId, userId),
  );
  return eventId === null ? null : story;
}
