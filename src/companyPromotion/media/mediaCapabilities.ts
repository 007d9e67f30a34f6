import { APIfetch } from '@/core/http/calls';
import type { EventMediaCapabilities } from '@/core/wire/rest/madeMedia';

/** What the server can make; null where it doesn't say. Fails only when no answer comes. */
export async function loadMediaCapabilities(): Promise<Partial<EventMediaCapabilities> | null> {
  const options = { silentNetworkAlert: true, timeoutMs: 15_000 };
  const { ok, data } = await APIfetch('ai/event-media-capabilities', {}, options);
  return ok ? data : null;
}
