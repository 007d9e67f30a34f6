import { StyleSheet } from 'react-native';
import UnifiedChatTab from '@/chat/lists/UnifiedChatTab';
import { isAdvertiserState } from '@/core/atoms/advertiser';
import { useAtomValue } from '@/core/atoms/hooks';
import { useAnswer } from '@/core/loading';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { CardGrid } from '@/ui/workspaceKit/CardGrid';
import { AiReviewBanner, DataSourceBadge, StatusChip, SurfaceCard } from '@/ui/workspaceKit/cards';
import { PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';
import { ResponsiveScreen, ScreenHeader } from '@/ui/workspaceKit/pages';
import { AdvertiserManagementHub } from './AdvertiserManagementHub';
import { AdvertiserSettingsHub } from './AdvertiserSettingsHub';
import { CandidatePage } from './CandidatePage';
import { loadOwnPromotion, loadRunningEvents } from './runningEvents';

const useIsApproved = () => useAtomValue(isAdvertiserState) === true;

interface AdvertiserHomeProps {
  /** The server confirmed the member as an advertiser. */
  authorized?: boolean;
  onStartAdvertiser: () => void;
}

export function AdvertiserHome({ authorized = false, onStartAdvertiser }: AdvertiserHomeProps) {
  const navigation = useNavigation();
  const [promotion] = useAnswer(authorized ? null : 'promotion', loadOwnPromotion);
  if (promotion) return <CandidatePage title="선거홍보 관리" {...{ promotion, onStartAdvertiser }} />;
  return (
    <AdvertiserManagementHub
      registered={authorized}
      onStartAdvertiser={onStartAdvertiser}
      openOrderboard={() =>
        navigation.navigate('MerchantKioskPreview', { source: 'advertiser_home_new_menu', view: 'new' })
      }
      addEvent={() =>
        navigation.push('OneClickOnboarding', { from: 'advertiser_home_new_event', mode: 'existing_advertiser_ai' })
      }
    />
  );
}

export function AdvertiserManagementTab() {
  const navigation = useNavigation();
  const isApproved = useIsApproved();
  return (
    <ResponsiveScreen testID="tab-advertiser-management">
      <ScreenHeader
        eyebrow="BUSINESS STUDIO"
        title="광고주 관리"
        description="매장 정보부터 메뉴판·이벤트까지 한곳에서 관리해요."
        action={<DataSourceBadge label={isApproved ? '승인된 광고주' : '등록 상태 확인 필요'} />}
      />
      <CardGrid>
        <SurfaceCard style={styles.fill}>
          <StatusChip label="이벤트" tone="brand" />
          <Text style={styles.title}>내 이벤트를 확인하세요</Text>
          <Text style={[styles.text, styles.fill]}>신청한 이벤트의 승인 상태를 보고 내용을 고칠 수 있어요.</Text>
          <PrimaryCTA
            icon="event-note"
            label="내 이벤트 보기 · 고치기"
            onPress={() => navigation.navigate('MyRewardMarketList')}
          />
        </SurfaceCard>
        <SurfaceCard style={styles.fill}>
          <StatusChip label="매장 프로필" tone={isApproved ? 'success' : 'warning'} />
          <Text style={styles.title}>{isApproved ? '운영 중인 매장을 확인하세요' : '광고주 등록을 이어가세요'}</Text>
          <Text style={[styles.text, styles.fill]}>
            저장된 광고주 정보는 로그인 후 서버 확인 결과로 다시 채워집니다.
          </Text>
          <PrimaryCTA label="광고주 관리 열기" onPress={() => navigation.navigate('AdvertiserManage')} />
        </SurfaceCard>
        <SurfaceCard style={styles.fill}>
          <StatusChip label="메뉴판 OCR" tone="ai" />
          <Text style={styles.title}>사진 한 장으로 메뉴 초안 만들기</Text>
          <Text style={[styles.text, styles.fill]}>메뉴명과 가격은 OCR 결과를 검수한 뒤에만 저장합니다.</Text>
          <PrimaryCTA
            icon="add-photo-alternate"
            label="메뉴판 업로드"
            onPress={() =>
              navigation.navigate('EventAdd0Complete', { registrationKind: 'shop', source: 'six_tab_advertiser' })
            }
          />
        </SurfaceCard>
      </CardGrid>
      <AiReviewBanner />
    </ResponsiveScreen>
  );
}

export function AdvertiserAI() {
  const navigation = useNavigation();
  return (
    <ResponsiveScreen testID="tab-advertiser-ai">
      <ScreenHeader eyebrow="AI STUDIO" title="AI" description="메뉴판 사진으로 주문판 초안을 만들어요." />
      <SurfaceCard>
        <Text style={styles.title}>광고주 AI 작업</Text>
        <Text style={styles.text}>생성 결과는 승인 전까지 게시되지 않습니다.</Text>
        <PrimaryCTA
          icon="add-photo-alternate"
          label="메뉴판 OCR 시작"
          onPress={() =>
            navigation.navigate('EventAdd0Complete', { registrationKind: 'shop', source: 'advertiser_ai' })
          }
        />
      </SurfaceCard>
    </ResponsiveScreen>
  );
}

export function AdvertiserAccount({ userLogOut }: { userLogOut: () => Promise<void> }) {
  return <AdvertiserSettingsHub registered={useIsApproved()} userLogOut={userLogOut} />;
}

const PREVIEWS: Record<string, { title: string; description: string } | undefined> = {
  participation: {
    title: '참여현황',
    description: '이벤트가 승인되어 진행되면 참여 현황을 확인할 수 있어요.',
  },
  chat: { title: '채팅', description: '광고주 등록 후 고객과의 대화를 이곳에서 관리할 수 있어요.' },
  ai: { title: 'AI', description: '매장 정보와 메뉴를 확인한 뒤 AI 도구를 사용할 수 있어요.' },
};

const EVENTS_PREVIEW = {
  title: '이벤트관리',
  description: '매장을 등록하면 이벤트를 만들고 신청 상태를 확인할 수 있어요.',
};

interface AdvertiserPreviewTabProps {
  section?: string;
  onStartAdvertiser: () => void;
}

/** What a member who isn't an advertiser yet finds under the advertiser's tabs. */
export function AdvertiserPreviewTab({ section = 'events', onStartAdvertiser }: AdvertiserPreviewTabProps) {
  if (section === 'account') return <AdvertiserSettingsHub onStartAdvertiser={onStartAdvertiser} />;
  if (section === 'events') return <OwnEventsPreview onStartAdvertiser={onStartAdvertiser} />;
  return <WithoutShop key={section} section={section} onStartAdvertiser={onStartAdvertiser} />;
}

/** Candidates work here, too: voters' questions and a promotion that runs don't wait for a shop. */
function WithoutShop({ section, onStartAdvertiser }: AdvertiserPreviewTabProps & { section: string }) {
  const navigation = useNavigation();
  const [running] = useAnswer(section === 'ai' ? null : 'running', loadRunningEvents);
  const [promotion] = useAnswer(section === 'ai' ? 'promotion' : null, loadOwnPromotion);
  const [event] = running ?? [];
  if (promotion) return <CandidatePage title="AI" {...{ promotion, onStartAdvertiser }} />;
  if (event && section === 'chat') return <UnifiedChatTab />;
  if (event && section === 'participation') {
    return (
      <ResponsiveScreen testID="tab-advertiser-running">
        <ScreenHeader eyebrow="광고주" title="참여현황" description={`공개된 이벤트가 ${running?.length}건 있어요.`} />
        <SurfaceCard>
          <Text style={styles.title}>{event.title}</Text>
          <Text style={styles.text}>
            {`${event.electionMode ? '유권자' : '이웃'}에게 보이고 있어요. 받은 질문은 채팅에서 답할 수 있습니다.`}
          </Text>
          <PrimaryCTA
            icon="event-note"
            label="내 이벤트 보기 · 고치기"
            onPress={() => navigation.navigate('MyRewardMarketList')}
          />
        </SurfaceCard>
      </ResponsiveScreen>
    );
  }
  return (
    <ResponsiveScreen testID={`tab-advertiser-preview-${section}`}>
      <ScreenHeader eyebrow="광고주" {...(PREVIEWS[section] ?? EVENTS_PREVIEW)} />
      <SurfaceCard>
        <Text style={styles.title}>광고주 등록부터 시작해요</Text>
        <Text style={styles.text}>등록 전에는 실제 운영 정보가 표시되지 않습니다.</Text>
        <PrimaryCTA icon="storefront" label="광고주 등록 시작하기" onPress={onStartAdvertiser} />
      </SurfaceCard>
    </ResponsiveScreen>
  );
}

function OwnEventsPreview({ onStartAdvertiser }: Pick<AdvertiserPreviewTabProps, 'onStartAdvertiser'>) {
  const navigation = useNavigation();
  return (
    <ResponsiveScreen testID="tab-advertiser-owned-events">
      <ScreenHeader
        eyebrow="MY CAMPAIGNS"
        title="이벤트 관리"
        description="로그인한 내 계정의 신청 기록과 작성 중 초안을 확인하세요."
      />
      <SurfaceCard>
        <Text style={styles.text}>
          등록 상태 표시는 다시 확인할 수 있습니다. 기록 조회는 서버에서 로그인과 소유권을 확인합니다.
        </Text>
        <PrimaryCTA
          icon="event-note"
          label="내 이벤트 기록 조회·수정"
          onPress={() => navigation.navigate('MyRewardMarketList')}
        />
        <PrimaryCTA secondary label="광고주 등록 정보 확인" onPress={onStartAdvertiser} />
      </SurfaceCard>
    </ResponsiveScreen>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  fill: { flexGrow: 1 },
  title: { fontSize: 20, lineHeight: 29, fontWeight: '800', color: colors.ink },
  text: { fontSize: 15, lineHeight: 23, color: colors.secondary },
});
