import type { AnswerNotice } from './quizAnswer';
import type { Quiz } from './quizSource';

export type QuizState = 'learning' | 'loading' | 'quiz' | 'wrong' | 'complete';

export interface Reward {
  /** The member's points before and after; null where they couldn't be read. */
  before: number | null;
  after: number | null;
  /** What the voice may say was paid. */
  paidPoints: number;
  /** The server's words about points that are right but not paid yet; null when nothing is held. */
  heldMessage: string | null;
}

/** What came of an answer. */
export type Outcome =
  | { result: 'wrong'; correctAnswer: number | null }
  | { result: 'right'; correctAnswer: number; reward: Reward }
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
  reward: Reward | null;
  uncountedBefore: number | null;
}

export const FLOW_START: QuizFlow = {
  quizState: 'learning',
  quiz: null,
  selectedIndex: null,
  correctAnswer: null,
  answerLocked: false,
  retryCount: 0,
  revealing: null,
  reward: null,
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
    case 'right':
      return { ...flow, correctAnswer: outcome.correctAnswer, reward: outcome.reward, revealing: 'complete' };
  }
}

/** What the answer added to the member's points; null when it can't be told. */
export const gainOf = ({ before, after }: Pick<Reward, 'before' | 'after'>): number | null =>
  before === null || after === null ? null : Math.max(0, after - before);
