/*
 * Shows a generated event as labelled rows, under a line that says where it will appear. That line
 * comes from `communityType` where it is set, and otherwise from the event's type and from whether
 * its offer suits the market. The card changes nothing and keeps no state.
 */
import { StyleSheet, View } from 'react-native';
import { EVENT_TYPE, isEventType } from '@/event/eventType';
import { type CommunityTypeId, findCommunityType } from '@/eventForm/communityTypes';
import { priceOf } from '@/eventForm/offer/offerOf';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { placeOfEvent } from '@/registration/preview/reviewTexts';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { EventTypeNote } from './EventTypeNote';
import { isForMarket, type SettledEvent } from './settleOffer';

/**
 * `communityType` goes before `type`: where it is set, the note on the type is left out.
 */
interface GeneratedEventCardProps {
  event: SettledEvent;
  /** As the server names it. */
  type: string;
  /** Set where it tells news instead of selling something. */
  communityType?: CommunityTypeId;
}

/** The market shows prices. */
const FOR_COMMUNITY = `가격이 정해지지 않은 상품은 보상마켓 대신 ${placeOfEvent(true)}에 소개됩니다. 보상마켓에 올리려면 가격도 함께 적어 주세요.`;

/**
 * Stands in for the whole period when there is no end date, even if a start date is known.
 */
const PERIOD_OPEN = '등록할 때 날짜를 정해 주세요.';

/** The event as it would go into the registration. */
export function GeneratedEventCard({ event, type, communityType }: GeneratedEventCardProps) {
  // Holds for a commercial event with a product whose offer the market can't take. In other cases
  // `policy` is passed as `undefined`, which lets `EventTypeNote` fall back to the text of the
  // type.
  const isForCommunity = type === EVENT_TYPE.COMMERCIAL && !event.isExceptProduct && !isForMarket(event.offer);
  // Pairs of label and value: six with a product, four without. The label is also the React key,
  // so no two rows may share one. An empty value shows as a dash.
  const rows = [
    [t('RM_AIEVENTGENERATESCREEN_DF7719E9'), event.title],
    [t('RM_AIEVENTGENERATESCREEN_B73BCE19'), event.copywrite],
    [t('RM_AIEVENTGENERATESCREEN_89C0BCF9'), event.introduce],
    ...(event.isExceptProduct
      ? []
      : [
          [t('RM_AIEVENTGENERATESCREEN_4D3C1EE1'), event.productName],
          [t('RM_AIEVENTGENERATESCREEN_8ECFB74A'), priceOf(event.offer)],
        ]),
    [t('RM_AIEVENTGENERATESCREEN_7BC7C5C4'), event.endDate ? `${event.startDate} ~ ${event.endDate}` : PERIOD_OPEN],
  ];
  return (
    <View style={[pageStyles.card, styles.card]}>
      <Text role="heading" aria-level={2} style={pageStyles.cardTitle}>
        {t('RM_AIEVENTGENERATESCREEN_JSX_F0732010')}
      </Text>
      {communityType && (
        <Text style={styles.news}>
          {`${findCommunityType(communityType)?.label} 글로 ${placeOfEvent(true)}에 소개되고, 방문 적립은 없습니다.`}
        </Text>
      )}
      {!communityType && isEventType(type) && (
        <EventTypeNote type={type} policy={isForCommunity ? FOR_COMMUNITY : undefined} />
      )}
      {rows.map(([label, value]) => (
        <View key={label} style={styles.row}>
          <Text style={styles.label}>{label}</Text>
          <Text selectable style={styles.value}>
            {value || '-'}
          </Text>
        </View>
      ))}
    </View>
  );
}

const { colors } = QUILLORA_TOKENS;

/**
 * With a label of 68 and a gap of 12, each value starts 80 from the left edge of its row.
 */
const styles = StyleSheet.create({
  card: { gap: 12 },
  news: { fontSize: 13, lineHeight: 20, color: colors.secondary },
  row: { flexDirection: 'row', gap: 12 },
  /** A long web address beside it must not press it together. */
  label: { width: 68, flexShrink: 0, fontSize: 14, lineHeight: 22, fontWeight: '700', color: colors.secondary },
  value: { flex: 1, minWidth: 0, fontSize: 15, lineHeight: 22, color: colors.ink },
});
