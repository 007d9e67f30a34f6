import { formatEventDate } from '@/core/values/dates';
import { eventStartTime } from '@/event/eventPeriod';
import { type ElectionQuiz, type EventPageModel, isEventOver } from '@/event/eventRecord';
import { isRewardApprovedVisible } from '@/event/rewardConfig';
import { getIsElectionModeFromParams } from '@/eventForm/routeParams';
import type { CtaFacts } from '../eventCta';
import { newsAnswerOf } from '../newsAnswer';
import type { EventPageParams } from './pageParams';

interface Moment {
  /** What shows is the row of a list and may be out of date. */
  isStale: boolean;
  isScrollEnd: boolean;
  /** The member got the reward on this page; the event may not say so yet. */
  hasReceived: boolean;
}

interface ParticipationOffer {
  /** The questions that came with an election promotion. */
  fixedQuiz: ElectionQuiz | null;
  isRewardVisible: boolean;
  /** Paid for a visit to the shop instead of a quiz, or rehearsed as such. */
  isForVisit: boolean;
  /** All that the page's button depends on, but for how far the member's visit has come. */
  facts: Omit<CtaFacts, 'status'>;
}

/** What taking part in this event is like, for whoever has opened its page. */
export function participationOffer(
  page: EventPageParams,
  event: EventPageModel,
  { isStale, isScrollEnd, hasReceived }: Moment,
): ParticipationOffer {
  const { isPreview, isPractice } = page;
  const { reward } = event;
  const fixedQuiz = page.electionFixedQuiz ?? event.electionQuiz;
  const isElectionQuiz =
    isPractice || event.electionMode || (fixedQuiz !== null && getIsElectionModeFromParams(page.params));
  const hasFixedQuiz = isElectionQuiz && fixedQuiz !== null;
  const isOver = !isPreview && isEventOver(event);
  const isOffered = isPreview ? reward.reward_enabled : isRewardApprovedVisible(reward, event.rm_state);
  const isRewardVisible = !isPractice && !isStale && !isOver && isOffered;
  const isForVisit = isRewardVisible && reward.reward_type === 'visit' && !isElectionQuiz;
  const isAhead = (eventStartTime(event) ?? 0) > Date.now();
  return {
    fixedQuiz,
    isRewardVisible,
    isForVisit,
    facts: {
      isPreview: isPreview && !isPractice,
      isPractice,
      isElectionQuiz,
      hasOwnQuiz: fixedQuiz !== null && !isPractice,
      electionQuizCtaLabel: page.electionQuizCtaLabel,
      isRecvPoint: event.isRecvPoint || hasReceived,
      isOver,
      // What voters are asked about a candidate pays nothing, on any day.
      beginsOn: !isPreview && !isElectionQuiz && isAhead ? formatEventDate(event.startDate) : '',
      isStale,
      isScrollEnd,
      isVisitFlow: isForVisit && !isPreview,
      isOwn: event.isMyAd,
      newsAnswer: isPreview || isPractice || hasFixedQuiz ? null : newsAnswerOf(event),
      rewardPoint: reward.reward_point,
      hasBoard: event.menuItems.length > 0,
    },
  };
}
