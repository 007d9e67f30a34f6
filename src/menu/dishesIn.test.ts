import { dishesIn } from './dishesIn';

const MENU = [
  '손만두 (5개)',
  '김치만두 (5 개)',
  '만두전골(대)',
  '만두전골(중)',
  '칼국수',
  '앙 버터',
  '라떼',
  '라떼 ICE',
  '생크림 케이크 1호',
  '생크림 케이크 2호',
  '치킨 세트',
  '디지털 펌',
].map((name) => ({ name }));

/** Each place as it was said, with a "?" where only its owner knows, and the dishes there. */
const named = (text: string) =>
  dishesIn(text, MENU).map(({ index, length, dishes, isPart }) => [
    text.slice(index, index + length) + (isPart ? '?' : ''),
    ...dishes.map(({ name }) => name),
  ]);

test.each<[string, string[][]]>([
  ['손만두 반값', [['손만두', '손만두 (5개)']]],
  ['손만두(5개)를 5천원으로', [['손만두(5개)', '손만두 (5개)']]],
  ['만두 반값', [['만두?', '손만두 (5개)', '김치만두 (5 개)', '만두전골(대)', '만두전골(중)']]],
  ['만두전골 대 3만원', [['만두전골 대', '만두전골(대)']]],
  ['만두전골 대박 할인', [['만두전골', '만두전골(대)', '만두전골(중)']]],
  [
    '앙버터랑 칼국수',
    [
      ['앙버터', '앙 버터'],
      ['칼국수', '칼국수'],
    ],
  ],
  ['라떼 20%', [['라떼', '라떼', '라떼 ICE']]],
  ['라떼 ice', [['라떼 ice', '라떼 ICE']]],
  ['딸기라떼 20%', [['라떼?', '라떼', '라떼 ICE']]],
  ['생크림 케이크 5천원 할인', [['생크림 케이크', '생크림 케이크 1호', '생크림 케이크 2호']]],
  ['케이크는 2호만', [['케이크?', '생크림 케이크 1호', '생크림 케이크 2호']]],
  // A set is more than what it is called by.
  ['치킨 반값', [['치킨?', '치킨 세트']]],
  ['칼국수집 이전 안내', [['칼국수?', '칼국수']]],
  ['커피 반값', []],
  ['펌은 8만원', [['펌?', '디지털 펌']]],
  ['대 환영', []],
])('"%s" speaks of %j', (text, expected) => expect(named(text)).toEqual(expected));
