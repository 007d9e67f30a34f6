import { useEffect } from 'react';
import { logEvent } from '@/core/analytics/usage';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState, pointState } from '@/core/atoms/member';
import { useAskOnReturn } from '@/core/loading';
import { loadCategoryInventory } from '@/election/promotions/electionInventory';
import { useBrowsedPlace } from '@/location/browsedPlace';
import { RegionCommunicationEventListScreen } from './RegionCommunicationEventListScreen';
import { scopeOfPlace } from './regionInventory';
import { useRegionFeed } from './useRegionFeed';

/** The neighbourhood's tab in the older interface: what members tell of a region, and whom it has elected. */
export default function ElectionPromoMarketTab() {
  const memberId = useAtomValue(idState);
  const points = useAtomValue(pointState);
  const place = useBrowsedPlace();
  const { inventory, isAsking, reload } = useRegionFeed(place);

  useEffect(() => {
    logEvent('home_view', { screen_name: 'ElectionPromoEventList', user_id: memberId, point_balance: points });
  }, [memberId, points]);

  // A candidate who registers a promotion finds themselves among those of the region.
  useAskOnReturn(`${place.isNationwide} ${place.address}`, () => {
    void scopeOfPlace(place).then((scope) => loadCategoryInventory({ category: 'all', scope }));
  });

  return (
    <RegionCommunicationEventListScreen place={place} inventory={inventory} isAsking={isAsking} onReload={reload} />
  );
}
