import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState } from '@/core/atoms/member';
import { useAskOnReturn, useLoader } from '@/core/loading';
import { AboveKeyboard } from '@/ui/controls/AboveKeyboard';
import { BarRoom } from '@/ui/controls/BarRoom';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { RetryButton } from '@/ui/controls/RetryButton';
import { Text } from '@/ui/controls/Text';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useOnceAtATime } from '@/ui/useOnce';
import { CancelCross } from '@/ui/workflow/CancelCross';
import { EventAddBalancedFooterActions } from '@/ui/workflow/EventAddBalancedFooterActions';
import { getWorkflowHorizontalInset, WORKFLOW_CONTENT_MAX_WIDTH } from '@/ui/workflow/inset';
import { WorkflowHeader } from '@/ui/workflow/WorkflowHeader';
import { StatusChip } from '@/ui/workspaceKit/cards';
import { ConnectedKioskIntake } from '../intake/ConnectedKioskIntake';
import { intakeState } from '../intake/intakeState';
import { KioskCreationProgress } from '../KioskCreationProgress';
import { openKioskEvent } from './beginKioskEvent';
import { EarlierBoards } from './EarlierBoards';
import { KioskCreatedRecords } from './KioskCreatedRecords';
import { KioskGuide } from './KioskGuide';
import { KioskMenuCard } from './KioskMenuCard';
import { KioskResumeReview } from './KioskResumeReview';
import { kioskHomeOf } from './kioskHome';
import { loadKioskHome, type OwnedKiosk } from './loadKioskHome';
import { managementStyles } from './managementStyles';
import { openKioskPhotoIntake } from './openKioskPhotoIntake';
import { useStepPlace } from './useStepPlace';

const ACTIONS = { event: '이벤트 등록', eventWithoutMenu: '이벤트 등록', photos: '메뉴판 사진 찍기' };

/** The home of a merchant's kiosk: how it stands, what it was, and the ways on from there. */
export default function MerchantKioskPreviewScreen({ route }: ScreenProps<'MerchantKioskPreview'>) {
  const navigation = useNavigation<'MerchantKioskPreview'>();
  const { width } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const [kiosk, setKiosk] = useState<OwnedKiosk | null>(null);
  /** Of the board that is being made, if any. */
  const [step, setStep] = useState(1);
  const { scrollProps, scrollBy, noteLeft } = useStepPlace(step);
  const loader = useLoader(setKiosk);
  const { analysisPayload, startNewDomainSample, view } = route.params ?? {};
  const reload = () => void loader.load('', () => loadKioskHome(analysisPayload));
  useAskOnReturn(String(useAtomValue(idState)), reload);

  const { isLoading: isIntakeLoading } = useAtomValue(intakeState);

  const board = kiosk?.board ?? null;
  const isHistory = view === 'history';
  const isBuilding = step > 1 && !isHistory;
  // Until then the intake still grows, and whatever stands below would slip away from under a finger.
  const isSettled = kiosk !== null && (isHistory || !isIntakeLoading);
  const home = kioskHomeOf({
    isApproved: kiosk?.isApproved ?? false,
    isDeferred: kiosk?.isDeferred ?? false,
    isPending: board?.confirmationStatus === 'pending',
    menuCount: board?.menuItems.length ?? 0,
    isUnread: kiosk?.source === 'cache',
  });

  const review = () => {
    // What the server doesn't have yet has to be brought along.
    const brought = { analysisPayload: { draft: { homepageData: { menuItems: board?.menuItems } } } };
    navigation.push('EventAdd0_5Analyze', { returnTo: 'Home', ...(kiosk?.source !== 'server' && brought) });
  };
  const [goOn, isStarting] = useOnceAtATime(async () => {
    if (home.action === 'eventWithoutMenu') {
      return navigation.push('OneClickOnboarding', { from: 'kiosk_deferred', mode: 'existing_advertiser_ai' });
    }
    await (home.action === 'event' ? openKioskEvent(navigation) : openKioskPhotoIntake(navigation, 'camera'));
  });

  // A merchant who makes a further board needs no guide, which would push the beginning of it down.
  const isGuided = !isHistory && !isBuilding && !(home.isReady && view === 'new');
  const inset = getWorkflowHorizontalInset(width);
  const isWaiting = !kiosk || isStarting;
  return (
    <AboveKeyboard style={styles.page}>
      <View style={[styles.bar, { paddingTop: top }]}>
        <View style={styles.column}>
          <WorkflowHeader
            title="내 주문판 만들기"
            left={<CancelCross label="닫기" onPress={navigation.leave} />}
            right={
              <View style={styles.chip}>
                <StatusChip label={kiosk ? home.chip : '확인 중'} tone={kiosk && home.isOpen ? 'success' : 'brand'} />
              </View>
            }
          />
          <KioskCreationProgress currentStep={isBuilding ? step : home.isReady ? 5 : 1} horizontalPadding={inset} />
        </View>
      </View>
      <ScrollView
        {...scrollProps}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.column, styles.content, { paddingHorizontal: inset }]}
      >
        {isGuided && <KioskGuide board={board} />}
        {home.heading && !isBuilding && <Heading {...home.heading} onRetry={home.canRetry ? reload : undefined} />}
        {kiosk?.waitsElsewhere && (
          <Text role="status" style={managementStyles.warning}>
            다른 휴대폰에서 고친 메뉴가 아직 주문판에 없어요. 그 휴대폰에서 ‘메뉴 고치기’를 열고 저장하면 손님에게
            보여요.
          </Text>
        )}
        {/* A heading may come above them: they would slip away from under a finger. */}
        {kiosk && (
          <View style={styles.links}>
            <TextLink
              label={isHistory ? '새 주문판 만들기로 돌아가기' : '저장한 주문판 보기'}
              onPress={() => navigation.setParams({ view: isHistory ? undefined : 'history' })}
            />
            {!isBuilding && board && board.menuItems.length > 0 && <TextLink label="메뉴 고치기" onPress={review} />}
          </View>
        )}
        {isHistory ? (
          <View style={kiosk ? styles.history : styles.held}>
            <EarlierBoards onTakenBack={() => navigation.setParams({ view: undefined })} />
            <KioskCreatedRecords onNew={() => navigation.setParams({ view: 'new' })} />
          </View>
        ) : (
          <ConnectedKioskIntake
            startsNew={view === 'new'}
            isHeld={kiosk === null}
            startNewDomainSample={startNewDomainSample === true}
            onHidden={scrollBy}
            onProgress={(next) => {
              if (next === 2) noteLeft();
              setStep(next);
            }}
            onPhotos={(options) => openKioskPhotoIntake(navigation, 'gallery', options)}
            onCamera={(options) => openKioskPhotoIntake(navigation, 'camera', options)}
          />
        )}
        {!isBuilding && (
          <>
            {isSettled && <KioskResumeReview menus={board?.menuItems ?? []} onRepaired={reload} />}
            <KioskMenuCard kiosk={isSettled ? kiosk : null} />
          </>
        )}
        {isBuilding && <BarRoom />}
      </ScrollView>
      {!isBuilding && (
        <View style={[styles.bar, styles.footer, { paddingBottom: Math.max(bottom, 12) }]}>
          <View style={[styles.column, { paddingHorizontal: inset }]}>
            <EventAddBalancedFooterActions
              onBack={navigation.leave}
              onNext={goOn}
              isNextActive={!isWaiting}
              nextText={isWaiting ? '확인 중…' : ACTIONS[home.action]}
            />
          </View>
        </View>
      )}
    </AboveKeyboard>
  );
}

interface HeadingProps {
  title: string;
  text: string;
  /** Where the kiosk couldn't be asked for. */
  onRetry?: () => void;
}

const Heading = ({ title, text, onRetry }: HeadingProps) => (
  <View style={styles.heading}>
    <Text style={styles.eyebrow}>광고주 홈 · 키오스크 관리</Text>
    <Text role="heading" style={styles.title}>
      {title}
    </Text>
    <Text style={managementStyles.text}>{text}</Text>
    {onRetry && (
      <View style={styles.retry}>
        <RetryButton onPress={onRetry} />
      </View>
    )}
  </View>
);

const TextLink = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <HighlightPressable opacity={0.6} style={styles.link} onPress={onPress}>
    <Text style={styles.linkText}>{label}</Text>
  </HighlightPressable>
);

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  bar: { backgroundColor: colors.surface },
  // Beside the title a narrow phone has room for one word a line.
  chip: { flexShrink: 1 },
  column: { width: '100%', maxWidth: WORKFLOW_CONTENT_MAX_WIDTH, alignSelf: 'center' },
  content: { gap: spacing.lg, paddingVertical: spacing.lg },
  eyebrow: { fontSize: 13, lineHeight: 19, fontWeight: '800', color: colors.accent },
  heading: { gap: spacing.xs },
  retry: { marginTop: spacing.sm },
  title: { fontSize: 24, lineHeight: 34, fontWeight: '800', color: colors.ink },
  history: { gap: spacing.lg },
  held: { display: 'none' },
  links: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.xl },
  link: { justifyContent: 'center', minHeight: 44 },
  linkText: { fontSize: 15, lineHeight: 22, fontWeight: '700', color: colors.accent },
  footer: { paddingTop: 12, borderTopWidth: 1, borderColor: colors.border },
});
