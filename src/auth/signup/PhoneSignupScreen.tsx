/*
 * Runs sign-up by phone number in three steps, which are the proof of the number, the password and
 * the agreements, or shows only the welcome. usePhoneSignup holds the step, the form and the
 * proof, and SignupSteps hands each step the part it needs. The footer, the guide and the step
 * bodies all read that one object, so they move together when goOn or goBack changes the step.
 */
import { StyleSheet, View } from 'react-native';
import { useInputScroll } from '@/auth/login/inputScroll';
import { Text } from '@/ui/controls/Text';
import type { ScreenProps } from '@/ui/navigation/route';
import { AgreementList } from './AgreementList';
import { SIGNUP_AGREEMENTS } from './agreements';
import { Desc } from './form/Desc';
import { PasswordStep } from './PasswordStep';
import { PhoneStep } from './PhoneStep';
import { SignupDone } from './SignupDone';
import { SignupFrame } from './SignupFrame';
import { SignupGuide } from './SignupGuide';
import { signupStyles } from './styles';
import { SIGNUP_STEPS, usePhoneSignup } from './usePhoneSignup';

export interface PhoneSignupRouteParams {
  /** 2 goes on with a number that the screen before has proved and handed on, 4 only welcomes. */
  startStep?: number;
}

/** Opens an account for a number that its owner has proved, and leads straight into the app. */
export default function PhoneSignupScreen({ route }: ScreenProps<'PhoneSignUp'>) {
  const startStep = route.params?.startStep;
  // The choice is made between two components because hooks can't be called conditionally: for
  // step 4 SignupSteps isn't mounted, so usePhoneSignup never starts.
  return startStep === 4 ? <SignupDone /> : <SignupSteps startStep={startStep} />;
}

/**
 * startStep may be undefined when the route has no parameters, and is passed on like that; the
 * hook settles where to begin.
 */
function SignupSteps({ startStep }: PhoneSignupRouteParams) {
  const signup = usePhoneSignup(startStep);
  const { scrollProps, follow } = useInputScroll();
  const { step, proof, form, banner } = signup;
  // A text while something is under way, otherwise false. Sending a code takes precedence over
  // submitting. SignupGuide wants a plain yes or no, hence the Boolean() around it there.
  const busy = proof.isSending ? '인증번호를 보내는 중입니다.' : signup.isSubmitting && '가입 처리 중입니다.';

  // The last step is recognised by SIGNUP_STEPS.length, but the bodies are picked by the numbers
  // 1, 2 and 3, so a longer list needs another body here. PasswordStep gets goOn as onSubmit as
  // well, and calls it from the keyboard without looking at isStepReady, so goOn can't count on
  // the button having been active.
  return (
    <SignupFrame
      stages={SIGNUP_STEPS}
      stage={step}
      onLeave={signup.goBack}
      footer={{
        onBack: signup.goBack,
        onNext: signup.goOn,
        isNextActive: signup.isStepReady,
        nextText: step === SIGNUP_STEPS.length ? '가입 완료' : '다음',
      }}
      busy={busy}
      scrollProps={scrollProps}
    >
      {banner !== '' && (
        <View role="alert" aria-live="assertive" style={styles.banner}>
          <Text style={signupStyles.problem}>{banner}</Text>
        </View>
      )}
      <SignupGuide
        step={step}
        otpSent={proof.isCodeSent}
        phoneVerified={proof.isVerified}
        passwordReady={signup.isPasswordReady}
        termsReady={signup.areTermsReady}
        busy={Boolean(busy)}
      />
      {step === 1 && <PhoneStep signup={signup} onFocusInput={follow} />}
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
          <Desc title="약관 동의" content="서비스 이용을 위해 약관에 동의해주세요." />
          <AgreementList offer={SIGNUP_AGREEMENTS} agreements={form.agreements} onChange={signup.setAgreements} />
        </View>
      )}
    </SignupFrame>
  );
}

/**
 * Only the surface is set here; the colour of the text comes from signupStyles.problem.
 */
const styles = StyleSheet.create({
  banner: { padding: 14, borderRadius: 12, backgroundColor: '#FDECEC' },
});
