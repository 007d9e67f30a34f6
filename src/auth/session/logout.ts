import { resetSessionAtoms } from '@/core/atoms/resetSession';
import { tokenState } from '@/core/atoms/session';
import { readAtom } from '@/core/atoms/store';
import { APIfetch } from '@/core/http/calls';
import { tell } from '@/core/notice';
import { clearAuthSessionOnly } from '@/core/storage/wipes';
import { messageOf } from '@/core/values/failure';
import { resetRoot } from '@/ui/navigation/rootNavigation';

/** The member's own logout. Fails when the stored session can't be deleted: the caller says so and offers another try. */
export async function userLogOut(): Promise<void> {
  try {
    await APIfetch('logout', {}, readAtom(tokenState), { silentNetworkAlert: true, refreshUnauthorized: false });
  } catch (error) {
    console.warn('[LOGOUT_SERVER_REVOCATION_UNCONFIRMED]', messageOf(error));
  }
  await endActiveSession();
  resetRoot('Login');
}

async function endActiveSession(): Promise<void> {
  resetSessionAtoms();
  await clearAuthSessionOnly();
}

/** A login on another device took the session over, so there is nothing left to revoke. */
export const duplicateLogout = () =>
  forceOut(
    async () => {
      await endActiveSession();
      resetRoot('Login');
    },
    '로그아웃',
    '타 기기에서 로그인하여 로그아웃 합니다.',
  );

export const refreshVerifyLogout = () =>
  forceOut(userLogOut, '로그인 만료', '로그인 정보 기한이 만료(14일)되어 로그아웃 합니다.');

/** Nobody may be left on an emptied Home without a word, whatever fails on the way out. */
async function forceOut(logOut: () => Promise<void>, title: string, message: string): Promise<void> {
  try {
    await logOut();
  } catch {
    resetRoot('Login', { forceLoginScreen: true });
  }
  void tell(title, message);
}
