/*
 * Pins down how titles are measured, cut and proposed, with Korean text and emoji as the hard
 * cases.
 */
import {
  buildNextApprovedEventTitle,
  finishedTitle,
  titleForMenu,
  titleForOtherMenu,
  titleRefusal,
} from './titleRules';

// Three letters are enough once outer blanks are gone. An emoji counts as one, though it takes two
// UTF-16 units.
test.each([
  ['빵 ', false],
  [' 소금빵 ', true],
  ['🎁🎁', false],
  ['🎁🎁🎁', true],
])('%j is long enough: %j', (title, isEnough) => expect(titleRefusal(title) === '').toBe(isEnough));

test('a title is cut between letters, and never through an emoji', () => {
  // Of 21 letters 20 stay; counting UTF-16 units would split the first emoji.
  expect(finishedTitle(`  ${'가'.repeat(19)}🎁🎁`)).toBe(`${'가'.repeat(19)}🎁`);
});

test.each([
  ['', '인센티브 아메리카노 패키지', '아메리카노 특별 할인'],
  ['카페 느티 이벤트', '인센티브 패키지', '상품 특별 할인'],
  ['내 판매판 이벤트', '가나다라마바사아자차카타', '가나다라마바사 특별 할인'],
  ['느티 라떼 반값', '아메리카노', '느티 라떼 반값'],
  ['가'.repeat(21), '아메리카노', '아메리카노 특별 할인'],
])('with the title %j, an event about %j is called %j', (title, product, shown) => {
  expect(titleForMenu(title, product, '카페 느티')).toBe(shown);
});

test('another title is another offer, until the first comes again', () => {
  const titles = ['가나다라마바사 특별 할인'];
  for (let press = 0; press < 4; press++) {
    titles.push(buildNextApprovedEventTitle('가나다라마바사아자차카타', titles.at(-1) ?? ''));
  }
  // Here ten of the product's twelve letters are kept, while `titleForMenu` keeps seven of the
  // same name.
  const product = '가나다라마바사아자차';
  const offers = ['특별 할인', '할인 행사', '오늘의 혜택', '특별 할인'];
  expect(titles.slice(1)).toEqual(offers.map((offer) => `${product} ${offer}`));
});

test.each([
  ['소금빵 특별 할인', '우유식빵 특별 할인'],
  ['소금빵 오늘의 혜택', '우유식빵 오늘의 혜택'],
  ['갓 구운 소금빵', '갓 구운 소금빵'],
])('for another menu "%s" becomes "%s"', (title, next) => {
  expect(titleForOtherMenu(title, '소금빵', '우유식빵')).toBe(next);
});
