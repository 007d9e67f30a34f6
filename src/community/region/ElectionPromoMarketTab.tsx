/*
 * Switches one tab between the region's news feed and the election promotions. The feed is asked
 * for here, above the switch, so its inventory stays held while the promotions are shown and
 * reaches the list screen as props. Only the chosen page is mounted, which means that the list
 * screen's own chip and search start afresh when the member comes back to the news.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { logEvent } from '@/core/analytics/usage';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState, pointState } from '@/core/atoms/member';
import { ElectionPromotions } from '@/election/promotions/ElectionPromotions';
import { useBrowsedPlace } from '@/location/browsedPlace';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { PillTabs } from '@/ui/workspaceKit/PillTabs';
import { beginNewsVisit, endNewsVisit } from './newsVisit';
import { RegionCommunicationEventListScreen } from './RegionCommunicationEventListScreen';
import { RegionHeader, showScope } from './RegionHeader';
import { useRegionFeed } from './useRegionFeed';

/**
 * The keys double as the type of the page state, so a new page needs an entry here and a branch
 * below.
 */
const PAGES = { news: '지역 소식', promotions: '선거 홍보' };

/** The neighbourhood's tab in the older interface: what is told of a region, and who stands for election there. */
export default function ElectionPromoMarketTab() {
  const navigation = useNavigation();
  const [page, setPage] = useState<keyof typeof PAGES>('news');
  const memberId = useAtomValue(idState);
  const points = useAtomValue(pointState);
  const place = useBrowsedPlace();
  const { inventory, isAsking, reload } = useRegionFeed(place);

  // The empty dependency list ties the visit to the whole tab: it ends on unmount, not when the
  // pills change the page.
  useEffect(() => {
    beginNewsVisit();
    return endNewsVisit;
  }, []);

  // Runs again when the member or the balance changes, so one stay can log several views; changing
  // the page logs none.
  useEffect(() => {
    logEvent('home_view', { screen_name: 'ElectionPromoEventList', user_id: memberId, point_balance: points });
  }, [memberId, points]);

  return (
    <View style={styles.page}>
      <View style={styles.pages}>
        <PillTabs labels={PAGES} shown={page} onShow={setPage} />
      </View>
      {page === 'news' ? (
        <RegionCommunicationEventListScreen inventory={inventory} isAsking={isAsking} onReload={reload} />
      ) : (
        <ElectionPromotions
          header={<RegionHeader title="선거 홍보" />}
          onShowNationwide={() => showScope(navigation, 'nationwide')}
        />
      )}
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  pages: { paddingBottom: spacing.md },
});
