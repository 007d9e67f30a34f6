import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState } from '@/core/atoms/member';
import { AGENCY_COMMISSION_PERCENT } from '@/core/constants/adPackages';
import { useAnswer } from '@/core/loading';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import type { Destination } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { pageColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { CardGrid } from '@/ui/workspaceKit/CardGrid';
import type { MaterialIcon } from '@/ui/workspaceKit/PrimaryCTA';
import { AdvertiserAgencyPanel } from './agency/AdvertiserAgencyPanel';
import type { AgencyAdapter } from './agency/agencyCommission';
import { DarkHero } from './DarkHero';
import { LogoutButton } from './LogoutButton';
import { loadOwnPromotion } from './runningEvents';

interface SettingsRow {
  icon: MaterialIcon;
  title: string;
  text: string;
  /** The agency has a panel of its own in place of a screen. */
  open: Destination | 'agency';
}

interface SettingsSection {
  title: string;
  text: string;
  rows: SettingsRow[];
}

const SECTIONS: SettingsSection[] = [
  {
    title: '사업장 · 운영 관리',
    text: '등록 정보와 현재 계정의 운영 기록을 확인해요.',
    rows: [
      {
        icon: 'storefront',
        title: '사업장 정보',
        text: '회사명·주소·연락처 조회와 수정',
        open: ['AdvertiserManage', { editStoreInfo: true }],
      },
      {
        icon: 'point-of-sale',
        title: '내 주문판(키오스크)',
        text: '메뉴·사진·생성 기록을 검수하고 관리',
        open: ['MerchantKioskPreview', { source: 'advertiser_settings' }],
      },
      {
        icon: 'event-note',
        title: '이벤트 기록',
        text: '초안·신청·심사 상태를 조회하고 수정',
        open: ['MyRewardMarketList'],
      },
      {
        icon: 'business',
        title: '내 광고대행사',
        text: `패키지 결제액 기준 ${AGENCY_COMMISSION_PERCENT}% · 지급 상태 별도 확인`,
        open: 'agency',
      },
      {
        icon: 'credit-card',
        title: '인센티브 광고 패키지',
        text: '패키지·결제 조건 확인 · 자동 결제 없음',
        open: ['AdCostCharge'],
      },
    ],
  },
  {
    title: '계정 · 알림',
    text: '내 정보와 알림 설정을 직접 선택해요.',
    rows: [
      { icon: 'manage-accounts', title: '내 계정 정보', text: '프로필 확인과 수정', open: ['MyProfile'] },
      { icon: 'notifications-none', title: '알림 설정', text: '앱 알림 설정 화면 열기', open: ['NoticeSetting'] },
    ],
  },
  {
    title: '도움말 · 약관',
    text: '필요할 때 쉽게 찾아보세요.',
    rows: [
      { icon: 'help-outline', title: '고객센터', text: '이용 문의와 도움말', open: ['ServiceCenter'] },
      {
        icon: 'description',
        title: '이용약관 · 개인정보정책',
        text: '서비스 약관과 개인정보 처리 안내',
        open: ['TermAndPolicy'],
      },
    ],
  },
];

interface AdvertiserSettingsHubProps {
  registered?: boolean;
  onStartAdvertiser?: () => void;
  userLogOut?: () => Promise<void>;
  agencyAdapter?: AgencyAdapter;
}

/** Everything that an advertiser can look up or set, on one page. */
export function AdvertiserSettingsHub(props: AdvertiserSettingsHubProps) {
  const { registered = false, onStartAdvertiser, userLogOut, agencyAdapter } = props;
  const navigation = useNavigation();
  const ownerId = useAtomValue(idState);
  const { width } = useWindowDimensions();
  const [isAgencyOpen, setIsAgencyOpen] = useState(false);
  const [promotion] = useAnswer(registered ? null : 'promotion', loadOwnPromotion);
  const open = (target: SettingsRow['open']) => {
    if (target === 'agency') return setIsAgencyOpen(true);
    const [route, params] = target;
    navigation.navigate(route, params);
  };
  return (
    <ScrollView
      testID="advertiser-settings-hub"
      contentContainerStyle={[styles.content, { paddingVertical: width >= 700 ? spacing.xl : spacing.lg }]}
    >
      <DarkHero
        eyebrow="QUILLORA BUSINESS"
        title="광고주 설정"
        text={'내 사업장부터 계정까지,\n필요한 설정을 한곳에서.'}
        isConfirmed={registered || Boolean(promotion)}
        status={
          registered
            ? '등록 상태 확인됨 · 승인 여부는 관리 화면에서 확인'
            : promotion
              ? '후보자는 매장을 등록하지 않아도 됩니다'
              : '등록 상태 확인 필요 · 기존 기록을 먼저 조회하세요'
        }
      />
      {!registered && promotion === null && <UnconfirmedNotice onStartAdvertiser={onStartAdvertiser} />}
      <CardGrid wideFrom={900} cardWidth="48%">
        {SECTIONS.map((section) => (
          <Section
            key={section.title}
            {...section}
            rows={section.rows.filter((row) => row.open !== 'agency' || agencyAdapter)}
            onOpen={open}
          />
        ))}
      </CardGrid>
      <Text style={styles.note}>
        현재 로그인 계정의 기록만 확인합니다. 조회·수정·신청·승인·정산은 각각 별도 과정입니다.
      </Text>
      {userLogOut && <LogoutButton userLogOut={userLogOut} />}
      <AdvertiserAgencyPanel
        visible={isAgencyOpen}
        ownerId={ownerId}
        adapter={agencyAdapter}
        onClose={() => setIsAgencyOpen(false)}
      />
    </ScrollView>
  );
}

function UnconfirmedNotice({ onStartAdvertiser }: Pick<AdvertiserSettingsHubProps, 'onStartAdvertiser'>) {
  return (
    <View style={styles.notice}>
      <Text style={styles.noticeTitle}>등록 정보가 아직 확인되지 않았어요</Text>
      <Text style={styles.noticeText}>
        조회 실패와 미등록은 다를 수 있어요. 새로 등록하기 전에 사업장 정보에서 기존 기록을 확인하세요.
      </Text>
      {onStartAdvertiser && (
        <HighlightPressable opacity={0.6} style={styles.noticeButton} onPress={onStartAdvertiser}>
          <Text style={styles.noticeTitle}>광고주 등록 이어가기 →</Text>
        </HighlightPressable>
      )}
    </View>
  );
}

interface SectionProps extends SettingsSection {
  onOpen: (target: SettingsRow['open']) => void;
}

function Section({ title, text, rows, onOpen }: SectionProps) {
  return (
    <View style={styles.section}>
      <View style={styles.sectionTop}>
        <Text accessibilityRole="header" style={styles.sectionTitle}>
          {title}
        </Text>
        <Text style={styles.text}>{text}</Text>
      </View>
      {rows.map((row) => (
        <HighlightPressable
          key={row.title}
          accessibilityLabel={row.title}
          highlightColor={colors.aiSurface}
          style={styles.row}
          onPress={() => onOpen(row.open)}
        >
          <View style={styles.tile}>
            <Icon name={row.icon} size={22} color="#55449B" />
          </View>
          <View style={styles.rowText}>
            <Text style={styles.rowTitle}>{row.title}</Text>
            <Text style={styles.text}>{row.text}</Text>
          </View>
          <Icon name="chevron-right" color={colors.muted} />
        </HighlightPressable>
      ))}
    </View>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;
const AMBER = '#765500';

const styles = StyleSheet.create({
  content: { ...pageColumn, gap: spacing.lg },
  notice: { gap: 4, padding: spacing.lg, borderRadius: 20, backgroundColor: colors.warningSurface },
  noticeTitle: { fontSize: 15, lineHeight: 23, fontWeight: '800', color: AMBER },
  noticeText: { fontSize: 14, lineHeight: 21, color: AMBER },
  noticeButton: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: 44 },

  section: {
    overflow: 'hidden',
    paddingVertical: spacing.md,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  sectionTop: { padding: spacing.lg, paddingTop: spacing.sm },
  sectionTitle: { fontSize: 18, lineHeight: 26, fontWeight: '800', color: colors.ink },
  text: { marginTop: 2, fontSize: 14, lineHeight: 21, color: colors.secondary },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 64,
    paddingHorizontal: spacing.lg,
    paddingVertical: 10,
  },
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 44,
    height: 44,
    borderRadius: 14,
    backgroundColor: colors.aiSurface,
  },
  rowText: { flex: 1 },
  rowTitle: { fontSize: 16, lineHeight: 24, fontWeight: '700', color: colors.ink },
  note: { fontSize: 13, lineHeight: 20, color: colors.secondary },
});
