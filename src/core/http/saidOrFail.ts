import type { Reply } from '@/core/wire/reply';

/** What the server said, for work that fails: as the call did, with the refusal's own code, or with `otherwise`. */
export function saidOrFail<Said>(reply: Reply<Said, string>, otherwise: string): Said {
  if (reply.is === 'done') return reply.said;
  if (reply.is === 'unknown' && reply.lost) throw reply.failure;
  throw new Error(reply.is === 'refused' && reply.why !== 'other' ? reply.why : otherwise);
}
