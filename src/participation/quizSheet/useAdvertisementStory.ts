import { callServer } from '@/core/http/callServer';
import { useAnswer } from '@/core/loading';
import type { MemberId } from '@/core/records/member';
import { type Row, readList, readText } from '@/core/values/read';

const STORY_TIMEOUT_MS = 15_000;
const TAG = '[ADVERTISEMENT_PLAYER]';

async function loadAdvertisementStory(eventId: number, userId?: MemberId): Promise<Row | null> {
  const request = { eventId, userId, platform: 'rn' } as const;
  const options = { timeoutMs: STORY_TIMEOUT_MS };
  const reply = await callServer('reward-market/event-advertisement', request, options);
  const story = reply.is === 'done' ? reply.said : null;
  const scenes = readList(story, 'scenes').length;
  if (scenes > 0) {
    console.log(TAG, 'started', { storyVersion: readText(story, 'storyVersion'), scenes });
    return story;
  }
  console.log(TAG, 'fallback', { reason: story ? 'empty_scenes' : 'api_error' });
  return null;
}

/** The server's story of an event: undefined while it is on its way, null when there is none to show. */
export function useAdvertisementStory(eventId: number | null, userId?: MemberId): Row | null | undefined {
  const [story] = useAnswer(`${eventId} ${userId}`, async () =>
    eventId === null ? null : loadAdvertisementStory(eventId, userId),
  );
  return eventId === null ? null : story;
}
