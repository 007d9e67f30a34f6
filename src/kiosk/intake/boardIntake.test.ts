/*
 * Plays the intake of an order board through the shared `intakeState`, with an in-memory key-value
 * store for the device and the variable `server` for the one board kept remotely. Before each test
 * a board with two dishes, `a` and `b`, is read from a site. The tests then interrupt it: pages
 * close, answers get lost, a second tab saves, pictures arrive late. They compare what is on the
 * screen with what the server holds. Edits are passed through `editDraft`, so that they count as
 * unsaved.
 */
import { readAtom, writeAtom } from '@/core/atoms/store';
import type { KioskSourceDraft, KioskSourceMenu } from '@/core/wire/rest/kioskSource';
import { entries, failNextWrites } from '@/platform/keyValue.memory';
import { handOver, readFile, readSite, repairNames } from './boardSources';
import { fillKey, fillMenuImage, nextToFill } from './fillBoardImages';
import { changeIntake, editDraft, intakeState } from './intakeState';
import { loadEarlierBoards, takeBackBoard } from './localDomainDrafts';
import { priceMenuCandidate, renameMenuCandidate } from './menuCandidates';
import { closeIntake, openIntake } from './openIntake';
import { confirmStep, keepBoard, keepEdits, type SaveDraft, savePhoto } from './saveBoard';

jest.mock('@/core/images/prepare', () => ({}));
jest.mock('@/menu/loadOwnedKioskMenu', () => ({ findOwnedKioskMenu: async () => null }));

const OWNER = 7;
const SITE = 'cafe.example.com';
/**
 * `repairNames` pairs dishes by `productUrl`, so the same id in two analyses means the same dish.
 */
const menu = (id: string, name: string, more: Partial<KioskSourceMenu> = {}): KioskSourceMenu => ({
  ...{ id, name, price: 4000, status: 'pending', source: { url: `https://${SITE}/${id}` } },
  ...{ productUrl: `https://${SITE}/${id}`, ...more },
});
/**
 * `firstDraft` refuses an analysis whose owner isn't the one the intake was opened for, hence
 * `OWNER` here.
 */
const analysis = (...menuItems: KioskSourceMenu[]) => ({ environment: 'test', ownerId: OWNER, menuItems }) as const;

/** The one board that the server keeps. */
let server: KioskSourceDraft | null = null;
/**
 * Fails while nothing has been saved. A board that is found again before its first save can
 * therefore only come from the device.
 */
const load = async () => {
  if (!server) throw new Error('SERVER_DRAFT_READBACK_FAILED');
  return { ...server, serverDraftId: 1, serverVersion: server.version };
};
/** Something happens between the question what the server has and its answer to the save. */
const saveWhile =
  (happen: () => unknown): SaveDraft =>
  async (draftId, boardOf) => {
    // `boardOf` gets the server's board, or null for a first save, and settles what is sent.
    // `happen` runs after that, so an edit made in it is missing from the saved copy. Versions
    // count from 1.
    const draft = await boardOf(draftId ? await load() : null);
    if (!draft) return null;
    happen();
    const version = (server?.version ?? 0) + 1;
    server = { ...draft, draftId: 1, ownerId: OWNER, version };
    return { ...draft, serverDraftId: 1, serverVersion: version, serverSaved: true, readbackVerified: true };
  };
const save = saveWhile(() => {});
/**
 * The server has kept the board by the time this rejects; the caller sees only a failure and can't
 * tell the difference.
 */
const loseAnswer: SaveDraft = (...board) => save(...board).then(() => Promise.reject(new Error('NETWORK')));

const now = () => readAtom(intakeState);
const names = () => now().draft?.menus.map(({ name }) => name);
const rename = (id: string, name: string) =>
  editDraft((draft) => ({
    ...draft,
    menus: draft.menus.map((one) => (one.id === id ? renameMenuCandidate(one, name) : one)),
  }));
const confirmMenus = () => {
  changeIntake({ isChecked: true });
  return confirmStep(save);
};
const reopen = async () => {
  closeIntake();
  await openIntake(OWNER, load, false);
};

// The store is emptied before the intake opens, or a board of the test before could be taken up.
// `tellFailure` warns on the console, which is silenced here.
beforeEach(async () => {
  jest.spyOn(console, 'warn').mockReturnValue();
  entries.clear();
  server = null;
  await openIntake(OWNER, load, true);
  await readSite(SITE, async () => analysis(menu('a', '라떼'), menu('b', '모카')));
});

test('a board goes through its steps, and is found again at each of them', async () => {
  await reopen();
  expect(now()).toMatchObject({ step: 3, draft: { sourceDomain: `https://${SITE}` } });
  await confirmMenus();
  // An edit in step 4 resets `serverSaved` but leaves `menuReviewConfirmed` alone, which
  // `editDraft` clears only in step 3.
  editDraft((draft) => ({ ...draft, representativeMenuId: 'b' }));
  await keepEdits();
  await reopen();
  expect(now()).toMatchObject({ step: 4, draft: { representativeMenuId: 'b', serverSaved: false } });
  await confirmStep(save);
  await reopen();
  expect(now()).toMatchObject({ step: 5, draft: { representativeMenuId: 'b', serverSaved: true } });
});

test('names that were typed but not saved outlive the page, also when another device has saved the board since', async () => {
  await confirmMenus();
  changeIntake({ step: 3 });
  rename('a', '아이스 라떼');
  await reopen();
  expect(names()).toEqual(['아이스 라떼', '모카']);
  // Only `a` was renamed here, and only `b` differs on the server. Joining them has to take 아이스 라떼
  // from this device and 핫초코 from version 9.
  if (server) server = { ...server, version: 9, menus: [menu('a', '라떼'), menu('b', '핫초코')] };
  await reopen();
  expect(names()).toEqual(['아이스 라떼', '핫초코']);
});

test('what was changed after a save whose answer got lost comes back, also behind a photo’s save', async () => {
  changeIntake({ isChecked: true });
  await confirmStep(save);
  changeIntake({ step: 3 });
  rename('a', '첫째 이름');
  // The first save made version 1. This one makes version 2 with 첫째 이름, though the step fails, so
  // 둘째 이름 has to win over a server copy newer than the last answer seen here.
  await confirmStep(loseAnswer);
  rename('a', '둘째 이름');
  await reopen();
  expect(names()).toEqual(['둘째 이름', '모카']);
  expect(now()).toMatchObject({ step: 3, draft: { serverVersion: 2, serverSaved: false } });

  // The board being saved can't contain 화이트 모카, and the page is gone before the answer arrives.
  // The name must survive on the device and be joined with the photo.
  const leaveMeanwhile = saveWhile(() => {
    rename('b', '화이트 모카');
    closeIntake();
  });
  await savePhoto('a', async () => ({ imageUrl: '/a', imageKey: 'a' }), leaveMeanwhile);
  await openIntake(OWNER, load, false);
  expect(now().draft?.menus).toMatchObject([{ name: '둘째 이름', imageKey: 'a' }, { name: '화이트 모카' }]);
});

test('a board whose dishes the kiosk sells waits among the earlier ones, and notes what it gave', async () => {
  await keepBoard(save);
  const knownDishes = [{ boardMenuId: 'a', id: 'K-1', name: '라떼', unitPrice: 4000 }];
  // Without `knownDishes` the board isn't finished, so it is found again on reopening. The second
  // call returns them, and `finishBoard` moves the board to the earlier ones.
  await handOver(async () => ({ message: '' }), save);
  await reopen();
  expect(names()).toEqual(['라떼', '모카']);
  await handOver(async () => ({ message: '', knownDishes }), save);
  await reopen();
  expect(now()).toMatchObject({ draft: null, hasFailedToLoad: false });
  const [earlier, another] = await loadEarlierBoards(OWNER);
  expect(another).toBeUndefined();
  if (earlier) await takeBackBoard(earlier);
  await reopen();
  expect(now().draft).toMatchObject({ menus: [{ name: '라떼' }, { name: '모카' }], knownDishes });
});

describe('in two tabs of one board', () => {
  /** The other tab, which began with the same board, holds its own. */
  const tabs = async (inOther: () => Promise<void>) => {
    // Only the atom belongs to a tab; the key-value store and `server` are shared. Putting the old
    // state back leaves this tab unaware of what the other one has saved.
    const here = now();
    await inOther();
    writeAtom(intakeState, here);
  };
  const reprice = (id: string, price: number) =>
    editDraft((draft) => ({
      ...draft,
      menus: draft.menus.map((one) => (one.id === id ? priceMenuCandidate(one, price) : one)),
    }));

  test.each(['before the server has it', 'afterwards'])('names and prices of both stay, %s', async (when) => {
    if (when === 'afterwards') await keepBoard(save);
    await tabs(async () => {
      rename('a', '아이스 라떼');
      reprice('b', 5500);
      await keepBoard(save);
    });
    rename('b', '화이트 모카');
    await keepBoard(save);
    // Dishes are joined field by field: `b` takes its name from this tab and 5500 from the other,
    // whose price label comes along.
    const both = [
      { name: '아이스 라떼', price: 4000 },
      { name: '화이트 모카', price: 5500, priceLabel: '5,500원' },
    ];
    expect(now().draft?.menus).toMatchObject(both);
    expect(server?.menus).toMatchObject(both);
    expect(server).toMatchObject({ draftId: 1 });
    // Index 2 would be a third dish, a sign that the two boards were added up instead of paired by
    // dish.
    expect(server).not.toHaveProperty('savedMenus.2');
  });

  test('an event waits until its merchant has seen what the other one has changed', async () => {
    await keepBoard(save);
    await tabs(async () => {
      rename('a', '아이스 라떼');
      await keepBoard(save);
    });
    const open = jest.fn(async () => null);
    await handOver(open, save);
    // The first press finds news, so `open` is called 0 times, yet the other tab's name is already
    // shown. The second press finds none and goes on.
    expect([names(), open.mock.calls.length]).toEqual([['아이스 라떼', '모카'], 0]);
    await handOver(open, save);
    expect(open).toHaveBeenCalledWith(expect.objectContaining({ serverVersion: server?.version }));
  });

  test('a photo stays that the other one has picked, and a name to which this one went back', async () => {
    rename('a', '아이스 라떼');
    await keepBoard(loseAnswer);
    // Against the board as first read, 라떼 looks unchanged, but the server already holds 아이스 라떼
    // from the save whose answer was lost. Going back must count as an edit.
    rename('a', '라떼');
    await tabs(async () => void (await savePhoto('b', async () => ({ imageUrl: '/own', imageKey: 'own' }), save)));
    const example = async ({ imageKey }: KioskSourceMenu) => (imageKey ? null : { imageKey: 'example' });
    // Null shows that `example` was given the dish with the other tab's `imageKey`, which this
    // tab's own state lacked.
    expect(await savePhoto('b', example, save)).toBeNull();
    await keepBoard(save);
    expect(server?.menus).toMatchObject([{ name: '라떼' }, { name: '모카', imageKey: 'own' }]);
  });
});

// Four ways for `run` to end without a new board: no menus, owner 8 instead of 7, 31 dishes where
// 30 fit, and a rejected `open`. In each the draft was only hidden by `isAway`, so the rename is
// still in it.
test.each<[string, () => Promise<void>]>([
  ['nobody picked a file', () => readFile('photos', async () => undefined)],
  [
    'the source belongs to somebody else',
    () => readFile('photos', async () => ({ ...analysis(menu('c', '차')), ownerId: 8 })),
  ],
  [
    'there are more menus than a board holds',
    () => readFile('photos', async () => analysis(...Array.from({ length: 31 }, (_, place) => menu(`${place}`, '차')))),
  ],
  ['no event could be opened', () => handOver(async () => Promise.reject(new Error('DRAFT_VERSION_CONFLICT')), save)],
])('the board comes back when %s', async (_what, act) => {
  rename('a', '아이스 라떼');
  await act();
  expect(now()).toMatchObject({ isBusy: false, step: 3 });
  expect(names()).toEqual(['아이스 라떼', '모카']);
});

test('a step stays where it is while the board can’t be kept here or there', async () => {
  changeIntake({ isChecked: true });
  await confirmStep(async () => Promise.reject(new Error('SERVER_DRAFT_SAVE_FAILED')));
  expect(now()).toMatchObject({
    step: 3,
    isBusy: false,
    message: { text: expect.stringContaining('현재 단계를 유지') },
  });
  // Now the server would accept the board, and it is the writes to the device that fail.
  failNextWrites(2);
  await confirmStep(save);
  expect(now()).toMatchObject({ step: 3, isBusy: false });
});

test('what is typed while a photo is being saved stays, and is still to be saved', async () => {
  const isSaved = savePhoto(
    'a',
    async () => ({ imageUrl: 'file:///a.jpg' }),
    saveWhile(() => {
      // Both edits come after the board has gone into the save. The answer says `serverSaved:
      // true`, which must not be laid over them.
      rename('b', '화이트 모카');
      editDraft((board) => ({ ...board, representativeMenuId: 'b' }));
    }),
  );
  await isSaved;
  expect(now()).toMatchObject({ savesPhotosOf: [], draft: { serverSaved: false, representativeMenuId: 'b' } });
  expect(now().draft?.menus).toMatchObject([{ imageUrl: 'file:///a.jpg' }, { name: '화이트 모카' }]);
});

/**
 * Of these fields, `fillMenuImage` passes only `imageKey`, `imageUrl` and `imageSource` on to the
 * board.
 */
const IMAGE = {
  ...{ width: 1024, height: 1024, imageKey: 'k', imageUrl: '/k', uploadReadbackVerified: true },
  imageSource: { type: 'ai_generated_example' },
};

test('menus get their pictures one by one, and none that was made for another name', async () => {
  const [latte, mocha] = now().draft?.menus ?? [];
  if (!latte || !mocha) throw new Error('no menus');
  expect(nextToFill(now())).toBe(latte);
  const filled = fillMenuImage(latte, async () => IMAGE, save);
  // `PREPARING` is set before the first await, so a second picture can't start even in the same
  // tick.
  expect(nextToFill(now())).toBeNull();
  await filled;
  expect(now().draft?.menus[0]).toMatchObject({ imageKey: 'k', imageVerified: false });

  await fillMenuImage(
    mocha,
    async () => {
      // The name is part of `fillKey`. The picture for 모카 no longer fits and is dropped, and under
      // the new key the dish is open again.
      rename('b', '화이트 모카');
      return IMAGE;
    },
    save,
  );
  expect(now().draft?.menus[1]?.imageKey).toBeUndefined();
  const renamed = nextToFill(now());
  expect(renamed?.name).toBe('화이트 모카');
  if (renamed) await fillMenuImage(renamed, async () => Promise.reject(new Error('IMAGE_API_NOT_ENABLED')), save);
  expect(renamed && now().imageFills[fillKey(OWNER, renamed)]).toBe('NOT_CONFIGURED');
});

test('a picture that is being made outlives a cancelled pick, but never takes the place of a merchant’s own', async () => {
  const [latte, mocha] = now().draft?.menus ?? [];
  if (!latte || !mocha) throw new Error('no menus');
  const cancelled = async () => {
    // A cancelled pick doesn't take up another board, so `round` stays the same and `sameBoard`
    // still lets the picture in.
    await readFile('photos', async () => undefined);
    return IMAGE;
  };
  await fillMenuImage(latte, cancelled, save);
  expect(now().draft?.menus[0]).toMatchObject({ imageKey: 'k' });
  expect(nextToFill(now())).toBe(now().draft?.menus[1]);

  let own: Promise<unknown> | undefined;
  const overtaken = async () => {
    // Not awaited: the merchant's photo is in line first, and the example finds an `imageKey` when
    // its turn comes.
    own = savePhoto('b', async () => ({ imageKey: 'own' }), save);
    return IMAGE;
  };
  await fillMenuImage(mocha, overtaken, save);
  await own;
  expect(now().draft?.menus[1]).toMatchObject({ imageKey: 'own' });
});

test('only names that were decoded wrongly are read anew', async () => {
  // `readSite` tries a repair itself, but this reader returns the same broken name again, so
  // nothing changes until the call below.
  await readSite(SITE, async () => analysis(menu('a', '라\uFFFD'), menu('b', '모카')));
  rename('b', '내 모카');
  await repairNames(async () => analysis(menu('a', '라떼'), menu('b', '모카')));
  expect(names()).toEqual(['라떼', '내 모카']);
  expect(now()).toMatchObject({ step: 3, draft: { serverSaved: false } });
});
