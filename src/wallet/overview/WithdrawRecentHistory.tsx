import { useNavigation } from '@/ui/navigation/useNavigation';
import { RecentCard } from './RecentCard';
import { loadRecentWithdrawals } from './recentRows';

export default function WithdrawRecentHistory() {
  const navigation = useNavigation();
  return (
    <RecentCard
      isWithdrawal
      title="최근 출금"
      load={loadRecentWithdrawals}
      loadingText="출금 내역을 불러오는 중"
      emptyText="최근 출금 내역이 없습니다."
      onOpenAll={() => navigation.navigate('WithdrawHistory')}
    />
  );
}
