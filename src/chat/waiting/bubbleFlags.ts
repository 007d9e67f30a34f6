import { chatType } from '@/core/constants/chat';
import type { ChatMessage, LastChatEntry, Topic } from '@/core/records/chat';
import { type MemberId, sameMember } from '@/core/records/member';
import { isEmoticon } from '../gifts/gift';

export const isLastChatEmoticon = (lastChats: Record<Topic, LastChatEntry> | undefined, topic: Topic): boolean =>
  isEmoticon(lastChats?.[topic]?.mirvoInfo);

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
