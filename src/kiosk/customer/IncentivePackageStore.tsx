/*
 * Lists packages as radio cards, sums up the chosen one and opens a cart sheet that goes on to the
 * ways to pay. `IncentivePackageStore` owns the choice, the step and the handle of the sheet;
 * `PackageCart` gets them as props and keeps just the payment method. The path runs from `select`
 * to `openCart` to `onPay`, and it ends at a disabled button. Both the page and the sheet read
 * `isPaying`, so the notice on the page appears with the second step.
 */
import { type Ref, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ADVERTISER_COST_PER_PARTICIPANT, POINT_PER_PARTICIPANT } from '@/core/constants/adPackages';
import { thousandsSeparator, wonText } from '@/core/values/money';
import { priceText } from '@/menu/menuPrice';
import { BottomSheet, type BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { listColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import type { KioskProduct } from './catalogue';
import { SheetAction } from './SheetAction';
import { SheetHeader } from './SheetHeader';
import { Steady } from './steadyHands';

/**
 * The first entry is chosen to begin with. The names also serve as React keys and as the stored
 * choice, so they must differ from one another.
 */
const PAYMENT_METHODS = ['카드', '계좌이체', '퀼로라 PAY'];

interface IncentivePackageStoreProps {
  /**
   * The choice is kept as a position in this list, so a reordered list would move the choice to
   * another package.
   */
  items: readonly KioskProduct[];
  storeName: string;
}

/** Where advertisers compare packages of participations and look at the ways to pay. Nothing is paid here. */
export function IncentivePackageStore({ items, storeName }: IncentivePackageStoreProps) {
  // A position and not a product number, because two packages may share a number and would then
  // both look chosen.
  const [chosenPlace, setChosenPlace] = useState<number | null>(null);
  // False is the cart, true the ways to pay. Closing the sheet does not reset it, so the notice
  // stays on the page until another choice is made or the cart is opened again.
  const [isPaying, setIsPaying] = useState(false);
  const sheet = useRef<BottomSheetHandle>(null);
  const { bottom } = useSafeAreaInsets();
  // Undefined before a choice, and also when the list has become too short for the stored
  // position. Place 0 is a real choice, hence the test against null and not for truthiness.
  const chosen = chosenPlace === null ? undefined : items[chosenPlace];
  // Choosing goes back to the first step, so the notice that the conditions were checked does not
  // carry over to a package just picked.
  const select = (place: number) => {
    setChosenPlace(place);
    setIsPaying(false);
  };
  // Resets the step before the sheet is presented. Otherwise a cart closed at the ways to pay
  // would open there again.
  const openCart = () => {
    setIsPaying(false);
    sheet.current?.present();
  };
  // The sheet is a sibling of the scroll view, not part of its content. The bottom inset is added
  // to the padding so that the last lines can be scrolled clear of the screen's edge.
  return (
    <>
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + spacing.xl }]}>
        <View>
          <Text style={styles.eyebrow}>{`${storeName} / INCENTIVE STORE`}</Text>
          <Text accessibilityRole="header" style={styles.heading}>
            {'좋은 이벤트에,\n참여의 가치를 더하세요.'}
          </Text>
          <Text style={styles.text}>
            내 주문판에 저장된 패키지의 금액과 참여 한도를 비교해 보세요. 하나를 선택하면 조건을 자세히 확인할 수
            있어요.
          </Text>
        </View>
        <View style={styles.band}>
          <Figure value={`${POINT_PER_PARTICIPANT}P`} label="조건 충족 참여당 보상" />
          <Figure value={wonText(ADVERTISER_COST_PER_PARTICIPANT)} label="참여당 광고비 기준" />
        </View>
        <Text accessibilityRole="header" style={styles.title}>
          예산에 맞는 패키지 선택
        </Text>
        {items.length === 0 && (
          <Text style={styles.text}>저장된 패키지가 없습니다. 소유 계정의 주문판 데이터를 먼저 확인해 주세요.</Text>
        )}
        <View role="radiogroup" aria-label="예산에 맞는 패키지 선택" style={styles.packages}>
          {items.map((item, place) => (
            <PackageCard
              // biome-ignore lint/suspicious/noArrayIndexKey: a shop may give two packages the same number
              key={place}
              item={item}
              isChosen={place === chosenPlace}
              onSelect={() => select(place)}
            />
          ))}
        </View>
        <View style={styles.summary}>
          <Text style={styles.small}>선택한 패키지</Text>
          <Text style={styles.name}>{chosen?.name ?? '패키지를 선택해 주세요'}</Text>
          {chosen && <Text style={styles.price}>{priceText(chosen.price)}</Text>}
          <HighlightPressable
            disabled={!chosen}
            opacity={0.8}
            style={[styles.button, !chosen && styles.disabled]}
            onPress={openCart}
          >
            <Text style={styles.buttonText}>장바구니 담기</Text>
          </HighlightPressable>
          <View aria-live="polite">
            {isPaying && chosen && (
              <Text style={styles.notice}>
                상품 조건을 확인했습니다. 실제 결제와 광고 예산 충전은 실행되지 않았습니다. 유효기간·환불 조건 및 결제
                연동 확인 후 구매를 진행할 수 있습니다.
              </Text>
            )}
          </View>
        </View>
        <Text style={styles.small}>
          참여 한도는 고유 고객 수나 광고 성과를 보장하지 않습니다. 사용자 보상은 참여·검증 조건 충족 시 적용됩니다.
          현재 화면은 상품 선택·조건 확인용이며 결제 기능은 제공하지 않습니다.
        </Text>
      </ScrollView>
      <PackageCart
        ref={sheet}
        chosen={chosen}
        isPaying={isPaying}
        onPay={() => setIsPaying(true)}
        onClose={() => sheet.current?.dismiss()}
      />
    </>
  );
}

interface PackageCartProps {
  /**
   * Passed as an ordinary prop and handed to `BottomSheet`, so the parent presents and dismisses
   * the sheet directly.
   */
  ref: Ref<BottomSheetHandle>;
  /**
   * Missing until a package is chosen; the sheet then leaves out the line with name and price.
   */
  chosen?: KioskProduct;
  /** The ways to pay are shown. */
  isPaying: boolean;
  /**
   * Asks the parent to move to the second step. No payment is started by it.
   */
  onPay: () => void;
  /**
   * Leaves `isPaying` as it is; the parent merely dismisses the sheet.
   */
  onClose: () => void;
}

/**
 * One sheet serves both steps: title, body and footer all switch on `isPaying`, so the customer
 * moves on without a second sheet opening.
 */
function PackageCart({ ref, chosen, isPaying, onPay, onClose }: PackageCartProps) {
  // Stays within this component and is not reported to the parent. It outlasts a change of step,
  // since the state sits above the radios that come and go.
  const [method, setMethod] = useState(PAYMENT_METHODS[0]);
  // The key on `Steady` changes with the step, so React mounts a new wrapper for the new button
  // instead of reusing the one just pressed. In the second step that button is disabled and its
  // handler is empty.
  return (
    <BottomSheet
      ref={ref}
      footer={
        <Steady key={String(isPaying)}>
          {isPaying ? (
            <View style={styles.foot}>
              <HighlightPressable disabled style={[styles.button, styles.disabled]} onPress={() => {}}>
                <Text style={styles.buttonText}>결제 준비 중</Text>
              </HighlightPressable>
            </View>
          ) : (
            <SheetAction label="결제 방법 확인" onPress={onPay} />
          )}
        </Steady>
      }
    >
      <View style={styles.sheet}>
        <SheetHeader title={isPaying ? '결제 방법 확인' : '내 장바구니'} closeLabel="장바구니 닫기" onClose={onClose} />
        {chosen && (
          <View style={styles.line}>
            <Text style={styles.name}>{`${chosen.name} · 1개`}</Text>
            <Text style={styles.price}>{priceText(chosen.price)}</Text>
          </View>
        )}
        <Text style={styles.text}>패키지는 한 번에 1개 선택합니다. 실제 결제·예산 충전은 발생하지 않습니다.</Text>
        {isPaying && (
          <>
            {PAYMENT_METHODS.map((name) => (
              <HighlightPressable
                key={name}
                accessibilityRole="radio"
                aria-checked={name === method}
                opacity={0.8}
                style={[styles.method, name === method && styles.chosen]}
                onPress={() => setMethod(name)}
              >
                <Text style={styles.methodText}>{`${name === method ? '●' : '○'} ${name}`}</Text>
              </HighlightPressable>
            ))}
            <Text style={styles.text}>유효기간·환불 조건과 PG 연동 확인 전입니다.</Text>
          </>
        )}
      </View>
    </BottomSheet>
  );
}

/**
 * The text is white, so it has to stand on a dark ground such as the band that holds it.
 */
function Figure({ value, label }: { value: string; label: string }) {
  return (
    <View style={styles.figure}>
      <Text style={styles.figureValue}>{value}</Text>
      <Text style={styles.figureLabel}>{label}</Text>
    </View>
  );
}

interface PackageCardProps {
  /**
   * Supplies both the price and the verdict on whether it may be chosen; the card does not work
   * that out itself.
   */
  item: KioskProduct;
  /**
   * Comes from comparing positions in the parent, so at most one card has it set.
   */
  isChosen: boolean;
  onSelect: () => void;
}

/**
 * An item that is not selectable stays in the list, dimmed and disabled, with a request to check
 * it in place of its price. The spoken label is swapped in the same way, so a screen reader does
 * not announce a price that the card withholds.
 */
function PackageCard({ item, isChosen, onSelect }: PackageCardProps) {
  // A limit of 600 reads "최대 600회 참여". Zero is taken as not known, and the card then says that the
  // limit needs checking.
  const { name, isSelectable, participationLimit, description } = item;
  return (
    <HighlightPressable
      accessibilityRole="radio"
      accessibilityLabel={`${name}, ${isSelectable ? priceText(item.price) : '검수 필요'}`}
      aria-checked={isChosen}
      disabled={!isSelectable}
      opacity={0.8}
      style={[styles.card, isChosen && styles.chosen, !isSelectable && styles.dimmed]}
      onPress={onSelect}
    >
      <Text style={styles.name}>{`${isChosen ? '●' : '○'} ${name}`}</Text>
      <Text style={styles.price}>{isSelectable ? priceText(item.price) : '가격·검수 확인 필요'}</Text>
      <Text style={styles.text}>
        {participationLimit > 0 ? `최대 ${thousandsSeparator(participationLimit)}회 참여` : '참여 한도 확인 필요'}
      </Text>
      {description !== '' && <Text style={styles.text}>{description}</Text>}
    </HighlightPressable>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

/**
 * `chosen` marks package cards and payment methods alike and must follow the base style in each
 * array to override its border. `flexShrink` on `name` lets a long name wrap in the cart line
 * beside the price.
 */
const styles = StyleSheet.create({
  content: { ...listColumn, gap: spacing.lg, padding: spacing.lg },
  packages: { gap: spacing.lg },
  eyebrow: { fontSize: 13, lineHeight: 19, fontWeight: '800', color: colors.accent },
  heading: { marginVertical: spacing.sm, fontSize: 26, lineHeight: 36, fontWeight: '800', color: colors.ink },
  text: { fontSize: 15, lineHeight: 23, color: colors.secondary },
  small: { fontSize: 13, lineHeight: 20, color: colors.muted },
  band: { flexDirection: 'row', padding: spacing.lg, borderRadius: radius.input, backgroundColor: colors.darkSurface },
  figure: { flex: 1, alignItems: 'center' },
  figureValue: { fontSize: 24, lineHeight: 33, fontWeight: '800', color: '#fff' },
  figureLabel: { fontSize: 13, lineHeight: 19, textAlign: 'center', color: '#fff' },
  title: { fontSize: 20, lineHeight: 28, fontWeight: '800', color: colors.ink },
  card: {
    gap: spacing.xs,
    padding: spacing.lg,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.input,
    backgroundColor: colors.surface,
  },
  chosen: { borderColor: colors.accent, backgroundColor: colors.brandSurface },
  dimmed: { opacity: 0.5 },
  name: { flexShrink: 1, fontSize: 18, lineHeight: 26, fontWeight: '800', color: colors.ink },
  price: { fontSize: 18, lineHeight: 26, fontWeight: '800', color: colors.accent },
  summary: { gap: spacing.sm, padding: spacing.lg, borderRadius: radius.input, backgroundColor: colors.background },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 52,
    borderRadius: radius.input,
    backgroundColor: colors.accent,
  },
  buttonText: { fontSize: 16, fontWeight: '800', color: '#fff' },
  disabled: { opacity: 0.4 },
  notice: { fontSize: 14, lineHeight: 21, fontWeight: '700', color: colors.successDark },
  sheet: { gap: spacing.lg, paddingHorizontal: 20, paddingBottom: spacing.lg },
  foot: { paddingHorizontal: 20, paddingVertical: spacing.md },
  line: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: spacing.md },
  method: {
    justifyContent: 'center',
    minHeight: 52,
    paddingHorizontal: spacing.lg,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.input,
  },
  methodText: { fontSize: 16, fontWeight: '700', color: colors.ink },
});
