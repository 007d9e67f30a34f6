import { idState } from '@/core/atoms/member';

import { logOutState, refreshTokenState, tokenState } from '@/core/atoms/session';
import { readAtom, resetAtom, resetSessionAtoms } from '@/core/atoms/store';
import { APIfetchLogout } from '@/core/http/endSession';
import { currentSession, isOpen, replaceTokens } from '@/core/http/session';
import { loadPairOfOtherTab } from '@/core/http/tokenPair';
import { tell } from '@/core/notice';
import { logOutSocketOff, reconnectNonAuthSocket } from '@/core/socket/connection';
import { LogOutSocketEmit } from '@/core/socket/emit';
import { clearAuthSessionOnly } from '@/core/storage/wipes';
import { messageOf } from '@/core/values/messageOf';
import { resetRoot } from '@/ui/navigation/rootNavigation';

let underWay: Promise<void> | undefined;

/**
 * The member's own logout, once however often they press. Fails when the stored session can't be deleted: the caller
 * says so and offers another try.
 */
export function userLogOut(): Promise<void> {
  underWay ??= logOut().finally(() => {
    underWay = undefined;
  });
  return underWay;
}

async function logOut(): Promise<void> {
  const { revoked } = await APIfetchLogout(readAtom(tokenState)).catch((error) => {
    console.log('[logout]', messageOf(error));
    return { revoked: false };
  });
  if (!revoked) console.warn('[LOGOUT_SERVER_REVOCATION_UNCONFIRMED]');
  LogOutSocketEmit();
  await endActiveSession();
  resetRoot('Login');
}

async function endActiveSession(): Promise<void> {
  logOutSocketOff();
  reconnectNonAuthSocket();
  resetSessionAtoms();
  await clearAuthSessionOnly();
}

/** A login on another device took the session over: there is nothing left to revoke. */
export async function duplicateLogout(): Promise<void> {
  if (await joinOtherTab()) return;
  await forceOut(
    async () => {
      await endActiveSession();
      resetRoot('Login');
    },
    '로그아웃',
    '타 기기에서 로그인하여 로그아웃 합니다.',
  );
}

/** Another tab of the same browser is no other device: this one goes on with the session that began there. */
async function joinOtherTab(): Promise<boolean> {
  const session = currentSession();
  const pair = await loadPairOfOtherTab(readAtom(refreshTokenState) ?? '', readAtom(idState));
  if (!pair || !isOpen(session)) return false;
  replaceTokens(session, pair);
  resetAtom(logOutState);
  return true;
}

export const refreshVerifyLogout = () =>
  forceOut(userLogOut, '로그인 만료', '로그인 정보 기한이 만료(14일)되어 로그아웃 합니다.');

/** Nobody may be left on an emptied Home without a word, whatever fails on the way out. */
async function forceOut(leave: () => Promise<void>, title: string, message: string): Promise<void> {
  try {
    await leave();
  } catch {
    // The stored session is still there, and must not log the member in again at once.
    resetRoot('Login', { forceLoginScreen: true });
  }
  void tell(title, message);
}
