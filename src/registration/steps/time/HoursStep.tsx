import { View } from 'react-native';
import { writeForm } from '@/eventForm/formFields';
import { eventHoursReview } from '@/eventForm/hours/eventHours';
import { HoursFields } from '@/eventForm/hours/HoursFields';
import { announcesClosedDay } from '@/eventForm/offer/offerSubject';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { useForm } from '@/eventForm/useForm';
import { Text } from '@/ui/controls/Text';
import type { ScreenProps } from '@/ui/navigation/route';
import { StepFrame } from '../../frame/StepFrame';
import { useRegistrationOrchestrator } from '../../funnel/useRegistrationOrchestrator';
import type { StepRoute } from '../../parts/stepOrder';
import { useHoursReminder } from './useHoursReminder';

/** When customers can come, on weekdays and at the weekend. */
export default function HoursStep({ route }: ScreenProps<StepRoute>) {
  const flow = useRegistrationOrchestrator(route);
  const hours = useForm();
  const { ready, weekdayLabel, weekendLabel } = eventHoursReview(hours);
  const isClosed = announcesClosedDay(hours);
  useHoursReminder(hours);

  return (
    <StepFrame
      flow={flow}
      title="이용 시간"
      question=""
      hint={ready ? undefined : '시작·종료 시간을 선택하면 다음으로 갈 수 있어요.'}
      nextText="다음 · 7단계"
    >
      <View>
        <Text role="heading" aria-level={2} style={pageStyles.pageTitle}>
          {isClosed ? '쉬는 날은 시간을 정하지 않아요' : '언제 이용할 수 있나요?'}
        </Text>
        {!isClosed && <Text style={pageStyles.cardSubtitle}>가까운 시간을 고르고, 필요하면 바꿔주세요.</Text>}
      </View>

      {!isClosed && <HoursFields hours={hours} onChange={writeForm} />}

      <View style={pageStyles.infoBox}>
        <Text style={pageStyles.optionTitle}>고객에게 이렇게 보여요</Text>
        <Text style={pageStyles.infoText}>
          {isClosed ? '쉬는 날을 알리는 소식에는 이용 시간이 나오지 않아요.' : `평일  ${weekdayLabel}`}
        </Text>
        {!isClosed && weekendLabel !== '' && <Text style={pageStyles.infoText}>{`주말·공휴일  ${weekendLabel}`}</Text>}
      </View>
    </StepFrame>
  );
}
