/*
 * Runs the step in which a member gets to know the event. For a previewed company the pictures are
 * confirmed first; then a story is played if one can be had, with the plain introduction as the
 * fallback. Both ways end in the same onPassed.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { EventAdvertisementPlayer } from '@/event/story/EventAdvertisementPlayer';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { buildPreviewAdvertisementStory } from './buildPreviewAdvertisementStory';
import { Introduction } from './Introduction';
import { notePreview, previewedCompany } from './previewedCompany';
import { electionQuiz } from './quizSource';
import { eventNumberOf, type QuizSheetProps } from './sheetInput';
import { useAdvertisementStory } from './useAdvertisementStory';

interface LearningStepProps {
  sheet: QuizSheetProps;
  onPassed: () => void;
  onClose: () => void;
}

/** Shows what the event offers: as a story where there is one to tell, else in a few words. */
export function LearningStep(props: LearningStepProps) {
  const { sheet, onClose } = props;
  const company = previewedCompany(sheet);
  const { pictures } = sheet.event;
  // Without a previewed company there is nothing to confirm, and the event's own pictures go
  // straight on.
  if (!company) return <Learning {...props} pictures={pictures} />;
  return (
    <company.PreviewedPictures pictures={pictures} onClose={onClose}>
      {(confirmed) => <Learning {...props} pictures={confirmed} />}
    </company.PreviewedPictures>
  );
}

interface LearningProps extends LearningStepProps {
  /** For the story of a preview. */
  pictures: readonly string[];
}

function Learning({ sheet, pictures, onPassed, onClose }: LearningProps) {
  const { event } = sheet;
  const isPreview = sheet.flowMode === 'preview';
  // An election's own quiz makes the introduction brief and asks for no story, but a preview
  // ignores it.
  const hasElectionFixedQuiz = !isPreview && electionQuiz(sheet.electionFixedQuiz) !== null;
  // A hook must be called on every render, so null is passed where no story is wanted instead of
  // skipping the call.
  const advertisementStory = useAdvertisementStory(hasElectionFixedQuiz ? null : eventNumberOf(sheet), sheet.myId);
  // Once set, the introduction takes over for the rest of this mount, so a story that can't be
  // played doesn't block the way to the quiz.
  const [isUnplayable, setIsUnplayable] = useState(false);

  // Only undefined means still waiting. Null has to fall through to the introduction, so a looser
  // check would leave the spinner up for good.
  if (advertisementStory === undefined) {
    return (
      <View style={styles.middle}>
        <ActivityIndicator size="large" color={colors.brandPrimary} />
        <Text style={styles.text}>AI가 이벤트 광고를 준비하고 있습니다</Text>
      </View>
    );
  }

  // A preview's story is built from the pictures handed in, which may differ from those of the
  // event; the loaded story is not used.
  const story = isPreview ? buildPreviewAdvertisementStory(pictures, event) : advertisementStory;
  if (!story || isUnplayable) {
    return <Introduction event={event} isPreview={isPreview} isBrief={hasElectionFixedQuiz} onPassed={onPassed} />;
  }

  const handleAdvertisementCompleted = () => {
    // Noted only when a story was played to its end; passing by way of the introduction leaves no
    // 'watched' note.
    notePreview('watched', sheet);
    onPassed();
  };
  return (
    <>
      <Text style={styles.title} accessibilityRole="header">
        이벤트 안내
      </Text>
      <EventAdvertisementPlayer
        story={story}
        notes={event.pictureNotes}
        isActive
        onCompleted={handleAdvertisementCompleted}
        onUnplayable={() => setIsUnplayable(true)}
        onClose={onClose}
      />
    </>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  title: { marginBottom: 10, fontSize: 22, fontWeight: '800', color: colors.ink },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16 },
  text: { textAlign: 'center', fontSize: 16, lineHeight: 25, color: colors.secondary },
});
