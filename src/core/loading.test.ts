import { act, renderHook } from '@testing-library/react';
import { useAnswer } from './loading';
import { noteLoss } from './reconnection';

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
