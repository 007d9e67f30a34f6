import { isPassableLockPasswordState, isPassPasswordState, isSetScreenLockState } from './atoms/settings';
import { readAtom, subscribe, writeAtom } from './atoms/store';

/** Whether the PIN has still to be typed before anybody sees the app. */
export const isLocked = (): boolean => readAtom(isSetScreenLockState) && !readAtom(isPassPasswordState);

/** Android may close and draw the app anew while its code, and with it the PIN that was typed, lives on. */
export function lockForStart(): void {
  writeAtom(isPassPasswordState, false);
  writeAtom(isPassableLockPasswordState, false);
}

export function watchUnlocking(listener: () => void): () => void {
  let wasLocked = isLocked();
  return subscribe(() => {
    const hasOpened = wasLocked && !isLocked();
    wasLocked = isLocked();
    if (hasOpened) listener();
  });
}
