import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { DayDialog } from '@/ui/dialog/DayDialog';
import { PickerField } from '../components/PickerField';
import { StepTextField } from '../components/StepTextField';
import { proposeForm, writeForm } from '../formFields';
import { pageStyles } from '../styles/pageStyles';
import { EVENT_ADD_UI } from '../styles/palette';
import { canStartOn, parseEventDay, typedEventDay } from './eventDays';

interface EventDatesProps {
  start: string;
  end: string;
  today: string;
}

/** Both days of the period, from a calendar or typed. Changing one never changes the other. */
export function EventDates({ start, end, today }: EventDatesProps) {
  const { width, fontScale } = useWindowDimensions();
  const [isTyping, setIsTyping] = useState(false);
  // An event without a first day begins today. Who clears the field to type another one comes first.
  const fillStart = () => proposeForm({ startDate: today });
  const toggleTyping = () => {
    setIsTyping(!isTyping);
    fillStart();
  };
  const isWide = width >= 700 && fontScale <= 1.3;
  return (
    <View style={pageStyles.card}>
      <View style={styles.head}>
        <Text style={pageStyles.cardTitle}>진행 날짜</Text>
        <HighlightPressable style={styles.toggle} opacity={0.5} aria-expanded={isTyping} onPress={toggleTyping}>
          <Text style={styles.toggleText}>{isTyping ? '입력 닫기' : '직접 입력'}</Text>
        </HighlightPressable>
      </View>
      <View style={[styles.cells, isWide && styles.inRow]}>
        <DateCell
          label="시작일"
          day={start}
          earliest={today}
          isTyping={isTyping}
          onChange={(day) => writeForm({ startDate: day })}
          onLeave={fillStart}
        />
        <DateCell
          label="종료일"
          day={end}
          earliest={canStartOn(start, today) ? start : today}
          isTyping={isTyping}
          onChange={(day) => writeForm({ endDate: day })}
        />
      </View>
    </View>
  );
}

interface DateCellProps {
  label: string;
  day: string;
  earliest: string;
  isTyping: boolean;
  onChange: (day: string) => void;
  onLeave?: () => void;
}

function DateCell({ label, day, earliest, isTyping, onChange, onLeave }: DateCellProps) {
  const [isOpen, setIsOpen] = useState(false);
  const whole = parseEventDay(day) ? day : '';
  const pick = (picked: string) => {
    setIsOpen(false);
    onChange(picked);
  };
  const open = () => setIsOpen(true);
  return (
    <View style={styles.cell}>
      <PickerField
        label={label}
        value={whole}
        placeholder={day || '날짜 선택'}
        icon="event"
        accessibilityLabel={`${label} ${day || '선택 필요'} 달력 열기`}
        onPress={open}
      />
      <Text style={pageStyles.hint} onPress={open}>
        눌러서 달력으로 바꾸기
      </Text>
      {isTyping && (
        <View style={styles.typed}>
          <StepTextField
            label={`${label} 직접 입력`}
            placeholder="YYYY-MM-DD"
            inputMode="numeric"
            value={day}
            onChangeText={(text) => onChange(typedEventDay(text))}
            onBlur={onLeave}
          />
        </View>
      )}
      {isOpen && (
        <DayDialog title={label} day={whole} earliest={earliest} onPick={pick} onClose={() => setIsOpen(false)} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  toggle: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 4 },
  toggleText: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: EVENT_ADD_UI.primaryText },
  cells: { gap: 16, marginTop: 8 },
  inRow: { flexDirection: 'row' },
  cell: { flexGrow: 1, flexShrink: 1 },
  typed: { marginTop: 12 },
});
