/*
 * Lets the user pick one of a few words from a bottom sheet. The field opens the sheet through its
 * ref, and `choose` passes the pick to the caller and closes it again. The component keeps no
 * choice of its own: what the field shows and which row is checked both follow from `value`.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomSheet, type BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface DropDownProps<Choice extends string> {
  /** Stands in the field until something is chosen. */
  placeholder: string;
  /**
   * The words serve as React keys as well as labels, so they must differ from one another.
   */
  data: readonly Choice[];
  value: Choice | '';
  /**
   * The caller has to store the choice and pass it back as `value`, or the field stays as it was.
   */
  setValue(choice: Choice): void;
}

/** One of a few words. */
export function DropDown<Choice extends string>({ placeholder, data, value, setValue }: DropDownProps<Choice>) {
  // The sheet is opened and closed by calls on this handle; the optional chaining skips them while
  // nothing is mounted.
  const sheet = useRef<BottomSheetHandle>(null);

  // Picking the word that is already chosen also calls `setValue` and closes the sheet.
  function choose(choice: Choice): void {
    setValue(choice);
    sheet.current?.dismiss();
  }

  // The field's label joins the placeholder and the value, as its visible text drops the
  // placeholder after a choice: with "Month" and "May", a screen reader gets "Month May" where the
  // eye sees "May".
  return (
    <>
      <HighlightPressable
        accessibilityLabel={value ? `${placeholder} ${value}` : placeholder}
        opacity={0.7}
        style={styles.field}
        onPress={() => sheet.current?.present()}
      >
        <Text style={[styles.text, value === '' && styles.placeholder]}>{value || placeholder}</Text>
        <Icon name="expand-more" size={20} color={colors.muted} />
      </HighlightPressable>
      <BottomSheet ref={sheet}>
        <View accessibilityRole="radiogroup" accessibilityLabel={placeholder} style={styles.list}>
          {data.map((choice) => (
            <HighlightPressable
              key={choice}
              accessibilityRole="radio"
              aria-checked={choice === value}
              opacity={0.6}
              style={styles.row}
              onPress={() => choose(choice)}
            >
              <Text style={[styles.text, choice === value && styles.chosen]}>{choice}</Text>
              {choice === value && <Icon name="check" color={colors.brandPrimary} />}
            </HighlightPressable>
          ))}
        </View>
      </BottomSheet>
    </>
  );
}

const { colors } = QUILLORA_TOKENS;

/**
 * The field has a fixed width of 104, so it suits short words; padding takes 22 of that and the
 * icon 20.
 */
const styles = StyleSheet.create({
  field: {
    width: 104,
    height: 56,
    paddingLeft: 14,
    paddingRight: 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 14,
  },
  text: { fontSize: 16, color: colors.ink },
  placeholder: { color: colors.muted },
  list: { paddingHorizontal: 24, paddingBottom: 16 },
  row: { minHeight: 56, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  chosen: { fontWeight: '700', color: colors.accent },
});
