import { countTotalChat, type LastChats } from '../chat/timeline';
import type { Topic } from '../records/chat';

export const isNullOrUndefineLastChatTopic = (lastChats: LastChats, topic: Topic): boolean => !lastChats?.[topic];

/** The unread messages of the other rooms. */
export const countChatExceptTopic = (unconfirmed: Record<Topic, string[]> | undefined, topic: Topic): number =>
  countTotalChat(unconfirmed) - (unconfirmed?.[topic]?.length ?? 0);
