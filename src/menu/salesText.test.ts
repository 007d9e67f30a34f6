import { readSalesText } from './salesText';

const read = (...given: Parameters<typeof readSalesText>) =>
  readSalesText(...given).map(({ name, unitPrice, description }) => [
    name,
    unitPrice,
    ...(description ? [description] : []),
  ]);

test.each([
  [
    'a menu',
    '메뉴판\n아메리카노 4,500원\n카페라떼 ５,000원',
    [
      ['아메리카노', 4500],
      ['카페라떼', 5000],
    ],
  ],
  [
    'names under a heading',
    '메뉴\n김밥\n떡볶이',
    [
      ['김밥', 0],
      ['떡볶이', 0],
    ],
  ],
  [
    'all that stands on a board',
    '하늘분식\n메뉴\n김밥 3,500\n전화 031-555-0101\n성남시 분당구 정자로 500\n영업시간 09:00~21:00',
    [['김밥', 3500]],
  ],
  ['a poster', '오픈 기념 이벤트\n많은 방문 바랍니다', []],
  [
    'names and prices in columns',
    '베이직\n스탠다드\n프리미엄\n5,000원\n50,000원\n100,000원',
    [
      ['베이직', 5000],
      ['스탠다드', 50000],
      ['프리미엄', 100000],
    ],
  ],
  [
    'a package to a line',
    '패키지 선택\n스타터 1,000원 최대 10회 조건 충족 시 최대 3회',
    [['스타터', 1000, '최대 10회 조건 충족 시 최대 3회']],
  ],
  ['a package over several lines', '우리 가게 홍보 추천\n7,000원\n최대 70회', [['우리 가게 홍보', 7000, '최대 70회']]],
  [
    'packages beside a menu',
    '김밥 3,000원\n스타터 1,000원 최대 10회',
    [
      ['김밥', 3000],
      ['스타터', 1000, '최대 10회'],
    ],
  ],
  ['the fields of a form', '패키지 선택\n가격 직접 입력 (원)', []],
])('%s', (_what, text, items) => expect(read(text)).toEqual(items));

test('what the owner calls a promotion has no menu', () => {
  expect(read('김밥 3,000원', 'promotion')).toEqual([]);
  expect(read('김밥\n라면', 'menu')).toHaveLength(2);
});
