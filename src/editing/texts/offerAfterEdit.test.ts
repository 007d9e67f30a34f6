/*
 * Checks how the texts of an event fare when its price, days or hours change. featureAfter must
 * rewrite the phrases that the service composed and leave an advertiser's own words alone.
 * findFormerOffer and findUntrueOffers must point out amounts that no longer hold, without
 * mistaking part of a larger number or another dish's price for one.
 */
import { featureAfter, findFormerOffer, findUntrueOffers } from './offerAfterEdit';

/**
 * The copy agrees with the fields: 4,000 of 5,000 won is 20% off. The introduction also prices a
 * second dish at 4,000, the same as the sale price.
 */
const EVENT = {
  productName: '떡볶이',
  ...{ originPrice: '5000', salePrice: 4000, endDate: '2027-01-08' },
  ...{ isAllday: false, openHour: '09:00', closeHour: '18:00', isHolidayWeekend: true },
  ...{ startDate: '2027-01-02', weekendOpenHour: '', weekendCloseHour: '' },
  title: '떡볶이 특별 할인',
  copywrite: '떡볶이, 20% 할인으로 4,000원. 2027-01-08까지 09:00–18:00에 매장에 들러 방문 인증을 하면 +40P를 받아요.',
  introduce: '떡볶이 5,000원 · 참치김밥 4,000원',
};
// Holds the clock within the event's days, 2 to 8 January 2027, so the expected texts don't depend
// on the day of the run.
beforeAll(() => jest.useFakeTimers({ now: new Date('2027-01-04T12:00:00+09:00') }));
afterAll(() => jest.useRealTimers());

/**
 * 3,500 of 5,000 won makes the rate 30%.
 */
const CHEAPER = { ...EVENT, salePrice: 3500 };

test('what the service has written of an offer follows it, and the words around it stay', () => {
  expect(featureAfter([EVENT, ''], [{ ...CHEAPER, endDate: '2027-02-01', isAllday: true }, ''])).toBe(
    '떡볶이, 30% 할인으로 3,500원. 2월 1일까지 24시간 언제든 매장에 들러 방문 인증을 하면 +40P를 받아요.',
  );
  // Without weekends and holidays the hours gain the word for weekdays.
  const closed = { ...EVENT, isHolidayWeekend: false };
  const onWeekdays = featureAfter([EVENT, ''], [closed, '']);
  expect(onWeekdays).toContain('1월 8일까지 평일 09:00–18:00에 매장에');
  // Longer hours are put in whether or not the text names weekdays, and a text that lacks the word
  // doesn't gain it.
  for (const [copywrite, days] of [
    [onWeekdays, '평일 '],
    [EVENT.copywrite, ''],
  ] as const) {
    const longer = { ...closed, copywrite, closeHour: '20:00' };
    expect(featureAfter([closed, ''], [longer, ''])).toContain(`1월 8일까지 ${days}09:00–20:00에 매장에`);
  }
  // The label suppresses the rate. Once it is gone, 4,500 of 5,000 won is told as 10% off.
  const promotion = { ...EVENT, salePrice: 5000, copywrite: '떡볶이, 1+1 혜택으로 5,000원. 어서 오세요!' };
  const discount = { ...promotion, salePrice: 4500 };
  expect(featureAfter([promotion, '1+1'], [discount, ''])).toBe('떡볶이, 10% 할인으로 4,500원. 어서 오세요!');
  const news = {
    ...EVENT,
    productName: '',
    copywrite: '자전거. 필요한 이웃을 찾습니다. 2027-01-08까지 문의해 주세요.',
  };
  expect(featureAfter([news, ''], [{ ...news, endDate: '2027-01-28' }, ''])).toBe(
    '자전거. 필요한 이웃을 찾습니다. 1월 28일까지 문의해 주세요.',
  );
  // Not a phrase of the service, so it stays although the price is now 3,500.
  const own = { ...CHEAPER, copywrite: '오늘만 4,000원' };
  expect(featureAfter([EVENT, ''], [own, ''])).toBe('오늘만 4,000원');
});

// The last two rows must stay as they are: one speaks of bookings, and in the other "1월 8일" is
// only the tail of "11월 8일".
test.each([
  ['떡볶이. 1월 8일까지 이용해 보세요.', '떡볶이. 1월 28일까지 이용해 보세요.'],
  ['떡볶이. 2027년 1월 8일까지 이용해 보세요.', '떡볶이. 1월 28일까지 이용해 보세요.'],
  ['떡볶이 먹으러 2027-01-08까지 들러 주세요.', '떡볶이 먹으러 1월 28일까지 들러 주세요.'],
  ['예약은 1월 8일까지 받아요.', '예약은 1월 8일까지 받아요.'],
  ['떡볶이. 11월 8일까지 이용해 보세요.', '떡볶이. 11월 8일까지 이용해 보세요.'],
])('of "%s" only the last day that the service has told follows the event', (copywrite, told) => {
  const event = { ...EVENT, copywrite };
  expect(featureAfter([event, ''], [{ ...event, endDate: '2027-01-28' }, ''])).toBe(told);
  expect(featureAfter([event, ''], [event, ''])).toBe(copywrite);
});

// Prices are found with and without the separator. "14,000원" and "120%" contain the former
// "4,000원" and "20%" but don't count, and in the last row the price hasn't changed, so nothing is
// out of date.
test.each([
  [{ copywrite: '오늘만 4,000원' }, { field: 'copywrite', words: '4,000원' }],
  [{ copywrite: '오늘만 4000원' }, { field: 'copywrite', words: '4000원' }],
  [{ title: '떡볶이 20% 할인' }, { field: 'title', words: '20%' }],
  [
    { copywrite: '', introduce: '매운 떡볶이를 4,000원에 드려요.' },
    { field: 'introduce', words: '4,000원' },
  ],
  [{ copywrite: '모둠 14,000원, 떡볶이는 3,500원', title: '120% 만족' }, null],
  [{ copywrite: '', salePrice: 4000, title: '20% 할인' }, null],
])('%j still names the former offer: %j', (changes, found) => {
  expect(findFormerOffer(EVENT, { ...CHEAPER, copywrite: '', ...changes })).toEqual(found);
});

test.each([
  ['its discount is the former one', { title: '떡볶이 20% 할인' }, '20%'],
  ['somebody has just written another price', { salePrice: 4000, copywrite: '오늘만 3,900원' }, '3,900원'],
  ['the former price is that of another dish', { introduce: '매운 떡볶이와 참치김밥 4,000원' }, undefined],
  ['it was so before', { salePrice: 4000 }, undefined],
  ['it still promises one more', { title: '떡볶이 1+1 친구도 무료' }, '1+1'],
  ['the product itself is called so', { productName: '떡볶이 1+1', title: '떡볶이 1+1 특별 할인' }, undefined],
])('a text is asked about beside the offer when %s', (_why, changes, words) => {
  const former = { ...EVENT, introduce: '떡볶이를 4,500원에 드려요.' };
  const event = { ...former, salePrice: 3500, introduce: '', copywrite: '', title: '떡볶이 특별 할인' };
  // Only the row that changes nothing but the price to 4,000 starts from `former`. Its offer and
  // its texts are then both unchanged, so the 4,500 won in the introduction isn't reported.
  const kept = 'salePrice' in changes && !('copywrite' in changes) ? former : event;
  expect(findUntrueOffers(former, { ...kept, ...changes }, '')[0]?.words).toBe(words);
});
