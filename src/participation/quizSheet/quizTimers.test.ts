import { mouth } from '@/platform/speech.memory';
import {
  awaitQuizRetryNarration,
  narrateLearning,
  pauseBeforeQuizRetry,
  scheduleRewardAutoContinue,
} from './quizTimers';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const lastWords = async () => {
  await jest.advanceTimersByTimeAsync(0);
  return mouth.spoken.at(-1);
};

test.each([
  ['the introduction', (act: () => void) => narrateLearning('안내', act), 20_000, 0],
  ['the reward', (act: () => void) => scheduleRewardAutoContinue('축하', act), 12_000, 1500],
  ['a wrong answer', pauseBeforeQuizRetry, 20_000, 3000],
])('after %s the flow goes on once, with a voice that ends or one that never does', async (_, begin, limit, pause) => {
  const act = jest.fn();
  begin(act);
  await jest.advanceTimersByTimeAsync(limit + pause - 1);
  expect(act).toHaveBeenCalledTimes(0);
  await jest.advanceTimersByTimeAsync(1);
  (await lastWords())?.onDone?.();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(act).toHaveBeenCalledTimes(1);

  begin(act);
  (await lastWords())?.onError?.(new Error('no voice'));
  await jest.advanceTimersByTimeAsync(pause);
  expect(act).toHaveBeenCalledTimes(2);

  const callOff = begin(act);
  (await lastWords())?.onDone?.();
  callOff();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(act).toHaveBeenCalledTimes(2);
});

test('a pause that is called off answers false', async () => {
  const cancels: (() => void)[] = [];
  const pause = awaitQuizRetryNarration((cancel) => cancels.push(cancel));
  cancels[0]?.();
  expect(await pause).toBe(false);
});
