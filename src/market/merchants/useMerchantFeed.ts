import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { rewardMarketChoiceState, rewardMarketListRefreshNonceState } from '@/core/atoms/browsing';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState } from '@/core/atoms/member';
import { atom, readAtom, writeAtom } from '@/core/atoms/store';
import { logMerchantListResult } from '@/location/regionLog';
import { watchForeground } from '@/platform/foreground';
import type { BrowsedPlace } from '../browsedPlace';
import { emptyMerchantFeed, endMerchantLoad, type MerchantFeed, startMerchantLoad } from './merchantFeed';
import { loadNearbySmallShops } from './nearbyMerchants';

/** Outlives the list, which is there at once when the member comes back to it. */
const merchantFeedState = atom<MerchantFeed>({
  key: 'merchantFeedState',
  lasts: 'app',
  default: emptyMerchantFeed(''),
});

/** What was looked for last. Empty after a failure, so that the next occasion tries again. */
let sought = '';

async function findMerchants(search: string, region: string, place: BrowsedPlace): Promise<void> {
  if (sought === search) return;
  sought = search;
  if (readAtom(merchantFeedState).region !== region) writeAtom(rewardMarketChoiceState, (it) => ({ ...it, page: 1 }));
  writeAtom(merchantFeedState, (feed) => startMerchantLoad(feed, region));

  const { isNationwide, address, coordinate } = place;
  const result = await loadNearbySmallShops({ isNationwide, coordinate, regionHint: address });
  // Another region was asked for meanwhile.
  if (sought !== search) return;
  if (!result.ok) sought = '';
  writeAtom(merchantFeedState, (feed) => endMerchantLoad(feed, result));
  logMerchantListResult({
    regionMode: isNationwide ? 'nationwide' : 'town',
    source: result.ok ? 'remote' : result.source,
    count: result.ok ? result.shops.length : 0,
  });
}

/** The shops of a place. They are looked for while the list is in front, and again whenever they may have changed. */
export function useMerchantFeed(place: BrowsedPlace): { feed: MerchantFeed; reload: () => void } {
  const feed = useAtomValue(merchantFeedState);
  const memberId = useAtomValue(idState);
  const nonce = useAtomValue(rewardMarketListRefreshNonceState);
  const isFocused = useIsFocused();
  const { isNationwide, address, coordinate } = place;
  // The member counts as well: the shops say who was already paid for a visit.
  const region = [memberId, isNationwide || `${coordinate.latitude},${coordinate.longitude}`, address].join(' ');
  const search = `${region} ${nonce}`;
  const reload = () => void findMerchants(search, region, place);

  useEffect(() => {
    if (!isFocused) return;
    reload();
    return watchForeground((inFront) => inFront && reload());
  }, [isFocused, search]);

  return { feed: feed.region === region ? feed : emptyMerchantFeed(region), reload };
}
