import { useNavigation } from '@/ui/navigation/useNavigation';
import { RecentCard } from './RecentCard';
import { loadRecentCredits } from './recentRows';

export default function PointRecentHistory() {
  const navigation = useNavigation();
  return (
    <RecentCard
      title="최근 적립"
      load={loadRecentCredits}
      loadingText="적립 내역을 불러오는 중"
      emptyText="아직 적립 내역이 없습니다. 보상마켓에서 이벤트에 참여해 보세요."
      onOpenAll={() => navigation.navigate('PointHistory')}
    />
  );
}
