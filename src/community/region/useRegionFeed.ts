import { useState } from 'react';
import { rewardMarketListRefreshNonceState } from '@/core/atoms/browsing';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState } from '@/core/atoms/member';
import { atom, writeAtom } from '@/core/atoms/store';
import { createLoader } from '@/core/loader';
import { useAskOnReturn } from '@/core/loading';
import { messageOf } from '@/core/values/messageOf';
import type { BrowsedPlace } from '@/location/browsedPlace';
import { loadRegionCommunicationInventory, type RegionCommunicationInventory } from './regionInventory';

interface RegionFeed {
  region: string;
  /** Null until the region's first answer. */
  inventory: RegionCommunicationInventory | null;
}

/** Outlives the tab, which shows it at once when the member comes back. */
const regionFeedState = atom<RegionFeed>({
  key: 'regionFeedState',
  lasts: 'session',
  default: { region: '', inventory: null },
});

const loader = createLoader((feed: RegionFeed) => writeAtom(regionFeedState, feed));

const NOTHING: RegionCommunicationInventory = { items: [], isIncomplete: true, lacksOfficials: true };

/** What there is to tell of a place, asked for anew whenever the member comes to look. */
export function useRegionFeed(place: BrowsedPlace) {
  const feed = useAtomValue(regionFeedState);
  const memberId = useAtomValue(idState);
  const nonce = useAtomValue(rewardMarketListRefreshNonceState);
  const [isAsking, setAsking] = useState(false);
  const { isNationwide, address, coordinate } = place;
  const region = [memberId, isNationwide, address, coordinate?.latitude, coordinate?.longitude].join(' ');

  const known = feed.region === region ? feed.inventory : null;

  const load = (isSeen = true) => {
    if (isSeen) setAsking(true);
    const ask = async (early: (feed: RegionFeed) => void): Promise<RegionFeed> => {
      const show = (inventory: RegionCommunicationInventory) => !known && early({ region, inventory });
      const inventory = await loadRegionCommunicationInventory(place, show).catch((error) => {
        console.warn('[REGION_COMM_FEED_LOAD_ERROR]', messageOf(error));
        return NOTHING;
      });
      // What was found before is worth more than a part of it.
      return { region, inventory: known && inventory.isIncomplete ? { ...known, isIncomplete: true } : inventory };
    };
    void loader.load(`${region} ${nonce}`, ask).finally(() => setAsking(false));
  };
  // Asked again every minute while officials are missing: the page promises that they appear by themselves.
  useAskOnReturn(`${region} ${nonce}`, load, known?.lacksOfficials ? 60_000 : undefined);

  return { inventory: known, isAsking, reload: () => load() };
}
