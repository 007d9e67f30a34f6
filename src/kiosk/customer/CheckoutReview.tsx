/*
 * Shows what a customer would pay, as the contents of a sheet. The cart, the totals and the local
 * currency choice come from `kioskCart` and aren't kept here, so the switch only calls its toggle
 * and waits for new values. The catalogue's kind picks the texts and splits the contents: packages
 * get a card of customers and points, everything else the rehearsal of a payment. The amount line
 * is common to both.
 */
import { StyleSheet, View } from 'react-native';
import { POINT_PER_PARTICIPANT } from '@/core/constants/adPackages';
import { LOCAL_CURRENCY_PERCENT } from '@/core/constants/localCurrency';
import { thousandsSeparator } from '@/core/values/money';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { AmountLine, type Money } from './Amount';
import { cartRows } from './cart';
import type { Catalogue } from './catalogue';
import { LocalCurrencySwitch } from './LocalCurrencySwitch';
import { ORDER_VIEW_COPY } from './orderViewCopy';
import { SheetHeader } from './SheetHeader';
import type { CustomerKioskCart } from './useCustomerKioskCart';
import { VirtualCheckoutReview } from './VirtualCheckoutReview';

interface CheckoutReviewProps {
  catalogue: Catalogue;
  kioskCart: CustomerKioskCart;
  money: Money;
  /**
   * Governs the switch alone; the amount line shows a discount whenever the totals hold one.
   */
  takesLocalCurrency: boolean;
  onClose: () => void;
}

/** The last look at the amount, where a payment can be rehearsed. */
export function CheckoutReview({ catalogue, kioskCart, money, takesLocalCurrency, onClose }: CheckoutReviewProps) {
  // One set of totals feeds the points, the saving on the switch and the amount line, so they
  // can't disagree.
  const { cart, totals, paysLocally, togglePaysLocally } = kioskCart;
  const copy = ORDER_VIEW_COPY[catalogue.kind];
  const isPackage = catalogue.kind === 'incentive_package';
  // A package is named after the first row of the cart. With no rows `chosen` is undefined, and
  // the general package name takes its place.
  const [chosen] = cartRows(catalogue, cart);
  // The total of points is the supported customers times the points for one, the same sum as on
  // the cart bar.
  return (
    <View style={styles.page}>
      <Text style={styles.eyebrow}>{copy.reviewEyebrow}</Text>
      <SheetHeader title={copy.reviewTitle} closeLabel="결제 확인 닫기" onClose={onClose} />
      {isPackage && (
        <View style={styles.card}>
          <Text style={styles.name}>{chosen?.product.name ?? '인센티브 패키지'}</Text>
          <Fact label="지원 가능한 고객" value={`${thousandsSeparator(totals.supported)}명`} />
          <Fact label="사용자 1명당 적립" value={`+${POINT_PER_PARTICIPANT}P`} />
          <Fact label="총 적립 예정" value={`${thousandsSeparator(totals.supported * POINT_PER_PARTICIPANT)}P`} />
        </View>
      )}
      {takesLocalCurrency && (
        <LocalCurrencySwitch
          title={`지역화폐 결제 ${LOCAL_CURRENCY_PERCENT}% 추가 할인`}
          text={paysLocally ? `${money(totals.discount)} 절약 적용 중` : '눌러서 할인 혜택을 적용하세요.'}
          isOn={paysLocally}
          onToggle={togglePaysLocally}
        />
      )}
      <AmountLine label={copy.amountLabel} due={totals} money={money} />
      {!isPackage && <VirtualCheckoutReview amount={totals.payable} itemCount={totals.count} />}
    </View>
  );
}

/**
 * Label and value stand at opposite ends; a value that doesn't fit wraps beneath its label.
 */
function Fact({ label, value }: { label: string; value: string }) {
  return (
    <View style={styles.fact}>
      <Text style={styles.text}>{label}</Text>
      <Text style={styles.value}>{value}</Text>
    </View>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: { gap: spacing.lg, paddingHorizontal: 20, paddingBottom: spacing.lg },
  eyebrow: { marginBottom: -spacing.md, fontSize: 13, fontWeight: '800', color: colors.accent },
  card: { gap: spacing.sm, padding: spacing.lg, borderRadius: radius.input, backgroundColor: colors.background },
  name: { fontSize: 17, lineHeight: 24, fontWeight: '800', color: colors.ink },
  fact: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: spacing.md },
  text: { fontSize: 15, lineHeight: 22, color: colors.secondary },
  value: { fontSize: 15, lineHeight: 22, fontWeight: '800', color: colors.ink },
});
