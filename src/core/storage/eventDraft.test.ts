/*
 * Runs the event drafts against an in-memory key-value store and a make-believe disk, to check
 * when pictures are copied, kept and deleted. Saving copies them, loading gives the addresses of
 * the copies, and only clearPictures deletes copies that no entry mentions. The tests share the
 * disk and the entries, so each one has to leave behind nothing that disturbs the next.
 */
import { entries, failNextWrites } from '@/platform/keyValue.memory';
import { clearPictures } from './draftRecords';
import { loadTempRewardMarketInfo, removeTempRewardMarketInfo, saveTempRewardMarketInfo } from './eventDraft';

/**
 * Jest lifts the mock factories above this line and lets them use outside variables only if their
 * names begin with "mock".
 */
const mockDisk = new Set<string>();

// As on a phone: no browser database, and a folder that outlives the cache.
jest.mock('@/platform/draftDatabase', () => ({ draftDatabase: null }));
jest.mock('@/platform/keptPictures', () => jest.requireActual('@/platform/keptPictures.ts'));
jest.mock('expo-file-system', () => {
  class Place {
    uri: string;
    constructor(...parts: (string | Place)[]) {
      this.uri = parts.map((part) => (typeof part === 'string' ? part : part.uri)).join('/');
    }
    create() {}
    get name() {
      return this.uri.slice(this.uri.lastIndexOf('/') + 1);
    }
    list() {
      return [...mockDisk].filter((uri) => uri.startsWith(`${this.uri}/`)).map((uri) => new Place(uri));
    }
    get exists() {
      // Matches by prefix, so a directory exists as soon as a file lies beneath it.
      return [...mockDisk].some((uri) => uri.startsWith(this.uri));
    }
    async copy(to: Place) {
      if (!this.exists) throw new Error('no such file');
      mockDisk.add(to.uri);
    }
    delete() {
      if (!this.exists) throw new Error('does not exist');
      mockDisk.delete(this.uri);
    }
  }
  return { File: Place, Directory: Place, Paths: { document: new Place('file:///documents') } };
});

const draftWith = (...names: string[]) => ({
  images: names.map((uri) => ({ uri })),
  flowParams: { imageUri: 'file:///gone.jpg' },
});
const shownBy = async () => {
  const draft = await loadTempRewardMarketInfo(7);
  return (draft?.images as { uri: string }[] | undefined)?.map(({ uri }) => uri) ?? [];
};

test('a phone copies the pictures of a draft out of its cache, and clears away those that nobody needs', async () => {
  const [bread, cake] = ['file:///cache/bread.jpg', 'file:///cache/cake.jpg'] as const;
  for (const uri of [bread, cake]) mockDisk.add(uri);
  await saveTempRewardMarketInfo(7, 'a', draftWith(bread, cake));
  // Plays the clearing of the cache: from here on, only the copies can be shown.
  for (const uri of [bread, cake]) mockDisk.delete(uri);
  const [keptBread = '', keptCake = ''] = await shownBy();
  expect([keptBread, keptCake].every((uri) => mockDisk.has(uri))).toBe(true);

  failNextWrites();
  await expect(saveTempRewardMarketInfo(7, 'a', draftWith(keptBread))).rejects.toThrow('no space left');
  // The failed save was to drop the cake, so finding both pictures proves that the former draft is
  // still there.
  expect(await shownBy()).toEqual([keptBread, keptCake]);

  await saveTempRewardMarketInfo(7, 'a', draftWith(keptBread));
  await clearPictures();
  // The cake's copy goes because no stored text contains its name any more.
  expect([await shownBy(), [...mockDisk]]).toEqual([[keptBread], [keptBread]]);
  await removeTempRewardMarketInfo(7, 'a');
  await clearPictures();
  expect([mockDisk.size, entries.size]).toEqual([0, 0]);
});

test("two that clear the pictures away at once don't stop each other", async () => {
  mockDisk.add('file:///cache/bread.jpg');
  await saveTempRewardMarketInfo(7, 'a', draftWith('file:///cache/bread.jpg'));
  mockDisk.delete('file:///cache/bread.jpg');
  await removeTempRewardMarketInfo(7, 'a');
  expect(mockDisk.size).toBe(1);
  // Both calls may list the same file before either deletes it, and delete throws for a missing
  // one, so removal has to bear that.
  await Promise.all([clearPictures(), clearPictures()]);
  expect(mockDisk.size).toBe(0);
});

test('a picture outlives a draft that goes while another one or a page still shows it, and one that is lost is no success', async () => {
  mockDisk.add('file:///cache/bread.jpg');
  const draft = draftWith('file:///cache/bread.jpg');
  await saveTempRewardMarketInfo(7, 'a', draft);
  const [kept = ''] = await shownBy();
  // Draft b is given the address of a's copy, so both speak of the same file.
  await saveTempRewardMarketInfo(7, 'b', draftWith(kept));
  await removeTempRewardMarketInfo(7, 'b');
  await clearPictures();
  expect([await shownBy(), mockDisk.has(kept)]).toEqual([[kept], true]);

  await removeTempRewardMarketInfo(7, 'a');
  await saveTempRewardMarketInfo(7, 'c', draftWith(kept));
  mockDisk.delete(kept);
  // The stored draft is the same, but its picture is gone: saving must fail rather than keep an
  // address that shows nothing.
  await expect(saveTempRewardMarketInfo(7, 'c', draftWith(kept))).rejects.toThrow('FILE_NOT_FOUND');
});
