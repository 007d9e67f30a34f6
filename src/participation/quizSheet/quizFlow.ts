import type { EventId } from '@/core/records/event';
import type { MemberId } from '@/core/records/member';
import type { AnswerNotice } from './quizAnswer';
import type { Quiz } from './quizSource';

export type QuizState = 'learning' | 'loading' | 'quiz' | 'wrong' | 'complete';

/** The member's points around an answer; null where they couldn't be read. */
export interface PointSnapshot {
  before: number | null;
  after: number | null;
}

export interface RewardResult {
  /** The answer is right, but its points wait for a review. */
  rewardHeld: boolean;
  message: string;
  /** What was paid, as far as it may be announced. */
  pointDelta: number;
}

/** An answer as it goes out. */
export interface Answer {
  rmId: EventId;
  myId?: MemberId;
  /** The place of the pressed option. */
  place: number;
  quizSessionId: string;
  retryCount: number;
  /** Left by an earlier try that may have been paid. */
  uncountedBefore: number | null;
}

/** What came of an answer. */
export type Outcome =
  | { result: 'wrong'; correctAnswer: number | null }
  | { result: 'right'; correctAnswer: number; pointSnapshot: PointSnapshot; rewardResult: RewardResult }
  /** `before` is kept when the answer may have been paid unheard, so that the next try counts from there. */
  | { result: 'open'; notice: AnswerNotice; before?: number | null };

/** One participation, from the opening of the sheet to its end. Options are known by their place as served. */
export interface QuizFlow {
  quizState: QuizState;
  quiz: Quiz | null;
  selectedIndex: number | null;
  correctAnswer: number | null;
  answerLocked: boolean;
  retryCount: number;
  /** Where the flow goes once the member has seen which option was right. */
  revealing: 'wrong' | 'complete' | null;
  pointSnapshot: PointSnapshot;
  rewardResult: RewardResult;
  uncountedBefore: number | null;
}

export const NOTHING_PAID: Pick<QuizFlow, 'pointSnapshot' | 'rewardResult'> = {
  pointSnapshot: { before: null, after: null },
  rewardResult: { rewardHeld: false, message: '', pointDelta: 0 },
};

export const FLOW_START: QuizFlow = {
  quizState: 'learning',
  quiz: null,
  selectedIndex: null,
  correctAnswer: null,
  answerLocked: false,
  retryCount: 0,
  revealing: null,
  ...NOTHING_PAID,
  uncountedBefore: null,
};

export type QuizStep =
  | { type: 'request' }
  | { type: 'ask'; quiz: Quiz }
  | { type: 'answer'; place: number }
  | { type: 'judge'; outcome: Outcome }
  | { type: 'reveal' };

const UNANSWERED = { selectedIndex: null, correctAnswer: null, answerLocked: false, revealing: null };

export function quizFlow(flow: QuizFlow, step: QuizStep): QuizFlow {
  switch (step.type) {
    case 'request':
      return { ...flow, ...UNANSWERED, quizState: 'loading' };
    case 'ask':
      return { ...flow, ...UNANSWERED, quizState: 'quiz', quiz: step.quiz };
    case 'answer':
      return { ...flow, selectedIndex: step.place, answerLocked: true };
    case 'reveal':
      return { ...flow, quizState: flow.revealing ?? flow.quizState, revealing: null };
    case 'judge':
      return judged(flow, step.outcome);
  }
}

function judged(flow: QuizFlow, outcome: Outcome): QuizFlow {
  switch (outcome.result) {
    case 'open':
      return { ...flow, ...UNANSWERED, uncountedBefore: outcome.before ?? flow.uncountedBefore };
    case 'wrong': {
      const { correctAnswer } = outcome;
      const retryCount = flow.retryCount + 1;
      return { ...flow, correctAnswer, retryCount, revealing: 'wrong', uncountedBefore: null };
    }
    case 'right': {
      const { correctAnswer, pointSnapshot, rewardResult } = outcome;
      return { ...flow, correctAnswer, pointSnapshot, rewardResult, revealing: 'complete' };
    }
  }
}

/** What the answer added to the member's points; null when it can't be told. */
export const gainOf = ({ before, after }: PointSnapshot): number | null =>
  before === null || after === null ? null : Math.max(0, after - before);
