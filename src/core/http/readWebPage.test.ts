/** @jest-environment node */
import { readWebPage } from './readWebPage';

const page = (html: BodyInit, type = 'text/html; charset=utf-8') =>
  new Response(html, { headers: { 'content-type': type } });

/** Says what was read, or that nothing was, and where it asked. */
async function read(address: string, answers: Record<string, Response> = {}) {
  const asked: string[] = [];
  const load = async (url: string) => {
    asked.push(url);
    return answers[url] ?? page('<title>집</title>');
  };
  const found = await readWebPage(address, load as typeof fetch).catch(() => null);
  return { found, asked };
}

test.each([
  'http://localhost:8080/',
  'http://127.0.0.1/',
  'http://2130706433/',
  'http://0x7f.1/',
  'http://192.168.0.1/admin',
  'http://172.20.1.1/',
  'http://[::1]/',
  'http://[::ffff:10.0.0.1]/',
  'http://router/',
  'http://printer.local/',
  'file:///etc/passwd',
  'javascript:alert(1)',
  'nonsense',
])('%s is never asked for', async (address) => {
  expect(await read(address)).toEqual({ found: null, asked: [] });
});

test('a page is found behind its redirects, and none leads back into the house', async () => {
  const to = (location: string) => new Response(null, { status: 302, headers: { location } });
  const open = {
    'http://10.bread.example/': to('https://bread.example/home'),
    'https://a.example/': to('//10.0.0.1/'),
  };
  expect((await read('http://10.bread.example', open)).found).toEqual({
    address: 'https://bread.example/home',
    html: '<title>집</title>',
  });
  expect(await read('https://a.example', open)).toEqual({ found: null, asked: ['https://a.example/'] });
  const circle = await read('https://b.example', { 'https://b.example/': to('/') });
  expect([circle.found, circle.asked.length]).toEqual([null, 6]);
});

test('only the beginning of a page is read, and nothing that is none', async () => {
  const endless = new ReadableStream({ pull: (stream) => stream.enqueue(Buffer.alloc(64 * 1024, 'a')) });
  expect((await read('https://a.example', { 'https://a.example/': page(endless) })).found?.html).toHaveLength(
    512 * 1024,
  );
  const [first, ...others] = Buffer.from('집');
  const halves = new ReadableStream({
    start(stream) {
      stream.enqueue(new Uint8Array([first ?? 0]));
      stream.enqueue(new Uint8Array(others));
      stream.close();
    },
  });
  expect((await read('https://a.example', { 'https://a.example/': page(halves) })).found?.html).toBe('집');
  const film = page('…', 'video/mp4');
  expect((await read('https://a.example', { 'https://a.example/': film })).found).toBeNull();
});
