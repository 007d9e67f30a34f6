/*
 * Makes chat messages for filling rooms, alike but for an id and an order that count up as long as
 * the process lives.
 */
import type { ChatMessage } from '../src/core/records/chat.ts';

let lastId = 0;

/** Each comes after the last one. */
export function newMessage(): ChatMessage {
  lastId += 1;
  return {
    type: 'friChat',
    chatId: `${1_798_793_096_000 + lastId}1002`,
    sendId: 1002,
    chatting: '정자역 5번 출구에서 만나요. 저는 조금 늦을 것 같아요!',
    time: { time: '오후 3:07', date: { year: 2027, month: 3, day: 5 } },
    mirvoInfo: {},
    isOverlapped: false,
    unreadMember: ['1001'],
    order: lastId,
  };
}
