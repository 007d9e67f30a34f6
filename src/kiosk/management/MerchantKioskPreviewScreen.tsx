/*
 * Puts the merchant's kiosk home together. loadKioskHome fills the kiosk state, and kioskHomeOf
 * turns that into the heading, the chip and the action of the footer button. The route's view
 * switches between the home and its history. ConnectedKioskIntake reports through onProgress how
 * far a new board is; above step 1, outside the history, the menu card and the footer give way to
 * it. Until the kiosk is loaded and the intake has stopped loading, an outline stands in for what
 * depends on them.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState } from '@/core/atoms/member';
import { useAskOnReturn, useLoader } from '@/core/loading';
import { kioskChangedAtState } from '@/menu/loadOwnedKioskMenu';
import { AboveKeyboard } from '@/ui/controls/AboveKeyboard';
import { BarRoom } from '@/ui/controls/BarRoom';
import { RetryButton } from '@/ui/controls/RetryButton';
import { Text } from '@/ui/controls/Text';
import { ToolChip } from '@/ui/controls/ToolChip';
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
import { changeIntake, intakeState } from '../intake/intakeState';
import { KioskCreationProgress } from '../KioskCreationProgress';
import { openKioskEvent } from './beginKioskEvent';
import { EarlierBoards } from './EarlierBoards';
import { KioskCreatedRecords } from './KioskCreatedRecords';
import { KioskGuide } from './KioskGuide';
import { KioskHomeLoading } from './KioskHomeLoading';
import { KioskMenuCard } from './KioskMenuCard';
import { KioskResumeReview } from './KioskResumeReview';
import { KioskTools } from './KioskTools';
import { kioskHomeOf } from './kioskHome';
import { loadKioskHome, type OwnedKiosk } from './loadKioskHome';
import { managementStyles } from './managementStyles';
import { openKioskPhotoIntake } from './openKioskPhotoIntake';
import { useStepPlace } from './useStepPlace';

/**
 * The footer button's text for each home.action. Both event actions read the same but lead to
 * different screens, see goOn.
 */
const ACTIONS = {
  event: '이벤트 등록',
  eventWithoutMenu: '이벤트 등록',
  retry: '다시 시도',
  photos: '메뉴판 사진 찍기',
};

/**
 * Keyed by kiosk.waitingChanges, which tells whether the unsaved correction lies on this phone or
 * on another one.
 */
const WAITING = {
  here: '고친 메뉴가 아직 주문판에 없어요. ‘메뉴 고치기’를 열고 저장하면 손님과 새 이벤트에 보여요.',
  elsewhere:
    '다른 휴대폰에서 고친 메뉴가 아직 주문판에 없어요. 그 휴대폰에서 ‘메뉴 고치기’를 열고 저장하면 손님에게 보여요.',
};

/** The home of a merchant's kiosk: how it stands, what it was, and the ways on from there. */
export default function MerchantKioskPreviewScreen({ route }: ScreenProps<'MerchantKioskPreview'>) {
  const navigation = useNavigation<'MerchantKioskPreview'>();
  const { width } = useWindowDimensions();
  // The header bar is padded by top. The footer takes bottom but at least 12, so 34 stays 34 and 0
  // becomes 12.
  const { top, bottom } = useSafeAreaInsets();
  // Null until the loader has handed over a first result. Everything derived from it below needs a
  // fallback for that time.
  const [kiosk, setKiosk] = useState<OwnedKiosk | null>(null);
  /** Of the board that is being made, if any. */
  const [step, setStep] = useState(1);
  /** Beside a finished menu these stay folded until their merchant asks for them. */
  const [isMaking, setIsMaking] = useState(false);
  // Counts only beside a menu with dishes; without one the reviews are open anyway.
  const [isResuming, setIsResuming] = useState(false);
  // The scrolling goes through this hook: scrollProps belong on the page's ScrollView, or the
  // other three have nothing to act on.
  const { scrollProps, scrollToTop, scrollBy, noteLeft } = useStepPlace(step);
  const loader = useLoader(setKiosk);
  // A screen opened without params gets an empty object, so each of the three may be undefined.
  const { analysisPayload, startNewDomainSample, view } = route.params ?? {};
  // Shared by the return to this screen, the retry buttons, the image repair and a corrected
  // record, so all of them load with the route's current analysisPayload.
  const reload = () => loader.load('', () => loadKioskHome(analysisPayload));
  // A menu that was left while it was being saved arrives here.
  useAskOnReturn(`${useAtomValue(idState)} ${useAtomValue(kioskChangedAtState)}`, () => void reload());

  // Written by the intake, and read here for whether the page may settle and whether there is news
  // that has to be unfolded.
  const { isLoading: isIntakeLoading, message, source, hasFailedToLoad } = useAtomValue(intakeState);

  // Still null when the kiosk has been loaded but has no board, so a null board doesn't mean that
  // loading goes on.
  const board = kiosk?.board ?? null;
  // Kept in the route and not in state, so that the history's own buttons can leave it with
  // setParams.
  const isHistory = view === 'history';
  // Step 1 is the choice of a source and doesn't count as building. The history isn't building
  // either, but step keeps its value while it is open, because the intake that reports it isn't
  // rendered then.
  const isBuilding = step > 1 && !isHistory;
  // Until then nobody knows what stands here, and whatever could be pressed would slip away from under a finger.
  const isSettled = kiosk !== null && (isHistory || !isIntakeLoading);
  // Runs before the kiosk is there too, with false and 0 in place of what is unknown. That result
  // mustn't be shown as the kiosk's state, which is why the chip, the progress and the footer ask
  // for kiosk first.
  const home = kioskHomeOf({
    isApproved: kiosk?.isApproved ?? false,
    isDeferred: kiosk?.isDeferred ?? false,
    isPending: board?.confirmationStatus === 'pending',
    menuCount: board?.menuItems.length ?? 0,
    isUnread: kiosk?.source === 'cache',
  });

  // Handed to the menu card, which offers it only when the board has dishes, so the menus brought
  // along are there.
  const review = () => {
    // What the server doesn't have yet has to be brought along.
    const brought = { analysisPayload: { draft: { homepageData: { menuItems: board?.menuItems } } } };
    // Spreading false adds nothing: a kiosk with the source 'server' opens the review with
    // returnTo alone, one from 'cache' takes its menuItems with it.
    navigation.push('EventAdd0_5Analyze', { returnTo: 'Home', ...(kiosk?.source !== 'server' && brought) });
  };
  // A second press while the first is under way starts nothing new, and isStarting keeps the
  // footer button inactive until the awaited step has ended.
  const [goOn, isStarting] = useOnceAtATime(async () => {
    // Comes first because this event starts in the onboarding and needs no confirmed menu, which
    // openKioskEvent would insist on.
    if (home.action === 'eventWithoutMenu') {
      return navigation.push('OneClickOnboarding', { from: 'kiosk_deferred', mode: 'existing_advertiser_ai' });
    }
    // Returned, so that the button stays busy for as long as the reload takes.
    if (home.action === 'retry') return reload();
    // What is left is 'event' or 'photos'. A new action in kioskHomeOf would end up at the camera
    // unless it gets a branch of its own above.
    await (home.action === 'event' ? openKioskEvent(navigation) : openKioskPhotoIntake(navigation, 'camera'));
  });

  // The same test by which the menu card shows its rows: only a board with dishes gives reason to
  // fold the rest away.
  const isFoldable = board !== null && board.menuItems.length > 0;
  // What came of a source has to be seen. A board that has become an event leads its merchant on by itself.
  const hasNews = message !== null && (source !== null || hasFailedToLoad);
  // With 8 dishes and no other reason the ways stay folded. With an empty board they are open
  // whatever the rest says. A message alone doesn't open them; it needs a source or a failed load
  // beside it.
  const areWaysOpen = !isFoldable || isMaking || view === 'new' || startNewDomainSample === true || hasNews;
  /** Beside a finished board its state would be read as that of the new one. */
  const isNew = home.isReady && !isHistory && (isBuilding || areWaysOpen);
  const foldWays = () => {
    // Turns round what is seen and not isMaking, which may be false while news or the route holds
    // the ways open.
    setIsMaking(!areWaysOpen);
    // Opening is done at this point. Folding also has to remove the other reasons in areWaysOpen,
    // or the ways would stay open after the press.
    if (!areWaysOpen) return;
    // Without a message hasNews is false, even if a source is still set.
    changeIntake({ message: null });
    // Asked first, so that the route is left alone when it holds neither.
    if (view || startNewDomainSample) navigation.setParams({ view: undefined, startNewDomainSample: undefined });
  };
  const showHistory = () => {
    scrollToTop();
    // One chip leads both ways. Going back clears view altogether, so a 'new' from before the
    // history doesn't return.
    navigation.setParams({ view: isHistory ? undefined : 'history' });
  };
  // While building they are closed even if isResuming is set, and they come back as they were
  // afterwards.
  const areReviewsOpen = isSettled && !isBuilding && (isResuming || !isFoldable);
  // Made once and placed at one of two spots, above the ways or below them. The two conditions
  // exclude each other through isMenuWaiting, so it isn't shown twice.
  const reviews = <KioskResumeReview menus={board?.menuItems ?? []} onRepaired={() => void reload()} />;
  /** A menu that only waits for a yes would seem lost beneath the ways to begin another one. */
  const isMenuWaiting = !isFoldable && kiosk?.hasUnapprovedMenu === true;
  // KioskTools has to get the same number as the page's padding, since it takes that padding back
  // with a negative margin to reach the edges.
  const inset = getWorkflowHorizontalInset(width);
  // Also covers the time before the first result, when home.action rests on fallbacks and mustn't
  // be pressed.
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
                <StatusChip
                  label={!kiosk ? '확인 중' : isNew ? '새 주문판' : home.chip}
                  tone={kiosk && home.isOpen && !isNew ? 'success' : 'brand'}
                />
              </View>
            }
          />
          <KioskCreationProgress
            currentStep={isBuilding ? step : home.isReady && !isNew ? 5 : 1}
            unknown={isBuilding ? '' : !kiosk ? '확인 중' : home.isUnread ? '확인 필요' : ''}
            horizontalPadding={inset}
          />
        </View>
      </View>
      <ScrollView
        {...scrollProps}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.column, styles.content, { paddingHorizontal: inset }]}
      >
        {!isHistory && !isBuilding && <KioskGuide />}
        {isSettled || isBuilding ? (
          <>
            {home.heading && !isBuilding && (
              <Heading {...home.heading} onRetry={home.canRetry ? () => void reload() : undefined} />
            )}
            {kiosk?.waitingChanges && (
              <Text role="status" style={managementStyles.warning}>
                {WAITING[kiosk.waitingChanges]}
              </Text>
            )}
            <KioskTools inset={inset}>
              <ToolChip text={isHistory ? '새 주문판 만들기로 돌아가기' : '저장한 주문판 보기'} onPress={showHistory} />
              {isFoldable && !isBuilding && !isHistory && (
                <ToolChip text="새 주문판 만들기" isOpen={areWaysOpen} onPress={foldWays} />
              )}
              {isFoldable && !isBuilding && (
                <ToolChip
                  text="저장된 메뉴·사진 검수 이어가기"
                  isOpen={isResuming}
                  onPress={() => setIsResuming(!isResuming)}
                />
              )}
            </KioskTools>
          </>
        ) : (
          <KioskHomeLoading />
        )}
        {areReviewsOpen && isMenuWaiting && reviews}
        {isHistory ? (
          <View style={kiosk ? styles.history : styles.folded}>
            <EarlierBoards onTakenBack={() => navigation.setParams({ view: undefined })} />
            <KioskCreatedRecords
              onNew={() => navigation.setParams({ view: 'new' })}
              onCorrected={() => void reload()}
            />
          </View>
        ) : (
          // Folded, it still brings back the board that is being made.
          <View style={!isBuilding && !(isSettled && areWaysOpen) && styles.folded}>
            <ConnectedKioskIntake
              startsNew={view === 'new'}
              startNewDomainSample={startNewDomainSample === true}
              onHidden={scrollBy}
              onProgress={(next) => {
                // Called before the step changes, while the page still shows the choice that is
                // being left.
                if (next === 2) noteLeft();
                // They were unfolded for the board that has just gone.
                if (next === 1) setIsMaking(false);
                // From 2 on this hides the footer and the menu card and adds BarRoom at the end of
                // the page; back at 1 they return.
                setStep(next);
              }}
              onPhotos={(options) => openKioskPhotoIntake(navigation, 'gallery', options)}
              onCamera={(options) => openKioskPhotoIntake(navigation, 'camera', options)}
            />
          </View>
        )}
        {isSettled && !isBuilding && (
          <>
            {areReviewsOpen && !isMenuWaiting && reviews}
            <KioskMenuCard kiosk={kiosk} onEdit={review} />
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

/**
 * Title and text come from home.heading. The retry button appears only when a handler is passed,
 * which the screen does where home.canRetry is set.
 */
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

const { colors, spacing } = QUILLORA_TOKENS;

/**
 * folded hides by display, so the intake stays mounted and keeps its state and its reports through
 * onProgress. Leaving it out of the tree instead would end both.
 */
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
  folded: { display: 'none' },
  footer: { paddingTop: 12, borderTopWidth: 1, borderColor: colors.border },
});
