/*
 * Listens for other tabs first, then reads the stored version and the member's saved progress. The
 * listener's release function doubles as the mark that this has run.
 */
import { attachWebStorageSyncListener, readRewardMarketDataVersion } from './dataVersion';
import { hydrateRegistrationProgressToGlobals } from './registrationProgress';

let detach: (() => void) | null = null;

/** The app's root calls it when it starts. Only the first call does anything. */
export async function bootstrapWebAppSync() {
  if (detach) return { ok: true, skipped: true } as const;
  // Set before the first await, so a second call during the reads is skipped too.
  detach = attachWebStorageSyncListener();
  const version = await readRewardMarketDataVersion();
  const progress = await hydrateRegistrationProgressToGlobals();
  console.log('[WEB_APP_SYNC][bootstrap]', { dataVersion: version, progressHydrated: progress.hydrated });
  return { ok: true, version, progress } as const;
}

export function teardownWebAppSync(): void {
  detach?.();
  detach = null;
}
