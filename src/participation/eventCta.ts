import { POINT_PER_PARTICIPANT } from '@/core/constants/adPackages';
import { aboutReward, candidateQuizLabel } from '@/event/candidates/rewardLock';
import { t } from '@/ui/copy/t';
import type { NewsAnswer } from './newsAnswer';
import { type RewardParticipationStatus, visitActionLabel } from './rewardStatus';

/** All that decides what the page's one big button says and does. */
export interface CtaFacts {
  /** An advertiser or a candidate looks at the page before they register it. */
  isPreview: boolean;
  /** A voter tries on a candidate's page what taking part is like. */
  isPractice: boolean;
  isElectionQuiz: boolean;
  /** The promotion brought a quiz along, which counts. */
  hasOwnQuiz: boolean;
  /** The opener's own words for an election quiz. */
  electionQuizCtaLabel: string;
  isRecvPoint: boolean;
  isOver: boolean;
  /** The first day of an event that has yet to begin; empty once it has. */
  beginsOn: string;
  /** What shows is the row of a list and may be out of date. */
  isStale: boolean;
  isScrollEnd: boolean;
  isVisitFlow: boolean;
  /** Its owner looks at it, who is paid nothing for taking part. */
  isOwn: boolean;
  /** For news that pay nothing and candidates without a quiz, where nobody takes part; null also in a preview. */
  newsAnswer: NewsAnswer | null;
  status: RewardParticipationStatus;
  rewardPoint: number;
  /** Whether the event has products to look at afterwards; else its host's page follows. */
  hasBoard: boolean;
}

export type CtaMode =
  | 'recv_done'
  | 'preview_complete'
  | 'practice_complete'
  | 'stale'
  | 'over'
  | 'own'
  | NewsAnswer
  | 'early'
  | 'learn_more'
  | 'locked';

/** A rehearsal of the reward. An election promotion has its quiz even where it is only previewed. */
export const isRehearsal = ({ isPreview, isElectionQuiz }: Pick<CtaFacts, 'isPreview' | 'isElectionQuiz'>): boolean =>
  isPreview && !isElectionQuiz;

export function ctaMode(facts: CtaFacts): CtaMode {
  if (facts.isRecvPoint && facts.isPractice) return 'practice_complete';
  if (facts.isRecvPoint && !facts.newsAnswer) return facts.isPreview ? 'preview_complete' : 'recv_done';
  if (facts.isStale) return 'stale';
  if (facts.isOver) return 'over';
  if (facts.newsAnswer) return facts.isOwn ? 'own' : facts.newsAnswer;
  if (facts.beginsOn) return 'early';
  if (facts.isOwn && !facts.isPreview && !facts.isPractice) return 'own';
  return facts.isScrollEnd || facts.isVisitFlow ? 'learn_more' : 'locked';
}

export function ctaLabel(facts: CtaFacts): string {
  if (isRehearsal(facts)) return `+${POINT_PER_PARTICIPANT}P 적립하기`;
  if (!facts.isElectionQuiz) return t('RM_EVENTPAGE_4F564D79');
  if (!facts.electionQuizCtaLabel && !facts.hasOwnQuiz) return t('RM_EVENTPAGE_849DD1CE');
  return candidateQuizLabel(facts.electionQuizCtaLabel || t('RM_EVENTPAGE_ELECTION_QUIZ_CTA'));
}

export function ctaSubtext({ isElectionQuiz, hasOwnQuiz, isScrollEnd }: CtaFacts): string {
  if (!isElectionQuiz) return '';
  // What the button promises is paid after a review.
  const review = hasOwnQuiz && isScrollEnd && aboutReward(t('RM_ELECTIONLIST_C5CA7F39'));
  return review || t('RM_EVENTPAGE_7911B3F5');
}

export interface CtaButton {
  text: string;
  subtext?: string;
  /** What a press leads to. Without it the button only says why there is nothing to do. */
  action?: 'openBoard' | 'openShop' | 'openChat' | 'call' | 'returnToRegistration' | 'leave' | 'reload' | 'participate';
}

export function inlineButton(facts: CtaFacts): CtaButton {
  const subtext = ctaSubtext(facts);
  switch (ctaMode(facts)) {
    case 'recv_done':
      return { text: facts.hasBoard ? '주문판 보기' : '이벤트를 연 곳 보기', action: 'openBoard' };
    case 'preview_complete':
      return { text: '체험 완료 · 등록 단계로 돌아가기', action: 'returnToRegistration' };
    case 'practice_complete':
      return { text: '체험 완료 · 후보 정보로 돌아가기', action: 'leave' };
    case 'stale':
      return { text: '다시 불러오기', action: 'reload' };
    case 'over':
      return { text: '종료된 이벤트입니다.' };
    case 'early':
      return { text: `${facts.beginsOn}부터 참여할 수 있어요.` };
    case 'ask_assistant':
      return { text: 'AI 상담하기', action: 'openChat' };
    case 'write':
      return { text: '채팅으로 문의하기', action: 'openChat' };
    case 'call':
      return { text: '전화로 문의하기', action: 'call' };
    case 'see_shop':
      return { text: '매장 정보 보기', action: 'openShop' };
    case 'see_teller':
      return { text: '소식을 올린 곳 보기', action: 'openShop' };
    case 'unreachable':
      return { text: '채팅·전화 문의는 받지 않아요.' };
    case 'own':
      return { text: '내가 등록한 이벤트입니다.' };
    case 'locked':
      return { text: t('RM_EVENTPAGE_D2B85FDC'), subtext };
    case 'learn_more': {
      if (isRehearsal(facts) && facts.rewardPoint === 0) {
        return { text: '등록 단계로 돌아가기', action: 'returnToRegistration' };
      }
      if (!facts.isVisitFlow) return { text: ctaLabel(facts), subtext, action: 'participate' };
      const text = visitActionLabel(facts.status, facts.rewardPoint);
      return facts.status === 'idle' ? { text, action: 'participate' } : { text };
    }
  }
}
