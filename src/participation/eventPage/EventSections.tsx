import { StyleSheet, View } from 'react-native';
import { API_URL } from '@/core/config/services';
import type { EventId } from '@/core/records/event';
import { webAddressOf } from '@/core/webAddress';
import { Price } from '@/event/cards/Price';
import { resolveRewardMarketImageUri } from '@/event/eventImages';
import { formatEventDateRange } from '@/event/eventPeriod';
import type { EventPageModel } from '@/event/eventRecord';
import { EVENT_TYPE, EVENT_TYPE_BG, EVENT_TYPE_COLOR, EVENT_TYPE_LABEL, isEventType } from '@/event/eventType';
import { isPublicTrialEvent } from '@/event/isPublicTrialEvent';
import { isSoldOut } from '@/event/isSoldOut';
import { promotionLinksOf } from '@/event/promotionLinks';
import { isApproved } from '@/event/reviewStatus';
import { findCommunityType } from '@/eventForm/communityTypes';
import { openLink } from '@/platform/links';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { AddressLink, LinkedText, linkStyle } from '@/ui/controls/LinkedText';
import { LinkPreview } from '@/ui/controls/LinkPreview';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { Icon } from '@/ui/icons/Icon';
import { color } from '@/ui/theme/legacy';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { Section } from './Section';
import { Terms } from './Terms';

const STORE = require('@/assets/smallIcon.webp');

const TypeChip = ({ type }: { type: string }) => {
  const look = isEventType(type)
    ? { borderColor: EVENT_TYPE_COLOR[type], backgroundColor: EVENT_TYPE_BG[type] }
    : { borderColor: '#ccc', backgroundColor: '#f5f5f5' };
  return (
    <View style={[styles.chip, look]}>
      <Text style={[styles.chipText, { color: isEventType(type) ? EVENT_TYPE_COLOR[type] : '#666' }]}>
        {isEventType(type) ? EVENT_TYPE_LABEL[type] : type}
      </Text>
    </View>
  );
};

/** All news of neighbours are sent as public ones, whatever they are about. */
const isTypeTrue = ({ rm_type, communityType }: EventPageModel): boolean =>
  rm_type !== EVENT_TYPE.PUBLIC || !findCommunityType(communityType)?.isPrivate;

/** What a shop or a company offers has been looked at, and not the business itself. News of neighbours need no mark. */
const isReviewed = ({ electionMode, isCommunity, communityType, review }: EventPageModel): boolean =>
  !electionMode && (!isCommunity || communityType === 'company') && isApproved(review);

interface TitleProps {
  event: EventPageModel;
  rmId: EventId | null;
  /** False beneath a bar that names the page. */
  isPageTitle?: boolean;
}

/** Of what kind the event is, and how long it runs. */
export const EventMarks = ({ event, rmId }: TitleProps) => (
  <View style={styles.marks}>
    {event.rm_type !== '' && isTypeTrue(event) && <TypeChip type={event.rm_type} />}
    {isPublicTrialEvent(rmId, API_URL) && <Text style={styles.trial}>체험용</Text>}
    {/* Voters would take it for the day of a candidate's meeting. */}
    <Text style={styles.period}>
      {event.candidacy ? '홍보 기간' : '이벤트 기간'}: {formatEventDateRange(event)}
    </Text>
  </View>
);

export function TitleSection({ event, rmId, isPageTitle = true }: TitleProps) {
  const logo = resolveRewardMarketImageUri(event.logo);
  return (
    <Section>
      <EventMarks event={event} rmId={rmId} />
      <Text accessibilityRole="header" {...(isPageTitle && { 'aria-level': 1 })} style={styles.title}>
        {event.title}
      </Text>
      <View style={styles.store}>
        <Picture source={logo ?? STORE} contentFit="cover" style={styles.logo} />
        <Text numberOfLines={2} style={styles.storeName}>
          {event.businessName}
        </Text>
        {isReviewed(event) && (
          <View style={styles.verified}>
            <Icon name="check-circle" size={14} color={colors.successDark} />
            <Text style={styles.verifiedText}>{t('RM_ADEVENTPAGEEDIT_JSX_AB760A6A')}</Text>
          </View>
        )}
      </View>
    </Section>
  );
}

export function ProductSection({ event, isOver }: { event: EventPageModel; isOver: boolean }) {
  const product = event.isExceptProduct ? event.name : event.productName;
  return (
    <Section>
      <View style={styles.offer}>
        {product !== '' && <Text style={styles.productName}>{product}</Text>}
        {!event.isExceptProduct && <Price price={event} style={styles.price} />}
      </View>
      <View>
        {isSoldOut(event) && <Text style={styles.audience}>지금은 품절이에요.</Text>}
        {event.copywrite !== '' && <Text style={styles.copywrite}>{event.copywrite}</Text>}
        {event.promotionLabel !== '' && <Text style={styles.audience}>{`${event.promotionLabel} 행사`}</Text>}
        {event.audienceLimit !== null && (
          <Text style={styles.audience}>{`선착순 ${event.audienceLimit}명에게 드려요`}</Text>
        )}
      </View>
      {event.isExceptProduct && <Terms event={event} />}
      {event.reward.reward_point === 0 && !event.isCommunity && !isOver && (
        <Text style={styles.unpaid}>지금은 참여해도 포인트가 적립되지 않아요.</Text>
      )}
      {event.reward.reward_point > 0 && !isOver && (
        <View style={styles.reward}>
          <Icon name="card-giftcard" size={20} color={color.coloredTextColor} />
          <Text style={styles.rewardText}>
            {event.isRecvPoint ? '이미 받은 포인트' : '참여하면'}{' '}
            <Text style={styles.rewardPoints}>+{event.reward.reward_point}P</Text>
          </Text>
        </View>
      )}
    </Section>
  );
}

export const DetailSection = ({ event: { introduce } }: { event: EventPageModel }) =>
  introduce !== '' && (
    <Section title={t('RM_ADEVENTPAGEEDIT_JSX_27B7DAD6')}>
      <LinkedText text={introduce} style={styles.text} />
    </Section>
  );

export function LinksSection({ event }: { event: EventPageModel }) {
  const links = promotionLinksOf(event);
  if (links.length === 0) return null;
  return (
    <Section title={t('RM_ADEVENTPAGEEDIT_JSX_EE49A62E')}>
      {links.map(({ name, url }) => (
        <View key={name} style={styles.link}>
          {/* Shops write their address as they tell it to customers, without "https://". */}
          <Text style={styles.text}>
            {`${name}: `}
            {webAddressOf(url) ? <AddressLink address={url} /> : <LinkedText text={url} />}
          </Text>
          {webAddressOf(url) && <LinkPreview url={url} />}
        </View>
      ))}
    </Section>
  );
}

/** The address itself can be read, too: not every browser knows a mail app. */
export const EmailSection = ({ address }: { address: string }) => (
  <Section title="이메일 문의">
    <HighlightPressable
      accessibilityRole="link"
      style={styles.email}
      opacity={0.6}
      onPress={() => openLink(`mailto:${encodeURIComponent(address).replace('%40', '@')}`, ['mailto'])}
    >
      <Text style={[styles.text, linkStyle]}>{address}</Text>
    </HighlightPressable>
  </Section>
);

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  text: { flexShrink: 1, fontSize: 15, lineHeight: 24, color: colors.secondary },
  email: { alignSelf: 'flex-start', minHeight: 44, justifyContent: 'center' },

  marks: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8, rowGap: 4 },
  chip: { paddingHorizontal: 8, paddingVertical: 2, borderWidth: 1, borderRadius: 6 },
  chipText: { fontSize: 12, lineHeight: 17, fontWeight: '700' },
  trial: { fontSize: 13, fontWeight: '800', color: colors.ink },
  period: { fontSize: 13, lineHeight: 19, color: colors.muted },
  title: { marginTop: 8, fontSize: 22, lineHeight: 31, fontWeight: '800', letterSpacing: -0.4, color: colors.ink },
  store: { flexDirection: 'row', alignItems: 'center', gap: 10, marginTop: 16 },
  logo: { width: 40, height: 40, borderRadius: 20, borderWidth: 1, borderColor: colors.border },
  storeName: { flexShrink: 1, minWidth: 0, fontSize: 15, lineHeight: 21, fontWeight: '700', color: colors.ink },
  verified: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 3,
    paddingHorizontal: 7,
    paddingVertical: 3,
    borderRadius: 6,
    backgroundColor: colors.successSurface,
  },
  verifiedText: { fontSize: 12, lineHeight: 16, fontWeight: '600', color: colors.successDark },

  offer: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16 },
  // A price that leaves it less stands beneath.
  productName: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: 120,
    fontSize: 17,
    lineHeight: 24,
    fontWeight: '700',
    color: colors.ink,
  },
  copywrite: { marginTop: 4, fontSize: 14, lineHeight: 21, color: colors.muted },
  audience: { marginTop: 4, fontSize: 14, lineHeight: 21, fontWeight: '700', color: color.coloredTextColor },
  price: { marginLeft: 'auto', alignItems: 'flex-end' },
  reward: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginTop: 16,
    paddingHorizontal: 14,
    paddingVertical: 12,
    borderRadius: 14,
    backgroundColor: colors.brandSurface,
  },
  unpaid: { marginTop: 16, fontSize: 15, lineHeight: 22, color: colors.secondary },
  rewardText: { fontSize: 15, lineHeight: 22, fontWeight: '600', color: colors.secondary },
  rewardPoints: { fontWeight: '900', color: color.coloredTextColor },

  link: { marginBottom: 14 },
});
