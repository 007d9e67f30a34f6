import { act, renderHook } from '@testing-library/react';
import { idState } from '@/core/atoms/member';
import { writeAtom } from '@/core/atoms/store';
import { noteLoss } from '@/core/reconnection';
import { useCard } from './useCard';

jest.mock('@react-navigation/native', () => ({ useIsFocused: () => true }));

test('a card stays when it is asked for anew after a loss, and only its member’s own question can fail', async () => {
  jest.useFakeTimers();
  writeAtom(idState, 1);
  const ask = jest.fn().mockRejectedValue(new Error('away')).mockResolvedValueOnce('1,000P');
  const { result } = renderHook(() => useCard<string>(ask));
  const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
  await pass(0);
  noteLoss();
  await pass(5);
  expect(ask).toHaveBeenCalledTimes(2);
  expect(result.current).toMatchObject({ status: 'ready', content: '1,000P' });
  await act(async () => result.current.reload());
  expect(result.current.status).toBe('error');
});
