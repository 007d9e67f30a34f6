/*
 * Checks the texts that customers read of an event: its period, its discount, won amounts, the
 * card in the list and the names of its links. Raw rows go through the same readers as server
 * data, so the cases also pin which field names and formats a row may use. No state is shared, so
 * the tests can run in any order.
 */
import { resolveRewardMarketListCardContent } from './cards/cardText';
import { formatEventDateRange, readEventPeriod } from './eventPeriod';
import { readEventPrice, separateThousands } from './eventPrice';
import { readEvent } from './eventRecord';
import { isExistLink, promotionLinksOf } from './promotionLinks';

// An empty field is passed over for the next name, but a filled one that can't be read, like '미정',
// makes the period unknown even though `rm_sdate` is good. One missing or impossible day is enough
// for that: 30 February isn't rolled over into March. The number 1740787200 counts seconds, and
// 15:00 UTC on 28 February is already 1 March in Korea.
test.each([
  [{ rm_sdate: '2025-03-01', rm_edate: '2025-03-31' }, '2025.03.01 - 2025.03.31'],
  [{ startDate: '', rm_sdate: '2025-03-01', endAt: '2025-03-01T23:30:00Z' }, '2025.03.01 - 2025.03.01'],
  [{ startAt: '미정', rm_sdate: '2025-03-01', rm_edate: '2025-03-31' }, '기간 정보 없음'],
  [{ rm_sdate: '2025-02-30', rm_edate: '2025-03-31' }, '기간 정보 없음'],
  [{ rm_sdate: '2025-03-01' }, '기간 정보 없음'],
  [{ rm_sdate: 1740787200, rm_edate: '2025-03-31T00:00:00.000Z' }, '2025.03.01 - 2025.03.31'],
  [{ rm_sdate: '2025-02-28T15:00:00.000Z', rm_edate: '2025-03-31 00:00:00' }, '2025.03.01 - 2025.03.31'],
  [{ period: '0000-00-00 ~ 2025-13-45' }, '기간 정보 없음'],
])('%j runs %s', (row, period) => expect(formatEventDateRange(readEventPeriod(row))).toBe(period));

// 10,000 down to 7,000 saves 3,000, which is 30 percent. A sale price of 0 is a real price and
// gives 100, while a text without a number counts as no price. A dearer sale price gives 0, not a
// negative discount.
test.each([
  [{ rm_origin_price: '10,000원', rm_sale_price: 7000 }, 30],
  [{ originPrice: 10000, priceNow: '9,500원' }, 5],
  [{ rm_origin_price: 10000, rm_sale_price: 0 }, 100],
  [{ rm_origin_price: 10000 }, 0], // without a sale price nothing is known to be cheaper
  [{ rm_origin_price: 10000, rm_sale_price: '문의' }, 0],
  [{ rm_origin_price: 7000, rm_sale_price: 10000 }, 0],
])('%j is %d percent off', (row, discount) => expect(readEventPrice(row).discount).toBe(discount));

// `map` also passes the index, so a second parameter of `separateThousands` would receive it here.
test('won amounts', () =>
  expect([0, 999, 1234567].map(separateThousands)).toEqual(['무료증정', '999원', '1,234,567원']));

test('a card says what is offered, when, and what it pays', () => {
  const content = (fields: object) => resolveRewardMarketListCardContent(readEvent(fields));
  const row = { rm_title: '  갓 구운   소금빵 ', rm_product_name: '소금빵 5개 묶음', reward_point: '80' };
  expect(content({ ...row, rm_sdate: '2025-03-01', rm_edate: '2025-03-02' })).toEqual({
    headline: '갓 구운 소금빵',
    description: '소금빵 · 5개 · 묶음',
    dateRange: '2025.03.01 - 2025.03.02',
    pointLabel: '80P',
  });
  // An empty row still promises 40P, so the points have a default while the texts stay empty.
  expect(content({})).toMatchObject({ headline: '', description: '', pointLabel: '40P' });
  expect(content({ rm_title: '가'.repeat(45) }).headline).toHaveLength(30);
});

test('a candidate’s card prefers the summaries of the promotion', () => {
  const executive_summaries = {
    title: { summary_content: '걷기 좋은 정자동' },
    pledge: { summary_content: '보행로 확대' },
  };
  const content = resolveRewardMarketListCardContent(
    readEvent({ rm_title: '긴 제목', election_meta: { executive_summaries } }),
  );
  expect(content).toMatchObject({ headline: '걷기 좋은 정자동', description: '보행로 · 확대' });
});

test('a link counts once something is written there', () =>
  expect([isExistLink(null, '', undefined, ' '), isExistLink(null, 'https://shop.kr')]).toEqual([false, true]));

test('customers are told of a video only where the link leads to one', () => {
  const youtubeUrl = ['https://www.instagram.com/bread', 'youtu.be/AbC_123', '@bread'];
  const event = readEvent({
    homepageUrl: 'bread.example',
    ...Object.fromEntries(youtubeUrl.map((url, i) => [`youtubeUrl${i + 1}`, url])),
  });
  expect(promotionLinksOf(event).map(({ name }) => name)).toEqual([
    '홈페이지',
    '홍보 링크 1',
    '유튜브 2',
    '홍보 링크 3',
  ]);
});
