/*
 * Follows one toast through two hosts on a fake clock.
 */
import { act, render, screen } from '@testing-library/react';
import { toast } from '@/core/notice';
import { ToastHost } from './ToastHost';

test('a line goes in its time, also when a sheet opens over it and closes again', () => {
  jest.useFakeTimers();
  const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
  render(<ToastHost />);
  act(() => toast('저장했어요.'));
  wait(1500);
  // Six characters give 2000 + 6 × 50 = 2300 ms: still there at 2000, gone by 2500, unless a host
  // restarts the time.
  const sheet = render(<ToastHost />);
  wait(500);
  expect(screen.getAllByText('저장했어요.')).toHaveLength(1);
  sheet.unmount();
  wait(500);
  expect(screen.queryByText('저장했어요.')).toBeNull();
});
