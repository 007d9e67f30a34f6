import { View } from 'react-native';
import { Text } from '@/ui/controls/Text';
import { RecentState, RecentTitle } from './RecentParts';
import type { RecentRow } from './recentRows';
import { useCard } from './useCard';
import walletTabStyles from './walletTabStyles';

interface RecentCardProps {
  title: string;
  load: () => Promise<RecentRow[]>;
  loadingText: string;
  emptyText: string;
  isWithdrawal?: boolean;
  onOpenAll: () => void;
}

/** The latest rows of a history, with the way to all of them. */
export function RecentCard({ title, load, loadingText, emptyText, isWithdrawal, onOpenAll }: RecentCardProps) {
  const card = useCard(load);
  return (
    <View style={walletTabStyles.section}>
      <RecentTitle title={title} onOpenAll={onOpenAll} />
      <View style={walletTabStyles.card}>
        <RecentState card={card} loadingText={loadingText} emptyText={emptyText} />
        {card.content?.map(({ id, title, date, amount }, place) => (
          <View key={id} style={[walletTabStyles.row, place > 0 && walletTabStyles.divided]}>
            <View style={walletTabStyles.rowText}>
              <Text numberOfLines={1} style={walletTabStyles.rowTitle}>
                {title}
              </Text>
              <Text style={walletTabStyles.rowDate}>{date}</Text>
            </View>
            <Text style={[walletTabStyles.rowAmount, isWithdrawal && walletTabStyles.withdrawn]}>{amount}</Text>
          </View>
        ))}
      </View>
    </View>
  );
}
