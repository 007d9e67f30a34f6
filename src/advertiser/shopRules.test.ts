import { faultOfText, findShopFault, isNoBusinessName } from './shopRules';

const ADDRESS = '경기도 성남시 분당구 정자일로 95';
const POINT = { latitude: 37.36, longitude: 127.1 };
const SHOP = { businessName: '한빛커피', address: ADDRESS, point: null };

test.each([
  [
    'homepage',
    ['hana.kr', 'https://hana.kr/메뉴', '정자빵집.한국', 'https://정자빵집.한국', 'instagram.com/hana', '@haneul_shop'],
  ],
  ['link2', ['video.example/3', 'HTTPS://youtube.com/@a']],
  ['phone', ['1588-1234', '010-1234-5678, 031-712-3456', '010 1234 5678 / 02)555-1234', '+82 10-1234-5678']],
  ['email', ['hana@hana-bakery.co.kr']],
  ['address', [ADDRESS, '대구 중구 동인동 3-1', '분당구 정자동']],
  ['ownerName', ['누구든']],
])('in the field %s these can stay: %j', (field, texts) =>
  expect(texts.filter((text) => faultOfText(field, text))).toEqual([]),
);

test.each([
  [
    'homepage',
    ['http://', 'https://정자빵집', '정자동.빵집', '3.5', 'javascript:alert(1)', '빵 집', 'hana@hana.kr', '@'],
  ],
  ['phone', ['전화없음 12', '010-1234', '010-1234-5678 사장']],
  ['email', ['이건메일아님', 'hana@hana.kr 사장']],
  ['address', ['정자동', '대구 동인동 3대 찜갈비', '정자동 24시 해장국']],
])('in the field %s none of these can: %j', (field, texts) =>
  expect(texts.filter((text) => !faultOfText(field, text))).toEqual([]),
);

test.each([
  ['대구 동인동 3대 찜갈비', false],
  ['을지로 88', false],
  ['서울 중구 을지로 88', true],
  [ADDRESS, true],
])('"%s" is an address in the place of a name: %s', (businessName, isNone) =>
  expect(isNoBusinessName({ businessName, address: ADDRESS })).toBe(isNone),
);

test.each([
  ['the address of a house', {}, undefined],
  ['a quarter', { address: '정자동' }, 'address'],
  ['the quarter of one town, for who has no shop', { address: '성남시 분당구 정자동' }, undefined],
  ['a house in any of many towns', { address: '중앙로 10' }, 'address'],
  ['a district that several cities have', { address: '중구 세종대로 110, 2층' }, 'address'],
  ['the same in its city', { address: '서울 중구 세종대로 110, 2층' }, undefined],
  ['a district that only one has', { address: '분당구 정자일로 95' }, undefined],
  ['a city as people call it', { address: '포항 남구 포스코대로 10' }, undefined],
  ['such a house with its point', { address: '중앙로 10', point: POINT }, undefined],
  ['a quarter with its point', { address: '정자동', point: POINT }, undefined],
  ['no address', { address: ' ', point: POINT }, 'address'],
  ['the second of its links', { links: ['a.kr', '빵 집'] }, 'link2'],
])('a shop is told by %s', (_case, changes, field) =>
  expect(findShopFault({ ...SHOP, ...changes })?.field).toBe(field),
);

test('who changes one thing isn’t held up by what was kept long ago', () => {
  const known = { businessName: '서울 중구 을지로 88', address: '정자동', point: null, homepage: '빵 집' };
  expect(findShopFault({ ...known, phone: '1588-1234' }, { known })).toBeNull();
  expect(findShopFault({ ...known, homepage: '빵집' }, { known })?.field).toBe('homepage');
  expect(findShopFault(known, { known, needsPoint: true })?.field).toBe('address');
});
