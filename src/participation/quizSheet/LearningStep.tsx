import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { EventAdvertisementPlayer } from '@/event/story/EventAdvertisementPlayer';
import { markParticipationMediaViewed } from '@/registration/companyPromotion/previewMarks';
import { useCompanyPreviewMedia } from '@/registration/companyPromotion/useCompanyPreviewMedia';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { buildPreviewAdvertisementStory } from './buildPreviewAdvertisementStory';
import { companyPreviewOf } from './companyPreviewOf';
import { Introduction } from './Introduction';
import { electionQuiz } from './quizSource';
import { eventNumberOf, type QuizSheetProps } from './sheetInput';
import { useAdvertisementStory } from './useAdvertisementStory';

interface LearningStepProps {
  sheet: QuizSheetProps;
  onPassed: () => void;
  onClose: () => void;
}

/** Shows what the event offers: as a story where there is one to tell, else in a few words. */
export function LearningStep({ sheet, onPassed, onClose }: LearningStepProps) {
  const { event } = sheet;
  const isPreview = sheet.flowMode === 'preview';
  const hasElectionFixedQuiz = !isPreview && electionQuiz(sheet.electionFixedQuiz) !== null;
  const companyPreviewMedia = useCompanyPreviewMedia({ preview: isPreview, open: true, imageUrls: event.pictures });
  const advertisementStory = useAdvertisementStory(hasElectionFixedQuiz ? null : eventNumberOf(sheet), sheet.myId);
  const [isUnplayable, setIsUnplayable] = useState(false);

  if (advertisementStory === undefined) {
    return (
      <View style={styles.middle}>
        <ActivityIndicator size="large" color={colors.brandPrimary} />
        <Text style={styles.text}>AI가 이벤트 광고를 준비하고 있습니다</Text>
      </View>
    );
  }
  if (companyPreviewMedia.loading || companyPreviewMedia.error)
    return <MediaNotice isFailed={companyPreviewMedia.error} onClose={onClose} />;

  const story = isPreview ? buildPreviewAdvertisementStory(companyPreviewMedia.urls, event) : advertisementStory;
  if (!story || isUnplayable) {
    return <Introduction event={event} isPreview={isPreview} isBrief={hasElectionFixedQuiz} onPassed={onPassed} />;
  }

  const handleAdvertisementCompleted = () => {
    const preview = companyPreviewOf(sheet);
    if (preview) markParticipationMediaViewed(preview);
    onPassed();
  };
  return (
    <>
      <Text style={styles.title} accessibilityRole="header">
        이벤트 안내
      </Text>
      <EventAdvertisementPlayer
        story={story}
        isActive
        onCompleted={handleAdvertisementCompleted}
        onUnplayable={() => setIsUnplayable(true)}
        onClose={onClose}
      />
    </>
  );
}

function MediaNotice({ isFailed, onClose }: { isFailed: boolean; onClose: () => void }) {
  return (
    <View style={styles.middle}>
      {!isFailed && <ActivityIndicator size="large" color={colors.brandPrimary} />}
      <Text style={styles.headline}>
        {isFailed ? '미디어 연결을 확인하지 못했어요' : '등록한 미디어를 준비하고 있어요'}
      </Text>
      <Text style={styles.text}>
        {isFailed
          ? '선택한 사진은 유지됩니다. 닫고 다시 참여해 주세요. 로딩 실패를 시청 완료로 처리하지 않아요.'
          : '선택한 사진 순서대로, 최신 접근 주소를 확인합니다.'}
      </Text>
      <HighlightPressable style={styles.button} opacity={0.7} onPress={onClose}>
        <Text style={styles.buttonText}>닫기</Text>
      </HighlightPressable>
    </View>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  title: { marginBottom: 10, fontSize: 22, fontWeight: '800', color: colors.ink },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16 },
  headline: { textAlign: 'center', fontSize: 20, lineHeight: 28, fontWeight: '800', color: colors.ink },
  text: { textAlign: 'center', fontSize: 16, lineHeight: 25, color: colors.secondary },
  button: {
    minWidth: 140,
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 14,
  },
  buttonText: { fontSize: 16, fontWeight: '700', color: colors.ink },
});
