/*
 * Shows the foot of the payment page in one of three forms, checked in this order: a notice that a
 * payment is still being confirmed, a way to register a shop, or the summary with the pay button.
 * In the last form a single hint decides everything: while it has text the button is inactive, and
 * when it is empty the member can go on. Pressing the button looks for unconfirmed payments once
 * more before it opens the checkout.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAtomValue } from '@/core/atoms/hooks';
import { BILLING_MODE_MONTHLY } from '@/core/constants/adPackages';
import { wonText } from '@/core/values/money';
import { NextButton } from '@/ui/controls/BottomButtons';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { findUnconfirmed, unconfirmedPaymentsState } from '../checkout/unconfirmedPayments';
import type { AdPackageSelection } from './chosenPackage';
import { missingChoice, summaryOf } from './packageChoice';
import type { BuyerCheck } from './usePackageChoice';

interface PayBarProps {
  /**
   * The empty string stands for nothing chosen.
   */
  chosen: AdPackageSelection | '';
  /**
   * Counts as chosen when it equals one of the two payment method constants; the empty string and
   * other texts don't.
   */
  method: string;
  check: BuyerCheck;
  onCheckAgain: () => void;
}

/**
 * There is no entry for 'shopless': that case has returned before the lookup, which also narrows
 * the type enough for it to compile.
 */
const HINTS = {
  done: '',
  running: '패키지를 구매할 수 있는지 확인하고 있습니다.',
  failed: '패키지를 구매할 수 있는지 확인하지 못했습니다.',
};

/** What is bought, what is still missing, and the button that leads to the checkout. */
export function PayBar({ chosen, method, check, onCheckAgain }: PayBarProps) {
  const navigation = useNavigation();
  // Added to the padding because the bar sits at the lower edge; with an inset of 0 just
  // spacing.md remains.
  const { bottom } = useSafeAreaInsets();
  // The first one is enough: a single unconfirmed payment holds back the next, and its amount is
  // the one shown.
  const [unconfirmed] = useAtomValue(unconfirmedPaymentsState);
  const pay = async () => {
    // Asked afresh on pressing, since a payment may have been left open after this was drawn. The
    // route gets no parameters; package and method are in their session atoms.
    if ((await findUnconfirmed()).length === 0) navigation.navigate('Payment');
  };

  // Comes before the other forms, so that no pay button is on screen while an earlier payment is
  // open and the member can't pay twice.
  if (unconfirmed) {
    return (
      <View role="status" aria-live="polite" style={[styles.bar, { paddingBottom: bottom + spacing.md }]}>
        <Text style={styles.waiting}>결제 확인 중</Text>
        <Text style={styles.text}>
          {`${wonText(unconfirmed.amount)} 결제를 확인하고 있습니다. 확인되면 알려 드리니 다시 결제하지 마세요.`}
        </Text>
      </View>
    );
  }
  if (check === 'shopless') {
    return (
      <View style={[styles.bar, { paddingBottom: bottom + spacing.md }]}>
        <Text role="status" style={styles.text}>
          패키지는 등록한 매장의 이벤트에 쓰여요. 매장을 먼저 등록해 주세요.
        </Text>
        <NextButton
          isAlone
          isActive
          text={t('RM_ADVERTISERGUIDE_JSX_E5F6E99F')}
          onPress={() => navigation.navigate('AdvertiserGuide')}
        />
      </View>
    );
  }
  // What the member can settle comes first, the state of the check second. With a package, no
  // method and a failed check, the hint asks for the method; once that is picked, the failure and
  // its retry appear.
  const hint = missingChoice(chosen, method) || HINTS[check];
  // Null without a valid package, and then the pill is left out.
  const summary = summaryOf(chosen);
  return (
    <View style={[styles.bar, { paddingBottom: bottom + spacing.md }]}>
      {summary && (
        <View style={styles.summary}>
          <Text style={styles.text}>{summary[0]}</Text>
          <Text style={styles.value}>{summary[1]}</Text>
        </View>
      )}
      {hint !== '' && (
        <Text role="status" style={styles.hint}>
          {hint}
        </Text>
      )}
      {hint === HINTS.failed && (
        <HighlightPressable hitSlop={8} opacity={0.5} onPress={onCheckAgain}>
          <Text style={styles.again}>다시 확인</Text>
        </HighlightPressable>
      )}
      <NextButton
        isAlone
        isActive={hint === ''}
        text={chosen && chosen.billingMode === BILLING_MODE_MONTHLY ? '월 정액 결제하기' : '결제하기'}
        onPress={pay}
      />
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  bar: {
    gap: spacing.sm,
    paddingTop: spacing.md,
    paddingHorizontal: spacing.lg,
    borderTopWidth: 1,
    borderTopColor: colors.border,
    backgroundColor: colors.surface,
  },
  summary: {
    flexDirection: 'row',
    alignSelf: 'center',
    gap: spacing.sm,
    paddingVertical: 6,
    paddingHorizontal: 14,
    borderRadius: 999,
    backgroundColor: colors.brandSurface,
  },
  text: { fontSize: 14, lineHeight: 20, color: colors.secondary, textAlign: 'center' },
  value: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: colors.accent },
  hint: { fontSize: 13, lineHeight: 19, color: colors.danger, textAlign: 'center' },
  again: { fontSize: 14, fontWeight: '700', color: colors.accent, textAlign: 'center' },
  waiting: { fontSize: 17, fontWeight: '700', color: colors.ink, textAlign: 'center' },
});
