/*
 * Runs the countdown on fake timers, with the clock also moved apart from the ticks.
 */
import { act, render, screen } from '@testing-library/react';
import { Timer } from './Timer';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test('a code’s time runs by the clock, also while the phone slept, and ends at zero', () => {
  render(<Timer sec={300} />);
  screen.getByText('05 : 00');
  pass(1000);
  screen.getByText('04 : 59');
  // No tick fires here: 1 + 240 + 1 of 300 seconds are gone, which leaves 58.
  jest.setSystemTime(Date.now() + 240_000);
  pass(1000);
  screen.getByText('00 : 58');
  pass(100_000);
  screen.getByText('00 : 00');
  expect(jest.getTimerCount()).toBe(0);
});
