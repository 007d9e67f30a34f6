import { MARKET_LISTS_HOLD_MS, rewardMarketListRefreshNonceState } from '@/core/atoms/browsing';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState } from '@/core/atoms/member';
import { notePaid } from '@/core/atoms/paidEvents';
import { atom, readAtom, writeAtom } from '@/core/atoms/store';
import { createLoader } from '@/core/loader';
import { useAskOnReturn } from '@/core/loading';
import type { BrowsedPlace } from '@/location/browsedPlace';
import { logMerchantListResult } from '@/location/regionLog';
import { rewardMarketChoiceState } from '../marketChoice';
import { emptyMerchantFeed, endMerchantLoad, type MerchantFeed, startMerchantLoad } from './merchantFeed';
import type { MerchantDiscoveryRow } from './merchantRow';
import { loadNearbySmallShops, type NearbyShopsResult } from './nearbyMerchants';

/** Outlives the list, which is there at once when the member comes back to it. */
const merchantFeedState = atom<MerchantFeed>({
  key: 'merchantFeedState',
  lasts: 'app',
  default: emptyMerchantFeed(''),
});

const loader = createLoader((result: NearbyShopsResult) =>
  writeAtom(merchantFeedState, (feed) => endMerchantLoad(feed, result)),
);

const withoutDistance = (shop: MerchantDiscoveryRow): MerchantDiscoveryRow => ({
  ...shop,
  airDistanceMeters: null,
  routeDistanceM: null,
  routeDurationSec: null,
});

async function findMerchants({
  isNationwide,
  address,
  coordinate,
  isStandIn,
}: BrowsedPlace): Promise<NearbyShopsResult> {
  const result = await loadNearbySmallShops({ isNationwide, coordinate, regionHint: address });
  logMerchantListResult({
    regionMode: isNationwide ? 'nationwide' : 'town',
    source: result.ok ? 'remote' : result.source,
    count: result.ok ? result.shops.length : 0,
  });
  // The cards of the events don't know it by themselves on a new phone.
  for (const { registeredRmId, isRecvPoint } of result.ok ? result.shops : [])
    if (registeredRmId !== null && isRecvPoint) notePaid(registeredRmId, true);
  return result.ok && isStandIn ? { ...result, shops: result.shops.map(withoutDistance) } : result;
}

/** The shops of a place. They are looked for when the list comes to the front after a while, and when they may have changed. */
export function useMerchantFeed(place: BrowsedPlace): { feed: MerchantFeed; reload: () => void } {
  const feed = useAtomValue(merchantFeedState);
  const memberId = useAtomValue(idState);
  const nonce = useAtomValue(rewardMarketListRefreshNonceState);
  const { isNationwide, address, coordinate } = place;
  // The member counts as well: the shops say who was already paid for a visit.
  const region = [memberId, isNationwide || `${coordinate?.latitude},${coordinate?.longitude}`, address].join(' ');
  const search = `${region} ${nonce}`;

  const reload = (isSeen = true) => {
    if (readAtom(merchantFeedState).region !== region)
      writeAtom(rewardMarketChoiceState, (it) => ({ ...it, page: 1, moreEvents: 0 }));
    if (isSeen) writeAtom(merchantFeedState, (shown) => startMerchantLoad(shown, region));
    void loader.load(search, () => findMerchants(place));
  };
  useAskOnReturn(search, (isSeen) => {
    const isKnown = readAtom(merchantFeedState).status === 'success' && loader.holds(search, MARKET_LISTS_HOLD_MS);
    if (!isKnown) reload(isSeen);
  });

  return { feed: feed.region === region ? feed : emptyMerchantFeed(region), reload: () => reload() };
}
