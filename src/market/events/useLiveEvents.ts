import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import {
  communityEventListState,
  rewardMarketEventListState,
  rewardMarketListRefreshNonceState,
} from '@/core/atoms/browsing';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { messageOf } from '@/core/values/messageOf';
import { watchForeground } from '@/platform/foreground';
import { loadLiveEvents, type RewardMarketLiveEvent } from './liveEvents';

const COMMUNITY_INTERVAL_MS = 5000;

const listOf = (community: boolean) => (community ? communityEventListState : rewardMarketEventListState);

const running = new Map<string, Promise<void>>();

/** Several blocks on a screen show parts of the same list: they wait for one answer. */
function refresh(community: boolean): Promise<void> {
  const list = listOf(community);
  const load = async () => {
    const myId = readAtom(idState);
    const events = await loadLiveEvents({ token: readAtom(tokenState) ?? '', myId, community });
    if (readAtom(idState) === myId) writeAtom(list, events);
  };
  const started = running.get(list.key) ?? load().finally(() => running.delete(list.key));
  running.set(list.key, started);
  return started;
}

export interface LiveEvents {
  status: 'loading' | 'ready' | 'error';
  events: RewardMarketLiveEvent[];
  reload: () => void;
}

/**
 * The events that members can take part in now, asked for while the screen is in front. What was found before stays
 * on it until a newer answer comes, also when none does.
 */
export function useLiveEvents(community: boolean): LiveEvents {
  const events = useAtomValue(listOf(community)) as RewardMarketLiveEvent[];
  const memberId = useAtomValue(idState);
  const nonce = useAtomValue(rewardMarketListRefreshNonceState);
  const isFocused = useIsFocused();
  const [status, setStatus] = useState<LiveEvents['status']>('loading');

  const load = () =>
    refresh(community).then(
      () => setStatus('ready'),
      (error) => {
        console.warn('[LIVE_EVENTS]', messageOf(error));
        setStatus('error');
      },
    );

  useEffect(() => {
    if (!isFocused) return;
    let timer: ReturnType<typeof setInterval> | undefined;
    const follow = (inFront: boolean) => {
      clearInterval(timer);
      if (!inFront) return;
      void load();
      if (community) timer = setInterval(load, COMMUNITY_INTERVAL_MS);
    };
    follow(true);
    const release = watchForeground(follow);
    return () => {
      clearInterval(timer);
      release();
    };
  }, [isFocused, community, memberId, nonce]);

  const reload = () => {
    setStatus('loading');
    void load();
  };
  return { status: events.length > 0 ? 'ready' : status, events, reload };
}
