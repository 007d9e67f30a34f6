/*
 * Checks when HighlightPressable calls onPress: which keys press it in which role, that a disabled
 * one stays silent, and how a double tap differs from two taps. Keys are sent as plain key events,
 * taps as clicks reshaped to carry what a phone reports.
 */
import { createEvent, fireEvent, render, screen } from '@testing-library/react';
import { HighlightPressable, type HighlightPressableProps } from './HighlightPressable';

type Role = HighlightPressableProps['accessibilityRole'];

test.each<[Role, string[]]>([
  ['tab', ['Enter', ' ']],
  ['checkbox', ['Enter', ' ']],
  ['radio', ['Enter', ' ']],
  ['switch', ['Enter', ' ']],
  // Space turns the page there.
  ['link', ['Enter']],
])('a %s is pressed by the keys that its kind has elsewhere', (role, keys) => {
  const onPress = jest.fn();
  render(<HighlightPressable accessibilityRole={role} onPress={onPress} />);
  const control = screen.getByRole(role as string);
  // A key is heard if going down, repeating and coming up add exactly one call. One that fired
  // again while held would drop out of the list.
  const heard = ['Enter', ' ', 'a', 'Tab'].filter((key) => {
    const before = onPress.mock.calls.length;
    fireEvent.keyDown(control, { key });
    fireEvent.keyDown(control, { key, repeat: true });
    fireEvent.keyUp(control, { key });
    return onPress.mock.calls.length === before + 1;
  });
  expect(heard).toEqual(keys);
});

test('nothing that rests is pressed by a key', () => {
  const onPress = jest.fn();
  render(<HighlightPressable accessibilityRole="tab" disabled onPress={onPress} />);
  fireEvent.keyDown(screen.getByRole('tab'), { key: 'Enter' });
  expect(onPress).not.toHaveBeenCalled();
});

/** A tap as phones report it. */
const tap = (on: HTMLElement, timestamp: number, pageY = 0) => {
  // A browser's click has a number as its detail, and isRepeated would decide by that alone.
  // Undefined sends it on to timestamp and pageY.
  const click = createEvent.click(on);
  Object.defineProperties(click, {
    detail: { value: undefined },
    timestamp: { value: timestamp },
    pageY: { value: pageY },
  });
  fireEvent(on, click);
};

test('the second tap of a double tap presses nothing that has come up in the place of the first', () => {
  const onPress = jest.fn();
  const names = ['닫기', '삭제'];
  render(
    names.map((name) => <HighlightPressable key={name} accessibilityLabel={name} onPress={() => onPress(name)} />),
  );
  const [first, second] = names.map((name) => screen.getByRole('button', { name })) as [HTMLElement, HTMLElement];
  tap(first, 1000);
  // 150 ms later and 5 away is within the limits of 300 and 24, and the button is another: the tap
  // is dropped.
  tap(second, 1150, 5);
  expect(onPress.mock.calls).toEqual([['닫기']]);
  // The same button counts each, and so does another one that lies elsewhere.
  tap(first, 1250);
  tap(second, 1350, 80);
  // The same spot as the tap before, but 350 ms later, so it counts.
  tap(first, 1700, 80);
  expect(onPress.mock.calls).toEqual([['닫기'], ['닫기'], ['삭제'], ['닫기']]);
});
