import { chatType } from '@/core/constants/chat';
import type { ChatMessage } from '@/core/records/chat';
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

const ownOr =
  <Own extends ChatMessage['type'], Other extends ChatMessage['type']>(own: Own, other: Other) =>
  (myId: MemberId, sendId: MemberId): Own | Other =>
    sameMember(myId, sendId) ? own : other;

export const setIsMyChat = ownOr(chatType.myChat, chatType.friChat);
export const setIsMyInChatImage = ownOr(chatType.sendInChatImage, chatType.recvInChatImage);
export const setIsMyInChatVideo = ownOr(chatType.sendInChatVideo, chatType.recvInChatVideo);

/** Changes with what a row shows of its message's readers and gift. */
export function setChatKey({ chatId, unreadMember, mirvoInfo = {} }: ChatMessage): string {
  const { isRecvMirvoPoint, isRecvEventPoint } = mirvoInfo;
  const gift = Object.keys(mirvoInfo).length > 0 ? `${Number(!!isRecvMirvoPoint)}${Number(!!isRecvEventPoint)}` : '';
  return `${chatId}${unreadMember?.length ?? ''}${gift}`;
}

export const isSearchedText = (chatId: string, searchedChatId: string | undefined): boolean =>
  chatId === searchedChatId;
