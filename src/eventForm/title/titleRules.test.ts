import { fittingTitle } from './compactTitle';
import { buildNextApprovedEventTitle, titleForMenu, titleForOtherMenu } from './titleRules';

test.each([
  ['갓 구운 소금빵을 오늘만 반값에 드려요', '갓 구운 소금빵을 오늘만 반값에'],
  ['정자소프트 · OEM·ODM 제조 · 파트너', '정자소프트 · OEM·ODM 제조'],
  ['  소금빵 하나 더 ', '소금빵 하나 더'],
  [`${'가'.repeat(19)}🎁🎁`, `${'가'.repeat(19)}🎁`],
])('"%s" fits on a card as "%s"', (title, fitting) => expect(fittingTitle(title)).toBe(fitting));

test.each([
  ['', '인센티브 아메리카노 패키지', '아메리카노 특별 할인'],
  ['카페 느티 이벤트', '인센티브 패키지', '상품 특별 할인'],
  ['내 판매판 이벤트', '가나다라마바사아자차카타', '가나다라마바사아자차카타 특별 할인'],
  ['', '수제크림치즈호두베이글샌드위치', '수제크림치즈호두베이글샌드위치 할인'],
  ['', '아메리카노 HOT', '아메리카노 특별 할인'],
  ['느티 라떼 반값', '아메리카노', '느티 라떼 반값'],
  ['가'.repeat(21), '아메리카노', '아메리카노 이벤트'],
])('with the title %j, an event about %j is called %j', (title, product, shown) => {
  expect(titleForMenu(title, product, '카페 느티')).toBe(shown);
});

test.each([
  ['at a discount', false, ['특별 할인', '할인 행사', '오늘의 혜택', '특별 할인']],
  ['at the regular price', true, ['오늘의 혜택', '오늘의 추천', '이벤트', '오늘의 혜택']],
])('%s another title is another true one, until the first comes again', (_price, isFullPrice, offers) => {
  const titles = ['가나다라마바사 특별 할인'];
  for (let press = 0; press < 4; press++) {
    titles.push(buildNextApprovedEventTitle('가나다라마바사아자차카타', titles.at(-1) ?? '', isFullPrice));
  }
  const product = '가나다라마바사아자차카타';
  expect(titles.slice(1)).toEqual(offers.map((offer) => `${product} ${offer}`));
});

test.each([
  ['소금빵 특별 할인', '우유식빵 특별 할인'],
  ['소금빵 오늘의 혜택', '우유식빵 오늘의 혜택'],
  ['갓 구운 소금빵', '갓 구운 소금빵'],
])('for another menu "%s" becomes "%s"', (title, next) => {
  expect(titleForOtherMenu(title, '소금빵', '우유식빵')).toBe(next);
});
