/*
 * Checks which endpoint reads a board photo and when a second one is asked. The `fetch` stub hands
 * out queued answers by path and records each path in `asked`. The photos lie on the in-memory
 * disk, and a token is set before each test.
 */
import { tokenState } from '@/core/atoms/session';
import { writeAtom } from '@/core/atoms/store';
import { disk } from '@/platform/files.memory';
import { analyzeMenuBoardImageWithFlag, fetchMenuFromImage202601 } from './menuBoardEndpoint';

const MENU = { name: '라떼', price: '5.0' };
let answers: { [path: string]: { status?: number; body: object }[] };
let asked: string[];
globalThis.fetch = (async (url: string) => {
  const path = String(url).slice(1);
  asked.push(path);
  // Each request uses up one answer of its path. Once none is left the stub replies with status
  // 500, so an unplanned request shows up as a failure.
  const { status = 200, body } = answers[path]?.shift() ?? { status: 500, body: {} };
  return { status, headers: new Headers(), text: async () => JSON.stringify(body) };
}) as unknown as typeof fetch;

beforeEach(() => {
  for (const level of ['log', 'warn', 'info', 'error'] as const)
    jest.spyOn(console, level).mockImplementation(() => {});
  writeAtom(tokenState, 'token');
  for (const name of ['a.png', 'b.png']) {
    disk.set(name, Object.assign(new Blob(['photo']), { arrayBuffer: async () => new ArrayBuffer(1) }));
  }
  asked = [];
});

test('a board is read where menus are, and elsewhere only when that fails', async () => {
  answers = {
    'ocr/menu-board': [{ body: { success: true, menuItems: [MENU, { name: '메뉴' }] } }, { body: { ok: false } }],
  };
  // "5.0" is read as 5,000 won, and the row named only '메뉴' drops out.
  expect(await fetchMenuFromImage202601({ imageUri: 'a.png' })).toMatchObject({
    menuItems: [{ name: '라떼', unitPrice: 5000 }],
  });
  expect(asked).toEqual(['ocr/menu-board']);
  // This answer has raw text and no rows, so the two dishes expected below can come only from its
  // lines.
  answers.analyzeBusinessImage = [{ body: { ok: true, rawText: '김밥 3,500\n라면 4,000' } }];
  const analysis = await analyzeMenuBoardImageWithFlag({ uri: 'a.png', legacyFoodOnly: true });
  expect(analysis.menuItems).toMatchObject([{ name: '김밥' }, { name: '라면' }]);
});
