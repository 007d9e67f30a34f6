import { fireEvent, render, screen } from '@testing-library/react';
import { Text } from './controls/Text';
import { lazy } from './lazy';

const Greeting = ({ name }: { name: string }) => <Text>안녕하세요, {name}</Text>;
const Meanwhile = () => <Text>잠시만요</Text>;

test('code that didn’t come is asked for again, and what has come stands at once from then on', async () => {
  const load = jest.fn(async () => ({ default: Greeting }));
  load.mockRejectedValueOnce(new Error('offline'));
  const Part = lazy(load, { Meanwhile });

  const { unmount } = render(<Part name="민지" />);
  screen.getByText('잠시만요');
  fireEvent.click(await screen.findByText('다시 시도'));
  await screen.findByText('안녕하세요, 민지');
  unmount();

  render(<Part name="준호" />);
  screen.getByText('안녕하세요, 준호');
  expect(load).toHaveBeenCalledTimes(2);
});
