/*
 * Starts three ways to the login at once: the regular preparation, a link that arrives meanwhile,
 * and a failsafe timer. All end in the same inner function, where the first to come wins and its
 * parameters count.
 */
import { isSignupCompleteDeepLinkUrl } from '@/auth/signup/signupLinks';
import { tell } from '@/core/notice';
import { loadStoredSession } from '@/core/storage/storedSession';
import { messageOf } from '@/core/values/messageOf';
import { wait, withTimeout } from '@/core/wait';
import { launchScreen } from '@/platform/launchScreen';
import { startLink, watchLinks } from '@/platform/links';
import { lockPortrait } from '@/platform/orientation';
import type { AppRoutes } from '@/ui/navigation/route';
import { isLoginDeepLinkUrl } from './splashDecision';

/**
 * The limits nest: the lock's 3 seconds fit into the 10 for the whole preparation, and the
 * failsafe at 17 comes after both.
 */
const SPLASH_BOOTSTRAP_TIMEOUT_MS = 10_000;
const SPLASH_FAILSAFE_MS = 17_000;
const ORIENTATION_LOCK_TIMEOUT_MS = 3000;
const SPLASH_NAV_RETRY_LIMIT = 5;
const SPLASH_NAV_RETRY_DELAY_MS = 600;

const logFailure = (operation: string) => (error: unknown) =>
  console.log('[APP_START_ERROR]', operation, messageOf(error));

/**
 * Prepares the phone and goes on to the login exactly once, whatever fails or hangs on the way.
 * Returns what ends the watch for links.
 */
export function leaveSplash(openLogin: (params?: AppRoutes['Login']) => void): () => void {
  let hasLeft = false;

  async function leave(reason: string, params?: AppRoutes['Login']): Promise<void> {
    if (hasLeft) return;
    // Set before anything is awaited, so a second caller can't slip in during the retries.
    hasLeft = true;
    clearTimeout(failsafe);
    launchScreen.hide().catch(logFailure(`hide ${reason}`));
    // Counts from 0 through 5, so openLogin is called up to six times.
    for (let retry = 0; retry <= SPLASH_NAV_RETRY_LIMIT; retry += 1) {
      console.log('[AUTH]', 'navigate Login', { reason, retry });
      try {
        return openLogin(params);
      } catch (error) {
        logFailure('navigation.reset failed')(error);
        await wait(SPLASH_NAV_RETRY_DELAY_MS);
      }
    }
    console.log('[APP_START_ERROR]', 'navigation.reset 5회 재시도 초과 — navigation 불가 상태');
  }

  // Must be set before the link watch and the preparation start, because leaving clears this
  // timer.
  const failsafe = setTimeout(leave, SPLASH_FAILSAFE_MS, 'absolute_failsafe');

  const stop = watchLinks((url) => {
    if (isLoginDeepLinkUrl(url)) void leave('deeplink_open_login_warm', { forceLoginScreen: true });
    else if (isSignupCompleteDeepLinkUrl(url)) void leave('deeplink_signup_complete_warm');
  });

  async function prepare(): Promise<void> {
    // A failure is logged and leaves the link undefined; the start goes on without it.
    const link = await startLink().catch(logFailure('startLink'));
    await withTimeout(lockPortrait(), ORIENTATION_LOCK_TIMEOUT_MS, 'ORIENTATION_LOCK_TIMEOUT').catch(
      logFailure('lockPortrait'),
    );
    // Only a login link depends on this answer. All other starts would wait for the secure store without need.
    const isForced = isLoginDeepLinkUrl(link) && Boolean(await loadStoredSession());
    await leave('Login', isForced ? { forceLoginScreen: true } : undefined);
  }

  // The timeout ends the waiting, not the preparation itself; if that finishes later, its call to
  // leave does nothing.
  withTimeout(prepare(), SPLASH_BOOTSTRAP_TIMEOUT_MS, 'BOOTSTRAP_TIMEOUT').catch((error) => {
    logFailure('loadSplash')(error);
    // A mere timeout goes only to the log; other errors are shown to the member as well.
    if (messageOf(error) !== 'BOOTSTRAP_TIMEOUT') void tell('시작 준비 오류', messageOf(error));
    void leave('loadSplash_catch');
  });

  return stop;
}
