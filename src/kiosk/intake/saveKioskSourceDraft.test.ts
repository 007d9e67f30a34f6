/*
 * Runs the saving of an order board against a mocked server that lives in one variable. A save,
 * with or without a photo, overwrites the stored board, and a load gives it back with the current
 * test's changes laid over it. Those changes touch only the load's answer, so save and load can be
 * made to disagree. The last test queues single answers to the save instead, to reach the failures
 * that start there.
 */
import { APIfetch } from '@/core/http/calls';
import { APIfetchMedia } from '@/core/http/upload';
import type { KioskSourceDraft, KioskSourceMenu } from '@/core/wire/rest/kioskSource';
import { disk } from '@/platform/files.memory';
import { saveKioskSourceDraft } from './saveKioskSourceDraft';

jest.mock('@/core/http/calls', () => ({ APIfetch: jest.fn() }));
jest.mock('@/core/http/upload', () => ({ APIfetchMedia: jest.fn() }));

let stored: KioskSourceDraft;
/** What the server does to a board between keeping it and giving it back. */
let spoil: (draft: KioskSourceDraft) => object;
/**
 * Both ways of saving end here, so a later load finds the board whichever way it came. Owner 7
 * agrees with the owner below, and 12 and 3 are expected back as serverDraftId and serverVersion.
 */
const keep = (draft: KioskSourceDraft) => {
  stored = { ...draft, draftId: 12, ownerId: 7, version: 3 };
  return { status: 200, data: { environment: 'test', readbackVerified: true, draft: stored } };
};
(APIfetch as jest.Mock).mockImplementation(async (path: string, { draft }: { draft: KioskSourceDraft }) =>
  path.endsWith('save')
    ? keep(draft)
    : { status: 200, data: { environment: 'test', draft: { ...stored, ...spoil(stored) } } },
);
(APIfetchMedia as jest.Mock).mockImplementation(async (_path: string, form: FormData) => {
  const { draft, photoMenuId } = JSON.parse(String(form.get('draft')));
  const menus = draft.menus.map((menu: KioskSourceMenu) =>
    menu.id === photoMenuId ? { ...menu, imageKey: 'k', imageUrl: 'https://photos/k' } : menu,
  );
  return keep({ ...draft, menus });
});

const OWNER = { ownerId: 7, environment: 'test' } as const;
const menus: KioskSourceMenu[] = [
  { id: 'a', name: '라떼', price: 5000, imageUrl: 'https://photos/a', imageKey: 'a' },
  { id: 'b', name: '쿠키' },
];
const draft = { menus, representativeMenuId: 'a' };
const photo = (id: string) => ({ id, name: id, imageUrl: `file:///${id}.jpg`, imageKey: 'old' });

beforeEach(() => {
  spoil = () => ({});
  jest.clearAllMocks();
});

test('a board counts as saved as the server gives it back; an address may move while its key stays', async () => {
  const moved = menus.map((menu) => ({
    ...menu,
    price: menu.price ?? null,
    ...(menu.imageKey && { imageUrl: '/moved' }),
  }));
  // Menu "a" comes back with its key at another address, and "b" with price null instead of none.
  // Neither is a difference, since a keyed menu's address is left out of the comparison and a
  // missing price is read as null.
  spoil = () => ({ menus: moved });
  const saved = await saveKioskSourceDraft(draft, OWNER);
  expect(saved).toEqual({
    ...{ representativeMenuId: 'a', menus: moved },
    ...{ serverDraftId: 12, serverVersion: 3, serverSaved: true, readbackVerified: true },
  });
});

test('one new photo travels with its menu', async () => {
  disk.set('file:///c.jpg', new Blob(['photo'], { type: 'image/jpeg' }));
  const saved = await saveKioskSourceDraft({ ...draft, menus: [...menus, photo('c')] }, OWNER);
  expect(saved.menus[2]).toMatchObject({ imageKey: 'k', imageUrl: 'https://photos/k' });
  const both = { ...draft, menus: [photo('c'), photo('d')] };
  await expect(saveKioskSourceDraft(both, OWNER)).rejects.toThrow('ONE_CHANGED_PHOTO_REQUIRED');
  // The save answers with key "k" and the load with null, so comparing the two fails before the
  // check for a missing photo key is reached.
  spoil = ({ menus }) => ({ menus: menus.map((menu) => ({ ...menu, imageKey: null })) });
  const one = { ...draft, menus: [photo('c')] };
  await expect(saveKioskSourceDraft(one, OWNER)).rejects.toThrow('SERVER_DRAFT_READBACK_MISMATCH');
});

test.each<[object, string]>([
  [{ ownerId: 8 }, 'SERVER_DRAFT_READBACK_MISMATCH'],
  [{ draftId: 13 }, 'SERVER_DRAFT_READBACK_MISMATCH'],
  [{ representativeMenuId: 'b' }, 'SERVER_DRAFT_READBACK_MISMATCH'],
  [{ menus: [...menus].reverse() }, 'SERVER_DRAFT_READBACK_MISMATCH'],
  [{ menus: [{ ...menus[0], imageKey: 'other' }, menus[1]] }, 'SERVER_DRAFT_READBACK_MISMATCH'],
])('a board that comes back with %j is none', async (change, code) => {
  // The ids in the first two rows aren't part of the comparison after loading, so there the
  // mismatch can only come from the load failing and its code being replaced.
  spoil = () => change;
  await expect(saveKioskSourceDraft(draft, OWNER)).rejects.toThrow(code);
});

test('a refusal is told by its code, and another server or a write that was lost is one', async () => {
  // Answers just the next call, which is the save; a load after it falls back to the mocked
  // server.
  const answer = (data: object, status = 200) => (APIfetch as jest.Mock).mockResolvedValueOnce({ status, data });
  const kept = { ...draft, draftId: 12, ownerId: 7, version: 1 };
  answer({ code: 'MENU_INVALID' }, 400);
  await expect(saveKioskSourceDraft(draft, OWNER)).rejects.toThrow('MENU_INVALID');
  answer({ environment: 'production', readbackVerified: true, draft: kept });
  await expect(saveKioskSourceDraft(draft, OWNER)).rejects.toThrow('SERVER_DRAFT_SAVE_FAILED');
  answer({ environment: 'test', readbackVerified: false, draft: kept });
  await expect(saveKioskSourceDraft(draft, OWNER)).rejects.toThrow('SERVER_DRAFT_SAVE_FAILED');
  // The server kept another price, and is sure of it.
  answer({
    environment: 'test',
    readbackVerified: true,
    draft: { ...kept, menus: [{ ...menus[0], price: 1 }, menus[1]] },
  });
  // A queued answer doesn't go through keep, so the stored board is set by hand. Save and load
  // then agree on price 1, and only the comparison with the owner's 5000 fails.
  stored = { ...kept, menus: [{ ...(menus[0] as KioskSourceMenu), price: 1 }, menus[1] as KioskSourceMenu] };
  await expect(saveKioskSourceDraft(draft, OWNER)).rejects.toThrow('SERVER_MENU_READBACK_MISMATCH');
});
