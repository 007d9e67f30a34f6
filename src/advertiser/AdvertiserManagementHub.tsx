import { type ReactNode, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState } from '@/core/atoms/member';
import { AGENCY_COMMISSION_PERCENT } from '@/core/constants/adPackages';
import { useAskOnReturn } from '@/core/loading';
import { type ComposerHandle, FriendMessageComposer } from '@/messages/composer/FriendMessageComposer';
import { Fold } from '@/ui/controls/Fold';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { LineButton } from '@/ui/controls/LineButton';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import type { RouteName } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { pageColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { CardGrid } from '@/ui/workspaceKit/CardGrid';
import { SurfaceCard } from '@/ui/workspaceKit/cards';
import { type MaterialIcon, PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';
import { AdvertiserAgencyPanel } from './agency/AdvertiserAgencyPanel';
import type { AgencyAdapter } from './agency/agencyCommission';
import { CandidateLine } from './CandidateLine';
import { DarkHero } from './DarkHero';
import { draftPanel } from './draftPanel';
import { InviteBenefitPanel } from './InviteBenefitPanel';
import { findNextStep, type NextStep, nextStepState } from './nextStep';
import { MerchantArrivalAlerts } from './orders/MerchantArrivalAlerts';
import { MerchantOperationsPanel } from './orders/MerchantOperationsPanel';
import type { MerchantOperationsAdapter } from './orders/operations';

interface AdvertiserManagementHubProps {
  /** The store's registration is confirmed. */
  registered: boolean;
  onStartAdvertiser: () => void;
  openOrderboard: () => void;
  addEvent: () => void;
  /** Tells of orders, reservations and deliveries: without it nothing here speaks of them. */
  operationsAdapter?: MerchantOperationsAdapter;
  /** The same for the owner's agency. */
  agencyAdapter?: AgencyAdapter;
  /** Friends who were invited get something for taking part. */
  paysInvitedFriends?: boolean;
}

const { colors, spacing } = QUILLORA_TOKENS;
const BLUE = '#174EA6';

/** What an advertiser keeps, with the screen that shows it. */
const RECORDS = [
  {
    number: '01',
    icon: 'storefront',
    accent: BLUE,
    title: '내 가게 알려주기',
    text: '가게 이름과 연락처를 확인해요.',
    manage: '가게 정보 보기 · 고치기',
    route: 'AdvertiserManage',
    create: '가게 등록하기',
  },
  {
    number: '02',
    icon: 'point-of-sale',
    accent: '#673AB7',
    title: '내 주문판 만들기',
    text: '팔 상품과 사진을 확인해요.',
    manage: '내 주문판 보기 · 고치기',
    route: 'MerchantKioskPreview',
    create: '새 주문판 만들기',
  },
  {
    number: '03',
    icon: 'event-note',
    accent: colors.accentText,
    title: '내 이벤트 알리기',
    text: '만든 이벤트와 승인 상태를 확인해요.',
    manage: '내 이벤트 보기 · 고치기',
    route: 'MyRewardMarketList',
    create: '새 이벤트 만들기',
  },
] as const;

/** Each number stays on the line of its words. */
const STEPS_TEXT = '① 가게 정보 → ② 주문판 → ③ 이벤트 → ④ 친구에게 알림'.replaceAll(
  /([①-⑤]|가게|친구에게|초대) /g,
  '$1\u00a0',
);

const NEXT_STEPS: Record<NextStep, string> = {
  board: '주문판 만들러 가기',
  event: '이벤트 만들러 가기',
  review: '이벤트 심사 상태 보기',
  notice: '친구에게 알리러 가기',
  search: '내 주문판 보기 · 고치기',
};

/** Leads a merchant from an empty shop to the first guests, one step after another. */
export function AdvertiserManagementHub(props: AdvertiserManagementHubProps) {
  const { registered, onStartAdvertiser, openOrderboard, addEvent, operationsAdapter, agencyAdapter } = props;
  const { paysInvitedFriends = false } = props;
  const composer = useRef<ComposerHandle>(null);
  const nextStep = useAtomValue(nextStepState);
  useAskOnReturn(String(registered), () => registered && void findNextStep());
  const navigation = useNavigation();
  const DraftPanel = draftPanel();
  const ownerId = useAtomValue(idState);
  const [isBoardOpen, setIsBoardOpen] = useState(false);
  const [isAgencyOpen, setIsAgencyOpen] = useState(false);
  const open = (route: RouteName) => navigation.navigate(route, { source: 'advertiser_home_management' });
  const starters = { '01': registered ? null : onStartAdvertiser, '02': openOrderboard, '03': addEvent };
  const goOn: Record<NextStep, () => void> = {
    board: openOrderboard,
    event: addEvent,
    review: () => open('MyRewardMarketList'),
    notice: () => composer.current?.open(),
    search: () => open('MerchantKioskPreview'),
  };
  return (
    <ScrollView testID="tab-advertiser-home" contentContainerStyle={styles.content}>
      <DarkHero
        eyebrow="퀼로라 · 내 가게"
        title="하나씩, 쉽게 시작해요"
        text={paysInvitedFriends ? `${STEPS_TEXT} → ⑤ 초대\u00a0혜택` : STEPS_TEXT}
        isConfirmed={registered}
        status={registered ? '가게 등록이 확인됐어요' : '가게 등록 여부를 먼저 확인해 주세요'}
      >
        {registered && nextStep ? (
          <PrimaryCTA label={NEXT_STEPS[nextStep]} onPress={goOn[nextStep]} />
        ) : registered ? (
          <PrimaryCTA disabled icon="hourglass-empty" label="불러오는 중…" onPress={() => {}} />
        ) : (
          <PrimaryCTA label="가게 정보 확인하기" onPress={() => open('AdvertiserManage')} />
        )}
      </DarkHero>
      {!registered && <CandidateLine onPress={() => navigation.navigate('ElectionList')} />}

      <CardGrid wideFrom={720} cardWidth={paysInvitedFriends ? '30%' : '45%'}>
        {RECORDS.map((card) => (
          <StepCard key={card.number} {...card}>
            <LineButton
              testID={`advertiser-manage-${card.number}`}
              text={card.manage}
              onPress={() => open(card.route)}
            />
            <Starter text={card.create} onPress={starters[card.number]} />
          </StepCard>
        ))}
        <StepCard
          number="04"
          icon="campaign"
          accent={BLUE}
          title="친구에게 알림 만들기"
          text="이벤트·공지·지금 소식을 말해 주세요."
        >
          <FriendMessageComposer ref={composer} triggerLabel="알림 만들어 주세요" initialPurpose="notice" />
          <Text style={styles.text}>문장 준비 → 친구 선택 → 확인하고 보내기</Text>
        </StepCard>
        {paysInvitedFriends && (
          <StepCard
            number="05"
            icon="card-giftcard"
            accent="#116149"
            title="초대받은 친구에게 혜택"
            text="친구가 실제 참여하면, 한 번 더 챙겨줘요."
          >
            <InviteBenefitPanel />
          </StepCard>
        )}
      </CardGrid>

      {DraftPanel && <DraftPanel />}

      {operationsAdapter && (
        <MerchantArrivalAlerts ownerId={ownerId} adapter={operationsAdapter} onOpen={() => setIsBoardOpen(true)} />
      )}

      {(operationsAdapter || agencyAdapter) && (
        <View style={styles.more}>
          <Fold title="더 필요한 기능 · 주문 / 대행사">
            <View style={styles.moreButtons}>
              {operationsAdapter && (
                <PrimaryCTA
                  secondary
                  icon="dashboard"
                  label="주문 · 예약 · 배달 보기"
                  onPress={() => setIsBoardOpen(true)}
                />
              )}
              {agencyAdapter && (
                <PrimaryCTA
                  secondary
                  icon="business"
                  label={`내 광고대행사 · 수수료 ${AGENCY_COMMISSION_PERCENT}%`}
                  onPress={() => setIsAgencyOpen(true)}
                />
              )}
            </View>
          </Fold>
        </View>
      )}
      <Text style={styles.note}>현재 계정의 기록만 보여요. 이벤트는 신청 후 승인을 받아야 공개돼요.</Text>

      <MerchantOperationsPanel
        visible={isBoardOpen}
        adapter={operationsAdapter}
        onClose={() => setIsBoardOpen(false)}
      />
      <AdvertiserAgencyPanel
        visible={isAgencyOpen}
        ownerId={ownerId}
        adapter={agencyAdapter}
        onClose={() => setIsAgencyOpen(false)}
      />
    </ScrollView>
  );
}

/** Nobody registers a second shop. */
const Starter = ({ text, onPress }: { text: string; onPress: (() => void) | null }) =>
  onPress && (
    <HighlightPressable accessibilityLabel={text} opacity={0.6} style={styles.secondButton} onPress={onPress}>
      <Icon name="add" size={20} color={colors.secondary} />
      <Text style={styles.secondButtonText}>{text}</Text>
    </HighlightPressable>
  );

interface StepCardProps {
  number: string;
  icon: MaterialIcon;
  accent: string;
  title: string;
  text: string;
  children: ReactNode;
}

function StepCard({ number, icon, accent, title, text, children }: StepCardProps) {
  return (
    <SurfaceCard style={styles.card}>
      <View style={styles.cardTop}>
        <Text style={[styles.number, { color: accent }]}>{number}</Text>
        <Icon name={icon} size={28} color={accent} />
      </View>
      <View style={styles.cardText}>
        <Text accessibilityRole="header" style={styles.cardTitle}>
          {title}
        </Text>
        <Text style={styles.text}>{text}</Text>
      </View>
      {children}
    </SurfaceCard>
  );
}

const styles = StyleSheet.create({
  content: {
    ...pageColumn,
    gap: spacing.lg,
    paddingTop: spacing.lg,
    paddingBottom: 40,
  },
  card: { flexGrow: 1 },
  cardTop: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  number: { fontSize: 22, fontWeight: '900' },
  cardText: { flexGrow: 1, gap: 4 },
  cardTitle: { fontSize: 20, lineHeight: 29, fontWeight: '800', color: colors.ink },
  text: { fontSize: 15, lineHeight: 23, color: colors.secondary },
  secondButton: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    minHeight: 48,
    marginTop: -8,
    marginBottom: -12,
  },
  secondButtonText: { fontSize: 15, fontWeight: '700', color: colors.secondary },
  more: {
    paddingHorizontal: spacing.xl,
    paddingVertical: 6,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 20,
    backgroundColor: colors.surface,
  },
  moreButtons: { gap: spacing.md, paddingTop: spacing.sm, paddingBottom: spacing.lg },
  note: { fontSize: 13, lineHeight: 20, textAlign: 'center', color: colors.secondary },
});
