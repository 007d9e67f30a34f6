import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { POINT_PER_PARTICIPANT } from '@/core/constants/adPackages';
import { thousandsSeparator } from '@/core/values/money';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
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
  takesLocalCurrency: boolean;
  onOpen: () => void;
}

export function CartBar({ kind, kioskCart, money, takesLocalCurrency, onOpen }: CartBarProps) {
  const { bottom } = useSafeAreaInsets();
  const { totals, paysLocally, togglePaysLocally } = kioskCart;
  const isPackage = kind === 'incentive_package';
  const { openCart } = ORDER_VIEW_COPY[kind];
  const participation = [totals.supported, totals.supported * POINT_PER_PARTICIPANT].map((n) => thousandsSeparator(n));
  return (
    <View style={[styles.bar, { paddingBottom: Math.max(bottom, spacing.sm) }]}>
      <View style={styles.column}>
        {takesLocalCurrency && (
          <LocalCurrencySwitch
            title="지역화폐 결제 시 추가 10% 할인"
            text={totals.discount > 0 ? `-${money(totals.discount)} 절약` : undefined}
            isOn={paysLocally}
            onToggle={togglePaysLocally}
          />
        )}
        <HighlightPressable accessibilityLabel={openCart} opacity={0.8} style={styles.content} onPress={onOpen}>
          <View style={styles.texts}>
            <Text aria-live="polite" style={styles.count}>
              {isPackage ? '선택한 패키지' : `장바구니 ${totals.count}개`}
            </Text>
            <Amount due={totals} money={money} />
            <Text style={styles.note}>
              {isPackage
                ? `최대 ${participation[0]}명 참여 · 총 ${participation[1]}P 적립`
                : '담아둔 상품과 금액을 확인하세요. 실제 주문은 접수되지 않습니다.'}
            </Text>
          </View>
          <View style={styles.button}>
            <Text style={styles.buttonText}>{openCart}</Text>
          </View>
        </HighlightPressable>
      </View>
    </View>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  bar: { borderTopWidth: 1, borderTopColor: colors.border, backgroundColor: colors.surface },
  column: { ...listColumn, gap: spacing.sm, paddingTop: spacing.md, paddingHorizontal: spacing.lg },
  content: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, minWidth: 0 },
  count: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: colors.accent },
  note: { fontSize: 12, lineHeight: 17, color: colors.muted },
  button: {
    justifyContent: 'center',
    minHeight: 48,
    paddingHorizontal: spacing.lg,
    borderRadius: radius.input,
    backgroundColor: colors.accent,
  },
  buttonText: { fontSize: 15, fontWeight: '800', color: '#fff' },
});
