import { act, renderHook } from '@testing-library/react';
import { useAnswer } from './loading';
import { noteLoss } from './reconnection';

const FAILURE = { event: null };

jest.mock('@react-navigation/native', () => ({ useIsFocused: () => true }));

test('an answer that may lack something stays, and is asked for again unseen until it is whole', async () => {
  jest.useFakeTimers();
  const seen: boolean[] = [];
  const ask = async (isSeen: boolean) => {
    seen.push(isSeen);
    if (seen.length < 3) noteLoss();
    return seen.length < 3 ? null : '소금빵';
  };
  const shown: unknown[] = [];
  const { result } = renderHook(() => {
    const [answer, askAgain] = useAnswer('menu', ask);
    shown.push(answer);
    return askAgain;
  });
  for (let second = 0; second < 60; second += 1) await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(seen).toEqual([true, false, false]);
  expect([...new Set(shown)]).toEqual([undefined, null, '소금빵']);
  await act(async () => result.current());
  expect(seen.at(-1)).toBe(true);
});

test.each<[string, unknown, ((answer: unknown) => boolean) | undefined]>([
  ['one that says something', { title: '소금빵' }, undefined],
  ['one that its screen calls good', { event: '소금빵' }, (answer) => answer !== FAILURE],
])('a good answer stays, whatever else got lost meanwhile: %s', async (_case, good, isGood) => {
  jest.useFakeTimers();
  const answers = [good, FAILURE];
  const ask = async () => {
    noteLoss();
    return answers.shift();
  };
  const { result } = renderHook(() => useAnswer('event', ask, isGood));
  for (let second = 0; second < 60; second += 1) await act(() => jest.advanceTimersByTimeAsync(1000));
  expect([result.current[0], answers]).toEqual([good, [FAILURE]]);
});
