import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/controls/Text';
import type { ScreenProps } from '@/ui/navigation/route';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { StepFrame } from './StepFrame';
import type { StepRoute } from './stepOrder';
import { stepNameOf } from './stepTexts';
import { useRegistrationOrchestrator } from './useRegistrationOrchestrator';

/** Stands in for a step whose content isn't there yet, so that the way through the registration is whole. */
export function PlainStep({ route }: ScreenProps<StepRoute>) {
  const flow = useRegistrationOrchestrator(route);
  return (
    <StepFrame flow={flow}>
      <View style={styles.card}>
        <Text style={styles.name}>{stepNameOf(flow.screen, flow.kind)}</Text>
        <Text style={styles.text}>이 단계에서 입력할 내용을 준비하고 있어요. 다음 단계로 넘어가실 수 있어요.</Text>
      </View>
    </StepFrame>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  card: { padding: spacing.lg, borderRadius: radius.input, backgroundColor: colors.neutralSurface },
  name: { fontSize: 16, lineHeight: 23, fontWeight: '700', color: colors.ink },
  text: { marginTop: spacing.xs, fontSize: 14, lineHeight: 21, color: colors.secondary },
});
