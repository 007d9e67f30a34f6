import { askQuietly } from '@/core/http/askQuietly';
import type { EventMediaCapabilities } from '@/core/wire/rest/madeMedia';
import { heard } from './heard';

/** What the server can make; nothing where it refuses to say, null where it wasn't heard. */
export async function loadMediaCapabilities(): Promise<Partial<EventMediaCapabilities> | null> {
  const answer = await heard(askQuietly('ai/event-media-capabilities', {}, 15_000));
  return answer && ((answer.ok && answer.data) || {});
}
