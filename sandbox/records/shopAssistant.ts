import { randomUUID } from 'node:crypto';
import type { DatabaseSync } from 'node:sqlite';
import { toChatTime } from '../../src/core/values/dates.ts';
import { membersOf } from './chats.ts';
import { eventById, type StoredEvent } from './events.ts';

export const seedInquiries = (db: DatabaseSync): void =>
  db.exec('CREATE TABLE inquiry (topic TEXT PRIMARY KEY, rm_id INTEGER)');

/** A customer and a shop have one room, whichever of its events they speak of: the assistant answers for the last one. */
export function noteInquiry(db: DatabaseSync, topic: string, { rmId }: StoredEvent): void {
  db.prepare('INSERT OR REPLACE INTO inquiry VALUES (?, ?)').run(topic, rmId);
}

const eventAskedAbout = (db: DatabaseSync, topic: string): StoredEvent | undefined => {
  const inquiry = db.prepare('SELECT rm_id FROM inquiry WHERE topic = ?').get(topic);
  return inquiry && eventById(db, inquiry.rm_id);
};

function offerOf({ title, productName, salePrice }: StoredEvent): string {
  const price = salePrice === null ? '' : ` ${salePrice.toLocaleString('ko-KR')}원`;
  return productName ? `${productName}${price}` : title;
}

/** What an event says of itself, by the words of a question. */
const ANSWERS: [about: RegExp, answer: (event: StoredEvent) => string][] = [
  [/예약/, () => '예약하실 날짜와 시간, 인원을 남겨 주세요. 매장에서 확인하고 답해 드려요.'],
  [
    /시간|언제|영업|몇 시/,
    ({ isAllday, openHour, closeHour }) =>
      isAllday ? '24시간 이용하실 수 있어요.' : `${openHour}–${closeHour}에 이용하실 수 있어요.`,
  ],
  [/어디|위치|주소/, ({ adress, detailAdress }) => `${[adress, detailAdress].filter(Boolean).join(' ')}에 있어요.`],
  [
    /주문|메뉴|가격|얼마|할인/,
    (event) => `이벤트 혜택: ${offerOf(event)}. 주문은 이벤트 참여 뒤 ‘주문판 보기’에서 하실 수 있어요.`,
  ],
];
const PASSED_ON = '질문을 매장에 전했어요. 매장에서 확인하고 답해 드려요.';

/** The assistant's answer to a customer, in the name of the shop that has booked it; undefined where none did. */
export function answerCustomer(db: DatabaseSync, topic: string, customerId: number, question: string) {
  const event = eventAskedAbout(db, topic);
  if (!event?.aiChatbotPaid || event.state !== 'run' || event.ownerId === customerId) return undefined;
  if (!membersOf(db, topic).some(({ mb_id }) => Number(mb_id) === event.ownerId)) return undefined;
  // Which event it is about stands above the question, and names offers and prices that nobody asked for.
  const asked = question.replace(/^\[.* 문의\]\n/, '');
  const answer = ANSWERS.find(([about]) => about.test(asked))?.[1](event) ?? PASSED_ON;
  return {
    type: 'RecvChat' as const,
    ...{ topic, chatId: randomUUID(), sendId: event.ownerId, time: toChatTime(Date.now()), mirvoInfo: {} },
    chatting: `[AI 상담] ${answer}`,
  };
}
