import { doubtOwner } from '@/auth/login/quickStart';
import { idState } from '@/core/atoms/member';
import { logOutState } from '@/core/atoms/session';
import { forgetMember, readAtom, resetAtom, resetSessionAtoms } from '@/core/atoms/store';
import { logoutType, type SessionEnd } from '@/core/constants/session';
import { APIfetchLogout } from '@/core/http/endSession';
import { followStoredSession } from '@/core/http/followSession';
import { closeSession, currentSession, sessionToken } from '@/core/http/session';
import { tell } from '@/core/notice';
import { logOutSocketOff, reconnectNonAuthSocket } from '@/core/socket/connection';
import { DeletePushTokenSocketEmit, LogOutSocketEmit } from '@/core/socket/emit';
import { clearAuthSessionOnly, clearLoginCredentials, type EndedSession } from '@/core/storage/lastLogin';
import { loadSessionEnd, loadStoredSession } from '@/core/storage/storedSession';
import { resetRoot } from '@/ui/navigation/rootNavigation';

let underWay: Promise<void> | undefined;

/**
 * The member's own logout, once however often they press. Fails when the stored session can't be deleted: the caller
 * says so and offers another try.
 */
export const userLogOut = () => logOutOnce();

function logOutOnce(ended?: EndedSession): Promise<void> {
  underWay ??= logOut(ended).finally(() => {
    underWay = undefined;
  });
  return underWay;
}

async function logOut(ended?: EndedSession): Promise<void> {
  await endSession(ended);
  resetRoot('Login');
}

async function endSession(ended?: EndedSession): Promise<void> {
  // Before the session is revoked, with which the server ends the connection.
  DeletePushTokenSocketEmit({ myId: readAtom(idState) });
  LogOutSocketEmit();
  try {
    const { revoked } = await APIfetchLogout(ended);
    if (!revoked) console.warn('[LOGOUT_SERVER_REVOCATION_UNCONFIRMED]');
  } finally {
    leaveChat();
    resetSessionAtoms();
  }
}

/**
 * The member has a new password: whatever this phone knew of their login is outdated, a session included. What can't be
 * deleted does no harm, since the server has ended it.
 */
export async function forgetFormerLogin(): Promise<void> {
  if ((await loadStoredSession()) !== null) await endSession().catch(() => {});
  await clearLoginCredentials();
}

/** Nothing more is heard on the member's connection; what comes next goes over a new one. */
export function leaveChat(): void {
  logOutSocketOff();
  reconnectNonAuthSocket();
}

type ToldEnd = SessionEnd | 'unknown';

const WORDS: Record<ToldEnd, [title: string, message: string]> = {
  dup: ['로그아웃', '타 기기에서 로그인하여 로그아웃합니다.'],
  refreshVerify: ['로그인 만료', '로그인 정보가 만료되어 로그아웃합니다.'],
  loggedOut: ['로그아웃', '이 브라우저의 다른 탭에서 로그아웃했어요.'],
  unkept: ['로그아웃', '이 브라우저에 로그인 정보를 저장할 수 없어 로그아웃했어요. 다시 로그인해 주세요.'],
  unknown: ['로그아웃', '이 브라우저에 로그인 정보가 남아 있지 않아 로그아웃했어요.'],
};

/** A login on another device took the session over: there is nothing left to revoke. */
export async function duplicateLogout(): Promise<void> {
  // Another tab of the same browser is no other device: this one goes on with the session that began there.
  if (await followStoredSession()) return resetAtom(logOutState);
  // Another logout is under way already, which tells the member why.
  if (!closeSession(currentSession())) return;
  await forceOut(logoutType.dup, async (ended) => {
    leaveChat();
    try {
      // Before the atoms are empty: they tell whose session it is.
      if (await clearAuthSessionOnly(ended)) await doubtOwner();
    } finally {
      resetSessionAtoms();
    }
    resetRoot('Login');
  });
}

/**
 * In another tab the member has logged out, or somebody else in. What is stored is no longer this tab's to change, so it
 * only forgets. The login screen goes on with the session that it finds.
 */
export async function otherTabLogout(): Promise<void> {
  leaveChat();
  forgetMember();
  resetRoot('Login');
  const end = await loadSessionEnd();
  if (end) void tell(...(WORDS[end as ToldEnd] ?? WORDS.unknown));
}

export const refreshVerifyLogout = () => forceOut(logoutType.refreshVerify, logOutOnce);

/** Leads to the login and says why, whatever fails on the way: else the member would sit before an emptied Home. */
async function forceOut(end: SessionEnd, leave: (ended: EndedSession) => Promise<void>): Promise<void> {
  try {
    await leave({ accessToken: sessionToken(), end });
  } catch {
    // The stored session is still there, and must not log the member in again at once.
    resetRoot('Login', { forceLoginScreen: true });
  }
  void tell(...WORDS[end]);
}
