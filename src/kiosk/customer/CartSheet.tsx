/*
 * Supplies the contents of two sheets, the cart and the last check of the amount, and a button for
 * the foot of a sheet. The pieces hold no state: rows and formatted totals come in as props, and
 * presses go back out through callbacks. A changed quantity therefore shows only once the caller
 * passes new rows.
 */
import { StyleSheet, View } from 'react-native';
import { DishPicture } from '@/menu/pictures/DishPicture';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import type { CartRow } from './cart';
import type { KioskStrings } from './kioskStrings';
import { QuantityStepper } from './QuantityStepper';
import { SheetHeader } from './SheetHeader';
import { VirtualCheckoutReview } from './VirtualCheckoutReview';

interface CartContentProps {
  /**
   * A row is keyed by its `place`, which is also what `onChange` gives back, so it must be unique
   * among the rows.
   */
  rows: CartRow[];
  total: string;
  strings: KioskStrings;
  money: (amount: number) => string;
  /**
   * One step at a time. The caller applies it; no row is dropped here when its quantity runs out.
   */
  onChange: (place: number, delta: 1 | -1) => void;
  onClose: () => void;
}

/** What a customer has chosen, with what it would cost. */
export function CartContent({ rows, total, strings, money, onChange, onClose }: CartContentProps) {
  // The row's `total` is renamed to `price` so that it doesn't hide the total of the whole cart.
  // It is shown as it comes, without being multiplied by the quantity beside it.
  return (
    <View style={styles.page}>
      <SheetHeader
        title="장바구니"
        text="선택한 상품과 결제 금액을 확인해 주세요."
        closeLabel="장바구니 닫기"
        onClose={onClose}
      />
      {rows.map(({ place, product, qty, total: price }) => (
        <View key={place} style={styles.row}>
          <DishPicture dish={product} size={56} />
          <View style={styles.product}>
            <Text numberOfLines={1} style={styles.name}>
              {product.name}
            </Text>
            <Text style={styles.text}>{`${qty}개 · ${money(price)}`}</Text>
          </View>
          <QuantityStepper name={product.name} qty={qty} onChange={(delta) => onChange(place, delta)} />
        </View>
      ))}
      <View style={styles.summary}>
        <View style={styles.line}>
          <Text style={styles.text}>{strings.totalOrder}</Text>
          <Text style={styles.text}>{total}</Text>
        </View>
        <AmountLine total={total} />
      </View>
      <Text style={styles.footnote}>
        상품과 금액을 확인하는 단계입니다. 실제 주문·결제·추가 적립은 발생하지 않아요.
      </Text>
      <View style={styles.visit}>
        <Text style={styles.visitTitle}>{strings.visitInfo}</Text>
        <Text style={styles.footnote}>전화 · 채팅 · 재방문 · 친구 공유</Text>
      </View>
    </View>
  );
}

/**
 * Takes finished text, unlike the line of the same name in `Amount.tsx`, which formats a `Due`.
 */
function AmountLine({ total }: { total: string }) {
  return (
    <View style={styles.line}>
      <Text style={styles.totalLabel}>결제 예상 금액</Text>
      <Text style={styles.total}>{total}</Text>
    </View>
  );
}

interface CheckoutContentProps {
  /** Whole won; 0 when no price is known. */
  price: number;
  count: number;
  /**
   * Shown as it stands. It isn't derived from `price`, so the caller must keep the two in step.
   */
  total: string;
  onClose: () => void;
}

/** The last look at the amount. Nothing is ordered or paid beyond it. */
export function CheckoutContent({ price, count, total, onClose }: CheckoutContentProps) {
  // A price of 0 is passed to the review as null, so that an unknown amount isn't taken for a free
  // order: 12000 stays 12000, 0 becomes null.
  return (
    <View style={styles.page}>
      <Text style={styles.eyebrow}>결제 혜택 확인</Text>
      <SheetHeader title="최종 결제 금액을 확인해 주세요" closeLabel="결제 확인 닫기" onClose={onClose} />
      <AmountLine total={total} />
      <VirtualCheckoutReview amount={price > 0 ? price : null} itemCount={count} />
    </View>
  );
}

interface SheetActionProps {
  label: string;
  /**
   * A smaller second line under the label. Screen readers get just the label, since that is set as
   * the button's name.
   */
  text?: string;
  onPress: () => void;
}

/**
 * Brings its own border and side padding, so it doesn't depend on the page style of the contents
 * above it.
 */
export function SheetAction({ label, text, onPress }: SheetActionProps) {
  return (
    <View style={styles.foot}>
      <HighlightPressable accessibilityLabel={label} opacity={0.8} style={styles.action} onPress={onPress}>
        <Text style={styles.actionLabel}>{label}</Text>
        {text && <Text style={styles.actionText}>{text}</Text>}
      </HighlightPressable>
    </View>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

/**
 * The eyebrow's negative margin takes back part of the page's gap, so that it sits close to the
 * title below.
 */
const styles = StyleSheet.create({
  page: { gap: spacing.lg, paddingHorizontal: 20, paddingBottom: spacing.lg },
  eyebrow: { marginBottom: -spacing.md, fontSize: 13, fontWeight: '800', color: colors.accent },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  product: { flex: 1, minWidth: 0 },
  name: { fontSize: 16, lineHeight: 23, fontWeight: '700', color: colors.ink },
  text: { fontSize: 15, lineHeight: 22, color: colors.secondary },
  summary: { gap: spacing.sm, paddingTop: spacing.lg, borderTopWidth: 1, borderTopColor: colors.border },
  line: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: spacing.md },
  totalLabel: { fontSize: 16, fontWeight: '800', color: colors.ink },
  total: { flexShrink: 1, fontSize: 22, lineHeight: 30, fontWeight: '800', color: colors.ink },
  footnote: { fontSize: 14, lineHeight: 21, color: colors.muted },
  visit: { gap: spacing.xs },
  visitTitle: { fontSize: 15, fontWeight: '800', color: colors.ink },
  foot: { paddingHorizontal: 20, paddingVertical: spacing.md, borderTopWidth: 1, borderTopColor: colors.border },
  action: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 54,
    paddingHorizontal: spacing.md,
    borderRadius: radius.input,
    backgroundColor: colors.accent,
  },
  actionLabel: { fontSize: 16, lineHeight: 23, fontWeight: '800', textAlign: 'center', color: '#fff' },
  actionText: { fontSize: 13, lineHeight: 18, color: '#fff' },
});
