/*
 * Shows a figure with its label beneath it, in colours from the design tokens. The value is a
 * string, so the caller formats numbers and units.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '../controls/Text';
import { QUILLORA_TOKENS } from '../theme/tokens';

interface MetricProps {
  value: string;
  label: string;
  tone?: 'default' | 'brand';
}

export function Metric({ value, label, tone = 'default' }: MetricProps) {
  return (
    <View style={styles.metric}>
      <Text style={[styles.value, tone === 'brand' && styles.brandValue]}>{value}</Text>
      <Text style={styles.label}>{label}</Text>
    </View>
  );
}

const { colors } = QUILLORA_TOKENS;

/**
 * `brandValue` sets nothing but the colour and comes after `value` in the style array, so it wins
 * there and leaves the size alone.
 */
const styles = StyleSheet.create({
  label: { fontSize: 13, lineHeight: 20, color: colors.muted },
  metric: { flexGrow: 1, minWidth: 100 },
  value: { fontSize: 28, lineHeight: 38, fontWeight: '900', color: colors.ink },
  brandValue: { color: colors.accent },
});
