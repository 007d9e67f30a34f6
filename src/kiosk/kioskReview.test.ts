/*
 * Runs the saving and finding of menu reviews against in-memory stores for drafts, files and
 * key-value entries, so each test can look into a store or damage it directly. A save goes through
 * the draft store and then the owner's index; a load reads the draft back and checks its shape.
 * The signed-in member is shared state that decides whose entries a call reaches.
 */
import { idState } from '@/core/atoms/member';
import { writeAtom } from '@/core/atoms/store';
import { ownKey } from '@/core/storage/entryKey';
import { removeAllItem } from '@/core/storage/memberRecords';
import { drafts } from '@/platform/draftDatabase.memory';
import { disk } from '@/platform/files.memory';
import { entries } from '@/platform/keyValue.memory';
import {
  findOwnedReview,
  loadPwaKioskReviewSession,
  loadPwaMenuImageSessionAsync,
  savePwaKioskReviewSession,
  savePwaMenuImageSession,
} from './kioskReview';
import { ownedReviewIndexKey } from './kioskReviewIndex';

/**
 * An empty name gives a review without dishes, and a null `kioskJson` makes it count as not yet
 * approved.
 */
const reviewWith = (name: string, imageUri: string | null = null) => ({
  editableMenuItems: name ? [{ id: 'a', name, unitPrice: 0, imageUri }] : [],
  ...{ approvedIds: ['a'], confirmedIndustryKey: 'cafe', kioskJson: null },
});
const index = ownKey(ownedReviewIndexKey(7), 7);
const indexed = () => JSON.parse(entries.get(index) ?? '[]');

beforeEach(() => {
  // The stores live as long as the module, so what one test kept would show up in the index of the
  // next.
  for (const store of [entries, drafts, disk]) store.clear();
  writeAtom(idState, 7);
});

test('a review is kept whole with its photos, for its owner alone', async () => {
  // The source file is deleted after saving, so the later check on the disk passes only if the
  // photo was kept under a uri of its own.
  disk.set('blob:bread', new Blob(['bread']));
  await savePwaKioskReviewSession('one', reviewWith('소금빵', 'blob:bread'));
  disk.delete('blob:bread');
  const [bread] = (await loadPwaKioskReviewSession('one'))?.editableMenuItems ?? [];
  expect(bread).toMatchObject({ name: '소금빵', unitPrice: 0 });
  expect(disk.has(bread?.imageUri ?? '')).toBe(true);
  // A picture held as text is dropped on saving: the dish stays, its `imageUri` becomes null.
  await savePwaKioskReviewSession('two', reviewWith('앙버터', 'data:image/png;base64,AAAA'));
  expect((await loadPwaKioskReviewSession('two'))?.editableMenuItems[0]?.imageUri).toBeNull();
  writeAtom(idState, 8);
  expect(await loadPwaKioskReviewSession('one')).toBeNull();
  // Member 8 is signed in by now, yet the drafts of 7 must go: the id passed in counts here.
  await removeAllItem(7);
  expect(drafts.size).toBe(0);
});

test('a damaged record is none, so that its menu is read anew, and what it was read from is never half a record', async () => {
  await savePwaKioskReviewSession('one', reviewWith('소금빵'));
  await savePwaMenuImageSession('one', { imageUris: ['a.png'], sourceType: 'camera', manualMenuText: '' });
  // Overwrites the review and the image session alike, so both loaders meet the same broken draft.
  const damage = (draft: object) => {
    for (const key of drafts.keys()) drafts.set(key, { draft, pictures: {} });
  };
  // A null price is allowed; the null id and name are what make this dish invalid.
  const item = { id: null, name: null, unitPrice: null };
  for (const draft of [{}, { editableMenuItems: null }, { editableMenuItems: 'x' }, { editableMenuItems: [item] }]) {
    damage(draft);
    expect(await loadPwaKioskReviewSession('one')).toBeNull();
    const nothing = { imageUris: [], sourceType: '', manualMenuText: '' };
    expect(await loadPwaMenuImageSessionAsync('one')).toEqual(nothing);
  }
  // With a valid dish the review survives: the null `approvedIds` reads as an empty list, and the
  // hidden entries null and 5 are left out.
  damage({ editableMenuItems: [{ ...item, id: 'a', name: '소금빵' }], approvedIds: null, hiddenItems: [null, 5] });
  expect(await loadPwaKioskReviewSession('one')).toMatchObject({ approvedIds: [], kioskJson: null, hiddenItems: [] });
});

test("the latest menu that its owner hasn't approved is found again, whatever became of the others", async () => {
  // Saving 'one' again moves it to the front instead of listing it twice: one; two, one; one, two;
  // then 'empty' before them.
  for (const key of ['one', 'two', 'one', 'empty']) {
    await savePwaKioskReviewSession(key, reviewWith(key === 'empty' ? '' : key));
  }
  expect(indexed()).toEqual(['empty', 'one', 'two']);
  expect((await findOwnedReview())?.key).toBe('one');
  // The index still lists 'one', but its draft is gone. The search passes over it, over 'approved'
  // for its `kioskJson` and over 'empty' for having no dishes, and ends at 'two'.
  drafts.delete([...drafts.keys()].find((key) => key.includes(':one:')) ?? '');
  await savePwaKioskReviewSession('approved', { ...reviewWith('빵'), kioskJson: { kioskId: 'K' } });
  expect((await findOwnedReview())?.key).toBe('two');
  // An index that can't be read counts as empty, so the next save starts it again with its own key
  // alone.
  entries.set(index, 'no list');
  await savePwaKioskReviewSession('three', reviewWith('three'));
  expect(indexed()).toEqual(['three']);
});

test('menus that were tried long ago make room', async () => {
  // Twelve saves against room for ten: the eleventh pushes out menu-0 and the twelfth menu-1,
  // drafts included, so menu-2 is the oldest left.
  for (let count = 0; count < 12; count += 1) await savePwaKioskReviewSession(`menu-${count}`, reviewWith('빵'));
  expect(indexed()).toHaveLength(10);
  expect(await loadPwaKioskReviewSession('menu-1')).toBeNull();
  expect(await loadPwaKioskReviewSession('menu-2')).not.toBeNull();
});
