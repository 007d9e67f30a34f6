import { isChatTime } from '@/core/chat/messageContent';
import { chatType } from '@/core/constants/chat';
import type { ChatDate, ChatMessage, ChatTime, LastChatEntry, Topic } from '@/core/records/chat';
import { type MemberId, sameMember } from '@/core/records/member';
import { KOREA_AHEAD_MS, toChatTime } from '@/core/values/dates';
import { numberOf } from '@/core/values/read';

export type LastChats = Record<Topic, LastChatEntry> | undefined;

export const setTodayTime = (): ChatTime => toChatTime(Date.now());

/** When a message was sent, as a server tells it; null for what no list can show. */
export function readChatTime(told: unknown): ChatTime | null {
  const { time, date } = Object(told);
  const { year, month, day } = Object(date);
  const read = { time, date: { year: numberOf(year), month: numberOf(month), day: numberOf(day) } };
  return isChatTime(read) ? read : null;
}

/** The same as a number, to the minute. */
export function momentOf({ time, date: { year, month, day } }: ChatTime): number {
  const [hour = 0, minutes = 0] = (time.match(/\d+/g) ?? []).map(Number);
  return Date.UTC(year, month - 1, day, (hour % 12) + (time.startsWith('오후') ? 12 : 0), minutes) - KOREA_AHEAD_MS;
}

export const getDate = ({ year, month, day }: ChatDate): string => `${year}년 ${month}월 ${day}일`;

const sameDay = (one: ChatDate, other: ChatDate) => getDate(one) === getDate(other);

export const isToday = (date: ChatDate): boolean => sameDay(date, setTodayTime().date);

/** When a room's newest message came, as the room list says it. */
export const getChatTabTime = ({ time, date }: ChatTime): string => (isToday(date) ? time : getDate(date));

/** Whether a message of this day needs a date row above it. */
export function isAddableDate(lastChats: LastChats, topic: Topic, date: ChatDate): boolean {
  const last = lastChats?.[topic];
  return !last || !sameDay(last.time.date, date);
}

let newestId = 0;

/** The moment and the member. Two rows made within one millisecond still get ids of their own. */
export function makeChatId(myId: MemberId): string {
  newestId = Math.max(Date.now(), newestId + 1);
  return `${newestId}${myId}`;
}

/** Puts the day's row in front. */
export function addDateChat(myId: MemberId, chats: ChatMessage[] | undefined, date: ChatDate): ChatMessage[] {
  const chatId = makeChatId(myId);
  return [{ type: chatType.dateMessage, chatId, time: getDate(date) }, ...(chats ?? [])];
}

/** Whether a message continues its sender's run: same sender, same minute, nothing in between. */
export function setIsOverlapped(
  lastChats: LastChats,
  topic: Topic,
  sendId: MemberId,
  disabled: boolean,
  { time, date }: ChatTime,
): boolean {
  const last = lastChats?.[topic];
  if (disabled || !last || last.isOverSystemMessage) return false;
  return last.time.time === time && sameDay(last.time.date, date) && sameMember(last.sendId, sendId);
}

export function setOrder(lastOrders: Record<Topic, number> | undefined, topic: Topic): number {
  const last = lastOrders?.[topic];
  return last === undefined ? 0 : last + 1;
}

/** All unread messages: the number on the chat badge and on the app's icon. */
export const countTotalChat = (unconfirmed: Record<Topic, string[]> | null | undefined): number =>
  Object.values(unconfirmed ?? {}).reduce((total, ids) => total + ids.length, 0);
