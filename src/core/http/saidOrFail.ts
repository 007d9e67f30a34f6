import type { Reply } from '@/core/wire/reply';
import { NO_ANSWER } from './failureReason';

/** What the server said, for work that fails with a code: that of its refusal, or `otherwise`. */
export function saidOrFail<Said>(reply: Reply<Said, string>, otherwise: string): Said {
  if (reply.is === 'done') return reply.said;
  if (reply.is === 'unknown') throw new Error(reply.lost ? NO_ANSWER : otherwise);
  throw new Error(reply.why === 'other' ? otherwise : reply.why);
}
