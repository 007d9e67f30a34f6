/*
 * Runs the repair against a small fake server that keeps the board in `items` and changes it with
 * each uploaded form, so later reads see what earlier batches saved. Each test alters the shared
 * state before it calls `repair`, and `beforeEach` puts back seven menus without photos and one
 * event with a fitting title.
 */
import { idState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { writeAtom } from '@/core/atoms/store';
import { repairKioskPhotos } from './repairKioskPhotos';

jest.mock('@/platform/bundledFile', () => ({ bundledFile: async () => 'file:///a.png' }));
jest.mock('@/platform/files', () => ({ files: { formPart: async () => new Blob(['picture']) } }));

interface Item {
  id: string;
  name: string;
  unitPrice: number;
  imageKey?: string;
}

const NAMES = ['가', '나', '다', '라', '마', '바', '사'];
const shop = { menuAssets: NAMES.map((name, picture) => ({ name, picture })), eventTitle: '가마솥' };

let items: Item[];
let titles: string[];
let maximumPhotoBatchSize: unknown;
/** What happens to the board with each batch. */
let onSaved: () => void;

const EVENT = { isDbApproved: true, isLive: true, approvalStatus: 'approved' };

globalThis.fetch = (async (url: string, { body }: { body?: unknown } = {}) => {
  if (url.includes('live-events'))
    return answer({ ok: true, events: titles.map((title, rmId) => ({ ...EVENT, title, rmId })) });
  // Only a photo upload has a form as its body; recovery and the final load change nothing and get
  // the same board as their answer.
  if (body instanceof FormData) {
    const { photos } = JSON.parse(String(body.get('draft'))) as { photos: { menuId: string }[] };
    items = items.map((item) =>
      photos.some(({ menuId }) => menuId === item.id) ? { ...item, imageKey: 'new' } : item,
    );
    onSaved();
  }
  return answer({
    ok: true,
    readbackVerified: true,
    maximumPhotoBatchSize,
    kiosk: { ownerId: 7, draftId: 1, version: 1, items },
  });
}) as unknown as typeof fetch;

const answer = (sent: object) => ({
  status: 200,
  ok: true,
  headers: new Headers(),
  text: async () => JSON.stringify(sent),
});

async function repair(): Promise<string[]> {
  const batches: string[] = [];
  await repairKioskPhotos(shop, (numbers) => batches.push(numbers));
  return batches;
}

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  writeAtom(idState, 7);
  writeAtom(tokenState, 'token');
  items = NAMES.map((name) => ({ id: `id-${name}`, name, unitPrice: 1000 }));
  titles = ['가마솥 국밥', '다른 이벤트'];
  maximumPhotoBatchSize = 3;
  onSaved = () => {};
});

// Seven photos in threes make 3, 3 and 1. Five is over the app's own limit and 2.5 isn't whole, so
// both fall back to one at a time.
test.each([
  [3, ['1~3', '4~6', '7~7']],
  [5, ['1~1', '2~2', '3~3', '4~4', '5~5', '6~6', '7~7']],
  [2.5, ['1~1', '2~2', '3~3', '4~4', '5~5', '6~6', '7~7']],
])('a server that takes %s photos at once gets as many', async (most, batches) => {
  maximumPhotoBatchSize = most;
  expect(await repair()).toEqual(batches);
  // The first run has pictured every menu, so a second one finds nothing to send.
  expect(await repair()).toEqual([]);
});

test.each<[code: string, prepare: () => void]>([
  ['APPROVED_EVENT_NOT_UNIQUE', () => titles.push('가마솥 밥')],
  ['OWNED_RECOVERY_FAILED', () => items.push({ id: 'x', name: '가', unitPrice: 1 })],
  [
    'EXISTING_PHOTO_PRESERVED',
    () => {
      // The fifth menu gets a photo while the first batch of three is saved, so the second batch,
      // 4 to 6, is refused before it is sent.
      onSaved = () => Object.assign(items[4] as Item, { imageKey: 'own' });
    },
  ],
  [
    'PHOTO_READBACK_FAILED',
    () => {
      // A new price stops no batch, as those look only at names and photos; the comparison at the
      // end notices it.
      onSaved = () => Object.assign(items[0] as Item, { unitPrice: 2000 });
    },
  ],
])('%s', async (code, prepare) => {
  prepare();
  await expect(repair()).rejects.toThrow(code);
});
