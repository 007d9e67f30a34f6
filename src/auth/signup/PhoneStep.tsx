/*
 * Draws the first step of sign-up by phone: a name, a required consent, and the number with its
 * code. The consent governs the rest, since PhoneProofFields stays closed without it. Name,
 * consent and proof belong to the signup object that is passed in, and the component's own state
 * is just whether the consent text is unfolded.
 */
import { useRef, useState } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';
import { AuthField } from '@/auth/login/AuthField';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { TickBox } from '@/ui/controls/TickBox';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { Desc } from './form/Desc';
import { NAME_IS_SHOWN } from './identityForm';
import { PhoneProofFields } from './PhoneProofFields';
import { signupStyles as styles } from './styles';
import type { PhoneSignup } from './usePhoneSignup';

interface PhoneStepProps {
  /**
   * The whole hook result rather than single values, because the step needs the form, the consent
   * and the proof along with the actions that change them.
   */
  signup: PhoneSignup;
  onFocusInput(input: TextInputInstance | null): void;
}

/**
 * The full text behind '내용 읽어보기'. It is rendered only while unfolded, so the short line beside the
 * tick box has to make sense without it.
 */
const CONSENT =
  '수집: 휴대폰 번호 · 목적: 본인확인·가입 처리·중복 가입 방지 · 보관: 법정 기간 후 파기 · 철회: 설정 또는 고객센터 요청 · 민감정보는 별도 동의 없이는 수집하지 않음';

/** Who signs up, and the proof that the number is theirs. */
export function PhoneStep({ signup, onFocusInput }: PhoneStepProps) {
  // Needed for onFocusInput, which takes the input itself. The ref is read at the moment of focus,
  // when the input is mounted.
  const nameField = useRef<TextInputInstance>(null);
  // Kept apart from the consent: reading the text neither gives nor withdraws it, and folding it
  // away leaves the tick as it was.
  const [isConsentOpen, setConsentOpen] = useState(false);
  const { proof, hasConsent } = signup;

  // Without consent, isClosed makes the number read-only, disables sending and hides the code row,
  // even if a code has been sent already; ticking the box again brings the row back as long as
  // proof.isCodeSent holds. The name isn't bound to the consent, but is locked while a code is
  // being sent or checked. Sending goes through signup.sendCode and not proof.send, as other
  // screens do it, so this flow's own handling isn't bypassed.
  return (
    <View style={styles.step}>
      <Desc title="이름과 번호를 넣어 주세요" content="문자를 받으면 숫자 6자리만 넣으면 돼요." />
      <AuthField
        ref={nameField}
        label="이름"
        accessibilityLabel="가입할 이름"
        placeholder="이름을 입력해 주세요"
        autoComplete="name"
        textContentType="name"
        readOnly={proof.isSending || proof.isChecking}
        value={signup.form.name}
        onChangeText={(name) => signup.change({ name })}
        onFocus={() => onFocusInput(nameField.current)}
      />
      <Text style={styles.hint}>{NAME_IS_SHOWN}</Text>
      <View style={own.consent}>
        <HighlightPressable
          accessibilityRole="checkbox"
          aria-checked={hasConsent}
          opacity={0.7}
          style={own.consentRow}
          onPress={signup.toggleConsent}
        >
          <TickBox isTicked={hasConsent} />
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
      <PhoneProofFields proof={proof} isClosed={!hasConsent} onSend={signup.sendCode} onFocusInput={onFocusInput} />
      {proof.isVerified && <Text style={styles.done}>✓ 휴대폰으로 시작이 완료되었습니다</Text>}
    </View>
  );
}

const { colors } = QUILLORA_TOKENS;

/**
 * The pressable rows set minHeight and not height, so they can grow with larger text, and
 * flexShrink lets the consent line wrap beside the tick box instead of running out of the row.
 */
const own = StyleSheet.create({
  consent: { gap: 6 },
  consentRow: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 8 },
  consentText: { flexShrink: 1, fontSize: 15, fontWeight: '700', color: colors.ink },
  details: { minHeight: 44, alignSelf: 'flex-start', justifyContent: 'center' },
  detailsText: { fontSize: 14, fontWeight: '600', textDecorationLine: 'underline', color: colors.secondary },
  box: { gap: 4, padding: 14, borderRadius: 12, backgroundColor: colors.background },
  boxTitle: { fontSize: 14, fontWeight: '700', color: colors.ink },
});
