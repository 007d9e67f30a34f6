import { useState } from 'react';
import { useAskOnReturn } from '@/core/loading';
import { proposeForm } from '../formFields';
import { localEventDay } from './eventDays';

/** The day on which an event can begin at the earliest. An advertiser may sit over the dates until it is another one. */
export function useToday(): string {
  const [today, setToday] = useState(localEventDay);
  useAskOnReturn(
    'today',
    () => {
      setToday(localEventDay());
      proposeForm({ startDate: localEventDay() });
    },
    30_000,
  );
  return today;
}
