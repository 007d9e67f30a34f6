/*
 * Checks the rules of an order board, from loosely typed shop rows through cart totals to a
 * rehearsed payment. Product and cart tests send raw rows through readCatalogue first and give its
 * result to the function they are about. A cart is a plain object from a product's place in the
 * catalogue to its quantity, so keys such as 0 and 2 are places, not ids. No state is shared
 * between tests.
 */
import { priceText } from '@/menu/menuPrice';
import { cartRows, cartTotals, changeCartQty, updateQuantity } from './cart';
import { featuredOf, readCatalogue } from './catalogue';
import { formatKioskMoney } from './formatKioskMoney';
import { getKioskStrings } from './kioskStrings';
import { buildOrderboardEventMedia } from './orderboardMedia';
import { getOwnerCardTone, getPackageTone } from './packageTone';
import { verifiedCheckoutClaims, virtualCheckoutReview } from './virtualCheckout';

/**
 * Gives the products alone; tests that need the kind or the totals call readCatalogue themselves.
 */
const read = (items: unknown, source?: Parameters<typeof readCatalogue>[1]) => readCatalogue(items, source).products;

test('a board shows at most thirty products, in the order of the shop, whatever their rows hold', () => {
  const rows = Array.from({ length: 35 }, (_, place) => ({ id: place, name: `김밥 ${place}`, price: '3,500원' }));
  // Pictures are keyed by product id, here 0. The row's numeric id comes out as '0' and its price
  // text '3,500원' as 3500.
  const products = read(rows, { pictures: { 0: 'own.png' } });
  expect(products).toHaveLength(30);
  expect(products[0]).toMatchObject({ id: '0', name: '김밥 0', price: 3500, picture: 'own.png' });
  expect(read('nothing')).toEqual([]);
  // A null row isn't skipped; it becomes a product with a placeholder name.
  expect(read([null])[0]).toMatchObject({ name: '메뉴명 확인 필요' });
});

test('each product shows its own photo, and what nobody could name shows none', () => {
  // Two rows share id 7, and the pictures hold yet another address for it. Each row's own photo
  // has to win, or both would show the same one. The third name is unreadable, so its photo is
  // emptied.
  const [bread, toast, nameless] = read(
    [
      { id: 7, name: '소금빵', imageUrl: 'https://a.example/salt.jpg' },
      { id: 7, name: '우유식빵', imageUrl: 'https://a.example/toast.jpg' },
      { id: 8, name: '��', imageUrl: 'https://a.example/board.jpg' },
    ],
    { pictures: { 7: 'https://a.example/other.jpg' } },
  );
  expect([bread?.picture, toast?.picture, nameless?.photo]).toEqual([
    'https://a.example/salt.jpg',
    'https://a.example/toast.jpg',
    '',
  ]);
});

test('only who gives something away says that it costs nothing', () => {
  // A zero counts as free only when the advertiser confirmed it, by priceSource or by the flag.
  // The water has an unconfirmed 0, and its other price of 900 isn't used instead.
  const products = read([
    { name: '물', unitPrice: 0, price: 900 },
    { name: '반찬', unitPrice: 0, priceSource: 'advertiser_confirmed' },
    { name: '단무지', price: 0, advertiserPriceConfirmed: true },
    { name: '회', price: '시가' },
  ]);
  expect(products.map(({ price }) => priceText(price))).toEqual(['가격 확인', '0원', '0원', '가격 확인']);
});

test('the advertised product stands for the shop, else the one it marked, else the first', () => {
  const products = read([{ name: '소금빵' }, { name: '식빵', isRepresentative: true }, { name: '쿠키' }]);
  // The name asked for beats the mark on 식빵; an unknown name falls back to that mark.
  expect(featuredOf(products, '쿠키')?.name).toBe('쿠키');
  expect(featuredOf(products, '없는 메뉴')?.name).toBe('식빵');
  expect(featuredOf([], '쿠키')).toBeUndefined();
});

test('nobody takes more into their cart than the shop has', () => {
  const stocks = read([{ name: '순대', qtyAvailable: 0 }, { name: '김밥', meta: { stock: 1 } }, { name: '라면' }]);
  // Adds one to a cart holding one, and if refused tries again from an empty cart. Stock 0 refuses
  // both, stock 1 refuses the second piece but allows the first, and a product without a stock
  // goes to 2.
  const taken = stocks.map((product) => updateQuantity({ 0: 1 }, 0, 1, product) ?? updateQuantity({}, 0, 1, product));
  expect(taken).toEqual([null, { 0: 1 }, { 0: 2 }]);
});

test('two products of one number are counted apart, and an unknown price leaves the total open', () => {
  // Both first rows have id 'm', so a cart keyed by id would merge them.
  const catalogue = readCatalogue([
    { id: 'm', name: '라떼', price: 4500 },
    { id: 'm', name: '케이크', price: 12000 },
    { id: 'n', name: '회' },
  ]);
  // Presses plus twice at place 0 and once at place 1, giving { 0: 2, 1: 1 }: 2 × 4500 + 12000 =
  // 21000.
  const cart = [0, 0, 1].reduce((now, place) => changeCartQty(now, place, 1), {});
  expect(cartRows(catalogue, cart).map(({ product, qty, total }) => [product.name, qty, total])).toEqual([
    ['라떼', 2, 9000],
    ['케이크', 1, 12000],
  ]);
  expect(cartTotals(catalogue, cart)).toMatchObject({ count: 3, price: 21000, discount: 0, payable: 21000 });
  // Place 2 has no price, so the total is null and not 4500, while the pieces are still counted.
  expect(cartTotals(catalogue, { 0: 1, 2: 1 })).toMatchObject({ count: 2, price: null, payable: null });
  // The second minus finds nothing left at place 1; its key is gone, not kept at 0 or below.
  expect(changeCartQty(changeCartQty(cart, 1, -1), 1, -1)).toEqual({ 0: 2 });
  // The row stays until the hand has left it.
  expect(cartRows(catalogue, { 0: 1 }, { 0: 1, 1: 1 }).map(({ qty }) => qty)).toEqual([1, 0]);
});

test('local currency takes a tenth off a menu, and nothing off a package', () => {
  const menu = readCatalogue([{ name: '라떼', price: 12345 }]);
  // A tenth of 12345 is 1234.5, rounded up to 1235, which leaves 11110 to pay.
  expect(cartTotals(menu, { 0: 1 }, true)).toMatchObject({ discount: 1235, payable: 11110 });
  // The category alone makes this a package; no catalogType is given.
  const packages = readCatalogue([{ name: '스타터', price: 12345, category: '인센티브 패키지' }]);
  expect(cartTotals(packages, { 0: 1 }, true)).toMatchObject({ discount: 0, payable: 12345 });
});

test.each([
  [{ price: 5000 }, 50],
  [{ price: 5000, participationLimit: 120 }, 120],
  [{ price: 99 }, 0],
])('the package %j supports %d customers', (row, supported) => {
  // The row under test stands at place 1. A price of 5000 supports 50 customers, one for each 100,
  // and 99 supports none; a participationLimit of 120 takes the place of that sum.
  const catalogue = readCatalogue([{ name: '베이직' }, { name: '스타터', ...row }], {
    catalogType: 'incentive_package',
  });
  expect(catalogue.kind).toBe('incentive_package');
  expect(cartTotals(catalogue, { 1: 1 }).supported).toBe(supported);
});

test('a package is sold with its price alone, and once it was looked through', () => {
  // Each later row breaks one condition: no price, not available, still to be reviewed.
  const rows = [
    { price: 5000 },
    { price: 0 },
    { price: 5000, available: false },
    { price: 5000, requiresReview: true },
  ];
  const packages = read(rows, { catalogType: 'incentive_package' });
  expect(packages.map(({ isSelectable }) => isSelectable)).toEqual([true, false, false, false]);
});

test('the first tier in a package name gives it its colours', () => {
  // The name holds two tier words and must get the same tone as 스타터 alone. A name without a tier
  // gets that of 베이직.
  expect(getOwnerCardTone('프리미엄 스타터')).toBe(getOwnerCardTone('스타터'));
  expect(getPackageTone('메뉴명 확인 필요')).toBe(getPackageTone('베이직'));
});

test('a product claims only what its shop said in so many words', () => {
  // The points may be text, as '30' shows, but must be above zero: comments are enabled here and
  // still not claimed.
  const engagementRewards = {
    verified: true,
    likeEnabled: true,
    likePoint: '30',
    commentEnabled: true,
    commentPoint: 0,
  };
  // Switches must be the boolean true, so the text 'true' claims no delivery, and below a verified
  // of 1 claims no likes.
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
  const [told, silent, long] = read([
    {
      name: '소금빵',
      introLine: '매일 굽는 빵',
      features: [' ', '버터', '소금', '밀', '우유', '물'],
      allergens: ['밀', '우유'],
    },
    { name: '식빵', features: [' '], allergens: '밀' },
    { name: '쿠키', detailDescription: '국산 딸기 200g을 올린 쿠키...' },
  ]).map(({ texts }) => texts);
  // The blank feature is dropped before the cut to four, so four real ones remain and 물 falls off
  // the end.
  expect(told).toMatchObject({
    intro: '매일 굽는 빵',
    features: ['버터', '소금', '밀', '우유'],
    allergens: '밀, 우유',
  });
  // With only blank features a general sentence with the product's name stands in, but allergens
  // get no such filler.
  expect(silent?.features[0]).toBe('식빵의 특징을 빠르게 확인할 수 있습니다.');
  expect(silent?.allergens).toBe('');
  expect(long?.body).toBe('국산 딸기 200g을 올린 쿠키...');
});

test('amounts follow the currency of the board without being converted', () => {
  expect([1234.5, -1235].map((amount) => formatKioskMoney(amount))).toEqual(['1,235원', '-1,235원']);
  expect(formatKioskMoney(1234.5, 'USD')).toBe('$1,235');
  // An unlisted currency is written as won, with the number left as it is.
  expect(formatKioskMoney(1000, 'EUR')).toMatch(/^₩1,000$/);
  expect([getKioskStrings('en').allMenu, getKioskStrings('ko-KR').allMenu]).toEqual(['Full menu', '전체 메뉴']);
});

test('a rehearsed payment charges nothing, and there is none of an empty cart', () => {
  const result = virtualCheckoutReview({ amount: 15000, itemCount: 3 });
  expect(result).toMatchObject({ status: 'SIMULATED', amount: 15000, chargedAmount: 0, orderSubmitted: false });
  expect(Object.isFrozen(result)).toBe(true);
  // An amount of 0 is taken as a price still open, so it comes back as null under a status of its
  // own.
  expect(virtualCheckoutReview({ amount: 0, itemCount: 2 })).toMatchObject({
    status: 'SIMULATED_PRICE_PENDING',
    amount: null,
  });
  // The count must be a whole number above zero; 1.5 is refused just like 0.
  for (const itemCount of [0, 1.5]) {
    expect(() => virtualCheckoutReview({ amount: 1000, itemCount })).toThrow('EMPTY_VIRTUAL_CART');
  }
});

test('each picture of the event is shown once', () => {
  // ' a.png ' is the first picture again once trimmed, and null is passed over, so two scenes
  // remain. The last one closes the story, and the GIF is recognised despite its capitals and
  // query.
  const story = buildOrderboardEventMedia(['a.png', { uri: 'b.GIF?v=2' }, ' a.png ', null]);
  expect(story?.scenes.map(({ imageUrl, mediaType, role }) => [imageUrl, mediaType, role])).toEqual([
    ['a.png', 'image', 'media'],
    ['b.GIF?v=2', 'gif', 'closing'],
  ]);
  expect(buildOrderboardEventMedia([])).toBeNull();
});
