import { listRow } from '../eventRow.ts';
import { eventsOf, type StoredEvent } from '../events.ts';
import { type Family, ok, post } from '../family.ts';

function reviewOf({ state, rejectReason }: StoredEvent) {
  if (rejectReason) return { status: 'rejected', review_status: 'rejected', reject_reason: rejectReason };
  const isWaiting = state === 'pending' || state === 'judge';
  return isWaiting
    ? { status: 'pending', review_status: 'pending_review' }
    : { status: 'approved', review_status: 'approved' };
}

export const family: Family = {
  endpoints: [
    post('loadMyEventList', ({ db, member, origin }) => {
      const own = eventsOf(db, member?.mb_id ?? 0);
      return ok({
        myEventList: own.map((event) => ({
          ...listRow(event, origin),
          ...reviewOf(event),
          rm_host: event.host,
          createdAt: event.registeredAt,
        })),
      });
    }),
  ],
};
