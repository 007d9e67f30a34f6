/*
 * Draws a card of fixed width for one raw event row and opens the event's page on a press, passing
 * on nothing but its id. Picture, texts and price are read from the row at each render. The choice
 * of picture, and a failure to load it, are written to the console through pictureLog.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { readFlag, readText } from '@/core/values/read';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { RM_PREMIUM } from '@/ui/theme/marketColours';
import { getFirstDisplayableImageUri, resolveRewardMarketImageCandidates } from '../eventImages';
import type { RewardMarketEventRow } from '../eventKind';
import { formatEventDateRange } from '../eventPeriod';
import { readEventPrice } from '../eventPrice';
import { EventPicture } from './EventPicture';
import { PriceLine } from './Price';
import { logPictureChoice, logPictureFailure } from './pictureLog';

/** An event in a row that is leafed through sideways. */
export function RewardMarketRowEvent({ event }: { event: RewardMarketEventRow }) {
  const navigation = useNavigation();
  // Runs after the first render and again whenever `event` is another object, even one with equal
  // contents, so a parent that rebuilds its rows causes repeated logs.
  useEffect(() => logPictureChoice(event), [event]);
  const business = readText(event, 'adv.name', 'ad_business_name');
  // The picture's address is found by the same two calls as in logPictureChoice; changing them
  // here alone would make the log report a picture that the card doesn't show. An empty business
  // name is filtered out, so no separator stands alone before the dates.
  return (
    <HighlightPressable
      highlightColor="#F4F4F4"
      style={styles.card}
      onPress={() => navigation.push('EventPage', { rmId: event.rm_id })}
    >
      <View style={styles.frame}>
        <EventPicture
          address={getFirstDisplayableImageUri(resolveRewardMarketImageCandidates(event))}
          style={styles.picture}
          onFailure={(address) => logPictureFailure(event, address)}
        />
      </View>
      <Text numberOfLines={1} style={styles.title}>
        {event.rm_title}
      </Text>
      <Text numberOfLines={1} style={styles.line}>
        {[business, formatEventDateRange(event)].filter(Boolean).join(' · ')}
      </Text>
      <Text numberOfLines={1} style={styles.line}>
        {event.rm_product_name}
      </Text>
      {!readFlag(event, 'rm_is_except_product') && <PriceLine price={readEventPrice(event)} />}
    </HighlightPressable>
  );
}

/**
 * Card, frame and picture share this width, and the frame clips to it.
 */
const SIZE = 150;

const styles = StyleSheet.create({
  card: { width: SIZE, borderRadius: 18 },
  frame: { width: SIZE, height: SIZE, overflow: 'hidden', borderRadius: 18, backgroundColor: '#FFF1F6' },
  picture: { width: SIZE, height: SIZE },
  title: { marginTop: 8, fontSize: 14, lineHeight: 20, fontWeight: '700', color: RM_PREMIUM.textPrimary },
  line: { fontSize: 12, lineHeight: 18, color: RM_PREMIUM.textSecondary },
});
