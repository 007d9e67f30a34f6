import { useState } from 'react';
import { useAskOnReturn } from '@/core/loading';
import { proposeForm } from '@/eventForm/formFields';
import { EventDates } from '@/eventForm/period/EventDates';
import { eventPeriodRange, localEventDay } from '@/eventForm/period/eventDays';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { useFormField } from '@/eventForm/useForm';
import { StepFrame } from '@/registration/frame/StepFrame';
import { useRegistrationOrchestrator } from '@/registration/funnel/useRegistrationOrchestrator';
import { Text } from '@/ui/controls/Text';
import type { ScreenProps } from '@/ui/navigation/route';

/** The days on which voters see the promotion. */
export default function CandidatePeriodStep({ route }: ScreenProps<'EventAdd5'>) {
  const flow = useRegistrationOrchestrator(route);
  const [start] = useFormField('startDate');
  const [end] = useFormField('endDate');
  const [today, setToday] = useState(localEventDay);
  useAskOnReturn(
    'today',
    () => {
      setToday(localEventDay());
      proposeForm({ startDate: localEventDay() });
    },
    30_000,
  );
  const { days } = eventPeriodRange(start, end, today);
  return (
    <StepFrame
      flow={flow}
      title="홍보 기간"
      question="언제부터 언제까지 홍보할까요?"
      readyText={`총 ${days}일 동안 홍보해요`}
    >
      <EventDates start={start} end={end} today={today} />
      <Text style={pageStyles.hint}>시작일과 같은 날도 종료일로 선택할 수 있습니다.</Text>
    </StepFrame>
  );
}
