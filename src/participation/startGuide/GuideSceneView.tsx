/*
 * Lays out one scene as a row or a column and lets it fade and slide in. The entrance belongs to
 * the mounting, not to the scene, so whoever renders this must change the key to have the next
 * scene arrive in the same way.
 */
import { useEffect, useState } from 'react';
import { Animated, Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Text } from '@/ui/controls/Text';
import { color } from '@/ui/theme/legacy';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useReducedMotion } from '@/ui/theme/useReducedMotion';
import { StoryPicture } from '../pictures/StoryPicture';
import { type GuideScene, START_GUIDE_SCENES } from './guideScenes';

const SMALL_PICTURE = 128;
const LARGE_PICTURE = 320;
/** What the guide's words and buttons take of the window's height. */
const WORDS_HEIGHT = 480;

/**
 * The web has no native driver. Opacity and transform, which are all that moves here, can run on
 * it elsewhere.
 */
const useNativeDriver = Platform.OS !== 'web';

interface GuideSceneViewProps {
  scene: GuideScene;
  number: number;
  /** Leaves the room to the pictures of an event. */
  isSmall: boolean;
}

/** One scene's picture and words, which glide into place. */
export function GuideSceneView({ scene, number, isSmall }: GuideSceneViewProps) {
  // The initialiser runs once, so renders in between do not set the entrance back to its start.
  const [arrival] = useState(() => new Animated.Value(0));
  const isReduced = useReducedMotion();
  const { height } = useWindowDimensions();
  // Turns the height left over into the width of a 4:3 picture, within 128 and 320: a window of
  // 660 leaves 180 and gives 240, one of 500 is raised to 128, and one of 800 is held at 320.
  const room = Math.max(SMALL_PICTURE, Math.min(LARGE_PICTURE, ((height - WORDS_HEIGHT) * 4) / 3));

  // Reduced motion still runs the timing, with a duration of 0, because the scene would otherwise
  // stay at opacity 0.
  useEffect(() => {
    const duration = isReduced ? 0 : QUILLORA_TOKENS.motion.normal;
    const glide = Animated.timing(arrival, { toValue: 1, duration, useNativeDriver });
    glide.start();
    return () => glide.stop();
  }, [isReduced]);

  // Halfway through, at 0.5, the scene stands 12 to the right at half opacity.
  const translateX = arrival.interpolate({ inputRange: [0, 1], outputRange: [24, 0] });
  return (
    <Animated.View style={{ opacity: arrival, transform: [{ translateX }] }} aria-live="polite">
      <View style={isSmall ? styles.row : styles.column}>
        <View style={[styles.picture, { width: isSmall ? SMALL_PICTURE : room }]}>
          <StoryPicture name={scene.picture} />
        </View>
        <View style={[styles.heading, !isSmall && styles.centred]}>
          <Text style={styles.counter}>{`${number} / ${START_GUIDE_SCENES.length}`}</Text>
          <Text accessibilityRole="header" style={styles.title}>
            {scene.title}
          </Text>
        </View>
      </View>
      <Text style={[styles.text, !isSmall && styles.centredText]}>{scene.subtitle}</Text>
    </Animated.View>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  column: { alignItems: 'center', gap: 12 },
  picture: { maxWidth: '100%', aspectRatio: 4 / 3 },
  heading: { flexShrink: 1 },
  centred: { alignItems: 'center' },
  counter: { fontSize: 14, fontWeight: '700', color: color.coloredTextColor },
  title: { marginTop: 2, fontSize: 26, lineHeight: 36, fontWeight: '800', color: colors.ink },
  text: { marginTop: 10, fontSize: 17, lineHeight: 25, color: colors.secondary },
  centredText: { textAlign: 'center' },
});
