import { lockAcrossTabs } from '@/platform/otherTabs';
import { subscribe } from './atoms/store';
import { currentSession, hasEnded, perSession, type Session } from './http/session';
import { withTimeout } from './wait';

type Line = Map<string, Promise<unknown>>;

function standIn<Outcome>(line: Line, name: string, work: () => Promise<Outcome>): Promise<Outcome> {
  const next = (line.get(name) ?? Promise.resolve()).then(work, work);
  line.set(name, next);
  const forget = () => {
    if (line.get(name) === next) line.delete(name);
  };
  next.then(forget, forget);
  return next;
}

const ofApp: Line = new Map();
const ofSession = perSession((): Line => new Map());

/** Work under one name runs one after the other, in the order in which it was asked for. A failure holds nothing up. */
export const inOrder = <Outcome>(name: string, work: () => Promise<Outcome>): Promise<Outcome> =>
  standIn(ofApp, name, work);

/**
 * The same for work that asks the server, or waits for anything else that never settles once the member has left: the
 * next session doesn't wait for it.
 */
export const inSessionOrder = <Outcome>(name: string, work: () => Promise<Outcome>): Promise<Outcome> =>
  standIn(ofSession(), name, work);

/** Whatever takes longer holds up nobody. */
const TURN_MS = 20_000;

/** Ends with the work or, before that, with the session: from then on its calls never settle. */
async function untilDone(work: Promise<unknown>, session: Session): Promise<void> {
  let forget = () => {};
  const left = new Promise<void>((resolve) => {
    forget = subscribe(() => hasEnded(session) && resolve());
  });
  await Promise.race([left, withTimeout(work, TURN_MS).catch(() => {})]);
  forget();
}

/** The same among all tabs of the browser, for work that asks the server. */
export function inOrderOfTabs<Outcome>(name: string, work: () => Promise<Outcome>): Promise<Outcome> {
  const session = currentSession();
  return new Promise<Outcome>((resolve, reject) => {
    const turn = lockAcrossTabs(name, async () => {
      // Whoever has left while they waited for their turn does nothing in the next member's name.
      if (hasEnded(session)) return;
      const end = work();
      end.then(resolve, reject);
      await untilDone(end, session);
    });
    turn.catch(reject);
  });
}

/** Ends once all work that `inOrder` has been given so far is done. */
export async function untilInOrder(): Promise<void> {
  await Promise.allSettled(ofApp.values());
}
