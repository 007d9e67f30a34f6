import { useEffect } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useInputScroll } from '@/auth/login/inputScroll';
import { LoadingModal } from '@/ui/controls/Loading';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { EventAddBalancedFooterActions } from '@/ui/workflow/EventAddBalancedFooterActions';
import { getWorkflowHorizontalInset, WORKFLOW_CONTENT_MAX_WIDTH } from '@/ui/workflow/inset';
import { WorkflowStageProgress } from '@/ui/workflow/WorkflowStageProgress';
import { AgreementList } from './AgreementList';
import { BackStop } from './BackStop';
import { PasswordStep } from './PasswordStep';
import { PhoneStep } from './PhoneStep';
import { SignupGuide } from './SignupGuide';
import { SignupHeader } from './SignupHeader';
import { signupStyles } from './styles';
import { SIGNUP_STEPS, usePhoneSignup } from './usePhoneSignup';

/** Opens an account for a number that its owner has proved, and leads straight into the app. */
export default function PhoneSignupScreen() {
  const insets = useSafeAreaInsets();
  const inset = getWorkflowHorizontalInset(useWindowDimensions().width);
  const signup = usePhoneSignup();
  const { scrollProps, follow } = useInputScroll();
  const { step, proof, form, banner } = signup;
  const isBusy = signup.isSubmitting || proof.isSending;
  const view = scrollProps.ref;

  useEffect(() => view.current?.scrollTo({ y: 0, animated: false }), [step, view]);

  return (
    <View style={[styles.page, { paddingTop: insets.top }]}>
      {Array.from({ length: signup.stops }, (_, place) => (
        <BackStop key={String(place)} onBack={signup.goBack} />
      ))}
      <KeyboardAvoidingView behavior="height" style={styles.column}>
        <SignupHeader title="회원가입" onBack={signup.goBack} />
        <WorkflowStageProgress title="회원가입" steps={SIGNUP_STEPS} currentStep={step} horizontalPadding={inset} />
        <ScrollView {...scrollProps} contentContainerStyle={[styles.content, { paddingHorizontal: inset }]}>
          {banner !== '' && (
            <View accessibilityRole="alert" style={styles.banner}>
              <Text style={signupStyles.problem}>{banner}</Text>
            </View>
          )}
          <SignupGuide
            step={step}
            otpSent={proof.isCodeSent}
            phoneVerified={proof.isVerified}
            passwordReady={signup.isPasswordReady}
            termsReady={signup.areTermsReady}
            busy={isBusy}
          />
          {step === 1 && (
            <PhoneStep
              name={form.name}
              onNameChange={(name) => signup.change({ name })}
              proof={proof}
              onFocusInput={follow}
            />
          )}
          {step === 2 && (
            <PasswordStep
              form={form}
              isReady={signup.isPasswordReady}
              onChange={signup.change}
              onSubmit={signup.goOn}
              onFocusInput={follow}
            />
          )}
          {step === 3 && (
            <View style={signupStyles.step}>
              <View>
                <Text accessibilityRole="header" style={signupStyles.title}>
                  약관 동의
                </Text>
                <Text style={signupStyles.text}>서비스 이용을 위해 약관에 동의해주세요.</Text>
              </View>
              <AgreementList agreements={form.agreements} onChange={signup.setAgreements} />
            </View>
          )}
        </ScrollView>
        <View style={[styles.footer, { paddingHorizontal: inset, paddingBottom: insets.bottom + 12 }]}>
          <EventAddBalancedFooterActions
            onBack={signup.goBack}
            onNext={signup.goOn}
            isNextActive={signup.isStepReady}
            nextText={step === SIGNUP_STEPS.length ? '가입 완료' : '다음'}
          />
        </View>
      </KeyboardAvoidingView>
      <LoadingModal isVisible={isBusy} text={proof.isSending ? '인증번호를 보내는 중입니다.' : '가입 처리 중입니다.'} />
    </View>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', backgroundColor: colors.surface },
  column: { flex: 1, width: '100%', maxWidth: WORKFLOW_CONTENT_MAX_WIDTH },
  content: { flexGrow: 1, gap: 20, paddingTop: 16, paddingBottom: 24 },
  banner: { padding: 14, borderRadius: 12, backgroundColor: '#FDECEC' },
  footer: { paddingTop: 12, borderTopWidth: 1, borderTopColor: colors.disabledSurface },
});
