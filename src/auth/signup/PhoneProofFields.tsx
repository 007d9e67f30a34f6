import { useRef } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';
import { AuthButton } from '@/auth/login/AuthButton';
import { AuthField } from '@/auth/login/AuthField';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { Timer } from './form/Timer';
import { signupStyles as styles } from './styles';
import type { PhoneProof } from './usePhoneProof';

const CODE_LIFE_S = 300;

interface PhoneProofFieldsProps {
  proof: PhoneProof;
  /** Whether the number stands, and isn't the member's to change here. */
  isFixed?: boolean;
  /** Whether something else has to be done first. */
  isClosed?: boolean;
  placeholder?: string;
  /** What the number is to a screen reader. */
  phoneName?: string;
  autoFocus?: boolean;
  onSend(): Promise<void>;
  /** For a page with a main button that checks the code: the time that is left for it takes the button's place. */
  isCheckedBelow?: boolean;
  onCheck?(): unknown;
  onFocusInput(input: TextInputInstance | null): void;
}

/** A number, the button that has a code sent to it, and the code. */
export function PhoneProofFields({
  proof,
  isFixed = false,
  isClosed = false,
  placeholder = '휴대폰 번호를 입력하세요',
  phoneName = '가입할 휴대폰 번호',
  autoFocus,
  onSend,
  onCheck,
  onFocusInput,
  isCheckedBelow = false,
}: PhoneProofFieldsProps) {
  const phoneField = useRef<TextInputInstance>(null);
  const { codeField, isVerified, isChecking, canCheck } = proof;
  const canSend = proof.canSend && !isClosed;
  const check = onCheck ?? proof.check;
  const send = () => void (canSend && onSend());

  return (
    <>
      <AuthField
        ref={phoneField}
        label="휴대폰 번호"
        accessibilityLabel={phoneName}
        autoFocus={autoFocus}
        placeholder={placeholder}
        keyboardType="phone-pad"
        autoComplete="off"
        readOnly={isFixed || isClosed || isChecking || proof.isSending}
        value={proof.phone}
        onChangeText={proof.changePhone}
        onFocus={() => onFocusInput(phoneField.current)}
        onSubmitEditing={() => void send()}
        style={(isFixed || isClosed) && own.closed}
      />
      <AuthButton disabled={!canSend} text={proof.sendLabel} onPress={() => void send()} />
      {proof.status !== '' && (
        <Text accessibilityRole="alert" style={proof.isOnTheWay ? styles.hint : styles.problem}>
          {proof.status}
        </Text>
      )}
      {proof.isCodeSent && !isClosed && (
        <View style={own.codeRow}>
          <View style={own.code}>
            <AuthField
              ref={codeField}
              label="인증번호"
              accessibilityLabel="문자로 받은 6자리 인증번호"
              placeholder="6자리 인증번호 입력"
              inputMode="numeric"
              autoComplete="one-time-code"
              textContentType="oneTimeCode"
              readOnly={isChecking || isVerified}
              value={proof.code}
              onChangeText={proof.fillIn}
              onFocus={() => onFocusInput(codeField.current)}
              onSubmitEditing={() => void (canCheck && check())}
            />
          </View>
          {isCheckedBelow ? (
            <View style={own.time}>
              <Timer sec={CODE_LIFE_S} />
            </View>
          ) : (
            <AuthButton
              disabled={!canCheck}
              text={isVerified ? '인증완료' : '확인'}
              style={own.check}
              onPress={() => void check()}
            />
          )}
        </View>
      )}
    </>
  );
}

const own = StyleSheet.create({
  // Side by side: beneath the field the keyboard would hide the button while the code is typed. Only where six digits
  // find no room there, as at 200 %, it has to be so.
  codeRow: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', gap: 8 },
  code: { flexGrow: 1, flexShrink: 1, flexBasis: 150 },
  check: { minHeight: 56, minWidth: 88, paddingHorizontal: 12 },
  time: { height: 56, justifyContent: 'center' },
  closed: { backgroundColor: QUILLORA_TOKENS.colors.disabledSurface },
});
