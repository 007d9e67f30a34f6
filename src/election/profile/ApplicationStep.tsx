/*
 * Leads from the last form page to the submission question. The next button checks that the form
 * is complete, then asks about the meeting, then opens the preview sheet, whose button closes the
 * sheet and mounts the question. Coming back with isGoback skips the meeting and the preview, but
 * not the check for completeness. Local state holds how far this has gone, while the answers
 * themselves live in the form and the election bundle.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { useFormField } from '@/eventForm/useForm';
import { StepFrame } from '@/registration/frame/StepFrame';
import { navigatePreviewToEditStep } from '@/registration/funnel/previewTrips';
import { useRegistrationOrchestrator } from '@/registration/funnel/useRegistrationOrchestrator';
import { PreviewBottomModal } from '@/registration/preview/PreviewBottomModal';
import { useArrival } from '@/registration/steps/final/useArrival';
import { SubmissionQuestion } from '@/registration/submission/SubmissionQuestion';
import { ifComplete } from '@/registration/submission/tellRefusal';
import { BottomSheet, type BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { SwitchRow } from '@/ui/controls/SwitchRow';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { ElectionOverNote } from '../candidate/ElectionOverNote';
import { RaceField } from '../candidate/RaceField';
import { electionMetaOf, raceOf, useElectionBundle } from '../identity/electionBundle';
import { askAboutMeeting } from '../strategy/meetingNotice';
import { usePreparedQuiz } from './usePreparedQuiz';

/**
 * Shown only while no race is chosen; it disappears as soon as there is one, though the field may
 * stay.
 */
const NO_RACE = '선거 유형을 고르지 않아, 유권자가 선거별 후보 목록에서 찾을 수 없습니다. 여기에서 고를 수 있어요.';

/** The last step: whether voters may ask, a look at the promotion, and the registration itself. */
export default function ApplicationStep({ route }: ScreenProps<'EventAdd9'>) {
  const navigation = useNavigation();
  const flow = useRegistrationOrchestrator(route);
  const sheet = useRef<BottomSheetHandle>(null);
  const [isInquireChat, setIsInquireChat] = useFormField('isInquireChat');
  const [isDeciding, setIsDeciding] = useState(false);
  usePreparedQuiz(flow.params);

  // Somebody who returns with isGoback goes straight to the question, without seeing the preview
  // again.
  useArrival(flow, ({ isGoback }) => {
    if (isGoback) ifComplete(navigation, flow.params, () => setIsDeciding(true));
  });
  // The sheet goes first, so that the question doesn't open on top of it.
  const decide = () => {
    sheet.current?.dismiss();
    setIsDeciding(true);
  };

  // Lasts as long as this screen is mounted. Once the answer was to go on, later presses open the
  // preview directly.
  const [isMeetingAsked, setIsMeetingAsked] = useState(false);
  // 'correct' leaves for the eventType step and 'stay' changes nothing. Both return before the
  // flag is set, so the question comes again at the next press.
  const show = async () => {
    const answer = isMeetingAsked ? 'goOn' : await askAboutMeeting();
    if (answer === 'correct') return navigatePreviewToEditStep(navigation, 'eventType', flow.params);
    if (answer === 'stay') return;
    setIsMeetingAsked(true);
    sheet.current?.present();
  };

  // Follows the bundle on each render, whereas isRaceAsked below keeps its value from the first
  // one. Arriving without a race and choosing one makes this true and hides the hint, but the card
  // stays. Should the race go away later, the card appears even for somebody who arrived with one.
  const isInRace = raceOf(electionMetaOf(useElectionBundle())) !== '';
  // What was chosen here stays to be seen, and to be changed.
  const [isRaceAsked] = useState(!isInRace);
  // Used twice: as the name of the switch and as the title beside it.
  const label = t('RM_EVENTADD9_7008AB6D');
  return (
    <>
      <StepFrame
        flow={flow}
        title={t('RM_EVENTADD9_10BBFD11')}
        question={t('RM_EVENTADD9_4D016BE1')}
        onNext={() => ifComplete(navigation, flow.params, () => void show())}
      >
        <View style={pageStyles.card}>
          <SwitchRow label={label} value={isInquireChat} onChange={setIsInquireChat}>
            <Text style={pageStyles.optionTitle}>{label}</Text>
            <Text style={pageStyles.optionText}>유권자가 퀼로라 채팅으로 질문할 수 있어요.</Text>
          </SwitchRow>
        </View>
        <ElectionOverNote />
        {(isRaceAsked || !isInRace) && (
          <View style={[pageStyles.card, styles.race]}>
            <RaceField label="선거 유형 (선택)" />
            {!isInRace && <Text style={pageStyles.hint}>{NO_RACE}</Text>}
          </View>
        )}
      </StepFrame>
      <BottomSheet ref={sheet}>
        <PreviewBottomModal bottomSheetModalRef={sheet} onClickRegistButton={decide} />
      </BottomSheet>
      {isDeciding && <SubmissionQuestion flow={flow} onClose={() => setIsDeciding(false)} />}
    </>
  );
}

const styles = StyleSheet.create({ race: { gap: 8 } });
