/*
 * Proves a phone number with one texted code, then opens the password step of the phone signup.
 * What is already known of the newcomer goes into `usePhoneProof` along with this screen's texts.
 * The footer's next button runs `proof.check()`, and `startPassword`, given to the hook as its
 * callback, stores the receipt before it navigates. The header arrow and the footer's back button
 * share the same `leave`.
 */
import { useEffect } from 'react';
import { View } from 'react-native';
import { useInputScroll } from '@/auth/login/inputScroll';
import type { PhoneVerificationReceipt } from '@/auth/verification/phoneProof';
import { speakNaturalKorean, stopNaturalKoreanSpeech } from '@/core/speech/speak';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUICK_PHONE_TEXTS } from './codeTexts';
import { Desc } from './form/Desc';
import { handOnNewcomer, useNewcomer } from './newcomer';
import { PhoneProofFields } from './PhoneProofFields';
import { SignupFrame } from './SignupFrame';
import { signupStyles } from './styles';
import { usePhoneProof } from './usePhoneProof';
import { SIGNUP_STEPS } from './usePhoneSignup';
import { useSignupExit } from './useSignupExit';

const WELCOME = '휴대폰 인증을 진행합니다. 문자로 받은 인증번호를 입력해 주세요.';

/** For somebody of whom another screen knows the name already: one code, and on to the password. */
export default function QuickPhoneScreen() {
  const navigation = useNavigation();
  const { leave } = useSignupExit();
  const { scrollProps, follow } = useInputScroll();
  const known = useNewcomer();
  const startPassword = (receipt: PhoneVerificationReceipt) => {
    // The spread comes first, so the number from the receipt replaces one known before. Storing
    // precedes navigating, so both are in place when the next screen starts.
    handOnNewcomer({ ...known, phone: receipt.phone, receipt });
    navigation.navigate('PhoneSignUp', { startStep: 2 });
  };
  const proof = usePhoneProof(known, QUICK_PHONE_TEXTS, startPassword, 'quickSignup');

  // The empty dependency list ties the welcome to mounting; the cleanup silences it when the
  // screen goes away.
  useEffect(() => {
    void speakNaturalKorean(WELCOME);
    return () => void stopNaturalKoreanSpeech();
  }, []);

  return (
    <SignupFrame
      title="휴대폰 인증"
      stages={SIGNUP_STEPS}
      stage={1}
      onLeave={leave}
      footer={{ onBack: leave, onNext: () => void proof.check(), isNextActive: proof.canCheck }}
      busy={proof.isSending && '인증번호를 보내는 중입니다.'}
      scrollProps={scrollProps}
    >
      <View style={signupStyles.step}>
        <Desc
          title="문자 인증 1회만 하면 끝"
          content={'가입 완료를 위해 휴대폰 인증이 필요합니다.\n문자로 받은 인증번호를 입력해주세요.'}
        />
        <PhoneProofFields proof={proof} onSend={proof.send} onFocusInput={follow} isCheckedBelow />
      </View>
    </SignupFrame>
  );
}
