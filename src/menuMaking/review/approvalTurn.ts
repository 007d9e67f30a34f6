import { perSession } from '@/core/http/session';
import { inSessionOrder } from '@/core/inOrder';
import { createTurn } from '@/core/turn';

/** One try to make a menu the kiosk's. It goes on after its page has closed, until a newer one takes its place. */
export interface ApprovalTurn {
  isOvertaken: () => boolean;
  /** Sends once what went before has arrived. Null when a newer turn has begun by then. */
  send: <T>(work: () => Promise<T>) => Promise<T | null>;
}

const beginTurn = perSession(createTurn);

/** A shop has one menu: what its owner approved last must never be followed by something older. */
export function beginApproval(): ApprovalTurn {
  const isLatest = beginTurn()();
  return {
    isOvertaken: () => !isLatest(),
    send: (work) => inSessionOrder('menu approval', async () => (isLatest() ? work() : null)),
  };
}
