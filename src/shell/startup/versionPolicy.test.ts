/*
 * Checks how version texts compare, and that the store check answers an unusable server reply with
 * no update and no force. Fetch is replaced by a mock whose replies are queued one per call.
 */
import { checkStoreUpdate, compareVersions } from './versionPolicy';

beforeEach(() => jest.spyOn(console, 'log').mockImplementation(() => {}));

// A part that doesn't start with a digit counts 0, so 'v2.0.0' becomes 0.0.0 and is the older one.
test.each([
  ['1.10.0', '1.9.9', 1],
  ['1.2', '1.2.0', 0],
  ['v2.0.0', '1.0.0', -1],
  ['1.4.3-beta', '1.4.3', 0],
  ['', '0.0.1', -1],
] as const)('version %s against %s gives %i', (a, b, order) => expect(compareVersions(a, b)).toBe(order));

const NOTHING_NEW = { shouldForce: false, shouldUpdate: false };

test('a server that says nothing useful keeps nobody out', async () => {
  const answer = jest.fn();
  globalThis.fetch = answer;
  const say = (body: string, status = 200) =>
    answer.mockResolvedValueOnce({ status, headers: new Map(), text: async () => body });

  // The forced answer holds although the latest version isn't newer.
  say(JSON.stringify({ latestVersion: '1.0.0', forceUpdate: true }));
  expect(await checkStoreUpdate('https://api.kr/')).toMatchObject({ shouldForce: true, shouldUpdate: false });
  expect(answer.mock.calls[0]?.[0]).toBe('https://api.kr/app/version');
  for (const [body, status] of [
    ['{}', 500],
    ['[1]', 200],
    ['<html>', 200],
  ] as const) {
    say(body, status);
    expect(await checkStoreUpdate('https://api.kr')).toEqual(NOTHING_NEW);
  }
  answer.mockRejectedValueOnce(new Error('offline'));
  expect(await checkStoreUpdate('https://api.kr')).toEqual(NOTHING_NEW);
});
