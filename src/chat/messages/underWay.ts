import { perSession } from '@/core/http/session';
import type { Topic } from '@/core/records/chat';

interface Sent {
  topic: Topic;
  chatId: string;
}

const messages = perSession(() => ({
  /** Sent since the server last asked whether this device is still there. */
  late: [] as Sent[],
  /** Sent before that. */
  early: [] as Sent[],
  /** Some servers confirm each message, in the room's order. */
  isConfirmed: false,
}));

export function noteSent(topic: Topic, chatId: string): void {
  messages().late.push({ topic, chatId });
}

/** The connection was lost: it isn't known how far its messages came. */
export function forgetSent(): void {
  Object.assign(messages(), { late: [], early: [] });
}

export function leaveToServer(): void {
  messages().isConfirmed = true;
  forgetSent();
}

export const isLeftToServer = (): boolean => messages().isConfirmed;

/**
 * The server asks again only after it has had the answer to its last question, and with it all that this device had sent
 * before. Returns those messages.
 */
export function takeArrived(): Sent[] {
  const own = messages();
  const arrived = own.early;
  Object.assign(own, { early: own.late, late: [] });
  return own.isConfirmed ? [] : arrived;
}
