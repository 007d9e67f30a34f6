/*
 * Keeps a customer's cart in view at the foot of a board, with the button that opens it. The
 * amounts, the local currency choice and its toggle all come from `kioskCart`; the bar keeps no
 * state of its own and redraws with what it is given. The kind of catalogue decides the wording:
 * packages tell of participants and points, other products of the number in the cart.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { POINT_PER_PARTICIPANT } from '@/core/constants/adPackages';
import { LOCAL_CURRENCY_PERCENT } from '@/core/constants/localCurrency';
import { thousandsSeparator } from '@/core/values/money';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { SteadyText } from '@/ui/controls/SteadyText';
import { Text } from '@/ui/controls/Text';
import { listColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { Amount, type Money } from './Amount';
import type { CatalogueKind } from './catalogue';
import { LocalCurrencySwitch } from './LocalCurrencySwitch';
import { ORDER_VIEW_COPY } from './orderViewCopy';
import type { CustomerKioskCart } from './useCustomerKioskCart';

interface CartBarProps {
  kind: CatalogueKind;
  kioskCart: CustomerKioskCart;
  money: Money;
  /**
   * Decides whether the switch is offered at all; whether it is on is told by `paysLocally`.
   */
  takesLocalCurrency: boolean;
  onOpen: () => void;
}

export function CartBar({ kind, kioskCart, money, takesLocalCurrency, onOpen }: CartBarProps) {
  // On a device without a bottom inset the small spacing still keeps the button off the edge. A
  // larger inset replaces that spacing instead of adding to it.
  const { bottom } = useSafeAreaInsets();
  const { totals, paysLocally, togglePaysLocally } = kioskCart;
  const isPackage = kind === 'incentive_package';
  // One text serves both as the button's name for screen readers and as its visible words.
  const { openCart } = ORDER_VIEW_COPY[kind];
  // First the customers supported, then the points they earn together. The arrow passes on just
  // the number; handing the formatter to `map` directly would also give it the index and the
  // array.
  const participation = [totals.supported, totals.supported * POINT_PER_PARTICIPANT].map((n) => thousandsSeparator(n));
  return (
    <SteadyText>
      <View style={[styles.bar, { paddingBottom: Math.max(bottom, spacing.sm) }]}>
        <View style={styles.column}>
          {takesLocalCurrency && (
            <LocalCurrencySwitch
              title={`지역화폐 결제 시 추가 ${LOCAL_CURRENCY_PERCENT}% 할인`}
              text={totals.discount > 0 ? `-${money(totals.discount)} 절약` : undefined}
              isOn={paysLocally}
              onToggle={togglePaysLocally}
            />
          )}
          <Text aria-live="polite" style={styles.notes}>
            <Text style={styles.count}>{isPackage ? '선택한 패키지' : `장바구니 ${totals.count}개`}</Text>
            {'  '}
            <Text>
              {isPackage
                ? `최대 ${participation[0]}명 참여 · 총 ${participation[1]}P 적립`
                : '담아둔 상품과 금액을 확인하세요. 실제 주문은 접수되지 않습니다.'}
            </Text>
          </Text>
          <HighlightPressable accessibilityLabel={openCart} opacity={0.8} style={styles.button} onPress={onOpen}>
            <Text style={styles.buttonText}>{openCart}</Text>
            <Amount isOnAccent due={totals} money={money} />
          </HighlightPressable>
        </View>
      </View>
    </SteadyText>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  bar: { borderTopWidth: 1, borderTopColor: colors.border, backgroundColor: colors.surface },
  column: { ...listColumn, gap: spacing.sm, paddingTop: spacing.md, paddingHorizontal: spacing.lg },
  notes: { fontSize: 13, lineHeight: 19, color: colors.secondary },
  count: { fontWeight: '800', color: colors.accent },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.md,
    minHeight: 52,
    paddingHorizontal: spacing.lg,
    borderRadius: radius.input,
    backgroundColor: colors.accent,
  },
  buttonText: { fontSize: 16, lineHeight: 23, fontWeight: '800', color: '#fff' },
});
