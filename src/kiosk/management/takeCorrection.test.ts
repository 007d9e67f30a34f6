/*
 * Follows a correction from an older record into the menu that the phone keeps, and from there to
 * what `findWaitingChanges` says about it. The first two tests and the last work on plain values
 * through `withCorrections`; the third uses in-memory stores and one mocked `APIfetch`. That third
 * test is a single sequence: what is kept on the phone and the `records` array carry over from
 * step to step, so its lines can't be reordered.
 */
import { idState } from '@/core/atoms/member';
import { writeAtom } from '@/core/atoms/store';
import { APIfetch } from '@/core/http/calls';
import { drafts } from '@/platform/draftDatabase.memory';
import { entries } from '@/platform/keyValue.memory';
import { joinKiosk } from '../joinKiosk';
import { isAhead, menuOf } from '../kioskMenu';
import { loadPwaKioskReviewSession, ownMenuKey, removeReview } from '../kioskReview';
import { takeCorrection, withCorrections } from './takeCorrection';
import { findWaitingChanges } from './waitingChanges';

jest.mock('@/core/http/calls', () => ({ APIfetch: jest.fn() }));

/**
 * `id` and `menuId` are equal, so a dish is found by its id and no match by name is needed.
 */
const dish = (id: string, name: string, unitPrice: number) => ({ id, menuId: id, name, unitPrice, photo: '' });
const RECORD = [dish('soup', '국밥', 7000), dish('roll', '김밥', 2500), dish('tea', '식혜', 2000)];
/** It has got dearer since, sells noodles as well, and no 식혜 any more. */
const KIOSK = {
  ...{ kioskId: 'K', confirmationStatus: 'advertiser_confirmed' },
  menuItems: [dish('soup', '국밥', 9000), dish('roll', '김밥', 3500), dish('noodles', '라면', 4000)],
};

test('an older record that is corrected in one price changes just that price, however much the kiosk has grown', () => {
  // Only 김밥 differs from the record, 3800 against 2500. 국밥 is still 7000 in both, which is no
  // correction, so the kiosk's 9000 stands.
  const revised = RECORD.map((menu) => (menu.id === 'roll' ? { ...menu, unitPrice: 3800 } : menu));
  const review = withCorrections(menuOf(KIOSK), RECORD, revised);
  expect(review.editableMenuItems.map(({ name, unitPrice }) => `${name} ${unitPrice}`)).toEqual([
    ...['국밥 9000', '김밥 3800', '라면 4000'],
  ]);
  // 식혜 is missing from the kiosk too, but nobody corrected it, so it isn't brought back even as
  // hidden.
  expect(review.hiddenItems).toEqual([]);
});

test('a correction of what isn’t sold any more waits among the hidden dishes', () => {
  const revised = RECORD.map((menu) => (menu.id === 'tea' ? { ...menu, name: '수정과' } : menu));
  const review = withCorrections(menuOf(KIOSK), RECORD, revised);
  expect(review.editableMenuItems).toEqual(menuOf(KIOSK).editableMenuItems);
  // The name comes from the correction and the price, which wasn't touched, from the record.
  expect(review.hiddenItems).toMatchObject([{ item: { name: '수정과', unitPrice: 2000 } }]);
});

test('the phone on which a board was corrected holds the changes, and all others say so', async () => {
  for (const store of [entries, drafts]) store.clear();
  writeAtom(idState, 7);
  const records = [{ status: 'pending', draftId: 'record-2', kiosk: { menuItems: RECORD } }];
  // One answer serves both questions: the history reads `records` and the kiosk's menu is read
  // from `kiosk`. `data` holds the same array, so what is put into `records` later is answered as
  // well.
  const data = { ok: true, kiosk: KIOSK, records };
  jest.mocked(APIfetch).mockResolvedValue({ ok: true, status: 200, data } as never);
  // Nothing is kept on this phone, and the one pending record has no earlier one to equal.
  expect(await findWaitingChanges()).toBe('elsewhere');
  // The dishes left out of the corrected list count as unchanged. 7000 is what the record says, so
  // only the name is taken over and the price stays at 9000.
  await takeCorrection(RECORD, [{ ...dish('soup', '돼지국밥', 7000) }], 'record-2', KIOSK);
  expect(await findWaitingChanges()).toBe('here');
  const own = await loadPwaKioskReviewSession(ownMenuKey());
  expect(own?.editableMenuItems[0]).toMatchObject({ name: '돼지국밥', unitPrice: 9000 });
  expect(own && isAhead(own)).toBe(true);
  // The kiosk has the same name and price by now.
  await takeCorrection(RECORD, [{ ...dish('soup', '국밥', 9000) }], 'record-2', KIOSK);
  // Against the record this corrects the price alone, 7000 to 9000. The name equals the record's,
  // so the earlier 돼지국밥 isn't undone.
  const [soup] = (await loadPwaKioskReviewSession(ownMenuKey()))?.editableMenuItems ?? [];
  expect([soup?.name, soup?.unitPrice]).toEqual(['돼지국밥', 9000]);
  // Without the earlier name, the same correction leaves nothing that differs from the kiosk. The
  // phone still notes `record-2` as its own, so it isn't reported as waiting elsewhere either.
  await removeReview(ownMenuKey());
  await takeCorrection(RECORD, [{ ...dish('soup', '국밥', 9000) }], 'record-2', KIOSK);
  expect(await findWaitingChanges()).toBeNull();
  await removeReview(ownMenuKey());
  // Saved as it was, a record corrects nothing, however far back its model is.
  const [latest] = records;
  // The first page holds the latest record alone and names offset 1; only the question with that
  // offset gets the older one. The kiosk's menu is asked for without an offset and so gets the
  // first answer.
  const onSecondPage = async (older: object) => {
    const answer = async (_path: string, { offset }: { offset?: number }) => ({
      status: 200,
      data: offset ? { ok: true, records: [older] } : { ...data, hasMore: true, nextOffset: 1, records: [latest] },
    });
    jest.mocked(APIfetch).mockImplementation(answer as never);
    return findWaitingChanges();
  };
  // The older record has another number and the same menus, so the latest one corrected nothing.
  expect(await onSecondPage({ ...latest, draftId: 'record-1' })).toBeNull();
  // Here the menus differ and the second page names no next one: the search ends and the
  // correction stands.
  expect(await onSecondPage({ draftId: 'record-1', kiosk: { menuItems: [] } })).toBe('elsewhere');
  jest.mocked(APIfetch).mockResolvedValue({ ok: true, status: 200, data } as never);
  // The new latest record repeats `record-2` under another number.
  records.unshift({ ...(records[0] as (typeof records)[number]), draftId: 'record-3' });
  expect(await findWaitingChanges()).toBeNull();
  // A latest record that isn't pending ends the question before any menus are compared.
  records.unshift({ status: 'confirmed', draftId: 'record-4', kiosk: { menuItems: [] } });
  expect(await findWaitingChanges()).toBeNull();
});

test('a correction counts against what the record said, and not over a name or price that the kiosk has got since', () => {
  const revised = RECORD.map((menu) => (menu.id === 'soup' ? { ...menu, unitPrice: 7500 } : menu));
  // The record's 7000 becomes the price to compare with: mine is 7500, the kiosk went to 9000, so
  // both have moved and the merchant has to be asked. The name was not corrected and is not in
  // dispute.
  const { disputes } = joinKiosk(withCorrections(menuOf(KIOSK), RECORD, revised), KIOSK);
  expect(disputes).toMatchObject([{ mine: { unitPrice: 7500 }, sold: { unitPrice: 9000 }, fields: ['unitPrice'] }]);
  // A correction of the correction is none over the kiosk's price, which nobody has changed.
  const [soup] = KIOSK.menuItems as [(typeof RECORD)[number]];
  // The second correction starts from 9500, which the menu says by then. That is no outdated
  // record, so the comparison stays with the kiosk's 9000, and 9700 is a change on one side only.
  const [first, second] = [9500, 9700].map((unitPrice) => [{ ...soup, unitPrice }]) as [[typeof soup], [typeof soup]];
  const twice = joinKiosk(withCorrections(withCorrections(menuOf(KIOSK), [soup], first), first, second), KIOSK);
  expect([twice.review.editableMenuItems[0]?.unitPrice, twice.disputes]).toEqual([9700, []]);
});
