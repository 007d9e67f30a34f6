import { View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { pageStyles } from '../styles/pageStyles';
import { EVENT_ADD_UI } from '../styles/palette';

interface PickerFieldProps {
  label?: string;
  isRequired?: boolean;
  value: string;
  placeholder?: string;
  /** Null where there is hardly room for the value. */
  icon?: 'expand-more' | 'schedule' | 'event' | 'search' | null;
  disabled?: boolean;
  /** Where label and value don't say what a press does. */
  accessibilityLabel?: string;
  onPress: () => void;
}

/** A field that isn't typed into: a press opens what there is to choose from. */
export function PickerField({
  label,
  isRequired = false,
  value,
  placeholder = '선택해 주세요',
  icon = 'expand-more',
  disabled = false,
  accessibilityLabel,
  onPress,
}: PickerFieldProps) {
  const isFilled = value.trim() !== '';
  const text = isFilled ? value : placeholder;
  return (
    <View>
      {!!label && (
        <Text style={pageStyles.fieldLabel}>
          {label}
          {isRequired && <Text style={pageStyles.star}> *</Text>}
        </Text>
      )}
      <HighlightPressable
        style={[pageStyles.trigger, disabled && pageStyles.triggerDisabled]}
        opacity={0.88}
        disabled={disabled}
        accessibilityLabel={accessibilityLabel ?? (label ? `${label}, ${text}` : text)}
        onPress={onPress}
      >
        <Text numberOfLines={2} style={[pageStyles.triggerText, !isFilled && pageStyles.triggerPlaceholder]}>
          {text}
        </Text>
        {icon && <Icon name={icon} size={20} color={EVENT_ADD_UI.placeholder} />}
      </HighlightPressable>
    </View>
  );
}
