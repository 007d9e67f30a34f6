import { useIsFocused } from '@react-navigation/native';
import { renderHook } from '@testing-library/react';
import { speakNaturalKorean } from '@/core/speech/speak';
import { formOf } from '@/eventForm/formFields';
import { useHoursReminder } from './useHoursReminder';

jest.mock('@react-navigation/native', () => ({ useIsFocused: jest.fn(() => true) }));
jest.mock('@/core/speech/speak');

test('the hours are read out after a pause, to who is still there', () => {
  jest.useFakeTimers();
  const speak = jest.mocked(speakNaturalKorean);
  const daytime = formOf({ openHour: '09:00', closeHour: '18:00' });
  const { rerender } = renderHook(useHoursReminder, { initialProps: formOf({ openHour: '09:00' }) });
  jest.advanceTimersByTime(20_000);
  rerender(daytime);
  jest.advanceTimersByTime(9_000);
  rerender({ ...daytime, closeHour: '20:00' });
  jest.advanceTimersByTime(9_000);
  expect(speak).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1_000);
  expect(speak).toHaveBeenCalledWith(expect.stringContaining('20:00까지'), { rate: 0.94, pitch: 1 });

  rerender(daytime);
  jest.mocked(useIsFocused).mockReturnValue(false);
  rerender({ ...daytime });
  jest.advanceTimersByTime(20_000);
  expect(speak).toHaveBeenCalledTimes(1);
});
