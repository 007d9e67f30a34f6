import { cartRows, cartTotals, changeCartQty } from './cart';
import { featuredOf, priceText, readCatalogue } from './catalogue';
import { formatKioskMoney } from './formatKioskMoney';
import { getKioskStrings } from './kioskStrings';
import { buildOrderboardEventMedia } from './orderboardMedia';
import { verifiedCheckoutClaims, virtualCheckoutReview } from './virtualCheckout';

test('a board shows at most thirty products, in the order of the shop, whatever their rows hold', () => {
  const rows = Array.from({ length: 35 }, (_, place) => ({ id: place, name: `김밥 ${place}`, price: '3,500원' }));
  const catalogue = readCatalogue(rows, { 0: 'own.png' });
  expect(catalogue).toHaveLength(30);
  expect(catalogue[0]).toMatchObject({ id: '0', name: '김밥 0', price: 3500, picture: 'own.png' });

  const [unreadable, free, odd] = readCatalogue([{ name: '��' }, { name: '물', unitPrice: 0, price: 900 }, null], null);
  expect(unreadable).toMatchObject({ name: '메뉴명 확인 필요' });
  expect(free && priceText(free)).toBe('가격 확인');
  expect(odd?.name).toBe('메뉴명 확인 필요');
  expect(readCatalogue('nothing', {})).toEqual([]);
});

test('the advertised product stands for the shop, else the one it marked, else the first', () => {
  const catalogue = readCatalogue([{ name: '소금빵' }, { name: '식빵', isRepresentative: true }, { name: '쿠키' }], {});
  expect(featuredOf(catalogue, '쿠키')?.name).toBe('쿠키');
  expect(featuredOf(catalogue, '없는 메뉴')?.name).toBe('식빵');
  expect(featuredOf([], '쿠키')).toBeUndefined();
});

test('two products of one number are counted apart, and what falls to none leaves the cart', () => {
  const catalogue = readCatalogue(
    [
      { id: 'm', name: '라떼', price: 4500 },
      { id: 'm', name: '케이크', price: 12000 },
    ],
    {},
  );
  const cart = [0, 0, 1].reduce((now, place) => changeCartQty(now, place, 1), {});
  const rows = cartRows(catalogue, cart);
  expect(rows.map(({ product, qty, total }) => [product.name, qty, total])).toEqual([
    ['라떼', 2, 9000],
    ['케이크', 1, 12000],
  ]);
  expect(cartTotals(rows)).toEqual({ count: 3, price: 21000 });
  expect(changeCartQty(changeCartQty(cart, 1, -1), 1, -1)).toEqual({ 0: 2 });
});

test('a product claims only what its shop said in so many words', () => {
  const engagementRewards = {
    verified: true,
    likeEnabled: true,
    likePoint: '30',
    commentEnabled: true,
    commentPoint: 0,
  };
  expect(verifiedCheckoutClaims({ storeEnabled: true, deliveryEnabled: 'true', engagementRewards })).toEqual({
    store: true,
    pickup: false,
    delivery: false,
    reserve: false,
    like: true,
    comment: false,
  });
  expect(verifiedCheckoutClaims({ engagementRewards: { ...engagementRewards, verified: 1 } }).like).toBe(false);
});

test('what a shop wrote is shown as it stands', () => {
  const [told, silent, long] = readCatalogue(
    [
      {
        name: '소금빵',
        introLine: '매일 굽는 빵',
        features: [' ', '버터', '소금', '밀', '우유', '물'],
        allergens: ['밀', '우유'],
      },
      { name: '식빵', features: [' '], allergens: '밀' },
      { name: '쿠키', detailDescription: '국산 딸기 200g을 올린 쿠키...' },
    ],
    {},
  ).map(({ texts }) => texts);
  expect(told).toMatchObject({
    intro: '매일 굽는 빵',
    features: ['버터', '소금', '밀', '우유'],
    allergens: '밀, 우유',
  });
  expect(silent?.features[0]).toBe('식빵의 특징을 빠르게 확인할 수 있습니다.');
  expect(silent?.allergens).toBe('');
  expect(long?.body).toBe('국산 딸기 200g을 올린 쿠키...');
});

test('amounts follow the currency of the board without being converted', () => {
  expect([1234.5, -1235].map((amount) => formatKioskMoney(amount))).toEqual(['1,235원', '-1,235원']);
  expect(formatKioskMoney(1234.5, 'USD')).toBe('$1,235');
  expect(formatKioskMoney(1000, 'EUR')).toMatch(/^₩1,000$/);
  expect([getKioskStrings('en').allMenu, getKioskStrings('ko-KR').allMenu]).toEqual(['Full menu', '전체 메뉴']);
});

test('a rehearsed payment charges nothing, and there is none of an empty cart', () => {
  const result = virtualCheckoutReview({ amount: 15000, itemCount: 3 });
  expect(result).toMatchObject({ status: 'SIMULATED', amount: 15000, chargedAmount: 0, orderSubmitted: false });
  expect(Object.isFrozen(result)).toBe(true);
  expect(virtualCheckoutReview({ amount: 0, itemCount: 2 })).toMatchObject({
    status: 'SIMULATED_PRICE_PENDING',
    amount: null,
  });
  for (const itemCount of [0, 1.5]) {
    expect(() => virtualCheckoutReview({ amount: 1000, itemCount })).toThrow('EMPTY_VIRTUAL_CART');
  }
});

test('each picture of the event is shown once', () => {
  const story = buildOrderboardEventMedia(['a.png', { uri: 'b.GIF?v=2' }, ' a.png ', null]);
  expect(story?.scenes.map(({ imageUrl, mediaType, role }) => [imageUrl, mediaType, role])).toEqual([
    ['a.png', 'image', 'media'],
    ['b.GIF?v=2', 'gif', 'closing'],
  ]);
  expect(buildOrderboardEventMedia([])).toBeNull();
});
