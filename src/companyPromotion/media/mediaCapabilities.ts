import { callServer } from '@/core/http/callServer';
import type { EventMediaCapabilities } from '@/core/wire/rest/madeMedia';

/** What the server can make; nothing where it refuses to say, null where it wasn't heard. */
export async function loadMediaCapabilities(): Promise<Partial<EventMediaCapabilities> | null> {
  const reply = await callServer('ai/event-media-capabilities', {}, { timeoutMs: 15_000 });
  if (reply.is === 'unknown') return null;
  return reply.is === 'done' ? reply.said : {};
}
