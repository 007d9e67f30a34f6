/*
 * Tests that a merchant's changes to the page reach the phone's storage and survive changes from
 * elsewhere. Each `openTab` renders the hook anew with its own state, while all tabs share the
 * in-memory `drafts`, as several tabs share one phone. The tests change the page through the hook,
 * wait for `settled` or unmount, and then compare with what `loadShopPage` reads back.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import { idState } from '@/core/atoms/member';
import { writeAtom } from '@/core/atoms/store';
import type { DraftDatabase } from '@/platform/draftDatabase';
import { draftDatabase, drafts } from '@/platform/draftDatabase.memory';
import { saveMiniHomeDraft } from './miniHomeDraft';
import { loadShopPage, newShopPage, type ShopPage, withItem } from './shopPage';
import { useKeptPage } from './useKeptPage';

const MENU = [
  { id: 'a', name: '소금빵', unitPrice: 3000 },
  { id: 'b', name: '우유식빵', unitPrice: 6000 },
];

beforeEach(() => {
  // The store outlives a single test, so a page left in it would be found by the next one.
  drafts.clear();
  writeAtom(idState, 7);
});

async function openTab() {
  const { result, unmount } = renderHook(() => useKeptPage(true));
  const found = await loadShopPage(7);
  act(() => result.current.open(found ?? newShopPage(7, null)));
  const change = (next: (page: ShopPage) => ShopPage) => act(() => result.current.change(next));
  // `isSaved` is true before the first change as well. Waiting on it works because `act` has
  // already run the effect that sets it to false.
  const settled = () => waitFor(() => expect(result.current.isSaved).toBe(true));
  return { result, unmount, change, settled };
}

const pricesOf = (page: ShopPage | null) => page?.menuItems.map(({ unitPrice }) => unitPrice);

test('a merchant who leaves the page and comes right back finds the last change', async () => {
  const { change, unmount } = await openTab();
  for (const title of ['어서 오세요', '오늘도 구웠어요']) change((now) => ({ ...now, title }));
  // There is no wait for `settled` here: the second title is still queued behind the first save,
  // and the hook's cleanup has to write it.
  unmount();
  expect(await loadShopPage(7)).toMatchObject({ title: '오늘도 구웠어요' });
});

test('what changes while an earlier change is being saved is saved as well, and then all is quiet', async () => {
  const { result, change, settled } = await openTab();
  // Each write takes 5 ms, so the second and third titles arrive while the first is being saved.
  const slow = jest.spyOn(draftDatabase as DraftDatabase, 'put').mockImplementation(async (key, record) => {
    await new Promise((resolve) => setTimeout(resolve, 5));
    drafts.set(key, record);
  });
  for (const title of ['하나', '둘', '셋']) change((now) => ({ ...now, title }));
  await settled();
  expect(await loadShopPage(7)).toEqual(result.current.page);
  const saves = slow.mock.calls.length;
  // Leaves time for about six more writes of 5 ms. A save that set off another by its own result
  // would raise the count.
  await act(() => new Promise((resolve) => setTimeout(resolve, 30)));
  expect(slow).toHaveBeenCalledTimes(saves);
});

test('two tabs change one page, and what either has written stays', async () => {
  await saveMiniHomeDraft(7, { menuItems: MENU });
  // Both open before either changes anything, so each starts from 3000 and 6000.
  const [first, second] = [await openTab(), await openTab()];
  first.change((now) => withItem(now, 'a', { unitPrice: 3500 }));
  await first.settled();
  // This tab still shows 3000 for 'a'; saving must join its 9900 with the stored 3500, not write
  // the old price back.
  second.change((now) => withItem(now, 'b', { unitPrice: 9900 }));
  second.change((now) => ({ ...now, title: '어서 오세요' }));
  await second.settled();
  expect(await loadShopPage(7)).toMatchObject({ title: '어서 오세요' });
  expect([pricesOf(await loadShopPage(7)), pricesOf(second.result.current.page)]).toEqual([
    [3500, 9900],
    [3500, 9900],
  ]);
  // The first tab learns of the second one's changes only when it renews.
  await act(first.result.current.renew);
  expect(first.result.current.page).toEqual(await loadShopPage(7));
});

test('a menu that was approved beneath the page shows there, and no later change of the page undoes it', async () => {
  await saveMiniHomeDraft(7, { menuItems: MENU });
  const { result, change, settled } = await openTab();
  // Written past the hook: 'a' now costs 4000 and 'b' is gone, while the open page still shows
  // both old items.
  await saveMiniHomeDraft(7, { ...(await loadShopPage(7)), menuItems: [{ ...MENU[0], unitPrice: 4000 }] });
  await act(result.current.renew);
  expect(pricesOf(result.current.page)).toEqual([4000]);
  change((now) => ({ ...now, title: '어서 오세요' }));
  await settled();
  expect(pricesOf(await loadShopPage(7))).toEqual([4000]);
});

test('a page that begins anew takes the place of the former one', async () => {
  await saveMiniHomeDraft(7, { menuItems: MENU });
  const { result, settled } = await openTab();
  // Opened as a page that the phone doesn't hold yet, so there is nothing to join it with and the
  // former menu must not come back.
  act(() => result.current.open(newShopPage(7, null)));
  await settled();
  expect(pricesOf(await loadShopPage(7))).toEqual([]);
});
