import { isPassableLockPasswordState } from './atoms/settings';
import { writeAtom } from './atoms/store';

/** The phone reports the return to the app a moment after a picker has answered. */
const GRACE_MS = 1000;

let latest = 0;

/**
 * Hands the member to a picker, the camera or a share sheet without asking for the PIN when they come back.
 * The pass ends with it, or a later absence of any length would go unlocked: in a browser a picker never hides the app.
 */
export async function passLockDuring<T>(visit: () => Promise<T>): Promise<T> {
  latest += 1;
  const mine = latest;
  writeAtom(isPassableLockPasswordState, true);
  try {
    return await visit();
  } finally {
    setTimeout(() => mine === latest && writeAtom(isPassableLockPasswordState, false), GRACE_MS);
  }
}
