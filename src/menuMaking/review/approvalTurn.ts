import { perSession } from '@/core/http/session';
import { inOrderOfTabs, inSessionOrder } from '@/core/inOrder';
import { createTurn } from '@/core/turn';

/** Changes of the kiosk's menu, one after the other in all tabs: each has to begin from what the one before has left. */
export const inApprovalOrder = <T>(work: () => Promise<T>): Promise<T> =>
  inSessionOrder('menu approval', () => inOrderOfTabs('menu-approval', work));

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
    send: (work) => inApprovalOrder(async () => (isLatest() ? work() : null)),
  };
}
