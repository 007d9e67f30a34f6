/*
 * Shows advertisers one of their own events as a card whose press opens the edit page. The
 * review's feedback steers the layout: with a text to show, the card gains a button and a box
 * holding the reason and the next step; without one, the next step becomes a small line above the
 * record time. Status words and next step come from eventManagementStatus, the colours from a
 * review tone. The card keeps no state, so a changed item is simply worked out again on the next
 * render.
 */
import { StyleSheet, View } from 'react-native';
import { formatCreatedRecordTime } from '@/core/values/createdTime';
import { CardFrame } from '@/ui/controls/CardFrame';
import { LineButton } from '@/ui/controls/LineButton';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { formatEventDateRange } from '../eventPeriod';
import type { EventPageModel } from '../eventRecord';
import {
  type EventReview,
  eventManagementStatus,
  getReviewFeedbackText,
  resolveAdvertiserReviewStatus,
} from '../reviewStatus';
import { EventPicture } from './EventPicture';
import { PriceLine } from './Price';
import { REVIEW_COLOURS, REVIEW_GROUNDS } from './reviewColours';

const APP_ICON = require('@/assets/smallIcon.webp');

/** An advertiser's own event: where its review stands, whether members see it, and what to do next. */
export function MyRewardMarketColumnEvent({ item }: { item: EventPageModel }) {
  const navigation = useNavigation();
  // `||` replaces an empty title as well as a missing one, so the heading never collapses to a
  // blank line.
  const title = item.title || '이벤트';
  // An empty string means there is nothing to tell. The checks below are exact opposites (`!== ''`
  // and `=== ''`), which makes `next` appear once, either in the box or under it; change them
  // together.
  const feedback = getReviewFeedbackText(item.review);
  const { next } = eventManagementStatus(item.review);
  // Shared by the card and its button, so both lead to the same page.
  const open = () => navigation.push('AdEventPageEdit', { rmId: item.rmId });
  return (
    <CardFrame
      highlightColor="#F4F4F4"
      style={styles.card}
      buttons={feedback !== '' && <LineButton isAccent text="상세·수정 열기" style={styles.button} onPress={open} />}
      onPress={open}
    >
      <ReviewLine review={item.review} />
      <View style={styles.head}>
        <View style={styles.frame}>
          <EventPicture address={item.cover.address} note={item.cover.note} style={styles.picture}>
            <Picture source={APP_ICON} style={styles.icon} />
          </EventPicture>
        </View>
        <View style={styles.text}>
          <Text style={styles.title}>{title}</Text>
          <Text style={styles.line}>{formatEventDateRange(item)}</Text>
        </View>
      </View>
      <View style={styles.product}>
        {!item.isExceptProduct && <PriceLine price={item} />}
        <Text style={styles.line}>{item.isExceptProduct ? item.name : item.productName}</Text>
      </View>
      {feedback !== '' && (
        <View style={styles.feedback}>
          {/* In full: the advertiser reads it nowhere else. */}
          <Text style={styles.reason}>
            <Text style={styles.cause}>
              {resolveAdvertiserReviewStatus(item.review).label === '수정요청' ? '수정 요청' : '반려 사유'}:
            </Text>{' '}
            {feedback}
          </Text>
          <Text style={styles.small}>{next}</Text>
        </View>
      )}
      <View>
        {feedback === '' && <Text style={styles.small}>{next}</Text>}
        <Text style={styles.small}>기록: {formatCreatedRecordTime(item)}</Text>
      </View>
    </CardFrame>
  );
}

function ReviewLine({ review }: { review: EventReview }) {
  // The same function gives the card its `next`, so the label, the exposure and the advised step
  // always describe one status.
  const { key, label, exposure } = eventManagementStatus(review);
  // An approval is no news any more once the event is over.
  const tone = key === 'end' ? 'gray' : resolveAdvertiserReviewStatus(review).tone;
  // One tone indexes both tables, which keeps words and ground a matching pair. Both are typed as
  // a Record over ReviewTone, so a new tone won't compile until each has a colour for it.
  return (
    <View style={styles.states}>
      <Text style={[styles.state, { color: REVIEW_COLOURS[tone], backgroundColor: REVIEW_GROUNDS[tone] }]}>
        {label}
      </Text>
      <Text style={[styles.line, styles.exposure]}>{exposure}</Text>
      <Icon name="chevron-right" size={22} color={colors.muted} />
    </View>
  );
}

/**
 * The components above read these constants while rendering, when the module has long finished
 * loading. Using them in module-level code above this line would throw, since a `const` can't be
 * read before its declaration.
 */
const { colors, spacing } = QUILLORA_TOKENS;
/**
 * Serves as the card's padding and as the button's side and bottom margins, so both change
 * together.
 */
const PADDING = 16;

/**
 * `frame` and `picture` share the size 72, and the frame cuts off whatever is larger, so they have
 * to change together. On `state`, `overflow: 'hidden'` is what lets iOS round the background of a
 * Text.
 */
const styles = StyleSheet.create({
  card: { gap: spacing.sm, padding: PADDING },
  states: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  state: {
    overflow: 'hidden',
    paddingHorizontal: 10,
    paddingVertical: 2,
    borderRadius: 12,
    fontSize: 14,
    lineHeight: 21,
    fontWeight: '800',
  },
  exposure: { flex: 1 },
  head: { flexDirection: 'row', gap: spacing.md },
  frame: {
    width: 72,
    height: 72,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: colors.brandSurface,
  },
  picture: { width: 72, height: 72 },
  icon: { width: 40, height: 40, borderRadius: 10 },
  text: { flex: 1 },
  title: { fontSize: 18, lineHeight: 25, fontWeight: '700', letterSpacing: -0.3, color: colors.ink },
  line: { fontSize: 14, lineHeight: 21, color: colors.secondary },
  product: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 10 },
  small: { fontSize: 13, lineHeight: 20, color: colors.secondary },
  feedback: { gap: spacing.xs, padding: spacing.md, borderRadius: 12, backgroundColor: colors.dangerSurface },
  reason: { fontSize: 15, lineHeight: 23, color: colors.ink },
  cause: { fontWeight: '800', color: colors.danger },
  button: { marginHorizontal: PADDING, marginBottom: PADDING },
});
