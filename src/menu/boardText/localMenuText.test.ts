import { parseLocalMenuTextItems } from './localMenuText';

const read = (text: string) => parseLocalMenuTextItems(text).map(({ name, unitPrice }) => `${name} ${unitPrice}`);

test.each([
  ['a price to a line', '김치찌개 8000원\n된장찌개 7,000원', ['김치찌개 8000', '된장찌개 7000']],
  ['a price under each name', '김치찌개\n8,000원\n된장찌개\n9천원', ['김치찌개 8000', '된장찌개 9000']],
  ['several to a line', '불고기 12000 비빔밥 9000\n김밥 3000', ['불고기 12000', '비빔밥 9000', '김밥 3000']],
  ['columns under headings', '찌개류\n김치찌개\n면류\n당연사리\n8000\n4.5', ['김치찌개 8000', '당면사리 4500']],
  [
    'a name outside the columns',
    '공기밥 추가\n★\n김치찌개\n된장찌개\n8000\n7000\n수육은 반나절 전에',
    ['김치찌개 8000', '된장찌개 7000', '공기밥 추가 0', '수육은 반나절 전에 0'],
  ],
  [
    'columns that a shop name and notes interrupt',
    '하늘식당\n김치찌개\n포장 됩니다\n된장찌개\n8,000원 7,000원',
    ['김치찌개 8000', '된장찌개 7000'],
  ],
  ['"2인 세트" and a numbered list', '2인 세트 29000\n1. 김치찌개 8000', ['2인 세트 29000', '1. 김치찌개 8000']],
  ['no dish costs 300 won', '김치찌개\n300\n된장찌개 7000\n라면사리 2000', ['된장찌개 7000', '라면사리 2000']],
  ['noise', '★☆ 漢字 8000\n韓 9000', []],
])('%s', (_what, text, dishes) => expect(read(text)).toEqual(dishes));

test('no more than asked for, and nothing out of nothing', () => {
  const menu = Array.from({ length: 40 }, (_, place) => `김밥${'가나다라마바사아'[place % 8]} ${1000 + place}`).join(
    '\n',
  );
  expect(parseLocalMenuTextItems(menu, { maxItems: 5 })).toHaveLength(5);
  expect(parseLocalMenuTextItems(menu, { maxItems: 0 })).toHaveLength(30);
  expect(parseLocalMenuTextItems(undefined)).toEqual([]);
});
