/*
 * Tests how a position is found, by which accuracies, after how long and with which questions to
 * the member. The phone is held in memory and the clock is faked, so timeouts of 25 seconds pass
 * at once and their sums can be compared exactly. The phone's asked list shows the order of
 * questions and tries.
 */
import { phone } from '@/platform/location.memory';
import { ensureForegroundLocationPermission, getCurrentPositionRobust, getFreshPosition } from './position';

const HERE = { latitude: 37.3661, longitude: 127.1086 };
const THERE = { latitude: 37.5665, longitude: 126.978 };
const MINUTE = 60_000;

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation(() => {});
  // The phone is shared by all tests here, so each begins with the whole of its state set anew.
  Object.assign(phone, { permission: 'granted', reply: 'granted', lastFix: null, fixes: {}, isOff: false, asked: [] });
});
afterEach(() => jest.useRealTimers());

/** What a search gives, and how long the member waited for it. */
async function waitFor<T>(search: Promise<T>) {
  const start = Date.now();
  let seconds = 0;
  // Notes the time when the search settles, not when the clock below has been moved on.
  const found = search.finally(() => {
    seconds = (Date.now() - start) / 1000;
  });
  // Has to outlast the longest search, which takes 75.8 seconds; otherwise the await below would
  // hang.
  await jest.advanceTimersByTimeAsync(2 * MINUTE);
  return { found: await found, seconds };
}

test('asks the member for the permission only when it is not there', async () => {
  await expect(ensureForegroundLocationPermission()).resolves.toEqual({ status: 'granted' });
  expect(phone.asked).toEqual([]);
  Object.assign(phone, { permission: 'undetermined', reply: 'denied' });
  await expect(ensureForegroundLocationPermission()).resolves.toEqual({ status: 'denied' });
  expect(phone.asked).toEqual(['permission']);
});

test('takes a fix of the last three minutes at once, an older one never', async () => {
  phone.fixes = { Balanced: THERE };
  // Exactly 180,000 ms still counts as recent; one more millisecond, below, doesn't.
  phone.lastFix = { position: HERE, ageMs: 3 * MINUTE };
  expect(await waitFor(getCurrentPositionRobust())).toEqual({ found: HERE, seconds: 0 });
  expect(phone.asked).toEqual([]);
  phone.lastFix = { position: HERE, ageMs: 3 * MINUTE + 1 };
  expect(await waitFor(getCurrentPositionRobust())).toEqual({ found: THERE, seconds: 0 });
});

test('tries three accuracies, each for 25 seconds at most', async () => {
  phone.fixes = { Balanced: 'never', Highest: HERE };
  // 25 seconds for Balanced and a pause of 0.4; Highest then answers at once.
  expect(await waitFor(getCurrentPositionRobust())).toEqual({ found: HERE, seconds: 25.4 });
  phone.fixes = { Balanced: 'never', Highest: 'never', Low: 'never' };
  // Three timeouts and two pauses: 3 × 25 + 2 × 0.4 = 75.8.
  expect(await waitFor(getCurrentPositionRobust())).toEqual({ found: null, seconds: 75.8 });
  phone.fixes = {};
  phone.asked = [];
  // Tries that fail at once leave only the two pauses, 0.8 seconds.
  expect(await waitFor(getCurrentPositionRobust())).toEqual({ found: null, seconds: 0.8 });
  expect(phone.asked).toEqual(['Balanced', 'Highest', 'Low']);
});

test('asks once to switch the location on, however many tries follow', async () => {
  phone.isOff = true;
  expect((await waitFor(getCurrentPositionRobust())).found).toBeNull();
  // The question comes before the first try and isn't repeated between the others.
  expect(phone.asked).toEqual(['switchOn', 'Balanced', 'Highest', 'Low']);
});

test('proves a visit with a new and exact fix only', async () => {
  phone.lastFix = { position: HERE, ageMs: 0 };
  // Neither the last fix, though its age is 0, nor the Low one may be used: only High is tried,
  // once, until its timeout.
  phone.fixes = { Low: HERE, High: 'never' };
  expect(await waitFor(getFreshPosition('Visit'))).toEqual({ found: null, seconds: 25 });
  phone.fixes = { High: THERE };
  expect((await waitFor(getFreshPosition('Visit'))).found).toEqual(THERE);
});
