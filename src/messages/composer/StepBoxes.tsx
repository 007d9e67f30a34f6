import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { MESSAGE_BLUE } from '../parts';

const STEPS = ['문장 준비', '친구 선택', '확인·보내기'];

export function StepBoxes({ step }: { step: number }) {
  return (
    <View style={styles.steps}>
      <Text style={styles.road}>준비하고 → 고르고 → 확인해요</Text>
      <View style={styles.boxes}>
        {STEPS.map((name, place) => (
          <View key={name} style={[styles.box, place + 1 === step && styles.here]}>
            <Text style={[styles.boxText, place + 1 === step && styles.hereText]}>{`${place + 1}. ${name}`}</Text>
          </View>
        ))}
      </View>
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  steps: { gap: spacing.sm },
  road: { fontSize: 15, lineHeight: 22, color: colors.secondary },
  boxes: { flexDirection: 'row', gap: spacing.sm },
  box: {
    flex: 1,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: 14,
    backgroundColor: colors.disabledSurface,
  },
  here: { backgroundColor: MESSAGE_BLUE },
  boxText: { fontSize: 13, lineHeight: 19, fontWeight: '700', textAlign: 'center', color: colors.secondary },
  hereText: { color: '#fff' },
});
