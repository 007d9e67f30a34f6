import { lockAcrossTabs } from '@/platform/otherTabs';
import { perSession } from './http/session';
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

/** Only a call whose member has left takes longer, and holds up nobody. */
const TURN_MS = 20_000;

/** The same among all tabs of the browser, for work that asks the server. */
export function inOrderOfTabs<Outcome>(name: string, work: () => Promise<Outcome>): Promise<Outcome> {
  return new Promise<Outcome>((resolve, reject) => {
    const turn = lockAcrossTabs(name, async () => {
      const end = work();
      end.then(resolve, reject);
      await withTimeout(end, TURN_MS).catch(() => {});
    });
    turn.catch(reject);
  });
}

/** Ends once all work that `inOrder` has been given so far is done. */
export async function untilInOrder(): Promise<void> {
  await Promise.allSettled(ofApp.values());
}
