import type { ChatTime } from '../records/chat';

/** The longest text that one member sends another, an invitation with all its details included. */
export const LONGEST_MESSAGE = 2000;

/** No clock says more than this. */
const LONGEST_TIME = 20;

/** Whoever writes a message can put anything in the place of its time, and every list of rooms shows that. */
export function isChatTime(value: unknown): value is ChatTime {
  const { time, date } = Object(value);
  const { year, month, day } = Object(date);
  return typeof time === 'string' && time.length <= LONGEST_TIME && [year, month, day].every(Number.isInteger);
}

/** What can be shown of a message's text. */
export const readChatting = (value: unknown): string =>
  typeof value === 'string' ? value.slice(0, LONGEST_MESSAGE) : '';
