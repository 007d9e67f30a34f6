/*
 * Takes the first and last day of the promotion, typed or picked from a calendar, as one step of
 * the registration. The days live in the form as text, while the page itself only remembers which
 * fields have been left, since that decides whether a fault is shown. DayField turns typing,
 * leaving and picking into three separate callbacks, and the page answers each with its own write
 * to the form.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { StepTextField } from '@/eventForm/components/StepTextField';
import { proposeForm, writeForm } from '@/eventForm/formFields';
import { canStartOn, parseEventDay, typedEventDay } from '@/eventForm/period/eventDays';
import { useToday } from '@/eventForm/period/useToday';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { useFormField } from '@/eventForm/useForm';
import { StepFrame } from '@/registration/frame/StepFrame';
import { useRegistrationOrchestrator } from '@/registration/funnel/useRegistrationOrchestrator';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { DayDialog } from '@/ui/dialog/DayDialog';
import { Icon } from '@/ui/icons/Icon';
import type { ScreenProps } from '@/ui/navigation/route';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { endFault, startFault } from './candidatePeriod';

/** The days on which voters see the promotion. */
export default function CandidatePeriodStep({ route }: ScreenProps<'EventAdd5'>) {
  const flow = useRegistrationOrchestrator(route);
  const [start] = useFormField('startDate');
  // Days in the form YYYY-MM-DD sort as text in the order of the calendar, which the comparison in
  // the first onPick relies on. With an end of 2026-10-03, picking 2026-10-05 as the start clears
  // the end, while picking 2026-10-03 keeps it, as both may be the same day.
  const [end] = useFormField('endDate');
  // One value serves the fault of the start, the day proposed for a blank start and the earliest
  // day in the calendars, so these agree with each other.
  const today = useToday();
  // A fault is told once the field is left, and not while the day is being typed.
  const [leftStart, setLeftStart] = useState(false);
  // The end's fault also shows once the start has been left, provided an end is filled in, because
  // a new start can make an end wrong that nobody has touched since.
  const [leftEnd, setLeftEnd] = useState(false);
  return (
    <StepFrame flow={flow} title="홍보 기간" question="선거 홍보 기간을 설정해주세요">
      <View style={[pageStyles.card, styles.fields]}>
        <DayField
          name="시작일"
          day={start}
          earliest={today}
          fault={leftStart ? startFault(start, today) : ''}
          hint="예: 2026-10-01 · 숫자만 입력해도 자동으로 정리됩니다."
          onChange={(startDate) => {
            // Typing again takes the fault back until the field is left once more; otherwise a
            // half-typed day would be reported at each key.
            setLeftStart(false);
            writeForm({ startDate });
          }}
          onLeave={() => {
            setLeftStart(true);
            // A promotion without a first day begins today.
            proposeForm({ startDate: today });
          }}
          // An end that lies before it is chosen anew.
          onPick={(startDate) =>
            writeForm({ startDate, ...(parseEventDay(end) && end < startDate && { endDate: '' }) })
          }
        />
        <DayField
          name="종료일"
          day={end}
          earliest={canStartOn(start, today) ? start : today}
          fault={leftEnd || (leftStart && end !== '') ? endFault(start, end) : ''}
          hint="시작일과 같은 날도 선택할 수 있습니다."
          onChange={(endDate) => {
            setLeftEnd(false);
            writeForm({ endDate });
          }}
          onLeave={() => setLeftEnd(true)}
          onPick={(endDate) => writeForm({ endDate })}
        />
      </View>
    </StepFrame>
  );
}

/**
 * The page owns the day and the fault; the field only keeps whether its calendar is open.
 */
interface DayFieldProps {
  name: string;
  day: string;
  /**
   * Limits the calendar only. A typed day isn't held to it here, but judged through fault.
   */
  earliest: string;
  /**
   * An empty string means no fault, and the hint is shown in its place.
   */
  fault: string;
  hint: string;
  /**
   * Gets the text after typedEventDay at each change, so it may still be an unfinished day.
   */
  onChange: (day: string) => void;
  onLeave: () => void;
  /**
   * Gets a day chosen in the calendar. It is apart from onChange because a picked start may also
   * clear the end, which a half-typed one must not do.
   */
  onPick: (day: string) => void;
}

/** A day that is typed or taken from the calendar. */
function DayField({ name, day, earliest, fault, hint, onChange, onLeave, onPick }: DayFieldProps) {
  // The dialog is mounted only while this is true, so each opening begins from the current day, or
  // from a blank one if the typed text doesn't parse as a day.
  const [isOpen, setIsOpen] = useState(false);
  return (
    <View>
      <StepTextField
        isRequired
        label={`홍보 ${name}`}
        accessibilityLabel={`이벤트 ${name} 직접 입력`}
        placeholder="YYYY-MM-DD"
        inputMode="numeric"
        missing={fault}
        value={day}
        onChangeText={(text) => onChange(typedEventDay(text))}
        onBlur={onLeave}
        action={
          <HighlightPressable
            accessibilityLabel={`${name} 달력 열기`}
            opacity={0.5}
            style={styles.calendar}
            onPress={() => setIsOpen(true)}
          >
            <Icon name="event" size={24} color={EVENT_ADD_UI.primaryText} />
          </HighlightPressable>
        }
      />
      {fault === '' && <Text style={pageStyles.hint}>{hint}</Text>}
      {isOpen && (
        <DayDialog
          title={`홍보 ${name}`}
          day={parseEventDay(day) ? day : ''}
          earliest={earliest}
          onPick={(picked) => {
            setIsOpen(false);
            onPick(picked);
          }}
          onClose={() => setIsOpen(false)}
        />
      )}
    </View>
  );
}

const { layout } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  fields: { gap: 20 },
  calendar: { width: 52, minHeight: layout.touchTarget, alignItems: 'center', justifyContent: 'center' },
});
