import { useIsFocused } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { type Motion, Moving } from '@/platform/moving';
import { RM_PREMIUM } from '@/ui/theme/marketColours';
import { useReducedMotion } from '@/ui/theme/useReducedMotion';
import { useCardGrid } from '@/ui/workspaceKit/useCardGrid';

const PULSE: Motion[] = [{ opacity: [1, 0.5, 1], durationMs: 1400, isLooped: true }];

interface CardSkeletonsProps {
  count: number;
  /** Says to a screen reader what is being waited for. */
  label: string;
  /** How many columns the cards will have at most. */
  columns?: 1 | 2;
}

/** The outlines of the cards that are on their way. */
export function CardSkeletons({ count, label, columns }: CardSkeletonsProps) {
  const grid = useCardGrid(columns);
  const isStill = useReducedMotion();
  // Home asks for nothing while another screen covers it: these would pulse there for as long as that stays.
  const isInFront = useIsFocused();
  return (
    <Moving
      accessibilityRole="progressbar"
      accessibilityLabel={label}
      motions={PULSE}
      isRunning={isInFront && !isStill}
      style={grid.rows}
    >
      {Array.from({ length: count }, (_, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: all are alike
        <View key={place} style={grid.cell}>
          <View style={styles.card}>
            <View style={styles.picture} />
            <View style={styles.text}>
              <View style={[styles.line, { width: '40%' }]} />
              <View style={[styles.line, styles.title]} />
              <View style={[styles.line, { width: '60%' }]} />
            </View>
          </View>
        </View>
      ))}
    </Moving>
  );
}

const BLOCK = '#ECEEF2';

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: 14,
    padding: 14,
    borderWidth: 1,
    borderColor: RM_PREMIUM.borderSubtle,
    borderRadius: 18,
    backgroundColor: RM_PREMIUM.cardBg,
  },
  picture: { width: 72, height: 72, borderRadius: 14, backgroundColor: BLOCK },
  text: { flex: 1, justifyContent: 'center', gap: 10 },
  line: { height: 12, borderRadius: 6, backgroundColor: BLOCK },
  title: { width: '85%', height: 16, borderRadius: 8 },
});
