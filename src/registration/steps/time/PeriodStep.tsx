import { StyleSheet, View } from 'react-native';
import { OptionButton } from '@/eventForm/components/OptionButton';
import { writeForm } from '@/eventForm/formFields';
import { EventDates } from '@/eventForm/period/EventDates';
import {
  canStartOn,
  EVENT_PERIOD_MESSAGES,
  eventPeriodRange,
  mayEndInReview,
  suggestEventPeriod,
} from '@/eventForm/period/eventDays';
import { useToday } from '@/eventForm/period/useToday';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { useFormField } from '@/eventForm/useForm';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import type { ScreenProps } from '@/ui/navigation/route';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { OwnedEventDraftRestore } from '../../drafts/OwnedEventDraftRestore';
import { StepFrame } from '../../frame/StepFrame';
import { EventAddStepNarration } from '../../frame/StepNarration';
import { useRegistrationOrchestrator } from '../../funnel/useRegistrationOrchestrator';
import type { StepRoute } from '../../parts/stepOrder';
import { settleTitle } from '../title/settleTitle';

const QUICK_PERIODS = [
  { days: 1, text: '하루' },
  { days: 7, text: '7일' },
  { days: 14, text: '14일' },
  { days: 30, text: '30일', caption: '한 달' },
];

/** The first and the last day of the event. */
export default function PeriodStep({ route }: ScreenProps<StepRoute>) {
  const flow = useRegistrationOrchestrator(route);
  const [title] = useFormField('title');
  const [start] = useFormField('startDate');
  const [end] = useFormField('endDate');
  const today = useToday();
  const { valid, code, days } = eventPeriodRange(start, end, today);

  const take = (length: number) => {
    const period = suggestEventPeriod(start, length, today);
    writeForm({ startDate: period.start, endDate: period.end });
  };

  const goOn = async () => {
    if (await settleTitle()) await flow.goNext();
  };

  return (
    <StepFrame
      flow={flow}
      onNext={() => void goOn()}
      question=""
      hint="빠른 기간 선택 또는 달력으로 날짜를 정해주세요"
      readyText="기간 확인 완료 · 다음은 운영 시간이에요"
      nextText="다음 · 운영 시간"
      showExecutivePreview={false}
    >
      <View>
        <Text style={styles.place}>05 · EVENT SCHEDULE</Text>
        <Text role="heading" aria-level={2} style={pageStyles.pageTitle}>
          기간만 정하면 돼요
        </Text>
        <Text style={styles.text}>{'언제 시작하고 언제 끝낼까요?\n시간은 다음 단계에서 정해요.'}</Text>
        {title !== '' && (
          <Text numberOfLines={2} style={styles.title}>
            {title}
          </Text>
        )}
      </View>
      <OwnedEventDraftRestore isRegistering />

      <View style={pageStyles.card}>
        <Text style={pageStyles.cardTitle}>한 번에 기간 선택</Text>
        <Text style={pageStyles.cardSubtitle}>
          {`${canStartOn(start, today) ? `${start}부터` : '오늘부터'} 원하는 기간을 눌러주세요.`}
        </Text>
        <View style={styles.periods}>
          {QUICK_PERIODS.map((period) => (
            <OptionButton
              key={period.days}
              text={period.text}
              caption={period.caption}
              accessibilityLabel={`${period.days}일 기간 선택`}
              isChosen={valid && days === period.days}
              onPress={() => take(period.days)}
            />
          ))}
        </View>
      </View>

      <EventDates start={start} end={end} today={today} />

      <View role="status" aria-live="polite" style={[styles.summary, valid && styles.valid]}>
        <Icon name={valid ? 'check-circle' : 'event'} color={valid ? colors.successDark : EVENT_ADD_UI.muted} />
        <View style={styles.words}>
          <Text style={pageStyles.optionTitle}>{valid ? `총 ${days}일 진행해요` : '날짜를 정해주세요'}</Text>
          <Text style={styles.text}>{code ? EVENT_PERIOD_MESSAGES[code] : `${start} → ${end}`}</Text>
          {valid && mayEndInReview(end, today) && (
            <Text style={styles.text}>심사에 1~2영업일이 걸려, 공개되기 전에 이벤트가 끝날 수 있어요.</Text>
          )}
        </View>
      </View>
      <Text style={styles.note}>
        {'날짜 선택만으로 게시되거나 신청되지 않아요.\n기존 저장 날짜는 직접 바꾸기 전까지 유지합니다.'}
      </Text>
      <EventAddStepNarration step={5} />
    </StepFrame>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  place: { fontSize: 13, lineHeight: 20, fontWeight: '700', color: EVENT_ADD_UI.primaryText },
  text: { fontSize: 14, lineHeight: 22, color: EVENT_ADD_UI.muted },
  title: { marginTop: spacing.sm, fontSize: 15, lineHeight: 22, fontWeight: '700', color: EVENT_ADD_UI.text },
  periods: { flexDirection: 'row', gap: spacing.sm, marginTop: spacing.md },
  summary: {
    flexDirection: 'row',
    gap: spacing.md,
    padding: spacing.lg,
    borderRadius: 16,
    backgroundColor: colors.disabledSurface,
  },
  valid: { backgroundColor: colors.successSurface },
  words: { flex: 1 },
  note: { fontSize: 13, lineHeight: 20, textAlign: 'center', color: EVENT_ADD_UI.muted },
});
