/*
 * Runs the stored page, the kiosk loader, the shop's profile and the registration builder together
 * on a draft database in memory; only the server call and the ability switch are mocked. Most
 * cases follow one pattern: save a page, let the kiosk or the profile change, load again and see
 * which side won. Drafts and server answers are cleared before each test, but the ability switch
 * isn't, so the order of the tests matters towards the end.
 */
import { saveAdvertiserProfile } from '@/advertiser/profile/profileStore';
import { idState } from '@/core/atoms/member';
import { writeAtom } from '@/core/atoms/store';
import { APIfetch } from '@/core/http/calls';
import { normalizeMiniHomePayload } from '@/menu/miniHome';
import { drafts } from '@/platform/draftDatabase.memory';
import { buildMiniHomeDraftFromEventAddParams } from './draftFromRegistration';
import { loadOwnedKioskMenuDraft } from './loadOwnedKioskMenuDraft';
import {
  addToMiniHomeDraft,
  changeMiniHomeDraft,
  loadMiniHomeDraft,
  miniHomeEntry,
  saveMiniHomeDraft,
} from './miniHomeDraft';
import { loadShopPage, readShopPage, type ShopPage, saveShopPage, withTexts } from './shopPage';

// Jest hoists these mocks above the imports, so the modules under test already get them when they
// load.
jest.mock('@/core/http/calls', () => ({ APIfetch: jest.fn() }));
jest.mock('@/core/config/abilities', () => ({ sharesKioskMenus: true }));

const asked = jest.mocked(APIfetch);
/**
 * Stays in force for every later call until another answer or the reset before the next test.
 */
const answer = (data: object) => asked.mockResolvedValue({ status: 200, data } as never);
const MENU = [{ id: 'a', name: '김밥', unitPrice: 3500 }];

// Without the reset, calls of earlier tests would count in the check that the server wasn't asked.
// The log is silenced because the loaders report the failures that are provoked here.
beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  drafts.clear();
  asked.mockReset();
});

test('a page is kept for its merchant, and a damaged one is none', async () => {
  await saveMiniHomeDraft(7, { businessName: '하늘분식', menuItems: MENU });
  expect(await loadMiniHomeDraft(7)).toMatchObject({ businessName: '하늘분식', menuItems: [{ name: '김밥' }] });
  expect(await loadMiniHomeDraft(8)).toBeNull();
  // Written under the very key that the store reads. Text in place of a record counts as no page,
  // and loading doesn't fail over it.
  drafts.set(miniHomeEntry(7), 'damaged' as never);
  expect(await loadMiniHomeDraft(7)).toBeNull();
});

// The columns are the case, what the server tells, the expected source and the expected name. An
// `Error` stands for a call that fails. An undefined name means that there is no draft: a foreign
// kiosk doesn't even fall back on the page of this phone.
test.each([
  ['the kiosk', { kiosk: { businessName: '새 이름' } }, 'server', '새 이름'],
  ['no kiosk', { code: 'NOT_FOUND' }, 'not_found', '하늘분식'],
  ["another owner's", { code: 'KIOSK_MENU_OWNERSHIP_REQUIRED' }, 'forbidden', undefined],
  ['an empty answer', {}, 'not_found', '하늘분식'],
  ['no answer', new Error('lost'), 'cache', '하늘분식'],
])('with %s from the server the merchant still gets what is theirs', async (_what, told, source, businessName) => {
  // This page has a menu, so `beginMiniHomeDraft` leaves it alone. The name '새 이름' therefore
  // appears in the loaded draft, but not on the kept page.
  await saveMiniHomeDraft(7, { businessName: '하늘분식', menuItems: MENU });
  if (told instanceof Error) asked.mockRejectedValue(told);
  else answer(told);
  const found = await loadOwnedKioskMenuDraft({ userId: '7', token: 'token' });
  expect([found.source, found.draft?.businessName]).toEqual([source, businessName]);
  // What they have made of their page is never replaced by it.
  expect((await loadMiniHomeDraft(7))?.businessName).toBe('하늘분식');
});

test('a page takes the menu of its kiosk and all that becomes of it, and keeps what its merchant wrote', async () => {
  // With no menu yet, the page takes that of the kiosk. Its name stays because `ownTexts` lists
  // it, its trade because it isn't 'food'; the address was missing and comes from the kiosk.
  await saveMiniHomeDraft(7, { businessName: '우리 분식', ownTexts: ['businessName'], categoryKey: 'cafe' });
  answer({ kiosk: { businessName: '하늘분식', address: '정자로 5', menuItems: MENU } });
  await loadOwnedKioskMenuDraft({ userId: 7, token: 'token' });
  const page = { businessName: '우리 분식', address: '정자로 5', categoryKey: 'cafe', menuItems: [{ name: '김밥' }] };
  expect(await loadMiniHomeDraft(7)).toMatchObject(page);
  // Plays one change of the kiosk: the server tells the new menu, the loader runs, and the dishes
  // of the kept page come back as name and price.
  const soldNow = async (...menuItems: object[]) => {
    answer({ kiosk: { businessName: '하늘분식', menuItems } });
    await loadOwnedKioskMenuDraft({ userId: 7, token: 'token' });
    const now = await loadMiniHomeDraft(7);
    expect(now?.businessName).toBe('우리 분식');
    return now?.menuItems.map(({ name, unitPrice }) => `${name} ${unitPrice}`);
  };
  const [soup, roll, tea] = [
    { id: 'a', name: '국밥', unitPrice: 9000 },
    { id: 'b', name: '김밥', unitPrice: 3500 },
    { id: 'c', name: '식혜', unitPrice: 2000 },
  ];
  // Dish 'a' was '김밥' at 3500 and is now '국밥' at 9000. The merchant hasn't touched it, so the page
  // follows in both.
  expect(await soldNow(soup, roll)).toEqual(['국밥 9000', '김밥 3500']);
  // The merchant's own price: the page says 4000 for the roll while the kiosk goes on selling it
  // at 3500.
  await changeMiniHomeDraft(7, (former) => ({ ...former, menuItems: [soup, { ...roll, unitPrice: 4000 }] }));
  // The untouched soup takes its new name and 9900, the roll keeps the 4000, and the tea is new.
  expect(await soldNow({ ...soup, name: '돼지국밥', unitPrice: 9900 }, roll, tea)).toEqual([
    ...['돼지국밥 9900', '김밥 4000', '식혜 2000'],
  ]);
  // Dishes that the kiosk no longer sells leave the menu, even the roll with its own price.
  expect(await soldNow(tea)).toEqual(['식혜 2000']);
  // The page of another menu stays.
  await saveMiniHomeDraft(7, { businessName: '우리 분식', menuItems: [roll] });
  // A menu without `soldThen` doesn't come from this kiosk, and `withNews` returns it as it is.
  expect(await soldNow(soup)).toEqual(['김밥 3500']);
});

test('another menu adds its dishes to the page, and takes nothing away that its merchant made there', async () => {
  // The same '김밥' as in `MENU`, but with a price and an origin that must both survive.
  const dish = { ...MENU[0], unitPrice: 4000, extra: { origin: '국내산' } };
  await saveShopPage(7, readShopPage({ title: '어서 오세요', menuItems: [dish] }));
  const kiosk = normalizeMiniHomePayload({ menuItems: [MENU[0], { id: 'a', name: '라면' }] });
  // The second round must add nothing, as both dishes are found on the page by then.
  for (let time = 0; time < 2; time += 1) await addToMiniHomeDraft(7, kiosk);
  const page = await loadShopPage(7);
  expect(page).toMatchObject({ title: '어서 오세요', menuItems: [{ name: '라면' }, dish] });
  // Both menus use the id 'a'; a dish that is brought in gets the time appended to its id.
  expect(new Set(page?.menuItems.map(({ id }) => id)).size).toBe(2);
  // Member 8 has no page, so the whole menu begins one, and nothing is left to add twice.
  await addToMiniHomeDraft(8, kiosk);
  expect((await loadMiniHomeDraft(8))?.menuItems).toHaveLength(2);
});

test('the page follows its shop, which has another name, place or number by now, but for what its merchant wrote there', async () => {
  writeAtom(idState, 7);
  // A profile without `confirmedAt` is ignored by the page; 1 is enough, since only its presence
  // is checked there.
  const confirm = (shop: object) => saveAdvertiserProfile({ ...shop, confirmedAt: 1 }, { userId: 7 });
  await saveShopPage(7, readShopPage({ businessName: '하늘분식', address: '정자로 5', detailAdress: '2층' }));
  // Only the name is news here. The address is the same, so the floor '2층' stays, too.
  await confirm({ businessName: '바다분식', address: '정자로 5' });
  const before = await loadShopPage(7);
  expect(before).toMatchObject({ businessName: '바다분식', address: '정자로 5', detailAdress: '2층' });
  // The road address goes before the full one: '수내로 1' becomes the address and '3층' the floor,
  // instead of '수내로 1 3층' in one line.
  await confirm({ businessName: '바다분식', address: '수내로 1 3층', roadAddress: '수내로 1', detailAddress: '3층' });
  const moved = { address: '수내로 1', detailAdress: '3층' };
  expect(await loadShopPage(7)).toMatchObject({ businessName: '바다분식', phone: '', ...moved });
  // Saved without `withTexts`, the number isn't marked as the merchant's own, so the next
  // confirmed one replaces it. An empty number on the page would have stayed empty.
  await saveShopPage(7, { ...((await loadShopPage(7)) as ShopPage), phone: '031-1' });
  await confirm({ businessName: '바다분식', phone: '031-555-0101' });
  expect(await loadShopPage(7)).toMatchObject({ phone: '031-555-0101', ...moved });
  // `withTexts` marks what it changes as written by the merchant. Two saves with one field each
  // show that the second mark keeps the first.
  await saveShopPage(7, withTexts((await loadShopPage(7)) as ShopPage, { phone: '031-777-7777' }));
  await saveShopPage(7, withTexts((await loadShopPage(7)) as ShopPage, { businessName: '바다분식 본점' }));
  await confirm({ businessName: '구름분식', phone: '031-555-0102' });
  const written = { businessName: '바다분식 본점', phone: '031-777-7777' };
  expect(await loadShopPage(7)).toMatchObject({ ...written, ...moved });
});

test('the page learns the homepage of its shop and its floor in the same street, but for what its merchant took off it', async () => {
  writeAtom(idState, 7);
  const confirm = (shop: object) =>
    saveAdvertiserProfile({ address: '정자로 5', roadAddress: '정자로 5', ...shop, confirmedAt: 1 }, { userId: 7 });
  await saveShopPage(7, readShopPage({ address: '정자로 5', detailAdress: '1층' }));
  // The street is the same, so only the floor moves, from '1층' to '2층', and the homepage fills an
  // empty field.
  await confirm({ homepage: 'bread.example', detailAddress: '2층' });
  const page = await loadShopPage(7);
  expect(page).toMatchObject({ address: '정자로 5', detailAdress: '2층', homepageUrl: 'bread.example' });
  // Emptying the homepage counts as writing it, so it isn't filled again. Another address drops
  // the floor of the old one.
  await saveShopPage(7, withTexts(page as ShopPage, { homepageUrl: '', address: '수내로 1' }));
  // The floor '3층' belongs to '정자로 5', which the page has left, so it must not show up beside '수내로
  // 1'.
  await confirm({ homepage: 'bread.example', detailAddress: '3층' });
  expect(await loadShopPage(7)).toMatchObject({ address: '수내로 1', detailAdress: '', homepageUrl: '' });
});

test('neither the real service nor a nameless member is asked for', async () => {
  // 'x' is no number and becomes 0, which is answered from this phone before any call.
  expect((await loadOwnedKioskMenuDraft({ userId: 'x', token: 'token' })).source).toBe('cache');
  // This stays false for the rest of the file, so tests that load a kiosk belong above this one.
  Object.assign(jest.requireMock('@/core/config/abilities'), { sharesKioskMenus: false });
  expect((await loadOwnedKioskMenuDraft({ userId: 7, token: 'token' })).source).toBe('blocked_production_target');
  expect(asked).not.toHaveBeenCalled();
});

test('a registration gives the page the first menu that it names, and its shop', () => {
  // The kiosk's id is found under its second spelling, `kiosk_id`, and the main dish through the
  // `menuId` of `hero_item`. `storeInfo` goes before `homepageData` for the name, but has no
  // address, so that comes from the latter.
  const page = buildMiniHomeDraftFromEventAddParams({
    kioskJson: { kiosk_id: 'k1', items: MENU, hero_item: { menuId: 'a' } },
    storeInfo: { businessName: '하늘분식' },
    homepageData: { businessName: '옛 이름', address: '정자로 5' },
  });
  expect(page).toMatchObject({
    kioskId: 'k1',
    businessName: '하늘분식',
    address: '정자로 5',
    representativeMenuId: 'a',
  });
  // An empty list says that there is none.
  expect(buildMiniHomeDraftFromEventAddParams({ menus: [], kioskJson: { items: MENU } })).toBeNull();
  expect(buildMiniHomeDraftFromEventAddParams()).toBeNull();
});
