/*
 * Shows a card with a spoken guide and reads it aloud, by itself or on request. Both exported
 * components only choose the words; `Narration` decides when they are spoken. It joins the stored
 * setting with what was pressed on this card, and an effect starts and stops the speech as the
 * screen gains or loses focus.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAnswer } from '@/core/loading';
import { speakNaturalKorean, stopNaturalKoreanSpeech } from '@/core/speech/speak';
import { loadAutoNarration, saveAutoNarration } from '@/core/storage/settings';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { stepGuideOf } from '../parts/stepTexts';

const ADVERTISER_START =
  '명함이 있으면 찍거나 저장된 사진을 선택해 주세요. 명함이 없으면 메모지에 상호명, 매장 주소, 연락처를 적어 찍어 주세요. 사진이 어렵다면 직접 입력하세요. 읽힌 내용은 제출 전에 꼭 확인합니다.';

/**
 * Nobody waits for the end of the speech: the result is dropped, so a press or an effect can call
 * this and go on.
 */
const speak = (words: string) => void speakNaturalKorean(words, { rate: 1, pitch: 1 });

/** Says in one sentence what a step asks for. Without `autoPlay` it waits to be asked. */
export function EventAddStepNarration({ step, autoPlay = true }: { step: number; autoPlay?: boolean }) {
  // Step 2 is looked up as `EventAdd2`, and its guide is spoken after the words "2단계예요." A step
  // without a guide shows no card at all.
  const guide = stepGuideOf(`EventAdd${step}`);
  return guide ? (
    <Narration title={`${step}단계 안내`} text={guide} spoken={`${step}단계예요. ${guide}`} autoPlay={autoPlay} />
  ) : null;
}

/** Tells newcomers how their shop's details get into the form. */
export const AdvertiserStartNarration = () => <Narration title="광고주 등록 안내" spoken={ADVERTISER_START} autoPlay />;

interface NarrationProps {
  title: string;
  /**
   * Left out, the card shows its title and buttons, and the words are heard only.
   */
  text?: string;
  spoken: string;
  autoPlay: boolean;
}

function Narration({ title, text, spoken, autoPlay }: NarrationProps) {
  const isInFront = useIsFocused();
  // Someone who has never chosen gets true. `??` replaces null and undefined only, so a stored
  // false stays false.
  const [stored] = useAnswer('', async () => (await loadAutoNarration()) ?? true);
  // Null as long as the switch hasn't been pressed on this card. After that it outweighs `stored`,
  // so the card follows the press without reading the setting again.
  const [chosen, setChosen] = useState<boolean | null>(null);
  /** Undefined until the phone has said what the member chose before. */
  const isOn = chosen ?? stored;

  // The clean-up runs when the screen loses focus or goes away, and before the effect runs again,
  // so two guides don't overlap. It is returned even where nothing was spoken here, because the
  // button for hearing it again may have started the speech. Coming back to the screen speaks the
  // guide anew if `isOn` and `autoPlay` hold.
  useEffect(() => {
    if (!isInFront) return;
    if (isOn && autoPlay) speak(spoken);
    return () => void stopNaturalKoreanSpeech();
  }, [isInFront, isOn, autoPlay, spoken]);

  // While the setting is still loading, `isOn` is undefined and a press turns the guide on, as the
  // button's text says. Turning it on also starts the speech through the effect, but only with
  // `autoPlay`.
  const toggle = () => {
    setChosen(!isOn);
    void saveAutoNarration(!isOn);
  };

  return (
    <View style={styles.card}>
      <Icon name="volume-up" size={22} color={EVENT_ADD_UI.primaryText} />
      <View style={styles.texts}>
        <Text style={styles.title}>{title}</Text>
        {!!text && <Text style={styles.text}>{text}</Text>}
        <View style={styles.actions}>
          <Action text="다시 듣기" label={`${title} 다시 듣기`} onPress={() => speak(spoken)} />
          {isOn && <Action text="멈춤" label="음성 안내 멈춤" onPress={() => void stopNaturalKoreanSpeech()} />}
          <Action text={isOn ? '자동 음성 끄기' : '자동 음성 켜기'} isChecked={isOn === true} onPress={toggle} />
        </View>
      </View>
    </View>
  );
}

interface ActionProps {
  text: string;
  label?: string;
  /** Makes it a switch. */
  isChecked?: boolean;
  onPress: () => void;
}

/**
 * Undefined makes a plain button, whereas false is a switch that is off. That is why the caller
 * passes `isOn === true`: the bare value would make the switch a button until the setting is
 * loaded.
 */
function Action({ text, label = text, isChecked, onPress }: ActionProps) {
  return (
    <HighlightPressable
      style={styles.action}
      opacity={0.6}
      hitSlop={4}
      accessibilityRole={isChecked === undefined ? 'button' : 'switch'}
      aria-checked={isChecked}
      accessibilityLabel={label}
      onPress={onPress}
    >
      <Text style={styles.actionText}>{text}</Text>
    </HighlightPressable>
  );
}

const { spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: spacing.sm,
    paddingTop: spacing.md,
    paddingHorizontal: spacing.md,
    paddingBottom: spacing.xs,
    borderRadius: 16,
    backgroundColor: EVENT_ADD_UI.primarySurface,
  },
  texts: { flex: 1 },
  title: { fontSize: 14, lineHeight: 21, fontWeight: '700', color: EVENT_ADD_UI.text },
  text: { fontSize: 14, lineHeight: 21, color: EVENT_ADD_UI.muted },
  actions: { flexDirection: 'row', flexWrap: 'wrap' },
  action: { minHeight: 44, justifyContent: 'center', paddingRight: spacing.lg },
  actionText: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: EVENT_ADD_UI.primaryText },
});
