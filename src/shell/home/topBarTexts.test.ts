/*
 * Pins the wording at its edges: 99 is the last count written out, and an outdated empty list
 * shows no number.
 */
import { chatShortcutText, friendsTitle } from './topBarTexts';

test.each([
  [0, '채팅'],
  [7, '채팅(7)'],
  [99, '채팅(99)'],
  [100, '채팅(99+)'],
])('%i unread messages read %s', (unread, text) => expect(chatShortcutText(unread)).toBe(text));

test('only a list that the server sent can say that there are no friends', () =>
  expect([friendsTitle(0, false), friendsTitle(0, true), friendsTitle(3, true)]).toEqual([
    '친구(0)',
    '친구',
    '친구(3)',
  ]));
