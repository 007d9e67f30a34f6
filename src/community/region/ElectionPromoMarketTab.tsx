import { useEffect } from 'react';
import { logEvent } from '@/core/analytics/usage';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState, pointState } from '@/core/atoms/member';
import { useBrowsedPlace } from '@/location/browsedPlace';
import { beginNewsVisit, endNewsVisit } from './newsVisit';
import { RegionCommunicationEventListScreen } from './RegionCommunicationEventListScreen';
import { useRegionFeed } from './useRegionFeed';

/** The neighbourhood's tab in the older interface: what members tell of a region, and whom it has elected. */
export default function ElectionPromoMarketTab() {
  const memberId = useAtomValue(idState);
  const points = useAtomValue(pointState);
  const place = useBrowsedPlace();
  const { inventory, isAsking, reload } = useRegionFeed(place);

  useEffect(() => {
    beginNewsVisit();
    return endNewsVisit;
  }, []);

  useEffect(() => {
    logEvent('home_view', { screen_name: 'ElectionPromoEventList', user_id: memberId, point_balance: points });
  }, [memberId, points]);

  return (
    <RegionCommunicationEventListScreen place={place} inventory={inventory} isAsking={isAsking} onReload={reload} />
  );
}
