/*
 * Opens a candidate's registration with name, title, pledge and office address. The text fields
 * write straight into the form as they are typed, so going on has nothing to collect: it proposes
 * the pledge and navigates. One set of parameters, built from the route, is shared by the draft,
 * the progress bar, the way home and the next page.
 */
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FloatingFooter } from '@/eventForm/components/FloatingFooter';
import { StepTextField } from '@/eventForm/components/StepTextField';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { useFormField } from '@/eventForm/useForm';
import { TemporarySaveButton } from '@/registration/drafts/TemporarySaveButton';
import { EventAddExecutivePreviewStrip } from '@/registration/frame/EventAddExecutivePreviewStrip';
import { PremiumDraftHeader } from '@/registration/frame/PremiumDraftHeader';
import { EventAddFunnelProgress } from '@/registration/frame/StepProgress';
import { jumpToRegistrationStep } from '@/registration/funnel/stepMoves';
import { useEventAddDraftScreen } from '@/registration/funnel/useEventAddDraftScreen';
import { AboveKeyboard } from '@/ui/controls/AboveKeyboard';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { resetToHomeTab } from '@/ui/navigation/rootNavigation';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { OFFICE_IS_PUBLIC } from '../candidate/officeAddress';
import { RaceField } from '../candidate/RaceField';
import { proposePledge } from '../copy/pledgeInForm';
import { buildElectionCandidateFlowParams } from '../identity/candidateData';

/** A candidate's promotion in four lines; the pages that follow ask for the rest. */
export default function CandidateStart({ route }: ScreenProps<'EventAdd0'>) {
  const navigation = useNavigation<'EventAdd0'>();
  const { top } = useSafeAreaInsets();
  // A page opened without parameters starts from an empty object. The result goes into each way
  // off this page, so what the route brought isn't lost by going home or jumping to a step.
  const params = buildElectionCandidateFlowParams(route.params ?? {});
  useEventAddDraftScreen('EventAdd0', params);
  // The form keeps the candidate under its general field names: the name in businessName, the
  // pledge in title and the office address in adress.
  const [name, setName] = useFormField('businessName');
  // The pledge may stay blank: it isn't marked as required, and the footer's refusal doesn't ask
  // for it.
  const [pledge, setPledge] = useFormField('title');
  const [address, setAddress] = useFormField('adress');
  // Serves both the header's cancel and the footer's back, as there is no earlier step to return
  // to.
  const goHome = () => resetToHomeTab(navigation, params);

  // Runs the proposal before navigating, so that the next page already finds its result in the
  // form. The pledge is trimmed for it, while the title field keeps the text as typed.
  const goOn = () => {
    // What is promised begins with the candidate's own words.
    proposePledge(pledge.trim());
    // The direction is spread last and so replaces one that the route may have carried in.
    navigation.navigate('ElectionCandidateUpdate1', { ...params, eventAddNavDirection: 'forward' });
  };

  // The refusal is worked out from trimmed texts, so a name of blanks counts as missing, and an
  // empty refusal means that nothing is objected to. Taps are persisted as "handled" so that a
  // control in the scrolling part reacts to the first tap while the keyboard is open, instead of
  // that tap only closing it.
  return (
    <AboveKeyboard style={pageStyles.screen}>
      <View style={{ paddingTop: top }}>
        <PremiumDraftHeader title={t('FUNNEL_MODE_ELECTION')} onCancel={goHome} rightSlot={<TemporarySaveButton />} />
        <EventAddFunnelProgress
          screen="EventAdd0"
          kind="election"
          onStepPress={(step) => void jumpToRegistrationStep(navigation, 'EventAdd0', step, params)}
        />
      </View>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={pageStyles.column}>
        <View style={pageStyles.infoBox}>
          <Text style={pageStyles.infoText}>후보자명 · 직함 · 공약명을 확인한 뒤 다음 단계로 진행합니다.</Text>
        </View>
        <View style={[pageStyles.card, { gap: 20 }]}>
          <StepTextField label="후보자명" isRequired value={name} onChangeText={setName} placeholder="홍길동" />
          <RaceField label="직함" />
          <StepTextField
            label="공약명"
            value={pledge}
            onChangeText={setPledge}
            placeholder="걸어서 10분, 동네 도서관"
          />
          <View>
            <StepTextField
              label={t('EVENT_ADD_LABEL_ADDRESS_ELECTION')}
              isRequired
              value={address}
              onChangeText={setAddress}
              placeholder="주소"
            />
            <Text style={pageStyles.hint}>{OFFICE_IS_PUBLIC}</Text>
          </View>
        </View>
      </ScrollView>
      <FloatingFooter
        onBack={goHome}
        onNext={goOn}
        refusal={name.trim() && address.trim() ? '' : '후보자명과 선거사무소 주소를 입력해 주세요.'}
      >
        <EventAddExecutivePreviewStrip />
      </FloatingFooter>
    </AboveKeyboard>
  );
}
