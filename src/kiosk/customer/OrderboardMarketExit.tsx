/*
 * Draws a strip that leads from a board to a tab of the home screen. `generalEvent` picks one of
 * two sets of tab and texts, and a press navigates with the chosen tab.
 */
import { StyleSheet } from 'react-native';
import { contents } from '@/core/constants/tabs';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/**
 * Used unless the caller says otherwise. Both sets need the same four fields, as they are unpacked
 * together.
 */
const TO_MARKET = {
  tab: contents.rewardMarket,
  label: '보상마켓으로 돌아가기',
  hint: '주문하지 않고 보상마켓의 다른 이벤트를 둘러봅니다',
  text: '주문은 선택이에요. 다른 이벤트도 둘러보세요.',
};

const TO_COMMUNITY = {
  tab: contents.electionPromoBoard,
  label: '지역소통탭 인벤토리로 돌아가기',
  hint: '지역 소식과 일반 이벤트 목록을 둘러봅니다',
  text: '다른 지역 소식과 일반 이벤트도 둘러보세요.',
};

/** Nobody has to order: leads from a board back to the other events, for members, whoever looks at it. */
export function OrderboardMarketExit({ generalEvent = false }: { generalEvent?: boolean }) {
  const navigation = useNavigation();
  const { tab, label, hint, text } = generalEvent ? TO_COMMUNITY : TO_MARKET;
  // The role is `consumer` whoever presses, so an owner also lands on the customers' side.
  // `Date.now()` makes the parameters differ from one press to a later one, even when the tab is
  // the same.
  return (
    <HighlightPressable
      testID="orderboard-market-exit"
      accessibilityLabel={label}
      accessibilityHint={hint}
      opacity={0.8}
      style={styles.exit}
      onPress={() => navigation.navigate('Home', { initialTab: tab, workspaceRole: 'consumer', refresh: Date.now() })}
    >
      <Text style={styles.label}>{`← ${label}`}</Text>
      <Text style={styles.text}>{text}</Text>
    </HighlightPressable>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  exit: { alignItems: 'center', padding: spacing.sm, backgroundColor: colors.brandSurface },
  label: { fontSize: 15, lineHeight: 22, fontWeight: '800', textAlign: 'center', color: colors.accent },
  text: { fontSize: 13, lineHeight: 19, textAlign: 'center', color: colors.secondary },
});
