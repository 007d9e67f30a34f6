/*
 * Renders the draft face of the customer kiosk with its footer inside the providers, then checks
 * that the footer's button reaches the callback while a dish is no button.
 */
import { NavigationContainer } from '@react-navigation/native';
import { fireEvent, render, screen } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { CustomerKioskScreenContent } from '../customer/CustomerKioskScreenContent';
import { DraftFooter } from './DraftFooter';

const insets = { top: 0, right: 0, bottom: 0, left: 0 };
const metrics = { frame: { x: 0, y: 0, width: 390, height: 844 }, insets };
const show = (page: React.ReactNode) =>
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <NavigationContainer>{page}</NavigationContainer>
    </SafeAreaProvider>,
  );
const press = (name: string | RegExp) => fireEvent.click(screen.getByRole('button', { name }));

beforeEach(() => {
  // Has to precede the render, so that timers the screen starts are fake ones.
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation(() => {});
});
afterEach(() => jest.useRealTimers());

test('a first draft is there to be looked at, and leads to its review', () => {
  const onContinue = jest.fn();
  const params = { catalogType: 'menu' as const, menuItems: [{ name: '라떼', price: 4500 }] };
  show(<CustomerKioskScreenContent face="draft" params={params} footer={<DraftFooter onContinue={onContinue} />} />);
  expect(screen.queryByRole('button', { name: /라떼/ })).toBeNull();
  // A string name must match the whole accessible name, so the arrow counts although DraftFooter
  // passes its label without one.
  press('마지막 검수로 이동 →');
  expect(onContinue).toHaveBeenCalled();
});
