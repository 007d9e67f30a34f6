import { fireEvent, render, screen } from '@testing-library/react';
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
