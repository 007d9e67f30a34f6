/*
 * Compares the stored version with the last one seen: on mounting, at every poll and when the app
 * comes to the front. A published notice refreshes without comparing. Both ways then note the
 * version, so that the next poll doesn't refresh for the same change again.
 */
import { useEffect, useRef } from 'react';
import { refreshMarketLists } from '@/core/atoms/browsing';
import { watchForeground } from '@/platform/foreground';
import { readRewardMarketDataVersion, subscribeRewardMarketSync } from './dataVersion';

export const REALTIME_SYNC_DEFAULT_INTERVAL_MS = 8000;

function refreshLists(reason: string): void {
  refreshMarketLists();
  console.log('[WEB_APP_SYNC][list_refresh]', reason);
}

/** Makes the reward-market lists load again, as long as the screen exists, whenever their data has changed anywhere. */
export function useWebAppRealtimeSync({ enabled = true, pollMs = REALTIME_SYNC_DEFAULT_INTERVAL_MS } = {}): void {
  // A ref outlives restarts of the effect, so a change made while `enabled` was false is found by
  // the next 'mount' check.
  const seen = useRef('');

  useEffect(() => {
    if (!enabled) return;
    let stopped = false;

    const check = async (reason: string) => {
      const version = await readRewardMarketDataVersion();
      if (stopped) return;
      // The first read finds '' and only sets the mark; later, '1' followed by '2' refreshes.
      if (seen.current && seen.current !== version) refreshLists(reason);
      seen.current = version;
    };
    const refreshNow = async () => {
      refreshLists('bus');
      const version = await readRewardMarketDataVersion();
      if (!stopped) seen.current = version;
    };

    void check('mount');
    const timer = setInterval(() => check('poll'), pollMs);
    const release = [
      subscribeRewardMarketSync(refreshNow),
      watchForeground((inFront) => inFront && check('foreground')),
    ];
    return () => {
      stopped = true;
      clearInterval(timer);
      for (const drop of release) drop();
    };
  }, [enabled, pollMs]);
}
