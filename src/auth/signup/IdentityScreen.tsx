/*
 * Draws the identity page of sign-up: a frame with a footer, a block of personal fields for some
 * members, and the phone number with its code. The form, the proof and the navigation come from
 * useIdentity; the inputs are controlled and hand their changes back to it. Members for whom
 * isKakao is set get the phone part alone, because PersonFields stands in the other branch. The
 * footer's next button and the keyboard's submit on the code both lead to identity.goOn, so there
 * is one way forward.
 */
import { useRef, useState } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';
import { AuthField } from '@/auth/login/AuthField';
import { useInputScroll } from '@/auth/login/inputScroll';
import { GENDER_TYPE, NATIONALITY_TYPE } from '@/core/constants/inputs';
import { Desc } from './form/Desc';
import { DropDown } from './form/DropDown';
import { ErrorMessage } from './form/ErrorMessage';
import { MobileCarrier } from './form/MobileCarrier';
import { birthProblem, type IdentityForm, maskBirthDate, nameProblem } from './identityForm';
import { MEMBER_SIGNUP_STAGES } from './memberSignupStages';
import { PhoneProofFields } from './PhoneProofFields';
import { SignupFrame } from './SignupFrame';
import { signupStyles } from './styles';
import { useIdentity } from './useIdentity';
import { SIGNUP_STEPS } from './usePhoneSignup';

/** Who signs up, for those who came by their friend's word or by the terms. */
export default function IdentityScreen() {
  // hasSeenTerms places the same page in two different flows: with the terms behind the member it
  // is stage 2 of MEMBER_SIGNUP_STAGES, otherwise stage 1 of SIGNUP_STEPS. The list and the number
  // are picked by the same flag and have to change together.
  const identity = useIdentity();
  const { scrollProps, follow } = useInputScroll();
  const { proof, isKakao } = identity;

  // With isCheckedBelow, PhoneProofFields shows the remaining time where its own check button
  // would be, so checking is left to the footer. onCheck is still needed: without it, submitting
  // from the keyboard would fall back to proof.check and not go through goOn.
  return (
    <SignupFrame
      title="휴대폰 본인 확인"
      stages={identity.hasSeenTerms ? MEMBER_SIGNUP_STAGES : SIGNUP_STEPS}
      stage={identity.hasSeenTerms ? 2 : 1}
      onLeave={identity.askToLeave}
      footer={{
        onBack: identity.leave,
        onNext: identity.goOn,
        isNextActive: identity.canGoOn,
        nextText: '인증하고 다음',
      }}
      busy={proof.isSending && '인증번호를 보내는 중입니다.'}
      scrollProps={scrollProps}
    >
      <View style={signupStyles.step}>
        {isKakao ? (
          <Desc title="휴대폰 인증" content="본인 확인을 위해 휴대폰 인증을 진행해주세요." />
        ) : (
          <>
            <Desc title="휴대폰 본인 인증" content={'본인 명의의 휴대폰으로\n본인 인증을 진행해 주세요.'} />
            <PersonFields form={identity.form} onChange={identity.change} onFocusInput={follow} />
          </>
        )}
        <PhoneProofFields
          proof={proof}
          isFixed={identity.isPhoneGiven}
          placeholder={isKakao ? '휴대폰 번호' : '휴대전화 번호 (-없이 입력)'}
          onSend={proof.send}
          onCheck={identity.goOn}
          onFocusInput={follow}
          isCheckedBelow
        />
      </View>
    </SignupFrame>
  );
}

interface PersonFieldsProps {
  form: IdentityForm;
  /**
   * Gets just the field that was edited, such as { name }, so the receiver has to merge it into
   * the form rather than replace the form with it.
   */
  onChange(change: Partial<IdentityForm>): void;
  onFocusInput(input: TextInputInstance | null): void;
}

/**
 * Keeps no copy of the form. The birth date goes through maskBirthDate before it is handed up, so
 * the raw text of that input never reaches the form from here.
 */
function PersonFields({ form, onChange, onFocusInput }: PersonFieldsProps) {
  const nameField = useRef<TextInputInstance>(null);
  const birthField = useRef<TextInputInstance>(null);
  // The text input that has the focus, or null. It feeds the second argument of nameProblem and
  // birthProblem: while the name is typed nameProblem gets false and birthProblem true, and after
  // the blur both get true. Either blur sets null, so the blur of the field being left has to come
  // before the focus of the next one, or it would wipe the new value.
  const [typing, setTyping] = useState<'name' | 'birthDate' | null>(null);

  return (
    <>
      <View style={styles.row}>
        <View style={styles.field}>
          <AuthField
            ref={nameField}
            label="이름"
            placeholder="이름"
            maxLength={15}
            autoComplete="name"
            textContentType="name"
            value={form.name}
            onChangeText={(name) => onChange({ name })}
            onFocus={() => {
              setTyping('name');
              onFocusInput(nameField.current);
            }}
            onBlur={() => setTyping(null)}
          />
        </View>
        <DropDown
          placeholder="국적"
          data={NATIONALITY_TYPE}
          value={form.nationality}
          setValue={(nationality) => onChange({ nationality })}
        />
      </View>
      <ErrorMessage message={nameProblem(form.name, typing !== 'name')} />
      <View style={styles.row}>
        <View style={styles.field}>
          <AuthField
            ref={birthField}
            label="생년월일"
            placeholder="생년월일 (19900101)"
            inputMode="numeric"
            value={form.birthDate}
            onChangeText={(text) => onChange({ birthDate: maskBirthDate(text) })}
            onFocus={() => {
              setTyping('birthDate');
              onFocusInput(birthField.current);
            }}
            onBlur={() => setTyping(null)}
          />
        </View>
        <DropDown
          placeholder="성별"
          data={GENDER_TYPE}
          value={form.gender}
          setValue={(gender) => onChange({ gender })}
        />
      </View>
      <ErrorMessage message={birthProblem(form.birthDate, typing !== 'birthDate')} />
      <MobileCarrier
        selectedCarrier={form.mobileCarrier}
        setSelectedCarrier={(mobileCarrier) => onChange({ mobileCarrier })}
      />
    </>
  );
}

/**
 * The text input takes the width that the drop-down leaves, and flex-end lines the two up at their
 * bottom edges even when they differ in height.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 8 },
  field: { flex: 1 },
});
