/*
 * Shows a step as its name and a notice inside the common frame, with a field for the event's
 * title on `EventAdd2`. The orchestrator made from the route supplies the screen and kind that
 * decide what is shown, and is handed on to the frame.
 */
import { View } from 'react-native';
import { Text } from '@/ui/controls/Text';
import type { ScreenProps } from '@/ui/navigation/route';
import { StepTextField } from '../components/StepTextField';
import { useFormField } from '../form/useForm';
import { pageStyles } from '../styles/pageStyles';
import { StepFrame } from './StepFrame';
import type { StepRoute } from './stepOrder';
import { stepNameOf } from './stepTexts';
import { useRegistrationOrchestrator } from './useRegistrationOrchestrator';

/** Stands in for a step whose content isn't there yet, so that the way through the registration is whole. */
export function PlainStep({ route }: ScreenProps<StepRoute>) {
  const flow = useRegistrationOrchestrator(route);
  // Read on every screen, because a hook may not stand behind a condition; the field below is what
  // depends on the step.
  const [title, setTitle] = useFormField('title');
  return (
    <StepFrame flow={flow} narration={flow.kind === 'reward' ? 'spoken' : undefined}>
      {flow.screen === 'EventAdd2' && (
        <StepTextField label="이벤트 제목" maxLength={30} value={title} onChangeText={setTitle} />
      )}
      <View style={pageStyles.card}>
        <Text style={pageStyles.cardTitle}>{stepNameOf(flow.screen, flow.kind)}</Text>
        <Text style={pageStyles.cardSubtitle}>입력 화면을 준비하고 있어요. 다음 단계로 넘어가실 수 있어요.</Text>
      </View>
    </StepFrame>
  );
}
