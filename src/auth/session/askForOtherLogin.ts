import { isDuplicateLoginState } from '@/core/atoms/session';
import { readAtom, resetAtom, subscribe } from '@/core/atoms/store';
import type { MemberId } from '@/core/records/member';
import { checkIsDuplicateLoginSocketEmit } from '@/core/socket/emit';

const ANSWER_LIMIT_MS = 12_000;

/** Asks the chat server whether another device holds the member's session. */
export function askForOtherLogin(myId: MemberId): Promise<boolean | 'unreachable' | 'late'> {
  resetAtom(isDuplicateLoginState);
  try {
    checkIsDuplicateLoginSocketEmit(myId);
  } catch {
    return Promise.resolve('unreachable');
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
