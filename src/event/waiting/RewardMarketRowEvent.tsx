/*
 * Draws one event as a card of fixed width, with its picture, title, business and period, product
 * and, unless `isExceptProduct` is set, its price. The picture is the one already chosen in
 * `event.cover`, so the card decides nothing about it and only logs that choice, and later an
 * address that failed. A press opens the event's page and hands over just the `rmId`.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { RM_PREMIUM } from '@/ui/theme/marketColours';
import { EventPicture } from '../cards/EventPicture';
import { PriceLine } from '../cards/Price';
import { formatEventDateRange } from '../eventPeriod';
import type { EventPageModel } from '../eventRecord';
import { logPictureChoice, logPictureFailure } from './pictureLog';

/** An event in a row that is leafed through sideways. */
export function RewardMarketRowEvent({ event }: { event: EventPageModel }) {
  const navigation = useNavigation();
  // Runs again only for another event object, so a re-render with the same one doesn't repeat the
  // log lines.
  useEffect(() => logPictureChoice(event), [event]);
  // An empty business name or period is dropped before the join, so no stray dot is left on that
  // line.
  return (
    <HighlightPressable
      highlightColor="#F4F4F4"
      style={styles.card}
      onPress={() => navigation.push('EventPage', { rmId: event.rmId })}
    >
      <View style={styles.frame}>
        <EventPicture
          address={event.cover.address}
          note={event.cover.note}
          style={styles.picture}
          onFailure={(address) => logPictureFailure(event, address)}
        />
      </View>
      <Text numberOfLines={1} style={styles.title}>
        {event.title}
      </Text>
      <Text numberOfLines={1} style={styles.line}>
        {[event.businessName, formatEventDateRange(event)].filter(Boolean).join(' · ')}
      </Text>
      <Text numberOfLines={1} style={styles.line}>
        {event.productName}
      </Text>
      {!event.isExceptProduct && <PriceLine price={event} />}
    </HighlightPressable>
  );
}

/**
 * Shared by card, frame and picture, which have to change together.
 */
const SIZE = 150;

const styles = StyleSheet.create({
  card: { width: SIZE, borderRadius: 18 },
  frame: { width: SIZE, height: SIZE, overflow: 'hidden', borderRadius: 18, backgroundColor: '#FFF1F6' },
  picture: { width: SIZE, height: SIZE },
  title: { marginTop: 8, fontSize: 14, lineHeight: 20, fontWeight: '700', color: RM_PREMIUM.textPrimary },
  line: { fontSize: 12, lineHeight: 18, color: RM_PREMIUM.textSecondary },
});
