import { logOutState } from '@/core/atoms/session';
import { forgetMember, readAtom, resetAtom, resetSessionAtoms } from '@/core/atoms/store';
import { logoutType } from '@/core/constants/session';
import { APIfetchLogout } from '@/core/http/endSession';
import { followStoredSession } from '@/core/http/session';
import { tell } from '@/core/notice';
import { logOutSocketOff, reconnectNonAuthSocket } from '@/core/socket/connection';
import { LogOutSocketEmit } from '@/core/socket/emit';
import { loadStoredSession } from '@/core/storage/storedSession';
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
  const { revoked } = await APIfetchLogout().catch((error) => {
    console.log('[logout]', messageOf(error));
    return { revoked: false };
  });
  if (!revoked) console.warn('[LOGOUT_SERVER_REVOCATION_UNCONFIRMED]');
  LogOutSocketEmit();
  await endActiveSession();
  resetRoot('Login');
}

function leaveChat(): void {
  logOutSocketOff();
  reconnectNonAuthSocket();
}

async function endActiveSession(): Promise<void> {
  leaveChat();
  try {
    // Before the atoms are empty: they tell whose session it is.
    await clearAuthSessionOnly();
  } finally {
    resetSessionAtoms();
  }
}

/** A login on another device took the session over: there is nothing left to revoke. */
export async function duplicateLogout(): Promise<void> {
  // Another tab of the same browser is no other device: this one goes on with the session that began there.
  if (await followStoredSession()) return resetAtom(logOutState);
  if (readAtom(logOutState) === logoutType.otherTab) return;
  await forceOut(
    async () => {
      await endActiveSession();
      resetRoot('Login');
    },
    '로그아웃',
    '타 기기에서 로그인하여 로그아웃 합니다.',
  );
}

/**
 * In another tab the member has logged out, or somebody else in. What is stored is no longer this tab's to change, so it
 * only forgets. The login screen goes on with the session that it finds.
 */
export async function otherTabLogout(): Promise<void> {
  leaveChat();
  forgetMember();
  resetRoot('Login');
  if (!(await loadStoredSession())) void tell('로그아웃', '이 브라우저의 다른 탭에서 로그아웃했어요.');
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
