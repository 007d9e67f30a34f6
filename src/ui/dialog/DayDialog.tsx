/*
 * Shows one month as a grid of seven columns and reports the day that is pressed. Days and months
 * stay zero-padded strings, so comparing them as text also orders them by time. The only state is
 * the month in view; the chosen day belongs to the owner, who gets it through `onPick` and has to
 * pass it back or take the dialog away.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getMaxDaysInMonth } from '@/core/values/dates';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { DialogBox } from './DialogBox';

/**
 * Sunday comes first, to match `getUTCDay`, which counts from 0 for Sunday.
 */
const WEEKDAYS = [...'일월화수목금토'];

/** Months are written YYYY-MM. */
const monthAfter = (month: string, count: number): string => {
  // A date without a time is read as UTC, so the UTC methods belong here: local ones could land on
  // the day before. Starting from the 1st, no shift can spill over a shorter month. 2024-12 and 1
  // give 2025-01.
  const date = new Date(`${month}-01`);
  date.setUTCMonth(date.getUTCMonth() + count);
  return date.toISOString().slice(0, 7);
};

function daysOf(month: string): string[] {
  const [year, number] = month.split('-').map(Number);
  const count = getMaxDaysInMonth(Number(year), Number(number));
  // The padding matters for the comparisons: as text, 2024-05-9 would come after 2024-05-10.
  return Array.from({ length: count }, (_, index) => `${month}-${String(index + 1).padStart(2, '0')}`);
}

interface DayDialogProps {
  title: string;
  /** Days are written YYYY-MM-DD; empty while none is chosen. */
  day: string;
  /**
   * Written like `day`, and itself still open to choose.
   */
  earliest: string;
  onPick: (day: string) => void;
  onClose: () => void;
}

/** A calendar over the screen: a press on a day chooses it. */
export function DayDialog({ title, day, earliest, onPick, onClose }: DayDialogProps) {
  // An empty day sorts before any other, so the calendar then opens at the earliest month, as it
  // does for a day that is already past. Read on the first render only: a later `day` doesn't turn
  // the page.
  const [month, setMonth] = useState((day > earliest ? day : earliest).slice(0, 7));
  const [year, number] = month.split('-').map(Number);
  // The blank before the 1st pushes it under its weekday: a month that starts on a Wednesday gets
  // 3/7 of the row. Turning back stops at the earliest month, turning forward has no end.
  return (
    <DialogBox title={title} buttons={[{ text: '닫기', look: 'outlined', onPress: onClose }]} onClose={onClose}>
      <View style={styles.head}>
        <MonthButton
          label="이전 달"
          icon="chevron-left"
          disabled={month <= earliest.slice(0, 7)}
          onPress={() => setMonth(monthAfter(month, -1))}
        />
        <Text aria-live="polite" style={styles.month}>{`${year}년 ${number}월`}</Text>
        <MonthButton label="다음 달" icon="chevron-right" onPress={() => setMonth(monthAfter(month, 1))} />
      </View>
      <View style={styles.week}>
        {WEEKDAYS.map((name) => (
          <Text key={name} style={[styles.cell, styles.weekday]}>
            {name}
          </Text>
        ))}
      </View>
      <View style={styles.days}>
        <View style={{ width: `${(new Date(`${month}-01`).getUTCDay() / 7) * 100}%` }} />
        {daysOf(month).map((one) => {
          const isChosen = one === day;
          const isPast = one < earliest;
          // From 2024-05-09 this takes 09 and shows 9.
          const date = Number(one.slice(8));
          return (
            <HighlightPressable
              key={one}
              style={styles.cell}
              opacity={0.5}
              disabled={isPast}
              aria-selected={isChosen}
              accessibilityLabel={`${number}월 ${date}일`}
              onPress={() => onPick(one)}
            >
              <Text style={[styles.date, isPast && styles.past, isChosen && styles.chosen]}>{date}</Text>
            </HighlightPressable>
          );
        })}
      </View>
    </DialogBox>
  );
}

interface MonthButtonProps {
  /**
   * Only spoken: the button itself shows just an arrow.
   */
  label: string;
  icon: 'chevron-left' | 'chevron-right';
  disabled?: boolean;
  onPress: () => void;
}

function MonthButton({ label, icon, disabled = false, onPress }: MonthButtonProps) {
  return (
    <HighlightPressable
      style={styles.turn}
      opacity={0.5}
      disabled={disabled}
      accessibilityLabel={label}
      onPress={onPress}
    >
      <Icon name={icon} size={28} color={disabled ? colors.border : colors.ink} />
    </HighlightPressable>
  );
}

const { colors } = QUILLORA_TOKENS;
/**
 * A day is 38 high with a margin of 3 above and below, which makes 44. Thirty-one days from a
 * Saturday on fill 6 + 31 = 37 cells, hence the six rows kept free.
 */
const ROW = 44;

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  turn: { width: ROW, height: ROW, alignItems: 'center', justifyContent: 'center' },
  month: { fontSize: 17, lineHeight: 24, fontWeight: '700', color: colors.ink },
  week: { flexDirection: 'row' },
  weekday: { fontSize: 13, lineHeight: 24, textAlign: 'center', color: colors.muted },
  // Some months take six rows: the buttons below stay where they are.
  days: { flexDirection: 'row', flexWrap: 'wrap', alignContent: 'flex-start', minHeight: 6 * ROW },
  cell: { width: `${100 / 7}%`, alignItems: 'center' },
  date: {
    width: 38,
    height: 38,
    marginVertical: (ROW - 38) / 2,
    borderRadius: 19,
    fontSize: 16,
    lineHeight: 38,
    textAlign: 'center',
    color: colors.ink,
  },
  past: { color: colors.disabledText },
  chosen: { backgroundColor: colors.accent, fontWeight: '700', color: '#FFFFFF' },
});
