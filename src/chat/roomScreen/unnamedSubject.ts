import type { ChatMessage } from '@/core/records/chat';

/**
 * A room bears its members' names, which don't say what somebody asks about: the line that tells it goes along with
 * their next message. Empty once the messages in sight name it.
 */
export function unnamedSubject(about: string, chats: ChatMessage[]): string {
  const subject = `[${about} 문의]`;
  return chats.some(({ sendId, chatting }) => !sendId && chatting?.startsWith(subject)) ? '' : subject;
}
