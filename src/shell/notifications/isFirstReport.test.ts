/*
 * Checks that one tap is reported as new only once, whether it is remembered in the module or in
 * the stored record. The tests share that module memory, so the order of the calls matters.
 */
import { entries } from '@/platform/keyValue.memory';
import type { NotificationResponse } from '@/platform/push';
import { isFirstReport } from './isFirstReport';

const tap = (identifier: string, date = 1) =>
  ({
    actionIdentifier: 'tap',
    notification: { date, request: { identifier, content: {} } },
  }) satisfies NotificationResponse;

test('a tap counts once, for the next Home, the next member and the next start alike', async () => {
  await expect(isFirstReport(tap('one'))).resolves.toBe(true);
  await expect(isFirstReport(tap('one'))).resolves.toBe(false);
  const stored = new Map(entries);
  entries.clear();
  await expect(isFirstReport(tap('one'))).resolves.toBe(false);
  await expect(isFirstReport(tap('two'))).resolves.toBe(true);

  // Stands in for a restart: the module now remembers "two", while the restored entries still hold
  // "one", so only the stored record can turn this tap down.
  for (const [key, text] of stored) entries.set(key, text);
  await expect(isFirstReport(tap('one'))).resolves.toBe(false);
});

test('a push that took the place of the last one in the tray opens what it tells of', async () => {
  await expect(isFirstReport(tap('rewardMarket', 1))).resolves.toBe(true);
  await expect(isFirstReport(tap('rewardMarket', 2))).resolves.toBe(true);
  await expect(isFirstReport(tap('rewardMarket', 2))).resolves.toBe(false);
});
