/*
 * Draws the phone number field, the button that sends a code and, once a code is out, the field
 * for that code with its countdown. It holds no state beyond a ref: values, flags and actions come
 * from proof, which useRecoveryProof returns. Typing goes back through changePhone and changeCode,
 * and sentAt decides whether the code field is there and under which field the problem appears.
 */
import { useRef } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';
import { AuthCta } from '@/auth/login/AuthCta';
import { AuthField } from '@/auth/login/AuthField';
import { Timer } from '@/auth/signup/form/Timer';
import { signupStyles } from '@/auth/signup/styles';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import type { RecoveryProof } from './useRecoveryProof';

/**
 * Five minutes. It only feeds the countdown; that a code has expired is learned from the outcome
 * of check.
 */
const CODE_LIFE_S = 300;

interface PhoneProofFormProps {
  proof: RecoveryProof;
  placeholder: string;
  sendText: string;
  resendText: string;
  /**
   * Null is possible because a ref is empty while its field isn't mounted.
   */
  onFocusInput(input: TextInputInstance | null): void;
  /** Offered to a number that nobody has signed up with. */
  onSignUp?(): void;
}

/** The number, and the code that is sent to it. */
export function PhoneProofForm({ proof, onFocusInput, onSignUp, ...texts }: PhoneProofFormProps) {
  const phoneField = useRef<TextInputInstance>(null);
  const { phone, isPhoneValid, sentAt, isSending, isChecking, problem, codeField } = proof;
  // Held back until 11 digits are there, so nobody is corrected halfway: '010-1234' has 7 and
  // shows nothing, an invalid number of 11 does.
  const isPhoneWrong = !isPhoneValid && phone.replace(/\D/g, '').length >= 11;
  // The wait between two codes is not part of it: a press during the wait reaches send, which
  // answers with a notice. The keyboard's submit key skips this flag altogether, so send has to
  // keep its own checks.
  const canSend = isPhoneValid && !isSending && !isChecking;

  // The key on Timer mounts a new one for a new sentAt, so a resent code starts again from the
  // full time.
  return (
    <>
      <View>
        <AuthField
          ref={phoneField}
          autoFocus
          label="휴대폰 번호"
          placeholder={texts.placeholder}
          keyboardType="phone-pad"
          autoComplete="tel"
          textContentType="telephoneNumber"
          maxLength={16}
          readOnly={isSending || isChecking}
          value={phone}
          onChangeText={proof.changePhone}
          onFocus={() => onFocusInput(phoneField.current)}
          onSubmitEditing={() => void proof.send()}
        />
        {isPhoneWrong && <Problem text={proof.badPhone} />}
        {sentAt === 0 && problem !== '' && <Problem text={problem} />}
      </View>
      {onSignUp && proof.isUnregistered && (
        <HighlightPressable accessibilityRole="link" opacity={0.6} style={styles.link} onPress={onSignUp}>
          <Text style={styles.linkText}>휴대폰 번호로 회원가입하기</Text>
        </HighlightPressable>
      )}
      <AuthCta variant="quiet" disabled={!canSend} onPress={() => void proof.send()} style={signupStyles.button}>
        {(color) => (
          <Text style={[signupStyles.buttonText, { color }]}>
            {isSending ? '전송 중...' : sentAt > 0 ? texts.resendText : texts.sendText}
          </Text>
        )}
      </AuthCta>
      {sentAt > 0 && (
        <View>
          <AuthField
            ref={codeField}
            label="인증번호"
            placeholder="인증번호 6자리"
            inputMode="numeric"
            autoComplete="sms-otp"
            textContentType="oneTimeCode"
            returnKeyType="done"
            readOnly={isChecking}
            value={proof.code}
            onChangeText={proof.changeCode}
            onFocus={() => onFocusInput(codeField.current)}
            onSubmitEditing={() => void proof.check()}
            style={styles.code}
          >
            <View style={styles.countdown}>
              <Timer key={sentAt} sec={CODE_LIFE_S} />
            </View>
          </AuthField>
          {problem !== '' && <Problem text={problem} />}
        </View>
      )}
    </>
  );
}

const Problem = ({ text }: { text: string }) => (
  <Text aria-live="polite" style={[signupStyles.problem, styles.problem]}>
    {text}
  </Text>
);

const styles = StyleSheet.create({
  problem: { marginTop: 6 },
  link: { minHeight: 44, alignSelf: 'flex-start', justifyContent: 'center' },
  linkText: { fontSize: 15, fontWeight: '700', textDecorationLine: 'underline', color: '#E4006E' },
  code: { paddingRight: 84 },
  countdown: { paddingRight: 10 },
});
