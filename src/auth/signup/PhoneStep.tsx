import { useRef, useState } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';
import { AuthCta } from '@/auth/login/AuthCta';
import { AuthField } from '@/auth/login/AuthField';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { signupStyles as styles } from './styles';
import type { PhoneProof } from './usePhoneProof';

interface PhoneStepProps {
  name: string;
  onNameChange(name: string): void;
  proof: PhoneProof;
  onFocusInput(input: TextInputInstance | null): void;
}

const CONSENT =
  '수집: 휴대폰 번호 · 목적: 본인확인·가입 처리·중복 가입 방지 · 보관: 법정 기간 후 파기 · 철회: 설정 또는 고객센터 요청 · 민감정보는 별도 동의 없이는 수집하지 않음';

function sendLabel({ isSending, isVerified, secondsLeft, isCodeSent }: PhoneProof): string {
  if (isSending) return '전송 중...';
  if (isVerified) return '인증완료';
  if (secondsLeft > 0) return `${secondsLeft}초 후 재전송`;
  return isCodeSent ? '문자 다시 받기' : '문자 받기';
}

/** Who signs up, and the proof that the number is theirs. */
export function PhoneStep({ name, onNameChange, proof, onFocusInput }: PhoneStepProps) {
  const nameField = useRef<TextInputInstance>(null);
  const phoneField = useRef<TextInputInstance>(null);
  const codeField = useRef<TextInputInstance>(null);
  const [isConsentOpen, setConsentOpen] = useState(false);
  const { hasConsent, isVerified, isCodeSent, isChecking, isSending } = proof;
  const isBusy = isSending || isChecking;
  const canSend = hasConsent && proof.phone.trim() !== '' && !isVerified && proof.secondsLeft === 0 && !isBusy;
  const canCheck = proof.code.length === 6 && !isVerified && !isChecking;
  const send = () => void (canSend && proof.send(name));

  return (
    <View style={styles.step}>
      <View>
        <Text accessibilityRole="header" style={styles.title}>
          이름과 번호를 넣어 주세요
        </Text>
        <Text style={styles.text}>문자를 받으면 숫자 6자리만 넣으면 돼요.</Text>
      </View>
      <AuthField
        ref={nameField}
        label="이름"
        accessibilityLabel="가입할 이름"
        placeholder="이름을 입력해 주세요"
        autoComplete="name"
        textContentType="name"
        readOnly={isBusy}
        value={name}
        onChangeText={onNameChange}
        onFocus={() => onFocusInput(nameField.current)}
      />
      <View style={own.consent}>
        <HighlightPressable
          accessibilityRole="checkbox"
          aria-checked={hasConsent}
          opacity={0.7}
          style={own.consentRow}
          onPress={proof.toggleConsent}
        >
          <Icon
            name={hasConsent ? 'check-box' : 'check-box-outline-blank'}
            color={hasConsent ? colors.brandPrimary : colors.muted}
          />
          <Text style={own.consentText}>필수 · 본인확인 및 가입 처리 동의</Text>
        </HighlightPressable>
        <HighlightPressable
          aria-expanded={isConsentOpen}
          opacity={0.6}
          style={own.details}
          onPress={() => setConsentOpen(!isConsentOpen)}
        >
          <Text style={own.detailsText}>{isConsentOpen ? '내용 닫기' : '내용 읽어보기'}</Text>
        </HighlightPressable>
        {isConsentOpen && (
          <View style={own.box}>
            <Text style={own.boxTitle}>동의 내용</Text>
            <Text style={styles.hint}>{CONSENT}</Text>
          </View>
        )}
        <Text style={styles.hint}>동의 후 번호 입력과 인증이 가능해요. 이후 정보는 직접 입력할 수 있어요.</Text>
      </View>
      <AuthField
        ref={phoneField}
        label="휴대폰 번호"
        accessibilityLabel="가입할 휴대폰 번호"
        placeholder="휴대폰 번호를 입력하세요"
        keyboardType="phone-pad"
        autoComplete="off"
        readOnly={!hasConsent || isBusy}
        value={proof.phone}
        onChangeText={proof.changePhone}
        onFocus={() => onFocusInput(phoneField.current)}
        onSubmitEditing={send}
        style={!hasConsent && own.closed}
      />
      <AuthCta disabled={!canSend} onPress={send} style={styles.button}>
        {(color) => <Text style={[styles.buttonText, { color }]}>{sendLabel(proof)}</Text>}
      </AuthCta>
      {proof.status !== '' && (
        <Text accessibilityRole="alert" style={styles.problem}>
          {proof.status}
        </Text>
      )}
      {isCodeSent && (
        <>
          <View style={own.codeRow}>
            <View style={own.code}>
              <AuthField
                ref={codeField}
                label="인증번호"
                accessibilityLabel="문자로 받은 6자리 인증번호"
                placeholder="6자리 인증번호 입력"
                inputMode="numeric"
                autoComplete="sms-otp"
                textContentType="oneTimeCode"
                readOnly={isChecking || isVerified}
                value={proof.code}
                onChangeText={proof.fillIn}
                onFocus={() => onFocusInput(codeField.current)}
                onSubmitEditing={() => void (canCheck && proof.check())}
              />
            </View>
            <AuthCta disabled={!canCheck} onPress={() => void proof.check()} style={[styles.button, own.check]}>
              {(color) => <Text style={[styles.buttonText, { color }]}>{isVerified ? '인증완료' : '확인'}</Text>}
            </AuthCta>
          </View>
          {isVerified && <Text style={styles.done}>✓ 휴대폰으로 시작이 완료되었습니다</Text>}
        </>
      )}
    </View>
  );
}

const { colors } = QUILLORA_TOKENS;

const own = StyleSheet.create({
  consent: { gap: 6 },
  consentRow: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 8 },
  consentText: { flexShrink: 1, fontSize: 15, fontWeight: '700', color: colors.ink },
  details: { minHeight: 44, alignSelf: 'flex-start', justifyContent: 'center' },
  detailsText: { fontSize: 14, fontWeight: '600', textDecorationLine: 'underline', color: colors.secondary },
  box: { gap: 4, padding: 14, borderRadius: 12, backgroundColor: colors.background },
  boxTitle: { fontSize: 14, fontWeight: '700', color: colors.ink },
  // Side by side, so that the keyboard never hides the button from whoever types the code.
  codeRow: { flexDirection: 'row', alignItems: 'flex-end', gap: 8 },
  code: { flex: 1 },
  check: { minHeight: 56, minWidth: 88, paddingHorizontal: 12 },
  closed: { backgroundColor: colors.disabledSurface },
});
