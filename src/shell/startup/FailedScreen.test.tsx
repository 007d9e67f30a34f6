/*
 * Draws a failing component inside an ErrorBoundary and follows it through one retry that fails
 * and one that succeeds.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { Text } from '@/ui/controls/Text';
import { ErrorBoundary } from '@/ui/ErrorBoundary';
import { FailedScreen } from './FailedScreen';

let isBroken = true;

function List() {
  if (isBroken) throw new Error('damaged record');
  return <Text>목록</Text>;
}

test('a part that throws leaves its neighbours alone, and is drawn again when the member tries', () => {
  // React logs errors that a boundary catches, which would clutter the test's output.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  render(
    <>
      <Text>탭</Text>
      <ErrorBoundary renderFailure={(retry) => <FailedScreen text="보여 드리지 못했어요." onRetry={retry} />}>
        <List />
      </ErrorBoundary>
    </>,
  );
  screen.getByText('탭');
  fireEvent.click(screen.getByText('다시 시도'));
  // The list still throws on this retry, so the notice has to come back.
  screen.getByText('보여 드리지 못했어요.');
  isBroken = false;
  fireEvent.click(screen.getByText('다시 시도'));
  screen.getByText('목록');
});
