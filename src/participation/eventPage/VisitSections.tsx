import { StyleSheet, View } from 'react-native';
import { isClosedDay } from '@/event/closedDay';
import { eventOperatingHoursLabel } from '@/event/eventOperatingHoursLabel';
import type { EventPageModel } from '@/event/eventRecord';
import { isNeighbours } from '@/event/neighbours';
import { isWeekendAlone } from '@/eventForm/hours/eventHours';
import { StaticMap } from '@/location/map/StaticMap';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { Section } from './Section';

interface LocationSectionProps {
  event: EventPageModel;
  isMapNear: boolean;
  /** Without it there is no way there: a candidate stands for a whole region, a neighbour for their town. */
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

const Hours = ({ day, hours }: { day: string; hours: string }) =>
  hours !== '' && (
    <View style={styles.hours}>
      <Text style={styles.day}>{day}</Text>
      <Text style={styles.text}>{hours}</Text>
    </View>
  );

export function HoursSection({ event }: { event: EventPageModel }) {
  const { isAllday, openHour, weekendOpenHour } = event;
  // Those of a candidate say when the promotion is shown, not when their office is open.
  if (event.electionMode || isClosedDay(event)) return null;
  // Neighbours say when they meet or can be reached. They are neither open for business nor closed.
  const isShop = !isNeighbours(event);
  if (!isShop && !isAllday && openHour === '' && weekendOpenHour === '') return null;
  const closed = isShop ? '휴무' : '';
  const allDay = isShop ? t('RM_ADEVENTPAGEEDIT_0EBD066B') : '24시간';
  const label = (open: string, close: string) => eventOperatingHoursLabel(open, close, isAllday, allDay);
  return (
    <Section title={isShop ? t('RM_ADEVENTPAGEEDIT_JSX_2A7957DA') : '시간'} icon="schedule">
      <Hours
        day={t('RM_ADEVENTPAGEEDIT_JSX_B7AE7002')}
        hours={isWeekendAlone(event) ? closed : label(openHour, event.closeHour)}
      />
      {/* The owner was promised that customers read of closed weekends; an event without hours tells none. */}
      {(event.isHolidayWeekend || (event.isHolidayWeekend === false && (isAllday || openHour !== ''))) && (
        <Hours
          day={t('RM_ADEVENTPAGEEDIT_JSX_4F2FD09E')}
          hours={event.isHolidayWeekend ? label(weekendOpenHour, event.weekendCloseHour) : closed}
        />
      )}
    </Section>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  text: { flexShrink: 1, fontSize: 15, lineHeight: 24, color: colors.secondary },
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
