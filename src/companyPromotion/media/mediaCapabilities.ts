import { askQuietly } from '@/core/http/askQuietly';
import type { EventMediaCapabilities } from '@/core/wire/rest/madeMedia';

/** What the server can make; null where it doesn't say. Fails only when no answer comes. */
export async function loadMediaCapabilities(): Promise<Partial<EventMediaCapabilities> | null> {
  const { ok, data } = await askQuietly('ai/event-media-capabilities', {}, 15_000);
  return ok ? data : null;
}
