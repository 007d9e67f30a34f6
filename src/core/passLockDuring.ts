import { isPassableLockPasswordState } from './atoms/settings';
import { writeAtom } from './atoms/store';
import { currentSession, hasEnded } from './http/session';

/** The phone reports the return to the app a moment after a picker has answered. */
const GRACE_MS = 1000;

let latest = 0;

/**
 * Lets the member use a picker, the camera or a share sheet without being asked for the PIN when they come back. That
 * holds for this visit alone: a browser's picker never hides the app, and a later absence would go unlocked. If the
 * member logs out meanwhile the promise never settles, so that the next one doesn't get what they chose.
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
