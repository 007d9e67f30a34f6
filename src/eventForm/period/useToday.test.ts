import { useIsFocused } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react';
import { moveOutOfReach } from '@/platform/network.memory';
import { readForm, resetForm, writeForm } from '../formFields';
import { useToday } from './useToday';

jest.mock('@react-navigation/native', () => ({ useIsFocused: jest.fn(() => true) }));

test('today is proposed to whoever comes to the dates, and never written over a day that is being typed', () => {
  jest.useFakeTimers({ now: new Date('2026-04-01T23:59:50+09:00') });
  resetForm();
  const { result, rerender } = renderHook(useToday);
  expect(readForm().startDate).toBe('2026-04-01');

  writeForm({ startDate: '' });
  act(() => jest.advanceTimersByTime(30_000));
  act(() => {
    moveOutOfReach(true);
    moveOutOfReach(false);
  });
  expect([result.current, readForm().startDate]).toEqual(['2026-04-02', '']);

  for (const isFocused of [false, true]) {
    jest.mocked(useIsFocused).mockReturnValue(isFocused);
    rerender();
  }
  expect(readForm().startDate).toBe('2026-04-02');
});
