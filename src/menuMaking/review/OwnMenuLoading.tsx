import { StyleSheet, View } from 'react-native';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { RetryButton } from '@/ui/controls/RetryButton';
import { Text } from '@/ui/controls/Text';

/** Stands while the shop's menu is asked for, or says that it couldn't be had. */
export function OwnMenuLoading({ isLost, onRetry }: { isLost: boolean; onRetry: () => void }) {
  if (!isLost) {
    return (
      <Text role="status" style={pageStyles.cardSubtitle}>
        메뉴를 불러오고 있어요…
      </Text>
    );
  }
  return (
    <View style={[pageStyles.card, styles.lost]}>
      <Text role="heading" style={pageStyles.cardTitle}>
        주문판을 불러오지 못했어요
      </Text>
      <Text style={pageStyles.cardSubtitle}>네트워크를 확인한 뒤 다시 시도해 주세요. 저장된 메뉴는 그대로 있어요.</Text>
      <RetryButton onPress={onRetry} />
    </View>
  );
}

const styles = StyleSheet.create({ lost: { gap: 12 } });
