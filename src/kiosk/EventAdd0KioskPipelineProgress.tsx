import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { type BuildPhase, buildProgress, type ImageGenProgress } from './buildProgress';

interface PipelineProgressProps {
  phase: BuildPhase;
  menuCount?: number;
  imageGenProgress?: ImageGenProgress | null;
}

/** Tells the owner of a kiosk that is being built how far it is, and how long it will take. */
export function EventAdd0KioskPipelineProgress({ phase, menuCount, imageGenProgress }: PipelineProgressProps) {
  const [seconds, setSeconds] = useState(0);
  const isRunning = phase !== 'complete' && phase !== 'error';
  useEffect(() => {
    if (!isRunning) return;
    const timer = setInterval(() => setSeconds((passed) => passed + 1), 1000);
    return () => clearInterval(timer);
  }, [isRunning]);

  const progress = buildProgress(phase, seconds, { menuCount, images: imageGenProgress });
  return (
    <View style={styles.box}>
      <Text aria-hidden allowFontScaling={false} style={styles.cup}>
        ☕
      </Text>
      <Text role="heading" aria-live="polite" style={styles.title}>
        {progress.title}
      </Text>
      {progress.count !== '' && <Text style={styles.note}>{progress.count}</Text>}
      <Text style={styles.percent}>{`${progress.percent}%`}</Text>
      <Text style={styles.note}>{`약 ${progress.secondsLeft}초 남음`}</Text>
      <View style={styles.track}>
        <View style={[styles.bar, { width: `${progress.percent}%` }]} />
      </View>
      <View style={styles.stages}>
        {progress.stages.map(({ label, mark, isCurrent }) => (
          <Text key={label} style={[styles.stage, isCurrent && styles.current]}>
            {`${mark} ${label}`}
          </Text>
        ))}
      </View>
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  box: { alignItems: 'center', gap: spacing.xs },
  cup: { fontSize: 40, lineHeight: 52 },
  title: { fontSize: 18, lineHeight: 26, fontWeight: '800', textAlign: 'center', color: colors.ink },
  percent: { fontSize: 32, lineHeight: 44, fontWeight: '800', color: colors.accent },
  note: { fontSize: 14, lineHeight: 20, color: colors.secondary },
  track: {
    width: '100%',
    height: 8,
    marginTop: spacing.sm,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: colors.brandSurface,
  },
  bar: { height: '100%', backgroundColor: colors.accent },
  stages: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: spacing.md, marginTop: 4 },
  stage: { fontSize: 13, lineHeight: 20, color: colors.muted },
  current: { fontWeight: '800', color: colors.accent },
});
