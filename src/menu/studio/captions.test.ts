/*
 * Checks the caption texts as pure functions, then the two calls of `menuCaption` against a mocked
 * `APIfetch`. Each server answer is queued with `answerWith` before the call that uses it up. The
 * cases cover the way back to texts made on the device when the server refuses, breaks or sends
 * something unreadable.
 */
import { toApiResult } from '@/core/http/answer';
import { APIfetch } from '@/core/http/calls';
import { type CaptionMenuItem, featureLine, formatPrice, formatPromotionBadge, getCategoryEmoji } from './captionTexts';
import { generateMenuCaption, optimizeCaptionPlacement } from './menuCaption';

// Jest lifts this above the imports, so `menuCaption` gets the mock as well.
jest.mock('@/core/http/calls', () => ({ APIfetch: jest.fn() }));
/**
 * Serves a single call; a test with two calls has to queue two answers.
 */
const answerWith = (data: unknown, status = 200) =>
  jest.mocked(APIfetch).mockResolvedValueOnce(toApiResult({ status, data }) as never);

// Silences warnings so that expected failures don't clutter the test output.
beforeEach(() => jest.spyOn(console, 'warn').mockImplementation(() => {}));

// Covers both sides of the step at 10,000, where the 만 unit begins, and a price with more than
// four digits in front of it.
test.each([
  [0, '가격 확인'],
  [9999, '9,999원'],
  [10000, '1만원'],
  [15000, '1만 5,000원'],
  [12345678, '1234만 5,678원'],
])('%i won is said as %s', (won, text) => expect(formatPrice(won)).toBe(text));

// "constructor" guards the lookup against inherited properties, and "discount" without a value
// must not read "0%".
test.each<[CaptionMenuItem, string]>([
  [{ promotionType: 'discount', promotionValue: 20 }, '20% 할인'],
  [{ promotionType: 'discount' }, '할인'],
  [{ promotionType: 'cashback', promotionValue: 3000 }, '3000원 캐시백'],
  [{ promotionType: 'BUY1_GET1' }, '특가'],
  [{ promotionType: 'constructor' }, '특가'],
  [{}, ''],
])('%j has the badge "%s"', (item, badge) => expect(formatPromotionBadge(item)).toBe(badge));

// Names that fit several rows pin down the order of the emoji list; the last three show how type
// and category decide when the name says nothing.
test.each<[CaptionMenuItem, string, string]>([
  [{ name: '김치찌개 세트' }, '', '🍜'],
  [{ name: '치킨버거' }, '', '🍗'],
  [{ name: '아메리카노', productType: 'package' }, '', '📦'],
  [{ name: '아메리카노', promotionType: 'BUY1_GET1' }, '', '🎁'],
  [{ name: '모둠전' }, '', '🎁'],
  [{ name: '모둠전', productType: 'Food' }, '', '🍽️'],
  [{ name: '모둠전' }, '한식 음식점', '🍽️'],
])('%j of "%s" is drawn as %s', (item, category, emoji) => expect(getCategoryEmoji(item, category)).toBe(emoji));

test('an item without a line of its own gets one by its name', () => {
  expect(featureLine({ name: '프리미엄 기본 세트' })).toBe('입문형 메뉴로 부담 없이 시작하세요');
  expect(featureLine({ name: '라떼' })).toBe('라떼의 핵심 혜택을 확인하세요');
  expect(featureLine({ name: '라떼', menuFeature: '가'.repeat(40) })).toHaveLength(35);
  expect(featureLine({})).toBe('');
});

test('a caption is the server’s, with the menu’s own words where it says nothing', async () => {
  // A confidence of 0 counts as not given, hence the 0.8 expected below. The title and price
  // missing here are filled from the item.
  answerWith({ ok: true, feature: '갓 볶은 원두', confidence: 0 });
  await expect(generateMenuCaption({ name: '라떼', price: 5000 })).resolves.toEqual({
    title: '☕ 라떼',
    price: '5,000원',
    feature: '갓 볶은 원두',
    subFeature: '',
    promotionBadge: '',
    categoryEmoji: '☕',
    confidence: 0.8,
    generated: true,
  });
});

// Three kinds of failure: a refusal inside a good status, a bad status around a good body, and a
// body that is no object at all.
test.each([
  [{ ok: false, message: '한도 초과' }, 200],
  [{ ok: true }, 500],
  ['<html>', 200],
])('an answer of %j with status %i leaves a caption made here', async (data, status) => {
  answerWith(data, status);
  const caption = await generateMenuCaption({ name: '라떼', price: 5000 });
  expect(caption).toMatchObject({ title: '☕ 라떼', price: '5,000원', generated: false, fallback: true });
  // The first answer is used up by the caption, so the placement needs its own.
  answerWith(data, status);
  const placement = await optimizeCaptionPlacement('https://quillora.kr/latte.jpg');
  expect(placement).toMatchObject({ recommendedLayout: 'bottom', bestPositions: [{ y: 0.75 }], fallback: true });
});
