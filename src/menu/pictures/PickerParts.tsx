import { ActivityIndicator, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { pickerStyles } from './pickerStyles';

export function PickerWaiting({ text }: { text: string }) {
  return (
    <View role="status" aria-live="polite" style={pickerStyles.waiting}>
      <ActivityIndicator size="large" color={QUILLORA_TOKENS.colors.accent} />
      <Text style={pickerStyles.text}>{text}</Text>
    </View>
  );
}

interface PickerButtonProps {
  text: string;
  onPress: () => void;
  isPrimary?: boolean;
  disabled?: boolean;
}

export function PickerButton({ text, onPress, isPrimary = false, disabled = false }: PickerButtonProps) {
  const { button, primary, buttonText, primaryText, disabledText } = pickerStyles;
  return (
    <HighlightPressable
      disabled={disabled}
      opacity={0.8}
      style={[button, isPrimary && primary, disabled && pickerStyles.disabled]}
      onPress={onPress}
    >
      <Text style={[buttonText, isPrimary && primaryText, disabled && disabledText]}>{text}</Text>
    </HighlightPressable>
  );
}
