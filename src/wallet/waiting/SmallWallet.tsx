import { View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { EntryLines } from '../ledger/EntryLines';
import type { LedgerEntry } from '../ledger/ledgerRows';
import { RecentState, RecentTitle } from '../overview/RecentParts';
import { useCard } from '../overview/useCard';
import walletTabStyles from '../overview/walletTabStyles';
import { loadLatestPoints, loadLatestWithdrawals } from './latestEntries';

// The pieces of a smaller wallet, for pages that show a part of it.

/** Leads to help about points. */
export function PointGuide() {
  const navigation = useNavigation();
  return (
    <HighlightPressable
      opacity={0.8}
      style={[walletTabStyles.card, walletTabStyles.pressCard, walletTabStyles.banner]}
      onPress={() => navigation.navigate('ServiceCenter')}
    >
      <Icon name="help-outline" />
      <Text style={walletTabStyles.pressTitle}>포인트 이용 안내</Text>
    </HighlightPressable>
  );
}

export function PointRecentTitle() {
  const navigation = useNavigation();
  return <RecentTitle title="최근 적립 내역" onOpenAll={() => navigation.navigate('PointHistory')} />;
}

export function WithdrawRecentTitle() {
  const navigation = useNavigation();
  return <RecentTitle title="최근 인출 내역" onOpenAll={() => navigation.navigate('WithdrawHistory')} />;
}

export const PointRecentList = () => <RecentList load={loadLatestPoints} emptyText="최근 적립 내역이 없습니다." />;

export const WithdrawRecentList = () => (
  <RecentList load={loadLatestWithdrawals} emptyText="최근 인출 내역이 없습니다." />
);

function RecentList({ load, emptyText }: { load: () => Promise<LedgerEntry[]>; emptyText: string }) {
  const card = useCard(load);
  return (
    <View style={walletTabStyles.card}>
      <RecentState card={card} loadingText="내역을 불러오는 중" emptyText={emptyText} />
      {card.content?.map((entry) => (
        <View key={`${entry.at?.getTime()} ${entry.title} ${entry.amount}`} style={walletTabStyles.listed}>
          <EntryLines entry={entry} />
        </View>
      ))}
    </View>
  );
}
