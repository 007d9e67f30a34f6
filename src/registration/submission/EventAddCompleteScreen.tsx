/*
 * Turns the route params of a just accepted registration into its closing view:
 * `completionSummary` picks the words, and the params supply the event drawn as a disabled preview
 * card. Once `useReviewResult` hands over a review, the next render swaps the texts and drops the
 * waiting card. There are two kinds of exit: `goHome` resets to the home tab, and `openEvent`
 * finishes with the event's own page. The close button, the back button and the footer all go
 * through `goHome`, so they agree on which market is opened.
 */
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { contents } from '@/core/constants/tabs';
import { REWARD_HARDLOCK } from '@/event/candidates/rewardLock';
import { RewardMarketColumnEvent } from '@/event/cards/RewardMarketColumnEvent';
import { registrationKindOf } from '@/eventForm/routeParams';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { WideButton } from '@/ui/controls/WideButton';
import { t } from '@/ui/copy/t';
import { Icon } from '@/ui/icons/Icon';
import { resetToHomeTab } from '@/ui/navigation/rootNavigation';
import type { AppRoutes, ScreenProps } from '@/ui/navigation/route';
import { useBackButton } from '@/ui/navigation/useBackButton';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { RM_PREMIUM } from '@/ui/theme/marketColours';
import { FUNNEL_BUTTON, QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { getWorkflowHorizontalInset, WORKFLOW_CONTENT_MAX_WIDTH } from '@/ui/workflow/inset';
import { WorkflowStageProgress } from '@/ui/workflow/WorkflowStageProgress';
import { PremiumDraftHeader } from '../frame/PremiumDraftHeader';
import { completionSummary } from './completionSummary';
import { RegistrationReviewStatusCard } from './RegistrationReviewStatusCard';
import { useReviewResult } from './useReviewResult';

/**
 * The screen passes `STAGES.length`, here 3, as the current step, so the last label is the one
 * reached, also after a stage is added.
 */
const STAGES = ['내용 작성', '미리보기', '신청 완료'];
/**
 * Goes home in place of the route params after a shop's event or a gathering, so the reward tab
 * and mode are set there whatever the registration was entered from.
 */
const REWARD_MARKET = { mode: 'reward', electionMode: false, fromTab: 'reward', returnTab: 'reward' };

/** The end of a registration: what the server made of it, and the ways on. Nothing leads back. */
export default function EventAddCompleteScreen({ route: { params } }: ScreenProps<'EventAddComplete'>) {
  const navigation = useNavigation();
  // The top inset pads the header. The footer takes the larger of the bottom inset and 12: an
  // inset of 34 stays 34, while 0 becomes 12, so its button doesn't touch the edge.
  const { top, bottom } = useSafeAreaInsets();
  const inset = getWorkflowHorizontalInset(useWindowDimensions().width);
  // The second argument is true only for a pending event that isn't an election promotion. While
  // the result is null, the texts rest on the params alone.
  const review = useReviewResult(params.event.rmId, params.pendingReview && !params.electionPromoRegistration);
  // Below, `isPending` must be this one and not `params.pendingReview`: it turns false once there
  // is a review, which takes the status card away, while the param keeps its first value.
  const { isElection, isPending, place, title, body, notice } = completionSummary(params, review);
  // News is the kind 'region' alone. A gathering, of the kind 'community', goes home with
  // `REWARD_MARKET` like a shop's event.
  const isNews = registrationKindOf(params) === 'region';
  // Later spreads win, so `workspace` comes last and can override the tab; a condition that is
  // false spreads to nothing. For news whose place is '홈', the footer sends `{ initialTab:
  // contents.home, workspaceRole: 'consumer' }`; for a promotion it sends the role alone.
  const goHome = (workspace: AppRoutes['Home'] = {}) =>
    resetToHomeTab(navigation, isElection || isNews ? params : REWARD_MARKET, {
      ...(!isElection && place === '홈' && { initialTab: contents.home }),
      ...workspace,
    });
  // Only the id goes along: for a promotion, `params.event` was put together from the form's
  // preview and isn't the server's answer.
  const openEvent = () => navigation.finishWith('EventPage', { rmId: params.event.rmId });
  useBackButton(() => {
    goHome();
    // True marks the press as handled, as in React Native's `BackHandler`; otherwise the default
    // step back could follow the reset.
    return true;
  });

  // Header and footer stand outside the `ScrollView`, so the ways out stay in view however long
  // the texts are.
  return (
    <View style={styles.screen}>
      <View style={{ paddingTop: top }}>
        <PremiumDraftHeader
          title={isElection ? '선거홍보 신청 완료' : '이벤트 신청 완료'}
          rightSlot={
            <HighlightPressable style={styles.close} opacity={0.5} accessibilityLabel="닫기" onPress={goHome}>
              <Icon name="close" size={26} />
            </HighlightPressable>
          }
        />
        <WorkflowStageProgress
          title={t(isElection ? 'EVENT_ADD0_STEP_TITLE' : 'EVENT_ADD1_STEP_TITLE_REWARD')}
          steps={STAGES}
          currentStep={STAGES.length}
          horizontalPadding={inset}
        />
      </View>
      <ScrollView style={styles.stage} contentContainerStyle={[styles.column, { paddingHorizontal: inset }]}>
        <Text role="heading" aria-level={2} aria-live="polite" style={styles.title}>
          {title}
        </Text>
        <Text style={styles.body}>{body}</Text>
        {isPending && !isElection && (
          <RegistrationReviewStatusCard
            place={place}
            queuePosition={params.reviewQueuePosition}
            pendingReviewTotal={params.pendingReviewTotal}
          />
        )}
        {notice !== '' && <Text style={styles.notice}>{notice}</Text>}
        {isElection && !REWARD_HARDLOCK && (
          <>
            <HighlightPressable style={styles.white} opacity={0.9} onPress={() => navigation.navigate('AdCostCharge')}>
              <Text style={styles.whiteText}>{t('RM_EVENTADDCOMPLETE_JSX_C95926E8')}</Text>
            </HighlightPressable>
            <HighlightPressable style={styles.plain} opacity={0.6} onPress={goHome}>
              <Text style={styles.plainText}>{t('RM_EVENTADDCOMPLETE_JSX_93976459')}</Text>
            </HighlightPressable>
          </>
        )}
        <View style={styles.card}>
          <RewardMarketColumnEvent
            item={params.event}
            listScope={isElection ? 'election' : 'reward'}
            placementType={isElection ? 'election_complete_preview' : 'reward_complete_preview'}
            disabled
            isPreview
          />
        </View>
        <HighlightPressable style={[styles.plain, styles.outlined]} opacity={0.6} onPress={openEvent}>
          <Text style={styles.plainText}>등록한 이벤트 보기</Text>
        </HighlightPressable>
      </ScrollView>
      <View style={[styles.footer, { paddingBottom: Math.max(bottom, 12), paddingHorizontal: inset }]}>
        {/* Where the event will stand is for members: an owner's own workspace doesn't have it. */}
        <WideButton text={`${place}으로 이동`} onPress={() => goHome({ workspaceRole: 'consumer' })} />
      </View>
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;
const { ctaHeight, radius } = FUNNEL_BUTTON;

/**
 * Shared by the white and the plain buttons, to keep them equally high and round. `as const` keeps
 * 'center' a literal type, which the style types ask for.
 */
const button = { minHeight: ctaHeight, alignItems: 'center', justifyContent: 'center', borderRadius: radius } as const;

/**
 * `stage` takes the height that header and footer leave. `column` and `footer` have the same
 * maximum width and centring, and the same inset at render, so the button lines up with the
 * content on wide windows.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.surface },
  close: { width: 44, height: 44, marginRight: -9, alignItems: 'center', justifyContent: 'center' },
  // Dark enough for white letters of any size.
  stage: { flex: 1, backgroundImage: `linear-gradient(160deg, ${RM_PREMIUM.accent}, ${colors.accentText})` },
  column: {
    width: '100%',
    maxWidth: WORKFLOW_CONTENT_MAX_WIDTH,
    alignSelf: 'center',
    gap: spacing.lg,
    paddingVertical: spacing.xl,
  },
  title: { fontSize: 24, lineHeight: 34, fontWeight: '800', textAlign: 'center', color: '#FFFFFF' },
  body: { fontSize: 16, lineHeight: 25, textAlign: 'center', color: '#FFFFFF' },
  notice: { fontSize: 13, lineHeight: 20, textAlign: 'center', color: '#FFFFFF' },
  card: { borderRadius: 16, overflow: 'hidden', backgroundColor: colors.surface },
  white: { ...button, backgroundColor: colors.surface },
  whiteText: { fontSize: 16, fontWeight: '800', color: RM_PREMIUM.accent },
  plain: button,
  outlined: { borderWidth: 1.5, borderColor: '#FFFFFF' },
  plainText: { fontSize: 15, fontWeight: '700', color: '#FFFFFF' },
  footer: {
    width: '100%',
    maxWidth: WORKFLOW_CONTENT_MAX_WIDTH,
    alignSelf: 'center',
    paddingTop: 12,
    backgroundColor: colors.surface,
  },
});
