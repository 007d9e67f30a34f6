import { act, fireEvent, render, screen } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { LedgerScreen } from './LedgerScreen';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));
jest.mock('@/ui/navigation/useNavigation', () => ({ useNavigation: () => ({}) }));

test('a member who waits long for a history is told so, and may ask anew', async () => {
  jest.useFakeTimers();
  const asked: AbortSignal[] = [];
  const answers: (() => void)[] = [];
  const load = (signal: AbortSignal) => {
    asked.push(signal);
    return new Promise<[]>((resolve) => answers.push(() => resolve([])));
  };
  const insets = { top: 0, right: 0, bottom: 0, left: 0 };
  render(
    <SafeAreaProvider initialMetrics={{ insets, frame: { x: 0, y: 0, width: 360, height: 740 } }}>
      <LedgerScreen title="적립 내역" countLabel="총" load={load} />
    </SafeAreaProvider>,
  );
  expect(screen.queryByText('다시 시도')).toBeNull();
  act(() => jest.advanceTimersByTime(10_000));
  screen.getByText('평소보다 오래 걸리고 있어요.');

  fireEvent.click(screen.getByText('다시 시도'));
  expect(screen.queryByText('다시 시도')).toBeNull();
  expect(asked.map(({ aborted }) => aborted)).toEqual([true, false]);
  await act(async () => answers[1]?.());
  screen.getByText('아직 내역이 없습니다.');
});
