/*
 * Connects to the chat server, asks it about another login and waits for the answer to land in
 * isDuplicateLoginState. The result is that answer, 'unreachable' when asking throws, or 'late'
 * when no answer comes in time.
 */
import { isDuplicateLoginState } from '@/core/atoms/session';
import { readAtom, resetAtom, subscribe } from '@/core/atoms/store';
import type { MemberId } from '@/core/records/member';
import { ConnectSocket, isSocketConnected } from '@/core/socket/connection';
import { checkIsDuplicateLoginSocketEmit } from '@/core/socket/emit';
import { wait } from '@/core/wait';

/**
 * Counts twice: up to 12 s for the connection, then up to 12 s for the answer.
 */
const ANSWER_LIMIT_MS = 12_000;

/** At the start of the app the connection is still being made. */
async function waitForConnection(): Promise<void> {
  const limit = Date.now() + ANSWER_LIMIT_MS;
  ConnectSocket();
  while (!isSocketConnected() && Date.now() < limit) await wait(100);
}

/** Asks the chat server whether another device holds the member's session. */
export async function askForOtherLogin(myId: MemberId): Promise<boolean | 'unreachable' | 'late'> {
  await waitForConnection();
  // Clears an earlier answer, which would otherwise be taken for this one.
  resetAtom(isDuplicateLoginState);
  try {
    checkIsDuplicateLoginSocketEmit(myId);
  } catch {
    return 'unreachable';
  }
  return new Promise((resolve) => {
    const finish = (answer: boolean | 'late') => {
      clearTimeout(timer);
      stop();
      resetAtom(isDuplicateLoginState);
      resolve(answer);
    };
    const timer = setTimeout(() => finish('late'), ANSWER_LIMIT_MS);
    const stop = subscribe(() => {
      const answer = readAtom(isDuplicateLoginState);
      if (answer !== '') finish(answer);
    });
  });
}
