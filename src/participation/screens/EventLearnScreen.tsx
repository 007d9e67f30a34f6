/*
 * Puts a video or a written explanation before an event's quiz, and keeps the quiz button disabled
 * until one of them has been taken in. The route parameters decide where the event comes from: a
 * preview reads the record it was handed, everything else loads the event by its number first.
 * Both ways end in Learn, where unlocking has to come before the sheet can be opened, and a reward
 * reported by the quiz leads on to the order board.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState } from '@/core/atoms/member';
import { useAnswer } from '@/core/loading';
import type { EventId } from '@/core/records/event';
import { type EventPageModel, readEvent } from '@/event/eventRecord';
import { hasEvent, loadEventPage } from '@/event/loadEventPage';
import { VideoPlayer } from '@/platform/videoPlayer';
import { BottomSheet, type BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Loading } from '@/ui/controls/Loading';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { color } from '@/ui/theme/legacy';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { type EventPageParams, readPageParams } from '../eventPage/pageParams';
import { quizSheetProps } from '../eventPage/quizSheetProps';
import { openOrderBoard, orderBoardOf } from '../orderBoard';
import { extractYouTubeId, pickVideoUrl } from '../quizSheet/learningMedia';
import { QuizBottomModal } from '../quizSheet/QuizBottomModal';
import { Unavailable } from '../Unavailable';

/** How much of the video opens the quiz. */
const SEEN_ENOUGH = 0.9;

/** Shows what an event is about before its quiz opens. A preview shows a registration, and pays nothing. */
export default function EventLearnScreen({ route }: ScreenProps<'EventLearn'>) {
  const isPreview = route.params.incentiveMode === 'preview';
  // The strict comparison above comes last in the object, so it wins over a field of the same name
  // from readPageParams.
  const page = { ...readPageParams(route.params), isPreview };
  const { rmId, previewData } = page;
  // A missing number ends here, so LoadedLearn can count on having one. The key makes React build
  // a new LoadedLearn when the number changes; without it, an unlocked quiz or a failed video
  // could carry over from one event to the next.
  if (!isPreview) return rmId === null ? <Unavailable /> : <LoadedLearn key={rmId} page={page} rmId={rmId} />;
  // A preview is never fetched. Without previewData it drops through to the message below, even if
  // it has an event number.
  if (previewData) return <Learn page={page} event={readEvent(previewData)} />;
  return (
    <Unavailable
      title="미리보기 불가"
      message="미리보기 데이터가 없어 이 단계를 진행할 수 없습니다. 등록 화면에서 다시 미리보기를 진행해 주세요."
    />
  );
}

/**
 * Counted in milliseconds: a load is given 15 seconds.
 */
const LOADING = { timeoutMs: 15_000 };

/**
 * Turns the answer to a load into a page: none yet shows Loading, an event goes on to Learn, and
 * otherwise the reason picks the message. The switch has no default, so a further reason would
 * need its own case here, or nothing would be returned for it.
 */
function LoadedLearn({ page, rmId }: { page: EventPageParams; rmId: EventId }) {
  const [answer] = useAnswer(String(rmId), () => loadEventPage(rmId, LOADING), hasEvent);
  if (!answer) return <Loading />;
  if (answer.event) return <Learn page={page} event={answer.event} />;
  switch (answer.reason) {
    // The one reason whose message comes with the answer; the other two are worded here.
    case 'gone':
      return <Unavailable message={answer.message} />;
    case 'refused':
      return (
        <Unavailable title="불러오기 실패" message="이벤트 정보를 불러올 수 없습니다. 잠시 후 다시 시도해 주세요." />
      );
    case 'unanswered':
      return (
        <Unavailable
          title="연결 실패"
          message="인터넷 연결을 확인해 주세요. Wi-Fi 또는 데이터 연결을 다시 시도해 주세요."
        />
      );
  }
}

/**
 * Loaded events and previews meet here. Three flags steer the page: isUnlocked enables the quiz
 * button, isAnswering takes the player off the screen, and hasVideoFailed swaps the video for the
 * written card.
 */
function Learn({ page, event }: { page: EventPageParams; event: EventPageModel }) {
  const { rmId, isPreview } = page;
  const navigation = useNavigation();
  const insets = useSafeAreaInsets();
  const memberId = useAtomValue(idState);
  const sheet = useRef<BottomSheetHandle>(null);
  const [isUnlocked, setIsUnlocked] = useState(false);
  /** The video would go on talking under the quiz. */
  const [isAnswering, setIsAnswering] = useState(false);
  const [hasVideoFailed, setHasVideoFailed] = useState(false);
  // Null leads to the written card, for one of three causes: a preview, a player that failed, or
  // an event whose video address yields no identifier. It is worked out on each render, so the
  // card appears as soon as hasVideoFailed is set.
  const videoId = isPreview || hasVideoFailed ? null : extractYouTubeId(pickVideoUrl(event));

  // The video and the card's button both end here. The reason goes to the log and changes nothing
  // in what is unlocked.
  const unlock = (reason: 'watch_90pct' | 'explanation_ack') => {
    console.log('[INCENTIVE_AD_COMPLETE]', { rmId, reason });
    setIsUnlocked(true);
  };
  // The sheet is mounted along with the page, so its handle is there to be presented by the time
  // the button can be pressed.
  const openQuiz = () => {
    setIsAnswering(true);
    console.log('[QUIZ_ENTER]', { rmId, from: 'EventLearn' });
    sheet.current?.present();
  };
  // The quiz calls this as its setIsRecvPoint. False leaves the sheet open; true closes it before
  // the order board is opened, so the sheet is not left standing over the page.
  const finish = (hasReceived: boolean) => {
    if (!hasReceived) return;
    sheet.current?.dismiss();
    openOrderBoard(navigation, orderBoardOf(event, rmId, isPreview));
  };

  // The event's first picture fills the same frame as the player and lies beneath it, so the frame
  // still shows something once isAnswering has removed the player.
  return (
    <View style={[styles.page, { paddingTop: insets.top + 24, paddingBottom: insets.bottom + 12 }]}>
      <Text accessibilityRole="header" aria-level={1} style={styles.heading}>
        {t('RM_EVENTPAGE_4F564D79')}
      </Text>
      <Text style={styles.lead}>{leadOf(isPreview, videoId !== null)}</Text>
      <ScrollView style={styles.scroll}>
        {videoId ? (
          <View style={styles.video}>
            <Picture source={event.pictures[0]} contentFit="cover" style={StyleSheet.absoluteFill} />
            {!isAnswering && (
              <VideoPlayer
                videoId={videoId}
                onProgress={(played) => {
                  // The progress is a fraction: 0.89 leaves the quiz locked and 0.9 unlocks it.
                  // The second check keeps later reports, 0.95 for instance, from logging the
                  // completion again.
                  if (played >= SEEN_ENOUGH && !isUnlocked) unlock('watch_90pct');
                }}
                onError={() => {
                  // A failure takes back an unlock that the video had already earned. The card
                  // then appears with its button enabled, and the explanation has to be confirmed
                  // before the quiz can open.
                  setHasVideoFailed(true);
                  setIsUnlocked(false);
                }}
              />
            )}
          </View>
        ) : (
          <View style={styles.card}>
            <Text style={styles.cardTitle}>이벤트 안내</Text>
            {hasVideoFailed && (
              <Text aria-live="polite" style={styles.failure}>
                영상을 불러오지 못했습니다. 아래 내용을 확인하고 진행해 주세요.
              </Text>
            )}
            <Text style={styles.title}>{event.title}</Text>
            <Text style={styles.text}>{event.copywrite}</Text>
            {event.introduce !== '' && <Text style={styles.text}>{event.introduce}</Text>}
            <MainButton
              text={isUnlocked ? '확인 완료' : '확인합니다 (다음)'}
              disabled={isUnlocked}
              onPress={() => unlock('explanation_ack')}
            />
          </View>
        )}
      </ScrollView>
      <MainButton text="퀴즈 풀기" disabled={!isUnlocked} onPress={openQuiz} />
      <HighlightPressable style={styles.back} opacity={0.6} onPress={navigation.leave}>
        <Text style={styles.backText}>상세로 돌아가기</Text>
      </HighlightPressable>
      <BottomSheet ref={sheet}>
        <QuizBottomModal
          {...quizSheetProps(page, event, isPreview)}
          isSheetOpen
          myId={memberId}
          bottomSheetModalRef={sheet}
          setIsRecvPoint={finish}
        />
      </BottomSheet>
    </View>
  );
}

/**
 * The preview is asked about first because it has no video either, and would otherwise get the
 * words meant for an event without one.
 */
function leadOf(isPreview: boolean, hasVideo: boolean): string {
  if (isPreview) return '미리보기에서는 영상 없이 퀴즈만 데모로 진행됩니다.';
  return hasVideo ? '광고 영상을 시청한 뒤 퀴즈로 이동합니다.' : '이벤트 안내를 확인한 뒤 퀴즈로 이동합니다.';
}

/**
 * The disabled styles stand last in their arrays and so override the colours of the enabled
 * button.
 */
const MainButton = ({ text, disabled, onPress }: { text: string; disabled: boolean; onPress: () => void }) => (
  <HighlightPressable
    style={[styles.button, disabled && styles.disabled]}
    opacity={0.8}
    disabled={disabled}
    onPress={onPress}
  >
    <Text style={[styles.buttonText, disabled && styles.disabledText]}>{text}</Text>
  </HighlightPressable>
);

/**
 * The components above read these constants only when they render, after the module has been
 * evaluated, which is why they may stand below them.
 */
const { colors, layout, radius } = QUILLORA_TOKENS;

/**
 * The page fills narrow windows and stays centred at 640 in wider ones. The hidden overflow of the
 * video frame clips both the picture and the player to its round corners.
 */
const styles = StyleSheet.create({
  page: {
    flex: 1,
    width: '100%',
    maxWidth: 640,
    alignSelf: 'center',
    paddingHorizontal: 20,
    backgroundColor: colors.surface,
  },
  heading: { fontSize: 26, lineHeight: 36, fontWeight: '800', color: colors.ink },
  lead: { marginTop: 4, fontSize: 16, lineHeight: 24, color: colors.secondary },
  scroll: { flex: 1, marginVertical: 20 },
  video: { height: 220, borderRadius: 20, overflow: 'hidden', backgroundColor: colors.darkSurface },
  card: { gap: 10, padding: 20, borderRadius: radius.input, backgroundColor: colors.background },
  cardTitle: { fontSize: 14, fontWeight: '800', color: color.coloredTextColor },
  failure: { fontSize: 14, lineHeight: 21, color: '#C62828' },
  title: { fontSize: 20, lineHeight: 29, fontWeight: '800', color: colors.ink },
  text: { fontSize: 16, lineHeight: 25, color: colors.secondary },
  button: {
    minHeight: 54,
    marginTop: 8,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.input,
    backgroundColor: color.coloredTextBackgroundColor,
  },
  disabled: { backgroundColor: colors.disabledSurface },
  buttonText: { fontSize: 17, fontWeight: '800', color: '#FFFFFF' },
  disabledText: { color: colors.muted },
  back: { minHeight: layout.touchTarget, marginTop: 4, alignItems: 'center', justifyContent: 'center' },
  backText: { fontSize: 15, fontWeight: '600', color: colors.secondary },
});
