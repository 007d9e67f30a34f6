import { perSession } from '@/core/http/session';

/** One try to make a menu the kiosk's. It goes on after its page has closed, until a newer one takes its place. */
export interface ApprovalTurn {
  isOvertaken: () => boolean;
  /** Sends once what went before has arrived. Null when a newer turn has begun by then. */
  send: <T>(work: () => Promise<T>) => Promise<T | null>;
}

const approvals = perSession(() => ({ begun: 0, sending: Promise.resolve<unknown>(null) }));

/** A shop has one menu: what its owner approved last must never be followed by something older. */
export function beginApproval(): ApprovalTurn {
  const all = approvals();
  all.begun += 1;
  const own = all.begun;
  const isOvertaken = () => own !== all.begun;
  return {
    isOvertaken,
    send: (work) => {
      const sent = all.sending.then(() => (isOvertaken() ? null : work()));
      all.sending = sent.catch(() => {});
      return sent;
    },
  };
}
