/*
 * Draws the member's account page from three shared atoms: nickname, id and points. It loads
 * nothing itself, so the page follows whatever other code writes into those atoms. Logging out is
 * left to the function the parent passes in, which goes on unchanged to the logout button, while
 * the two secondary buttons only navigate, to the profile and to the point history.
 */
import { StyleSheet, View } from 'react-native';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState, nicknameState, pointState } from '@/core/atoms/member';
import { thousandsSeparator } from '@/core/values/money';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { Metric } from '@/ui/waiting/Metric';
import { CardGrid } from '@/ui/workspaceKit/CardGrid';
import { SurfaceCard } from '@/ui/workspaceKit/cards';
import { PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';
import { ResponsiveScreen, ScreenHeader } from '@/ui/workspaceKit/pages';
import { LogoutButton } from '../LogoutButton';
import { maskIdentity } from './maskIdentity';

// No tab bar offers it at present.
export function AccountTab({ userLogOut }: { userLogOut: () => Promise<void> }) {
  const navigation = useNavigation();
  const nickname = useAtomValue(nicknameState);
  // Used only where the nickname is empty, and masked just like it before it is shown. The avatar
  // doesn't fall back to the id: without a nickname it takes the first letter of a fixed word.
  const id = useAtomValue(idState);
  const points = useAtomValue(pointState);
  // The avatar spreads the string before it takes the first entry, which goes by code points: a
  // nickname that begins with a simple emoji gives the whole emoji, where plain indexing would
  // give half of a surrogate pair.
  return (
    <ResponsiveScreen testID="tab-account">
      <ScreenHeader
        eyebrow="MY QUILLORA"
        title="내 계정"
        description="계정과 적립 상태를 개인정보 노출 없이 확인해요."
      />
      <SurfaceCard>
        <View style={styles.identity}>
          <View style={[styles.avatar, styles.current]}>
            <Text style={[styles.title, styles.onBrand]}>{[...(nickname || '퀼로라')][0]}</Text>
          </View>
          <View>
            <Text style={styles.title}>{maskIdentity(nickname || id)}</Text>
            <Text style={styles.label}>로그인 계정 · 일부 마스킹</Text>
          </View>
        </View>
        <View style={styles.divider} />
        <Metric value={`${thousandsSeparator(points)} P`} label="현재 포인트" tone="brand" />
      </SurfaceCard>
      <CardGrid>
        <PrimaryCTA
          secondary
          icon="manage-accounts"
          label="내 정보 관리"
          onPress={() => navigation.navigate('MyProfile')}
        />
        <PrimaryCTA
          secondary
          icon="receipt-long"
          label="포인트 내역"
          onPress={() => navigation.navigate('PointHistory')}
        />
      </CardGrid>
      <LogoutButton userLogOut={userLogOut} />
    </ResponsiveScreen>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

/**
 * The avatar's radius of 28 is half of its 56 by 56, which makes it a circle. Change them
 * together.
 */
const styles = StyleSheet.create({
  title: { fontSize: 20, lineHeight: 29, fontWeight: '800', color: colors.ink },
  label: { fontSize: 13, lineHeight: 20, color: colors.muted },
  current: { backgroundColor: colors.accent },
  onBrand: { color: '#fff' },
  identity: { flexDirection: 'row', alignItems: 'center', gap: spacing.lg },
  avatar: { alignItems: 'center', justifyContent: 'center', width: 56, height: 56, borderRadius: 28 },
  divider: { height: 1, backgroundColor: colors.border },
});
