import { StyleSheet } from 'react-native';
import { tell } from '@/core/notice';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useOnceAtATime } from '@/ui/useOnce';

/** The server has ten seconds to confirm a logout: until then the button says that it was heard. */
export function LogoutButton({ userLogOut }: { userLogOut: () => Promise<void> }) {
  const [logOut, isBusy] = useOnceAtATime(() =>
    userLogOut().catch(() => {
      void tell('로그아웃하지 못했어요', '이 기기의 로그인 정보를 지우지 못했습니다. 다시 시도해 주세요.');
    }),
  );

  return (
    <HighlightPressable
      accessibilityLabel="로그아웃"
      disabled={isBusy}
      opacity={0.7}
      style={styles.button}
      onPress={logOut}
    >
      <Icon name="logout" size={20} color={colors.danger} />
      <Text style={styles.text}>{isBusy ? '로그아웃 중…' : '로그아웃'}</Text>
    </HighlightPressable>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    minHeight: 52,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 20,
    backgroundColor: colors.surface,
  },
  text: { fontSize: 16, fontWeight: '700', color: colors.danger },
});
