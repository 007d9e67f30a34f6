/*
 * Draws a radio row with an icon, a name and an optional description. The selection lives with the
 * caller: a press hands `name` to `setValue`, and the row shows as selected once `value` matches
 * it.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/ui/icons/Icon';
import { color, width } from '@/ui/theme/legacy';
import { HighlightPressable } from './HighlightPressable';
import { Text } from './Text';

type Choice = string | number;

interface CustomRadioButtonProps<Name extends Choice> {
  name: Name;
  desc?: string;
  value?: Choice | null;
  setValue: (name: Name) => void;
}

/** One row of a choice. Values that come back from storage as text still match their number. */
export function CustomRadioButton<Name extends Choice>({
  name,
  desc = '',
  value,
  setValue,
}: CustomRadioButtonProps<Name>) {
  // Both sides are compared as text, so a stored '3' selects the row named 3, and 0 counts as a
  // value too. Null and undefined are ruled out first, as `String(null)` would match a row named
  // 'null'. `setValue` still gets `name` in its own type.
  const isSelected = value !== undefined && value !== null && String(value) === String(name);
  return (
    <HighlightPressable
      style={styles.row}
      opacity={0.5}
      accessibilityRole="radio"
      accessibilityLabel={String(name)}
      aria-checked={isSelected}
      onPress={() => setValue(name)}
    >
      <Icon
        name={isSelected ? 'radio-button-checked' : 'radio-button-unchecked'}
        size={width * 24}
        color={isSelected ? color.radioOnColor : color.faintTextColor}
      />
      <View style={styles.texts}>
        <Text style={styles.name}>{name}</Text>
        {desc !== '' && <Text style={styles.desc}>{desc}</Text>}
      </View>
    </HighlightPressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: width * 12 },
  texts: { flexShrink: 1, marginLeft: width * 8, justifyContent: 'center' },
  name: { fontSize: width * 16, fontWeight: '500', color: color.defaultTextColor },
  desc: { fontSize: width * 11, fontWeight: '500', color: color.subTextColor },
});
