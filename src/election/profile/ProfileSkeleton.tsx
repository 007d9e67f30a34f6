/*
 * Shows a loading label above three bars whose shared opacity swings between faint and strong,
 * unless the user prefers reduced motion.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { runtime } from '@/platform/runtime';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { useReducedMotion } from '@/ui/theme/useReducedMotion';

const FAINT = 0.35;
const STRONG = 0.85;
const SWING_MS = 700;

/** Lines that are still on their way. */
export function ProfileSkeleton() {
  const isStill = useReducedMotion();
  // The initializer runs once, so the same animated value survives later renders and the running
  // loop keeps driving it.
  const [opacity] = useState(() => new Animated.Value(FAINT));
  useEffect(() => {
    // With reduced motion from the start, the bars simply stay at FAINT.
    if (isStill) return;
    const swing = (toValue: number) =>
      Animated.timing(opacity, { toValue, duration: SWING_MS, useNativeDriver: runtime.native });
    // One round takes 1400 ms, 700 up and 700 down. It ends at the opacity it began with, so the
    // repeat shows no jump.
    const pulse = Animated.loop(Animated.sequence([swing(STRONG), swing(FAINT)]));
    pulse.start();
    return () => pulse.stop();
  }, [isStill, opacity]);
  return (
    <View style={styles.lines}>
      <Text style={styles.label}>{t('RM_EVENTADD7_PROFILE_LOADING')}</Text>
      {(['72%', '92%', '58%'] as const).map((width) => (
        <Animated.View key={width} style={[styles.line, { width, opacity }]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  lines: { gap: 10, marginTop: 10 },
  label: { fontSize: 13, lineHeight: 19, color: EVENT_ADD_UI.muted },
  line: { height: 14, borderRadius: 7, backgroundColor: EVENT_ADD_UI.border },
});
