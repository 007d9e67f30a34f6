import { type ComponentProps, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { firstLetters, lettersIn } from '@/core/text/letters';
import { Text } from '@/ui/controls/Text';
import { TextInput } from '@/ui/controls/TextInput';
import { pageStyles } from '../styles/pageStyles';
import { EVENT_ADD_UI } from '../styles/palette';
import { NextToFill } from './NextToFill';

interface StepTextFieldProps extends Omit<ComponentProps<typeof TextInput>, 'style' | 'onFocus'> {
  /** Empty where the content around it says what it is; it still needs an `accessibilityLabel`. */
  label: string;
  /** The limit where a longer text was there already: its words can be replaced, and `maxLength` is still shown. */
  longest?: number;
  isRequired?: boolean;
  /** What the way on waits for, where it is this field. */
  missing?: string;
  /** Stands behind the text, as "원" does. */
  unit?: string;
  /** A button behind the text. */
  action?: ReactNode;
}

/** What invites to write may be longer than what a narrow phone shows of it. */
const LONG_INVITATION = 20;

/** A text of the registration, with its label and, where it has a limit, how much of it is used. */
export function StepTextField({
  label,
  isRequired = false,
  missing = '',
  unit,
  action,
  onBlur,
  onChangeText,
  longest,
  ...input
}: StepTextFieldProps) {
  const [isFocused, setIsFocused] = useState(false);
  const { value = '', placeholder = '', maxLength, multiline, numberOfLines = 5 } = input;
  const isSmall = value === '' && !multiline && placeholder.length > LONG_INVITATION;
  const letters = lettersIn(value);
  const most = longest ?? maxLength;
  return (
    <NextToFill isNext={missing !== ''}>
      {label !== '' && (
        <Text style={pageStyles.fieldLabel}>
          {label}
          {isRequired && <Text style={pageStyles.star}> *</Text>}
        </Text>
      )}
      <View style={[styles.box, (isFocused || missing) && styles.focused]}>
        <TextInput
          accessibilityLabel={label}
          {...input}
          // The phone counts an emoji as two.
          maxLength={most && most + value.length - letters}
          onChangeText={(text) => onChangeText?.(most ? firstLetters(text, most) : text)}
          style={[styles.entry, isSmall && styles.small, multiline && { minHeight: (numberOfLines + 1) * 24 }]}
          onFocus={() => setIsFocused(true)}
          onBlur={(event) => {
            setIsFocused(false);
            onBlur?.(event);
          }}
        />
        {!!unit && <Text style={styles.unit}>{unit}</Text>}
        {action}
      </View>
      {(missing !== '' || maxLength !== undefined) && (
        <View style={styles.foot}>
          <Text style={styles.missing}>{missing}</Text>
          {maxLength !== undefined && (
            <Text style={[styles.counter, letters >= maxLength && styles.full]}>{`${letters}/${maxLength}`}</Text>
          )}
        </View>
      )}
    </NextToFill>
  );
}

const styles = StyleSheet.create({
  box: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderColor: EVENT_ADD_UI.border,
    borderRadius: 12,
    backgroundColor: EVENT_ADD_UI.cardBg,
  },
  focused: { borderColor: EVENT_ADD_UI.primary },
  entry: {
    flex: 1,
    // A browser's field would not get narrower than twenty letters.
    minWidth: 0,
    paddingHorizontal: 14,
    paddingVertical: 12,
    fontSize: 16,
    lineHeight: 24,
    color: EVENT_ADD_UI.text,
    outlineWidth: 0,
  },
  small: { fontSize: 14 },
  unit: { paddingRight: 14, fontSize: 16, fontWeight: '500', color: EVENT_ADD_UI.muted },
  foot: { flexDirection: 'row', gap: 8, marginTop: 6 },
  missing: { flex: 1, fontSize: 13, color: EVENT_ADD_UI.primaryText },
  counter: { fontSize: 13, color: EVENT_ADD_UI.muted },
  full: { color: EVENT_ADD_UI.counterWarn },
});
