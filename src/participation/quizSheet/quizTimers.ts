import { speakNaturalKorean, stopNaturalKoreanSpeech } from '@/core/speech/speak';
import { WRONG_ANSWER_NARRATION } from './quizSpeech';

const LEARNING_LIMIT_MS = 20_000;
const REWARD_LIMIT_MS = 12_000;
const REWARD_SHOWN_MS = 1500;
const RETRY_LIMIT_MS = 20_000;
const THINKING_MS = 3000;

/** Acts once: a pause after the voice has ended, or after the time limit when it never says so. */
function afterNarration(limitMs: number, pauseMs: number, act: () => void) {
  let isWaiting = true;
  const narrationDone = () => {
    if (!isWaiting) return;
    isWaiting = false;
    clearTimeout(timer);
    timer = setTimeout(act, pauseMs);
  };
  let timer = setTimeout(narrationDone, limitMs);
  const cancel = () => {
    isWaiting = false;
    clearTimeout(timer);
  };
  return { narrationDone, cancel };
}

/** Says a text and goes on after it. Answers how to call both off. */
function speakThen(text: string, rate: number | undefined, turn: ReturnType<typeof afterNarration>): () => void {
  const { narrationDone, cancel } = turn;
  const ends = { onDone: narrationDone, onStopped: narrationDone, onError: narrationDone };
  speakNaturalKorean(text, { rate, ...ends }).catch(narrationDone);
  return () => {
    cancel();
    void stopNaturalKoreanSpeech();
  };
}

export const narrateLearning = (text: string, passLearning: () => void): (() => void) =>
  speakThen(text, undefined, afterNarration(LEARNING_LIMIT_MS, 0, passLearning));

/** Shows the reward for a moment after it was announced, then leads on. */
export const scheduleRewardAutoContinue = (text: string, continueToOrderboard: () => void): (() => void) =>
  speakThen(text, 0.96, afterNarration(REWARD_LIMIT_MS, REWARD_SHOWN_MS, continueToOrderboard));

/** Comforts the member and leaves time to think before the next question. */
export const pauseBeforeQuizRetry = (retry: () => void): (() => void) =>
  speakThen(WRONG_ANSWER_NARRATION, 0.96, afterNarration(RETRY_LIMIT_MS, THINKING_MS, retry));

/** The same for a screen that waits for it: true when the pause is over, false when it was called off. */
export function awaitQuizRetryNarration(registerCancel?: (cancel: () => void) => void): Promise<boolean> {
  return new Promise((resolve) => {
    const cancel = pauseBeforeQuizRetry(() => resolve(true));
    registerCancel?.(() => {
      cancel();
      resolve(false);
    });
  });
}
