/*
 * Checks the unread count for a message of order 5 that member 7 sent.
 */
import { setUnreadMemberCount } from './bubbleFacts';

// Members 11 and 12 are asked.
test.each([
  [{ 11: 5, 12: 4 }, 1],
  [{ 11: 6, 12: 9 }, 0],
  [{ 7: 9, 13: 9 }, 2],
])('read as far as %j, a message waits for %i members', (readers, count) => {
  expect(setUnreadMemberCount(['11', '12'], 5, 7, readers)).toBe(count);
});
