import { useEffect, useState } from 'react';
import { Animated, Easing, Platform, StyleSheet, View } from 'react-native';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useReducedMotion } from '@/ui/theme/useReducedMotion';

const useNativeDriver = Platform.OS !== 'web';
const easing = Easing.inOut(Easing.ease);

/** Says whether the agent hears the advertiser, with a pulse around it. */
export function ListeningSign({ isListening }: { isListening: boolean }) {
  const isStill = useReducedMotion();
  const [pulse] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (isStill) return;
    const to = (toValue: number) => Animated.timing(pulse, { toValue, duration: 1200, easing, useNativeDriver });
    const beat = Animated.loop(Animated.sequence([to(1), to(0)]));
    beat.start();
    return () => beat.stop();
  }, [isStill, pulse]);
  const scale = pulse.interpolate({ inputRange: [0, 1], outputRange: [0.6, 1.2] });
  const opacity = pulse.interpolate({ inputRange: [0, 1], outputRange: [0.4, 0.9] });
  return (
    <View style={styles.sign}>
      <Animated.View style={[styles.pulse, isListening && styles.hearing, { opacity, transform: [{ scale }] }]} />
      <View style={[styles.core, isListening && styles.hearingCore]}>
        <Text role="status" style={[styles.text, isListening && styles.hearingText]}>
          {t(isListening ? 'RM_ADVERTISERAGENT_D62D8312' : 'RM_ADVERTISERAGENT_EEBA7518')}
        </Text>
      </View>
    </View>
  );
}

const { colors } = QUILLORA_TOKENS;
const SIZE = 88;

const styles = StyleSheet.create({
  sign: { height: SIZE * 1.2, alignItems: 'center', justifyContent: 'center' },
  pulse: { position: 'absolute', width: SIZE, height: SIZE, borderRadius: SIZE, backgroundColor: colors.aiSurface },
  hearing: { backgroundColor: colors.brandPrimary },
  core: {
    width: 68,
    height: 68,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 34,
    backgroundColor: colors.surface,
  },
  hearingCore: { borderColor: colors.accent, backgroundColor: colors.accent },
  text: { fontSize: 12, lineHeight: 16, fontWeight: '700', textAlign: 'center', color: colors.secondary },
  hearingText: { color: '#fff' },
});
