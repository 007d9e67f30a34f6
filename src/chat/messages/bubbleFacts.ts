import { type MemberId, sameMember } from '@/core/records/member';

/** How many members have yet to read a message, given how far each has read its room. */
export function setUnreadMemberCount(
  unreadMember: string[] = [],
  order = 0,
  sendId: MemberId,
  readers: Record<string, number> = {},
): number {
  const hasRead = (id: string) => !sameMember(id, sendId) && (readers[id] ?? -1) >= order;
  return unreadMember.filter((id) => !hasRead(id)).length;
}

export const isSearchedText = (chatId: string, searchedChatId: string | undefined): boolean =>
  chatId === searchedChatId;
