import { StyleSheet } from 'react-native';
import { AuthCta } from '@/auth/login/AuthCta';
import Svg, { Path } from '@/platform/svg';
import { Text } from '@/ui/controls/Text';

export function KakaoLoginButton({ busy, onPress }: { busy: boolean; onPress(): void }) {
  return (
    <AuthCta
      variant="kakao"
      testID="preview-login-kakao"
      accessibilityLabel="카카오로 로그인"
      disabled={busy}
      style={styles.button}
      onPress={() => onPress()}
    >
      {(color) => (
        <>
          <Svg width={22} height={22} viewBox="0 0 24 24" aria-hidden>
            <Path
              fill={color}
              d="M12 3.5c-5.2 0-9.5 3.3-9.5 7.4 0 2.7 1.8 5 4.5 6.3l-.9 3.4c-.1.4.3.7.6.5l4-2.7 1.3.1c5.2 0 9.5-3.4 9.5-7.6S17.2 3.5 12 3.5Z"
            />
          </Svg>
          <Text style={[styles.text, { color }]}>카카오톡으로 시작하기</Text>
        </>
      )}
    </AuthCta>
  );
}

const styles = StyleSheet.create({
  button: {
    height: 52,
    flexDirection: 'row',
    gap: 8,
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
  },
  text: { fontSize: 16, fontWeight: '700' },
});
