import { StyleSheet, View } from 'react-native';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState, nicknameState, pointState } from '@/core/atoms/member';
import { thousandsSeparator } from '@/core/values/money';
import { LogoutButton } from '@/settings/LogoutButton';
import { maskIdentity } from '@/settings/maskIdentity';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { CardGrid } from '@/ui/workspaceKit/CardGrid';
import { StatusChip, SurfaceCard } from '@/ui/workspaceKit/cards';
import { PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';
import { ResponsiveScreen, ScreenHeader } from '@/ui/workspaceKit/pages';

// No tab bar offers "이벤트 등록" and "키오스크" at present.

const REGISTRATION_STEPS = ['등록 유형', '혜택·대상', '기간·지역', '검수·게시'];

export function EventRegistrationTab() {
  const navigation = useNavigation();
  return (
    <ResponsiveScreen testID="tab-event-registration">
      <ScreenHeader
        eyebrow="CAMPAIGN"
        title="이벤트 등록"
        description="저장된 초안에서 이어서 시작하거나 새 이벤트를 만들 수 있어요."
      />
      <SurfaceCard>
        <View style={styles.steps}>
          {REGISTRATION_STEPS.map((step, index) => (
            <View key={step} style={styles.step}>
              <View style={[styles.circle, index === 0 && styles.current]}>
                <Text style={[styles.number, index === 0 && styles.onBrand]}>{index + 1}</Text>
              </View>
              <Text style={styles.label}>{step}</Text>
            </View>
          ))}
        </View>
        <PrimaryCTA
          icon="event-note"
          label="EventAdd1 시작"
          onPress={() => navigation.navigate('EventAdd1', { source: 'six_tab_event' })}
        />
      </SurfaceCard>
      <SurfaceCard>
        <StatusChip label="자동 저장" tone="success" />
        <Text style={styles.title}>작성 중인 내용은 안전하게 이어집니다</Text>
        <Text style={styles.text}>화면을 나갔다 돌아와도 마지막 완료 단계와 검수 상태를 복원합니다.</Text>
      </SurfaceCard>
    </ResponsiveScreen>
  );
}

export function KioskTab() {
  const navigation = useNavigation();
  return (
    <ResponsiveScreen testID="tab-kiosk">
      <ScreenHeader
        eyebrow="SMART MENU"
        title="키오스크"
        description="OCR 검수 결과로 매장용 메뉴 초안을 준비해요."
        action={<StatusChip label="검수 후 반영" tone="ai" />}
      />
      <SurfaceCard>
        {/* Nothing counts the drafts yet. */}
        <View style={styles.metrics}>
          <Metric value="—" label="메뉴판 초안" tone="brand" />
          <Metric value="—" label="검수 대기" />
          <Metric value="—" label="대표 메뉴" />
        </View>
        <PrimaryCTA
          icon="point-of-sale"
          label="키오스크 초안 열기"
          onPress={() => navigation.navigate('MerchantKioskPreview', { source: 'six_tab_kiosk' })}
        />
      </SurfaceCard>
      <SurfaceCard>
        <Text style={styles.title}>대표 메뉴 지정</Text>
        <Text style={styles.text}>OCR 후보 중 실제 판매 메뉴를 확인한 뒤 대표 메뉴를 하나 선택합니다.</Text>
        <PrimaryCTA
          secondary
          icon="fact-check"
          label="메뉴 검수 계속하기"
          onPress={() => navigation.navigate('EventAdd0Complete', { source: 'six_tab_kiosk_review' })}
        />
      </SurfaceCard>
    </ResponsiveScreen>
  );
}

export function AccountTab({ userLogOut }: { userLogOut: () => Promise<void> }) {
  const navigation = useNavigation();
  const nickname = useAtomValue(nicknameState);
  const id = useAtomValue(idState);
  const points = useAtomValue(pointState);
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

interface MetricProps {
  value: string;
  label: string;
  tone?: 'default' | 'brand';
}

function Metric({ value, label, tone = 'default' }: MetricProps) {
  return (
    <View style={styles.metric}>
      <Text style={[styles.value, tone === 'brand' && styles.brandValue]}>{value}</Text>
      <Text style={styles.label}>{label}</Text>
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  title: { fontSize: 20, lineHeight: 29, fontWeight: '800', color: colors.ink },
  text: { fontSize: 15, lineHeight: 23, color: colors.secondary },
  label: { fontSize: 13, lineHeight: 20, color: colors.muted },

  steps: { flexDirection: 'row', justifyContent: 'space-between' },
  step: { alignItems: 'center', gap: spacing.xs },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 36,
    height: 36,
    borderRadius: 18,
    backgroundColor: colors.disabledSurface,
  },
  number: { fontSize: 15, fontWeight: '800', color: colors.secondary },
  current: { backgroundColor: colors.brandPrimary },
  onBrand: { color: '#fff' },

  metrics: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.md },
  metric: { flexGrow: 1, minWidth: 100 },
  value: { fontSize: 28, lineHeight: 38, fontWeight: '900', color: colors.ink },
  brandValue: { color: colors.brandPrimary },

  identity: { flexDirection: 'row', alignItems: 'center', gap: spacing.lg },
  avatar: { alignItems: 'center', justifyContent: 'center', width: 56, height: 56, borderRadius: 28 },
  divider: { height: 1, backgroundColor: colors.border },
});
