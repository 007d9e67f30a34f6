import { useEffect, useEffectEvent } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { logEvent } from '@/core/analytics/usage';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState, pointState } from '@/core/atoms/member';
import { loadCategoryInventory } from '@/election/promotions/electionInventory';
import { useBrowsedPlace } from '@/location/browsedPlace';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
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
  const listPromotions = useEffectEvent(async () =>
    loadCategoryInventory({ category: 'all', scope: await scopeOfPlace(place) }),
  );
  const region = `${place.isNationwide} ${place.address}`;
  useEffect(() => {
    if (region) void listPromotions();
  }, [region]);

  if (!inventory) {
    return (
      <View style={styles.waiting}>
        <ActivityIndicator accessibilityLabel="지역 소식 불러오는 중" size="large" color={colors.accent} />
      </View>
    );
  }
  return (
    <RegionCommunicationEventListScreen place={place} inventory={inventory} isAsking={isAsking} onReload={reload} />
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.surface },
});
