/*
 * Shows two day fields that each open a calendar dialog. The parent owns the period and gets a
 * whole new one for each pick. A new first day goes through startOn, which empties a last day that
 * would come before it.
 */
import { useState } from 'react';
import { PickerField } from '@/eventForm/components/PickerField';
import { localEventDay } from '@/eventForm/period/eventDays';
import { t } from '@/ui/copy/t';
import { DayDialog } from '@/ui/dialog/DayDialog';
import { earliestEnd, type Period, startOn } from './periodRules';

interface PeriodFieldsProps {
  period: Period;
  onChange: (period: Period) => void;
}

/** The first and the last day. An event that has begun keeps its first day until another one is chosen. */
export function PeriodFields({ period, onChange }: PeriodFieldsProps) {
  // Held from the first render, so both fields keep the same bound past midnight. With a first day
  // of 2027-01-01 and today 2027-03-01, the end can be picked from 2027-03-01 on.
  const [today] = useState(() => localEventDay());
  const { start, end } = period;
  return (
    <>
      <DayField
        label={t('RM_EVENTADD5_E3B4A7F7')}
        day={start}
        earliest={today}
        onPick={(day) => onChange(startOn(day, period))}
      />
      <DayField
        label={t('RM_EVENTADD5_A98CF2EF')}
        day={end}
        earliest={earliestEnd(start, today)}
        onPick={(day) => onChange({ start, end: day })}
      />
    </>
  );
}

interface DayFieldProps {
  label: string;
  day: string;
  earliest: string;
  onPick: (day: string) => void;
}

function DayField({ label, day, earliest, onPick }: DayFieldProps) {
  // The dialog is mounted only while open, so each opening starts from the current day.
  const [isOpen, setIsOpen] = useState(false);
  const pick = (picked: string) => {
    setIsOpen(false);
    onPick(picked);
  };
  return (
    <>
      <PickerField
        isRequired
        label={label}
        value={day}
        placeholder="선택하세요."
        icon="event"
        onPress={() => setIsOpen(true)}
      />
      {isOpen && (
        <DayDialog title={label} day={day} earliest={earliest} onPick={pick} onClose={() => setIsOpen(false)} />
      )}
    </>
  );
}
