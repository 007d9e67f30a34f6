/*
 * Draws the two kinds of pressable markers: a round one with an emoji for a single place, and one
 * with a number for a group. Both are plain views without state; colours, spoken label and the
 * reaction to a press come from the caller. Text sits inside SteadyText in each of them.
 */
import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { SteadyText } from '@/ui/controls/SteadyText';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/**
 * The caller picks the colours. The count of a cluster is always white, so `bg` must be dark
 * enough to read it on.
 */
interface MarkerLook {
  bg: string;
  border: string;
}

interface BubbleProps {
  look: MarkerLook;
  /** What the marker is called for those who can't see it. */
  label: string;
  onPress: () => void;
}

/**
 * The badge stands above the bubble in the same pressable, so a press on it counts too.
 */
interface MarkerBubbleProps extends BubbleProps {
  emoji: string;
  /** Such as "+40P"; none without one. */
  badge?: string;
}

/** One place on a map of many. */
export const MarkerBubble = ({ emoji, look, badge, label, onPress }: MarkerBubbleProps) => (
  <HighlightPressable style={styles.marker} hitSlop={4} accessibilityLabel={label} onPress={onPress}>
    {badge && (
      <View style={styles.badge}>
        <SteadyText>
          <Text style={styles.badgeText}>{badge}</Text>
        </SteadyText>
      </View>
    )}
    <View style={[styles.bubble, { backgroundColor: look.bg, borderColor: look.border }]}>
      <SteadyText>
        <Text style={styles.emoji}>{emoji}</Text>
      </SteadyText>
    </View>
  </HighlightPressable>
);

/** Several places that lie too close together. */
export const ClusterBubble = ({ count, look, label, onPress }: BubbleProps & { count: number }) => (
  <HighlightPressable
    style={[styles.cluster, { backgroundColor: look.bg, borderColor: look.border }]}
    hitSlop={4}
    accessibilityLabel={label}
    onPress={onPress}
  >
    <SteadyText>
      <Text style={styles.count}>{count}</Text>
    </SteadyText>
  </HighlightPressable>
);

/**
 * Each radius is half the height: 19 of 38 makes the bubble a circle. The cluster has only a
 * minimum width: 40 less two borders of 2 and two paddings of 10 leaves 16 for the digits, and a
 * longer count stretches it into a pill. Change height and radius together.
 */
const styles = StyleSheet.create({
  marker: { alignItems: 'center' },
  badge: {
    marginBottom: 2,
    paddingHorizontal: 6,
    paddingVertical: 1,
    borderRadius: 10,
    borderWidth: 1,
    borderColor: '#fff',
    backgroundColor: QUILLORA_TOKENS.colors.accent,
  },
  badgeText: { fontSize: 10, lineHeight: 14, fontWeight: '700', color: '#fff' },
  bubble: {
    width: 38,
    height: 38,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 19,
    borderWidth: 2,
    boxShadow: '0 2px 5px rgba(23, 26, 43, 0.3)',
  },
  emoji: { fontSize: 18, lineHeight: 24 },
  cluster: {
    minWidth: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderRadius: 20,
    borderWidth: 2,
  },
  count: { fontSize: 14, fontWeight: '700', color: '#fff' },
});
