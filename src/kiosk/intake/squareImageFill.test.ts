/*
 * Runs the picture filling against a shop kept in a map, where loading, attaching and reading back
 * work on the same entries. A test can therefore change a menu while its picture is being made and
 * see what the run does about it. Uploading hands the picture back unchanged, so what the
 * generator makes is also what the checks after the upload see.
 */
import { type FillableMenu, type FillSteps, runStep3MenuImageFill, type SquareImage } from './squareImageFill';

const MADE: SquareImage = {
  width: 1024,
  height: 1024,
  imageKey: 'k',
  imageSource: { type: 'ai_generated_example' },
  uploadReadbackVerified: true,
};

const menu = (id: string, more: object = {}): FillableMenu => ({ id, name: id, version: '1', ...more });

/** A shop whose menus can change while a picture is made. */
function shop(menus: FillableMenu[], { generateImage }: Partial<FillSteps> = {}) {
  const kept = new Map(menus.map((one) => [one.id, one]));
  const run = () =>
    runStep3MenuImageFill({
      loadMenus: async () => [...kept.values()],
      generateImage: generateImage ?? (async () => MADE),
      uploadImage: async (image) => image,
      attachImage: async ({ menuId, imageKey, imageSource }) =>
        kept.set(menuId, { ...(kept.get(menuId) as FillableMenu), imageKey, imageSource }),
      readback: async (menuId) => kept.get(menuId),
    });
  return { kept, run };
}

test('only menus without a picture get one, and an unnamed one waits for its name', async () => {
  // Menu "b" has an empty imageUrl but a photo_url, so it counts as pictured; the empty images
  // list of "c" doesn't count. The blank name of "d" is what makes the whole run PARTIAL.
  const menus = [
    menu('a'),
    menu('b', { imageUrl: '', photo_url: '/b' }),
    menu('c', { images: [] }),
    menu('d', { name: ' ' }),
  ];
  const { kept, run } = shop(menus);
  expect(await run()).toEqual({
    status: 'PARTIAL',
    results: ['a', 'c'].map((menuId) => ({ menuId, status: 'saved_readback_verified' })),
    preserved: ['b'],
    needsReview: ['d'],
  });
  expect(kept.get('c')?.imageKey).toBe('k');
  expect(await shop([menu('b', { imageKey: 'own' })]).run()).toMatchObject({ status: 'COMPLETE', results: [] });
});

test('a menu that changes meanwhile keeps what its merchant gave it, and a failure keeps no other waiting', async () => {
  const failures: Record<string, () => Promise<SquareImage>> = {
    renamed: async () => {
      // The version stays "1", so here the name alone gives the change away.
      busy.kept.set('renamed', menu('renamed', { name: '모카' }));
      return MADE;
    },
    photographed: async () => {
      // Name and version are as before; the new key alone stops the fill.
      busy.kept.set('photographed', menu('photographed', { imageKey: 'own' }));
      return MADE;
    },
    flat: async () => ({ ...MADE, height: 768 }),
    lost: async () => ({ ...MADE, uploadReadbackVerified: false }),
    // This message is not among the codes that a result passes on, so it is reported as
    // IMAGE_FILL_FAILED.
    broken: () => Promise.reject(new Error('IMAGE_API_NOT_ENABLED')),
  };
  const busy = shop(
    [...Object.keys(failures), 'fine'].map((id) => menu(id)),
    {
      generateImage: async ({ menuId }) => failures[menuId]?.() ?? MADE,
    },
  );
  const { status, results } = await busy.run();
  expect([status, ...results.map((result) => ('code' in result ? result.code : result.status))]).toEqual([
    'PARTIAL',
    'MENU_CHANGED',
    'MENU_CHANGED',
    'SQUARE_IMAGE_REQUIRED',
    'UPLOAD_READBACK_REQUIRED',
    'IMAGE_FILL_FAILED',
    'saved_readback_verified',
  ]);
  expect(busy.kept.get('photographed')?.imageKey).toBe('own');
});

test('menus that can’t be told apart are left alone', async () => {
  // The plan is made before the first menu is tried, so both refusals reject the whole run instead
  // of ending up in its results.
  await expect(shop(Array.from({ length: 31 }, (_, place) => menu(`${place}`))).run()).rejects.toThrow(
    'INVALID_MENU_FILL_INPUT',
  );
  await expect(shop([menu(' ')]).run()).rejects.toThrow('UNIQUE_MENU_ID_REQUIRED');
});
