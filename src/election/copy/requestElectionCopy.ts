import { parseBody } from '@/core/http/answer';
import { askQuietly } from '@/core/http/askQuietly';
import { isRow, type Row } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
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
  const { status, data } = await askQuietly(
    'recommendElectionCopyFromGPT',
    { copyType, context, traceId: `${trace}_${Date.now()}` },
    timeoutMs,
  );
  const answer = typeof data === 'string' ? parseBody(data) : data;
  return status === httpStatusCode.SUCCESS && isRow(answer) ? answer : {};
}
