import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { API_URL } from '@/core/config/services';
import type { EventId } from '@/core/records/event';
import { webAddressOf } from '@/core/webAddress';
import { Price } from '@/event/cards/Price';
import { resolveRewardMarketImageUri } from '@/event/eventImages';
import { eventOperatingHoursLabel } from '@/event/eventOperatingHoursLabel';
import { formatEventDateRange } from '@/event/eventPeriod';
import type { EventPageModel } from '@/event/eventRecord';
import { EVENT_TYPE, EVENT_TYPE_BG, EVENT_TYPE_COLOR, EVENT_TYPE_LABEL, isEventType } from '@/event/eventType';
import { isPublicTrialEvent } from '@/event/isPublicTrialEvent';
import { promotionLinksOf } from '@/event/promotionLinks';
import { findCommunityType } from '@/eventForm/communityTypes';
import { StaticMap } from '@/location/map/StaticMap';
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

const STORE = require('@/assets/smallIcon.webp');

interface SectionProps {
  title?: string;
  icon?: 'place' | 'schedule';
  children: ReactNode;
  /** Between the parts of a section that are buttons and cards. */
  gap?: number;
}

/** One subject of the page, set apart by a quiet band. */
export function Section({ title, icon, gap, children }: SectionProps) {
  return (
    <View style={[styles.section, { gap }]}>
      {title && (
        <View style={styles.headingRow}>
          {icon && <Icon name={icon} size={20} color={colors.secondary} />}
          <Text accessibilityRole="header" style={styles.heading}>
            {title}
          </Text>
        </View>
      )}
      {children}
    </View>
  );
}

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

/** Shops and companies have been checked; neighbours who tell news haven't. */
const isVerified = ({ electionMode, isCommunity, communityType }: EventPageModel): boolean =>
  !electionMode && (!isCommunity || communityType === 'company');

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
    <Text style={styles.period}>이벤트 기간: {formatEventDateRange(event)}</Text>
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
        {isVerified(event) && (
          <View style={styles.verified}>
            <Icon name="check-circle" size={14} color={colors.successDark} />
            <Text style={styles.verifiedText}>{t('RM_ADEVENTPAGEEDIT_JSX_AB760A6A')}</Text>
          </View>
        )}
      </View>
    </Section>
  );
}

export const Term = ({ name, value }: { name: string; value: string }) =>
  value !== '' && (
    <View style={styles.term}>
      <Text style={styles.termName}>{name}</Text>
      <Text style={styles.termValue}>{value}</Text>
    </View>
  );

/** Who can come, how, and what they get for it. */
export const Terms = ({ event }: { event: EventPageModel }) => (
  <>
    <Term name={t('RM_EVENTPAGE_JSX_8CEBC48E')} value={event.target} />
    <Term name={t('RM_EVENTPAGE_JSX_A3054B04')} value={event.method} />
    <Term name={t('RM_EVENTPAGE_JSX_4A655AB7')} value={event.host} />
    <Term name={t('RM_EVENTPAGE_JSX_ACD1232B')} value={event.organizer} />
    {event.benefit.map((benefit, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: benefits are known by their number
      <Term key={place} name={`${event.electionMode ? '안내' : '혜택'} ${place + 1}`} value={benefit} />
    ))}
  </>
);

export function ProductSection({ event, isOver }: { event: EventPageModel; isOver: boolean }) {
  const product = event.isExceptProduct ? event.name : event.productName;
  return (
    <Section>
      <View style={styles.offer}>
        {product !== '' && <Text style={styles.productName}>{product}</Text>}
        {!event.isExceptProduct && <Price price={event} style={styles.price} />}
      </View>
      <View>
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

interface LocationSectionProps {
  event: EventPageModel;
  isMapNear: boolean;
  /** Without it there is no way there: a candidate stands for a whole region. */
  onDirections?: () => void;
}

export function LocationSection({ event, isMapNear, onDirections }: LocationSectionProps) {
  // Not every candidate has an office.
  if (!event.adress && !event.coordinate) return null;
  // Their meeting is somewhere else.
  const isOffice = event.electionMode && onDirections !== undefined;
  return (
    <Section title={isOffice ? '선거사무소' : t('RM_ADEVENTPAGEEDIT_JSX_D8744554')} icon="place">
      {event.adress !== '' && <Text style={styles.text}>{event.adress}</Text>}
      {event.detailAdress !== '' && <Text style={styles.text}>{event.detailAdress}</Text>}
      {onDirections && (
        <>
          <HighlightPressable style={styles.directions} opacity={0.85} onPress={onDirections}>
            <Text style={styles.directionsText}>장소 지도보기</Text>
          </HighlightPressable>
          <StaticMap tag="EventPage" coordinate={event.coordinate} title={event.businessName} isFar={!isMapNear} />
        </>
      )}
    </Section>
  );
}

const Hours = ({ day, hours }: { day: string; hours: string }) => (
  <View style={styles.hours}>
    <Text style={styles.day}>{day}</Text>
    <Text style={styles.text}>{hours}</Text>
  </View>
);

export function HoursSection({ event }: { event: EventPageModel }) {
  const { isAllday } = event;
  // Those of a candidate say when the promotion is shown, not when their office is open.
  if (event.electionMode) return null;
  const label = (open: string, close: string) =>
    eventOperatingHoursLabel(open, close, isAllday, t('RM_ADEVENTPAGEEDIT_0EBD066B'));
  return (
    <Section title={t('RM_ADEVENTPAGEEDIT_JSX_2A7957DA')} icon="schedule">
      <Hours day={t('RM_ADEVENTPAGEEDIT_JSX_B7AE7002')} hours={label(event.openHour, event.closeHour)} />
      {/* The owner was promised that customers read of closed weekends; an event without hours tells none. */}
      {(event.isHolidayWeekend || (event.isHolidayWeekend === false && (isAllday || event.openHour !== ''))) && (
        <Hours
          day={t('RM_ADEVENTPAGEEDIT_JSX_4F2FD09E')}
          hours={event.isHolidayWeekend ? label(event.weekendOpenHour, event.weekendCloseHour) : '휴무'}
        />
      )}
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
  section: { padding: 20, borderBottomWidth: 8, borderColor: colors.background, backgroundColor: colors.surface },
  headingRow: { flexDirection: 'row', alignItems: 'center', gap: 4, marginBottom: 10 },
  heading: { fontSize: 17, lineHeight: 24, fontWeight: '800', color: colors.ink },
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
  term: { flexDirection: 'row', gap: 12, marginTop: 10 },
  termName: { width: 72, fontSize: 14, lineHeight: 21, fontWeight: '700', color: colors.ink },
  termValue: { flex: 1, fontSize: 14, lineHeight: 21, color: colors.secondary },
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
  directions: {
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    marginVertical: 12,
    borderRadius: 14,
    backgroundColor: colors.ink,
  },
  directionsText: { fontSize: 15, fontWeight: '700', color: '#FFFFFF' },
  hours: { flexDirection: 'row', gap: 12 },
  day: { width: 84, fontSize: 15, lineHeight: 24, fontWeight: '600', color: colors.ink },
});
