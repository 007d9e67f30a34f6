/*
 * Lays out the title step of a candidate's registration: suggested slogans above, the field for
 * the title below, and around the field the question whether the candidate agrees to a text the
 * app wrote. The parameters of the flow feed both the request for slogans and the improvement of
 * the title. Going on first tidies the title, then lets the app improve it, and leaves the step
 * only if nothing was improved.
 */
import { View } from 'react-native';
import { toast } from '@/core/notice';
import { StepTextField } from '@/eventForm/components/StepTextField';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { LONGEST_TITLE } from '@/eventForm/title/compactTitle';
import { useTitle } from '@/eventForm/title/useTitle';
import { StepFrame } from '@/registration/frame/StepFrame';
import { useRegistrationOrchestrator } from '@/registration/funnel/useRegistrationOrchestrator';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import type { ScreenProps } from '@/ui/navigation/route';
import { AgenticSloganSuggestionPanel } from './AgenticSloganSuggestionPanel';
import { OwnTextAgreement } from './OwnTextAgreement';
import { TitleLength } from './TitleLength';
import { improveTitle, pickSlogan } from './titleSlogan';
import { useSlogans } from './useSlogans';

/** The second step for a candidate: the line that voters read first. */
export default function CandidateTitleStep({ route }: ScreenProps<'EventAdd2'>) {
  // Comes first, as the slogans below are asked for with its parameters.
  const flow = useRegistrationOrchestrator(route);
  const { title, setTitle, tidy } = useTitle();
  const { slogans, isAsking, ask } = useSlogans(flow.params);
  const goOn = () => {
    // Has to run before improveTitle, which isn't handed the title and should meet it tidied.
    tidy();
    // The candidate reads what the app has put there before it is theirs.
    if (improveTitle(flow.params)) return toast(t('RM_EVENTADD2_TITLE_AUTO_UPGRADE'));
    // Reached only when improveTitle has changed nothing. After an improvement the candidate stays
    // here and has to press again.
    void flow.goNext();
  };
  return (
    <StepFrame flow={flow} title="홍보 제목 작성" onNext={goOn}>
      <AgenticSloganSuggestionPanel {...{ slogans, title, isAsking }} onChoose={pickSlogan} onAskAgain={ask} />
      <OwnTextAgreement field="title" text={title}>
        <View style={pageStyles.card}>
          <StepTextField
            label={t('RM_EVENTADD2_JSX_B2F18DD1')}
            isRequired
            placeholder={t('RM_EVENTADD2_61FCF361')}
            missing={flow.refusal}
            returnKeyType="done"
            longest={LONGEST_TITLE}
            value={title}
            onChangeText={setTitle}
          />
          <TitleLength title={title} />
          <Text style={pageStyles.hint}>{t('RM_EVENTADD2_JSX_0513F3FD')}</Text>
        </View>
      </OwnTextAgreement>
    </StepFrame>
  );
}
