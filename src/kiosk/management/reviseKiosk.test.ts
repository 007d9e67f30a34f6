/*
 * Drives the correction of a recorded menu with only the network replaced: a raw record is read
 * once, its rows are edited, and the result goes through `revisedMenus` and `reviseKiosk`. The
 * fake server notes what is written in `sent` and answers the read that follows with `kept`, so a
 * test has to set `kept` before it calls `reviseKiosk`.
 */
import { idState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { writeAtom } from '@/core/atoms/store';
import type { RevisedMenu } from '@/core/wire/rest/kioskHistory';
import { type KioskRecord, readKioskRecord } from './kioskRecord';
import { revisedMenus, reviseKiosk, rowsOf } from './reviseKiosk';

/**
 * Two raw shapes on purpose: `b` has `menuId` and a price in words, and leaves as `id: 'b'` with
 * 30000 won.
 */
const MENUS = [
  { id: 'a', name: '국밥', unitPrice: 9000, imageKey: 'photo-a' },
  { menuId: 'b', name: '수육', price: '3만원' },
];
const record = readKioskRecord({ draftId: 12, version: 3, kiosk: { menuItems: MENUS } }) as KioskRecord;
/**
 * Answers a text instead of menus when a row can't be sold, which is why `menus` needs its cast.
 */
const corrected = (changes: object) =>
  revisedMenus(rowsOf(record).map((row) => (row.id === 'a' ? { ...row, ...changes } : row)));
const menus = corrected({ name: ' 돼지국밥 ', price: 9500 }) as RevisedMenu[];
/**
 * As the server would hold it: `imageKey` stays, since a changed photo fails the read-back.
 */
const REVISED = [{ ...MENUS[0], name: '돼지국밥', unitPrice: 9500 }, MENUS[1]];

let kept: object;
let sent: unknown;
globalThis.fetch = (async (url: string, { body }: { body: string }) => {
  // Only the write has this in its path; the load after it gets `kept`.
  const isWrite = url.includes('revision');
  if (isWrite) sent = JSON.parse(body);
  const answer = isWrite ? { ok: true, record: { draftId: 13 } } : { ok: true, draft: kept };
  return { status: 200, headers: new Headers(), text: async () => JSON.stringify(answer) };
}) as unknown as typeof fetch;

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  writeAtom(idState, 7);
  writeAtom(tokenState, 'token');
});

test('a menu without a name or a price is no menu to sell, and one that is given away is', () => {
  // The null price stops at the price check; the blank name is empty once trimmed and stops before
  // it.
  expect([{ price: null }, { name: ' ' }].map(corrected)).toEqual([
    expect.stringContaining('가격'),
    expect.stringContaining('메뉴명'),
  ]);
  expect(corrected({ price: 0 })).toContainEqual({ id: 'a', name: '국밥', unitPrice: 0 });
});

test('a correction goes out whole, and counts once it can be read again', async () => {
  // The owner is text here and a number in `idState`, and still counts as the same member.
  kept = { ownerId: '7', draftId: 13, menuItems: REVISED };
  await reviseKiosk(record, menus, 'once');
  expect(sent).toEqual({
    myId: 7,
    requestId: 'once',
    draftId: 12,
    expectedVersion: 3,
    menuItems: [
      { id: 'a', name: '돼지국밥', unitPrice: 9500 },
      { id: 'b', name: '수육', unitPrice: 30000 },
    ],
  });
});

// Each draft breaks one condition: another owner, the old record's number, the old name and price.
// The last sells alike and differs in a photo alone, so it passes the first three and fails at the
// photos.
test.each([
  ['SAVE_READBACK_FAILED', { ownerId: 8, draftId: 13, menuItems: REVISED }],
  ['SAVE_READBACK_FAILED', { ownerId: 7, draftId: 12, menuItems: REVISED }],
  ['SAVE_READBACK_FAILED', { ownerId: 7, draftId: 13, menuItems: MENUS }],
  ['PHOTO_PRESERVATION_FAILED', { ownerId: 7, draftId: 13, menuItems: [{ ...REVISED[0], imageKey: 'x' }, MENUS[1]] }],
])('%s', async (code, draft) => {
  kept = draft;
  await expect(reviseKiosk(record, menus, 'once')).rejects.toThrow(code);
});
