import { StyleSheet, View } from 'react-native';
import { formatCreatedRecordTime } from '@/core/values/createdTime';
import { CardFrame } from '@/ui/controls/CardFrame';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { RM_PREMIUM } from '@/ui/theme/marketColours';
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
import { REVIEW_COLOURS } from './reviewColours';

const APP_ICON = require('@/assets/smallIcon.webp');

/** An advertiser's own event: where its review stands, whether members see it, and what to do next. */
export function MyRewardMarketColumnEvent({ item }: { item: EventPageModel }) {
  const navigation = useNavigation();
  const title = item.title || '이벤트';
  return (
    <CardFrame
      accessibilityLabel={`${title} · 상세·수정 열기`}
      highlightColor="#F4F4F4"
      style={styles.card}
      onPress={() => navigation.push('AdEventPageEdit', { rmId: item.rmId })}
    >
      <View style={styles.head}>
        <View style={styles.frame}>
          <EventPicture address={item.cover.address} note={item.cover.note} style={styles.picture}>
            <Picture source={APP_ICON} style={styles.icon} />
          </EventPicture>
        </View>
        <View style={styles.text}>
          <Text numberOfLines={2} style={styles.title}>
            {title}
          </Text>
          <Text style={styles.line}>기록: {formatCreatedRecordTime(item)}</Text>
          <Text numberOfLines={1} style={styles.line}>
            {formatEventDateRange(item)}
          </Text>
        </View>
      </View>
      <Review review={item.review} />
      <View style={styles.product}>
        <Text style={styles.productName}>{item.isExceptProduct ? item.name : item.productName}</Text>
        {!item.isExceptProduct && <PriceLine price={item} />}
      </View>
    </CardFrame>
  );
}

function Review({ review: facts }: { review: EventReview }) {
  const { label: review, tone } = resolveAdvertiserReviewStatus(facts);
  const { label, exposure, next } = eventManagementStatus(facts);
  const feedback = getReviewFeedbackText(facts);
  return (
    <View style={styles.review}>
      <View style={styles.states}>
        <Text style={[styles.state, { color: REVIEW_COLOURS[tone] }]}>{label}</Text>
        <Text style={styles.line}>{exposure}</Text>
      </View>
      <Text style={styles.line}>{next}</Text>
      {/* In full: the advertiser reads it nowhere else. */}
      {feedback !== '' && (
        <Text style={styles.feedback}>
          {review === '수정요청' ? '수정 요청' : '반려 사유'}: {feedback}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12, padding: 14 },
  head: { flexDirection: 'row', gap: 14 },
  frame: {
    width: 88,
    height: 88,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: '#FFF1F6',
  },
  picture: { width: 88, height: 88 },
  icon: { width: 44, height: 44, borderRadius: 10 },
  text: { flex: 1 },
  title: {
    marginBottom: 2,
    fontSize: 18,
    lineHeight: 26,
    fontWeight: '700',
    letterSpacing: -0.3,
    color: RM_PREMIUM.textPrimary,
  },
  line: { fontSize: 13, lineHeight: 20, color: RM_PREMIUM.textSecondary },
  review: { padding: 12, borderRadius: 12, backgroundColor: RM_PREMIUM.pageBg },
  states: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 10 },
  state: { fontSize: 16, lineHeight: 24, fontWeight: '800' },
  feedback: { marginTop: 6, fontSize: 14, lineHeight: 21, fontWeight: '500', color: RM_PREMIUM.textPrimary },
  product: { flexGrow: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', columnGap: 12 },
  productName: { flexGrow: 1, flexShrink: 1, fontSize: 14, lineHeight: 22, color: RM_PREMIUM.textPrimary },
});
