/*
 * Checks the badge rule with the notifications package mocked: a count of 0 must not reach the
 * package, while 3 is passed on unchanged.
 */
import { setBadgeCountAsync } from 'expo-notifications';
import { notificationService } from './push.ts';

// The module reads `AndroidImportance.MAX` as it loads, so the mock needs at least an empty object
// there.
jest.mock('expo-notifications', () => ({ AndroidImportance: {}, setBadgeCountAsync: jest.fn(async () => true) }));

test('no unread chat takes no other notification away', async () => {
  await notificationService.setBadgeCount(0);
  expect(setBadgeCountAsync).not.toHaveBeenCalled();
  await notificationService.setBadgeCount(3);
  expect(setBadgeCountAsync).toHaveBeenCalledWith(3);
});
