import { fireEvent, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { outside } from '@/platform/links.memory';
import { navigateRoot } from '@/ui/navigation/rootNavigation';
import { RETURN_PAGE } from '@/wallet/checkout/paymentRequest';
import { paymentsOf, takePayment } from '../sandbox/records/payments.ts';
import { openApp, press, raiseKeyboard, sandbox, sees } from './phone';

const ADVERTISER = '01010000003';

test("an advertiser pays in their bank's app and comes back to a package that is charged", async () => {
  await openApp(ADVERTISER);
  navigateRoot('AdCostCharge', { recommendedPackageKrw: 5000 });
  await press('카드결제', 'radio');
  await press('결제하기');
  const page = await screen.findByTestId('page');
  // A gateway's page has its button at the lower end, and knows neither the phone's own bar of 48 nor the keyboard.
  const roomBelow = () => StyleSheet.flatten(page.parent?.props.style)?.paddingBottom;
  expect(roomBelow()).toBe(48);
  const lowerKeyboard = await raiseKeyboard();
  expect(roomBelow()).toBe(300);
  await lowerKeyboard();
  const goTo = (url: string) => page.props.onShouldStartLoadWithRequest({ url });
  await fireEvent(page, 'message', { nativeEvent: { url: page.props.source.uri, data: '{"ready":true}' } });
  await fireEvent(page, 'message', { nativeEvent: { url: 'https://elsewhere.example/', data: '{"success":false}' } });

  outside.schemes = ['bankpay'];
  expect(goTo('intent://pay?order=1#Intent;scheme=bankpay;package=com.bank.pay;end')).toBe(false);
  expect(goTo('https://gateway.example/card')).toBe(true);
  const impUid = takePayment(sandbox.db, 1003, 5000, 'card');
  expect(goTo(`${RETURN_PAGE}?success=true&imp_uid=${impUid}`)).toBe(false);
  await sees('패키지 충전 완료');
  expect(outside.opened).toEqual(['bankpay://pay?order=1']);
  expect(paymentsOf(sandbox.db, 1003)[0]).toMatchObject({ imp_uid: impUid, status: 'paid', money: 5000 });
});
