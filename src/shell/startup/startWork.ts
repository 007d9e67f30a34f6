import { initKakao } from '@/auth/kakao/nativeAuth';
import { restoreSession } from '@/auth/session/restoreSession';
import {
  extractSignupVerificationPayload,
  runSignupAuthOtpVerifyFromPushPayload,
} from '@/auth/verification/pushVerification';
import { drainRetryQueue, flushOnBackground, logEvent } from '@/core/analytics/usage';
import { followKeptAtoms } from '@/core/atoms/kept';
import { KAKAO_NATIVE_APP_KEY } from '@/core/config/kakao';
import { followStoredSession } from '@/core/http/followSession';
import { lockForStart } from '@/core/screenLock';
import { KEYS } from '@/core/storage/keys';
import { loadText, removeItem } from '@/core/storage/keyValueStore';
import { watchStoredSession } from '@/core/storage/storedSession';
import { bootstrapWebAppSync } from '@/core/sync/bootstrap';
import { messageOf } from '@/core/values/messageOf';
import { watchForeground } from '@/platform/foreground';
import { startLink, watchLinks } from '@/platform/links';
import { watchPageTitle } from '@/platform/pageTitle';
import { notificationService } from '@/platform/push';
import { runtime } from '@/platform/runtime';
import { handleUrl } from '../navigation/deepLinks';
import { BUILD_MARK, logStartupDiagnostics, readableTitle } from './diagnostics';

/** Every login initialises it anew; this one tells beforehand whether the build may log in at Kakao at all. */
async function startKakao(): Promise<void> {
  try {
    await initKakao();
    console.log('[KAKAO_APP_INIT]', { ok: true, hasKey: KAKAO_NATIVE_APP_KEY !== '' });
  } catch (error) {
    console.log('[KAKAO_APP_INIT]', { ok: false, message: messageOf(error) });
  }
}

/** A member may have left the service, and the tab been closed before all that was theirs was gone. */
async function finishForgetting(): Promise<void> {
  if (!(await loadText(KEYS.leftMembers))) return;
  const left = await import('@/settings/account/leftMembers');
  await left.finishForgetting();
}

/** Only on a phone do they lie beside the drafts. */
async function clearOldPictures(): Promise<void> {
  if (runtime.native) await (await import('@/core/storage/draftRecords')).clearPictures();
}

/** None of this is visible, so the first screen is drawn before it. */
function startUnseen(): void {
  logEvent('app_install_open', { source: 'app_boot', build_mark: BUILD_MARK });
  void drainRetryQueue();
  void bootstrapWebAppSync();
  finishForgetting().catch(() => {});
  clearOldPictures().catch(() => {});
  logStartupDiagnostics();
}

/** Everything that begins with the app and runs beside its first screens. Nothing here waits for anything else. */
export function startWork(): () => void {
  lockForStart();
  const pushes = notificationService.addReceivedNotificationListener((notification) => {
    const payload = extractSignupVerificationPayload(notification);
    if (payload) void runSignupAuthOtpVerifyFromPushPayload(payload);
  });
  const stops = [
    watchPageTitle(readableTitle),
    watchLinks(handleUrl),
    watchStoredSession(followStoredSession),
    followKeptAtoms(),
    watchForeground((inFront) => {
      if (!inFront) void flushOnBackground();
    }),
    () => pushes.remove(),
  ];
  void startKakao();
  const session = restoreSession();
  Promise.all([startLink(), session]).then(
    ([url, { state }]) => {
      // Kept for the next login only where one is needed. If the app is closed before that is known, the link is given
      // up as well.
      if (state === 'none' || state === 'refused') void handleUrl(url);
    },
    () => {},
  );
  for (const key of KEYS.outdatedTokens) void removeItem(key);
  const unseen = setTimeout(startUnseen);
  return () => {
    clearTimeout(unseen);
    for (const stop of stops) stop();
  };
}
