/*
 * Plays two tabs that keep one menu under the same key, and checks which change wins, what a tab
 * is told and how often is saved. Each keeper compares a review with the one it was given last,
 * not with what is stored, so the tests differ mainly in whether a tab hands back the joined
 * review before it goes on. The stores are emptied before each test.
 */
import { idState } from '@/core/atoms/member';
import { writeAtom } from '@/core/atoms/store';
import { findSavingTime, loadPwaKioskReviewSession } from '@/kiosk/kioskReview';
import { drafts } from '@/platform/draftDatabase.memory';
import { createReviewKeeper, openReview, untilKept } from './keepReview';
import { hiddenOf, reviewOf, withChanges, withItem, withoutItem, withShown } from './reviewedMenu';

const item = (id: string, unitPrice: number) => ({ id, name: id, unitPrice });
const MENU = reviewOf([item('순대', 5000), item('튀김', 6000), item('국밥', 9000)]);

const kept = async () =>
  (await loadPwaKioskReviewSession('menu'))?.editableMenuItems.map(({ name, unitPrice }) => `${name} ${unitPrice}`);

beforeEach(() => {
  drafts.clear();
  writeAtom(idState, 7);
  let now = 0;
  // Each reading of the clock is one higher, so two saves can't share a time: a keeper notices
  // another tab's save only by a time that differs from its own.
  jest.spyOn(Date, 'now').mockImplementation(() => ++now);
});

test('two tabs change one menu, and what either has put right stays', async () => {
  const [first, second] = [createReviewKeeper('menu', MENU, null), createReviewKeeper('menu', MENU, null)];
  const ours = await first(withChanges(MENU, '순대', { unitPrice: 7777 }));
  const theirs = await second(withItem(withoutItem(MENU, '국밥'), item('라면', 4000)));
  expect(await kept()).toEqual(['순대 7777', '튀김 6000', '라면 4000']);

  // The first tab hasn't shown yet what came from the second when its owner goes on.
  await first(withChanges(ours, '튀김', { unitPrice: 8888 }));
  // Compared with the 8888 given just before, 6000 is a change. That 라면 is lacking here is none,
  // as it was lacking then too, so it stays.
  await first(withChanges(ours, '튀김', { unitPrice: 6000 }));
  expect(await kept()).toEqual(['순대 7777', '튀김 6000', '라면 4000']);
  // Handing back the joined review makes 7777 the price given last. Without this step that would
  // still be 5000, the next line would look like no change, and 7777 would stay.
  await second(theirs);
  await second(withChanges(theirs, '순대', { unitPrice: 5000 }));
  expect(await kept()).toEqual(['순대 5000', '튀김 6000', '라면 4000']);
});

test('two tabs take dishes off one menu, and both find all of them again', async () => {
  const [first, second] = [createReviewKeeper('menu', MENU, null), createReviewKeeper('menu', MENU, null)];
  const ours = await first(withoutItem(MENU, '순대'));
  const joined = await second(withoutItem(MENU, '국밥'));
  expect(hiddenOf(joined).map(({ id }) => id)).toEqual(['순대', '국밥']);
  await second(joined);
  await second(withShown(joined, '순대'));
  expect(hiddenOf(await first(withChanges(ours, '튀김', { unitPrice: 1 }))).map(({ id }) => id)).toEqual(['국밥']);
  expect(await kept()).toEqual(['순대 5000', '튀김 1']);
});

test('what another tab has put right while this one was opening the menu stays', async () => {
  await createReviewKeeper('menu', MENU, null)(MENU);
  const since = await findSavingTime('menu');
  await createReviewKeeper('menu', MENU, since)(withChanges(MENU, '순대', { unitPrice: 7777 }));
  // Its `since` is older than the save of 7777, so the stored menu is loaded. MENU equals what
  // this keeper opened with and so overrules nothing.
  await createReviewKeeper('menu', MENU, since)(MENU);
  expect(await kept()).toEqual(['순대 7777', '튀김 6000', '국밥 9000']);
});

test('a tab hears of the prices that it wrote and another one has changed since, and of no others', async () => {
  const told: string[][] = [];
  const open = (tab: number) =>
    openReview('menu', MENU, null, (_, overruled) => {
      for (const { name, before, after } of overruled) told.push([`${tab} ${name}`, `${before} → ${after}`]);
    });
  const [first, second] = [open(1), open(2)];
  /** As a page does, which also keeps what it has just shown. */
  const look = (tab: typeof first) => tab.keep().then(tab.keep);
  const price = (tab: typeof first, id: string, unitPrice: number) => {
    tab.change((now) => withChanges(now, id, { unitPrice }));
    return look(tab);
  };
  await price(first, '순대', 5100);
  await price(second, '순대', 5200);
  await price(second, '튀김', 6200);
  expect(told).toEqual([]);
  // The first tab wrote 5100 over 5000, so 5200 is news to tell. Its 튀김 still had the opening
  // price of 6000, so 6200 is taken silently.
  await look(first);
  expect(told.splice(0)).toEqual([['1 순대', '5100 → 5200']]);
  await price(second, '순대', 5300);
  // 5200 came from the other tab, so its change to 5300 overrules nothing written here.
  await look(first);
  expect([told, first.latest().editableMenuItems[0]?.unitPrice]).toEqual([[], 5300]);
  // What is typed while the news is on its way is newer.
  await price(second, '순대', 5400);
  // Not awaited, so 5500 is typed before the answer is taken in: from 5500, the given 5300 and the
  // kept 5400 comes 5500, and the first tab is told nothing.
  const kept = look(first);
  await price(first, '순대', 5500);
  await kept;
  await look(second);
  expect(told).toEqual([['2 순대', '5400 → 5500']]);
});

test('a tab that is alone gets back what it gave, and many changes in a row are one save', async () => {
  const keep = createReviewKeeper('menu', MENU, null);
  const changes = [1, 2, 3].map((unitPrice) => withChanges(MENU, '순대', { unitPrice }));
  expect(await Promise.all(changes.map(keep))).toEqual(changes);
  // This reading is itself the second, so the three changes took only one. The first two found a
  // later review waiting and were answered without a save.
  expect(Date.now()).toBe(2);
  expect(await kept()).toEqual(['순대 3', '튀김 6000', '국밥 9000']);
});

test('who closes the menu and opens it again at once goes on with the last change', async () => {
  const keep = createReviewKeeper('menu', MENU, null);
  for (const unitPrice of [5500, 7777]) void keep(withChanges(MENU, '순대', { unitPrice }));
  // Waits its turn behind the saves under the same key, which nobody has awaited.
  await untilKept('menu');
  expect(await kept()).toEqual(['순대 7777', '튀김 6000', '국밥 9000']);
});
