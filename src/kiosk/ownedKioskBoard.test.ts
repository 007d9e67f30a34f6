/*
 * Tests the way from a shop's kiosk board to an event: reading the board, finding its
 * representative menu, summing it up for approval and preparing the event. Two fixtures, `BOARD`
 * and `FINISHED`, are complete enough to succeed. The tables of refusals change one thing in them
 * at a time, so each error code can be traced to a single cause.
 */
import type { KioskSourceDraft } from '@/core/wire/rest/kioskSource';
import { approvalFirstSummary } from './approvalFirstSummary';
import { preparePhotoOrderboardEventDraft } from './intake/photoOrderboardEvent';
import { findKioskRepresentative, readOwnedKioskBoard } from './ownedKioskBoard';
import { buildOwnedKioskEventInput } from './ownedKioskEvent';

/**
 * The two rows differ in their field names on purpose: the first has a `menuId` beside its `id`
 * and a `price`, the second only an `id` and a `unitPrice`.
 */
const MENUS = [
  { id: 'row-1', menuId: 1, name: '라떼', price: 5000 },
  { id: 'b', name: '쿠키', unitPrice: 3000 },
];
const BOARD = { ownerId: 7, items: MENUS, hero_item: MENUS[0], adress: '정자로 1', businessName: '카페' };
const eventOf = (change: object) => buildOwnedKioskEventInput(readOwnedKioskBoard({ ...BOARD, ...change }), 7);

test('the board of a shop makes an event, whichever names its server gives the fields', () => {
  const { representative, homepageData } = eventOf({});
  // The id is '1' and not 'row-1', because `menuId` goes before the id that the list gave.
  expect(representative).toMatchObject({ id: '1', name: '라떼', unitPrice: 5000 });
  expect(homepageData).toMatchObject({ address: '정자로 1', phone: '' });
  // `hero_item` still names the latte here, but `representativeMenuId` is read first, so the
  // cookie wins.
  expect(eventOf({ items: undefined, menuItems: MENUS, representativeMenuId: 'b' }).representative.name).toBe('쿠키');
});

// The added `{ id: 1 }` is refused because it meets the `menuId` 1 of the first row; the one with
// only a name has no id at all.
test.each([
  [{ ownerId: 8 }, 'KIOSK_EVENT_OWNER_MISMATCH'],
  [{ ownerId: undefined }, 'KIOSK_EVENT_OWNER_MISMATCH'],
  [{ items: [] }, 'KIOSK_EVENT_MENU_REQUIRED'],
  [{ items: Array(31).fill(MENUS[0]) }, 'KIOSK_EVENT_MENU_REQUIRED'],
  [{ items: [...MENUS, { name: '모카' }] }, 'KIOSK_EVENT_MENU_IDS_INVALID'],
  [{ items: [...MENUS, { id: 1 }] }, 'KIOSK_EVENT_MENU_IDS_INVALID'],
  [{ hero_item: 'gone' }, 'KIOSK_EVENT_REPRESENTATIVE_REQUIRED'],
])('a board with %j makes none: %s', (change, code) => expect(() => eventOf(change)).toThrow(code));

// One has it as `id`, the other as `menuId`, yet both come to the key 'a', and an ambiguous match
// gives null.
test('two menus of one id stand for nothing', () =>
  expect(findKioskRepresentative([{ id: 'a' }, { menuId: 'a' }], 'a')).toBeNull());

test('an owner sees what a kiosk lacks before they approve it', () => {
  const items = [
    { id: 'a', name: '라떼', price: 1000 },
    { id: 'b', unitPrice: '' },
    { id: 'c', unitPrice: -5 },
  ];
  // An empty price and a negative one both count as missing, hence 2 of 3. `serverSaved` alone
  // doesn't make the storage verified.
  expect(approvalFirstSummary({ items, representativeMenuId: 'a', serverSaved: true })).toMatchObject({
    menuCount: 3,
    missingPrices: 2,
    representativeName: '라떼',
    storageVerified: false,
    costLabel: '비용 확인 필요',
  });
  expect(approvalFirstSummary({ items, quotedCost: 12000 }).costLabel).toBe('견적 12,000원');
});

/**
 * The price of 0 is deliberate: it passes as a price, whereas the null in the table below is
 * refused.
 */
const FINISHED: KioskSourceDraft = {
  ...{ draftId: 12, serverDraftId: 12, version: 3, serverVersion: 3, ownerId: 7 },
  ...{ reviewStep: 5, menuReviewConfirmed: true, representativeConfirmed: true },
  menus: [{ id: 'a', name: '라떼', price: 0 }],
  representativeMenuId: 'a',
};
const expected = { ownerId: 7, expectedDraftId: 12 };

test('a finished board from photos opens an event that nobody has applied for', () =>
  expect(preparePhotoOrderboardEventDraft(FINISHED, expected)).toMatchObject({
    title: '라떼 메뉴 소개',
    routeParams: { sourceDraftId: 12, sourceDraftVersion: 3, selectedMainItem: { id: 'a' }, autoSubmit: false },
    applicationSubmitted: false,
  }));

// The draft id '12' fails although it reads like 12: the text doesn't pass for the number.
test.each<[Partial<KioskSourceDraft>, string]>([
  [{ ownerId: 8 }, 'OWNER_MISMATCH'],
  [{ serverDraftId: '12' }, 'SERVER_DRAFT_READBACK_REQUIRED'],
  [{ representativeConfirmed: false }, 'MENU_REVIEW_REQUIRED'],
  [{ menus: [{ id: 'a', name: '라떼', price: null }] }, 'MENU_PRICE_REVIEW_REQUIRED'],
  [{ representativeMenuId: 'b' }, 'REPRESENTATIVE_REVIEW_REQUIRED'],
])('one with %j opens none: %s', (change, code) =>
  expect(() => preparePhotoOrderboardEventDraft({ ...FINISHED, ...change }, expected)).toThrow(code),
);
