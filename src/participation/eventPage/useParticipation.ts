import { type RefObject, useState } from 'react';
import { logRmEvent } from '@/core/analytics/logRmEvent';
import { logEvent } from '@/core/analytics/usage';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState } from '@/core/atoms/member';
import { EVENT_REWARD_INFO } from '@/core/constants/limits';
import { REWARD_HARDLOCK } from '@/event/candidates/rewardLock';
import type { EventPageModel } from '@/event/eventRecord';
import { visitTargetOf } from '@/event/visitTargetOf';
import { openVisitPhone } from '@/location/visitTarget';
import { returnFromPreview } from '@/registration/funnel/previewTrips';
import type { BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { type CtaButton, type CtaFacts, ctaLabel, ctaMode, ctaSubtext, inlineButton, isRehearsal } from '../eventCta';
import { openOrderBoard, orderBoardOf } from '../orderBoard';
import { useChatInquiry } from '../useChatInquiry';
import { rehearseVisit, useVisitReward } from '../useVisitReward';
import type { EventPageParams } from './pageParams';
import { participationOffer } from './participationOffer';
import type { EventLoad } from './useEventLoad';
import { useViewReports } from './useViewReports';

/** How a member takes part: what the buttons say, what they do, and what follows the reward. */
export function useParticipation(
  page: EventPageParams,
  load: EventLoad,
  event: EventPageModel,
  isScrollEnd: boolean,
  sheet: RefObject<BottomSheetHandle | null>,
) {
  const { rmId, isPreview, isPractice, entryFrom } = page;
  const navigation = useNavigation();
  const memberId = useAtomValue(idState);
  const [hasReceived, setReceived] = useState(false);
  const [introductionOnly, setIntroductionOnly] = useState(false);

  const offered = participationOffer(page, event, { isStale: load.isStale, isScrollEnd, hasReceived });
  const { fixedQuiz, isRewardVisible, isForVisit } = offered;
  const { isVisitFlow, isRecvPoint } = offered.facts;

  const target = visitTargetOf(event);
  const visit = useVisitReward({
    targetKey: String(rmId ?? 'event'),
    rmId,
    target,
    points: event.reward.reward_point,
    isRecvPoint,
    screenName: 'EventPage',
    // Where it fails, nobody is told: that notice would cover the one about the points.
    onVerified: () => load.reload(),
    onRefused: () => load.reload(),
  });

  const facts: CtaFacts = { ...offered.facts, status: visit.status };
  const mode = ctaMode(facts);
  const button = inlineButton(facts);
  const offer = {
    event_id: rmId,
    user_id: memberId,
    screen_name: 'EventPage',
    cta_label: ctaLabel(facts),
    cta_subtext: ctaSubtext(facts) || null,
  };
  useViewReports({
    countedId: isRehearsal(facts) ? null : rmId,
    entryFrom,
    isScrollEnd,
    offer: mode === 'learn_more' ? offer : null,
  });

  const openSheet = (asIntroduction: boolean) => {
    setIntroductionOnly(asIntroduction);
    sheet.current?.present();
  };

  const participate = () => {
    if (mode !== 'learn_more') return;
    if (!isPreview) {
      const click = { ...offer, cta_position: 'inline', entry_path: entryFrom };
      void logRmEvent('rm_event_cta_click', click);
      const isUnpaid = isPractice || (facts.isElectionQuiz && REWARD_HARDLOCK);
      const reward_amount = isUnpaid ? 0 : EVENT_REWARD_INFO.USER_GET_POINT;
      logEvent('ad_participate', { event_id_ref: rmId, cta_position: 'inline', reward_amount, entry_from: entryFrom });
      if (isVisitFlow) return void visit.onParticipate();
    }
    if (isForVisit) return void rehearseVisit(event.reward.reward_point).then(received);
    openSheet(false);
  };

  const received = (isPaid: boolean) => {
    setReceived(isPaid);
    // A rehearsal goes on in the registration, unless the board is what its owner wants to see.
    const leadsToBoard = isPreview ? page.params.eventAddStage === 11 : !isPractice;
    if (isPaid && leadsToBoard) openBoard();
  };
  const openChat = useChatInquiry(rmId, [event.businessName, event.title].filter(Boolean).join(' · '));
  const call = () => void openVisitPhone(target);
  const openBoard = () => openOrderBoard(navigation, orderBoardOf(event, rmId, isPreview));

  const actions: Record<NonNullable<CtaButton['action']>, () => void> = {
    openBoard,
    openChat,
    call,
    openShop: () => navigation.navigate('MiniHomepage', { rmId }),
    leave: navigation.leave,
    returnToRegistration: () => returnFromPreview(navigation, page.params),
    reload: () => load.reload({ tellsLoss: true }),
    participate,
  };

  return {
    facts,
    mode,
    button,
    press: () => button.action && actions[button.action](),
    returnToRegistration: actions.returnToRegistration,
    isRewardVisible,
    visit,
    target,
    openChat,
    call,
    introduce: () => openSheet(true),
    sheet: {
      introductionOnly,
      fixedQuiz,
      /** The button must not offer again what was paid, however early the member leaves or the answer gets lost. */
      refresh: () => load.reload(),
      /** The sheet has shown the reward: on to what the shop sells. */
      onReceived: (isPaid: boolean) => {
        if (isPaid) sheet.current?.dismiss();
        if (introductionOnly) setReceived(isPaid);
        else received(isPaid);
      },
    },
  };
}
