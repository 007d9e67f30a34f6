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

const ask = (community: boolean) => loadLiveEvents({ myId: readAtom(idState), community });

/**
 * For the start, which asks before there is a screen: that one finds the answer, or waits for it. The list is the same
 * wherever the member is, but another place would have it asked for again. So it counts once they are located.
 */
export async function askForEventsAhead(located: Promise<void>): Promise<void> {
  const answer = ask(false);
  // A failure is heard by whoever waits for it below.
  answer.catch(() => {});
  await located.catch(() => {});
  await loaders.market.load(question(), () => answer);
}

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
    void loaderFor(community)
      .load(question(), () => ask(community))
      .then(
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
