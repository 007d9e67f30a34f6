/*
 * Lays out the entry page: sign-up by phone, a member login that folds, links for a forgotten ID
 * or password, and, where isKakaoThere allows it, a second folding group with Kakao. The form's
 * text, the busy state and the message come from the parent, and edits and logins go back to it;
 * the page keeps just which groups are open. Props can open a group but never close it.
 * useInputScroll joins the scroll view to the fields: scrollProps go on the view, and follow
 * reaches MemberForm as its focus handler.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KakaoLoginButton } from '@/auth/kakao/KakaoLoginButton';
import { isKakaoThere } from '@/core/config/kakao';
import { normalizePhone } from '@/core/text/phoneNumbers';
import { AboveKeyboard } from '@/ui/controls/AboveKeyboard';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { AuthCta } from './AuthCta';
import { BrandBlock, BrandPanel } from './Brand';
import { GoogleMark } from './GoogleMark';
import { useInputScroll } from './inputScroll';
import type { LoginFormValue } from './loginForm';
import { getLoginLayoutMetrics } from './loginLayout';
import { MemberForm } from './MemberForm';

interface WelcomeFormProps {
  /**
   * Locks sign-up, both toggles, the links and the member form together, so nobody leaves for
   * another way in while a login is running.
   */
  busy: boolean;
  /**
   * Empty when there is nothing to say; the alert and the scrolling below both go by that.
   */
  message: string;
  formValue: LoginFormValue;
  onFormChange(change: Partial<LoginFormValue>): void;
  /**
   * Takes no credentials, since the parent already holds them as formValue.
   */
  onPasswordLogin(): void;
  /** The stored password was refused: the member has to type it. */
  requirePasswordEntry: boolean;
  quickStartLabel: string;
  onKakao(): void;
  /** Opens the other ways to log in, as when a Kakao member has to log in anew. */
  showOtherMethods: boolean;
  /** Warns that nothing earned here counts. */
  testMode?: boolean;
}

/** The first page that anybody sees. */
export function WelcomeForm(props: WelcomeFormProps) {
  const { busy, message, requirePasswordEntry, showOtherMethods } = props;
  const navigation = useNavigation();
  const insets = useSafeAreaInsets();
  const window = useWindowDimensions();
  // Judges the height left between the insets. A window of 844 with insets of 47 and 34 leaves 763
  // and is compact; one of 900 leaves 819 and is not, and neither is exactly 780.
  const isCompact = window.height - insets.top - insets.bottom < 780;
  // Goes by width alone, apart from isCompact. A tablet gets the brand panel beside the form, a
  // narrower window the brand block above it, never both.
  const { isTablet } = getLoginLayoutMetrics(window.width);
  // Closing the form unmounts MemberForm, which forgets whether the password was shown. The typed
  // text survives, because the parent holds it.
  const [isMemberFormOpen, setMemberFormOpen] = useState(true);
  const [areOthersOpen, setOthersOpen] = useState(false);
  // The hook measures through the ref in scrollProps and learns the offset from its onScroll.
  // Replacing either one after the spread would leave it scrolling from stale numbers or not at
  // all.
  const { scrollProps, follow } = useInputScroll();

  // Runs on mount and when the flag changes, so the member may fold the form again while the flag
  // stays true. It opens anew only after the flag has gone to false and back.
  useEffect(() => {
    if (requirePasswordEntry) setMemberFormOpen(true);
  }, [requirePasswordEntry]);

  // Opens the group under the same rule, though the group is drawn only where isKakaoThere says
  // so.
  useEffect(() => {
    if (showOtherMethods) setOthersOpen(true);
  }, [showOtherMethods]);

  // On a low window both stand below its edge.
  useEffect(() => {
    // Runs after the render that added the message or the group, so the end it scrolls to includes
    // them. The condition keeps the page still when a message is cleared and the group is closed,
    // but folding the group while a message stands scrolls down too. The ref is the same object on
    // every render and needs no place in the dependencies.
    if (message || areOthersOpen) scrollProps.ref.current?.scrollToEnd();
  }, [message, areOthersOpen]);

  return (
    <View style={styles.page}>
      {isTablet && <BrandPanel />}
      <AboveKeyboard style={styles.pane}>
        <ScrollView
          {...scrollProps}
          contentContainerStyle={[styles.content, { paddingTop: insets.top + 24, paddingBottom: insets.bottom + 24 }]}
        >
          <View style={[styles.column, isCompact && styles.columnCompact]}>
            {!isTablet && <BrandBlock isCompact={isCompact} />}
            <View style={styles.brand}>
              <Text accessibilityRole="header" aria-level={1} style={styles.title}>
                가까운 혜택을 만나요
              </Text>
              <Text style={styles.text}>내 휴대폰 번호로 간편하게</Text>
            </View>

            <AuthCta
              testID="preview-login-phone-entry"
              accessibilityLabel="휴대폰 번호로 가입하기"
              disabled={busy}
              style={[styles.signup, { minHeight: isCompact ? 48 : 58 }]}
              variant="quiet"
              onPress={() => navigation.navigate('PhoneSignUp')}
            >
              {(color) => (
                <>
                  <Icon name="smartphone" size={20} color={color} />
                  <Text style={[styles.signupText, { color }]}>
                    {busy ? '잠시만 기다려 주세요…' : '휴대폰 번호로 가입하기'}
                  </Text>
                </>
              )}
            </AuthCta>

            <Toggle
              testID="preview-login-info"
              text="이미 회원이신가요? 휴대폰으로 로그인"
              isOpen={isMemberFormOpen}
              disabled={busy}
              onPress={() => setMemberFormOpen(!isMemberFormOpen)}
            />
            {isMemberFormOpen && (
              <MemberForm
                value={props.formValue}
                busy={busy}
                isCompact={isCompact}
                quickStartLabel={props.quickStartLabel}
                onChange={props.onFormChange}
                onSubmit={props.onPasswordLogin}
                onFocusInput={follow}
              />
            )}
            {message !== '' && (
              <Text accessibilityRole="alert" style={styles.message}>
                {message}
              </Text>
            )}

            <View style={styles.recovery}>
              <TextLink
                text={isMemberFormOpen ? '아이디 찾기' : '휴대폰 번호 찾기'}
                disabled={busy}
                onPress={() => navigation.navigate('IdSearch')}
              />
              <View style={styles.divider} />
              <TextLink
                text={isMemberFormOpen ? '비밀번호 재설정' : '비밀번호 찾기'}
                disabled={busy}
                onPress={() => {
                  // The form holds the number as it was typed, so it is normalised here before the
                  // reset page gets it. Nothing checks that it is complete: an untouched form
                  // still opens that page.
                  const phone = normalizePhone(props.formValue.phoneLoginId);
                  navigation.navigate('AuthForPasswordReset', { phone });
                }}
              />
            </View>

            {isKakaoThere() && (
              <Toggle
                text="다른 방법으로 로그인"
                isOpen={areOthersOpen}
                disabled={busy}
                onPress={() => setOthersOpen(!areOthersOpen)}
              />
            )}
            {isKakaoThere() && areOthersOpen && (
              <View style={styles.others}>
                <KakaoLoginButton busy={busy} onPress={props.onKakao} />
                <View
                  accessibilityRole="button"
                  accessibilityLabel="Google로 시작하기, 준비 중"
                  accessibilityState={{ disabled: true }}
                  testID="preview-login-google"
                  style={styles.google}
                >
                  <GoogleMark />
                  <Text style={styles.googleText}>구글로 시작하기</Text>
                  <Text style={styles.badge}>준비 중</Text>
                </View>
              </View>
            )}
            {props.testMode && (
              <Text style={[styles.text, styles.testMode]}>테스트 환경입니다. 적립 결과는 테스트용으로 표시돼요.</Text>
            )}
          </View>
        </ScrollView>
      </AboveKeyboard>
    </View>
  );
}

/**
 * Whatever is not text or isOpen is spread onto HighlightPressable, so a name added here has to be
 * one that it knows.
 */
interface ToggleProps {
  text: string;
  isOpen: boolean;
  disabled: boolean;
  onPress(): void;
  testID?: string;
}

/**
 * Holds no open state of its own: the arrow and aria-expanded follow isOpen, and the caller has to
 * flip it in onPress.
 */
function Toggle({ text, isOpen, ...press }: ToggleProps) {
  return (
    <HighlightPressable {...press} aria-expanded={isOpen} opacity={0.6} style={styles.toggle}>
      <Text style={styles.toggleText}>{text}</Text>
      <Icon name={isOpen ? 'expand-less' : 'expand-more'} size={20} color={colors.secondary} />
    </HighlightPressable>
  );
}

/**
 * The role comes after the spread, so a caller can't turn the link into something else by
 * accident.
 */
function TextLink({ text, ...press }: { text: string; disabled: boolean; onPress(): void }) {
  return (
    <HighlightPressable {...press} accessibilityRole="link" opacity={0.6} style={styles.link}>
      <Text style={styles.linkText}>{text}</Text>
    </HighlightPressable>
  );
}

const { colors } = QUILLORA_TOKENS;

/**
 * Later entries win in a style array: columnCompact placed after column changes the gap from 16 to
 * 10 and leaves the width alone.
 */
const styles = StyleSheet.create({
  page: { flex: 1, flexDirection: 'row', backgroundColor: colors.surface },
  pane: { flex: 1.5 },
  content: { flexGrow: 1, justifyContent: 'center', alignItems: 'center', paddingHorizontal: 24 },
  column: { width: '100%', maxWidth: 420, gap: 16 },
  columnCompact: { gap: 10 },
  brand: { alignItems: 'center' },
  title: { fontSize: 26, fontWeight: '800', letterSpacing: -0.5, color: colors.ink },
  text: { fontSize: 14, lineHeight: 20, color: colors.secondary },
  testMode: { textAlign: 'center' },
  signup: { flexDirection: 'row', gap: 8, borderRadius: 14, alignItems: 'center', justifyContent: 'center' },
  signupText: { fontSize: 17, fontWeight: '700' },
  toggle: { flexDirection: 'row', gap: 4, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  toggleText: { fontSize: 14, color: colors.secondary },
  message: {
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderRadius: 12,
    backgroundColor: colors.brandSurface,
    fontSize: 14,
    lineHeight: 20,
    color: colors.accentText,
  },
  recovery: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  divider: { width: 1, height: 12, backgroundColor: colors.border },
  link: { minHeight: 44, paddingHorizontal: 16, justifyContent: 'center' },
  linkText: { fontSize: 14, color: colors.secondary },
  others: { gap: 10 },
  google: {
    height: 52,
    flexDirection: 'row',
    gap: 8,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 14,
  },
  googleText: { fontSize: 16, fontWeight: '600', color: colors.muted },
  badge: {
    paddingVertical: 2,
    paddingHorizontal: 8,
    borderRadius: 999,
    overflow: 'hidden',
    backgroundColor: colors.disabledSurface,
    fontSize: 12,
    color: colors.secondary,
  },
});
