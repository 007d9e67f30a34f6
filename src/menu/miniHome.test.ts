import { isInvalidOcrMenuName } from './menuName';
import { normalizeOcrMenuPrice } from './menuPrice';
import { normalizeMiniHomePayload } from './miniHome';

test.each([
  ['4.5', 4500],
  ['5.0', 5000],
  ['12.500원', 12500],
  ['1만5천원~', 15000],
  ['HOT 4.5 / ICE 5.0', 4500],
  [4.55, 4550],
  ['4.50', 4500],
  [45, 45],
  [100.4, 100],
  [-300, 0],
  ['₩8,500', 8500],
  ['십이만원', 120_000],
  ['세트 2 만두 5000', 5000],
  ['2인분', 0],
  ['1만 2천원', 12000],
  ['9,000~10,000', 9000], // a range is no price of 900 million
  ['시가', 0],
  [undefined, 0],
])('a price written %j is %d won', (written, won) => expect(normalizeOcrMenuPrice(written)).toBe(won));

test.each([
  ['부대찌개 (2인분)', false],
  ['김치찌개(대)', false],
  ['생맥주 500ml잔', false],
  ['ICE아메리카노', false],
  ['아메리카노·라떼', false],
  ['Latte라떼', true],
  ['ㅋㅋ메뉴', true],
  ['12000', true],
  ['漢우', true],
  [null, true],
])('%j can not be read: %s', (name, unreadable) => expect(isInvalidOcrMenuName(name)).toBe(unreadable));

test('a shop page keeps thirty items as their owner wrote them, and knows what its category calls for', () => {
  const menus = [
    { name: '메뉴명 확인 필요', rawOcrName: '漢우', price: '5.0' },
    { id: 'new-1', name: '라떼(Ice)', price: '6.5' },
    { id: 7, name: ' 소금빵 ', cost: '3,000원', meta: { stock: 12, unit: '봉' }, summary: '갓 구워요' },
    ...Array.from({ length: 32 }, () => null),
  ];
  const page = normalizeMiniHomePayload({ category: ' BEAUTY ', items: menus, tags: ['영업중', '', null] });
  expect(page).toMatchObject({ categoryKey: 'beauty', ctaType: 'reserve', statusTags: ['영업중'] });
  expect(page.menuItems).toHaveLength(30);
  expect(page.menuItems.slice(0, 3)).toEqual([
    {
      id: 'menu-1',
      name: '메뉴명 확인 필요',
      unit: '개',
      unitPrice: 5000,
      qtyAvailable: null,
      imageUri: null,
      rawOcrName: '漢우',
      extra: {},
    },
    { id: 'new-1', name: '라떼(Ice)', unit: '개', unitPrice: 6500, qtyAvailable: null, imageUri: null, extra: {} },
    {
      ...{ id: '7', name: '소금빵', unit: '봉', unitPrice: 3000, qtyAvailable: 12, imageUri: null, extra: {} },
      description: '갓 구워요',
    },
  ]);
  expect(normalizeMiniHomePayload('?')).toMatchObject({ categoryKey: 'food', ctaType: 'order', menuItems: [] });
});

test.each([
  ['a photo reads none', { name: '시가', unitPrice: 0 }, {}, null],
  ['the owner has approved the menu', { name: '공기밥', price: 0 }, { confirmationStatus: 'advertiser_confirmed' }, 0],
  ['the owner has said so', { name: '공기밥', unitPrice: 0, priceSource: 'advertiser_confirmed' }, {}, 0],
])('a price of 0 where %s', (_what, item, page, unitPrice) => {
  const read = normalizeMiniHomePayload({ ...page, menuItems: [item] });
  expect(read.menuItems).toMatchObject([{ unitPrice }]);
  // In a chat or an event the items go without the page.
  expect(normalizeMiniHomePayload({ menuItems: read.menuItems }).menuItems).toEqual(read.menuItems);
});
