/*
 * Shows the cart in a bottom sheet in two steps: first the chosen rows with their sums, then a
 * checkout review. One flag, isCheckingOut, picks the content and the footer button together; the
 * first footer button sets it, and dismissing the sheet clears it. Quantities and totals come from
 * kioskCart, which the caller owns, so a press in a row goes out through its change function and
 * comes back as new props. The second footer button closes the sheet and reports the review as
 * complete.
 */
import { type Ref, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ADVERTISER_COST_PER_PARTICIPANT, POINT_PER_PARTICIPANT } from '@/core/constants/adPackages';
import { LOCAL_CURRENCY_PERCENT } from '@/core/constants/localCurrency';
import { thousandsSeparator } from '@/core/values/money';
import { DishPicture } from '@/menu/pictures/DishPicture';
import { BottomSheet, type BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { AmountLine, type Money } from './Amount';
import { CheckoutReview } from './CheckoutReview';
import { type CartRow, cartRows, supportedBy } from './cart';
import type { Catalogue } from './catalogue';
import type { KioskStrings } from './kioskStrings';
import { ORDER_VIEW_COPY } from './orderViewCopy';
import { QuantityStepper } from './QuantityStepper';
import { SheetAction } from './SheetAction';
import { SheetHeader } from './SheetHeader';
import { Steady, useSettled } from './steadyHands';
import type { CustomerKioskCart } from './useCustomerKioskCart';

interface CustomerKioskCartSheetProps {
  ref: Ref<BottomSheetHandle>;
  catalogue: Catalogue;
  kioskCart: CustomerKioskCart;
  strings: KioskStrings;
  money: Money;
  /**
   * Matters only to the review step; the cart step takes its discount line from the totals alone.
   */
  takesLocalCurrency: boolean;
  /**
   * Asks the owner to close the sheet. onDismiss runs when the sheet reports its dismissal, and
   * the step is reset there, not here.
   */
  onClose: () => void;
  onDismiss: () => void;
  /** The customer has looked at the amount and what it includes. */
  onCheckoutReviewComplete?: () => void;
}

/** What a customer has chosen, then the last look at what it would cost. Nothing is ordered or paid here. */
export function CustomerKioskCartSheet(props: CustomerKioskCartSheetProps) {
  const { ref, catalogue, kioskCart, strings, money, takesLocalCurrency, onClose, onDismiss } = props;
  const [isCheckingOut, setIsCheckingOut] = useState(false);
  const copy = ORDER_VIEW_COPY[catalogue.kind];
  const isPackage = catalogue.kind === 'incentive_package';
  // Serves as the key of both Steady wrappers, so a new step mounts them afresh. The confirm
  // button appears where the button leading to the review was, and a hasty second press there
  // should not confirm anything.
  const step = isCheckingOut ? 'review' : 'cart';
  // Closes first and reports afterwards. The callback may be absent, and confirming then only
  // closes the sheet.
  const confirm = () => {
    onClose();
    props.onCheckoutReviewComplete?.();
  };
  return (
    <BottomSheet
      ref={ref}
      onDismiss={() => {
        // Without this the next opening would start at the review, since the state outlives a
        // dismissal while this component stays mounted.
        setIsCheckingOut(false);
        onDismiss();
      }}
      footer={
        <Steady key={step}>
          {isCheckingOut ? (
            <SheetAction label={copy.confirm} onPress={confirm} />
          ) : (
            <SheetAction
              label={isPackage ? '패키지 조건 확인' : '금액·조건 확인'}
              text={isPackage ? '최종 승인 전 미리보기' : strings.preview}
              onPress={() => setIsCheckingOut(true)}
            />
          )}
        </Steady>
      }
    >
      <Steady key={step}>
        {isCheckingOut ? (
          <CheckoutReview {...{ catalogue, kioskCart, money, takesLocalCurrency, onClose }} />
        ) : (
          <CartContent {...{ catalogue, kioskCart, strings, money, onClose }} />
        )}
      </Steady>
    </BottomSheet>
  );
}

type CartContentProps = Pick<CustomerKioskCartSheetProps, 'catalogue' | 'kioskCart' | 'strings' | 'money' | 'onClose'>;

function CartContent({ catalogue, kioskCart, strings, money, onClose }: CartContentProps) {
  const { cart, totals, change } = kioskCart;
  const isPackage = catalogue.kind === 'incentive_package';
  // A row that left at once would put another one's buttons under the finger.
  const rows = cartRows(catalogue, cart, useSettled(cart));
  // The rows come from both the present and the settled cart, so a product just taken out can keep
  // its row for a moment, while the sums below already use the new totals. A row's key is its
  // place, since two products may share a number. For a package with 200 supported participants,
  // the credit line shows 200 times POINT_PER_PARTICIPANT. The discount line appears only above
  // zero.
  return (
    <View style={styles.page}>
      <SheetHeader
        title={isPackage ? '선택한 인센티브 패키지' : '장바구니'}
        text={
          isPackage ? '참여 가능 횟수와 사용자 적립 규모를 확인해 주세요.' : '선택한 상품과 결제 금액을 확인해 주세요.'
        }
        closeLabel="장바구니 닫기"
        onClose={onClose}
      />
      {rows.map((row) => (
        <ChosenProduct key={row.place} row={row} isPackage={isPackage} money={money} onChange={change} />
      ))}
      <View style={styles.summary}>
        {isPackage ? (
          <>
            <Line label="지원 가능한 참여" value={`${thousandsSeparator(totals.supported)}명`} />
            <Line label="사용자 1명당 적립" value={`+${POINT_PER_PARTICIPANT}P`} />
            <Line label="총 적립 예정" value={`${thousandsSeparator(totals.supported * POINT_PER_PARTICIPANT)}P`} />
          </>
        ) : (
          <Line label={strings.totalOrder} value={money(totals.price)} />
        )}
        {totals.discount > 0 && (
          <Line label={`지역화폐 추가 ${LOCAL_CURRENCY_PERCENT}% 할인`} value={`-${money(totals.discount)}`} />
        )}
        <AmountLine label={ORDER_VIEW_COPY[catalogue.kind].amountLabel} due={totals} money={money} />
      </View>
      <Text style={styles.footnote}>
        {isPackage
          ? `고객 1명당 이벤트마다 1회 · 광고비 ${ADVERTISER_COST_PER_PARTICIPANT}원 기준입니다.`
          : '상품과 금액을 확인하는 단계입니다. 실제 주문·결제·추가 적립은 발생하지 않아요.'}
      </Text>
      {!isPackage && (
        <View style={styles.visit}>
          <Text style={styles.visitTitle}>{strings.visitInfo}</Text>
          <Text style={styles.footnote}>전화 · 채팅 · 재방문 · 친구 공유</Text>
        </View>
      )}
    </View>
  );
}

interface ChosenProductProps {
  row: CartRow;
  isPackage: boolean;
  money: Money;
  onChange: (place: number, delta: 1 | -1) => void;
}

/**
 * Binds the row's place to the stepper's change, so the stepper itself only has to give 1 or -1. A
 * menu row with qty 2 and total 9000 reads "2개 · " and then money(9000). A package row has no
 * stepper and shows the number of participants it supports instead of a quantity.
 */
function ChosenProduct({ row: { place, product, qty, total }, isPackage, money, onChange }: ChosenProductProps) {
  return (
    <View style={styles.row}>
      <DishPicture dish={product} size={56} />
      <View style={styles.product}>
        <Text numberOfLines={1} style={styles.name}>
          {product.name}
        </Text>
        <View style={styles.foot}>
          <Text style={styles.text}>
            {isPackage ? `최대 ${thousandsSeparator(supportedBy(product))}명 참여` : `${qty}개 · ${money(total)}`}
          </Text>
          {isPackage ? (
            <Text style={styles.chosen}>✓ 선택됨</Text>
          ) : (
            <QuantityStepper name={product.name} qty={qty} onChange={(delta) => onChange(place, delta)} />
          )}
        </View>
      </View>
    </View>
  );
}

function Line({ label, value }: { label: string; value: string }) {
  return (
    <View style={styles.line}>
      <Text style={styles.text}>{label}</Text>
      <Text style={styles.text}>{value}</Text>
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

/**
 * The product column may shrink below the width of its text, so a long name is cut to its one line
 * instead of widening the row.
 */
const styles = StyleSheet.create({
  page: { gap: spacing.lg, paddingHorizontal: 20, paddingBottom: spacing.lg },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  product: { flex: 1, minWidth: 0 },
  // In large letters an amount has a line of its own: within it none may break.
  foot: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
  name: { fontSize: 16, lineHeight: 23, fontWeight: '700', color: colors.ink },
  text: { fontSize: 15, lineHeight: 22, color: colors.secondary },
  chosen: { fontSize: 14, fontWeight: '800', color: colors.accent },
  summary: { gap: spacing.sm, paddingTop: spacing.lg, borderTopWidth: 1, borderTopColor: colors.border },
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    columnGap: spacing.md,
  },
  footnote: { fontSize: 14, lineHeight: 21, color: colors.muted },
  visit: { gap: spacing.xs },
  visitTitle: { fontSize: 15, fontWeight: '800', color: colors.ink },
});
