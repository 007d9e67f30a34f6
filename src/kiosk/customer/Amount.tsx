/*
 * Shows what is to pay, alone or on a line with a label. The figures arrive already worked out in
 * a `Due`, and the caller's formatter turns them into text, so nothing is calculated here.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import type { Due } from './cart';

/** Writes an amount in the board's currency; one that isn't known says so. */
export type Money = (amount: number | null) => string;

interface AmountProps {
  due: Due;
  money: Money;
  /** On a filled button. */
  isOnAccent?: boolean;
}

/** What is to pay, with what it was before a discount. */
export function Amount({ due: { price, payable, discount }, money, isOnAccent = false }: AmountProps) {
  // Without a discount only the payable amount shows. With one, the old price stands struck
  // through before it, and the amount takes the success colour unless it lies on an accent button:
  // white comes last in the style list and wins.
  return (
    <View style={styles.amounts}>
      {discount > 0 && <Text style={[styles.before, isOnAccent && styles.white]}>{money(price)}</Text>}
      <Text style={[styles.amount, discount > 0 && styles.saved, isOnAccent && styles.white]}>{money(payable)}</Text>
    </View>
  );
}

/**
 * Everything but the label is handed on to `Amount` untouched.
 */
export function AmountLine({ label, ...amount }: AmountProps & { label: string }) {
  return (
    <View style={styles.line}>
      <Text style={styles.label}>{label}</Text>
      <Amount {...amount} />
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  amounts: { flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: spacing.sm },
  before: { fontSize: 15, lineHeight: 22, textDecorationLine: 'line-through', color: colors.muted },
  amount: { fontSize: 20, lineHeight: 28, fontWeight: '800', color: colors.ink },
  white: { color: '#fff' },
  saved: { color: colors.successDark },
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    columnGap: spacing.md,
  },
  label: { fontSize: 16, fontWeight: '800', color: colors.ink },
});
