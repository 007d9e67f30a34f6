import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useAskOnReturn } from '@/core/loading';
import { proposeForm } from '../formFields';
import { localEventDay } from './eventDays';

/**
 * The day on which an event can begin at the earliest, proposed as its first one to whoever comes to the dates. An
 * advertiser may sit over them until it is another day.
 */
export function useToday(): string {
  const [today, setToday] = useState(localEventDay);
  useAskOnReturn('today', () => setToday(localEventDay()), 30_000);
  const isFocused = useIsFocused();
  useEffect(() => {
    // Only then: later the field may be empty because another day is being typed.
    if (isFocused) proposeForm({ startDate: localEventDay() });
  }, [isFocused]);
  return today;
}
