import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Text } from '@/ui/controls/Text';
import { responsiveSpace } from '@/ui/theme/metrics';
import FreePointBanner from './FreePointBanner';
import MyEventsQuickEntry from './MyEventsQuickEntry';
import PointBox from './PointBox';
import PointRecentHistory from './PointRecentHistory';
import WaitingVisits from './WaitingVisits';
import WithdrawRecentHistory from './WithdrawRecentHistory';
import walletTabStyles from './walletTabStyles';

/** The member's wallet. Each card loads by itself: one that fails leaves the others as they are. */
export default function PointPageTab() {
  const { bottom } = useSafeAreaInsets();
  const padding = { paddingTop: responsiveSpace(12), paddingBottom: Math.max(bottom, responsiveSpace(24)) };
  return (
    <ScrollView style={walletTabStyles.page} contentContainerStyle={[walletTabStyles.column, padding]}>
      <View style={walletTabStyles.heading}>
        <Text role="heading" style={walletTabStyles.title}>
          포인트를 한눈에 관리하세요
        </Text>
        <Text style={walletTabStyles.description}>잔액, 출금 계좌, 적립 및 출금 내역을 안전하게 확인할 수 있어요.</Text>
      </View>
      <MyEventsQuickEntry />
      <PointBox />
      <WaitingVisits />
      <FreePointBanner />
      <PointRecentHistory />
      <WithdrawRecentHistory />
    </ScrollView>
  );
}
