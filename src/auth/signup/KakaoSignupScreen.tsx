/*
 * Draws the two steps of signing up by Kakao: the agreements first, then a name and a proved phone
 * number. useKakaoSignup owns the step and all the answers, and the page picks its body, footer
 * text and busy message from them. The footer drives both steps through the same goBack and goOn,
 * and isStepReady decides whether the next button is active.
 */
import { StyleSheet, View } from 'react-native';
import { useInputScroll } from '@/auth/login/inputScroll';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { AgreementList } from './AgreementList';
import { SIGNUP_AGREEMENTS } from './agreements';
import { Desc } from './form/Desc';
import { NameField } from './form/NameField';
import { NAME_IS_SHOWN } from './identityForm';
import { PhoneProofFields } from './PhoneProofFields';
import { SignupFrame } from './SignupFrame';
import { signupStyles } from './styles';
import { useKakaoSignup } from './useKakaoSignup';

/**
 * Position matters: step 1 is the first entry and step 2 the second, as the step is passed on as
 * the stage. A new entry needs a body of its own below, where whatever isn't step 1 is drawn as
 * the phone step.
 */
const STAGES = ['약관 동의', '휴대폰 인증'];

/** Opens an account for somebody who logs in by Kakao: consents, then a proved number. */
export default function KakaoSignupScreen() {
  const signup = useKakaoSignup();
  const { scrollProps, follow } = useInputScroll();
  // isPhoneGiven does two things in step 2: it shows the note that the number was filled in from
  // the Kakao account, and it makes the number read-only through isFixed. The code still has to be
  // sent and checked.
  const { step, proof, isPhoneGiven } = signup;

  // No onCheck is passed to PhoneProofFields here, so it checks the code with proof.check behind
  // its own button, and the footer button is left to finish the sign-up.
  return (
    <SignupFrame
      stages={STAGES}
      stage={step}
      onLeave={signup.askToLeave}
      footer={{
        onBack: signup.goBack,
        onNext: signup.goOn,
        isNextActive: signup.isStepReady,
        nextText: step === 1 ? '다음' : '가입 완료',
      }}
      busy={signup.isSubmitting && '가입 처리 중입니다.'}
      scrollProps={scrollProps}
    >
      {step === 1 ? (
        <View style={signupStyles.step}>
          <Desc title="약관 동의" content="서비스 이용을 위해 약관에 동의해주세요." />
          <AgreementList offer={SIGNUP_AGREEMENTS} agreements={signup.agreements} onChange={signup.setAgreements} />
        </View>
      ) : (
        <View style={signupStyles.step}>
          <Desc title="휴대폰 인증" content="본인 확인을 위해 휴대폰 인증을 진행해주세요." />
          <NameField name={signup.name} onChange={signup.setName} onFocusInput={follow} />
          <Text style={signupStyles.hint}>{NAME_IS_SHOWN}</Text>
          {isPhoneGiven && (
            <View style={styles.note}>
              <Icon name="info-outline" size={20} color={colors.secondary} />
              <Text style={styles.noteText}>카카오 계정의 휴대폰 번호가 자동으로 입력되었습니다.</Text>
            </View>
          )}
          <PhoneProofFields proof={proof} isFixed={isPhoneGiven} onSend={proof.send} onFocusInput={follow} />
          {proof.isVerified && <Text style={signupStyles.done}>✓ 휴대폰 인증이 완료되었습니다</Text>}
        </View>
      )}
    </SignupFrame>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  note: { flexDirection: 'row', gap: 8, padding: 14, borderRadius: 12, backgroundColor: colors.infoSurface },
  noteText: { flexShrink: 1, fontSize: 14, lineHeight: 20, color: colors.ink },
});
