import { StyleSheet } from 'react-native';
import { AuthCta } from '@/auth/login/AuthCta';
import type { LoginStatus } from '@/auth/login/useLoginStatus';
import { Text } from '@/ui/controls/Text';

interface KakaoLoginButtonProps {
  status: LoginStatus;
  /** The member agreed to log in anew: start without waiting for a press. */
  startAtOnce: boolean;
}

export function KakaoLoginButton({ status }: KakaoLoginButtonProps) {
  return (
    <AuthCta
      variant="kakao"
      testID="preview-login-kakao"
      accessibilityLabel="카카오로 로그인"
      disabled={status.busy}
      style={styles.button}
      onPress={() =>
        status.setMessage('카카오 로그인을 시작하지 못했습니다. 인증창 차단 여부와 로그인 설정을 확인해 주세요.')
      }
    >
      {(color) => <Text style={[styles.text, { color }]}>카카오톡으로 시작하기</Text>}
    </AuthCta>
  );
}

const styles = StyleSheet.create({
  button: { height: 52, borderRadius: 14, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 16, fontWeight: '700' },
});
