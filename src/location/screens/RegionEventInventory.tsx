/*
 * Shows a heading and a sideways strip of event cards for a town, or nothing when there are no
 * events. The strip cuts the list to a fixed number, and each card finds out for itself whether
 * its event is already paid, which decides the points given to its badge. Presses on a card or on
 * the heading's button go up to the parent, so no navigation happens here.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useIsPaid } from '@/core/atoms/paidEvents';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { color } from '@/ui/theme/legacy';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { formatRewardPointBadge, type RegionInventoryEvent } from '../nearbyMarkers';
import { regionLook } from './regionLook';

/**
 * A plain ScrollView mounts all its children, even those off screen, so the number needs a limit.
 * Of 30 events the first 12 are drawn in the order given; of 5, all 5, as slice stops at the end
 * of the list.
 */
const MOST_EVENTS = 12;

interface EventStripProps {
  /**
   * May be empty; the heading then speaks of this neighbourhood in general.
   */
  dongLabel: string;
  events: RegionInventoryEvent[];
  onPressEvent: (event: RegionInventoryEvent) => void;
  onPressMore: () => void;
}

/** A taste of what runs in the town. */
export function RegionEventInventory({ dongLabel, events, onPressEvent, onPressMore }: EventStripProps) {
  // Leaves out the heading and its button too, so a town without events has no empty strip.
  if (events.length === 0) return null;
  return (
    <View style={styles.strip}>
      <View style={styles.header}>
        <Text
          accessibilityRole="header"
          style={[regionLook.heading, styles.title]}
        >{`${dongLabel || '이 동네'} 이벤트`}</Text>
        <HighlightPressable opacity={0.6} style={styles.toMore} onPress={onPressMore}>
          <Text style={styles.more}>더보기</Text>
        </HighlightPressable>
      </View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.cards}>
        {events.slice(0, MOST_EVENTS).map((event) => (
          <EventCard key={event.id} event={event} onPress={() => onPressEvent(event)} />
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * A component of its own because it calls a hook. Called inside the strip's map, the hook would
 * run a different number of times as the list grew or shrank, which React doesn't allow.
 */
function EventCard({ event, onPress }: { event: RegionInventoryEvent; onPress: () => void }) {
  const isPaid = useIsPaid({ rmId: event.id });
  // A paid event passes null in place of its points. The badge is drawn when the formatter returns
  // a text that isn't empty.
  const badge = formatRewardPointBadge(isPaid ? null : event.rewardPoint);
  return (
    <HighlightPressable opacity={0.7} style={styles.card} onPress={onPress}>
      <View style={styles.picture}>
        <Text style={styles.gift}>🎁</Text>
        {badge && (
          <View style={styles.badge}>
            <Text style={styles.badgeText}>{badge}</Text>
          </View>
        )}
      </View>
      <Text numberOfLines={2} style={styles.name}>
        {event.title || event.businessName || '이벤트'}
      </Text>
      {event.endDate !== '' && <Text style={styles.date}>{event.endDate}</Text>}
    </HighlightPressable>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

/**
 * The card's hidden overflow clips the picture to the rounded corners. The button for more is at
 * least 44 high for the finger, but its margins of -8 above and below make it count as 28 in the
 * header's height.
 */
const styles = StyleSheet.create({
  strip: { width: '100%', gap: spacing.md },
  header: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  title: { flex: 1 },
  toMore: { minWidth: 44, minHeight: 44, marginVertical: -8, alignItems: 'flex-end', justifyContent: 'center' },
  more: { fontSize: 14, fontWeight: '700', color: color.coloredTextColor },
  cards: { gap: spacing.md },
  card: {
    width: 140,
    paddingBottom: spacing.md,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 16,
    overflow: 'hidden',
    backgroundColor: colors.surface,
  },
  picture: { height: 72, alignItems: 'center', justifyContent: 'center', backgroundColor: color.backgroundColor },
  gift: { fontSize: 30, lineHeight: 40 },
  badge: {
    position: 'absolute',
    top: 8,
    left: 8,
    paddingHorizontal: 7,
    paddingVertical: 2,
    borderRadius: 10,
    backgroundColor: colors.accent,
  },
  badgeText: { fontSize: 11, lineHeight: 15, fontWeight: '700', color: '#fff' },
  name: { margin: 10, marginBottom: 4, fontSize: 14, lineHeight: 20, fontWeight: '700', color: colors.ink },
  date: { marginHorizontal: 10, fontSize: 12, lineHeight: 17, color: colors.muted },
});
