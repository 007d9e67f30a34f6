import {
  detectCommunityType,
  detectEventKind,
  detectEventKindFromOcr,
  injectEventKindToNavParams,
} from './detectEventKind';

test.each([
  ['치킨 할인 쿠폰', 'commerce', 0.83],
  ['동호회 모임 안내', 'community', 1],
  ['카페 모임', 'community', 0.22],
  ['카페 소식', 'commerce', 0.08],
  ['회원 모임', 'commerce', 0.17],
  ['', 'commerce', 0],
])('"%s" is %s with %s', (productName, kind, confidence) =>
  expect(detectEventKind({ productName })).toMatchObject({ kind, confidence }),
);

test.each([
  ['봉사 모임', 'campaign'],
  ['웨딩 초대장', 'invitation'],
  ['주말 직원 채용 안내', 'hiring'],
  ['소금빵', ''],
])('"%s" is of the type "%s"', (productName, type) => expect(detectCommunityType({ productName })).toBe(type));

const priced = (...prices: unknown[]) => prices.map((price) => ({ price }));

test.each([
  [{ menuItems: priced('12,000', 9000) }, 'commerce', 0.75, 'menu_items_with_price'],
  [{ menuItems: priced(1, 2, 3) }, 'commerce', 0.79, 'menu_items_with_price'],
  [{ menuItems: priced('₩12,000', '시가', 0) }, 'commerce', 0.55, 'menu_items_no_price'],
  [{ merchantCategory: '교육 봉사' }, 'commerce', 0.72, 'merchant_category'],
  [{ merchantCategory: '봉사 단체' }, 'community', 0.72, 'merchant_category'],
  [{ imageType: 'receipt' }, 'commerce', 0.85, 'image_type:receipt'],
  [{ imageType: 'business_card', hasKioskId: true }, 'commerce', 0.95, 'text_analysis:kiosk_linked'],
  [{ rawText: '동호회 모임 안내' }, 'community', 1, 'text_analysis:keyword_match'],
])('photos that told %j stand for %s', (signals, eventKind, confidence, reason) =>
  expect(detectEventKindFromOcr(signals)).toMatchObject({ eventKind, confidence, reason }),
);

test('a guess that is worth nothing changes no parameters', () => {
  const params = { eventKind: 'community' };
  expect(injectEventKindToNavParams(params, {})).toBe(params);
  expect(injectEventKindToNavParams(params, { imageType: 'receipt' })).toMatchObject({ eventKind: 'commerce' });
});
