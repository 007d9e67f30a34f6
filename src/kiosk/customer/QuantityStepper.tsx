import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { SteadyText } from '@/ui/controls/SteadyText';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useSettled } from './steadyHands';

interface QuantityStepperProps {
  name: string;
  qty: number;
  onChange: (delta: 1 | -1) => void;
  /** What a press on "+" is called where nothing of it is in the cart yet. */
  addLabel?: string;
  /** Shows only "+" until there is something to take away. */
  collapses?: boolean;
}

export function QuantityStepper({ name, qty, onChange, addLabel, collapses = false }: QuantityStepperProps) {
  const hadSome = useSettled(qty > 0);
  return (
    <SteadyText>
      <View style={styles.stepper}>
        {(qty > 0 || hadSome || !collapses) && (
          <>
            <HighlightPressable
              accessibilityLabel={`${name} 수량 줄이기`}
              disabled={qty === 0}
              opacity={0.6}
              style={[styles.button, qty === 0 && styles.disabled]}
              onPress={() => onChange(-1)}
            >
              <Text style={styles.sign}>−</Text>
            </HighlightPressable>
            <Text aria-live="polite" style={styles.qty}>
              {qty}
            </Text>
          </>
        )}
        <HighlightPressable
          accessibilityLabel={addLabel ?? `${name} 수량 늘리기`}
          opacity={0.6}
          style={[styles.button, styles.add]}
          onPress={() => onChange(1)}
        >
          <Text style={[styles.sign, styles.addSign]}>＋</Text>
        </HighlightPressable>
      </View>
    </SteadyText>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  stepper: { flexDirection: 'row', alignItems: 'center' },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 44,
    height: 44,
    borderRadius: 22,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surface,
  },
  add: { borderColor: colors.accent },
  disabled: { opacity: 0.4 },
  sign: { fontSize: 20, lineHeight: 26, fontWeight: '700', color: colors.ink },
  addSign: { color: colors.accent },
  qty: { minWidth: 32, fontSize: 16, fontWeight: '800', textAlign: 'center', color: colors.ink },
});
