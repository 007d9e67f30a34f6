import { atom, readAtom, writeAtom } from '@/core/atoms/store';
import type { EventId } from '@/core/records/event';
import { hearAnsweredWrong } from './answeredElsewhere';
import { FLOW_START, type QuizFlow, quizFlow } from './quizFlow';

interface StandingQuestion {
  rmId: EventId | null;
  quizSessionId: string;
  flow: QuizFlow;
}

/** Where the member left the sheet after its story, which nobody wants to watch twice. */
const standingQuestionState = atom<StandingQuestion | null>({
  key: 'standingQuestionState',
  lasts: 'session',
  default: null,
});

/** How the participation goes on when the sheet opens again; null where it begins anew. */
export function resumed(flow: QuizFlow): QuizFlow | null {
  // An answer that is being judged may be paid by then.
  if (flow.quizState === 'quiz') return flow.answerLocked ? null : flow;
  return flow.quizState === 'loading' || flow.quizState === 'wrong' ? quizFlow(flow, { type: 'request' }) : null;
}

export function keepQuestion(rmId: EventId | null, quizSessionId: string, flow: QuizFlow): void {
  const next = resumed(flow);
  writeAtom(standingQuestionState, next && { rmId, quizSessionId, flow: next });
}

export function questionLeftAt(rmId: EventId | null): Pick<StandingQuestion, 'quizSessionId' | 'flow'> | null {
  const kept = readAtom(standingQuestionState);
  return kept?.rmId === rmId ? kept : null;
}

export const startOf = (rmId: EventId | null): QuizFlow => questionLeftAt(rmId)?.flow ?? FLOW_START;

/** A sheet that is closed asks for the question that stands when it opens again. */
hearAnsweredWrong(() => {
  const kept = readAtom(standingQuestionState);
  if (kept) writeAtom(standingQuestionState, { ...kept, flow: quizFlow(kept.flow, { type: 'request' }) });
});
