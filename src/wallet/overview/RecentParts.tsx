import { ActivityIndicator, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import type { Card } from './useCard';
import walletTabStyles from './walletTabStyles';

export function RecentTitle({ title, onOpenAll }: { title: string; onOpenAll: () => void }) {
  return (
    <View style={walletTabStyles.sectionHead}>
      <Text role="heading" aria-level={2} style={walletTabStyles.sectionTitle}>
        {title}
      </Text>
      <HighlightPressable
        accessibilityLabel={`${title} 전체 보기`}
        hitSlop={10}
        opacity={0.6}
        style={walletTabStyles.all}
        onPress={onOpenAll}
      >
        <Text style={walletTabStyles.allText}>전체 보기</Text>
      </HighlightPressable>
    </View>
  );
}

interface RecentStateProps {
  card: Card<unknown[]>;
  loadingText: string;
  emptyText: string;
}

/** What stands in the place of rows while there are none. */
export function RecentState({ card, loadingText, emptyText }: RecentStateProps) {
  if (card.status === 'error') {
    return (
      <HighlightPressable opacity={0.6} style={walletTabStyles.state} onPress={card.reload}>
        <Text style={walletTabStyles.stateText}>내역을 불러오지 못했습니다.</Text>
        <Text style={walletTabStyles.retry}>다시 시도</Text>
      </HighlightPressable>
    );
  }
  if (card.content?.length) return null;
  return (
    <View style={walletTabStyles.state}>
      {card.status === 'loading' && <ActivityIndicator color={QUILLORA_TOKENS.colors.brandPrimary} />}
      <Text style={walletTabStyles.stateText}>{card.status === 'loading' ? loadingText : emptyText}</Text>
    </View>
  );
}
