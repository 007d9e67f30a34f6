import { useEffect, useEffectEvent, useReducer, useRef, useState } from 'react';
import { logRmEvent } from '@/core/analytics/logRmEvent';
import { ask, tell } from '@/core/notice';
import { stopNaturalKoreanSpeech } from '@/core/speech/speak';
import { wait } from '@/core/wait';
import { watchForeground } from '@/platform/foreground';
import { haveSamePlaces, QUIZ_REPLACED, useAnsweredElsewhere } from './answeredElsewhere';
import { notePreview } from './previewedCompany';
import { NOTHING_PAID, type Outcome, quizFlow } from './quizFlow';
import { electionQuiz, practiceQuiz, previewQuiz, type Quiz, recommendSelectionFromGPT } from './quizSource';
import { eventNumberOf, type QuizSheetProps } from './sheetInput';
import { keepQuestion, questionLeftAt, startOf } from './standingQuestion';
import { claimQuizReward, submitElectionAnswer } from './submitAnswer';

/** A quiz that the phone already has still takes a breath to appear. */
const OWN_QUIZ_MS = 220;
/** How long the member sees which option was right. */
const REVEAL_MS = 700;

const newSessionId = ({ rmId, myId }: QuizSheetProps) =>
  `qs_${rmId}_${myId}_${Date.now()}_${Math.random().toString(36).slice(2, 11)}`;

/** The quiz that came with the event, shuffled anew; null when the server has to be asked. */
function ownQuiz(props: QuizSheetProps): Quiz | null {
  const fixed = props.flowMode === 'preview' ? null : props.electionFixedQuiz;
  if (eventNumberOf(props) !== null) return electionQuiz(fixed);
  return practiceQuiz(fixed) ?? previewQuiz(props.previewFixedQuiz, props.event);
}

/** Asks the server until it has a quiz, or the member has had enough. */
async function requestQuiz({ rmId, myId }: QuizSheetProps): Promise<Quiz | null> {
  for (;;) {
    const quiz = await recommendSelectionFromGPT(rmId ?? '', myId);
    if ('quizOptions' in quiz) return quiz;
    const choice = await ask(quiz.title, quiz.message, [{ text: '닫기', style: 'cancel' }, { text: '다시 시도' }]);
    if (choice !== 1) return null;
  }
}

/** One participation, from the first picture to the reward. It lives as long as the sheet is open. */
export function useQuizSheet(props: QuizSheetProps) {
  const { rmId, myId, introductionOnly, bottomSheetModalRef } = props;
  const isRehearsal = eventNumberOf(props) === null;
  const goesOn = !isRehearsal && !introductionOnly;
  const [flow, step] = useReducer(quizFlow, goesOn ? rmId : null, startOf);
  const [quizSessionId] = useState(() => (goesOn && questionLeftAt(rmId)?.quizSessionId) || newSessionId(props));
  const isOpen = useRef(true);
  const isJudging = useRef(false);
  /** Whether another question stands by now: an answer to the one that shows waits until that is known. */
  const isReplaced = useRef(Promise.resolve(false));
  const { quizState, quiz, revealing } = flow;

  useEffect(() => {
    if (goesOn) keepQuestion(rmId, quizSessionId, flow);
  }, [flow]);

  const report = useEffectEvent((name: string, fields: object = {}) => {
    if (isRehearsal) return;
    const subject = { event_id: rmId, user_id: myId, screen_name: 'QuizBottomModal' };
    void logRmEvent(name, { ...subject, ...fields });
  });

  useEffect(() => {
    isOpen.current = true;
    report('rm_quiz_open', { quiz_session_id: quizSessionId });
    const unwatch = watchForeground((isInFront) => {
      if (!isInFront) void stopNaturalKoreanSpeech();
    });
    return () => {
      isOpen.current = false;
      unwatch();
      void stopNaturalKoreanSpeech();
    };
  }, []);

  const closeQuizSheet = () => {
    void stopNaturalKoreanSpeech();
    bottomSheetModalRef?.current?.dismiss();
  };

  const bringQuiz = useEffectEvent(async () => {
    const own = ownQuiz(props);
    if (own) await wait(OWN_QUIZ_MS);
    const next = own ?? (await requestQuiz(props));
    if (!isOpen.current) return;
    if (next) step({ type: 'ask', quiz: next });
    else closeQuizSheet();
  });
  useEffect(() => {
    if (quizState === 'loading') void bringQuiz();
  }, [quizState]);

  const replaceOld = async (shown: Quiz): Promise<boolean> => {
    const standing = await recommendSelectionFromGPT(rmId ?? '', myId);
    if (!isOpen.current || !('quizOptions' in standing)) return false;
    if (haveSamePlaces(shown.quizOptions, standing.quizOptions)) return false;
    isReplaced.current = Promise.resolve(false);
    step({ type: 'ask', quiz: standing });
    void tell(QUIZ_REPLACED.title, QUIZ_REPLACED.message);
    return true;
  };
  useAnsweredElsewhere(() => {
    const isServed = quiz?.source === 'gpt' || quiz?.source === 'fallback_db';
    if (isServed && quizState === 'quiz' && !flow.answerLocked) isReplaced.current = replaceOld(quiz);
  });

  const isStarted = quiz !== null;
  useEffect(() => {
    if (isStarted) report('rm_quiz_start');
  }, [isStarted]);

  useEffect(() => {
    if (!revealing) return;
    const timer = setTimeout(() => step({ type: 'reveal' }), REVEAL_MS);
    return () => clearTimeout(timer);
  }, [revealing]);

  const judge = async (asked: Quiz, place: number): Promise<Outcome> => {
    const { retryCount, uncountedBefore } = flow;
    const answer = { rmId: rmId ?? '', myId, place, quizSessionId, retryCount, uncountedBefore };
    if (asked.source === 'election_fixed') return submitElectionAnswer(answer);
    if (asked.source !== 'local') return claimQuizReward(answer);
    if (place !== asked.correctOptionIndex) return { result: 'wrong', correctAnswer: asked.correctOptionIndex ?? null };
    notePreview('passed', props);
    return { result: 'right', correctAnswer: place, ...NOTHING_PAID };
  };

  return {
    flow,
    isRehearsal,
    closeQuizSheet,
    passLearning: () => (introductionOnly ? closeQuizSheet() : step({ type: 'request' })),
    askAgain: () => {
      const own = ownQuiz(props);
      step(own ? { type: 'ask', quiz: own } : { type: 'request' });
    },
    answer: async (place: number) => {
      // Two quick presses both come before the screen shows the first one.
      if (!quiz || flow.answerLocked || isJudging.current) return;
      isJudging.current = true;
      step({ type: 'answer', place });
      const outcome = (await isReplaced.current) ? null : await judge(quiz, place);
      isJudging.current = false;
      if (!outcome) return;
      if (outcome.result !== 'wrong' && !isRehearsal) props.onAnswered?.();
      if (!isOpen.current) return;
      step({ type: 'judge', outcome });
      if (outcome.result !== 'open') return;
      const { title, message, endsParticipation } = outcome.notice;
      void tell(title, message);
      if (endsParticipation) closeQuizSheet();
    },
  };
}
