import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAtomValue } from '@/core/atoms/hooks';
import { emailState, idState, isPhotoState, nicknameState, phoneNumberState } from '@/core/atoms/member';
import { isPlaceholderMail } from '@/core/text/mailAndWeb';
import { formatPhoneDisplay } from '@/core/text/phoneNumbers';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { ProfileImage } from '@/ui/controls/ProfileImage';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { StatusChip, SurfaceCard } from '@/ui/workspaceKit/cards';

function contactLine(phone: string, mail: string): string {
  const shownMail = isPlaceholderMail(mail.trim()) ? '' : mail.trim();
  return formatPhoneDisplay(phone) || shownMail || '계정 정보를 확인하세요';
}

interface AccountCardProps {
  isAdvertiser: boolean;
  userLogOut: () => Promise<void>;
}

/** Who is logged in, the way to their account, and the way out. */
export function AccountCard({ isAdvertiser, userLogOut }: AccountCardProps) {
  const navigation = useNavigation();
  const id = useAtomValue(idState);
  const hasPhoto = useAtomValue(isPhotoState) !== '';
  const nickname = useAtomValue(nicknameState).trim() || '회원';
  const contact = contactLine(useAtomValue(phoneNumberState), useAtomValue(emailState));
  const [isAsking, setIsAsking] = useState(false);
  return (
    <SurfaceCard>
      <HighlightPressable
        accessibilityLabel="내 계정 정보 관리"
        opacity={0.6}
        style={styles.row}
        onPress={() => navigation.navigate('AccountInfoManage')}
      >
        <ProfileImage imageUri={String(id)} isNullPhoto={!hasPhoto} style={styles.photo} />
        <View style={styles.texts}>
          <Text numberOfLines={2} style={styles.name}>{`${nickname}님`}</Text>
          <Text style={styles.text}>{contact}</Text>
        </View>
        <Icon name="chevron-right" color={colors.muted} />
      </HighlightPressable>
      <View style={[styles.row, styles.foot]}>
        <View>
          <StatusChip label={isAdvertiser ? '광고주 회원' : '일반 회원'} tone={isAdvertiser ? 'ai' : 'neutral'} />
        </View>
        <HighlightPressable
          accessibilityLabel="로그아웃"
          opacity={0.6}
          style={styles.logout}
          onPress={() => setIsAsking(true)}
        >
          <Text style={styles.logoutText}>로그아웃</Text>
        </HighlightPressable>
      </View>
      {isAsking && <LogoutQuestion userLogOut={userLogOut} onCancel={() => setIsAsking(false)} />}
    </SurfaceCard>
  );
}

interface LogoutQuestionProps {
  userLogOut: () => Promise<void>;
  onCancel: () => void;
}

function LogoutQuestion({ userLogOut, onCancel }: LogoutQuestionProps) {
  const [state, setState] = useState<'asking' | 'busy' | 'failed'>('asking');
  const isBusy = state === 'busy';
  const logOut = () => {
    setState('busy');
    userLogOut().catch(() => setState('failed'));
  };
  return (
    <View style={styles.question}>
      <Text role="heading" aria-live="polite" style={styles.title}>
        로그아웃하시겠어요?
      </Text>
      <Text style={styles.text}>이 기기의 로그인 정보만 삭제됩니다. 이벤트 임시 저장 내용은 유지됩니다.</Text>
      {state === 'failed' && (
        <Text aria-live="polite" style={styles.failure}>
          로그아웃하지 못했습니다. 다시 시도해 주세요.
        </Text>
      )}
      <View style={styles.row}>
        <HighlightPressable
          accessibilityLabel="로그아웃 취소"
          disabled={isBusy}
          opacity={0.6}
          style={styles.answer}
          onPress={onCancel}
        >
          <Text style={styles.logoutText}>취소</Text>
        </HighlightPressable>
        <HighlightPressable
          accessibilityLabel="로그아웃 확인"
          disabled={isBusy}
          opacity={0.6}
          style={[styles.answer, styles.yes]}
          onPress={logOut}
        >
          <Text style={styles.yesText}>{isBusy ? '로그아웃 중...' : '로그아웃'}</Text>
        </HighlightPressable>
      </View>
    </View>
  );
}

const { colors, layout, spacing } = QUILLORA_TOKENS;

const button = {
  minHeight: layout.touchTarget,
  alignItems: 'center',
  justifyContent: 'center',
  paddingHorizontal: 14,
  borderWidth: 1,
  borderColor: colors.border,
  borderRadius: 14,
} as const;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  foot: { justifyContent: 'space-between' },
  photo: { width: 56, height: 56, borderRadius: 20 },
  texts: { flex: 1 },
  name: { fontSize: 18, lineHeight: 26, fontWeight: '800', color: colors.ink },
  title: { fontSize: 16, lineHeight: 24, fontWeight: '800', color: colors.ink },
  text: { fontSize: 14, lineHeight: 21, color: colors.secondary },
  logout: button,
  logoutText: { fontSize: 14, fontWeight: '700', color: colors.secondary },
  question: { gap: spacing.md, padding: spacing.lg, borderRadius: 16, backgroundColor: colors.background },
  failure: { fontSize: 14, lineHeight: 21, color: colors.danger },
  answer: { ...button, flex: 1, backgroundColor: colors.surface },
  yes: { borderColor: colors.danger, backgroundColor: colors.danger },
  yesText: { fontSize: 14, fontWeight: '700', color: '#fff' },
});
