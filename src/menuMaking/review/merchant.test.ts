import { idState } from '@/core/atoms/member';
import { writeAtom } from '@/core/atoms/store';
import { endRegistration } from '@/eventForm/flowContext';
import { writeForm } from '@/eventForm/formFields';
import { writeEventAddParams } from '@/eventForm/routeParams';
import { loadMiniHomeDraft, saveMiniHomeDraft } from '@/kiosk/miniHome/miniHomeDraft';
import { loadShopPage, type ShopPage, saveShopPage, withTexts } from '@/kiosk/miniHome/shopPage';
import { classifyMenuProductType } from '@/menu/industry/menuProduct';
import { entries } from '@/platform/keyValue.memory';
import { findMerchant, imageContextOf, keepIndustry, withIndustry } from './merchant';
import { renewMiniHome } from './renewMiniHome';
import { reviewOf } from './reviewedMenu';

beforeEach(() => {
  entries.clear();
  writeAtom(idState, 7);
  endRegistration();
});

test.each([
  ['오늘 뭐 먹지?', '오늘 뭐 먹지?'],
  ['먹을래?말래? 정자점', '먹을래?말래? 정자점'],
  ['?? 빵집', '하늘분식'],
  ['정자\uFFFD빵집', '하늘분식'],
  [' ', '하늘분식'],
])('a shop whose form says "%s" is called "%s"', async (businessName, name) => {
  writeForm({ businessName });
  expect((await findMerchant({ businessName: '하늘분식' })).storeName).toBe(name);
});

test('no shop is called by the name of a candidate', async () => {
  writeForm({ businessName: '김이웃', adress: '정자일로 95' });
  writeEventAddParams({ mode: 'election' });
  expect(await findMerchant()).toMatchObject({ storeName: '퀼로라 매장', address: '' });
});

test('what a merchant has written on their page of a dish outlives a new menu', async () => {
  const facts = { origin: '국내산', spicy: '순한맛' };
  await saveMiniHomeDraft(7, { menuItems: [{ name: '김밥', unitPrice: 3000, extra: facts }] });
  const menu = [
    { id: 'a', name: '라면', unitPrice: 4000, origin: '밀(미국산)' },
    { id: 'b', name: '김밥', unitPrice: 3500 },
  ];
  await renewMiniHome(reviewOf(menu), await findMerchant());
  const page = await loadMiniHomeDraft(7);
  expect(page?.menuItems.map(({ name, unitPrice, extra }) => [name, unitPrice, extra])).toEqual([
    ['라면', 4000, { origin: '밀(미국산)' }],
    ['김밥', 3500, facts],
  ]);
});

test('a new menu brings the page what its shop is called by now, and leaves what its merchant wrote there', async () => {
  const approve = async (shop: object) =>
    renewMiniHome(reviewOf([{ id: 'a', name: '라면', unitPrice: 4000 }]), await findMerchant({ ...shop }));
  await approve({ businessName: '하늘분식', phone: '031-1' });
  await approve({ businessName: '바다분식', address: '정자로 5' });
  const told = { businessName: '바다분식', phone: '031-1', address: '정자로 5' };
  expect(await loadShopPage(7)).toMatchObject({ ...told, menuItems: [{ name: '라면' }] });

  const written = { businessName: '바다분식 본점', phone: '031-777-7777' };
  await saveShopPage(7, withTexts((await loadShopPage(7)) as ShopPage, { ...told, ...written, detailAdress: '2층' }));
  await approve({ businessName: '구름분식', phone: '031-2', address: '수내로 1' });
  expect(await loadShopPage(7)).toMatchObject({ ...written, address: '수내로 1', detailAdress: '' });
});

test('a trade that was only guessed is nowhere taken for the word of the owner', async () => {
  const menu = reviewOf(['커피', '라떼', '꽃다발'].map((name) => ({ id: name, name, unitPrice: 5000 })));
  const approve = async () => {
    const merchant = await findMerchant();
    const review = withIndustry(menu, merchant);
    await renewMiniHome(review, merchant);
    const page = await loadMiniHomeDraft(7);
    const { productType } = classifyMenuProductType('꽃다발', imageContextOf(merchant, review));
    return [review.confirmedIndustryKey, page?.confirmedIndustryKey, productType === 'food'];
  };
  expect(await approve()).toEqual(['cafe', '', false]);
  await keepIndustry('cafe');
  expect(await approve()).toEqual(['cafe', 'cafe', true]);
});
