/*
 * Checks the texts made for menu items and the word rules behind them, with fetch replaced so that
 * no request leaves the process. A test puts the server's reply into the shared answer before it
 * calls, and reads the request bodies back from sent.
 */
import { enrichMenuItemFromPhoto } from './enrichFromPhoto';
import { enrichMenuItems } from './enrichMenuItem';
import { extractPromotionValue, inferProductType, inferPromotionType } from './offerKinds';

/**
 * Null stands for a lost connection: the replaced fetch throws instead of replying.
 */
let answer: object | null;
const sent = jest.fn();

beforeEach(() => {
  // The mock is shared, so calls from an earlier test would otherwise break the check that nothing
  // was sent.
  sent.mockClear();
  jest.spyOn(console, 'log').mockImplementation(() => {});
  globalThis.fetch = (async (_url: string, { body }: { body: string }) => {
    sent(JSON.parse(body));
    if (!answer) throw new TypeError('Failed to fetch');
    // The status is 200 even for a body with ok: false, so a refusal shows only in the body.
    return { status: 200, headers: new Headers(), text: async () => JSON.stringify(answer) };
  }) as unknown as typeof fetch;
});

const item = (name: string) => ({ id: name, name, unitPrice: 4500 });

test('a menu is described in its order; where the server wrote nothing, its fixed texts promise nothing', async () => {
  answer = { ok: true, menuFeature: '매일 굽는 빵', menuDescription: '20% 할인해요', features: [' 아침 ', ''] };
  const [bread] = await enrichMenuItems([item('소금빵')], { storeName: '정자동빵집' });
  expect(sent).toHaveBeenCalledWith(expect.objectContaining({ name: '소금빵', price: 4500, storeName: '정자동빵집' }));
  expect(bread).toMatchObject({ id: '소금빵', introLine: '매일 굽는 빵', features: ['아침'], confidence: 0.7 });
  // The reply names no promotion, so both values are read from its description: 20% 할인 gives
  // discount and 20.
  expect(bread).toMatchObject({ promotionType: 'discount', promotionValue: 20, productType: 'food' });

  answer = null;
  const names = ['식빵', '쿠키 1+1'];
  const [loaf, cookies] = await enrichMenuItems(names.map(item));
  // The fixed description contains 특별, which would count as limited; the empty type proves that
  // only the name and the server's own words are searched.
  expect(loaf).toMatchObject({ introLine: '식빵의 핵심 혜택을 확인하세요', confidence: 0.5, promotionType: '' });
  expect(loaf?.features).toHaveLength(4);
  expect(cookies).toMatchObject({ name: '쿠키 1+1', promotionType: 'buy1_get1' });
  answer = { ok: false, message: '잠시 후' };
  expect(await enrichMenuItems([item('식빵')])).toMatchObject([{ confidence: 0.5 }]);
});

test('nobody is asked about a photo without a login', async () => {
  expect(await enrichMenuItemFromPhoto('data:image/jpeg;base64,AA')).toBeNull();
  expect(sent).not.toHaveBeenCalled();
});

test('a name tells what is sold and what comes off its price', () => {
  expect(['Premium', '아메리카노 쿠폰', '국밥', ''].map(inferProductType)).toEqual([
    'package',
    'voucher',
    'food',
    'service',
  ]);
  expect(['커피 2+1', '사은품 증정', '국밥'].map(inferPromotionType)).toEqual(['buy2_get1', 'gift', '']);
  // 3000원 alone is a price, not a reduction, and gives 0.
  expect(['20 % 세일', '3000원 할인', '12,500원 할인', '3000원'].map(extractPromotionValue)).toEqual([
    20, 3000, 12500, 0,
  ]);
});
