import { StyleSheet } from 'react-native';
import { contents } from '@/core/constants/tabs';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/** Nobody has to order: leads from a board back to the other events. */
export function OrderboardMarketExit() {
  const navigation = useNavigation();
  return (
    <HighlightPressable
      testID="orderboard-market-exit"
      accessibilityLabel="보상마켓으로 돌아가기"
      accessibilityHint="주문하지 않고 보상마켓의 다른 이벤트를 둘러봅니다"
      opacity={0.8}
      style={styles.exit}
      onPress={() => navigation.navigate('Home', { initialTab: contents.rewardMarket, refresh: Date.now() })}
    >
      <Text style={styles.label}>← 보상마켓으로 돌아가기</Text>
      <Text style={styles.text}>주문은 선택이에요. 다른 이벤트도 둘러보세요.</Text>
    </HighlightPressable>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  exit: { alignItems: 'center', paddingVertical: spacing.sm, backgroundColor: colors.brandSurface },
  label: { fontSize: 15, lineHeight: 22, fontWeight: '800', color: colors.accent },
  text: { fontSize: 13, lineHeight: 19, color: colors.secondary },
});
