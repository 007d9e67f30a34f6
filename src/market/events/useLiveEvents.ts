import { useState } from 'react';
import { MARKET_LISTS_HOLD_MS, rewardMarketListRefreshNonceState } from '@/core/atoms/browsing';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState } from '@/core/atoms/member';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { createLoader } from '@/core/loader';
import { useAskOnReturn } from '@/core/loading';
import { isSameData } from '@/core/values/canonicalText';
import { messageOf } from '@/core/values/messageOf';
import { communityEventListState, rewardMarketEventListState } from '@/event/eventLists';
import type { EventPageModel } from '@/event/eventRecord';
import { loadLiveEvents } from '@/event/liveEvents';

const COMMUNITY_INTERVAL_MS = 5000;

const listOf = (community: boolean) => (community ? communityEventListState : rewardMarketEventListState);
const loaderOf = (community: boolean) =>
  // The same list as a new one would have every card drawn anew.
  createLoader((events: EventPageModel[]) =>
    writeAtom(listOf(community), (shown) => (isSameData(shown, events) ? shown : events)),
  );

/** Several blocks on a screen show parts of the same list: they wait for one answer. */
const loaders = { market: loaderOf(false), community: loaderOf(true) };

const loaderFor = (community: boolean) => loaders[community ? 'community' : 'market'];
const question = () => String(readAtom(rewardMarketListRefreshNonceState));

/** Also for the start, which asks before there is a screen: that one finds the answer, or waits for it. */
export const askForLiveEvents = (community = false): Promise<void> =>
  loaderFor(community).load(question(), () => loadLiveEvents({ myId: readAtom(idState), community }));

export interface LiveEvents {
  status: 'loading' | 'ready' | 'error';
  events: EventPageModel[];
  reload: () => void;
}

/**
 * The events that members can take part in now, asked for while the screen is in front. What was found before stays
 * until a newer answer comes, also when none does; only who finds nothing in it has to hear of the failure.
 */
export function useLiveEvents(community: boolean): LiveEvents {
  const events = useAtomValue(listOf(community));
  const memberId = useAtomValue(idState);
  const nonce = useAtomValue(rewardMarketListRefreshNonceState);
  const [status, setStatus] = useState<LiveEvents['status']>('loading');

  const load = () =>
    void askForLiveEvents(community).then(
      () => setStatus('ready'),
      (error) => {
        console.warn('[LIVE_EVENTS]', messageOf(error));
        setStatus('error');
      },
    );
  const loadOutdated = () => {
    if (!community && loaderFor(community).holds(question(), MARKET_LISTS_HOLD_MS)) setStatus('ready');
    else load();
  };
  useAskOnReturn(`${memberId} ${nonce}`, loadOutdated, community ? COMMUNITY_INTERVAL_MS : undefined);

  const reload = () => {
    setStatus('loading');
    load();
  };
  return { status: status === 'loading' && events.length > 0 ? 'ready' : status, events, reload };
}
