/*
 * Follows one list of shops from its loading to the words that stand around it. A feed of 120
 * shops goes through endMerchantLoad once and is shared; the tests work on altered copies of it,
 * so their order doesn't matter. The first tests page, search and reload, and the tables then lay
 * small changes over the shared feed, choice and place and compare exact texts. How many shops
 * were found and shown is handed to the text functions by hand, so a row needn't bring a feed that
 * yields those numbers.
 */
import { exampleShop } from './exampleShop';
import {
  emptyMerchantFeed,
  endMerchantLoad,
  type MerchantChoice,
  type MerchantFeed,
  selectMerchantInventoryPage,
  selectMerchants,
  startMerchantLoad,
} from './merchantFeed';
import { emptyMerchantText, lastMerchantText, merchantCountLabel } from './merchantFeedTexts';
import type { NearbyShops } from './nearbyMerchants';

/**
 * Distances fall from 1200 m at index 0 to 10 m at index 119, so the nearest shop is made last and
 * an unsorted list would be noticed. Every fourth index is a pet shop, which gives 30 of them
 * beside 90 of food.
 */
const shops = Array.from({ length: 120 }, (_, index) =>
  exampleShop({
    shopId: `A-${index}`,
    businessName: `가게${index}`,
    airDistanceMeters: 1200 - index * 10,
    canonicalCategory: index % 4 === 0 ? 'pet' : 'food',
  }),
);
/**
 * Food has no count here; the row about an uncounted chip rests on that.
 */
const found: NearbyShops = { shops, radiusKm: 3, total: 120, totalIsCapped: false, categoryCounts: { pet: 30 } };
/**
 * Ending the load sorts by distance, so loaded.shops starts with index 119 and runs opposite to
 * shops.
 */
const loaded = endMerchantLoad(emptyMerchantFeed('정자동'), { ok: true, ...found });
const choice: MerchantChoice = { chip: 'all', search: '', shop: '', sortKey: 'distance' };
const town = { isNationwide: false, address: '정자동', events: 0 };

const names = (list: readonly { businessName: string }[]) => list.map(({ businessName }) => businessName);

test('the whole choice is put in order before it is cut into pages', () => {
  const pages = [1, 2, 3].map((page) => selectMerchantInventoryPage(selectMerchants(loaded.shops, choice), page));
  // The pages end at 50, 100 and 150; only the last end lies beyond the 120 shops, so only there
  // is nothing more to come.
  expect(pages.map(({ items, hasMore }) => [items.length, hasMore])).toEqual([
    [50, true],
    [50, true],
    [20, false],
  ]);
  // Joined again, the pages give the whole sorted list, without a gap or a shop shown twice.
  expect(names(pages.flatMap(({ items }) => items))).toEqual(names([...shops].reverse()));
  // 60 shops fill two pages, so page 3 falls back to page 2, the slice from 50 to 100, which holds
  // the last 10.
  expect(selectMerchantInventoryPage(loaded.shops.slice(0, 60), 3).items).toHaveLength(10);
  const newest = [...shops, exampleShop({ shopId: 'new', businessName: '새 가게', createdAt: '2026-12-01' })];
  expect(names(selectMerchants(newest, { ...choice, sortKey: 'newest' }))[0]).toBe('새 가게');
  const from = { latitude: 37.3783, longitude: 127.1145 };
  // Its stored 2000 m would put it behind all the others. It comes first because its distance is
  // measured anew from the chosen point, where it stands, and is 0.
  const beside = exampleShop({ shopId: 'beside', businessName: '옆 가게', ...from, airDistanceMeters: 2000 });
  expect(names(selectMerchants([...shops, beside], { ...choice, from }))[0]).toBe('옆 가게');
});

test('a search finds every word wherever it stands, within the chip', () => {
  const list = [
    exampleShop({ businessName: '김밥나라', address: '서울특별시 강남구 테헤란로 1' }),
    exampleShop({ businessName: '김밥 천국!' }),
    exampleShop({ businessName: 'Ｃａｆé-24', canonicalCategory: 'pet' }),
  ];
  const find = (search: string, chip = 'all') => names(selectMerchants(list, { ...choice, search, chip }));
  // One word is in the name and the other in the address.
  expect(find('김밥 강남')).toEqual(['김밥나라']);
  expect(find('김밥천국')).toEqual(['김밥 천국!']);
  // NFKC turns the full-width letters into plain ones, then case and the hyphen go: both sides
  // become café24.
  expect(find('CAFÉ24')).toEqual(['Ｃａｆé-24']);
  expect(find('café', 'food')).toEqual([]);
  // Signs alone leave no word to look for, so the list stays whole instead of becoming empty.
  expect(find(' ?! ')).toHaveLength(3);
});

test('one region’s shops are never shown under the name of another', () => {
  const failed = { ok: false, source: 'shop_unavailable' } as const;
  // A reload of the same region that fails changes the status and nothing else.
  expect(endMerchantLoad(startMerchantLoad(loaded, '정자동'), failed)).toEqual({ ...loaded, status: 'error' });
  // Here the start of the load has already cleared the list, so the failure has no old shops to
  // keep.
  expect(endMerchantLoad(startMerchantLoad(loaded, '수내동'), failed).shops).toEqual([]);
  // An empty success is an answer, unlike a failure, and does replace the shops.
  const nothing = endMerchantLoad(startMerchantLoad(loaded, '정자동'), { ok: true, ...found, shops: [], total: 0 });
  expect(nothing.shops).toEqual([]);
});

const page = { found: 120, shown: 50 };
// Each row gives changes to the feed, the choice and the place, then the label. With a chip the
// larger of server count and found shops is told: pet has 30 counted but 120 found, so 120. A
// failure among events takes the largest of 0, 120 and 200.
test.each<[string, Partial<MerchantFeed>, Partial<MerchantChoice>, object, string]>([
  ['a town', {}, {}, {}, '반경 3km · 매장 120곳 · 50곳 보기'],
  ['a capped count', { total: 300, totalIsCapped: true }, {}, {}, '반경 3km · 매장 300곳 이상 · 50곳 보기'],
  ['the country', { total: 1234 }, {}, { isNationwide: true, address: '' }, '전국 매장 1,234곳 · 50곳 보기'],
  [
    'a chip',
    { totalIsCapped: true, categoryCounts: { pet: 300 } },
    { chip: 'pet' },
    {},
    '반경 3km · 매장 300곳 · 50곳 보기',
  ],
  ['a chip of which more came than the server counted', {}, { chip: 'pet' }, {}, '반경 3km · 매장 120곳 · 50곳 보기'],
  ['an uncounted chip', {}, { chip: 'food' }, {}, '반경 3km · 매장 120곳 · 50곳 보기'],
  ['a search', {}, { search: ' 김밥 ' }, {}, '‘김밥’ 검색 결과 120곳 중 50곳 표시'],
  ['a failure', { status: 'error' }, {}, {}, '50건의 검색결과'],
  ['nothing but a failure', { status: 'error', shops: [] }, {}, {}, ''],
  ['a reload', { status: 'loading' }, {}, {}, '반경 3km · 매장 120곳 · 50곳 보기'],
  ['a failure among events', { status: 'error', total: 0 }, {}, { events: 200 }, '총 200곳 중 50곳 표시'],
])('%s is counted', (_name, feed, wanted, place, label) =>
  expect(merchantCountLabel({ ...loaded, ...feed }, { ...choice, ...wanted }, page, { ...town, ...place })).toBe(label),
);

const none = emptyMerchantFeed('정자동');
const unavailable = { text: '실제 소상공인 상권정보를 연결할 수 없습니다.', action: 'reload' };
// The order of the checks shows in the rows: a failure without shops outranks the search, and the
// pet chip of the empty town isn't mentioned because the feed has no shops of other kinds either.
test.each<[string, MerchantFeed, Partial<MerchantChoice>, boolean, object | null]>([
  ['the first load', none, {}, false, null],
  ['no connection', { ...none, status: 'error' }, { search: '김밥' }, false, unavailable],
  ['no match', loaded, { search: '김밥' }, false, { text: '‘김밥’과 일치하는 상점이 없습니다', action: 'clearSearch' }],
  [
    'no match in one category',
    loaded,
    { search: '미용실', chip: 'food' },
    false,
    { text: '음식·음료에는 ‘미용실’과 일치하는 상점이 없습니다', action: 'searchAll' },
  ],
  [
    'an empty town',
    { ...none, status: 'success' },
    { chip: 'pet' },
    false,
    { text: '반경 3km 안에 조건에 맞는 상점이 없습니다.' },
  ],
  ['an empty country', { ...none, status: 'success' }, {}, true, { text: '조건에 맞는 상점이 없습니다.' }],
])('%s is explained', (_name, feed, wanted, isNationwide, text) =>
  expect(emptyMerchantText(feed, { ...choice, ...wanted }, { found: 0, shown: 0 }, { isNationwide })).toEqual(text),
);

test('an empty chip leads to the others', () => {
  const text = emptyMerchantText(loaded, { ...choice, chip: 'life' }, { found: 0, shown: 0 }, town)?.text;
  expect(text).toContain('선택한 카테고리의 주변 매장을 찾지 못했습니다.');
});

// A total of 121 stays within the fetch limit, so nothing is said though it exceeds the 120 found;
// 1300 lies above it. With a chip its own count is compared: 90 against 30.
test.each<[string, Partial<MerchantFeed>, Partial<MerchantChoice>, number, string]>([
  ['all shops', {}, {}, 120, ''],
  ['all but one that the server counted twice', { total: 121 }, {}, 120, ''],
  ['the nearest shops', { total: 1300 }, {}, 120, '전체 1,300곳 중 가까운 120곳까지 볼 수 있어요.'],
  [
    'the nearest of a kind',
    { total: 1300, categoryCounts: { pet: 90 } },
    { chip: 'pet' },
    30,
    '전체 90곳 중 가까운 30곳까지 볼 수 있어요.',
  ],
  ['a search, which has said so above', { total: 1300 }, { search: '가게' }, 120, ''],
])('below the last of %s stands what more there is', (_name, feed, wanted, count, text) =>
  expect(lastMerchantText({ ...loaded, ...feed }, { ...choice, ...wanted }, count)).toBe(text),
);
