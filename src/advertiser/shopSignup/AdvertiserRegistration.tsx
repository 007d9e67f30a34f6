import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAtomValue } from '@/core/atoms/hooks';
import { phoneNumberState } from '@/core/atoms/member';
import { AboveKeyboard } from '@/ui/controls/AboveKeyboard';
import { BarRoom } from '@/ui/controls/BarRoom';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { EventAddBalancedFooterActions } from '@/ui/workflow/EventAddBalancedFooterActions';
import { getWorkflowHorizontalInset, WORKFLOW_CONTENT_MAX_WIDTH } from '@/ui/workflow/inset';
import { WorkflowStageProgress } from '@/ui/workflow/WorkflowStageProgress';
import { gapsOf } from './approve';
import { ConfirmedBusinessCardSave } from './ConfirmedBusinessCardSave';
import { EventAdd0WelcomeStep } from './EventAdd0WelcomeStep';
import { ReviewPhase } from './ReviewPhase';
import type { Phase } from './registrationState';
import { type Consent, filledOf, hasValues, maskPhone } from './review';
import { type Exits, useRegistration } from './useRegistration';
import { EventAdd0AdvertiserSuccessFlash, EventAdd0OcrAnalyzingStep, EventAdd0ProcessingStep } from './WaitingSteps';

const STAGES = ['명함 촬영', 'AI 분석', 'AI 확인', '등록 완료'];
const STAGE_OF: Record<Phase, number> = {
  opening: 1,
  welcome: 1,
  analyzing: 2,
  review: 3,
  processing: 4,
  complete: 4,
};

/** Who writes it all by hand has photographed nothing, and AI has read nothing. */
const STAGES_BY_HAND = ['정보 입력', '등록 완료'];

const PLACING = '사업장 주소의 위치를 확인하고 있어요.';
const REFUSED = '국세청에서 확인되지 않은 정보예요. 내용을 고친 뒤 다시 눌러 주세요.';

/** The head of the page, which belongs to whoever shows the registration. */
export interface RegistrationHead {
  title: string;
  isDone: boolean;
  /** Whether something would be lost by leaving. */
  isUnfinished: boolean;
  /** Keeps what has been written so far; absent while there is nothing. */
  keep?: () => Promise<boolean>;
  /** Forgets what wasn't kept so. */
  drop: () => void;
}

interface AdvertiserRegistrationProps extends Exits {
  params: EventAddRouteParams;
  head: (head: RegistrationHead) => ReactNode;
  /** Tells newcomers aloud how to begin. */
  guidance: ReactNode;
  /** Stands above the first question. */
  forCompanies: ReactNode;
}

/** Makes a member an advertiser: by a photo of their card or certificate, or by hand. */
export function AdvertiserRegistration({
  params,
  head,
  guidance,
  forCompanies,
  ...exits
}: AdvertiserRegistrationProps) {
  const navigation = useNavigation();
  const { top, bottom } = useSafeAreaInsets();
  const inset = getWorkflowHorizontalInset(useWindowDimensions().width);
  const { state, ...registration } = useRegistration(params, exits);
  const { phase, values, known, isRefused, isUnfinished, feedback, asking } = state;
  const [agreed, setAgreed] = useState(false);
  const [wantsSignupPhone, setWantsSignupPhone] = useState(false);
  const signupPhone = useAtomValue(phoneNumberState);
  const signupPhoneMasked = maskPhone(signupPhone);
  const consent: Consent = { agreed, signupPhone: wantsSignupPhone && signupPhoneMasked ? signupPhone : '' };

  const wait = asking.place === undefined ? '' : PLACING;
  const gaps = wait || (isRefused ? REFUSED : gapsOf(values, consent, known));

  const isDone = phase === 'complete';
  const isByHand = STAGE_OF[phase] > 2 && !state.isRead && !state.unreadPhoto;
  const title = isDone ? '광고주 등록 완료' : '광고주 등록';
  const keep = phase === 'review' && hasValues(values) ? registration.setAside : undefined;

  return (
    <AboveKeyboard style={styles.page}>
      <View style={[styles.head, { paddingTop: top }]}>
        <View style={styles.headColumn}>
          {head({ title, isDone, isUnfinished, keep, drop: registration.giveUp })}
          <WorkflowStageProgress
            title="광고주 등록"
            steps={isByHand ? STAGES_BY_HAND : STAGES}
            currentStep={isByHand ? STAGE_OF[phase] - 2 : STAGE_OF[phase]}
            horizontalPadding={inset}
          />
        </View>
      </View>
      <ScrollView
        key={phase}
        keyboardShouldPersistTaps="handled"
        style={styles.scroll}
        contentContainerStyle={[styles.column, { paddingHorizontal: inset }]}
      >
        <ConfirmedBusinessCardSave
          onSaved={(saved) => registration.change(filledOf(saved))}
          onContinue={() => exits.onEvent(null)}
        />
        {phase === 'welcome' && (
          <EventAdd0WelcomeStep
            feedback={feedback?.text ?? ''}
            guidance={guidance}
            forCompanies={forCompanies}
            onPhoto={registration.capture}
            onDirectRegister={registration.enterByHand}
            onVoiceRegister={() =>
              navigation.push('AdvertiserAgentScreen', {
                entry: 'register',
                consentRequired: false,
                autoStart: true,
                returnTo: 'EventAdd0',
              })
            }
          />
        )}
        {phase === 'analyzing' && <EventAdd0OcrAnalyzingStep />}
        {phase === 'review' && (
          <ReviewPhase
            state={state}
            onChange={registration.change}
            onAsk={registration.ask}
            onPhoto={registration.capture}
            onReadAgain={registration.readAgain}
            signupPhoneMasked={signupPhoneMasked}
            signupPhoneContactEnabled={consent.signupPhone !== ''}
            onSignupPhoneContactChange={setWantsSignupPhone}
            agreementAccepted={agreed}
            onAgreementToggle={setAgreed}
          />
        )}
        {phase === 'processing' && <EventAdd0ProcessingStep />}
        {isDone && <EventAdd0AdvertiserSuccessFlash />}
        {phase !== 'review' && <BarRoom />}
      </ScrollView>
      {phase === 'review' && (
        <View style={[styles.footer, { paddingBottom: Math.max(bottom, 12), paddingHorizontal: inset }]}>
          <EventAddBalancedFooterActions
            onBack={registration.goBack}
            onNext={() => registration.approve(consent)}
            isNextActive={gaps === ''}
            hint={gaps}
          />
        </View>
      )}
    </AboveKeyboard>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  head: { backgroundColor: colors.surface },
  headColumn: { width: '100%', maxWidth: WORKFLOW_CONTENT_MAX_WIDTH, alignSelf: 'center' },
  scroll: { flex: 1 },
  column: {
    flexGrow: 1,
    width: '100%',
    maxWidth: WORKFLOW_CONTENT_MAX_WIDTH,
    alignSelf: 'center',
    gap: spacing.lg,
    paddingTop: spacing.lg,
    paddingBottom: spacing.xl,
  },
  footer: {
    width: '100%',
    maxWidth: WORKFLOW_CONTENT_MAX_WIDTH,
    alignSelf: 'center',
    paddingTop: 12,
  },
});
