/*
 * Shows a congratulation on a layer, speaks it, and calls onEnd when it has faded out. One state,
 * isEnding, drives it: the first effect sets it when both the speech and the minimum time are
 * over, and Back sets it at once. The second effect then fades towards 0 and reports to the
 * parent. The parent has to unmount the modal in response, since nothing here takes the layer
 * away.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, Easing, Platform, StyleSheet } from 'react-native';
import { speakNaturalKorean, stopNaturalKoreanSpeech } from '@/core/speech/speak';
import { wait, withTimeout } from '@/core/wait';
import { Layer } from '@/ui/controls/Layer';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import {
  ELECTION_SYMBOL_CELEBRATION_BODY,
  ELECTION_SYMBOL_CELEBRATION_FADE_MS,
  ELECTION_SYMBOL_CELEBRATION_MIN_TOTAL_MS,
  ELECTION_SYMBOL_CELEBRATION_SPEECH,
  ELECTION_SYMBOL_CELEBRATION_TITLE,
} from './symbolCelebration';

/** A phone that never says that it has finished speaking must not hold the candidate back. */
const LONGEST_SPEECH_MS = 10_000;

/**
 * Resolves whether the speech is done, stopped or fails, because the celebration needs to know
 * only that the talking is over. Several of these may call end; a promise settles once, so the
 * later calls do nothing.
 */
const speak = () =>
  new Promise<void>((resolve) => {
    const end = () => resolve();
    const callbacks = { onDone: end, onStopped: end, onError: end };
    speakNaturalKorean(ELECTION_SYMBOL_CELEBRATION_SPEECH, { rate: 0.92, pitch: 1, ...callbacks }).catch(end);
  });

const useNativeDriver = Platform.OS !== 'web';

/** Congratulates the candidate for as long as that takes to read and to say. Back ends it sooner. */
export function ElectionCandidateSymbolCompleteModal({ onEnd }: { onEnd: () => void }) {
  const [shown] = useState(() => new Animated.Value(0));
  const [isEnding, setIsEnding] = useState(false);
  // As an effect event it calls the newest onEnd without being a dependency, so a parent that
  // passes a new function on each render doesn't restart the fade.
  const end = useEffectEvent(onEnd);

  useEffect(() => {
    // A rejection swallowed here can't reach Promise.all below, where it would leave isEnding
    // false and the layer standing until Back.
    const said = withTimeout(speak(), LONGEST_SPEECH_MS).catch(() => {});
    void Promise.all([said, wait(ELECTION_SYMBOL_CELEBRATION_MIN_TOTAL_MS)]).then(() => setIsEnding(true));
    // Back can end the celebration in the middle of a sentence, so unmounting silences the voice.
    return () => void stopNaturalKoreanSpeech();
  }, []);
  useEffect(() => {
    const easing = isEnding ? Easing.in(Easing.cubic) : Easing.out(Easing.cubic);
    const toValue = isEnding ? 0 : 1;
    const fade = Animated.timing(shown, {
      toValue,
      easing,
      duration: ELECTION_SYMBOL_CELEBRATION_FADE_MS,
      useNativeDriver,
    });
    // A fade cut short by stop reports finished as false. That happens when Back comes during the
    // fade in, and without this check the flags alone wouldn't tell a complete fade from a broken
    // one.
    fade.start(({ finished }) => finished && isEnding && end());
    return () => fade.stop();
  }, [isEnding, shown]);

  return (
    <Layer transparent visible isLeaving={isEnding} onClose={() => setIsEnding(true)}>
      <Animated.View style={[styles.dim, { opacity: shown }]}>
        <Animated.View
          aria-live="polite"
          style={[
            styles.card,
            { transform: [{ scale: shown.interpolate({ inputRange: [0, 1], outputRange: [0.96, 1] }) }] },
          ]}
        >
          <Text style={styles.emoji}>🎉</Text>
          <Text style={styles.title}>{ELECTION_SYMBOL_CELEBRATION_TITLE}</Text>
          <Text style={styles.body}>{ELECTION_SYMBOL_CELEBRATION_BODY}</Text>
        </Animated.View>
      </Animated.View>
    </Layer>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  dim: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: spacing.xl,
    backgroundColor: 'rgba(26, 29, 33, 0.52)',
  },
  card: {
    width: '100%',
    maxWidth: 360,
    alignItems: 'center',
    gap: spacing.sm,
    padding: spacing.xl,
    borderRadius: 20,
    backgroundColor: colors.surface,
  },
  emoji: { fontSize: 40, lineHeight: 52 },
  title: { fontSize: 20, lineHeight: 29, fontWeight: '800', color: colors.ink },
  body: { fontSize: 15, lineHeight: 22, textAlign: 'center', color: colors.secondary },
});
