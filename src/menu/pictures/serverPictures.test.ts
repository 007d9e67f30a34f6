/*
 * Runs the picture search and the picture maker with nothing replaced but fetch and the log. Each
 * test calls answer first, which sets what the server says and empties the list of sent requests;
 * the test then checks the result and, in places, what was sent. A further call to answer within a
 * test starts afresh.
 */
import { generateSingleMenuItemImage } from './generateMenuImage';
import { searchMenuItemImageCandidates } from './searchCandidates';

interface Sent {
  path: string;
  body: Record<string, unknown>;
}

/**
 * Shared by the tests, and filled by the fetch that answer puts in place.
 */
let sent: Sent[];

/** What the server says to each question in turn; nothing at all for null. */
function answer(reply: (call: Sent, place: number) => object | null, status = 200) {
  sent = [];
  globalThis.fetch = (async (url: string, { body }: { body: string }) => {
    const call = { path: url, body: JSON.parse(body) };
    // push returns the new length, so the first call has place 0. It is noted before the reply is
    // looked at, and so a lost request counts as sent too.
    const told = reply(call, sent.push(call) - 1);
    // fetch rejects with a TypeError when no connection comes about.
    if (!told) throw new TypeError('Failed to fetch');
    return { status, headers: new Headers(), text: async () => JSON.stringify(told) };
  }) as unknown as typeof fetch;
}

// void keeps the spy from being returned, as Jest wants nothing or a promise from a hook.
beforeEach(() => void jest.spyOn(console, 'log').mockImplementation(() => {}));

const providersOf = async (name: string) =>
  (await searchMenuItemImageCandidates(name)).items.map(({ provider }) => provider);

test('a search asks for each dish of a name, and adds its own candidates to what was found', async () => {
  const found = { provider: 'pexels', title: '김치찌개', imageUrl: 'https://p.example/1.jpg' };
  // The null and the bare text are no candidates, and mustn't spoil the good one between them.
  answer(() => ({ ok: true, items: [null, found, 'odd'] }));
  const { items, usePlaceholder } = await searchMenuItemImageCandidates('김치찌개 + 공기밥', { storeName: '정자식당' });
  // Ranked by score: the device's own photograph goes before the one from the server.
  expect(items.map(({ provider }) => provider)).toEqual(['curated_commons', 'pexels', 'placeholder']);
  expect(usePlaceholder).toBe(true);
  expect(sent[0]?.path).toMatch(/ai\/menu-item\/image-candidates$/);
  expect(sent[0]?.body).toMatchObject({
    normalizedMenuName: '김치찌개공기밥',
    exactSearchTokens: ['김치찌개공기밥', '김치찌개', '공기밥'],
    storeName: '정자식당',
  });
});

test('whatever becomes of the search, its own candidates are there', async () => {
  const own = ['curated_commons', 'placeholder'];
  const hasFailed = async () => (await searchMenuItemImageCandidates('김치찌개')).hasFailed === true;
  // Nothing found is still an answer, unlike the lost connection below.
  answer(() => ({ ok: true, items: [] }));
  expect(await hasFailed()).toBe(false);
  answer(() => null);
  expect(await hasFailed()).toBe(true);
  expect(await providersOf('김치찌개')).toEqual(own);
  answer(() => ({ code: 'BUSY' }), 503);
  expect(await providersOf('김치찌개')).toEqual(own);
  // A refusal may carry a template, which has to reach the caller.
  answer(() => ({ ok: false, template: { key: 'food' } }));
  expect(await searchMenuItemImageCandidates('김치찌개')).toMatchObject({ template: { key: 'food' } });
  answer(() => ({ ok: true }));
  // For a blank name no request goes out at all: the list that answer emptied stays empty.
  expect(await providersOf(' ')).toEqual(['placeholder']);
  expect(sent).toEqual([]);
});

test.each<[string, object, string | null]>([
  ['bytes come before an address', { imageBase64: 'AA', imageUrl: 'https://p' }, 'data:image/png;base64,AA'],
  ['an address will do', { imageUrl: 'https://p' }, 'https://p'],
  ['a refusal shows nothing', { ok: false, imageUrl: 'https://p' }, null],
])('%s', async (_rule, told, address) => {
  // The row is spread last, so that its own ok: false replaces the true.
  answer(() => ({ ok: true, ...told }));
  expect(await generateSingleMenuItemImage('국밥')).toBe(address);
});

test('where a square is wanted, no other picture will do', async () => {
  const square = { ok: true, source: 'dalle3', imageBase64: 'AA', width: 1024, height: 1024 };
  const make = () => generateSingleMenuItemImage('국밥', { requireGeneratedSquare: true });
  answer(() => square);
  expect(await make()).toBe('data:image/png;base64,AA');
  expect(sent[0]?.body).toMatchObject({ requireGeneratedSquare: true, size: '1024x1024' });
  // Only the height differs from the accepted picture, so nothing else can cause the null.
  answer(() => ({ ...square, height: 1792 }));
  expect(await make()).toBeNull();
});
