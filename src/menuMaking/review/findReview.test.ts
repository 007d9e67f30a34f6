/*
 * Opens menus through `findReview` against in-memory stores and a faked server, and checks which
 * prices and hidden dishes outlast approvals, sales, further typed lines and changes made
 * elsewhere. A test sets what the server answers, opens a menu with one of two helpers, changes
 * and saves it under a run key, then opens it again. The saved session links one opening to the
 * next, so it has to be written before the opening that relies on it. Stores, member and answers
 * are set anew before each test.
 */
import { idState } from '@/core/atoms/member';
import { writeAtom } from '@/core/atoms/store';
import { APIfetch } from '@/core/http/calls';
import { type KioskReview, ownMenuKey, savePwaKioskReviewSession } from '@/kiosk/kioskReview';
import { takeCorrection } from '@/kiosk/management/takeCorrection';
import { drafts } from '@/platform/draftDatabase.memory';
import { entries } from '@/platform/keyValue.memory';
import { approveMenu } from './approveMenu';
import { findReview } from './findReview';
import { keepAsOwn } from './keepAsOwn';
import { hiddenOf, reviewOf, withChanges, withoutItem } from './reviewedMenu';
import { sellMenu } from './sellMenu';

jest.mock('@/core/http/calls', () => ({ APIfetch: jest.fn() }));

const kioskWith = (...menuItems: object[]) => ({
  ...{ kioskId: 'K', confirmationStatus: 'advertiser_confirmed', menuItems },
});
const SOUP = { menuId: 'soup', name: '국밥', unitPrice: 9000 };
const ROLL = { menuId: 'roll', name: '김밥', unitPrice: 3500 };

/**
 * Keyed by request path and looked up when a call is made, so a test can change what the server
 * says between two openings.
 */
let answers: Record<string, object>;

/** The menu of typed lines, as its page opens. */
async function openTyped(text: string): Promise<KioskReview> {
  // With no session under `typed`, the lines begin a menu beside the kiosk's. Once a session with
  // a `kioskJson` is saved there, they are read into the shop's own menu instead.
  const task = { source: { kind: 'text', text }, runKey: 'typed', purpose: 'event', isAddition: false } as const;
  const found = await findReview(task, 'auto', () => {});
  // Failures come back as strings, not as exceptions; thrown here, the code itself shows up as the
  // reason why a test broke.
  if (typeof found === 'string') throw new Error(found);
  return found;
}

/** The shop's own menu, as its page opens. */
async function openOwnMenu(): Promise<KioskReview> {
  const task = { source: { kind: 'kiosk' }, runKey: ownMenuKey(), purpose: 'shop', isAddition: false } as const;
  const found = await findReview(task, 'auto', () => {});
  if (typeof found === 'string') throw new Error(found);
  return found;
}

const pricesOf = ({ editableMenuItems }: KioskReview) => editableMenuItems.map(({ unitPrice }) => unitPrice);
const hiddenIn = (review: KioskReview) => hiddenOf(review).map(({ name }) => name);

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  // A session left from an earlier test would otherwise be joined to the next one's menu.
  for (const store of [entries, drafts]) store.clear();
  writeAtom(idState, 7);
  answers = { 'merchant/kiosk-menu/load': { ok: true, kiosk: kioskWith(SOUP, ROLL) } };
  const answer = async (path: string) => ({ ok: true, status: 200, data: answers[path] });
  // The sale test searches the recorded calls for the first one to the preview path, so calls of
  // earlier tests have to be dropped.
  jest
    .mocked(APIfetch)
    .mockClear()
    .mockImplementation(answer as never);
});

test('what was hidden before a menu became the kiosk’s waits in the shop’s own menu, beside what was hidden there', async () => {
  const read = reviewOf(['국밥', '김밥', '냉면'].map((name) => ({ id: `photo ${name}`, name, unitPrice: 9000 })));
  await keepAsOwn({ ...withoutItem(read, 'photo 냉면'), kioskJson: kioskWith(SOUP, ROLL) });
  expect(hiddenIn(await openOwnMenu())).toEqual(['냉면']);
  const typed = reviewOf(['국밥', '라면'].map((name) => ({ id: `typed ${name}`, name, unitPrice: 4000 })));
  // The server still answers with both dishes, whatever this `kioskJson` holds. So 김밥 stays on
  // sale, and 라면 joins 냉면 among the hidden.
  await keepAsOwn({ ...withoutItem(typed, 'typed 라면'), kioskJson: kioskWith(SOUP) });
  expect(hiddenIn(await openOwnMenu())).toEqual(['라면', '냉면']);

  // Approved once more from where it was made, the same menu takes no correction that waits in the shop's own.
  await savePwaKioskReviewSession(ownMenuKey(), withChanges(await openOwnMenu(), 'photo 국밥', { unitPrice: 9500 }));
  await keepAsOwn({ ...read, kioskJson: kioskWith(SOUP, ROLL) });
  // 국밥 keeps the waiting 9500 although `read` says 9000. The second price is the 9000 that `read`
  // gives 김밥, not the kiosk's 3500.
  expect(pricesOf(await openOwnMenu())).toEqual([9500, 9000]);
});

test('what was put right after an approval waits for the next one, however little the server answered', async () => {
  const opened = await openOwnMenu();
  // The approval is answered with id, name and price alone, while the next load also tells texts
  // and a category. That difference must not pass for a change from elsewhere that displaces the
  // correction.
  const items = [SOUP, ROLL].map(({ menuId, name, unitPrice }) => ({ menuId, name, price: unitPrice }));
  answers['merchant/kiosk-preview'] = { ok: true, confirmationStatus: 'advertiser_confirmed', kiosk_json: { items } };
  const told = { introLine: '매일 끓여요', category: '음식', isRepresentative: true };
  answers['merchant/kiosk-menu/load'] = { ok: true, kiosk: kioskWith({ ...SOUP, ...told }, ROLL) };
  const approved = await approveMenu(opened, undefined);
  if (!approved || approved === 'refused') throw new Error('not approved');
  const corrected = withoutItem(withChanges(approved, 'soup', { unitPrice: 9500 }), 'roll');
  await savePwaKioskReviewSession(ownMenuKey(), corrected);
  const review = await openOwnMenu();
  expect([pricesOf(review), hiddenIn(review)]).toEqual([[9500], ['김밥']]);
});

test('a corrected price leaves what was hidden where its owner finds it', async () => {
  const hidden = withoutItem(await openOwnMenu(), 'roll');
  await savePwaKioskReviewSession(ownMenuKey(), hidden);
  // Only the price differs between the two records, 8000 before and 9500 after. Neither names 김밥,
  // which must stay among the hidden all the same.
  const record = [{ id: 'soup', name: '국밥', unitPrice: 8000, photo: '' }];
  await takeCorrection(record, [{ id: 'soup', name: '국밥', unitPrice: 9500 }], 'record-2', kioskWith(SOUP, ROLL));
  const review = await openOwnMenu();
  expect([pricesOf(review), hiddenIn(review)]).toEqual([[9500], ['김밥']]);
});

test('a sale costs no correction, and what is sold never comes back on sale with a new price', async () => {
  // The number is what is left, not what was sold.
  const sell = (qtyAvailable: number) => {
    answers['merchant/kiosk-menu/load'] = { ok: true, kiosk: kioskWith({ ...SOUP, qtyAvailable }, ROLL) };
  };
  sell(3);
  await savePwaKioskReviewSession(ownMenuKey(), withChanges(await openOwnMenu(), 'soup', { unitPrice: 9500 }));
  sell(2);
  const review = await openOwnMenu();
  expect(review.editableMenuItems).toMatchObject([{ unitPrice: 9500, qtyAvailable: 2 }, { unitPrice: 3500 }]);
  // `review` was opened while 2 were left. The request below must carry the 0 of this later answer
  // together with the waiting 9500.
  sell(0);
  answers['merchant/kiosk-preview'] = { ok: true, confirmationStatus: 'advertiser_confirmed' };
  await sellMenu(review);
  const sent = jest.mocked(APIfetch).mock.calls.find(([path]) => (path as string) === 'merchant/kiosk-preview')?.[1];
  expect(sent).toMatchObject({ menu_items: [{ menuId: 'soup', price: 9500, qtyAvailable: 0 }, { price: 3500 }] });

  // The waiting price stays until its owner is asked about it, and what came from elsewhere is there.
  answers['merchant/kiosk-menu/load'] = {
    ok: true,
    kiosk: kioskWith({ ...SOUP, unitPrice: 8000 }, { ...ROLL, unitPrice: 4000 }),
  };
  // 국밥 has a waiting price, so the kiosk's 8000 doesn't show; 김밥 has none and follows the kiosk to
  // 4000.
  expect(pricesOf(await openOwnMenu())).toEqual([9500, 4000]);
});

test('typed lines are about the dishes that the shop sells, however often more are typed', async () => {
  // Saved while the kiosk still sells 김밥, so that the phone knows it as a former dish once the
  // next answer lacks it.
  await savePwaKioskReviewSession(ownMenuKey(), withoutItem(await openOwnMenu(), 'roll'));
  answers['merchant/kiosk-menu/load'] = { ok: true, kiosk: kioskWith(SOUP) };
  const began = await openTyped('국밥 9500\n김밥 4000\n라면 4500');
  expect([pricesOf(began), hiddenIn(began)]).toEqual([[9500, 4500], ['김밥']]);
  const kiosk = kioskWith({ ...SOUP, unitPrice: 9500 }, { menuId: 'tea', name: '식혜', unitPrice: 2000 });
  answers['merchant/kiosk-menu/load'] = { ok: true, kiosk };
  await savePwaKioskReviewSession('typed', { ...began, kioskJson: kiosk });
  // 식혜 is sold by now at 2000, so its new line gives that dish 2500 instead of adding a second
  // one. 떡 is new to both.
  const more = await openTyped('국밥 9500\n김밥 4000\n라면 4500\n식혜 2500\n떡 3000');
  const named = more.editableMenuItems.map(({ name, unitPrice }) => `${name} ${unitPrice}`).sort();
  expect(named).toEqual(['국밥 9500', '떡 3000', '라면 4500', '식혜 2500']);
});

test('what was taken off on another phone stays off as well, though typed lines name it', async () => {
  // Nothing is hidden on this phone: the session merely remembers that 김밥 was sold, and its
  // absence from the next answer takes it off.
  await savePwaKioskReviewSession(ownMenuKey(), await openOwnMenu());
  answers['merchant/kiosk-menu/load'] = { ok: true, kiosk: kioskWith(SOUP) };
  const began = await openTyped('국밥 9500\n김밥 4000');
  expect([pricesOf(began), hiddenIn(began)]).toEqual([[9500], ['김밥']]);
});

test('a menu that another one has replaced as a whole can be begun again', async () => {
  // Both dishes are hidden, but the kiosk then sells neither, only 식혜. They count as replaced, so
  // the typed lines may list them again, unlike above, where 국밥 was still sold.
  const replaced = withoutItem(withoutItem(await openOwnMenu(), 'roll'), 'soup');
  await savePwaKioskReviewSession(ownMenuKey(), replaced);
  answers['merchant/kiosk-menu/load'] = {
    ok: true,
    kiosk: kioskWith({ menuId: 'tea', name: '식혜', unitPrice: 2000 }),
  };
  expect(pricesOf(await openTyped('국밥 9500\n김밥 4000'))).toEqual([9500, 4000]);
});
