import { isPassableLockPasswordState } from './atoms/settings';
import { writeAtom } from './atoms/store';
import { currentSession, hasEnded } from './http/session';

/** The phone reports the return to the app a moment after a picker has answered. */
const GRACE_MS = 1000;

let latest = 0;

/**
 * Hands the member to a picker, the camera or a share sheet without asking for the PIN when they come back.
 * The pass ends with it, or a later absence of any length would go unlocked: in a browser a picker never hides the app.
 * Once the session has ended whoever waits for the member never goes on: what they chose is nothing to the next one.
 */
export async function passLockDuring<T>(visit: () => Promise<T>): Promise<T> {
  latest += 1;
  const mine = latest;
  const session = currentSession();
  writeAtom(isPassableLockPasswordState, true);
  try {
    const brought = await visit();
    return hasEnded(session) ? new Promise(() => {}) : brought;
  } finally {
    setTimeout(() => mine === latest && writeAtom(isPassableLockPasswordState, false), GRACE_MS);
  }
}
