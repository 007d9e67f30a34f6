/*
 * Draws a card on which a customer plays through a payment. A press hands the amount and the count
 * to `virtualCheckoutReview`, and the result is held in state and brings up the closing line. The
 * outer component decides whether there is a card and gives it a key made of amount and count, so
 * a change in either mounts a new card without a result.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { wonText } from '@/core/values/money';
import { LineButton } from '@/ui/controls/LineButton';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { type VirtualCheckoutResult, virtualCheckoutReview } from './virtualCheckout';

interface VirtualCheckoutReviewProps {
  /** Null where the price is still to be told, 0 for a gift. */
  amount: number | null;
  /**
   * Below 1 there is no card at all. Going from 2 to 3 items at 9000 won changes the key from
   * "9000 2" to "9000 3", which drops the old result.
   */
  itemCount: number;
}

/** Lets a customer rehearse the payment of a cart. A changed cart asks for another rehearsal. */
export const VirtualCheckoutReview = (cart: VirtualCheckoutReviewProps) =>
  cart.itemCount < 1 ? null : <Rehearsal key={`${cart.amount} ${cart.itemCount}`} {...cart} />;

function Rehearsal({ amount, itemCount }: VirtualCheckoutReviewProps) {
  // Null until the button is pressed. The drawing asks only whether there is a result; the wording
  // comes from `amount`, which can't change during the life of one card because it is part of the
  // key.
  const [result, setResult] = useState<VirtualCheckoutResult | null>(null);
  // The comparison with null is strict, so a gift of 0 still shows an amount. The live region is
  // there before it has any text, since screen readers announce what changes inside a region they
  // already know.
  return (
    <View style={styles.card}>
      <Text accessibilityRole="header" style={styles.title}>
        가상 결제 · 화면 연습
      </Text>
      <Text style={styles.text}>실제 결제·주문·배송·포인트 사용은 하지 않아요. 이 결과는 구매 영수증이 아닙니다.</Text>
      <Text style={styles.amount}>
        {amount === null
          ? '판매가격 미정 · 금액 없이 화면 흐름만 연습해요'
          : `화면 확인 금액 ${wonText(amount)} · 실제 청구 0원`}
      </Text>
      <LineButton text="가상 결제 실행" onPress={() => setResult(virtualCheckoutReview({ amount, itemCount }))} />
      <View aria-live="polite">
        {result && (
          <Text style={styles.result}>
            {`가상 결제 흐름 확인 완료 · 실제 주문 없음 · 실제 청구 0원${
              amount === null ? ' · 판매가격 확정 필요' : ''
            }`}
          </Text>
        )}
      </View>
    </View>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  card: { gap: spacing.sm, padding: spacing.lg, borderRadius: radius.input, backgroundColor: colors.background },
  title: { fontSize: 16, fontWeight: '800', color: colors.ink },
  text: { fontSize: 14, lineHeight: 21, color: colors.secondary },
  amount: { fontSize: 14, lineHeight: 21, fontWeight: '700', color: colors.ink },
  result: { fontSize: 14, lineHeight: 21, fontWeight: '700', color: colors.successDark },
});
