import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { Amount, type Money } from './Amount';
import { dueFor } from './cart';
import type { KioskProduct } from './catalogue';
import type { DetailClosing } from './detailClosing';
import { QuantityStepper } from './QuantityStepper';
import type { OrderMode } from './virtualCheckout';

interface ProductDetailFooterProps {
  product: KioskProduct;
  orderType: OrderMode;
  qty: number;
  paysLocally: boolean;
  money: Money;
  onChange: (delta: 1 | -1) => void;
  onClose: (reason: DetailClosing) => void;
}

export function ProductDetailFooter(props: ProductDetailFooterProps) {
  const { product, orderType, qty, paysLocally, money, onChange, onClose } = props;
  const isSoldOut = product.qtyAvailable === 0;
  const canProceed = product.claims[orderType] && !isSoldOut;
  // Before anything is chosen, one of it.
  const price = product.price === null ? null : product.price * Math.max(1, qty);
  const take = (reason: DetailClosing) => {
    if (qty === 0) onChange(1);
    onClose(reason);
  };
  return (
    <View style={styles.footer}>
      <View style={styles.sum}>
        {isSoldOut ? (
          <Text style={styles.soldOut}>품절</Text>
        ) : (
          <QuantityStepper name={product.name} qty={qty} onChange={onChange} />
        )}
        <View style={styles.amounts}>
          <Text style={styles.caption}>예상 결제 금액</Text>
          <Amount due={dueFor(price, paysLocally)} money={money} />
        </View>
      </View>
      <View style={styles.actions}>
        <HighlightPressable
          disabled={isSoldOut}
          opacity={0.8}
          style={[styles.action, styles.plain, isSoldOut && styles.disabled]}
          onPress={() => take('add_to_cart')}
        >
          <Text style={styles.plainText}>장바구니 담기</Text>
        </HighlightPressable>
        <HighlightPressable
          disabled={!canProceed}
          opacity={0.8}
          style={[styles.action, styles.proceed, !canProceed && styles.disabled]}
          onPress={() => take('order_now')}
        >
          <Text style={styles.proceedText}>주문 진행</Text>
        </HighlightPressable>
      </View>
      <Text style={styles.footnote}>장바구니에 담아 금액과 조건을 확인하세요. 가상 결제는 실제 주문이 아닙니다.</Text>
      <HighlightPressable opacity={0.6} style={styles.link} onPress={() => onClose('back_to_list')}>
        <Text style={styles.linkText}>메뉴 목록으로 돌아가기</Text>
      </HighlightPressable>
    </View>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  caption: { fontSize: 13, lineHeight: 19, color: colors.muted },
  footer: {
    gap: spacing.sm,
    paddingHorizontal: 20,
    paddingTop: spacing.md,
    borderTopWidth: 1,
    borderTopColor: colors.border,
    backgroundColor: colors.surface,
  },
  sum: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.md,
  },
  amounts: { flexShrink: 1, alignItems: 'flex-end' },
  soldOut: { fontSize: 16, lineHeight: 40, fontWeight: '800', color: colors.secondary },
  actions: { flexDirection: 'row', gap: spacing.sm },
  action: { flex: 1, alignItems: 'center', justifyContent: 'center', minHeight: 50, borderRadius: radius.input },
  plain: { borderWidth: 1, borderColor: colors.accent, backgroundColor: colors.surface },
  plainText: { fontSize: 16, fontWeight: '800', color: colors.accent },
  proceed: { backgroundColor: colors.accent },
  proceedText: { fontSize: 16, fontWeight: '800', color: '#fff' },
  disabled: { opacity: 0.4 },
  footnote: { fontSize: 13, lineHeight: 19, textAlign: 'center', color: colors.muted },
  link: { alignItems: 'center', justifyContent: 'center', minHeight: 44 },
  linkText: { fontSize: 15, fontWeight: '700', textDecorationLine: 'underline', color: colors.secondary },
});
