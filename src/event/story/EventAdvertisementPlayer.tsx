/*
 * Draws a story of pictures with its controls and tells its owner how the showing goes. The given
 * story is normalized first, and one without scenes renders nothing. `useStoryRun` then supplies
 * the run, from which the current scene, the remaining time and the progress bar are all derived.
 * Pictures that load or fail are reported back into that run by the layers, which in turn decides
 * whether the story can still be completed. A second set of effects turns the run into the owner's
 * callbacks.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { PictureNote } from '@/ui/pictures/PictureNote';
import { color } from '@/ui/theme/legacy';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { SceneLayer } from './SceneLayer';
import { canComplete, formatRemainingTime, progressOf } from './storyClock';
import { type AdvertisementStory, normalizeAdvertisementStory } from './storyModel';
import { useStoryRun } from './useStoryRun';

/**
 * `playing` and `paused` are not opposites: a player that is inactive and was not paused reports
 * false for both.
 */
export interface PlaybackReport {
  playing: boolean;
  paused: boolean;
  /**
   * Present only when the app went to the background or came back since the last report.
   */
  reason?: 'app_background' | 'app_foreground';
}

interface StoryPlayerProps {
  /** As received or built; whatever is missing is filled in. */
  story: unknown;
  /**
   * Taken as false when left out, so a player doesn't report itself as playing until its owner
   * says so.
   */
  isActive?: boolean;
  /** Comes once, when the member has watched enough. */
  onCompleted?: () => void;
  /** The story can't count as watched any more, for want of a picture or a scene. It plays on unless its owner acts. */
  onUnplayable?: () => void;
  /**
   * Called by the close button alone, which `minimalUi` leaves out.
   */
  onClose?: () => void;
  onPlaybackStateChange?: (report: PlaybackReport) => void;
  testID?: string;
  /** What lies over the foot of some pictures, by their address. */
  notes?: Readonly<Record<string, string>>;
  /** Only the pictures, without any control. */
  minimalUi?: boolean;
  /** They take all the room there is, whatever its form. */
  fills?: boolean;
}

/** Plays a story of pictures with a Korean voice. */
export function EventAdvertisementPlayer({ story: given, ...props }: StoryPlayerProps) {
  // Kept above the keyed `Showing`, so that the member's choice of sound outlives a change of
  // story.
  const [isVoiceOn, setIsVoiceOn] = useState(true);
  const story = normalizeAdvertisementStory(given);
  // Without scenes `Showing` never mounts, so the owner hears neither `onCompleted` nor
  // `onUnplayable` from here.
  if (story.scenes.length === 0) return null;
  const { storyVersion, eventId, durationMs } = story;
  const voice = { isOn: isVoiceOn, toggle: () => setIsVoiceOn((isOn) => !isOn) };
  // A new version, event or length remounts `Showing` and so starts a fresh run. A story that
  // differs only in its scenes keeps the key, and the run goes on where it was.
  return <Showing key={`${storyVersion}:${eventId}:${durationMs}`} {...props} story={story} voice={voice} />;
}

/**
 * The story is already normalized here, so its fields can be read without checks.
 */
type ShowingProps = Omit<StoryPlayerProps, 'story'> & {
  story: AdvertisementStory;
  voice: { isOn: boolean; toggle: () => void };
};

function Showing({ story, voice, isActive = false, minimalUi = false, fills = false, ...props }: ShowingProps) {
  const { onClose, testID = 'event-advertisement-player' } = props;
  const play = useStoryRun(story, isActive, voice.isOn);
  // Must stay above the early return below, since hooks have to run in the same order on every
  // render.
  useReports(story, play, isActive, props);
  const { height } = useWindowDimensions();

  const place = play.run.scene;
  const scene = story.scenes[place];
  // The place is an index into the scenes, and a story with the same key may come back with fewer
  // of them.
  if (!scene) return null;
  // Matches versions that begin with `qz_company_20s_` or `restored_discount_20s_`. Such stories
  // show their pictures whole, in a lower frame, with the headline below and the scene's caption
  // in place of the narration.
  const hasHeadline = /^(qz_company|restored_discount)_20s_/.test(story.storyVersion);
  const spoken = hasHeadline ? scene.captionText : play.narration;
  const count = story.scenes.length;
  // Counts down the story's own time. With 9000 ms in all and 2500 played, 6500 are left, shown as
  // 0:07. While the last scene waits for the voice past the end, it stays at 0:00.
  const remaining = formatRemainingTime(story.durationMs - play.run.storyMs);
  // `fills` wins over the headline form. A headline frame takes 30% of the window's height up to
  // 260: a height of 800 gives 240, while 900 would give 270 and is held at 260.
  const frame = fills ? styles.filled : hasHeadline ? { height: Math.min(260, height * 0.3) } : { aspectRatio: 16 / 9 };

  return (
    <View
      testID={testID}
      style={[fills && styles.filled, !minimalUi && styles.player, hasHeadline && styles.headlinePlayer]}
    >
      {!minimalUi && (
        <View style={styles.topBar}>
          <HighlightPressable
            style={styles.close}
            opacity={0.5}
            hitSlop={8}
            accessibilityLabel="광고 닫기"
            onPress={() => onClose?.()}
          >
            <Text style={styles.closeText}>닫기</Text>
          </HighlightPressable>
          <View accessible accessibilityLabel={`업로드 이미지 ${place + 1}장째, 총 ${count}장`} style={styles.badge}>
            <Text style={styles.badgeText}>{`이미지 ${place + 1} / ${count}`}</Text>
          </View>
          <Text accessibilityLabel={`남은 시간 ${remaining}`} style={styles.remaining}>
            {`남은 ${remaining}`}
          </Text>
        </View>
      )}
      <View style={[styles.frame, frame, !minimalUi && styles.round]}>
        {[place - 1, place, place + 1].map((layer) => {
          // The neighbours are mounted too, so the next picture can load before its turn. The key
          // is the scene's place, so a layer stays mounted, picture and all, when it becomes the
          // current one. Before the first scene and after the last there is nothing to draw.
          const shown = story.scenes[layer];
          if (!shown) return null;
          return (
            <SceneLayer
              key={layer}
              scene={shown}
              picture={play.run.pictures[layer]}
              isCurrent={layer === place}
              isWhole={hasHeadline}
              onPicture={(picture) => play.setPicture(layer, picture)}
            />
          );
        })}
        <PictureNote text={scene.imageUrl ? props.notes?.[scene.imageUrl] : undefined} />
      </View>
      {hasHeadline && (
        <View style={styles.headlineBlock}>
          <Text style={styles.headline}>{scene.headlineText}</Text>
          <Text style={styles.supporting}>{scene.supportingText}</Text>
        </View>
      )}
      {!minimalUi && (
        <>
          {spoken !== '' && (
            <View style={styles.narration} aria-live="polite">
              <Text style={styles.narrationText}>{spoken}</Text>
            </View>
          )}
          <View style={styles.track}>
            <View style={[styles.done, { width: `${Math.round(progressOf(play.run, story) * 100)}%` }]} />
          </View>
          <View style={styles.controls}>
            <Control
              icon={play.isPaused ? 'play-arrow' : 'pause'}
              text={play.isPaused ? '재생' : '일시정지'}
              label={play.isPaused ? '재생' : '일시정지'}
              onPress={play.togglePause}
            />
            <Control
              icon={voice.isOn ? 'volume-up' : 'volume-off'}
              text={voice.isOn ? '음성 켜짐' : '음성 꺼짐'}
              label={voice.isOn ? '음성 끄기' : '음성 켜기'}
              onPress={voice.toggle}
            />
          </View>
        </>
      )}
    </View>
  );
}

interface ControlProps {
  icon: 'play-arrow' | 'pause' | 'volume-up' | 'volume-off';
  /**
   * What is seen beside the icon. For the voice it names the present state, so it differs from the
   * label.
   */
  text: string;
  /** What a press does. */
  label: string;
  onPress: () => void;
}

function Control({ icon, text, label, onPress }: ControlProps) {
  return (
    <HighlightPressable style={styles.control} opacity={0.7} accessibilityLabel={label} onPress={onPress}>
      <Icon name={icon} size={20} color={colors.secondary} />
      <Text style={styles.controlText}>{text}</Text>
    </HighlightPressable>
  );
}

/**
 * Taken from the hook itself, so that the two can't drift apart.
 */
type Play = ReturnType<typeof useStoryRun>;

/** Tells the owner how the story went, and whenever it starts or stops. */
function useReports(
  story: AdvertisementStory,
  { run, isPaused, isInFront }: Play,
  isActive: boolean,
  { onCompleted, onUnplayable, onPlaybackStateChange }: Omit<StoryPlayerProps, 'story'>,
) {
  // Starts as true, so a first report from the foreground carries no reason, while one from the
  // background says `app_background`.
  const wasInFront = useRef(true);
  // Judged anew on every render, because a picture that breaks midway can turn it to false before
  // the story is over.
  const isCompletable = canComplete(story, run);

  // An effect event reads the latest story, run and callbacks without making the effect below run
  // again when they change.
  const end = useEffectEvent(() => {
    // Checked first, so that a run which reaches its end with a needed scene broken is never
    // reported as completed.
    if (!isCompletable) return onUnplayable?.();
    const { eventId, storyVersion, scenes } = story;
    // Scenes that share an id count once.
    const viewedSceneCount = new Set(scenes.map((scene) => scene.sceneId)).size;
    const elapsedMs = Math.round(run.storyMs);
    console.log('[ADVERTISEMENT_PLAYER] completed', { eventId, storyVersion, elapsedMs, viewedSceneCount });
    onCompleted?.();
  });
  // Runs on mount as well, so a story that lacks a needed role is reported at once. If it plays on
  // regardless, `onUnplayable` comes again when the run is over.
  useEffect(() => {
    if (run.isOver || !isCompletable) end();
  }, [run.isOver, isCompletable]);

  const report = useEffectEvent(() => {
    // Worked out every time, but sent only if `hasMoved`.
    const reason = isInFront ? 'app_foreground' : 'app_background';
    const hasMoved = wasInFront.current !== isInFront;
    // Has to follow the comparison above; set earlier, it would hide every change.
    wasInFront.current = isInFront;
    // For an active player, being in the background counts as a pause. An inactive one tells only
    // whether the member paused it. So an active, unpaused player that leaves the foreground
    // reports `playing` false, `paused` true and `app_background`.
    const paused = isActive ? isPaused || !isInFront : isPaused;
    onPlaybackStateChange?.({ playing: isActive && !paused, paused, ...(hasMoved && { reason }) });
  });
  // The scene is listed so that the owner also gets a report at each change of scene, even if
  // nothing started or stopped.
  useEffect(report, [isActive, isPaused, isInFront, run.scene]);
}

/**
 * Needed before the styles below, which read the colors as soon as the module loads.
 */
const { colors } = QUILLORA_TOKENS;

/**
 * `frame` must clip what overflows, because the layers inside are wider than it is and some
 * pictures are scaled up.
 */
const styles = StyleSheet.create({
  filled: { flex: 1 },
  player: { gap: 14 },
  headlinePlayer: { width: '100%', maxWidth: 720, alignSelf: 'center' },
  topBar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  close: { minWidth: 64, minHeight: 36, justifyContent: 'center' },
  closeText: { fontSize: 15, fontWeight: '600', color: colors.secondary },
  badge: { paddingVertical: 6, paddingHorizontal: 14, borderRadius: 999, backgroundColor: colors.brandSurface },
  badgeText: { fontSize: 13, fontWeight: '700', color: color.coloredTextColor },
  remaining: { minWidth: 64, textAlign: 'right', fontSize: 14, color: colors.muted, fontVariant: ['tabular-nums'] },
  frame: { width: '100%', overflow: 'hidden', backgroundColor: colors.disabledSurface },
  round: { borderRadius: 20 },
  headlineBlock: { gap: 6 },
  headline: { fontSize: 24, lineHeight: 32, fontWeight: '800', color: colors.ink },
  supporting: { fontSize: 16, lineHeight: 24, color: colors.secondary },
  narration: { padding: 16, borderRadius: 16, backgroundColor: colors.background },
  narrationText: { fontSize: 16, lineHeight: 25, color: colors.ink },
  track: { height: 6, borderRadius: 3, overflow: 'hidden', backgroundColor: color.progressOutBarColor },
  done: { height: 6, borderRadius: 3, backgroundColor: color.progressInBarColor },
  controls: { flexDirection: 'row', gap: 10 },
  control: {
    flex: 1,
    flexDirection: 'row',
    gap: 6,
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: '#fff',
  },
  controlText: { fontSize: 15, fontWeight: '600', color: colors.ink },
});
