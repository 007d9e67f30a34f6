/*
 * Follows a shop's page through its life on one phone: made out of board readings or the kiosk's
 * menu, changed by its merchant, saved, joined with newer menus, then shared and ordered from.
 * Reading boards and finding the shop on the server are mocked, while the page's own modules run
 * for real over drafts held in memory. Those drafts, the signed-in member and the stored profile
 * are shared state, which is set anew before each test. Mocked answers are used up in the order of
 * the calls, so a test queues them first.
 */
import { renderHook, waitFor } from '@testing-library/react';
import { findShop } from '@/advertiser/profile/findShop';
import { readAdvertiserProfile } from '@/advertiser/profile/profileFields';
import { clearAdvertiserProfile, saveAdvertiserProfile } from '@/advertiser/profile/profileStore';
import { readShopRecord } from '@/advertiser/profile/shopRecord';
import { idState } from '@/core/atoms/member';
import { writeAtom } from '@/core/atoms/store';
import { readEvent } from '@/event/eventRecord';
import { analyzeMenuBoardImage } from '@/menu/analyzeMenuBoard';
import { type MiniHomeMenuItem, normalizeMiniHomePayload } from '@/menu/miniHome';
import { drafts } from '@/platform/draftDatabase.memory';
import { type Cart, updateQuantity } from '../customer/cart';
import { followKiosk, followSale, takePrice } from './followKiosk';
import { beginMiniHomeDraft, saveMiniHomeDraft } from './miniHomeDraft';
import { pageOfReadings, readShopPhotos, renewedPage } from './readShopPhotos';
import { miniHomeBlock } from './sharePage';
import { contactOf, totalOf } from './shopOrder';
import {
  loadShopPage,
  newShopPage,
  pageOfEvent,
  readShopPage,
  type ShopPage,
  saveShopPage,
  withItem,
} from './shopPage';
import { useShopPage } from './useShopPage';

// The factory gives this one function, so `UnreadableBoard` is undefined here. `readShopPhotos`
// never touches it, but `readingFailure` may, and would need it added.
jest.mock('@/menu/analyzeMenuBoard', () => ({ analyzeMenuBoardImage: jest.fn() }));
// The tests of a shop unknown to the phone queue the server's answer on this mock. The setup below
// doesn't reset it, so each queued answer should be used up by its own test.
jest.mock('@/advertiser/profile/findShop');
jest.mock('@/core/loading', () => ({ useAskAgain: jest.fn(), useAskOnReturn: jest.fn() }));
jest.mock('@/ui/navigation/useNavigation', () => ({ useNavigation: () => ({ leave: jest.fn() }) }));
const read = jest.mocked(analyzeMenuBoardImage);

/**
 * Each dish costs 5000, so the same name on two boards counts as one item: items are told apart by
 * name, price and unit.
 */
const board = (businessName: string, ...names: string[]) => {
  const menuItems = names.map((name) => ({ name, price: 5000 }));
  return { homepageData: { businessName, menuItems }, menuItems, incentivePackages: [] } as never;
};

const SHOP = { businessName: '하늘분식', address: '정자로 5', detailAddress: '2층' };

// Member 7 has a stored profile unless a test clears it, so readings find the shop's name, address
// and floor there. Resetting `read` also drops a lasting rejection that an earlier test has set.
beforeEach(async () => {
  for (const level of ['log', 'warn'] as const) jest.spyOn(console, level).mockImplementation(() => {});
  drafts.clear();
  read.mockReset();
  writeAtom(idState, 7);
  await saveAdvertiserProfile({ ...SHOP, lastSource: 'user_confirm' }, { userId: 7 });
});

test('what a merchant writes on their page is there again, its own texts too', async () => {
  const page = readShopPage({
    businessName: '하늘분식',
    title: '어서 오세요',
    menuItems: [{ id: 'a', name: '김밥', price: 3500 }],
  });
  // The page was never kept, so its `savedAt` is 0 and it replaces whatever is there instead of
  // being joined with it.
  await saveShopPage(7, withItem(page, 'a', { unitPrice: 4000, extra: { origin: '국내산' } }));
  expect(await loadShopPage(7)).toMatchObject({
    title: '어서 오세요',
    menuItems: [{ name: '김밥', unitPrice: 4000, extra: { origin: '국내산' } }],
  });
  // A draft that brings only a menu replaces the dishes and must leave the title alone.
  await saveMiniHomeDraft(7, { menuItems: [{ name: '라면', price: 4000 }] });
  expect(await loadShopPage(7)).toMatchObject({ title: '어서 오세요', menuItems: [{ name: '라면' }] });
});

test('a page keeps its merchant’s price beside the kiosk’s newer one, which customers pay until the merchant settles it', async () => {
  const kiosk = (price: number, roll = 3500) => ({
    confirmationStatus: 'advertiser_confirmed',
    menuItems: [
      { menuId: 'soup', name: '국밥', unitPrice: price },
      { menuId: 'roll', name: '김밥', unitPrice: roll },
    ],
  });
  const open = async () => {
    const page = await loadShopPage(7);
    if (!page) throw new Error('no page');
    return page;
  };
  // Two lists: what the page asks, then `soldThen`, the kiosk's prices held beside it. A page
  // without the second gives an empty list.
  const prices = async () => {
    const { menuItems, soldThen } = await open();
    return [menuItems, soldThen ?? []].map((items) => items.map(({ unitPrice }) => unitPrice));
  };
  await followKiosk(7, kiosk(9000));
  await saveShopPage(7, withItem(await open(), 'soup', { unitPrice: 9500 }));
  // The merchant's 9500 stays on the page and 9000 stays beside it, though the kiosk now asks
  // 9900; the untouched roll moves from 3500 to 4000 in both lists. The second round brings the
  // same menu and must change nothing. `visit` is in the comparison so that a failure tells which
  // round it was.
  for (const visit of [1, 2]) {
    await followKiosk(7, kiosk(9900, 4000));
    expect([visit, ...(await prices())]).toEqual([visit, [9500, 4000], [9000, 4000]]);
  }
  const [soup] = miniHomeBlock(await open()).menuItems;
  expect(soup?.unitPrice).toBe(9500);
  // Following a kiosk that has no news must not count as a save: a new `savedAt` would make
  // `saveShopPage` take the page for one changed elsewhere.
  const { savedAt } = await open();
  await followKiosk(7, kiosk(9900, 4000));
  expect((await open()).savedAt).toBe(savedAt);
  // Once the merchant takes the kiosk's 9900, both lists agree, and following the kiosk again
  // leaves them so.
  await takePrice(7, (await open()).menuItems[0] as MiniHomeMenuItem, 9900);
  await followKiosk(7, kiosk(9900, 4000));
  expect(await prices()).toEqual([
    [9900, 4000],
    [9900, 4000],
  ]);
});

test('what a merchant has written of a dish is there again once that is back on sale, but for a price that is newer', async () => {
  const dish = (menuId: string, name: string, unitPrice: number) => ({ menuId, name, unitPrice });
  const [soup, roll] = [dish('soup', '국밥', 9000), dish('roll', '김밥', 3500)];
  const kiosk = (...menuItems: object[]) => ({ confirmationStatus: 'advertiser_confirmed', menuItems });
  const menu = async () =>
    (await loadShopPage(7))?.menuItems.map(({ name, unitPrice, extra }) => [name, unitPrice, extra.origin]);
  // Leaves a page from which the soup has gone off sale after its merchant set 8800 and an origin.
  // `withItem` changes nothing for an id that it doesn't find, so this counts on the kiosk's
  // `menuId` being the item's id.
  const begin = async () => {
    drafts.clear();
    await followKiosk(7, kiosk(soup, roll));
    const page = await loadShopPage(7);
    if (page) await saveShopPage(7, withItem(page, 'soup', { unitPrice: 8800, extra: { origin: '국내산' } }));
    await followSale(7, kiosk(roll), kiosk(soup, roll));
    expect(await menu()).toEqual([['김밥', 3500, undefined]]);
  };
  const again = dish('again', '국밥', 9000);
  // The soup comes back as it was, under another `menuId` but the same name, or at a new price.
  // The first two bring back the merchant's 8800; the third moved from 9000 to 9500 at the kiosk,
  // so 9500 wins. The origin returns in all three.
  for (const [back, price] of [
    [soup, 8800],
    [again, 8800],
    [dish('soup', '국밥', 9500), 9500],
  ] as const) {
    await begin();
    // The menu on sale comes first and the one before it second. The second pass has the same
    // dishes in both, and must neither add the soup twice nor lose its texts.
    for (const before of [kiosk(roll), kiosk(roll, back)]) await followSale(7, kiosk(roll, back), before);
    expect(await menu()).toEqual([
      ['김밥', 3500, undefined],
      ['국밥', price, '국내산'],
    ]);
  }
  // Another phone may have added it anew by the time that the page hears of either.
  await saveShopPage(7, withItem((await loadShopPage(7)) as ShopPage, 'soup', { unitPrice: 9200 }));
  // The page holds the soup under its old `menuId` while the kiosk now lists it under another; the
  // name alone must carry over 9200 and the origin.
  await followKiosk(7, kiosk(roll, again));
  expect((await menu())?.[1]).toEqual(['국밥', 9200, '국내산']);
});

test('the page of a discounted event asks what the event promised', () => {
  const menuItems = [
    { name: '소금빵', price: 3000 },
    { name: '식빵', price: 5000 },
  ];
  // Two at the promised 1500 and one at 5000 make 8000; at the original price it would be 11,000.
  const event = readEvent({ productName: '소금빵', originPrice: 3000, salePrice: 1500, menuItems });
  expect(totalOf(pageOfEvent(event).menuItems, { 0: 2, 1: 1 })).toBe(8000);
});

test('nobody orders more than there is, and what is taken back is no longer counted', () => {
  const two = { qtyAvailable: 2 };
  expect(updateQuantity({ 0: 1 }, 0, 1, two)).toEqual({ 0: 2 });
  expect(updateQuantity({ 0: 2 }, 0, 1, two)).toBeNull();
  // A stock of 0 is sold out, so adding gives null; an empty stock is uncounted and sets no limit.
  const [soldOut, uncounted] = readShopPage({ menuItems: [{ stock: 0 }, { stock: '' }] }).menuItems;
  expect([soldOut, uncounted].map((item) => item && updateQuantity({}, 0, 1, item))).toEqual([null, { 0: 1 }]);
  // Carts are keyed by an item's place in the menu. A count that falls to zero loses its key, and
  // taking from an empty cart leaves it empty.
  expect(updateQuantity({ 0: 1, 3: 2 }, 0, -1, two)).toEqual({ 3: 2 });
  expect(updateQuantity({}, 0, -1, two)).toEqual({});
  const { menuItems } = readShopPage({ menuItems: [{ unitPrice: 5000 }, { unitPrice: 7000 }] });
  expect(totalOf(menuItems, { 0: 2, 1: 1 })).toBe(17_000);
  // A confirmed price of 0 is a known price, unlike a missing one. Three free items add nothing to
  // 5000, while one item without a price makes the whole total null, but only if it is ordered.
  const free = { unitPrice: 0, priceSource: 'advertiser_confirmed' };
  const { menuItems: unpriced } = readShopPage({ menuItems: [{ unitPrice: 5000 }, { name: '시가' }, free] });
  const counts: Cart[] = [{ 0: 1 }, { 0: 1, 1: 1 }, {}, { 0: 1, 2: 3 }];
  expect(counts.map((counted) => totalOf(unpriced, counted))).toEqual([5000, null, 0, 5000]);
});

test('an order reaches the shop in the way that the shop takes', () => {
  const page = { phone: '031-1', isInquirePhone: true, isInquireChat: true };
  expect(contactOf(readShopPage({ ...page, homepageUrl: 'shop.kr' }))).toBe('homepage');
  expect(contactOf(readShopPage(page))).toBe('phone');
  // A handle is no web address, so the order falls through to the phone.
  expect(contactOf(readShopPage({ ...page, homepageUrl: '@haneul_shop' }))).toBe('phone');
  expect(contactOf(readShopPage({ ...page, isInquirePhone: false }))).toBe('chat');
  // Neither inquiry flag is set here, so the bare number decides.
  expect(contactOf(readShopPage({ phone: '031-1' }))).toBe('phone');
  expect(contactOf(readShopPage(null))).toBe('none');
});

test('a page in a chat brings no pictures that only its sender can open', () => {
  const pictures = ['blob:a', 'data:image/png;base64,AA', 'https://a.kr/b.png'];
  const page = readShopPage({ menuItems: pictures.map((imageUri) => ({ name: '김밥', imageUri })) });
  expect(miniHomeBlock(page).menuItems.map(({ imageUri }) => imageUri)).toEqual([null, null, 'https://a.kr/b.png']);
});

test('boards make one menu, and one that nobody can read costs none of the others', async () => {
  // The stored profile's name must win over the one on the board. The second photo's failure is
  // kept as a null reading and isn't thrown, since others could be read. `라면` is on both remaining
  // boards and stays once, and the ids are numbered anew across them.
  read.mockResolvedValueOnce(board('다른 이름', '김밥', '라면')).mockRejectedValueOnce(new Error('unreadable'));
  read.mockResolvedValueOnce(board('', '라면', '쫄면'));
  const page = await readShopPhotos(['a', 'b', 'c'], () => false);
  expect(page).toMatchObject({ businessName: '하늘분식', address: '정자로 5', detailAdress: '2층' });
  expect(page.menuItems.map(({ id, name }) => [id, name])).toEqual([
    ['menu-1', '김밥'],
    ['menu-2', '라면'],
    ['menu-3', '쫄면'],
  ]);
});

test('a phone that has never met the shop asks the server what it is called', async () => {
  await clearAdvertiserProfile();
  jest.mocked(findShop).mockResolvedValueOnce(readShopRecord({ name: '정자동빵집', adress: '정자로 10' }));
  read.mockResolvedValueOnce(board('', '소금빵'));
  const page = await readShopPhotos(['a'], () => false);
  expect(page).toMatchObject({ businessName: '정자동빵집', address: '정자로 10', menuItems: [{ name: '소금빵' }] });
});

test('a page that was made while the server was silent learns its shop’s name when it opens', async () => {
  await clearAdvertiserProfile();
  await saveShopPage(
    7,
    readShopPage({ id: 'nameless', phone: '031-555-0101', menuItems: [{ name: '국밥', price: 9000 }] }),
  );
  // The record has no phone, and the page has no name or address: opening fills those two and
  // keeps the page's own number.
  jest.mocked(findShop).mockResolvedValueOnce(readShopRecord({ name: '정자동빵집', adress: '정자로 10' }));
  const { result } = renderHook(() => useShopPage({}, true));
  await waitFor(() => expect(result.current.page).not.toBeNull());
  expect(result.current.page).toMatchObject({
    ...{ id: 'nameless', businessName: '정자동빵집', address: '정자로 10', phone: '031-555-0101' },
    menuItems: [{ name: '국밥' }],
  });
});

test('photos of which none can be read make no page, and the address of a board keeps no other’s floor', async () => {
  // A lasting rejection, since both photos have to fail before the error is thrown.
  read.mockRejectedValue(new Error('lost'));
  await expect(readShopPhotos(['a', 'b'], () => false)).rejects.toThrow('lost');
  const reading = normalizeMiniHomePayload({ address: '수내로 1' });
  // The profile knows a floor but no address, so the address comes from the board and the floor is
  // left out.
  expect(pageOfReadings([reading], readAdvertiserProfile({ detailAddress: '2층' }))).toMatchObject({
    address: '수내로 1',
    detailAdress: '',
  });
});

test('a new page speaks of what its shop sells, also where it takes the menu of the kiosk', async () => {
  const categoryOf = (shop: object) => pageOfReadings([], readAdvertiserProfile(shop)).categoryKey;
  expect(
    ['호랑이태권도장', '미경헤어', '하늘분식', '하늘'].map((businessName) => categoryOf({ businessName })),
  ).toEqual(['education', 'beauty', 'food', 'food']);
  // A confirmed industry outranks what the name suggests.
  expect(categoryOf({ businessName: '하늘', confirmedIndustryKey: 'cafe' })).toBe('cafe');
  // A page made without a shop is already kept when the kiosk's menu arrives; the category must
  // follow the name that comes with it.
  await saveShopPage(7, newShopPage(7, null));
  await beginMiniHomeDraft(7, { businessName: '미경헤어', menuItems: [{ name: '커트' }] });
  expect(await loadShopPage(7)).toMatchObject({ categoryKey: 'beauty', menuItems: [{ name: '커트' }] });
});

test('another menu takes nothing of what its merchant has written of the shop', () => {
  const read = {
    ...readShopPage({ id: 'new', businessName: '읽은 이름', address: '수내로 1', menuItems: [{ name: '라면' }] }),
  };
  // Without a name or an address of its own, this page takes both from the reading, but keeps its
  // title, homepage and category. Its id gives way, so that it counts as a new page.
  const kept = {
    id: 'old',
    title: '어서 오세요',
    homepageUrl: 'shop.kr',
    categoryKey: 'cafe',
    menuItems: [{ name: '김밥' }],
  };
  expect(renewedPage(readShopPage(kept), read)).toMatchObject({
    ...{ id: 'new', title: '어서 오세요', homepageUrl: 'shop.kr', categoryKey: 'cafe' },
    ...{ businessName: '읽은 이름', address: '수내로 1', menuItems: [{ name: '라면' }] },
  });
  // Address and floor are taken as a pair from one side: a page with its own address keeps its
  // floor too.
  const placed = readShopPage({ businessName: '하늘분식', address: '정자로 5', detailAdress: '2층' });
  expect(renewedPage(placed, read)).toMatchObject({
    businessName: '하늘분식',
    address: '정자로 5',
    detailAdress: '2층',
  });
});
