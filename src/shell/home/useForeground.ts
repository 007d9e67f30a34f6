import { useEffect } from 'react';
import { isProcessBackgroundDataState, unconfirmChatIdsState } from '@/core/atoms/chat';
import { isPassableLockPasswordState, isPassPasswordState } from '@/core/atoms/settings';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { ConnectSocket, DisconnectSocket, IsDisconnectedSocket } from '@/core/socket/connection';
import { sendLastMessageCnt } from '@/core/socket/emit';
import { watchForeground } from '@/platform/foreground';
import { isQuestionOpen } from '@/platform/question';

/** A shorter absence is no reason to ask for the PIN. */
const LOCK_AFTER_MS = 3000;

/** Locks the screen again, unless the member was sent away on purpose: to a picker, the camera or another app. */
function lockAgain(): void {
  if (readAtom(isPassableLockPasswordState)) writeAtom(isPassableLockPasswordState, false);
  else writeAtom(isPassPasswordState, false);
}

/** Leaves the chat server while the app is away, and takes up the connection and the screen lock on its return. */
export function useForeground(): void {
  useEffect(() => {
    let leftAt: number | undefined;

    return watchForeground((inFront) => {
      if (!inFront) {
        leftAt = isQuestionOpen() ? undefined : Date.now();
        writeAtom(isProcessBackgroundDataState, false);
        sendLastMessageCnt(readAtom(unconfirmChatIdsState));
        DisconnectSocket();
        return;
      }
      if (leftAt !== undefined && Date.now() - leftAt > LOCK_AFTER_MS) lockAgain();
      leftAt = undefined;
      if (IsDisconnectedSocket()) ConnectSocket();
    });
  }, []);
}
