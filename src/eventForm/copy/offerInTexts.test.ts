import { otherOfferIn } from './offerInTexts';

/** What it says beside 소금빵 for 2,700 won in place of 3,000. */
const untrue = (title: string, offer = {}) =>
  otherOfferIn({ title, copywrite: '', introduce: '', productName: '소금빵' }, 'title', {
    ...{ origin: 3000, price: 2700, rate: 10, label: '' },
    ...offer,
  });

test.each([
  ['소금빵 반값', '반값'],
  ['소금빵 절반 가격', '절반 가격'],
  ['소금빵 무료', '무료'],
  ['소금빵을 오늘만 공짜로 드려요', '공짜'],
  ['무료 소금빵', '무료'],
  ['오늘 하루 무료!', '무료'],
  ['소금빵 하나 더', '하나 더'],
  ['소금빵 두 개 사면 하나 더', '두 개 사면 하나 더'],
  ['소금빵 원플러스원', '원플러스원'],
  // What is true for some customers alone, or of something else, only their advertiser knows.
  ['첫 방문 손님만 반값', '반값'],
  ['소금빵 두 개 사면 30% 할인', '30%'],
  ['소금빵 사면 커피 무료', '무료'],
])('"%s" may promise more than 10%% off', (title, words) => expect(untrue(title)).toBe(words));

test.each([
  '소금빵 10% 할인, 무료 주차',
  '소금빵 배송 무료',
  '소금빵 무료 포장',
  '무료 상담 받고 소금빵까지',
  '소금빵 최대 반값',
  '소금빵 반값택배',
  '소금빵 하나 더하기 우유',
])('"%s" can stand beside 10%% off', (title) => expect(untrue(title)).toBe(''));

test.each([
  ['소금빵 반값', { price: 1500, rate: 50 }],
  ['소금빵 3,000원, 오늘은 반값', { price: 1500, rate: 50 }],
  ['소금빵 무료', { price: 0, rate: 100 }],
  ['소금빵 무료', { price: 0, rate: null, label: '무료' }],
  ['소금빵 하나 사면 하나 더', { price: 3000, rate: null, label: '1+1' }],
  ['소금빵만 4천원', { origin: 5000, price: 4000, rate: 20 }],
  ['소금빵 두 개 사면 하나 더', { price: 6000, rate: null, label: '2+1' }],
  // The gift of an event that takes nothing off.
  ['소금빵 하나 더', { price: 3000, rate: 0 }],
])('"%s" is true of %j', (title, offer) => expect(untrue(title, offer)).toBe(''));

test.each([
  ['소금빵 3,000원, 우유식빵 5,500원. 카카오 70% 초콜릿도 있어요.', ''],
  ['소금빵 20% 할인. 가볍게 들러 주세요.', '20%'],
])('the introduction "%s" may promise customers "%s" too much', (introduce, words) => {
  const texts = { title: '', copywrite: '', introduce, productName: '소금빵' };
  expect(otherOfferIn(texts, 'introduce', { origin: 3000, price: 3000, rate: 0, label: '' })).toBe(words);
});
