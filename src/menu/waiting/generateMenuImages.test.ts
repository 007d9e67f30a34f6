/*
 * Checks the drawing of a whole menu and of several pictures of one dish against a stubbed
 * `fetch`. `answer` installs the stub and empties `sent`, so it has to run before the call under
 * test.
 */
import { generateMenuItemImagesBatch, generateMenuItemImageVariants } from './generateMenuImages';

interface Sent {
  path: string;
  body: Record<string, unknown>;
}

let sent: Sent[];

/** What the server says to each question in turn; nothing at all for null. */
function answer(reply: (call: Sent, place: number) => object | null, status = 200) {
  sent = [];
  globalThis.fetch = (async (url: string, { body }: { body: string }) => {
    const call = { path: url, body: JSON.parse(body) };
    // push returns the new length, so one less is this call's place, counted from 0.
    const told = reply(call, sent.push(call) - 1);
    if (!told) throw new TypeError('Failed to fetch');
    return { status, headers: new Headers(), text: async () => JSON.stringify(told) };
  }) as unknown as typeof fetch;
}

beforeEach(() => void jest.spyOn(console, 'log').mockImplementation(() => {}));

test('a whole menu is drawn by few at a time, and what fails is left out', async () => {
  // The limit applies before blank names are dropped: the first 30 of these 40 are taken, and
  // without the blank one at place 1 there are 29 to draw.
  const menu = Array.from({ length: 40 }, (_, place) => ({
    id: `m${place}`,
    name: place === 1 ? ' ' : `국밥 ${place}`,
  }));
  answer(({ body }) => (body.name === '국밥 3' ? null : { ok: true, imageUrl: `https://p/${body.name}` }));
  const progress: number[] = [];
  const images = await generateMenuItemImagesBatch(menu, { onProgress: (done) => progress.push(done) });
  // A failed picture counts as progress too, so the count reaches 29 although only 28 pictures
  // exist.
  expect(progress).toEqual(Array.from({ length: 29 }, (_, place) => place + 1));
  expect(Object.keys(images)).toHaveLength(28);
  expect(images).toMatchObject({ m0: 'https://p/국밥 0', m29: 'https://p/국밥 29' });
});

test('pictures to choose from are all different', async () => {
  // Of four requests the first fails, the next two share an address and the last has its own,
  // which leaves two.
  answer((_call, place) => (place === 0 ? null : { ok: true, imageUrl: place < 3 ? 'https://p/1' : 'https://p/2' }));
  expect(await generateMenuItemImageVariants('국밥')).toEqual(['https://p/1', 'https://p/2']);
});
