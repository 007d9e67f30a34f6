/*
 * Checks which decision a version and a policy lead to, and that unusable replies give null.
 */
import { decideAppUpdate, fetchAppVersionPolicy } from './appVersion';

beforeEach(() => jest.spyOn(console, 'log').mockImplementation(() => {}));

const policy = { latestVersion: '2.0.0', minimumVersion: '1.5.0' };

// A version at the latest isn't forced even with `forceUpdate`, while 1.9.0 is, though it lies
// above the minimum of 1.5.0. A blank version is skipped.
test.each([
  ['1.4.9', policy, 'force'],
  ['1.6.0', policy, 'optional'],
  ['2.0.0', { ...policy, forceUpdate: true }, 'latest'],
  ['1.9.0', { ...policy, forceUpdate: true }, 'force'],
  ['1.9.0', { latestVersion: 2 }, 'error'],
  ['1.9.0', null, 'error'],
  [' ', policy, 'skip'],
] as const)('version %j under %j: %s', (version, given, decision) =>
  expect(decideAppUpdate(version, given).decision).toBe(decision),
);

test.each([
  ['{}', 500],
  ['[1]', 200],
  ['<html>', 200],
])('%s with status %i is no policy', async (body, status) => {
  globalThis.fetch = jest.fn().mockResolvedValueOnce({ status, headers: new Map(), text: async () => body });
  expect(await fetchAppVersionPolicy('https://api.kr')).toBeNull();
});
