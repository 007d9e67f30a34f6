import { isPassPasswordState, isSetScreenLockState } from './atoms/settings';
import { readAtom, subscribe } from './atoms/store';

/** Whether the PIN has still to be typed before anybody sees the app. */
export const isLocked = (): boolean => readAtom(isSetScreenLockState) && !readAtom(isPassPasswordState);

export function watchUnlocking(listener: () => void): () => void {
  let wasLocked = isLocked();
  return subscribe(() => {
    const hasOpened = wasLocked && !isLocked();
    wasLocked = isLocked();
    if (hasOpened) listener();
  });
}
