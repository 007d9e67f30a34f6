/*
 * Shows a card with the next step of the signup as text and reads it aloud on request. The message
 * is derived from the progress at each render, and the effect links it to the speech: it starts
 * when the voice is switched on and starts anew when the message changes. A failure to play sets a
 * flag that adds a written notice, while the message itself stays visible throughout.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { speakNaturalKorean, stopNaturalKoreanSpeech } from '@/core/speech/speak';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { SteadyText } from '@/ui/controls/SteadyText';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { type SignupProgress, signupGuideState } from './guide';

/** Tells the member what to do next, aloud if they like. */
export function SignupGuide(progress: SignupProgress) {
  // Derived, not kept in state, so it can't lag behind the progress.
  const { message } = signupGuideState(progress);
  const [isVoiceOn, setVoiceOn] = useState(false);
  const [hasSoundFailed, setSoundFailed] = useState(false);

  // React runs the old cleanup before the next run, so switching off or a new message first stops
  // the running speech. Progress that yields the same message changes no dependency and doesn't
  // interrupt it.
  useEffect(() => {
    if (!isVoiceOn) return;
    // Failure may arrive through the callback or as a rejected promise; both set the same flag,
    // and setting it twice does no harm.
    const onError = () => setSoundFailed(true);
    // A new attempt takes away the notice that an earlier one left.
    setSoundFailed(false);
    speakNaturalKorean(message, { rate: 0.92, onError }).catch(onError);
    return () => void stopNaturalKoreanSpeech();
  }, [isVoiceOn, message]);

  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Text style={styles.title}>제가 함께 도와드릴게요</Text>
        <HighlightPressable
          accessibilityRole="button"
          aria-selected={isVoiceOn}
          opacity={0.6}
          style={styles.voice}
          onPress={() => setVoiceOn(!isVoiceOn)}
        >
          <Icon name={isVoiceOn ? 'volume-off' : 'volume-up'} size={18} color={colors.secondary} />
          <SteadyText>
            <Text style={styles.voiceText}>{isVoiceOn ? '안내 음성 끄기' : '안내 듣기'}</Text>
          </SteadyText>
        </HighlightPressable>
      </View>
      <Text aria-live="polite" style={styles.message}>
        {message}
      </Text>
      {hasSoundFailed && (
        <Text accessibilityRole="alert" style={styles.failure}>
          소리를 재생하지 못했어요. 위 글을 보고 따라 해 주세요.
        </Text>
      )}
    </View>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  card: { paddingHorizontal: 16, paddingBottom: 14, borderRadius: 16, backgroundColor: colors.brandSurface },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  title: { flexShrink: 1, fontSize: 15, fontWeight: '700', color: colors.ink },
  voice: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 4 },
  voiceText: { fontSize: 14, fontWeight: '600', color: colors.secondary },
  message: { fontSize: 14, lineHeight: 21, color: colors.secondary },
  failure: { marginTop: 6, fontSize: 13, lineHeight: 19, color: colors.danger },
});
