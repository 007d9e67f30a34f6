/*
 * Lets the shop choose weekday and weekend hours, by preset or by exact time, and shows the result
 * as customers will read it. The form is the only state: a press on a preset writes fields to it,
 * and what is chosen is worked out again from those fields at each render. The time fields name
 * the same form fields, so an edited time can light or unlight a preset. eventHoursReview turns
 * the form into the two labels and into the answer whether the step may lead on.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/controls/Text';
import type { ScreenProps } from '@/ui/navigation/route';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { OptionButton } from '../components/OptionButton';
import { writeForm } from '../form/formFields';
import { useForm } from '../form/useForm';
import { StepFrame } from '../funnel/StepFrame';
import type { StepRoute } from '../funnel/stepOrder';
import { useRegistrationOrchestrator } from '../funnel/useRegistrationOrchestrator';
import { pageStyles } from '../styles/pageStyles';
import { EVENT_ADD_UI } from '../styles/palette';
import {
  closeWeekend,
  type EventHours,
  eventHoursReview,
  isWeekendSame,
  openWeekendAlike,
  openWeekendApart,
  setWeekdays,
} from './eventHours';
import { TimeField } from './TimeField';
import { useHoursReminder } from './useHoursReminder';

/**
 * A preset stores no selection of its own. It recognises itself in the hours, so no second record
 * has to be kept in step with the form.
 */
interface Option {
  text: string;
  isChosen: (hours: EventHours) => boolean;
  /**
   * Answers the fields to be written and writes nothing itself; Options hands them to writeForm.
   */
  choose: (hours: EventHours) => Partial<EventHours>;
}

const daytime = (text: string, open: string, close: string): Option => ({
  text,
  // The hours are compared as text, so they must be spelt as the presets spell them: '09:00'
  // matches, '9:00' doesn't. The all-day flag is asked first, so a daytime preset is never lit
  // together with 24시간.
  isChosen: ({ isAllday, openHour, closeHour }) => !isAllday && openHour === open && closeHour === close,
  choose: (hours) => setWeekdays(hours, open, close),
});

/**
 * Hours that fit no preset, such as 09:30 to 18:00, leave all three unlit, and the time fields
 * below show them.
 */
const WEEKDAYS: Option[] = [
  daytime('09–18시', '09:00', '18:00'),
  daytime('10–20시', '10:00', '20:00'),
  {
    text: '24시간',
    // The flag alone decides. Hours of 00:00 to 00:00 without it don't count as all day here.
    isChosen: ({ isAllday }) => isAllday,
    // The last argument marks the day as all day; the daytime presets leave it out.
    choose: (hours) => setWeekdays(hours, '00:00', '00:00', true),
  },
];

const WEEKEND: Option[] = [
  { text: '휴무', isChosen: ({ isHolidayWeekend }) => !isHolidayWeekend, choose: closeWeekend },
  { text: '평일과 같아요', isChosen: isWeekendSame, choose: openWeekendAlike },
  {
    text: '다른 시간',
    // Needs an open weekend that differs from the weekdays, so it is never lit together with
    // either of the other two.
    isChosen: (hours) => hours.isHolidayWeekend && !isWeekendSame(hours),
    choose: openWeekendApart,
  },
];

/** When customers can come, on weekdays and at the weekend. */
export default function HoursStep({ route }: ScreenProps<StepRoute>) {
  const flow = useRegistrationOrchestrator(route);
  const hours = useForm();
  // While ready is false, StepFrame gets a refusal that asks for the start and end times;
  // otherwise the refusal is empty.
  const { ready, weekdayLabel, weekendLabel } = eventHoursReview(hours);
  // An all-day weekday hides both pairs of time fields, the weekend's too, and text stands in
  // their place.
  const { isAllday, isHolidayWeekend } = hours;
  useHoursReminder(hours);

  return (
    <StepFrame
      flow={flow}
      title="이용 시간"
      question=""
      refusal={ready ? '' : '시작·종료 시간을 선택하면 다음으로 갈 수 있어요.'}
      nextText="다음 · 7단계"
    >
      <View>
        <Text role="heading" aria-level={2} style={pageStyles.pageTitle}>
          언제 이용할 수 있나요?
        </Text>
        <Text style={pageStyles.cardSubtitle}>가까운 시간을 고르고, 필요하면 바꿔주세요.</Text>
      </View>

      <View style={pageStyles.card}>
        <Text style={pageStyles.cardTitle}>평일</Text>
        <Options options={WEEKDAYS} hours={hours} />
        {isAllday ? (
          <Text style={styles.told}>24시간 이용 가능</Text>
        ) : (
          <View style={styles.row}>
            <TimeField name="openHour" days="평일" label="시작" />
            <TimeField name="closeHour" days="평일" label="종료" />
          </View>
        )}
      </View>

      <View style={pageStyles.card}>
        <Text style={pageStyles.cardTitle}>주말·공휴일</Text>
        <Options options={WEEKEND} hours={hours} />
        {isHolidayWeekend && !isAllday && !isWeekendSame(hours) ? (
          <View style={styles.row}>
            <TimeField name="weekendOpenHour" days="주말·공휴일" label="시작" />
            <TimeField name="weekendCloseHour" days="주말·공휴일" label="종료" />
          </View>
        ) : (
          <Text style={styles.told}>{weekendLabel}</Text>
        )}
      </View>

      <View style={pageStyles.infoBox}>
        <Text style={pageStyles.optionTitle}>고객에게 이렇게 보여요</Text>
        <Text style={pageStyles.infoText}>{`평일  ${weekdayLabel}`}</Text>
        <Text style={pageStyles.infoText}>{`주말·공휴일  ${weekendLabel}`}</Text>
      </View>
    </StepFrame>
  );
}

/**
 * Each option is asked against the hours of this render, and a press works out its change from the
 * same hours. The text serves as key, so it must be unique within a list.
 */
function Options({ options, hours }: { options: Option[]; hours: EventHours }) {
  return (
    <View style={styles.row}>
      {options.map(({ text, isChosen, choose }) => (
        <OptionButton key={text} text={text} isChosen={isChosen(hours)} onPress={() => writeForm(choose(hours))} />
      ))}
    </View>
  );
}

const { spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.sm, marginTop: spacing.md },
  told: { marginTop: spacing.md, fontSize: 15, lineHeight: 22, fontWeight: '600', color: EVENT_ADD_UI.text },
});
