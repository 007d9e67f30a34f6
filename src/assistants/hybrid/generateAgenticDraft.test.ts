/*
 * Pins the numbers and texts that the rule-based proposal yields: the fallbacks without input, the
 * suggested discount and its rounding, the Korean calendar day, the features taken from an item's
 * text, and what a regenerated draft keeps. The cases call the generator directly and compare
 * parts of its result, so a changed threshold or wording shows up here.
 */
import { buildDefaultFeatures, generateAgenticEventOrchestrator } from './generateAgenticDraft';
import { regenerateAgenticEventOrchestrator } from './regenerateAgenticDraft';

const cake = { menuId: 'cake', title: '당근 케이크', price: 15_000, description: '매일 굽는 케이크' };

test('without a word about the shop there is still a whole event', () => {
  const { draft, eventAddEngine, versions } = generateAgenticEventOrchestrator();
  // No item means price 0, hence the lowest suggestion of 10%. The click rate stays at its base of
  // 72, which gives 2 stars, and the order lift is 18 + 10 = 28.
  expect(draft).toMatchObject({
    title: '대표 메뉴 10% 할인',
    features: [],
    locationRange: { tag: 'town', label: '동네 3km' },
    banner: { subtitle: '', image: null },
    metrics: { clickRatePct: 72, stars: 2, orderLiftPct: 28 },
  });
  expect(eventAddEngine.EventAdd1?.category).toEqual({ tag: 'food', name: '카페' });
  expect(eventAddEngine.EventAdd9).toMatchObject({ phone: '', isInquirePhone: false });
  expect(versions.map(({ label }) => label)).toEqual(['초안 0']);
});

// The pairs 15,000/14,999 and 8,000/7,999 stand on both sides of a threshold. 1,005 won less 10%
// is 904.5 and rounds up to 905.
test.each([
  [15_000, undefined, 20, 12_000],
  [14_999, undefined, 15, 12_749],
  [8_000, undefined, 15, 6_800],
  [7_999, undefined, 10, 7_199],
  [1_005, undefined, 10, 905],
  [20_000, 12.5, 12.5, 17_500],
  [50, undefined, 10, 45],
  [3_000, 100, 100, 0],
])('a menu at %i won with a discount of %s percent', (price, discountPercent, salePercent, salePrice) => {
  const { eventAddEngine } = generateAgenticEventOrchestrator({ menuCatalog: [{ ...cake, price }], discountPercent });
  expect(eventAddEngine.EventAdd3).toMatchObject({ originPrice: price, salePercent, salePrice });
});

test('an event begins on the day that it is in Korea', () => {
  // 16:00 UTC is 01:00 of the next day in Korea, so the event has to begin on 2 March. Thirty days
  // later is 1 April.
  jest.useFakeTimers({ now: new Date('2027-03-01T16:00:00Z') });
  const { period } = generateAgenticEventOrchestrator().draft;
  jest.useRealTimers();
  expect(period).toEqual({ startDate: '2027-03-02', endDate: '2027-04-01' });
});

test.each([
  ['당일 볶은 원두', ['당일 제조', '직접 로스팅', '산미']],
  ['직접 로스팅한 원두, 무료 와이파이', ['직접 로스팅', '무료 WiFi', '산미']],
  ['매일 10시에 문을 열어요. 신선한 우유', ['직접 로스팅', '산미']],
])('of an americano nothing is said but what stands in "%s" and its tags', (description, features) => {
  // The third tag never shows up, since two are taken. The first also equals a phrase found in the
  // second text and must not appear twice.
  const hero = { title: '아메리카노', description, tags: ['직접 로스팅', '산미', '디카페인'] };
  expect(buildDefaultFeatures(hero)).toEqual(features);
});

test('a new draft keeps what is locked, and the newest ten drafts are kept', () => {
  // The name holds a percentage of its own, which must not be mistaken for the discount.
  const menuCatalog = [{ ...cake, title: '100% 통밀빵' }];
  const first = generateAgenticEventOrchestrator({ menuCatalog, discountPercent: 30 });
  const again = regenerateAgenticEventOrchestrator({
    menuCatalog,
    userLockedFields: { title: true },
    previousDraft: first.draft,
    versions: Array.from({ length: 10 }, () => first.versions).flat(),
  });
  expect(again.draft.title).toBe('100% 통밀빵 30% 할인');
  // No discount is passed the second time, and the price alone would suggest 20%. The kept title
  // promises 30%, so the sale price has to follow it: 15,000 × 0.7 = 10,500.
  expect(again.eventAddEngine.EventAdd3).toMatchObject({ salePercent: 30, salePrice: 10_500 });
  expect(again.versions).toHaveLength(10);
  // The label counts the ten drafts handed in, although one of them is dropped to make room.
  expect(again.versions.at(-1)).toMatchObject({ id: again.versionId, label: '초안 10' });
});
