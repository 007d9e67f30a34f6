/*
 * Saves, loses and swaps boards in an in-memory store to check which copy counts as the last one.
 * Each save writes a new copy and moves a pointer to it; a separate list names the boards put
 * aside. The tests share that store, so it is emptied before each.
 */
import { ownKey } from '@/core/storage/entryKey';
import { entries } from '@/platform/keyValue.memory';
import {
  loadEarlierBoards,
  loadLatestDomainDraft,
  saveNewDomainDraft,
  setLatestAside,
  takeBackBoard,
} from './localDomainDrafts';

const board = (name: string) => ({ menus: [{ id: 'a', name }], representativeMenuId: 'a' });

beforeEach(() => {
  entries.clear();
  // Copy ids start with the time and are sorted as text, so a test moves the clock by 1 ms between
  // saves; within the same one the random ending would decide.
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate'], now: 1_800_000_000_000 });
});
afterEach(() => jest.useRealTimers());

test('the last copy counts, also when nothing names it any more', async () => {
  await saveNewDomainDraft(7, board('라떼'));
  jest.advanceTimersByTime(1);
  const record = await saveNewDomainDraft(7, board('모카'));
  const latest = await loadLatestDomainDraft('7');
  expect(latest).toMatchObject({ record, value: { reviewStep: 3, serverDraftId: null, menus: [{ name: '모카' }] } });
  // Without the pointer, the copy whose id sorts last is taken.
  entries.delete(ownKey('@quillora:domainDraft:latest:v1', 7));
  expect(await loadLatestDomainDraft(7)).toEqual(latest);
  expect(await loadLatestDomainDraft(8)).toBeNull();
});

test('a long evening of changes doesn’t fill the phone', async () => {
  for (let saves = 0; saves < 30; saves += 1) {
    jest.advanceTimersByTime(1);
    await saveNewDomainDraft(7, board(`${saves}`));
  }
  // 20 copies and the pointer; nothing was put aside, so there is no list.
  expect(entries.size).toBe(21);
  expect((await loadLatestDomainDraft(7))?.value.menus[0]?.name).toBe('29');
});

test('a board that another one has taken the place of is kept, and can change places with it', async () => {
  const namesOf = async () => (await loadEarlierBoards(7)).map(({ menus }) => menus[0]?.name);
  await setLatestAside(7);
  await saveNewDomainDraft(7, board('라떼'));
  await setLatestAside(7);
  // Put aside but still the last one, it isn't listed until another save moves the pointer.
  expect(await namesOf()).toEqual([]);
  // More saves than the 20 that are kept: only its place in the list spares the first board from
  // removal.
  for (let saves = 0; saves < 30; saves += 1) {
    jest.advanceTimersByTime(1);
    await saveNewDomainDraft(7, board(`모카 ${saves}`));
  }
  expect(await namesOf()).toEqual(['라떼']);
  const [latte] = await loadEarlierBoards(7);
  if (latte) await takeBackBoard(latte);
  expect((await loadLatestDomainDraft(7))?.value.menus[0]?.name).toBe('라떼');
  expect(await namesOf()).toEqual(['모카 29']);
});

test('a copy belongs to the member who made it', async () => {
  const { key, draftId } = await saveNewDomainDraft(7, board('라떼'));
  entries.set(ownKey('@quillora:domainDraft:latest:v1', 8), draftId);
  await expect(loadLatestDomainDraft(8)).rejects.toThrow('OWNER_MISMATCH');
  // The owner is right here, but a copy without a readable menu fails with the same code.
  entries.set(key, JSON.stringify({ ownerId: '7', menus: [null] }));
  await expect(loadLatestDomainDraft(7)).rejects.toThrow('OWNER_MISMATCH');
  for (const nobody of [0, '012', '12a', null]) {
    await expect(saveNewDomainDraft(nobody, board('라떼'))).rejects.toThrow('OWNED_DRAFT_REQUIRED');
    expect(await loadLatestDomainDraft(nobody)).toBeNull();
  }
});
