import { NoAnswerError } from '@/core/http/request';
import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import type { KioskReview } from '@/kiosk/kioskReview';
import { readKioskItem } from '@/kiosk/readKioskItem';
import { confirmedItems, sentItem } from './approveMenu';
import { fillMissingMenuImages } from './fillMenuImages';
import { buildInitialState, changesOf, itemRefusal, withDescription, withMode } from './itemForm';
import { itemsToRepair } from './photoRepair';
import {
  hiddenOf,
  missingForApproval,
  newMenuItem,
  representativeOf,
  repricedIn,
  reviewOf,
  withChanges,
  withItem,
  withoutItem,
  withoutPhoto,
  withPhoto,
  withPhotoRead,
  withRead,
  withShown,
} from './reviewedMenu';

const item = (id: string, more: Partial<KioskMenuItem> = {}): KioskMenuItem => ({
  ...{ id, name: `메뉴 ${id}`, unitPrice: 5000, imageUri: `https://photos/${id}` },
  ...more,
});
const MENU = [item('a'), item('b'), item('c')];

test('one item stands for the shop, and another one only when it is gone', () => {
  const review = reviewOf(MENU, { representativeId: 'b' });
  const named = (next: typeof review) => representativeOf(next)?.id;
  expect(named(reviewOf(MENU))).toBe('a');
  expect(named(reviewOf(MENU, { representativeId: 'nobody' }))).toBe('a');
  // A photo for an earlier item doesn't change what the shop is known for.
  const other = withPhoto(review, 'a', 'file:///own.jpg');
  expect(named(other)).toBe('b');
  expect(named(withoutItem(other, 'b'))).toBe('a');
  expect(named(withoutPhoto(other, 'b'))).toBe('a');
  const pressedTwice = withItem(withItem(reviewOf([]), item('new')), item('new'));
  expect([named(pressedTwice), pressedTwice.editableMenuItems.length]).toEqual(['new', 1]);
  expect(named(withoutItem(reviewOf([item('a')]), 'a'))).toBeUndefined();
});

test('what stands for the shop does so again after a day off, and another one meanwhile', () => {
  const hidden = withoutItem(reviewOf(MENU, { representativeId: 'b' }), 'b');
  expect(representativeOf(hidden)?.id).toBe('a');
  expect(representativeOf(withShown(hidden, 'b'))?.id).toBe('b');
  expect(representativeOf(withShown(withoutItem(hidden, 'a'), 'a'))?.id).toBe('a');
});

test.each<[string, KioskMenuItem[], string[]]>([
  ['a whole menu', MENU, []],
  ['something that is given away', [item('a'), item('b', { unitPrice: 0 })], []],
  ['a price that nobody knows', [item('a'), item('b', { unitPrice: null })], ['메뉴 가격 확인']],
  ['a name that nobody could read', [item('a', { name: ' ' })], ['메뉴 가격 확인']],
  [
    'one name at two prices',
    [item('a', { name: '디너뷔페 주말', unitPrice: 90000 }), item('b', { name: '디너뷔페 주말', unitPrice: 45000 })],
    ['같은 이름 구별'],
  ],
  ['more than can be sold', Array.from({ length: 31 }, (_, place) => item(`${place}`)), ['메뉴 30개 이하로 줄이기']],
  ['no menu', [], ['대표 메뉴 선택', '메뉴 가격 확인']],
])('an approval misses of %s', (_, items, missing) =>
  expect(missingForApproval({ ...reviewOf(items), confirmedIndustryKey: 'cafe' })).toEqual(missing),
);

test('what names a group of dishes or speaks of the shop asks for no price, and can be brought back as a dish can that was hidden', () => {
  const read = [
    item('h', { name: '튀김', unitPrice: null }),
    item('a', { name: '김말이' }),
    item('b', { name: '오징어튀김' }),
    item('c', { name: '된장찌개', unitPrice: null }),
    item('n', { name: '연중무휴', unitPrice: null, isNote: true }),
  ];
  const namesOf = ({ editableMenuItems }: ReturnType<typeof reviewOf>) => editableMenuItems.map(({ name }) => name);
  const review = withRead(reviewOf([]), read);
  expect([namesOf(review), hiddenOf(review).map(({ id }) => id)]).toEqual([
    ['김말이', '오징어튀김', '된장찌개'],
    ['h', 'n'],
  ]);
  const hidden = withoutItem(review, 'b');
  expect(hiddenOf(hidden).map(({ name }) => name)).toEqual(['튀김', '연중무휴', '오징어튀김']);
  expect(namesOf(withShown(hidden, 'h'))).toEqual(['튀김', '김말이', '된장찌개']);
  expect(withShown(hidden, 'b').editableMenuItems).toEqual(review.editableMenuItems);
  // A list without any price has no headings to tell.
  expect(
    namesOf(
      withRead(
        reviewOf([]),
        [read[0], read[3]].flatMap((one) => one ?? []),
      ),
    ),
  ).toEqual(['튀김', '된장찌개']);
});

test('a further photo adds to the menu of a shop, and brings new prices', () => {
  const own = reviewOf([item('a', { name: '순대', menuId: 'a' }), item('b')], { representativeId: 'b' });
  const read = [
    item('x', { name: '순대', unitPrice: 7000 }),
    item('y', { name: '메뉴 b', unitPrice: null }),
    item('z'),
  ];
  const joined = withRead(own, read);
  expect(joined.editableMenuItems.map(({ id, unitPrice }) => [id, unitPrice])).toEqual([
    ['a', 7000],
    ['b', 5000],
    ['z', 5000],
  ]);
  expect(representativeOf(joined)?.id).toBe('b');
});

test('a photo that is read again fills in prices, and undoes none that its owner has corrected', () => {
  const corrected = item('a', { name: '소금빵', unitPrice: 3300 });
  const review = { ...reviewOf([corrected, item('b', { unitPrice: null })]), unreadPlaces: [0, 2] };
  const again = [item('x', { name: '소금빵', unitPrice: 3800 }), item('y', { name: '메뉴 b' }), item('z')];
  const { editableMenuItems, unreadPlaces } = withPhotoRead(review, 0, again);
  expect(editableMenuItems.map(({ id, unitPrice }) => [id, unitPrice])).toEqual([
    ['a', 3300],
    ['b', 5000],
    ['z', 5000],
  ]);
  expect(unreadPlaces).toEqual([2]);
});

test('a photo sets the blanks of a name as it likes, and tells two prices of one name apart', () => {
  const own = [
    item('a', { name: '소금빵' }),
    item('b', { name: '앙버터' }),
    item('c', { name: '쫄면', unitPrice: 7000 }),
  ];
  const review = withoutItem(reviewOf([...own, item('d', { name: '쫄면', unitPrice: 9000 })]), 'b');
  const read = [
    item('w', { name: '소금 빵' }),
    item('x', { name: '앙 버터' }),
    ...['9000', '7000'].map((price) => item(price, { name: '쫄 면', unitPrice: Number(price) })),
  ];
  const joined = withRead(review, read);
  expect(joined.editableMenuItems).toEqual(review.editableMenuItems);
  expect(hiddenOf(joined).map(({ name }) => name)).toEqual(['앙버터']);
});

test('a dish that was sold again with another menu is hidden once', () => {
  const bread = item('a', { name: '앙버터' });
  const again = withItem(withoutItem(reviewOf([bread, item('b')]), 'a'), { ...bread, id: 'photo' });
  expect(hiddenOf(again)).toEqual([]);
  expect(hiddenOf(withoutItem(again, 'photo')).map(({ id }) => id)).toEqual(['photo']);
});

test('a price that a photo says otherwise is taken only where its owner wants it', () => {
  const review = reviewOf([item('a', { name: '크림빵', unitPrice: 3500 }), item('b', { unitPrice: null })]);
  const read = [item('x', { name: '크림빵', unitPrice: 3800 }), item('y', { name: '메뉴 b' })];
  const news = repricedIn(review, withRead(review, read));
  expect(news).toEqual([
    { id: 'a', name: '크림빵', before: 3500, after: 3800 },
    { id: 'b', name: '메뉴 b', before: null, after: 5000 },
  ]);
  const pricesOf = (takesPrices: boolean) =>
    withPhotoRead(review, 0, read, takesPrices).editableMenuItems.map(({ unitPrice }) => unitPrice);
  expect([pricesOf(false), pricesOf(true)]).toEqual([
    [3500, 5000],
    [3800, 5000],
  ]);
});

test.each([
  ['a further photo', withRead, 5500],
  ['a photo that is read again', (review: KioskReview, read: KioskMenuItem[]) => withPhotoRead(review, 0, read), 4800],
])('what was sold out stays hidden, whatever %s says', (_which, join, price) => {
  const bread = item('a', { name: '앙버터', unitPrice: 4800 });
  const hidden = withoutItem(reviewOf([bread, item('b')]), 'a');
  const read = [item('x', { name: '앙버터', unitPrice: 5500 }), item('y', { name: '소금빵' })];
  const review = join(hidden, read);
  expect(review.editableMenuItems.map(({ name }) => name)).toEqual(['메뉴 b', '소금빵']);
  expect(hiddenOf(review)).toEqual([{ ...bread, unitPrice: price }]);
});

test('a heading on one photo is a dish where another names its price', () => {
  const heading = item('h', { name: '튀김', unitPrice: null });
  const review = withRead(reviewOf([]), [heading, item('a')]);
  const again = withRead(review, [heading, item('a')]);
  expect(again.hiddenItems).toEqual(review.hiddenItems);
  const priced = withRead(again, [item('x', { name: '튀김', unitPrice: 3000 })]);
  expect([priced.editableMenuItems.map(({ name }) => name), hiddenOf(priced)]).toEqual([['메뉴 a', '튀김'], []]);
  const unclear = withRead(reviewOf([]), [{ ...heading, rawOcrName: '튀김 3,000 4,000' }, item('a')]);
  expect(hiddenOf(unclear)).toEqual([]);
});

test('a photo that is added twice numbers no dish like one that has got another name, hidden or not', () => {
  const photo = ['콜라', '사이다', '주스'].map((name, place) => item(`photo-${place}`, { name }));
  const renamed = withChanges(withRead(reviewOf([]), photo), 'photo-0', { name: '코카콜라', unitPrice: 2500 });
  const juice = withoutItem(withChanges(renamed, 'photo-2', { name: '오렌지주스' }), 'photo-2');
  const twice = withRead(juice, photo);
  const added = twice.editableMenuItems.find(({ name }) => name === '콜라')?.id ?? '';
  const corrected = withChanges(twice, added, { name: '펩시콜라', unitPrice: 1800 });
  expect(corrected.editableMenuItems.map(({ name, unitPrice }) => `${name} ${unitPrice}`)).toEqual([
    ...['코카콜라 2500', '사이다 5000', '펩시콜라 1800', '주스 5000'],
  ]);
  const ids = [...corrected.editableMenuItems, ...hiddenOf(corrected)].map(({ id }) => id);
  expect(new Set(ids).size).toBe(5);
});

test('an item is written as its owner means it', () => {
  const item = newMenuItem();
  const form = buildInitialState(item, '');
  expect(form).toMatchObject({ storeEnabled: true, pickupEnabled: true, deliveryEnabled: false, price: null });
  expect(itemRefusal(form, true)?.[0]).toBe('메뉴명 확인');
  expect(itemRefusal({ ...form, name: '국수' }, true)?.[0]).toBe('가격 확인');
  expect(itemRefusal({ ...form, name: '단무지', price: 0 }, true)).toBeNull();
  // What can't be read as a price must not take away the one that stood there.
  expect(itemRefusal({ ...form, unreadPrice: '8~15만원' }, false)?.[0]).toBe('가격 확인');
  expect(itemRefusal(form, false)).toBeNull();
  const written = { ...form, price: 6500, features: '진한 국물\n\n든든한 한 끼', tags: '#한식  #점심' };
  expect(changesOf(written, item, '')).toMatchObject({
    unitPrice: 6500,
    features: ['진한 국물', '든든한 한 끼'],
    tags: ['#한식', '#점심'],
  });
  const delivering = withMode(withMode(form, 'deliveryEnabled', true), 'deliveryRequestEnabled', true);
  const again = withMode(withMode(delivering, 'deliveryEnabled', false), 'deliveryEnabled', true);
  expect(changesOf(delivering, item, '').deliveryRequestEnabled).toBe(true);
  expect(changesOf(again, item, '').deliveryRequestEnabled).toBeUndefined();
  expect(changesOf(withMode(form, 'pickupEnabled', false), item, '').pickupLabelAsTakeout).toBe(false);
});

test('a form changes only what its owner has written, and the long description follows the short one until it has its own', () => {
  const item = { ...newMenuItem(), name: '국수', unitPrice: 6000, description: '멸치 국수' };
  const form = buildInitialState(item, '');
  expect(changesOf(form, item, '')).toEqual({});
  const shorter = withDescription(form, '맑은 국수', item);
  expect([shorter.detailDescription, changesOf(shorter, item, '')]).toEqual([
    '맑은 국수',
    { description: '맑은 국수' },
  ]);
  expect(changesOf({ ...form, detailDescription: '푹 우린 국수' }, item, '')).toEqual({
    detailDescription: '푹 우린 국수',
  });
  const own = { ...item, detailDescription: '멸치 국수' };
  expect(changesOf(withDescription(form, '맑은 국수', own), own, '')).toEqual({ description: '맑은 국수' });
});

test.each([
  ['korean_food', { pickupEnabled: true, pickupLabelAsTakeout: true }],
  ['florist', { pickupEnabled: true, pickupLabelAsTakeout: false }],
  ['beauty', { pickupEnabled: false, pickupLabelAsTakeout: false }],
])('what a shop of the trade "%s" sells can be had so: %j', (trade, modes) => {
  expect(buildInitialState(newMenuItem(), trade)).toMatchObject({ storeEnabled: true, ...modes });
  expect(buildInitialState({ ...newMenuItem(), pickupEnabled: true }, trade).pickupEnabled).toBe(true);
});

test('an approved item takes along what only the kiosk knows of it, and nothing that its owner has changed', async () => {
  const known = { origin: '돼지고기(국내산)', allergens: ['밀', '대두'], stock: 0, section: '면' };
  const old = { price: 5000, cost: 5000, advertiserConfirmedPrice: 5000, imageKey: 'old', isRepresentative: true };
  const own = readKioskItem({ menuId: '1', name: '짜장면', imageUrl: 'https://kiosk/old', ...old, ...known }, 0, true);
  const sent = await sentItem(
    { ...own, unitPrice: 5500, imageUri: 'https://photos/new' },
    { isRepresentative: false, industryKey: '' },
  );
  expect(sent).toMatchObject({ menuId: '1', price: 5500, image: 'https://photos/new', ...known });
  const text = JSON.stringify(sent);
  expect(text).not.toMatch(/5000|old|isRepresentative/);
});

test("the kiosk's answer is joined to the items that were sent", () => {
  const rows = [
    { menuId: '2', name: '메뉴 b', price: 5000, imageUri: 'https://kiosk/b' },
    { menuId: '1', name: '메뉴 a', price: 5000 },
  ];
  const sent = [item('a'), item('b', { introLine: '매일 삶아요' })];
  expect(confirmedItems(sent, { items: rows })).toMatchObject([
    { id: 'a', menuId: '1', imageUri: 'https://photos/a' },
    { id: 'b', menuId: '2', imageUri: 'https://kiosk/b', introLine: '매일 삶아요' },
  ]);
  expect(confirmedItems(sent, { kioskId: 'K' })).toEqual(sent);
  expect(confirmedItems(sent, { items: [rows[0], {}] })).toBeNull();
});

test('pictures are looked for where an item has none of its own', async () => {
  const drawn = item('drawn', { imageUri: 'data:image/svg+xml,<svg/>' });
  const [bare, nameless] = [item('bare', { imageUri: null }), item('nameless', { imageUri: null, name: '' })];
  const same = ['d', 'e'].map((id) => item(id, { imageUri: 'https://photos/same' }));
  const read = item('read', { imageUri: null, requiresReview: true });
  const ids = itemsToRepair([item('a'), drawn, bare, nameless, read, ...same]).map(({ id }) => id);
  expect(ids).toEqual(['drawn', 'bare', 'read', 'd', 'e']);

  const generate = async (name: string) => {
    if (name === '메뉴 bare') return 'https://made/bare';
    throw new Error('no picture');
  };
  const filled = await fillMissingMenuImages([item('a'), bare, { ...bare, id: 'x', name: 'x' }, nameless], generate);
  expect(filled.failedIds).toEqual(['x', 'nameless']);
  expect(filled.items[0]).toEqual(item('a'));
  expect(filled.items[1]).toMatchObject({ imageUri: 'https://made/bare', imageDisclosure: 'AI 생성 예시 이미지' });

  // Nobody waits for thirty pictures that a silent server won't make.
  const silent = jest.fn(async () => null);
  const bareMenu = ['1', '2', '3', '4'].map((id) => item(id, { imageUri: null }));
  expect((await fillMissingMenuImages(bareMenu, silent)).failedIds).toHaveLength(4);
  expect(silent).toHaveBeenCalledTimes(2);
  const late = jest.fn(() => Promise.reject(new NoAnswerError('timeout', null)));
  expect((await fillMissingMenuImages(bareMenu, late)).failedIds).toHaveLength(4);
  expect(late).toHaveBeenCalledTimes(1);
});
