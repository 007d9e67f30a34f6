/*
 * Drives the rolling panel with fake timers and checks what a member reads in it: the card and the
 * counter. Cards are reduced to their titles, so the text of the slot equals one title.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { type EventPageModel, readEvent } from '@/event/eventRecord';
import { Text } from '@/ui/controls/Text';
import { HomeRollingEvents } from './HomeRollingEvents';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));
// With reduced motion on, nothing would turn by itself and the timing couldn't be tested.
jest.mock('@/ui/theme/useReducedMotion', () => ({ useReducedMotion: () => false }));
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * A lower id means a later day: 1 gives 2026-01-08 and 2 gives 2026-01-07, so event 1 is the
 * newest. Ids above 8 would give no valid day.
 */
const event = (rmId: number) => readEvent({ rmId, title: `행사 ${rmId}`, createdAt: `2026-01-0${9 - rmId}` });
const rolling = (...events: EventPageModel[]) => (
  <HomeRollingEvents events={events} renderCard={({ title }) => <Text>{title}</Text>} />
);
const shown = () => [
  screen.getByLabelText('최신 이벤트 한 장 보기').textContent,
  screen.getByText(/^\d+ \/ \d+$/).textContent,
];
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const press = (label: string) => fireEvent.click(screen.getByLabelText(label));

test('every event stays six seconds, also one that was chosen, until the member stops them', () => {
  const { rerender } = render(rolling(event(1), event(2), event(3)));
  expect(shown()).toEqual(['행사 1', '1 / 3']);
  wait(6000);
  expect(shown()).toEqual(['행사 2', '2 / 3']);
  // After 5 of the 6 seconds, two steps back lead from 2 over 1 round to 3. Each press starts the
  // six seconds anew, so 5 more change nothing and the sixth brings event 1.
  wait(5000);
  press('이전 이벤트');
  press('이전 이벤트');
  wait(5000);
  expect(shown()).toEqual(['행사 3', '3 / 3']);
  wait(1000);
  expect(shown()).toEqual(['행사 1', '1 / 3']);

  press('이벤트 자동 넘기기 멈춤');
  press('다음 이벤트');
  wait(20_000);
  expect(shown()).toEqual(['행사 2', '2 / 3']);
  // A new array with the same ids keeps the place; a list without event 3 starts over.
  rerender(rolling(event(1), event(2), event(3)));
  expect(shown()).toEqual(['행사 2', '2 / 3']);
  rerender(rolling(event(1), event(2)));
  expect(shown()).toEqual(['행사 1', '1 / 2']);
});

test('a single event has nowhere to go', () => {
  render(rolling(event(1)));
  expect(screen.getByText('직접 눌러 둘러보세요')).toBeTruthy();
  expect(screen.getByText('다른 이벤트가 열리면 여기에 보여드릴게요.')).toBeTruthy();
  expect(screen.getByLabelText<HTMLButtonElement>('다음 이벤트').disabled).toBe(true);
});
