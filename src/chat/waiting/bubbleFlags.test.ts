import type { ChatMessage } from '@/core/records/chat';
import { setChatKey } from './bubbleFlags';

test("a row's key tells of a collected gift", () => {
  const gift = { ad_mirvo: 'm', isRecvMirvoPoint: false };
  const chat: ChatMessage = { type: 'myChat', chatId: 'a', unreadMember: ['2'] };
  expect(setChatKey(chat)).toBe('a1');
  expect(setChatKey({ ...chat, mirvoInfo: gift })).toBe('a100');
  expect(setChatKey({ ...chat, mirvoInfo: { ...gift, isRecvMirvoPoint: true } })).toBe('a110');
});
