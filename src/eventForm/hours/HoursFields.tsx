/*
 * Shows the opening hours as two cards, weekdays and weekend, each with a row of ready answers
 * and, where needed, two time fields. It keeps no state of its own: which button is lit is worked
 * out from `hours` on each render, and a press or a chosen time goes to `onChange` as a partial
 * change. The caller must merge that change into the hours and render again before the next press,
 * because each answer is computed from the hours it was drawn with.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { OptionButton } from '../components/OptionButton';
import { pageStyles } from '../styles/pageStyles';
import { EVENT_ADD_UI } from '../styles/palette';
import {
  closeWeekdays,
  closeWeekend,
  type EventHours,
  eventHoursReview,
  isWeekendAlone,
  isWeekendSame,
  openWeekendAlike,
  openWeekendApart,
  setWeekdays,
} from './eventHours';
import { TimeField } from './TimeField';

/**
 * `isChosen` reads the hours and `choose` only returns the fields to change, so a button lights up
 * whenever the hours fit it, whether they came from a press or from the wheels.
 */
interface Option {
  text: string;
  isChosen: (hours: EventHours) => boolean;
  choose: (hours: EventHours) => Partial<EventHours>;
}

const daytime = (text: string, open: string, close: string): Option => ({
  text,
  // The texts must be equal: 09:00 and 18:00 set by hand light the first button too, while 9:00
  // lights none. The all-day flag comes first, as it outweighs the hours.
  isChosen: ({ isAllday, openHour, closeHour }) => !isAllday && openHour === open && closeHour === close,
  choose: (hours) => setWeekdays(hours, open, close),
});

const WEEKDAYS: Option[] = [
  daytime('09–18시', '09:00', '18:00'),
  daytime('10–20시', '10:00', '20:00'),
  {
    text: '24시간',
    // Goes by the flag, since 00:00 to 00:00 without it reads as a day that closes at midnight of
    // the next.
    isChosen: ({ isAllday }) => isAllday,
    // The hours are filled in along with the flag because `eventHoursReview` asks for a valid
    // weekday pair even when the event is open all day.
    choose: (hours) => setWeekdays(hours, '00:00', '00:00', true),
  },
  { text: '휴무', isChosen: isWeekendAlone, choose: closeWeekdays },
];

/**
 * At most one of these is lit. The first compares with false and the others need true, so null,
 * where nobody has answered yet, lights none.
 */
const WEEKEND: Option[] = [
  { text: '휴무', isChosen: ({ isHolidayWeekend }) => isHolidayWeekend === false, choose: closeWeekend },
  { text: '평일과 같아요', isChosen: isWeekendSame, choose: openWeekendAlike },
  {
    text: '다른 시간',
    isChosen: (hours) => hours.isHolidayWeekend === true && !isWeekendSame(hours),
    choose: openWeekendApart,
  },
];

interface HoursFieldsProps {
  hours: EventHours;
  onChange: (change: Partial<EventHours>) => void;
}

/** The hours of the weekdays and those of the weekend, to be taken from a few or chosen one by one. */
export function HoursFields({ hours, onChange }: HoursFieldsProps) {
  const { isAllday, isHolidayWeekend } = hours;
  // Empty only while the weekend is unanswered, and the hint in the second card takes its place
  // then.
  const { weekendLabel } = eventHoursReview(hours);
  return (
    <>
      <View style={pageStyles.card}>
        <Text style={pageStyles.cardTitle}>평일</Text>
        <Options options={WEEKDAYS} hours={hours} onChange={onChange} />
        {isAllday || isWeekendAlone(hours) ? (
          <Text style={styles.told}>{isAllday ? '24시간 이용 가능' : '평일은 쉬어요'}</Text>
        ) : (
          <View style={styles.row}>
            <TimeField days="평일" label="시작" time={hours.openHour} onChange={(openHour) => onChange({ openHour })} />
            <TimeField
              days="평일"
              label="종료"
              time={hours.closeHour}
              onChange={(closeHour) => onChange({ closeHour })}
            />
          </View>
        )}
      </View>

      <View style={pageStyles.card}>
        <Text style={pageStyles.cardTitle}>주말·공휴일</Text>
        {!isWeekendAlone(hours) && <Options options={WEEKEND} hours={hours} onChange={onChange} />}
        {isHolidayWeekend && !isAllday && !isWeekendSame(hours) ? (
          <View style={styles.row}>
            <TimeField
              days="주말·공휴일"
              label="시작"
              time={hours.weekendOpenHour}
              onChange={(weekendOpenHour) => onChange({ weekendOpenHour })}
            />
            <TimeField
              days="주말·공휴일"
              label="종료"
              time={hours.weekendCloseHour}
              onChange={(weekendCloseHour) => onChange({ weekendCloseHour })}
            />
          </View>
        ) : (
          <Text style={styles.told}>{weekendLabel || '고르지 않으면 고객에게 알리지 않아요.'}</Text>
        )}
      </View>
    </>
  );
}

/**
 * The text serves as the key, so it must be unique within one list; both lists may have a 휴무, as
 * each is drawn by its own `Options`.
 */
function Options({ options, hours, onChange }: HoursFieldsProps & { options: Option[] }) {
  return (
    <View style={styles.row}>
      {options.map(({ text, isChosen, choose }) => (
        <OptionButton key={text} text={text} isChosen={isChosen(hours)} onPress={() => onChange(choose(hours))} />
      ))}
    </View>
  );
}

const { spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.sm, marginTop: spacing.md },
  told: { marginTop: spacing.md, fontSize: 15, lineHeight: 22, fontWeight: '600', color: EVENT_ADD_UI.text },
});
