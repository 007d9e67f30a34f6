/*
 * Runs menu detection against a faked server and a file in memory, and presses the buttons of the
 * dialogs it opens. Each test that detects sets `body` first; the fake `fetch` turns it into text
 * only when the reply is read.
 */
import { tokenState } from '@/core/atoms/session';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { noticesState } from '@/core/notice';
import { disk } from '@/platform/files.memory';
import { buildMenuCandidates, extractMenuFromImage } from './detectMenu';

let body: object;
globalThis.fetch = (async () => ({
  status: 200,
  headers: new Headers(),
  text: async () => JSON.stringify(body),
})) as unknown as typeof fetch;

// Gives each test a session token and a one-byte file under the address "board".
beforeEach(() => {
  for (const level of ['log', 'error'] as const) jest.spyOn(console, level).mockImplementation(() => {});
  writeAtom(tokenState, 'token');
  disk.set('board', { arrayBuffer: async () => new ArrayBuffer(1) } as Blob);
});

/** Presses these buttons on the dialogs that come one after the other. */
async function answerWith(...choices: number[]) {
  for (const choice of choices) {
    // Yields to the event loop until a dialog is up, because detection opens it only after its
    // awaited steps.
    while (readAtom(noticesState).length === 0) await new Promise((resolve) => setTimeout(resolve));
    readAtom(noticesState)[0]?.answer(choice);
  }
}

const mappedData = [
  { name: '라떼', price: 5.5 },
  { price: '12000', priceNumber: 12000 },
  { name: '차', price: '4.0' },
];

// The first choice settles all prices or goes one by one. With `[0, 0, 1]`, the second press
// leaves 5.5 without a price and the third turns "4.0" into 4000. The 12000 is never asked about.
test.each([
  ['all', [1], [5500, 12000, 4000]],
  ['one by one', [0, 0, 1], [null, 12000, 4000]],
])('prices in thousands are settled %s', async (_name, choices, prices) => {
  body = { ok: true, mappedData, rawText: '라떼 5.5' };
  // Both must run together: detection waits for the answers, so awaiting it first would never end.
  const [found] = await Promise.all([extractMenuFromImage('board'), answerWith(...choices)]);
  expect(found.menus.map(({ priceNumber }) => priceNumber)).toEqual(prices);
  expect(found).toMatchObject({ detectedCount: 3, rawText: '라떼 5.5' });
  // The row without a name is called after its place, counted from 1.
  expect(found.menus[1]?.name).toBe('메뉴 2');
});

test('a refusal is an error and no menu', async () => {
  body = { ok: false, message: 'BUSY' };
  expect(await extractMenuFromImage('board')).toEqual({ menus: [], error: 'BUSY' });
});

test('what is no dish is no candidate', () => {
  // A unit, a tax word, a bare number and a single syllable are dropped. Names that differ only in
  // their spaces count once, with the spaces tidied.
  const names = ['원', 'VAT', '12,000', '면', '김치찌개', '김치찌개 ', '김치  전', '김치 전'];
  expect(buildMenuCandidates(names.map((name) => ({ name }))).map(({ name }) => name)).toEqual(['김치찌개', '김치 전']);
});
