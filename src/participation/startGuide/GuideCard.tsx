/*
 * Shows the start guide as a layer, scene by scene with optional narration, and closes with a way
 * to an event or to the reward market. The scene number, the participation flag and the voice
 * setting belong to the guide passed in, whose methods change them; the card itself keeps only the
 * selected media. That selection decides both which ending is told and which button stands beneath
 * it. Each of the two ways out dismisses the guide before sending the member on.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { homeTabSwitchRequestState } from '@/core/atoms/browsing';
import { writeAtom } from '@/core/atoms/store';
import { showsGuideMedia } from '@/core/config/abilities';
import { POINT_PER_PARTICIPANT } from '@/core/constants/adPackages';
import { contents } from '@/core/constants/tabs';
import { useIsInFront } from '@/core/useIsInFront';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Layer } from '@/ui/controls/Layer';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { color } from '@/ui/theme/legacy';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useReducedMotion } from '@/ui/theme/useReducedMotion';
import { GuideSceneView } from './GuideSceneView';
import { GUIDE_TO_EVENT, GUIDE_TO_MARKET, START_GUIDE_SCENES } from './guideScenes';
import { type ApprovedMedia, OnboardingApprovedMedia } from './OnboardingApprovedMedia';
import { useGuideVoice } from './useGuideVoice';
import type { StartGuide } from './useStartGuide';

/**
 * Scenes are counted from 0, so a list of four would give 3. From this scene on the main button
 * speaks of starting instead of the next scene, though it calls guide.next in either case.
 */
const LAST_SCENE = START_GUIDE_SCENES.length - 1;

/** One height for all scenes: the button to the next one stays under the thumb. */
const TALLEST = 720;

/**
 * Looked up by the voice's status, so each status it can report needs an entry. Ready and
 * preparing share their words, which keeps the label still while the narration is being prepared.
 */
const REPLAY = {
  ready: '내레이션 다시 듣기',
  preparing: '내레이션 다시 듣기',
  speaking: '내레이션 재생 중 · 다시 듣기',
  error: '음성 재생 실패 · 다시 듣기',
};

export default function GuideCard({ guide }: { guide: StartGuide }) {
  const { scene, hasParticipated, isVoiceOn } = guide;
  const navigation = useNavigation();
  const window = useWindowDimensions();
  const isReduced = useReducedMotion();
  // Three states matter here: undefined until a selection is reported, null when there is no event
  // to offer, and otherwise the event. With guide media switched off it starts as null, because
  // OnboardingApprovedMedia is then never rendered and could not report anything.
  const [media, setMedia] = useState<ApprovedMedia>(showsGuideMedia ? undefined : null);

  // The welcome has the card to itself; the event comes with the scene that speaks of choosing one.
  const hasMedia = showsGuideMedia && scene > 0;
  // Only null speaks of the market. While the selection is still undefined the event's ending is
  // told, with its button disabled.
  const ending = media === null ? GUIDE_TO_MARKET : GUIDE_TO_EVENT;
  // After participation the ending replaces the scene, whatever its number. Before that the number
  // picks the scene, and one past the end, such as 4 in a list of four, finds nothing and falls
  // back to the ending as well.
  const shown = (hasParticipated && ending) || START_GUIDE_SCENES[scene] || ending;
  const isInFront = useIsInFront();
  // The narration is taken from what is on show, so voice and words change together, endings
  // included. Speaking needs both the member's setting and useIsInFront.
  const voice = useGuideVoice(shown.narration, isVoiceOn && isInFront);

  // Asks for the market tab through an atom instead of navigating. The guide is dismissed first so
  // that its layer does not stay over the tab.
  const openMarket = () => {
    guide.dismiss();
    writeAtom(homeTabSwitchRequestState, contents.rewardMarket);
  };
  const openEvent = () => {
    // Undefined and null both stop here, before the dismissal, so the card stays open when there
    // is no event to go to.
    if (!media) return;
    guide.dismiss();
    const guided = { preview: false, fromRewardMarket: true, startParticipationFromGuide: false };
    navigation.navigate('EventPage', { rmId: media.eventId, ...guided });
  };

  // The panel leaves 64 of the window's height free and stops growing at 720: a window of 700
  // gives 636, one of 900 gives 720. The title as key mounts a new GuideSceneView for each scene,
  // which makes its entrance run again; without it only the words would change. The main button
  // has three forms: the next step before participation, then the market for null media, or else
  // the event, disabled until one is selected.
  return (
    <Layer transparent visible animationType={isReduced ? 'none' : 'fade'} onClose={guide.dismiss}>
      <View style={styles.backdrop}>
        <View
          accessibilityLabel={`${POINT_PER_PARTICIPANT}포인트 온보딩`}
          style={[styles.panel, { height: Math.min(window.height - 64, TALLEST) }]}
        >
          <View style={styles.top}>
            <HighlightPressable
              style={styles.voice}
              opacity={0.6}
              accessibilityLabel={isVoiceOn ? '가이드 음성 끄기' : '가이드 음성 켜기'}
              onPress={guide.toggleVoice}
            >
              <Icon name={isVoiceOn ? 'volume-up' : 'volume-off'} size={20} color={colors.secondary} />
              <Text style={styles.quiet}>{isVoiceOn ? '음성 켜짐 · 자막 켬' : '음성 꺼짐 · 자막 켬'}</Text>
            </HighlightPressable>
            <TextButton text="건너뛰기" onPress={guide.dismiss} />
          </View>
          <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
            <GuideSceneView key={shown.title} scene={shown} number={scene + 1} isSmall={hasMedia} />
            {isVoiceOn && <TextButton text={REPLAY[voice.status]} onPress={voice.replay} />}
            {hasMedia && <OnboardingApprovedMedia onSelection={setMedia} />}
          </ScrollView>
          <View style={styles.bottom}>
            <View style={styles.dots}>
              {START_GUIDE_SCENES.map(({ title }, place) => (
                <View key={title} style={[styles.dot, place === scene && styles.currentDot]} />
              ))}
            </View>
            {!hasParticipated ? (
              <MainButton text={scene < LAST_SCENE ? '다음' : '시작하기'} onPress={guide.next} />
            ) : media === null ? (
              <MainButton text="보상마켓 둘러보기" onPress={openMarket} />
            ) : (
              <MainButton
                text={`+${POINT_PER_PARTICIPANT}포인트 적립 참여하기`}
                disabled={!media}
                onPress={openEvent}
              />
            )}
            <TextButton text="이번 버전에서 다시 보지 않기" onPress={guide.dismiss} />
            <Text style={styles.terms}>
              가이드 시청만으로 포인트가 지급되지 않습니다. 이벤트 참여 완료·원장 확인 후 적립 결과를 확인하세요. 중복
              지급되지 않습니다.
            </Text>
          </View>
        </View>
      </View>
    </Layer>
  );
}

/**
 * Serves both buttons below. Only MainButton acts on disabled, and leaving it out means enabled.
 */
interface ButtonProps {
  text: string;
  disabled?: boolean;
  onPress: () => void;
}

const MainButton = ({ text, disabled = false, onPress }: ButtonProps) => (
  <HighlightPressable
    style={[styles.button, disabled && styles.disabled]}
    opacity={0.8}
    disabled={disabled}
    onPress={onPress}
  >
    <Text style={styles.buttonText}>{text}</Text>
  </HighlightPressable>
);

const TextButton = ({ text, onPress }: ButtonProps) => (
  <HighlightPressable style={styles.textButton} opacity={0.6} onPress={onPress}>
    <Text style={styles.quiet}>{text}</Text>
  </HighlightPressable>
);

const { colors, layout, radius } = QUILLORA_TOKENS;

/**
 * The scrolling part takes the height left between the top row and the buttons, so long content
 * scrolls without pushing the buttons out, while flexGrow lets short content sit in the middle.
 * The current dot overrides the width of 7 with 22 and keeps the height, which makes it a bar.
 */
const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 16,
    backgroundColor: 'rgba(23,26,43,0.55)',
  },
  panel: {
    width: '100%',
    maxWidth: 560,
    paddingHorizontal: 20,
    paddingVertical: 12,
    borderRadius: radius.hero,
    backgroundColor: colors.surface,
  },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  voice: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: layout.touchTarget },
  quiet: { fontSize: 14, fontWeight: '600', color: colors.secondary },
  textButton: { alignSelf: 'center', minHeight: layout.touchTarget, justifyContent: 'center' },
  scroll: { flex: 1 },
  content: { flexGrow: 1, justifyContent: 'center', gap: 4, paddingTop: 4, paddingBottom: 8 },
  bottom: { gap: 4, paddingTop: 12 },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 6, marginBottom: 12 },
  dot: { width: 7, height: 7, borderRadius: 4, backgroundColor: colors.border },
  currentDot: { width: 22, backgroundColor: colors.brandPrimary },
  button: {
    minHeight: 54,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.input,
    backgroundColor: color.coloredTextBackgroundColor,
  },
  disabled: { opacity: 0.5 },
  buttonText: { fontSize: 18, fontWeight: '800', color: '#FFFFFF' },
  terms: { textAlign: 'center', fontSize: 12, lineHeight: 17, color: colors.muted },
});
