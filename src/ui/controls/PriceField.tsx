import { type ComponentProps, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HIGHEST_PRICE } from '@/core/constants/inputs';
import { priceOf, thousandsSeparator, wonText } from '@/core/values/money';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { Text } from './Text';
import { TextInput } from './TextInput';

interface PriceFieldProps extends Pick<ComponentProps<typeof TextInput>, 'autoFocus' | 'editable' | 'placeholder'> {
  /** What a screen reader calls it. Its visible label stands outside. */
  label: string;
  /** Whole won; null while there is none. */
  price: number | null;
  /** `typed` tells an emptied field from a text that is no price: both hand on null. */
  onChange: (price: number | null, typed: string) => void;
  /** What a form has kept as it was typed. */
  typed?: string;
  highest?: number;
  /** What the way on waits for, where it is this price. */
  missing?: string;
  /** Why the price that stands there can't stay. */
  refusal?: string;
}

const FIGURES = /^[\d,]+$/;

const readTyped = (typed: string) =>
  priceOf(FIGURES.test(typed) ? typed.replaceAll(',', '') : typed.replace(/[.,]$/, ''));

/** The commas come by themselves, except where somebody changes a figure in the middle: the caret would jump to the end. */
function withCommas(typed: string, before: string): string {
  const isAtEnd = typed.startsWith(before) || before.startsWith(typed);
  const isOneKey = Math.abs(typed.length - before.length) === 1;
  return FIGURES.test(typed) && (isAtEnd || !isOneKey) ? thousandsSeparator(readTyped(typed) ?? '') : typed;
}

/** Where a price is typed, in any way that people write one. It says what it has understood, and never guesses. */
export function PriceField(props: PriceFieldProps) {
  const { label, price, onChange, highest = HIGHEST_PRICE, missing = '', refusal = '', ...input } = props;
  const [typed, setTyped] = useState(() => withCommas(props.typed ?? '', ''));
  const [isFocused, setIsFocused] = useState(false);
  const written = price === null ? '' : thousandsSeparator(price);
  const shown = readTyped(typed) === price ? typed : written;

  const change = (text: string) => {
    const read = readTyped(text);
    if (read !== null && read > highest) return;
    setTyped(withCommas(text, shown));
    onChange(read, text);
  };
  const isUnclear = price === null && shown.trim() !== '';
  const fault = isUnclear ? '가격 하나만 숫자로 적어 주세요' : price === null ? missing : refusal;
  const understood = price !== null && shown !== written ? `표시: ${wonText(price)}` : '';
  return (
    <View style={styles.field}>
      <View style={[styles.box, isFocused && styles.focused, fault !== '' && styles.wrong]}>
        <TextInput
          {...input}
          accessibilityLabel={label}
          inputMode="decimal"
          value={shown}
          style={styles.entry}
          onChangeText={change}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
        />
        <Text style={styles.unit}>원</Text>
      </View>
      {(fault || understood) !== '' && (
        <Text role="status" style={[styles.hint, fault !== '' && styles.fault]}>
          {fault || understood}
        </Text>
      )}
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  field: { gap: spacing.xs },
  box: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 12,
    backgroundColor: colors.surface,
  },
  focused: { borderColor: colors.accent },
  wrong: { borderColor: colors.danger },
  entry: {
    flex: 1,
    // A browser's field would not get narrower than twenty letters.
    minWidth: 0,
    paddingLeft: 14,
    paddingRight: 4,
    paddingVertical: 12,
    fontSize: 16,
    lineHeight: 23,
    color: colors.ink,
    outlineWidth: 0,
  },
  unit: { paddingRight: 12, fontSize: 16, lineHeight: 23, color: colors.secondary },
  hint: { fontSize: 13, lineHeight: 19, color: colors.secondary },
  fault: { color: colors.danger },
});
