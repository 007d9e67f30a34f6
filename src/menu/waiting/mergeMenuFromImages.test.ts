/*
 * Checks that two photos still make one menu when one of them can't be read. The stub queues its
 * answers by path, and both photos draw on the same queues. The first request for a menu board
 * gets status 500 and the other endpoint refuses as well, so a single photo supplies the whole
 * menu.
 */
import { tokenState } from '@/core/atoms/session';
import { writeAtom } from '@/core/atoms/store';
import { disk } from '@/platform/files.memory';
import { mergeMenuFromImages202601 } from './mergeMenuFromImages';

test('one menu of several photos lacks only what could not be read', async () => {
  for (const level of ['log', 'warn', 'info', 'error'] as const) {
    jest.spyOn(console, level).mockImplementation(() => {});
  }
  writeAtom(tokenState, 'token');
  for (const name of ['a.png', 'b.png']) {
    disk.set(name, Object.assign(new Blob(['photo']), { arrayBuffer: async () => new ArrayBuffer(1) }));
  }
  const latte = { name: '라떼', price: '5.0' };
  const answers: Record<string, { status?: number; body: object }[]> = {
    'ocr/menu-board': [
      { status: 500, body: {} },
      { body: { ok: true, menuItems: [latte, latte, { ...latte, unit: '잔' }] } },
    ],
    analyzeBusinessImage: [{ body: { ok: false, code: 'BUSY' } }],
  };
  globalThis.fetch = (async (url: string) => {
    const { status = 200, body } = answers[String(url).slice(1)]?.shift() ?? { status: 500, body: {} };
    return { status, headers: new Headers(), text: async () => JSON.stringify(body) };
  }) as unknown as typeof fetch;

  const { businessName, menuItems } = await mergeMenuFromImages202601({ uris: ['a.png', 'b.png'] });
  // The three rows of the same dish become one, even though one of them names a unit. The shop's
  // name is empty because no answer carries one.
  expect([businessName, menuItems.length]).toEqual(['', 1]);
});
