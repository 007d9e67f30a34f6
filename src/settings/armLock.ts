import { restoreKeptAtoms } from '@/core/atoms/kept';
import { isPassPasswordState, isSetScreenLockState, lockPasswordState, wrongPinsState } from '@/core/atoms/settings';
import { readAtom, resetAtom, writeAtom } from '@/core/atoms/store';
import { loadLockPassword } from '@/core/storage/settings';

/**
 * Turns the screen lock on, with a new PIN. False when another tab of the browser has set one that nobody has typed in
 * this tab: the lock asks for it first.
 */
export async function armLock(pin: readonly number[]): Promise<boolean> {
  await restoreKeptAtoms();
  if (readAtom(isSetScreenLockState) && !readAtom(isPassPasswordState)) return false;
  // Passed before it is armed, because a member who has just chosen the PIN isn't asked for it.
  writeAtom(isPassPasswordState, true);
  writeAtom(lockPasswordState, [...pin]);
  // Those were tries at the former one.
  resetAtom(wrongPinsState);
  // The other tabs hear of the lock once they can know its PIN.
  await loadLockPassword();
  writeAtom(isSetScreenLockState, true);
  return true;
}
