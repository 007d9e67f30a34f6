import { readMenuLines } from './menuLines';

test.each([
  ['a line each', '아메리카노 4500\n라떼 5,000원', ['아메리카노 4500', '라떼 5000']],
  ['several to a line', '양념치킨 20,000원, 콜라 2,000원', ['양념치킨 20000', '콜라 2000']],
  ['prices on their own lines', '소금빵\n3000\n앙버터\n4.8', ['소금빵 3000', '앙버터 4800']],
  ['numbers that are no prices', '1. 삼겹살 200g - 1만 5천원\n세트 2 : 12000', ['삼겹살 200g 15000', '세트 2 12000']],
  ['a price that is missing', '시가 회\n콜라 2000', ['시가 회 null', '콜라 2000']],
  [
    'dishes that begin like numbers',
    '국밥 5000 백반 6천\n만두 2천\n3천 500ml 생맥주',
    ['국밥 5000', '백반 6000', '만두 2000', '500ml 생맥주 3000'],
  ],
  ['prices above their names', '3,500원\n김밥\n4,500원\n떡볶이', ['김밥 3500', '떡볶이 4500']],
  [
    'a glass and a bottle',
    '샤블리 잔 9,000 병 55,000\n돼지국밥 9,000\n특 +2,000',
    ['샤블리 잔 9000', '샤블리 병 55000', '돼지국밥 9000', '특 2000'],
  ],
  [
    'what a glass holds',
    '생맥주 500 4,000\n생맥주 1000 8,000\n콜라 1.5 L 3,000',
    ['생맥주 500cc 4000', '생맥주 1000cc 8000', '콜라 1.5L 3000'],
  ],
  [
    'what a dish weighs',
    '대하구이 300 30,000\n제주 흑돼지 500 39,000\n목살 200 17,000\n한우 1000 120000\n사탕 500 1,000',
    ['대하구이 300 30000', '제주 흑돼지 500 39000', '목살 200 17000', '한우 1000 120000', '사탕 null'],
  ],
  [
    'drinks beside it',
    '카스 500 4,500\n생맥주(카스) 500 4,000 1000 8,000\n하이볼 300 7,000',
    ['카스 500 4500', '생맥주(카스) 500cc 4000', '생맥주(카스) 1000cc 8000', '하이볼 300cc 7000'],
  ],
  ['sizes between the prices', '라떼 R 4,000 L 4,500', ['라떼 R 4000', '라떼 L 4500']],
  ['nothing', ' \n4500\n- ', []],
])('a typed menu with %s', (_what, text, menus) =>
  expect(readMenuLines(text.split('\n')).map(({ name, price }) => `${name} ${price}`)).toEqual(menus),
);

test.each([
  ['볼륨매직 12만원부터', '볼륨매직 120000 표시된 가격부터 시작해요.'],
  ['볼륨매직\n12만원부터', '볼륨매직 120000 표시된 가격부터 시작해요.'],
  ['볼륨매직 120,000~', '볼륨매직 120000 표시된 가격부터 시작해요.'],
  ['볼륨매직 120,000~150,000원', '볼륨매직 120000 표시된 가격부터 시작해요.'],
  ['12만원부터 볼륨매직', '볼륨매직 120000 표시된 가격부터 시작해요.'],
  ['드라이 1.5만', '드라이 15000 undefined'],
])('"%s" is read as %s', (text, line) => {
  const lines = readMenuLines(text.split('\n'));
  expect(lines.map(({ name, price, description }) => `${name} ${price} ${description}`)).toEqual([line]);
});
