import { waitFor } from '@testing-library/react';
import { idState } from '@/core/atoms/member';
import { writeAtom } from '@/core/atoms/store';
import { APIfetch } from '@/core/http/calls';
import { ask } from '@/core/notice';
import { ownMenuOf } from '@/kiosk/joinKiosk';
import { findSavingTime, type KioskReview, loadPwaKioskReviewSession } from '@/kiosk/kioskReview';
import { buildMerchantImageContext } from '@/menu/industry/merchantImageContext';
import { readMenuItem } from '@/menu/miniHome';
import { drafts } from '@/platform/draftDatabase.memory';
import { approveWithPictures } from './approveWithPictures';
import { type OpenReview, openReview } from './keepReview';
import { putItemOnKiosk, putMenuOnKiosk } from './putOnKiosk';
import { reviewOf, withChanges, withItem, withoutItem } from './reviewedMenu';

jest.mock('@/core/http/calls', () => ({ APIfetch: jest.fn() }));
jest.mock('@/core/notice', () => ({ ask: jest.fn(), tell: jest.fn(), toast: jest.fn(), confirm: async () => true }));

const dish = (name: string, unitPrice = 4000) => ({ id: name, menuId: name, name, unitPrice });
const onBoard = (...names: string[]) => names.map((name) => readMenuItem(dish(name)));

let sold: { name: string; unitPrice: number }[] = [];
const soldNow = () => sold.map(({ name, unitPrice }) => `${name} ${unitPrice}`);
const kioskNow = () => ({ kioskId: 'K', confirmationStatus: 'advertiser_confirmed', menuItems: [...sold] });

const open = async (review: KioskReview): Promise<OpenReview> =>
  openReview('menu', { ...review, confirmedIndustryKey: 'restaurant' }, await findSavingTime('menu'), () => {});

/** The menu's page, as it opens with what the phone holds. */
const reopen = async () => open(ownMenuOf(await loadPwaKioskReviewSession('menu'), kioskNow()));

/** The owner approves this menu, which waits for its pictures until `finish` is called. */
function beginApproval(menu: OpenReview) {
  let finish = () => {};
  const repaired = new Promise<boolean>((done) => {
    finish = () => done(true);
  });
  const imageContext = async () => buildMerchantImageContext({});
  const work = { menu, draftId: undefined, imageContext, repaired: () => repaired };
  const approved = approveWithPictures(work, () => {});
  return async () => {
    finish();
    return approved;
  };
}

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  writeAtom(idState, 7);
  drafts.clear();
  sold = [dish('소금빵')];
  const answer = async (path: string, body: { menu_items: { name: string; price: number }[] }) => {
    if (path === 'merchant/kiosk-preview') sold = body.menu_items.map(({ name, price }) => dish(name, price));
    const data = { ok: true, confirmationStatus: 'advertiser_confirmed', kiosk: kioskNow() };
    return { ok: true, status: 200, data };
  };
  jest.mocked(APIfetch).mockImplementation(answer as never);
  // Keeps the dishes that a board lacks.
  jest.mocked(ask).mockClear().mockResolvedValue(0);
});

test('a menu that waited for its pictures takes nothing off that has come onto the kiosk since', async () => {
  sold.push(dish('식빵'));
  const menu = reviewOf([dish('소금빵'), dish('라떼')], { kioskJson: kioskNow() });
  const finish = beginApproval(await open(menu));
  await putMenuOnKiosk(onBoard('크림빵'), dish('크림빵'));
  sold = sold.map((item) => (item.name === '소금빵' ? dish('소금빵', 4500) : item));
  const approved = await finish();
  // 식빵 was there when its owner took it off this menu.
  expect(soldNow()).toEqual(['소금빵 4500', '라떼 4000', '크림빵 4000']);
  expect(approved?.editableMenuItems).toHaveLength(3);
});

test('a new price of the owner’s stays, whatever else has changed', async () => {
  const review = withChanges(reviewOf([dish('소금빵')], { kioskJson: kioskNow() }), '소금빵', { unitPrice: 3000 });
  const finish = beginApproval(await open(review));
  sold = [dish('소금빵', 4500)];
  await finish();
  expect(soldNow()).toEqual(['소금빵 3000']);
});

test('what an owner puts right while an earlier save of theirs is out holds, however often they try', async () => {
  const opened = reviewOf([dish('소금빵'), dish('라떼')], { kioskJson: kioskNow() });
  const left = await open(withChanges(opened, '소금빵', { unitPrice: 40000 }));
  await left.keep();
  const arrive = beginApproval(left);
  const page = await reopen();
  await arrive();
  expect(soldNow()).toEqual(['소금빵 40000', '라떼 4000']);
  page.change((now) => withChanges(now, '소금빵', { unitPrice: 400 }));
  beginApproval(page);
  await putItemOnKiosk({ menuItems: onBoard('크림빵'), soldThen: null }, readMenuItem(dish('크림빵')));
  page.change((now) => withoutItem(withChanges(now, '소금빵', { unitPrice: 4000 }), '라떼'));
  await beginApproval(page)();
  expect([jest.mocked(ask).mock.calls, soldNow()]).toEqual([[], ['소금빵 4000', '크림빵 4000']]);
});

test('what was saved after its page had closed is no change that waits, whatever other phones make of it', async () => {
  sold.push(dish('식빵'));
  const opened = reviewOf([dish('소금빵'), dish('식빵')], { kioskJson: kioskNow() });
  await beginApproval(await open(withItem(withoutItem(opened, '식빵'), dish('라떼'))))();
  expect(soldNow()).toEqual(['소금빵 4000', '라떼 4000']);
  sold = [dish('소금빵'), dish('식빵')];
  const page = await reopen();
  page.change((now) => withChanges(now, '소금빵', { unitPrice: 4500 }));
  await beginApproval(page)();
  expect([jest.mocked(ask).mock.calls, soldNow()]).toEqual([[], ['소금빵 4500', '식빵 4000']]);
});

test('a menu that was never sent is saved with the next try, without a question', async () => {
  const priced = withChanges(reviewOf([dish('소금빵')], { kioskJson: kioskNow() }), '소금빵', { unitPrice: 3000 });
  const page = await open(priced);
  await page.keep();
  const finish = beginApproval(page);
  const answer = jest.mocked(APIfetch).getMockImplementation();
  await waitFor(() => expect(jest.mocked(APIfetch)).toHaveBeenCalled());
  // The app is closed while its pictures are prepared.
  const again = await reopen();
  jest.mocked(APIfetch).mockRejectedValue(new Error('network'));
  expect(await finish()).toBeNull();
  jest.mocked(APIfetch).mockImplementation(answer as never);
  for (const menu of [page, again]) await beginApproval(menu)();
  expect([jest.mocked(ask).mock.calls, soldNow()]).toEqual([[], ['소금빵 3000']]);
});

test.each([
  ['a whole board', () => putMenuOnKiosk(onBoard('크림빵'), dish('크림빵'))],
  ['one dish', () => putItemOnKiosk({ menuItems: onBoard('크림빵'), soldThen: null }, readMenuItem(dish('크림빵')))],
])('%s joins what was approved while its owner was asked about it', async (_what, put) => {
  const finish = beginApproval(await open(reviewOf([dish('소금빵'), dish('라떼')], { kioskJson: kioskNow() })));
  const isPut = put();
  await finish();
  await isPut;
  expect(soldNow().sort()).toEqual(['라떼 4000', '소금빵 4000', '크림빵 4000']);
});
