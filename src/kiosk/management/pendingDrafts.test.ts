/*
 * Fills the in-memory storage with notes and replaces `fetch`, then checks which ids are read from
 * the notes and which of them become records. Storage and login are set anew before each test,
 * while `answers` is set by the test that calls the server.
 */
import { idState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { writeAtom } from '@/core/atoms/store';
import { entries } from '@/platform/keyValue.memory';
import { observedOwnedPendingIds, PENDING_KIOSK_PREFIX, recoverOwnedPendingDrafts } from './pendingDrafts';

/**
 * The second id has capitals and another version digit, so neither may keep an id from being
 * recognised.
 */
const [FIRST, SECOND] = ['3f2b8c1e-0a4d-4c6b-9e1f-112233445566', 'AA2b8c1e-0a4d-1c6b-8e1f-112233445566'];

/**
 * `changes` comes last and can replace the pending status; `owner` goes only into the key.
 */
const note = (tail: string, changes: object, owner = 7) =>
  entries.set(`${PENDING_KIOSK_PREFIX}${owner}:${tail}`, JSON.stringify({ status: 'pending', ...changes }));

let answers: Record<string, { status: number; draft?: object }>;
globalThis.fetch = (async (_url: string, { body }: { body: string }) => {
  // An id without a prepared answer gets a 404.
  const { status, draft } = answers[JSON.parse(body).analysisRunKey] ?? { status: 404 };
  return { status, headers: new Headers(), text: async () => JSON.stringify({ draft }) };
}) as unknown as typeof fetch;

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  entries.clear();
  writeAtom(idState, 7);
  writeAtom(tokenState, 'token');
});

test('the phone knows each reading of its member once, whatever its items are called', async () => {
  note('a', { items: [{ serverDraftId: FIRST }, { id: `${FIRST}-3` }, { menuId: `${SECOND}-12` }, { id: 'menu-1' }] });
  note('b', { items: [{ id: FIRST }], ownerUserId: 8 });
  note('c', { items: [{ id: SECOND }], status: 'done' });
  // Key 77 begins with the digit 7 too; only the colon after the owner keeps it out of member 7's
  // notes.
  note('d', { items: [{ id: SECOND }] }, 77);
  entries.set(`${PENDING_KIOSK_PREFIX}7:e`, 'damaged');
  // FIRST is noted twice and comes back once, its place suffix cut off; 'menu-1' holds no id and
  // gives nothing.
  expect(await observedOwnedPendingIds(7)).toEqual([FIRST, SECOND]);
  expect(await observedOwnedPendingIds('seven')).toEqual([]);
});

test('only what the server keeps for the member becomes a record, and a refusal is none', async () => {
  note('a', { items: [{ id: FIRST }, { id: SECOND }] });
  const draft = {
    ownerId: 7,
    analysisRunKey: FIRST,
    version: 2,
    status: 'pending',
    menuItems: [{ id: 'a', name: '김밥' }],
  };
  answers = {
    [FIRST]: { status: 200, draft },
    [SECOND]: { status: 200, draft: { ...draft, analysisRunKey: SECOND, ownerId: 8 } },
  };
  expect(await recoverOwnedPendingDrafts(7)).toMatchObject([{ draftId: FIRST, version: 2, menus: [{ name: '김밥' }] }]);
  // A refusal has to reject, or it would look like an empty list.
  answers = { [FIRST]: { status: 403 } };
  await expect(recoverOwnedPendingDrafts(7)).rejects.toThrow('OWNER_READ_REQUIRED');
});
