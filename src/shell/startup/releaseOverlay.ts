import { messageOf } from '@/core/values/messageOf';
import { wait, withTimeout } from '@/core/wait';

const POLL_MS = 120;
const MINIMUM_MS = 1200;
const START_CAP_MS = 4000;
const LAUNCH_SCREEN_MS = 1000;
const SAFETY_MS = 4000;

interface Overlay {
  isNavigationReady(): boolean;
  hideLaunchScreen(): Promise<void>;
  /** Ends when the overlay can't be seen any more. */
  fade(): Promise<void>;
  remove(): void;
}

/**
 * Decides when the picture over the start goes away: when there is something to see beneath it and it has
 * stood long enough not to flicker, and in any case soon after the cap. Returns what ends the watch.
 */
export function releaseOverlay(overlay: Overlay) {
  const started = Date.now();
  let imageShownAt: number | undefined;
  let begun = false;

  const hideLaunchScreen = (reason: string) =>
    withTimeout(overlay.hideLaunchScreen(), LAUNCH_SCREEN_MS, 'LAUNCH_SCREEN_TIMEOUT').catch((error) =>
      console.log('[APP_START_ERROR]', { operation: 'hideLaunchScreen', reason, message: messageOf(error) }),
    );

  async function release(reason: string): Promise<void> {
    if (begun) return;
    begun = true;
    const safety = setTimeout(overlay.remove, SAFETY_MS);
    await wait(Math.max(0, (imageShownAt ?? started) + MINIMUM_MS - Date.now()));
    stop();
    await hideLaunchScreen(reason);
    await overlay.fade();
    clearTimeout(safety);
    overlay.remove();
  }

  const releaseWhenReady = (reason: string) => {
    if (imageShownAt !== undefined && overlay.isNavigationReady()) void release(reason);
  };
  const poll = setInterval(releaseWhenReady, POLL_MS, 'navigation_ready');
  const cap = setTimeout(release, START_CAP_MS, 'startup_timeout_or_nav_ready');

  function stop(): void {
    clearInterval(poll);
    clearTimeout(cap);
  }

  return {
    stop,
    imageShown(): void {
      imageShownAt = Date.now();
      void hideLaunchScreen('image_ready');
      releaseWhenReady('image_ready');
    },
  };
}
