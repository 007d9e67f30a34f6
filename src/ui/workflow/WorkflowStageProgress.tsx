import { StyleSheet, View } from 'react-native';
import { SteadyText } from '@/ui/controls/SteadyText';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { stagesOf } from './stagesOf';

interface WorkflowStageProgressProps {
  steps?: readonly string[];
  currentStep?: number;
  /** Stands in place of the step while nobody can say which it is. */
  unknown?: string;
  title?: string;
  horizontalPadding?: number;
}

/** The strip under a workflow's header: how far along the member is, and what is still to come. */
export function WorkflowStageProgress({
  steps = [],
  currentStep = 1,
  unknown = '',
  title = '진행 단계',
  horizontalPadding = 20,
}: WorkflowStageProgressProps) {
  const { stages, current, total } = stagesOf(steps, currentStep);
  // On a phone the names of more steps than these would be cut, or too small to read. Without them, circles say no more
  // than the bar.
  const hasRoomForNames = total <= 4;
  return (
    <SteadyText>
      <View
        style={[styles.strip, { paddingHorizontal: horizontalPadding }]}
        accessible
        accessibilityLabel={`${title} ${unknown || `${current}/${total}단계`}`}
      >
        <View style={styles.summary}>
          <Text style={styles.title}>{title}</Text>
          <Text style={styles.count}>
            {unknown || (hasRoomForNames ? `${current}/${total}` : `${current}/${total} ${stages[current - 1]?.label}`)}
          </Text>
        </View>
        <View style={styles.track}>
          {!unknown && <View style={[styles.fill, { width: `${(current / total) * 100}%` }]} />}
        </View>
        {hasRoomForNames && (
          <View style={styles.stages}>
            {stages.map(({ label, number, state }) => (
              <View key={`${number}-${label}`} style={styles.stage}>
                <View style={[styles.circle, state !== 'ahead' && styles.reached]}>
                  <Text style={[styles.number, state !== 'ahead' && styles.reachedNumber]}>
                    {state === 'done' ? '✓' : number}
                  </Text>
                </View>
                <Text numberOfLines={2} style={[styles.label, state === 'current' && styles.currentLabel]}>
                  {label}
                </Text>
              </View>
            ))}
          </View>
        )}
      </View>
    </SteadyText>
  );
}

const { accent, disabledSurface, secondary } = QUILLORA_TOKENS.colors;

const styles = StyleSheet.create({
  strip: {
    width: '100%',
    paddingTop: 10,
    paddingBottom: 14,
    borderBottomWidth: 1,
    borderBottomColor: '#F1F3F5',
    backgroundColor: '#FFFFFF',
  },
  summary: { marginBottom: 8, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontSize: 12, fontWeight: '800', color: '#344054' },
  count: { fontSize: 12, fontWeight: '900', color: accent },
  track: { height: 4, borderRadius: 2, backgroundColor: '#EAECF0', overflow: 'hidden' },
  fill: { height: '100%', borderRadius: 2, backgroundColor: accent },
  stages: { marginTop: 10, flexDirection: 'row' },
  stage: { flex: 1, alignItems: 'center' },
  circle: {
    width: 22,
    height: 22,
    borderRadius: 11,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: disabledSurface,
  },
  reached: { backgroundColor: accent },
  number: { fontSize: 12, fontWeight: '900', color: secondary },
  reachedNumber: { color: '#FFFFFF' },
  label: {
    marginTop: 5,
    paddingHorizontal: 2,
    fontSize: 12,
    lineHeight: 16,
    fontWeight: '700',
    color: secondary,
    textAlign: 'center',
  },
  currentLabel: { fontWeight: '900', color: QUILLORA_TOKENS.colors.accentText },
});
