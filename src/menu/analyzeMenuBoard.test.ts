import { readBoardAnswer } from './analyzeMenuBoard';

const read = (answer: object) => readBoardAnswer({ ok: true, ...answer }, 'photo');
const dishes = (answer: object) => read(answer).menuItems.map(({ name, unitPrice }) => [name, unitPrice]);

test('the text of a photo decides; where it offers nothing, the server’s rows do', () => {
  const menuItems = [{ name: '소금빵', price: 3000 }];
  expect(dishes({ rawText: '라떼 5.0\n쿠키 2,000', menuItems })).toEqual([
    ['라떼', 5000],
    ['쿠키', 2000],
  ]);
  expect(dishes({ rawText: '', menuItems })).toEqual([['소금빵', 3000]]);
  expect(read({ rawText: '오픈 기념', homepageData: { businessName: '하늘분식' } })).toMatchObject({
    classification: 'promotion',
    homepageData: { businessName: '하늘분식', menuItems: [] },
  });
});

test('a heading that the server took for a dish is not sold', () => {
  const menuItems = [
    { name: '메뉴', price: '가격' },
    { name: '디저트' },
    { name: '소금빵', price: 3000 },
    { name: '커피' },
  ];
  expect(dishes({ menuItems })).toEqual([
    ['소금빵', 3000],
    ['커피', 0],
  ]);
});

test('the name of the shop is no dish among the rows either, unless it has a price', () => {
  const menuItems = [{ name: '할매손칼국수' }, { name: '칼국수', price: 8000 }];
  const namesOf = (rows: object[]) =>
    readBoardAnswer({ ok: true, menuItems: rows }, 'photo', '할매 손칼국수 정자점').menuItems.map(({ name }) => name);
  expect(namesOf(menuItems)).toEqual(['칼국수']);
  expect(namesOf([{ name: '할매손칼국수', price: 9000 }])).toEqual(['할매손칼국수']);
});

test('notes, marked headings and sizes among the rows are read as those of a text are', () => {
  const menuItems = [
    { name: '[면류]' },
    { name: '■ 칼국수', price: 8000 },
    { name: '(2인 이상 주문)' },
    { name: '생맥주' },
    { name: '500cc', price: 4000 },
    { name: '1000cc', price: 8000 },
    { name: '후식' },
    { name: '등심 1++', price: 12_900 },
  ];
  expect(dishes({ menuItems }).sort()).toEqual([
    ['등심 1++', 12_900],
    ['생맥주 1000cc', 8000],
    ['생맥주 500cc', 4000],
    ['칼국수', 8000],
  ]);
});

test('rows are found wherever a server puts them, and wait for their owner', () => {
  const answer = {
    result: {
      menus: [{ menuName: '소금빵', amount: '3,000원' }, { price: '5.0' }, { name: '漢우', imageUrl: 'x.png' }],
    },
    source: 'isolated_local_windows_menu_ocr_review',
  };
  const analysis = read(answer);
  expect(analysis.menuItems).toMatchObject([
    { name: '소금빵', unitPrice: 3000, requiresReview: true },
    { name: '메뉴 2', unitPrice: 5000 },
    { name: '메뉴명 확인 필요', rawOcrName: '漢우', imageUri: null },
  ]);
  expect(analysis).toMatchObject({ ocrStatus: 'OCR_ENGINE_UNAVAILABLE', reviewModel: { recognizedCount: 3 } });
});
