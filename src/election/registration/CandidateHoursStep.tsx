/*
 * Asks for the weekday hours on one card and the weekend and holiday hours on another, as one step
 * of the registration. The component holds no state of its own: it renders what useForm gives it,
 * and each switch, button or time field sends a patch of the form to writeForm. The cards depend
 * on each other through isAllday, because a weekend that is open while the weekdays run around the
 * clock takes over their 24 hours and shows no time fields.
 */
import { StyleSheet, View } from 'react-native';
import { writeForm } from '@/eventForm/formFields';
import { closeWeekend, type EventHours, openWeekendAlike, setWeekdays } from '@/eventForm/hours/eventHours';
import { TimeField } from '@/eventForm/hours/TimeField';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { useForm } from '@/eventForm/useForm';
import { StepFrame } from '@/registration/frame/StepFrame';
import { useRegistrationOrchestrator } from '@/registration/funnel/useRegistrationOrchestrator';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { SwitchRow } from '@/ui/controls/SwitchRow';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import type { ScreenProps } from '@/ui/navigation/route';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/** At what time of the day voters can turn to the candidate. */
export default function CandidateHoursStep({ route }: ScreenProps<'EventAdd6'>) {
  const flow = useRegistrationOrchestrator(route);
  const hours = useForm();
  // isHolidayWeekend has three states. The switch compares it with true, so null (not decided) and
  // false (closed) both show as off; the button and the texts below it tell the two apart.
  const { isAllday, isHolidayWeekend } = hours;
  // Switching off blanks the weekday times instead of leaving 00:00 behind, so the fields that
  // appear ask for a choice. The patch from emptied is spread last, so its blanks win over any
  // weekend hours in what setWeekdays returns.
  const turnAllday = (isOn: boolean) =>
    writeForm(isOn ? setWeekdays(hours, '00:00', '00:00', true) : { ...setWeekdays(hours, '', ''), ...emptied(hours) });
  // NO_WEEKEND comes last so that both weekend hours end up blank, whatever closeWeekend returns
  // for them.
  const closeWeekends = () => writeForm({ ...closeWeekend(), ...NO_WEEKEND });
  return (
    <StepFrame flow={flow} title={t('RM_EVENTADD6_5A4C7D74')} question={t('RM_EVENTADD6_E312CF4B')}>
      <View style={pageStyles.card}>
        <SwitchRow label="24시간" value={isAllday} onChange={turnAllday}>
          <Heading title="평일" subtitle="월요일부터 금요일까지" side="24시간" />
        </SwitchRow>
        {isAllday ? (
          <Text style={styles.told}>평일 24시간 이용 가능</Text>
        ) : (
          <Times
            days="평일"
            open={hours.openHour}
            close={hours.closeHour}
            onChange={(openHour, closeHour) => writeForm({ openHour, closeHour })}
          />
        )}
      </View>
      <View style={pageStyles.card}>
        <SwitchRow
          label="운영함"
          value={isHolidayWeekend === true}
          onChange={(isOn) => (isOn ? writeForm(openWeekend(hours)) : closeWeekends())}
        >
          <Heading title="주말·공휴일" subtitle={WEEKENDS[`${isHolidayWeekend}`]} side="운영함" />
        </SwitchRow>
        {isHolidayWeekend === null && <TextButton text="휴무로 표시" onPress={closeWeekends} />}
        {isHolidayWeekend === false && <Text style={styles.told}>주말·공휴일 휴무</Text>}
        {isHolidayWeekend && isAllday && <Text style={styles.told}>주말도 24시간 이용 가능</Text>}
        {isHolidayWeekend && !isAllday && (
          <>
            <TextButton text="평일 시간과 동일하게 적용" onPress={() => writeForm(openWeekendAlike(hours))} />
            <Times
              days="주말·공휴일"
              open={hours.weekendOpenHour}
              close={hours.weekendCloseHour}
              onChange={(weekendOpenHour, weekendCloseHour) => writeForm({ weekendOpenHour, weekendCloseHour })}
            />
          </>
        )}
      </View>
    </StepFrame>
  );
}

/** Open, closed, or not said yet: voters then read nothing of the weekend. */
const WEEKENDS = { true: '별도 운영시간 사용', false: '휴무로 고객에게 표시', null: '정하기 전에는 표시하지 않아요' };

/**
 * Both keys have to be named: a partial write leaves the fields it doesn't mention as they were,
 * and old weekend hours would stay in the form.
 */
const NO_WEEKEND = { weekendOpenHour: '', weekendCloseHour: '' };

/** A weekend that was open around the clock has no hours either, once the weekdays have none. */
const emptied = ({ isHolidayWeekend }: EventHours) => (isHolidayWeekend ? NO_WEEKEND : {});

/**
 * While the weekdays run around the clock no weekend time fields are shown, so the hours have to
 * be filled in here. Otherwise isAllday is false, spreading it adds nothing, and the weekend hours
 * stay as the form has them.
 */
const openWeekend = ({ isAllday }: EventHours): Partial<EventHours> => ({
  isHolidayWeekend: true,
  ...(isAllday && { weekendOpenHour: '00:00', weekendCloseHour: '00:00' }),
});

const Heading = ({ title, subtitle, side }: { title: string; subtitle: string; side: string }) => (
  <View style={styles.head}>
    <View style={styles.title}>
      <Text style={pageStyles.cardTitle}>{title}</Text>
      <Text style={pageStyles.cardSubtitle}>{subtitle}</Text>
    </View>
    <Text style={pageStyles.optionText}>{side}</Text>
  </View>
);

const TextButton = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <HighlightPressable opacity={0.6} style={styles.button} onPress={onPress}>
    <Text style={styles.buttonText}>{text}</Text>
  </HighlightPressable>
);

/**
 * An empty string in open or close means that this time hasn't been chosen yet.
 */
interface TimesProps {
  days: string;
  open: string;
  close: string;
  /**
   * Takes both times at once, so that a caller can write the pair in one patch.
   */
  onChange: (open: string, close: string) => void;
}

/**
 * Changing one time hands the other back unchanged. The times are compared as text, which holds
 * for zero-padded hours: 22:00 to 02:00 shows the note for the next day since "02:00" sorts before
 * "22:00", and so do equal times, while 09:00 to 18:00 shows none. Blank times are ruled out
 * first, because an empty string sorts before any time.
 */
const Times = ({ days, open, close, onChange }: TimesProps) => (
  <>
    <View style={styles.times}>
      <TimeField
        days={days}
        label="시작"
        isNarrow
        placeholder="시간 선택"
        time={open}
        onChange={(time) => onChange(time, close)}
      />
      <Text style={styles.arrow}>→</Text>
      <TimeField
        days={days}
        label="종료"
        isNarrow
        placeholder="시간 선택"
        time={close}
        onChange={(time) => onChange(open, time)}
      />
    </View>
    {open !== '' && close !== '' && close <= open && <Text style={styles.nextDay}>다음 날</Text>}
  </>
);

const { layout, spacing } = QUILLORA_TOKENS;

/**
 * Read only while rendering, so the components above can refer to it although it is defined after
 * them. The row of times is aligned at its bottom, and the arrow's lower margin lifts it from
 * there.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  title: { flex: 1 },
  told: { marginTop: spacing.md, fontSize: 15, lineHeight: 22, fontWeight: '600', color: EVENT_ADD_UI.text },
  times: { flexDirection: 'row', alignItems: 'flex-end', gap: spacing.sm, marginTop: spacing.md },
  arrow: { marginBottom: 17, fontSize: 16, lineHeight: 22, color: EVENT_ADD_UI.muted },
  nextDay: {
    alignSelf: 'flex-end',
    marginTop: 6,
    fontSize: 13,
    lineHeight: 19,
    fontWeight: '700',
    color: EVENT_ADD_UI.primaryText,
  },
  button: { minHeight: layout.touchTarget, justifyContent: 'center', marginTop: spacing.sm },
  buttonText: { fontSize: 15, lineHeight: 22, fontWeight: '700', color: EVENT_ADD_UI.primaryText },
});
