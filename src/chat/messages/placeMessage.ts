import { addDateChat, isAddableDate, setIsOverlapped, setOrder } from '@/core/chat/timeline';
import { isLoaded } from '@/core/constants/chat';
import type { ChatMessage, ChatTime, LastChatEntry, Topic } from '@/core/records/chat';
import type { MemberId } from '@/core/records/member';

/** What is remembered of every room's end. */
export interface RoomEnds {
  idState: MemberId;
  lastChatState: Record<Topic, LastChatEntry>;
  lastChatOrderState: Record<Topic, number>;
}

/** A message that has no place in its room yet. */
export type Unplaced = ChatMessage & { time: ChatTime };

export interface Placed {
  /** The message and, before the first one of a day, the day's row: newest first. */
  rows: ChatMessage[];
  atoms: Pick<RoomEnds, 'lastChatState' | 'lastChatOrderState'>;
}

const PREVIEWS: Partial<Record<ChatMessage['type'], string>> = {
  sendInChatImage: '사진을 보냈습니다.',
  recvInChatImage: '사진을 보냈습니다.',
  sendInChatVideo: '동영상을 보냈습니다.',
  recvInChatVideo: '동영상을 보냈습니다.',
};

export const isPlaceable = (chat: ChatMessage): chat is Unplaced => typeof chat.time === 'object';

export const lastEntryOf = (message: Unplaced, myId: MemberId, isOverSystemMessage: boolean): LastChatEntry => ({
  type: message.type,
  chatting: PREVIEWS[message.type] ?? message.chatting ?? '',
  time: message.time,
  sendId: message.sendId ?? myId,
  mirvoInfo: message.mirvoInfo ?? {},
  isOverSystemMessage,
  chatId: message.chatId,
  hasFailed: message.isSuccessSent === isLoaded.false,
});

/** Puts a message at the end of its room. The member's own room doesn't number its messages. */
export function placeMessage(ends: RoomEnds, topic: Topic, message: Unplaced, isNumbered = true): Placed {
  const { idState, lastChatState, lastChatOrderState } = ends;
  const { time, sendId = idState } = message;
  const isNewDay = isAddableDate(lastChatState, topic, time.date);
  const order = isNumbered ? { order: setOrder(lastChatOrderState, topic) } : undefined;
  const isOverlapped = setIsOverlapped(lastChatState, topic, sendId, false, time);
  return {
    rows: [{ ...message, isOverlapped, ...order }, ...(isNewDay ? addDateChat(idState, [], time.date) : [])],
    atoms: {
      lastChatState: { ...lastChatState, [topic]: lastEntryOf(message, idState, isNewDay) },
      lastChatOrderState: order ? { ...lastChatOrderState, [topic]: order.order } : lastChatOrderState,
    },
  };
}
