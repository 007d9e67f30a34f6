/*
 * Pins how price, rate and sale price follow from each other, and which refusal comes first when
 * something is missing.
 */
import { offerAt, pricesRefusal, readPrices, typeRate, typeSale } from './offerPrices';

test('the sale price follows the price and the rate, and nothing else', () => {
  const offer = readPrices(4400, '2900');
  expect(offer).toMatchObject({ price: 4400, sale: 2900 });
  // Typing 4400 anew passes through 440. The rate read from 4400 and 2900 is kept exact, so the
  // sale price comes back as 2900 and not a won beside it.
  expect(offerAt(4400, offerAt(440, offer.rate).rate).sale).toBe(2900);
  expect(offerAt(9999, '15').sale).toBe(8499);
  expect(typeRate('7.5', offerAt(10_000, '15')).sale).toBe(9250);
  expect(typeRate('100', offer).sale).toBe(0);
  expect(typeRate('', offer).sale).toBeNull();
  // `toBe` asks for the same object, not an equal one.
  expect(typeRate('101', offer)).toBe(offer);
  expect(offerAt(15_000, typeSale(11_000, offerAt(15_000, '10')).rate).sale).toBe(11_000);
  expect(pricesRefusal('소금빵', typeSale(null, offer))).toBe('할인율을 입력해주세요.');
});

test('an offer says what it lacks', () => {
  const offer = readPrices(4000, 3000);
  expect(pricesRefusal(' ', offer)).toBe('상품(메뉴)명을 입력해주세요.');
  expect(pricesRefusal('소금빵', offerAt(null, '10'))).toBe('정상가격을 입력해주세요.');
  expect(pricesRefusal('소금빵', typeRate('', offer))).toBe('할인율을 입력해주세요.');
  expect(pricesRefusal('소금빵', { ...offer, sale: 5000 })).toBe('판매가격은 정상가격보다 저렴해야 합니다.');
  expect(pricesRefusal('소금빵', offer)).toBe('');
});
