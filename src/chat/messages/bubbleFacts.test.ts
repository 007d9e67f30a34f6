import type { ChatMessage } from '@/core/records/chat';
import { setChatKey, setUnreadMemberCount } from './bubbleFacts';

test.each([
  [{ 11: 5, 12: 4 }, 1],
  [{ 11: 6, 12: 9 }, 0],
  [{ 7: 9, 13: 9 }, 2],
])('read as far as %j, a message waits for %i members', (readers, count) => {
  expect(setUnreadMemberCount(['11', '12'], 5, 7, readers)).toBe(count);
});

test("a row's key tells of a collected gift", () => {
  const gift = { ad_mirvo: 'm', isRecvMirvoPoint: false };
  const chat: ChatMessage = { type: 'myChat', chatId: 'a', unreadMember: ['2'] };
  expect(setChatKey(chat)).toBe('a1');
  expect(setChatKey({ ...chat, mirvoInfo: gift })).toBe('a100');
  expect(setChatKey({ ...chat, mirvoInfo: { ...gift, isRecvMirvoPoint: true } })).toBe('a110');
});
