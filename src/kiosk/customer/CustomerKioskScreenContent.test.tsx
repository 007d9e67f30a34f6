/*
 * Renders whole boards inside the safe-area and navigation providers they need, and checks them by
 * what a user can read or press. The clock is fake, so each test must call `rest` before it
 * presses or reads something that appears with a delay. That moves time on by two seconds within
 * `act`, which also lets React apply the updates that follow.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { CustomerKioskOrderView } from './CustomerKioskOrderView';
import CustomerKioskScreen from './CustomerKioskScreen';
import { CustomerKioskScreenContent } from './CustomerKioskScreenContent';
import { readCatalogue } from './catalogue';

const insets = { top: 0, right: 0, bottom: 0, left: 0 };
/**
 * Fixed metrics give the provider its frame and insets at once, as no device measures them in a
 * test.
 */
const metrics = { frame: { x: 0, y: 0, width: 390, height: 844 }, insets };
const show = (page: React.ReactNode) =>
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <NavigationContainer>{page}</NavigationContainer>
    </SafeAreaProvider>,
  );
const press = (name: string | RegExp) => fireEvent.click(screen.getByRole('button', { name }));
/** What moves waits for the hand to rest. */
const rest = () => act(() => jest.advanceTimersByTimeAsync(2000));

/**
 * The first package has no participation limit and the second has one, so both cases pass through
 * the catalogue.
 */
const PACKAGES = [
  { name: '스타터', price: 5000, category: '인센티브 패키지' },
  { name: '스탠다드', price: 50000, category: '인센티브 패키지', participationLimit: 600 },
];

beforeEach(() => {
  jest.useFakeTimers();
  // Keeps the hero image log, which the board writes from an effect, out of the test output.
  jest.spyOn(console, 'log').mockImplementation(() => {});
});
afterEach(() => jest.useRealTimers());

test('an owner tries the order of a package board: one package at a time, with what it supports', async () => {
  const onReviewed = jest.fn();
  const params = { catalogType: 'menu' as const, menuItems: PACKAGES };
  show(<CustomerKioskScreenContent face="approval" params={params} onCheckoutReviewComplete={onReviewed} />);
  await rest();
  press('스타터 장바구니 담기');
  press('스탠다드 장바구니 담기');
  await rest();
  // The second package has replaced the first: 24,000P for 600 participants is 40P each, and the
  // first has no limit to count from.
  expect(screen.getByText('최대 600명 참여 · 총 24,000P 적립')).toBeTruthy();
  press('패키지 조건 확인');
  await rest();
  press('패키지 조건 확인 완료 · 결제되지 않아요');
  expect(onReviewed).toHaveBeenCalledTimes(1);
});

// The catalogue type passed is plain `menu`, so it is the items themselves that lead to the
// package store, whose cards are radios.
test('customers find packages in a store of their own', () => {
  show(<CustomerKioskScreenContent params={{ catalogType: 'menu', menuItems: PACKAGES }} />);
  expect(screen.getAllByRole('radio').map((card) => card.getAttribute('aria-label'))).toEqual([
    '스타터, 5,000원',
    '스탠다드, 50,000원',
  ]);
});

// Each row gives a price, a community type, a text that must appear and a pattern that must not. A
// missing price and a null one are separate cases.
test.each([
  ['a shop', { price: 4500 }, '', /4,500원/, /견적|회사/],
  ['a shop without prices', {}, 'notice', '구성 확인 후 견적 상담', /회사/],
  ['a company', { price: null }, 'company', '회사 소개 · 직거래 주문판', /\d원/],
])('an owner sees the board of the news of %s as its customers will', (_whose, price, communityType, says, untrue) => {
  const params = {
    ...({ catalogType: 'inquiry', previewMode: true, rmId: null, communityType } as const),
    ...{ storeName: '한빛커피', eventTitle: '원두 설명회', mediaImages: [] },
    menuItems: [{ name: '라떼', ...price }],
  };
  show(<CustomerKioskScreen route={{ name: 'CustomerKioskScreen', params } as never} />);
  expect(screen.getByText('미리보기 모드')).toBeTruthy();
  expect(screen.getAllByText(says)[0]).toBeTruthy();
  expect(screen.queryByText(untrue)).toBeNull();
});

test('a picture that is none of the dish says so wherever customers see it', async () => {
  const picture = { imageUri: 'https://found/latte', imageDisclosure: '예시 이미지' };
  show(
    <CustomerKioskScreenContent
      params={{ catalogType: 'menu', menuItems: [{ name: '라떼', price: 1, ...picture }] }}
    />,
  );
  await rest();
  // Two places carry the disclosure before anything is opened. Pressing the second opens the
  // details, which add the third.
  const [banner, row] = screen.getAllByText('예시 이미지');
  expect(banner).toBeTruthy();
  fireEvent.click(row as HTMLElement);
  await rest();
  expect(screen.getAllByText('예시 이미지')).toHaveLength(3);
});

test('a shop that takes local currency shows what it saves', async () => {
  const catalogue = readCatalogue([{ name: '라떼', price: 12345 }]);
  const store = { name: '한빛커피', intro: '', address: '', phone: '' };
  show(<CustomerKioskOrderView takesLocalCurrency store={store} catalogue={catalogue} />);
  await rest();
  press('라떼 장바구니 담기');
  await rest();
  fireEvent.click(screen.getByRole('switch'));
  // A tenth of 12,345 is 1,234.5, rounded up to 1,235, which leaves 11,110 to pay.
  expect(screen.getByText('-1,235원 절약')).toBeTruthy();
  expect(screen.getAllByText('11,110원').length).toBeGreaterThan(0);
});
