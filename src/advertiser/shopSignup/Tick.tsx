import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { registrationStyles } from './styles';

interface TickProps {
  isOn: boolean;
  text: string;
  onToggle: (isOn: boolean) => void;
}

export function Tick({ isOn, text, onToggle }: TickProps) {
  return (
    <HighlightPressable
      accessibilityRole="checkbox"
      accessibilityLabel={text}
      aria-checked={isOn}
      opacity={0.7}
      style={registrationStyles.tick}
      onPress={() => onToggle(!isOn)}
    >
      <View style={[styles.box, isOn && styles.on]}>{isOn && <Icon name="check" size={18} color="#fff" />}</View>
      <Text style={registrationStyles.tickText}>{text}</Text>
    </HighlightPressable>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  box: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: colors.muted,
    borderRadius: 6,
    backgroundColor: colors.surface,
  },
  on: { borderColor: colors.accent, backgroundColor: colors.accent },
});
