import { callServer } from '@/core/http/callServer';
import type { Row } from '@/core/values/read';
import type { CSElectionCopy } from '@/core/wire/rest/elections';

interface Asked {
  timeoutMs?: number;
  /** Tells in the server's log who asked. */
  trace?: string;
}

/**
 * Has a text about a candidate written. An answer that can't be read is an empty one: each caller has texts of its own
 * to fall back on. Fails when no answer comes; the member isn't told.
 */
export async function requestElectionCopy(
  copyType: CSElectionCopy['copyType'],
  context: CSElectionCopy['context'],
  { timeoutMs = 25_000, trace = 'eai' }: Asked = {},
): Promise<Row> {
  const body = { copyType, context, traceId: `${trace}_${Date.now()}` };
  const reply = await callServer('recommendElectionCopyFromGPT', body, { timeoutMs });
  if (reply.is === 'unknown' && reply.lost) throw reply.failure;
  return reply.is === 'done' ? reply.said : {};
}
