/*
 * Lays a pressable under the whole row, with the words and the switch on top of it. The words let
 * presses through to it, while the switch takes its own. Both ways end in `onChange`, and the
 * caller keeps the value.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { HighlightPressable } from './HighlightPressable';
import { Switch } from './Switch';

interface SwitchRowProps {
  label: string;
  /**
   * A press on the words hands on the opposite of this, so the caller must pass the new value back
   * before the next press can turn it again.
   */
  value: boolean;
  onChange: (isOn: boolean) => void;
  disabled?: boolean;
  /** The words beside the switch. */
  children: ReactNode;
}

/** A switch is smaller than a thumb: a press on its words turns it as well. */
export const SwitchRow = ({ label, value, onChange, disabled, children }: SwitchRowProps) => (
  <View style={styles.row}>
    <HighlightPressable
      accessibilityLabel={label}
      disabled={disabled}
      style={StyleSheet.absoluteFill}
      onPress={() => onChange(!value)}
    />
    <View pointerEvents="none" style={styles.words}>
      {children}
    </View>
    <Switch accessibilityLabel={label} disabled={disabled} value={value} onValueChange={onChange} />
  </View>
);

const { layout, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  row: { minHeight: layout.touchTarget, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  words: { flex: 1 },
});
