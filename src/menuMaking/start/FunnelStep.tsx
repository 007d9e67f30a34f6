/*
 * Draws one step of a progress row: a circle with its number or a tick, the label beneath, and a
 * line towards the next step. Its state alone decides the colours, while the window's width sets
 * the circle's size.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { clamp } from '@/core/values/clamp';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { Text } from '@/ui/controls/Text';

interface FunnelStepProps {
  /** Counts from 0. */
  index: number;
  label: string;
  state: 'done' | 'current' | 'pending';
  isLast: boolean;
}

/** One circle of a row that shows how far an advertiser has come, with the line to the next one. */
export function FunnelStep({ index, label, state, isLast }: FunnelStepProps) {
  const width = Math.min(useWindowDimensions().width, 480);
  // A window 390 wide gives 29.25, so 29; one of 360 gives 27, which is raised to 28.
  const size = clamp(Math.round(width * 0.075), 28, 32);
  const colour = COLOURS[state];
  const isDone = state === 'done';
  // The line comes first so that the circle is painted over its start. For a size of 29 its top is
  // 13.5, which centres its height of 2 on the circle.
  return (
    <View style={styles.step}>
      {!isLast && <View style={[styles.line, { top: size / 2 - 1 }, isDone && styles.done]} />}
      <View
        style={[
          styles.circle,
          { width: size, height: size, borderRadius: size / 2, borderColor: colour },
          isDone && styles.done,
        ]}
      >
        <Text allowFontScaling={false} style={[styles.number, { color: isDone ? '#FFFFFF' : colour }]}>
          {isDone ? '✓' : String(index + 1)}
        </Text>
      </View>
      <Text numberOfLines={2} style={[styles.label, { color: colour }, state !== 'pending' && styles.bold]}>
        {label}
      </Text>
    </View>
  );
}

const GREEN = '#11805F';
/**
 * Needs a colour for each `state`.
 */
const COLOURS = { done: GREEN, current: EVENT_ADD_UI.primaryText, pending: EVENT_ADD_UI.muted };

const styles = StyleSheet.create({
  step: { flex: 1, alignItems: 'center', gap: 6 },
  line: { position: 'absolute', left: '50%', width: '100%', height: 2, backgroundColor: EVENT_ADD_UI.border },
  circle: { alignItems: 'center', justifyContent: 'center', borderWidth: 2, backgroundColor: EVENT_ADD_UI.cardBg },
  done: { backgroundColor: GREEN },
  number: { fontSize: 13, lineHeight: 18, fontWeight: '800' },
  label: { fontSize: 13, lineHeight: 18, textAlign: 'center' },
  bold: { fontWeight: '800' },
});
